/*
 * Drives `delivery` against a fake gateway whose next requests fail in a scripted order, then
 * counts the letters it kept. Sending and asking `hasArrived` both take one fate from the same
 * queue, so the order of the fates follows the order of the requests. Once the queue is empty,
 * requests succeed.
 */
import { delivery } from './delivery';

/** A gateway that keeps what it is sent, and fails the next requests as it is told to. */
function startGateway(...fates: ('lost' | 'offline' | 'refused' | 'fine')[]) {
  const kept: string[] = [];
  const request = async <Answer>(work: () => Answer) => {
    const fate = fates.shift();
    if (fate === 'offline') throw new Error('offline');
    if (fate === 'refused') throw Object.assign(new Error('refused'), { status: 409 });
    // The work is done before 'lost' throws, so the letter is kept although the sender sees a
    // failure.
    const answer = work();
    if (fate === 'lost') throw new Error('lost');
    return answer;
  };
  const deliver = delivery();
  const send = () =>
    deliver(
      () => request(() => kept.push('letter')),
      () => request(() => kept.length > 0),
    );
  return { kept, send };
}

test('what arrived without an answer counts as sent', async () => {
  const { kept, send } = startGateway('lost');
  await send();
  expect(kept).toHaveLength(1);
});

test('as long as nobody knows whether it arrived, it does not go out again', async () => {
  const { kept, send } = startGateway('lost', 'offline', 'offline');
  // The send is lost, and asking whether it arrived fails as offline, so the first error comes
  // through and the state stays unclear.
  await expect(send()).rejects.toThrow('lost');
  await expect(send()).rejects.toThrow('offline');
  await send();
  expect(kept).toHaveLength(1);
});

test('what was refused or never arrived goes out again', async () => {
  // In order: the send fails, `hasArrived` says no, the second try asks again and hears no, then
  // its send is refused. A refusal settles the matter, so the third try sends without asking.
  const { kept, send } = startGateway('offline', 'fine', 'fine', 'refused');
  await expect(send()).rejects.toThrow('offline');
  await expect(send()).rejects.toThrow('refused');
  await send();
  expect(kept).toHaveLength(1);
});
