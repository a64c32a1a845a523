/*
 * Checks what `useSend` returns, what it tells by toast and when its button is free again. A mock
 * registered as the app's toast records the messages, and `beginSession` stands for a change of
 * employee while a hook is still mounted.
 */
import { act, renderHook } from '@testing-library/react';
import { beginSession } from '../gateway/currentSession';
import { registerAppToast } from './toast';
import { useSend } from './useSend';

const shown = jest.fn();
beforeEach(() => {
  shown.mockClear();
  // Puts the kind first, so that the expected calls read as kind and text.
  registerAppToast((message, kind) => shown(kind, message));
});
afterEach(() => registerAppToast(null));

test('two presses in one frame send once; the next one sends again', async () => {
  const { result } = renderHook(useSend);
  let arrive = (_answer: string) => {};
  const work = jest.fn(() => new Promise<string>((resolve) => (arrive = resolve)));
  const { send } = result.current;
  const outcomes: Promise<boolean>[] = [];
  // Both calls come from the same render, before `busy` can show; only the ref inside the hook
  // turns the second away, hence [true, false].
  act(() => void outcomes.push(send(work, { key: 'a', done: (id) => `Saved ${id}` }), send(work)));
  expect(result.current).toMatchObject({ busy: true, busyKey: 'a' });
  await act(async () => arrive('7'));
  expect(await Promise.all(outcomes)).toEqual([true, false]);
  expect(shown.mock.calls).toEqual([['success', 'Saved 7']]);
  expect(result.current.busy).toBe(false);
  act(() => void send(work));
  expect(work).toHaveBeenCalledTimes(2);
});

test('a failure is told and frees the button', async () => {
  const { result } = renderHook(useSend);
  // The empty message leaves the error nothing to say, so the text given as `failed` is shown.
  const refuse = () => Promise.reject(new Error(''));
  await act(async () => {
    expect(await result.current.send(refuse, { done: 'Sent', failed: 'Not sent' })).toBe(false);
  });
  expect(shown.mock.calls).toEqual([['error', 'Not sent']]);
  expect(result.current.busy).toBe(false);
});

test('what was said of a failure goes with the next try', async () => {
  const takeDown = jest.fn();
  // Replaces the toast of `beforeEach` by one that returns the function for taking it down, which
  // the hook keeps until the next try.
  registerAppToast(() => takeDown);
  const { result } = renderHook(useSend);
  await act(async () => void (await result.current.send(() => Promise.reject(new Error('No')))));
  expect(takeDown).not.toHaveBeenCalled();
  await act(async () => void (await result.current.send(() => Promise.resolve())));
  expect(takeDown).toHaveBeenCalledTimes(1);
});

test('nothing is told to the next employee', async () => {
  const { result } = renderHook(useSend);
  const signOut = async (outcome: Promise<unknown>) => {
    // The session changes while the work is under way, so the hook's check after it finds that its
    // own session has ended, for success and failure alike.
    beginSession();
    return outcome;
  };
  await act(async () => {
    expect(await result.current.send(() => signOut(Promise.resolve()), { done: 'Sent' })).toBe(
      false,
    );
    expect(await result.current.send(() => signOut(Promise.reject(new Error('No'))))).toBe(false);
  });
  expect(shown).not.toHaveBeenCalled();
});

test("a question left on the phone doesn't send the last employee's work as the next one's", async () => {
  const { result } = renderHook(useSend);
  const work = jest.fn(() => Promise.resolve());
  // The hook took its session when it was mounted, so this ends it before the press and the work
  // isn't even begun.
  beginSession();
  await act(async () => expect(await result.current.send(work)).toBe(false));
  expect(work).not.toHaveBeenCalled();
});
