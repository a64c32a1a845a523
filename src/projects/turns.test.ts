/*
 * Checks the order of work in `turns` and the writes that screens share, by promises that the test
 * settles by hand.
 */
import { beginSession } from '../gateway/currentSession';
import { turns, turnsOf, underWay } from './turns';

test('what waits when its employee signs out is not sent as the next one', async () => {
  const inTurn = turns();
  let answer = () => {};
  const first = inTurn(() => new Promise<void>((resolve) => (answer = resolve)));
  const comment = jest.fn(() => Promise.resolve());
  const second = inTurn(comment);
  // Lets the first work begin, which sets `answer`; before that, it is still the empty function.
  await Promise.resolve();
  beginSession();
  answer();
  await first;
  await expect(second).rejects.toThrow();
  expect(comment).not.toHaveBeenCalled();
});

test('a board is read after what is being written to it, unless the last employee writes it', async () => {
  let answer = () => {};
  const written = underWay('b', new Promise<void>((resolve) => (answer = resolve)));
  // This write ends at once, yet the read must still wait for the earlier one.
  void underWay('b', Promise.resolve());
  const read = jest.fn(() => Promise.resolve('read'));
  const waiting = turnsOf('b').read(read);
  // Gives a read that doesn't wait the time to be called.
  await new Promise(process.nextTick);
  expect(read).not.toHaveBeenCalled();
  answer();
  await written;
  expect(await waiting).toBe('read');

  // This write never ends, so the read below would hang if it waited for the last employee's.
  void underWay('b', new Promise(() => {}));
  beginSession();
  expect(await turnsOf('b').read(read)).toBe('read');
});
