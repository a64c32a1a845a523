import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { fetchAttendanceOverview } from './attendanceOverview';
import { useAttendanceOverview } from './useAttendanceOverview';

jest.mock('./attendanceOverview', () => ({ fetchAttendanceOverview: jest.fn() }));
jest.mock('./trackingController', () => ({
  isTracking: () => true,
  getIntervalMs: async () => 3_600_000,
}));

const Stack = createNativeStackNavigator<{ Attendance: undefined; Report: undefined }>();
const navigation = createNavigationContainerRef<{ Attendance: undefined; Report: undefined }>();
let shown: ReturnType<typeof useAttendanceOverview> | undefined;

/** Opens the screen half a minute before midnight, with a punch of that day. */
async function openBeforeMidnight() {
  jest.useFakeTimers({ now: Date.parse('2026-05-04T23:59:30+03:30') });
  const fetch = jest.mocked(fetchAttendanceOverview);
  fetch.mockResolvedValueOnce({ checks: [{ type: 'exit' }] } as never);
  fetch.mockReturnValue(new Promise(() => {}));
  const Attendance = () => {
    shown = useAttendanceOverview();
    return null;
  };
  await act(async () => {
    render(
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Attendance" component={Attendance} />
          <Stack.Screen name="Report" children={() => null} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
  });
  expect(shown?.overview?.checks).toHaveLength(1);
}
const wait = (ms: number) => act(async () => jest.advanceTimersByTimeAsync(ms));

afterEach(() => jest.useRealTimers());

test('a day that ends in Tehran leaves nothing of its punches on the screen', async () => {
  await openBeforeMidnight();
  await wait(60_000);
  expect(shown).toMatchObject({ overview: undefined, loading: true });
});

test('a day that began behind another screen isn’t said to have failed before it is read', async () => {
  await openBeforeMidnight();
  await act(async () => navigation.navigate('Report'));
  await wait(60_000);
  await wait(10_000);
  await act(async () => navigation.goBack());
  expect(shown?.loading).toBe(true);
  await wait(10_000);
  expect(shown?.loading).toBe(false);
});
