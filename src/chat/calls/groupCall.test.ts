/*
 * Drives `joinGroupCall` as person 5 against a mocked gateway and a fake WebRTC stack, on fake
 * timers. A test sets what the gateway answers, joins, lets time pass with `pass`, and then looks
 * at the signals sent, the statuses reported and the microphones left open. The module under test
 * remembers earlier visits by person and call, and the tests share both ids, so their order can
 * change who offers.
 */
import { api } from '../../gateway/api';
import type { GroupCallSignal } from '../../gateway/endpoints/messaging';
import { loadWebRtc } from '../../platform/webrtc';
import { joinGroupCall } from './groupCall';
import { fakeWebRtc } from './webRtcFixture';

jest.mock('../../gateway/api');
jest.mock('../../platform/webrtc');

const gateway = jest.mocked(api);
/**
 * Even with 0 ms this lets waiting promises run, which carries a join through its chain of awaits.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

let phone: ReturnType<typeof fakeWebRtc>;
let signals: GroupCallSignal[];
const sent = () =>
  gateway.messagingPostGroupCallSignal.mock.calls.map(
    ([, { toUserId, signalType }]) => `${signalType} to ${toUserId}`,
  );

beforeEach(() => {
  jest.useFakeTimers();
  // This empties the recorded calls but keeps implementations, so the defaults below are set anew;
  // otherwise the refusals of one test would reach the next.
  jest.clearAllMocks();
  phone = fakeWebRtc();
  signals = [];
  jest.mocked(loadWebRtc).mockResolvedValue(phone.stack as never);
  gateway.callIceServers.mockResolvedValue({});
  gateway.messagingAcceptGroupCall.mockResolvedValue({ success: true });
  gateway.messagingPostGroupCallSignal.mockResolvedValue({ success: true });
  // Reads the variable at each poll, so a test may replace the list or push to it after joining.
  gateway.messagingGroupCallSignals.mockImplementation(async () => ({ data: signals }));
  gateway.messagingGetGroupCall.mockResolvedValue({
    data: { id: 'g1', memberIds: ['3', '10', '5', '7'] },
  });
});
afterEach(() => jest.useRealTimers());

test('of each two the one with the smaller id offers, and strangers hear nothing', async () => {
  const statuses: string[] = [];
  const offer = { type: 'offer', sdp: 'hello' };
  signals = [
    {
      fromUserId: 'stranger',
      signalType: 'offer',
      payload: offer,
      createdAt: '2026-01-01T00:00:00Z',
    },
    { fromUserId: '3', signalType: 'offer', payload: offer, createdAt: '2026-01-01T00:00:01Z' },
  ];
  joinGroupCall('g1', '5', (status) => statuses.push(status));
  await pass();
  // Ids compare as text: '10' and '3' come before '5', so 5 waits for both and offers only to '7'.
  // Sorting makes the order of sending irrelevant.
  expect(sent().sort()).toEqual(['answer to 3', 'offer to 7']);
  // One each for 3, 10 and 7; the stranger's offer opens none.
  expect(phone.connections).toHaveLength(3);

  signals.push({ fromUserId: '7', signalType: 'hangup', createdAt: '2026-01-01T00:00:02Z' });
  // One polling interval, so that the hangup is read.
  await pass(1000);
  expect(statuses).toEqual(['active', 'ended']);
  expect(phone.openMicrophones()).toBe(0);
  expect(phone.connections.every(({ connectionState }) => connectionState === 'closed')).toBe(true);
});

test('lost answers keep nobody out of the call', async () => {
  const lost = new Error('Network error');
  gateway.callIceServers.mockRejectedValueOnce(lost);
  gateway.messagingAcceptGroupCall.mockRejectedValueOnce(lost);
  const onStatus = jest.fn();
  joinGroupCall('g1', '5', onStatus);
  await pass(1000);
  expect(onStatus.mock.calls).toEqual([['active']]);
});

test('an offer waits for the line, and not for one who was taken out of the group', async () => {
  gateway.messagingGetGroupCall.mockResolvedValue({ data: { id: 'g1', memberIds: ['7', '8'] } });
  let isCut = true;
  gateway.messagingPostGroupCallSignal.mockImplementation(async (_id, { toUserId }) => {
    // A refusal ends the attempt for 7 without a status; the network error for 8 is reported and
    // tried again.
    if (toUserId === '7') throw Object.assign(new Error('No member'), { status: 400 });
    if (isCut) throw new Error('Network error');
    return { success: true };
  });
  const onStatus = jest.fn();
  joinGroupCall('g1', '5', onStatus);
  await pass(30_000);
  expect(onStatus).toHaveBeenLastCalledWith('error', expect.anything());
  isCut = false;
  await pass(5000);
  expect(onStatus).toHaveBeenLastCalledWith('active');
});

test('a failed look at the members shuts nobody out', async () => {
  gateway.messagingGetGroupCall.mockRejectedValueOnce(new Error());
  const offer = { type: 'offer', sdp: 'hello' };
  // The first list fails, so 3 is unknown until the membership check reads the members again and
  // gets the default answer.
  signals = [{ fromUserId: '3', signalType: 'offer', payload: offer }];
  joinGroupCall('g1', '5', () => {});
  await pass();
  expect(sent()).toEqual(['answer to 3']);
});

test('a screen that closes while the microphone opens leaves it closed', async () => {
  const onStatus = jest.fn();
  const { getUserMedia } = phone;
  // Taken before the override, so the microphone really opens after `leave` and has to be
  // released.
  const opened = getUserMedia.getMockImplementation()!;
  getUserMedia.mockImplementationOnce(async () => {
    // `call` is assigned further down, but the join awaits other steps first, so it is set by the
    // time this runs.
    call.leave();
    return opened();
  });
  const call = joinGroupCall('g1', '5', onStatus);
  await pass(5000);
  expect(phone.openMicrophones()).toBe(0);
  expect(onStatus).not.toHaveBeenCalled();
  expect(gateway.messagingGroupCallSignals).not.toHaveBeenCalled();
});

test('a group that is muted before the microphone opens hears nothing until it may', async () => {
  const call = joinGroupCall('g1', '5', () => {});
  call.setMuted(true);
  await pass();
  // The very track that the join opened, since muting came before there was one.
  const [track] = (await phone.getUserMedia.mock.results[0]!.value).getAudioTracks();
  expect(track.enabled).toBe(false);
  call.setMuted(false);
  expect(track.enabled).toBe(true);
});
