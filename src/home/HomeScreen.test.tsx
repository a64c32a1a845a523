import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { AppEvent, emitAppEvent } from '../core/events';
import { i18n } from '../core/i18n';
import { EMPTY_SNAPSHOT } from './emptySnapshot';
import { HomeScreen } from './HomeScreen';
import { fetchHomeSnapshot, peekHomeSnapshot, type HomeSnapshot } from './homeSnapshot';

jest.mock('../session/AuthProvider', () => ({ useAuth: () => ({ user: { name: 'Sara' } }) }));
jest.mock('./HomeLayoutProvider', () => {
  const { HOME_MODULE_GROUPS } = jest.requireActual<typeof import('./catalogue')>('./catalogue');
  return { useHomeLayout: () => ({ groupsForHome: HOME_MODULE_GROUPS }) };
});
jest.mock('./homeSnapshot', () => ({ fetchHomeSnapshot: jest.fn(), peekHomeSnapshot: jest.fn() }));
jest.mock('./trackingStatus', () => ({
  ...jest.requireActual<object>('./trackingStatus'),
  fetchTrackingStatus: async () => ({
    state: 'inactive',
    reason: 'non_mission_tracking_disabled',
    gpsOk: true,
  }),
}));

const Stack = createNativeStackNavigator();
const snapshotOf = (city: string, apiErrors = 0): HomeSnapshot => ({
  ...EMPTY_SNAPSHOT,
  activeMission: { city },
  apiErrors,
});

type Answer = (snapshot: HomeSnapshot) => void;

/** Opens the screen; each load waits for the test's answer. */
async function openHome() {
  const loads: Answer[] = [];
  jest
    .mocked(fetchHomeSnapshot)
    .mockImplementation(() => new Promise((resolve) => loads.push(resolve)));
  render(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home" component={HomeScreen} />
        <Stack.Screen name="Chats">{() => 'the chat list'}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
  return (index: number, snapshot: HomeSnapshot) => act(async () => loads[index]!(snapshot));
}

const reload = () => act(() => emitAppEvent(AppEvent.LEAVE));
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

beforeEach(() => i18n.changeLanguage('en'));

test('shows the kept dashboard at once; of the loads only the newest counts', async () => {
  jest.mocked(peekHomeSnapshot).mockReturnValue(snapshotOf('Kept'));
  const answer = await openHome();
  expect(isShown('Mission: Kept')).toBe(true);
  expect(isShown('Location tracking is off')).toBe(true);
  reload();
  await answer(1, snapshotOf('New'));
  await answer(0, snapshotOf('Old', 12));
  expect(isShown('Mission: New')).toBe(true);
  expect(isShown(/Could not load/)).toBe(false);
});

test('a closed error banner stays away until a load has brought something', async () => {
  jest.mocked(peekHomeSnapshot).mockReturnValue(null);
  const answer = await openHome();
  expect(isShown('Attendance')).toBe(false);
  const loadWith = async (index: number, failures: number) => {
    if (index > 0) reload();
    await answer(index, snapshotOf('Shiraz', failures));
    return [isShown(/Could not load/), isShown(/Some data may be outdated/)];
  };
  expect(await loadWith(0, 12)).toEqual([true, false]);
  press('Close');
  expect(await loadWith(1, 12)).toEqual([false, false]);
  expect(await loadWith(2, 3)).toEqual([false, true]);
  expect(await loadWith(3, 12)).toEqual([true, false]);
  expect(await loadWith(4, 0)).toEqual([false, false]);
});

test('tiles open their screens, and do nothing while the app lacks them', async () => {
  const complain = jest.spyOn(console, 'error');
  const answer = await openHome();
  await answer(0, snapshotOf('Shiraz'));
  press('Fisheries. Farms, inspections, identity card');
  expect(isShown('the chat list')).toBe(false);
  press('Chats. Chat with colleagues');
  expect(isShown('the chat list')).toBe(true);
  expect(complain).not.toHaveBeenCalled();
});
