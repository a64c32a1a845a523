/*
 * Checks that a route's wrapper stays the same component for as long as its screen does, and that
 * the frame passes props through and pads for the top inset.
 */
import { render, screen } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { deferredStackScreen, stackScreen } from './screenWrappers';

const One = ({ name }: { name: string }) => <i>{name}</i>;
const Other = () => null;

test('a route keeps its wrapper until its screen changes', () => {
  const wrapper = stackScreen('Call', One);
  expect(wrapper).not.toBe(One);
  expect(stackScreen('Call', One)).toBe(wrapper);
  expect(deferredStackScreen('Call', () => One)()).toBe(wrapper);
  expect(stackScreen('Call', Other)).not.toBe(wrapper);
  // Only the latest wrapper of a route is kept, so going back to the first screen makes a new one.
  expect(stackScreen('Call', One)).not.toBe(wrapper);
});

test('the frame hands inputs on and keeps clear of the status bar', () => {
  const Framed = stackScreen('Profile', One);
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 24, bottom: 0, left: 0, right: 0 }}>
      <Framed name="inside" />
    </SafeAreaInsetsContext.Provider>,
  );
  // The parent of the text is the frame's own element, padded by the 24 of the inset above.
  expect(getComputedStyle(screen.getByText('inside').parentElement!).paddingTop).toBe('24px');
});
