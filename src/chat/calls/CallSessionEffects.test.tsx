import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, cleanup, render } from '@testing-library/react';
import { useState } from 'react';
import { nativeModule } from '../../platform/nativeModules';
import type { CallFeature, CallState, IncomingCallRecord } from './callHost';
import { CallSessionEffects } from './CallSessionEffects';

jest.mock('../../platform/nativeModules');

/** Calls as a feature would bring them, with the poll in the test's hands. */
function fakeCalls(first: CallState) {
  let ring: (call: IncomingCallRecord) => void = () => {};
  let change: (state: CallState) => void = () => {};
  const taken: (string | undefined)[] = [];
  const calls: CallFeature = {
    CallProvider: () => null,
    CallBanner: () => null,
    useCall: () => {
      const [callState, setCallState] = useState(first);
      change = setCallState;
      return {
        callState,
        currentCall: taken.length ? { _id: taken.at(-1) } : null,
        setIncomingCall: (call) => {
          taken.push(call._id);
          setCallState('incoming');
        },
      };
    },
    startIncomingCallPoll: ({ onIncoming }) => {
      ring = onIncoming;
    },
    stopIncomingCallPoll: jest.fn(),
    resetIncomingCallPoll: jest.fn(),
    startCallRing: jest.fn(),
    showIncomingCallNotification: jest.fn(async () => {}),
    requestIncomingCallNotificationPermission: async () => true,
  };
  return {
    calls,
    taken,
    ring: (id: string) => ring({ _id: id }),
    change: (s: CallState) => change(s),
  };
}

function mount(calls: CallFeature) {
  const ref = createNavigationContainerRef();
  render(
    <NavigationContainer ref={ref}>
      <CallSessionEffects calls={calls} />
    </NavigationContainer>,
  );
  return act(() => jest.advanceTimersByTimeAsync(1200));
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('announces a call only while none is under way, and lets a dropped one ring later', async () => {
  const { calls, taken, ring, change } = fakeCalls('idle');
  await mount(calls);
  act(() => change('outgoing'));
  // The answer of a poll that was already on its way when the employee dialled.
  act(() => ring('late'));
  expect(taken).toEqual([]);
  expect(calls.startCallRing).not.toHaveBeenCalled();
  expect(calls.resetIncomingCallPoll).toHaveBeenCalledTimes(1);

  act(() => change('idle'));
  act(() => ring('late'));
  expect(taken).toEqual(['late']);
  expect(calls.showIncomingCallNotification).toHaveBeenCalledWith('late', '');
});

it('leaves a call that is found as the app locks to the next unlock', async () => {
  const { calls, ring } = fakeCalls('idle');
  await mount(calls);
  cleanup();
  ring('late');
  expect(calls.startCallRing).not.toHaveBeenCalled();
  expect(calls.resetIncomingCallPoll).toHaveBeenCalled();
});

it('takes over the call that started the app', async () => {
  const getLaunchCallExtras = jest.fn().mockResolvedValueOnce({ callId: 'c1', fromName: 'Sara' });
  jest.mocked(nativeModule).mockReturnValue({ getLaunchCallExtras } as never);
  const { calls, taken } = fakeCalls('idle');
  await mount(calls);
  expect(taken).toEqual(['c1']);
  expect(calls.showIncomingCallNotification).not.toHaveBeenCalled();
});
