import { beginSession } from '../gateway/currentSession';
import { turns } from './turns';

test('what waits when its employee signs out is not sent as the next one', async () => {
  const inTurn = turns();
  let answer = () => {};
  const first = inTurn(() => new Promise<void>((resolve) => (answer = resolve)));
  const comment = jest.fn(() => Promise.resolve());
  const second = inTurn(comment);
  await Promise.resolve();
  beginSession();
  answer();
  await first;
  await expect(second).rejects.toThrow();
  expect(comment).not.toHaveBeenCalled();
});
