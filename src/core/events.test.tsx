/*
 * Exercises the event registry directly and through the hook. The handlers live in a map shared by
 * the whole module, so the tests end their subscriptions and use different events to stay out of
 * each other's way.
 */
import { render } from '@testing-library/react';
import type { AppEventHandler } from './events';
import { AppEvent, emitAppEvent, onAppEvent, useAppEvent } from './events';

test('a failing listener does not keep the others from hearing, in order', () => {
  const heard: string[] = [];
  const stops = [
    onAppEvent(AppEvent.LEAVE, ({ id }) => heard.push(`first ${id}`)),
    onAppEvent(AppEvent.LEAVE, () => {
      throw new Error('broken');
    }),
    onAppEvent(AppEvent.LEAVE, ({ id }) => heard.push(`third ${id}`)),
    onAppEvent(AppEvent.FOOD, () => heard.push('food')),
  ];
  emitAppEvent(AppEvent.LEAVE, { action: 'approve', id: '7' });
  stops.forEach((stop) => stop());
  // With the subscriptions ended this reaches nobody; a leftover listener would add 'first
  // undefined' to the list.
  emitAppEvent(AppEvent.LEAVE);
  expect(heard).toEqual(['first 7', 'third 7']);
});

test('a handler stands once under a name, and a spent removal ends no later subscription', () => {
  const handler = jest.fn();
  const stop = onAppEvent(AppEvent.SPORT, handler);
  onAppEvent(AppEvent.SPORT, handler);
  emitAppEvent(AppEvent.SPORT);
  expect(handler).toHaveBeenCalledTimes(1);
  stop();
  const other = jest.fn();
  const stopOther = onAppEvent(AppEvent.SPORT, other);
  // The first `stop` emptied the old set and dropped it from the map, so `other` stands in a new
  // one. This second call must leave that new set alone.
  stop();
  emitAppEvent(AppEvent.SPORT);
  stopOther();
  expect(handler).toHaveBeenCalledTimes(1);
  expect(other).toHaveBeenCalledTimes(1);
});

test('a screen is heard with its newest handler until it unmounts', () => {
  function Screen({ onEvent }: { onEvent: AppEventHandler }) {
    useAppEvent(AppEvent.MISSION, onEvent);
    return null;
  }
  const [before, after] = [jest.fn(), jest.fn()];
  const { rerender, unmount } = render(<Screen onEvent={before} />);
  // The new handler changes the effect's dependencies, so the old subscription ends before the new
  // one begins.
  rerender(<Screen onEvent={after} />);
  emitAppEvent(AppEvent.MISSION);
  unmount();
  emitAppEvent(AppEvent.MISSION);
  expect(before).not.toHaveBeenCalled();
  expect(after).toHaveBeenCalledTimes(1);
});
