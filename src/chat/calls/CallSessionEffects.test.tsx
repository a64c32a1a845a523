/*
 * Runs the session effects inside a real provider and navigation container, with the gateway, the
 * ring and the notification mocked. The tests decide what the incoming-call poll answers and when,
 * then look at the engine's view through a probe and at whether the phone rang. Unmounting plays
 * the part of the app locking, and mounting again that of unlocking.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { api } from '../../gateway/api';
import { nativeModule } from '../../platform/nativeModules';
import { CallProvider, useCall } from './CallProvider';
import { CallSessionEffects } from './CallSessionEffects';
import { startCallRing } from './callRing';
import { showIncomingCallNotification } from './incomingCallNotification';
import { resetIncomingCallPoll } from './incomingCallPoll';

jest.mock('../../gateway/api');
jest.mock('../../platform/nativeModules');
jest.mock('./callRing');
jest.mock('./incomingCallNotification');

const gateway = jest.mocked(api);
const lists = (...ids: string[]) => ({ data: ids.map((_id) => ({ _id })) });

/**
 * Refreshed on each render of the probe, so read it again after an `act` instead of keeping a
 * copy.
 */
let call: ReturnType<typeof useCall>;
function Probe() {
  call = useCall();
  return null;
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

function mount() {
  render(
    <NavigationContainer ref={createNavigationContainerRef()}>
      <CallProvider>
        <CallSessionEffects />
        <Probe />
      </CallProvider>
    </NavigationContainer>,
  );
  return pass(1200);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // What the poll has already reported outlives a test, and the id `late` is used in two of them.
  resetIncomingCallPoll();
  // `clearAllMocks` keeps queued one-time answers; `mockReset` drops them too.
  gateway.callIncoming.mockReset().mockResolvedValue(lists());
  gateway.callInvite.mockResolvedValue({ data: { callId: 'own' } });
  gateway.callSignal.mockResolvedValue({});
  gateway.callEnd.mockResolvedValue({});
});
afterEach(() => jest.useRealTimers());

it('announces a call only while none is under way, and lets a dropped one ring later', async () => {
  let answer = (_: ReturnType<typeof lists>) => {};
  gateway.callIncoming.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await mount();
  await act(async () => void (await call.startCall({ userId: 'emp-kaveh', name: 'Kaveh' })));
  // The answer of a poll that was already on its way when the employee dialled.
  await act(async () => answer(lists('late')));
  expect(call.currentCall?.callId).toBe('own');
  expect(startCallRing).not.toHaveBeenCalled();

  // Two calls wait now, yet one ring is expected: `late` makes the state `incoming`, and `behind
  // it` has another id.
  gateway.callIncoming.mockResolvedValue(lists('late', 'behind it'));
  await act(() => call.endCall());
  await pass(12_000);
  expect(call.currentCall?.callId).toBe('late');
  expect(startCallRing).toHaveBeenCalledTimes(1);
  expect(showIncomingCallNotification).toHaveBeenCalledWith('late', '');
});

it('leaves a call that is found as the app locks to the next unlock', async () => {
  let answer = (_: ReturnType<typeof lists>) => {};
  gateway.callIncoming.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await mount();
  // The poll's answer arrives after the unmount, so it must neither ring nor count as reported.
  cleanup();
  answer(lists('late'));
  await pass(0);
  expect(startCallRing).not.toHaveBeenCalled();

  gateway.callIncoming.mockResolvedValue(lists('late'));
  await mount();
  expect(startCallRing).toHaveBeenCalled();
});

it('rings again after an unlock when the call still does', async () => {
  gateway.callIncoming.mockResolvedValue(lists('c1'));
  await mount();
  cleanup();
  await mount();
  expect(startCallRing).toHaveBeenCalledTimes(2);
});

it('takes over the call that started the app', async () => {
  // Answers once, because the effect asks again when the state turns from `idle` to `incoming`.
  const getLaunchCallExtras = jest.fn().mockResolvedValueOnce({ callId: 'c1', fromName: 'Sara' });
  jest.mocked(nativeModule).mockReturnValue({ getLaunchCallExtras } as never);
  await mount();
  expect(call).toMatchObject({ callState: 'incoming', currentCall: { callId: 'c1' } });
  expect(showIncomingCallNotification).not.toHaveBeenCalled();
});
