import { openPeerLink, type PeerLink } from './peerLink';
import { fakeWebRtc } from './webRtcFixture';

type Side = 'caller' | 'callee';

/** Two phones, and what each has sent but the other one hasn't heard. */
async function openTwo() {
  const open = async (side: Side) => {
    const phone = fakeWebRtc();
    const sent: [string, unknown][] = [];
    const link = openPeerLink(phone.stack as never, {
      iceServers: [],
      microphone: (await phone.getUserMedia()) as never,
      send: async (...signal) => void sent.push(signal),
      yields: side === 'callee',
    });
    return { link, sent, connection: () => phone.connections.at(-1)! };
  };
  const phones = { caller: await open('caller'), callee: await open('callee') };
  const hear = async (link: PeerLink, sent: [string, unknown][]) => {
    for (const signal of sent.splice(0)) await link.apply(...signal);
    // Answers go out by themselves.
    await new Promise((resolve) => setTimeout(resolve));
  };
  return {
    ...phones,
    async talk() {
      const { caller, callee } = phones;
      while (caller.sent.length || callee.sent.length) {
        await hear(caller.link, callee.sent);
        await hear(callee.link, caller.sent);
      }
    },
  };
}

test.each<{ what: string; offering: Side[]; lost?: Side }>([
  { what: 'one offer', offering: ['caller'] },
  { what: 'two that cross', offering: ['caller', 'callee'] },
  { what: 'two, one of them lost', offering: ['caller', 'callee'], lost: 'caller' },
  { what: 'two, the other one lost', offering: ['caller', 'callee'], lost: 'callee' },
])('both sides agree on one connection after $what', async ({ offering, lost }) => {
  const two = await openTwo();
  await Promise.all(offering.map((side) => two[side].link.offer()));
  if (lost) two[lost].sent.length = 0;
  await two.talk();
  const [caller, callee] = [two.caller.connection(), two.callee.connection()];
  expect([caller.signalingState, callee.signalingState]).toEqual(['stable', 'stable']);
  expect(callee.remoteDescription?.sdp).toBe(caller.localDescription?.sdp);
  expect(caller.remoteDescription?.sdp).toBe(callee.localDescription?.sdp);
});

test('a description or candidate may come inside of a field', async () => {
  const { callee } = await openTwo();
  await callee.link.apply('offer', { sdp: { type: 'offer', sdp: 'hello' } });
  await callee.link.apply('ice', { candidate: { candidate: 'a way' } });
  expect(callee.connection().heard).toEqual(['hello', 'a way']);
});

test('a phone that comes back with a new connection meets a new one', async () => {
  const { caller } = await openTwo();
  const offerWith = (certificate: string) =>
    caller.link.apply('offer', { type: 'offer', sdp: `a=fingerprint:${certificate}` });
  await offerWith('first');
  const before = caller.connection();
  await offerWith('first');
  expect(caller.connection()).toBe(before);

  await caller.link.apply('ice', { candidate: 'overtakes its offer' });
  await offerWith('second');
  expect(before.connectionState).toBe('closed');
  expect(caller.connection().heard).toEqual(['a=fingerprint:second', 'overtakes its offer']);
});

test('the answer to an earlier visit does not keep the right one away', async () => {
  const { caller } = await openTwo();
  await caller.link.offer();
  const answerWith = (certificate: string) =>
    caller.link.apply('answer', { type: 'answer', sdp: `a=fingerprint:${certificate}` });
  await answerWith('earlier');
  await answerWith('present');
  await answerWith('to the new offer');
  expect(caller.sent.map(([type]) => type)).toEqual(['offer', 'offer']);
  expect(caller.connection().heard).toEqual(['a=fingerprint:to the new offer']);
});

test('two phones that answer for one person are not offered to for ever', async () => {
  const { caller } = await openTwo();
  await caller.link.offer();
  for (let answers = 0; answers < 20; answers += 1) {
    const sdp = `a=fingerprint:${answers % 2}`;
    await caller.link.apply('answer', { type: 'answer', sdp });
  }
  expect(caller.sent).toHaveLength(5);
  expect(caller.connection().signalingState).toBe('stable');
});
