import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react';
import { fetchAttendanceOverview } from './attendanceOverview';
import { useAttendanceOverview } from './useAttendanceOverview';

jest.mock('./attendanceOverview', () => ({ fetchAttendanceOverview: jest.fn() }));
jest.mock('./trackingController', () => ({
  isTracking: () => true,
  getIntervalMs: async () => 3_600_000,
}));

const Stack = createNativeStackNavigator();

test('a day that ends in Tehran leaves nothing of its punches on the screen', async () => {
  jest.useFakeTimers({ now: Date.parse('2026-05-04T23:59:30+03:30') });
  const fetch = jest.mocked(fetchAttendanceOverview);
  fetch.mockResolvedValueOnce({ checks: [{ type: 'exit' }] } as never);
  fetch.mockReturnValue(new Promise(() => {}));
  let shown: ReturnType<typeof useAttendanceOverview> | undefined;
  const Screen = () => {
    shown = useAttendanceOverview();
    return null;
  };
  await act(async () => {
    render(
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Attendance" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>,
    );
  });
  expect(shown?.overview?.checks).toHaveLength(1);
  await act(async () => jest.advanceTimersByTimeAsync(60_000));
  expect(shown).toMatchObject({ overview: undefined, loading: true });
  jest.useRealTimers();
});
