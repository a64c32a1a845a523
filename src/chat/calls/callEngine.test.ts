/*
 * Drives the call engine through whole calls with a mocked gateway and a fake WebRTC stack, under
 * fake timers. A test feeds it signals through `receive`, lets time pass so that the engine polls
 * them, and then checks the view, the requests sent and whether a microphone is still open. The
 * engine, the signal list and the fake phone are made anew for each test. Much of it is about
 * requests that fail or overlap, where both sides must still agree on whether there is a call.
 */
import { api } from '../../gateway/api';
import type { CallSignal } from '../../gateway/endpoints/calls';
import { RequestFailure } from '../../gateway/failures';
import { loadWebRtc } from '../../platform/webrtc';
import { createCallEngine } from './callEngine';
import { fakeWebRtc } from './webRtcFixture';

jest.mock('../../gateway/api');
jest.mock('../../platform/webrtc');

const gateway = jest.mocked(api);
const POLL_MS = 800;
/**
 * With 0 ms it just lets pending promises and timers that are due run, which the engine's
 * unawaited requests need before they can be checked.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

let phone: ReturnType<typeof fakeWebRtc>;
let signals: CallSignal[];
let call: ReturnType<typeof createCallEngine>;

/** What the other side sends, a second after the last signal. */
function receive(signalType: string, payload: unknown = {}) {
  // Times rise with the list: the first signal is stamped 00:00:00, the third 00:00:02, so no two
  // are alike.
  const createdAt = new Date(Date.UTC(2026, 0, 1) + signals.length * 1000).toISOString();
  signals.push({ signalType, payload, createdAt });
}
const sent = () => gateway.callSignal.mock.calls.map(([, signalType]) => signalType);

/**
 * Brings the engine into an active call as the one who was rung. The incoming call has to be set
 * first, as `acceptCall` takes no id.
 */
async function talk() {
  call.setIncomingCall({ _id: 'c1', fromUserId: { name: 'Kaveh' } });
  await call.acceptCall();
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  phone = fakeWebRtc();
  signals = [];
  jest.mocked(loadWebRtc).mockResolvedValue(phone.stack as never);
  // Like some services, it returns everything whatever it is asked for.
  gateway.callSignals.mockImplementation(async () => ({ data: signals }));
  // Here the id stands at the top level, while a later test wraps it in `data`; the engine has to
  // read both forms.
  gateway.callInvite.mockResolvedValue({ callId: 'c1' });
  gateway.callAccept.mockResolvedValue({ success: true });
  for (const send of [gateway.callSignal, gateway.callEnd, gateway.callLeave, gateway.callReject])
    send.mockResolvedValue({ success: true });
  call = createCallEngine();
});
afterEach(() => jest.useRealTimers());

test('a call that ends while the microphone opens leaves no microphone open', async () => {
  await call.startCall({ userId: 'emp-kaveh', name: 'Kaveh' });
  let open = () => {};
  const { getUserMedia } = phone;
  const opened = getUserMedia.getMockImplementation()!;
  // Keeps the microphone pending until `open()` is called, which then yields the fixture's usual
  // stream.
  getUserMedia.mockReturnValueOnce(new Promise((resolve) => (open = () => resolve(opened()))));
  const talking = call.establishCallerPeer();
  // Lets the engine get as far as asking for the microphone, so that the call ends in the middle
  // of the request.
  await pass();
  void call.endCall();
  open();
  await talking;
  // The stream arrives when the call is already over, so the engine itself has to stop it; nobody
  // else holds it.
  expect(phone.openMicrophones()).toBe(0);
  expect(call.getView()).toMatchObject({ callState: 'idle', currentCall: null });
});

test('an accepted call without a microphone is over for both, and says why', async () => {
  // `NotAllowedError` is the name browsers give to a refused permission, and the text shown to the
  // user has to mention the microphone.
  const refused = Object.assign(new Error('Denied'), { name: 'NotAllowedError' });
  phone.getUserMedia.mockRejectedValueOnce(refused);
  await expect(talk()).rejects.toThrow();
  await pass();
  expect(gateway.callEnd).toHaveBeenCalledWith('c1');
  expect(call.getView()).toMatchObject({
    callState: 'idle',
    error: expect.stringMatching('میکروفون'),
  });
});

test('a caller without a microphone ends the call for both, and says why', async () => {
  await call.startCall({ userId: 'emp-kaveh', name: 'Kaveh' });
  const refused = Object.assign(new Error('Denied'), { name: 'NotAllowedError' });
  phone.getUserMedia.mockRejectedValueOnce(refused);
  await expect(call.establishCallerPeer()).rejects.toThrow();
  await pass();
  // The hangup is the one signal sent: without a microphone no offer may go out before it.
  expect(sent()).toEqual(['hangup']);
  expect(gateway.callEnd).toHaveBeenCalledWith('c1');
  expect(call.getView()).toMatchObject({
    callState: 'idle',
    error: expect.stringMatching('میکروفون'),
  });
});

test('leaving is told again on a bad line, but not once the user is back', async () => {
  const offline = new Error('Network Error');
  await talk();
  // The first attempt fails and is repeated within the second, which makes two requests.
  gateway.callLeave.mockRejectedValueOnce(offline);
  call.leaveCall();
  await pass(1000);
  expect(gateway.callLeave).toHaveBeenCalledTimes(2);

  // Back without a microphone, the other one would wait in silence.
  gateway.callRejoin.mockResolvedValue({ data: { status: 'accepted' } });
  phone.getUserMedia.mockRejectedValueOnce(new Error('Denied'));
  await expect(call.rejoinCall()).rejects.toThrow();
  // The third request comes from the failed return: the engine had rejoined, so it has to tell the
  // other side that it left again.
  expect(gateway.callLeave).toHaveBeenCalledTimes(3);

  gateway.callLeave.mockRejectedValueOnce(offline);
  call.leaveCall();
  const back = call.rejoinCall();
  await pass(5000);
  await back;
  // The fourth request fails and would be repeated, but rejoining calls the repeat off. Were it
  // sent within these five seconds, the count would be five and the other side would believe the
  // user gone.
  expect(gateway.callLeave).toHaveBeenCalledTimes(4);
  expect(call.getView().callState).toBe('active');
});

test('candidates that overtake the offer wait for it', async () => {
  receive('ice', { candidate: 'early' });
  // A candidate signal without a candidate is skipped, which is why three are sent and two are
  // heard.
  receive('ice', {});
  receive('offer', { type: 'offer', sdp: 'hello' });
  receive('ice', { candidate: 'late' });
  await talk();
  await pass();
  expect(phone.connections[0]!.heard).toEqual(['hello', 'early', 'late']);
  expect(sent()).toEqual(['answer']);
  // The gateway returns the whole list at each poll; a signal handled twice would show up as a
  // second answer.
  await pass(3 * POLL_MS);
  expect(sent()).toEqual(['answer']);
});

test('the end of the call is heard while the answer to an offer is still on its way', async () => {
  // Sending never finishes here, so polling must not wait for it, or the hangup would go unheard.
  gateway.callSignal.mockReturnValue(new Promise(() => {}));
  receive('offer', { type: 'offer', sdp: 'hello' });
  await talk();
  await pass();
  expect(sent()).toEqual(['answer']);
  receive('hangup');
  await pass(POLL_MS);
  expect(phone.openMicrophones()).toBe(0);
});

test('a call that is muted before its microphone opens is not heard', async () => {
  const { getUserMedia } = phone;
  const opened = getUserMedia.getMockImplementation()!;
  getUserMedia.mockImplementationOnce(async () => {
    // Muting happens before a track exists, so the engine has to remember it and apply it when the
    // stream arrives.
    call.setMuted(true);
    return opened();
  });
  await talk();
  const microphone = await getUserMedia.mock.results[0]!.value;
  expect(microphone.getAudioTracks()[0].enabled).toBe(false);
});

test('a call that is joined again hears only what is new', async () => {
  receive('offer', { type: 'offer', sdp: 'hello' });
  receive('end_requested');
  await talk();
  await pass();
  expect(call.getView().endPending).toBe(true);
  call.keepTalking();
  call.leaveCall();
  expect(phone.openMicrophones()).toBe(0);

  // The old offer and `end_requested` are still in the list the gateway returns. The second
  // connection must hear just `again`, and the earlier wish to end must not come back as pending.
  gateway.callRejoin.mockResolvedValue({ data: { status: 'accepted' } });
  await call.rejoinCall();
  receive('answer', { type: 'answer', sdp: 'again' });
  await pass(POLL_MS);
  expect(phone.connections[1]!.heard).toEqual(['again']);
  expect(call.getView()).toMatchObject({ callState: 'active', endPending: false });

  receive('hangup');
  await pass(POLL_MS);
  expect(phone.openMicrophones()).toBe(0);
  expect(call.getView().callState).toBe('idle');
});

test('who is left alone in a call ends it without the other one', async () => {
  gateway.callRequestEnd.mockResolvedValue({ data: { ended: false } });
  await talk();
  // `ended: false` leaves the call running, and the engine reports that by resolving to false.
  await expect(call.requestEndCall()).resolves.toBe(false);
  expect(call.getView().callState).toBe('active');
  // With the connection failed there is no one to agree, so the same gateway answer no longer
  // holds the user back: the call is ended outright.
  phone.connections[0]!.connectionState = 'failed';
  await expect(call.requestEndCall()).resolves.toBe(true);
  await pass();
  expect(gateway.callEnd).toHaveBeenCalledWith('c1');
  expect(phone.openMicrophones()).toBe(0);
});

test('a lost answer neither costs the call nor keeps it going', async () => {
  const lost = new Error('Network error');
  // The first invitation fails, and a repeat within the second brings the id `c1`, so the caller
  // notices nothing.
  gateway.callInvite.mockRejectedValueOnce(lost);
  const starting = call.startCall({ userId: 'emp-kaveh', name: 'Kaveh' });
  await pass(1000);
  await expect(starting).resolves.toBe('c1');
  gateway.callRequestEnd.mockRejectedValueOnce(lost).mockResolvedValue({ data: { ended: true } });
  const ending = call.requestEndCall();
  await pass(1000);
  await expect(ending).resolves.toBe(true);
  expect(call.getView().callState).toBe('idle');
});

test('a call is answered on a bad line, whatever got lost', async () => {
  const lost = new RequestFailure('offline', 'Network error');
  // The first acceptance is lost, and its repeat is refused because the call no longer rings. The
  // engine then asks for the status, once in vain, and `accepted` tells it that the call was
  // answered after all. Taking the refusal at its word would drop a live call.
  gateway.callAccept
    .mockReset()
    .mockRejectedValueOnce(lost)
    .mockRejectedValue(new RequestFailure('refused', 'This call no longer rings'));
  gateway.callStatus
    .mockRejectedValueOnce(lost)
    .mockResolvedValue({ data: { status: 'accepted' } });
  call.setIncomingCall({ _id: 'c1', fromUserId: { name: 'Kaveh' } });
  const answering = call.acceptCall();
  await pass(1000);
  await answering;
  expect(call.getView().callState).toBe('active');
});

test('a decline whose answer got lost is no failure', async () => {
  gateway.callReject.mockRejectedValueOnce(new Error('Network error'));
  // The failed request alone doesn't tell whether the decline got through; the status `rejected`
  // does, so no error is shown.
  gateway.callStatus.mockResolvedValue({ data: { status: 'rejected' } });
  call.setIncomingCall({ _id: 'c1' });
  await call.rejectCall();
  expect(call.getView()).toMatchObject({ callState: 'idle', error: null });
});

test('a call without sound is given up, but not while the other one has left for the moment', async () => {
  await talk();
  receive('peer_left');
  // Two minutes without sound are fine after `peer_left`; once the other one is back, the call is
  // given up within 60 seconds.
  await pass(120_000);
  expect(call.getView().callState).toBe('active');
  receive('peer_rejoined');
  await pass(60_000);
  expect(gateway.callEnd).toHaveBeenCalledWith('c1');
  expect(phone.openMicrophones()).toBe(0);
});

test('an app that closes ends its call, and leaves one that rings for later', async () => {
  const close = call.open();
  call.setIncomingCall({ _id: 'c1' });
  // Closing while a call merely rings must not end it for the caller. The second `close()` meets
  // an active call, which does send a hangup and an end request.
  close();
  await pass();
  expect(gateway.callEnd).not.toHaveBeenCalled();
  await talk();
  close();
  await pass();
  expect(sent()).toEqual(['hangup']);
  expect(gateway.callEnd).toHaveBeenCalledWith('c1');
});

test('a call that ended meanwhile, or can’t be reached, is not joined again', async () => {
  await talk();
  call.leaveCall();
  gateway.callRejoin.mockRejectedValueOnce(new Error());
  await expect(call.rejoinCall()).rejects.toThrow();
  // A failed request leaves the call `away`, so the user can try again, whereas the status `ended`
  // below clears it.
  expect(call.getView()).toMatchObject({ callState: 'away', error: 'بازگشت به تماس ناموفق بود' });
  gateway.callRejoin.mockResolvedValueOnce({ data: { status: 'ended' } });
  await call.rejoinCall();
  expect(call.getView().callState).toBe('idle');
  // The one request for a microphone is from `talk`; neither attempt to return may open it before
  // the gateway confirms the call.
  expect(phone.getUserMedia).toHaveBeenCalledTimes(1);
});

// Both phones compare the same two ids and so settle on the same call. Own call `c1` against `c2`:
// it stays outgoing. Against `c0`: `c1` is ended and `c0` accepted.
test('of two calls between the same two people, the one with the smaller id is answered', async () => {
  const ring = (callId: string) =>
    gateway.callIncoming.mockResolvedValue({
      data: [{ _id: callId, fromUserId: { _id: 'emp-kaveh' } }],
    });
  await call.startCall({ userId: 'emp-kaveh', name: 'Kaveh' });
  ring('c2');
  await call.answerEachOther();
  expect(call.getView().callState).toBe('outgoing');
  ring('c0');
  await call.answerEachOther();
  await pass();
  expect(gateway.callEnd).toHaveBeenCalledWith('c1');
  expect(gateway.callAccept).toHaveBeenCalledWith('c0');
  expect(call.getView()).toMatchObject({ callState: 'active', currentCall: { callId: 'c0' } });
});

test('an invitation that is answered after another call rang is taken back', async () => {
  let answer = () => {};
  gateway.callInvite.mockReturnValueOnce(
    new Promise((resolve) => (answer = () => resolve({ data: { callId: 'mine' } }))),
  );
  const starting = call.startCall({ userId: 'emp-kaveh', name: 'Kaveh' });
  // The other call arrives while the invitation has no id yet, so it can't be ended at once. When
  // `mine` comes back, the engine ends it and keeps `theirs`. This record also has a plain id as
  // its sender, which then serves as the name.
  call.setIncomingCall({ callId: 'theirs', fromUserId: 'emp-hossein' });
  answer();
  await expect(starting).rejects.toThrow();
  await pass();
  expect(gateway.callEnd).toHaveBeenCalledWith('mine');
  expect(call.getView().currentCall).toMatchObject({ callId: 'theirs', remoteName: 'emp-hossein' });
});
