/*
 * Drives the whole detail screen inside a real navigator, with the gateway's methods replaced by
 * spies and the clock by a fake one. Each test sets what the gateway answers, mounts the screen as
 * a certain user and then acts through roles and labels as that user would. The order matters:
 * answers must be in place before mount, because the first read starts there.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { AppEvent, onAppEvent } from '../../core/events';
import { i18n } from '../../core/i18n';
import type { MainRoutes } from '../../core/navigation/MainRoutes';
import { registerAppToast } from '../../core/toast';
import { api } from '../../gateway/api';
import { RequestFailure } from '../../gateway/failures';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { useAuth } from '../../session/AuthProvider';
import { MissionDetailScreen } from './MissionDetailScreen';

// Jest lifts these mocks above the imports, so the screen gets the replaced hook from the start.
jest.mock('../../session/AuthProvider', () => ({ useAuth: jest.fn() }));
jest.mock('../../attendance/trackingController', () => ({ startAttendanceTracking: jest.fn() }));

const Stack = createNativeStackNavigator<Pick<MainRoutes, 'Home' | 'MissionDetail'>>();
const toast = jest.fn();
/**
 * Kept in variables because the tests change the answers while the screen is open.
 */
const getMission = jest.spyOn(api, 'getMission');
const getMissionAuditLog = jest.spyOn(api, 'getMissionAuditLog');
// An answer without data, which the screen turns into no ticket.
jest.spyOn(api, 'getMissionTicket').mockResolvedValue({});

const REQUEST: MissionRecord = { _id: 'm1', status: 'SUBMITTED', subject: 'Ponds of Rasht' };

/**
 * Opens the mission on top of Home, so that leaving it has somewhere to go back to. The function
 * it returns puts another mission into the same route.
 */
async function mount(user: string) {
  jest.mocked(useAuth).mockReturnValue({ user: { id: user } } as ReturnType<typeof useAuth>);
  const opened: { mission?: (missionId: string) => void } = {};
  render(
    <NavigationContainer
      initialState={{
        routes: [{ name: 'Home' }, { name: 'MissionDetail', params: { missionId: 'm1' } }],
      }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home">{() => 'Home'}</Stack.Screen>
        <Stack.Screen name="MissionDetail">
          {(props) => {
            // Caught at render, since the navigation object exists only inside the screen.
            opened.mission = (missionId) => props.navigation.setParams({ missionId });
            return <MissionDetailScreen {...props} />;
          }}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets the first reads settle before the test looks at anything.
  await act(async () => {});
  return (missionId: string) => act(async () => opened.mission?.(missionId));
}

/**
 * The async act also waits for the promises that the click sets off.
 */
const press = (role: 'button' | 'tab', name: string) =>
  act(async () => void fireEvent.click(screen.getByRole(role, { name })));
const reasonBox = () => screen.getByRole('textbox');
const type = (value: string) =>
  act(() => void fireEvent.change(reasonBox(), { target: { value } }));

beforeEach(async () => {
  await i18n.changeLanguage('en');
  jest.useFakeTimers();
  registerAppToast(toast);
  // The reset drops one-time answers and call counts left by the test before. The default mission
  // has one user as its creator and another as its manager, and the tests pick between them by the
  // id given to mount.
  getMission
    .mockReset()
    .mockResolvedValue({ data: { ...REQUEST, creatorId: 'sara', managerId: 'h' } });
  getMissionAuditLog.mockReset().mockResolvedValue({ data: [] });
});
afterEach(() => jest.useRealTimers());

test('says why a mission could not be had, and keeps one that was', async () => {
  // Only the first read fails, so Retry gets the default mission.
  getMission.mockRejectedValueOnce(new Error('Out of order'));
  await mount('sara');
  expect(screen.queryByText('Out of order')).toBeTruthy();
  await press('button', 'Retry');
  expect(screen.queryAllByText(REQUEST.subject!)).not.toEqual([]);

  getMission.mockRejectedValue(new Error('Out of order'));
  await act(async () => jest.advanceTimersByTime(25_000));
  // The failed read, the retry and one by the timer. The last one fails too, yet the subject stays
  // on the screen.
  expect(getMission).toHaveBeenCalledTimes(3);
  expect(screen.queryAllByText(REQUEST.subject!)).not.toEqual([]);
});

test('looks for the decision until it is there, and reads the log for each status', async () => {
  await mount('sara');
  // This read finds the same status, so the log isn't asked for again.
  await act(async () => jest.advanceTimersByTime(25_000));
  expect(getMissionAuditLog).toHaveBeenCalledTimes(1);
  getMission.mockResolvedValue({ data: { ...REQUEST, status: 'MANAGER_APPROVED' } });
  await act(async () => jest.advanceTimersByTime(25_000));
  expect(screen.queryByText('Pending accounting')).toBeTruthy();
  expect(getMissionAuditLog).toHaveBeenCalledTimes(2);
  // With the decision there the watch ends: the opening read and two by the timer make three, and
  // 100 further seconds add none.
  await act(async () => jest.advanceTimersByTime(100_000));
  expect(getMission).toHaveBeenCalledTimes(3);
});

test('a refused rejection keeps its words, an accepted one ends the visit', async () => {
  const rejectMission = jest.spyOn(api, 'rejectMission').mockRejectedValueOnce(new Error('Late'));
  const heard = jest.fn();
  const stop = onAppEvent(AppEvent.MISSION, heard);
  await mount('h');
  await press('tab', 'Actions');
  await press('button', 'Reject mission');
  // The blanks around the words show that they are kept and sent exactly as typed.
  type(' not now ');
  await press('button', 'Reject');
  expect(toast).toHaveBeenLastCalledWith('Late', 'error', undefined);
  expect(heard).not.toHaveBeenCalled();

  // Leaving the tab unmounts its panel, so the words must outlive it.
  await press('tab', 'Overview');
  await press('tab', 'Actions');
  expect(reasonBox()).toHaveProperty('value', ' not now ');
  rejectMission.mockResolvedValue({ success: true });
  await press('button', 'Reject');
  expect(rejectMission).toHaveBeenLastCalledWith('m1', ' not now ');
  // Other screens hear of the change, and the visit ends on Home.
  expect(heard).toHaveBeenCalledWith({ action: 'changed' });
  expect(screen.queryByText('Mission Details')).toBeNull();
  stop();
});

test('another mission on the same screen has its own words, and its own end', async () => {
  // Holds the answer back until the second mission is open.
  let answer = () => {};
  jest
    .spyOn(api, 'rejectMission')
    .mockReturnValue(new Promise((resolve) => (answer = () => resolve({ success: true }))));
  const open = await mount('h');
  await press('tab', 'Actions');
  await press('button', 'Reject mission');
  type('For the first one');
  await press('button', 'Reject');
  await open('m2');
  await act(async () => answer());
  // The late answer belongs to the first mission and must not close the second.
  expect(screen.queryByText('Mission Details')).toBeTruthy();
  await press('tab', 'Actions');
  expect(screen.queryByRole('textbox')).toBeNull();
});

test('pays whole toman, less what the traveller owes', async () => {
  const confirmPayment = jest
    .spyOn(api, 'confirmPayment')
    .mockResolvedValue({ payment: { debtCleared: 500_000 } });
  // The estimated budget goes before the entitled amount. 12,000,000.4 is rounded to 12,000,000,
  // and the 3,000,000 owed leaves the 9,000,000 that the box proposes.
  getMission.mockResolvedValue({
    data: {
      ...REQUEST,
      canConfirmPayment: true,
      settlementSummary: { entitledAmount: 10_000_000, estimatedBudget: 12_000_000.4 },
      travelerMissionAccount: { employeeOwes: 3_000_000 },
    },
  });
  await mount('kaveh');
  await press('tab', 'Actions');
  await press('button', 'Advance payment');
  expect(reasonBox()).toHaveProperty('value', '۹٬۰۰۰٬۰۰۰');
  expect(screen.queryByText(/^This mission entitlement: ۱۲٬۰۰۰٬۰۰۰ toman/)).toBeTruthy();

  for (const none of ['', '-500000']) {
    type(none);
    await press('button', 'Advance payment');
    screen.getByText('Invalid payment amount');
  }
  type('0');
  await press('button', 'Advance payment');
  // One call in all: the empty and the negative amount were stopped before the gateway, while zero
  // is a valid payment.
  expect(confirmPayment.mock.calls).toEqual([['m1', 0]]);
  expect(toast.mock.lastCall?.[0]).toContain('۵۰۰٬۰۰۰ toman of prior debt');
});

/**
 * How a mission looks once the payment step is behind it: under way, with nothing left to confirm.
 */
const PAID = { status: 'IN_PROGRESS', canConfirmPayment: false } as const;
// Each row gives the mission as found after the lost answer, the author of the newest log entry
// and a part of the message. Success is told only if both the amount and the author match; an
// untouched mission gives the network error, and the rest is reported as changed.
test.each<[string, MissionRecord, string, string]>([
  ['as asked', { ...PAID, settlementSummary: { paidAmount: 500 } }, 'kaveh', 'Payment confirmed.'],
  ['not at all', { canConfirmPayment: true }, 'sara', 'Network error'],
  ['with another amount', { ...PAID, settlementSummary: { paidAmount: 400 } }, 'kaveh', 'changed'],
  ['by a colleague', { ...PAID, settlementSummary: { paidAmount: 500 } }, 'reza', 'changed'],
  ['deferred instead', PAID, 'kaveh', 'changed'],
])('a payment whose answer was lost was taken %s', async (_how, left, author, told) => {
  const payable = { ...REQUEST, canConfirmPayment: true };
  getMission.mockResolvedValue({ data: payable });
  await mount('kaveh');
  await press('tab', 'Actions');
  await press('button', 'Advance payment');
  type('500');
  // The records change before the error is thrown, as when a request arrives but its answer does
  // not. What the screen reads afterwards is all it has to judge by.
  jest.spyOn(api, 'confirmPayment').mockImplementation(async () => {
    getMission.mockResolvedValue({ data: { ...payable, ...left } });
    getMissionAuditLog.mockResolvedValue({ data: [{ _id: 'e1', userId: { _id: author } }] });
    throw new RequestFailure('offline', '');
  });
  await press('button', 'Advance payment');
  expect(toast.mock.lastCall?.[0]).toContain(told);
});
