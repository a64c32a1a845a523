import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import { noteAppOpen } from '../../core/appClosing';
import type { Choices } from '../../core/ChoiceSheet';
import { api } from '../../gateway/api';
import type { RateSnapshot } from '../../gateway/endpoints/missionRequests';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { GatewayError } from '../../gateway/transport';
import { useMissionDraft } from './useMissionDraft';

const user = { _id: 'u1' };
jest.mock('../../session/AuthProvider', () => ({ useAuth: () => ({ user }) }));

const Stack = createNativeStackNavigator();

const PLACES: Record<string, RateSnapshot> = {
  port: { hasAccommodation: true },
  village: { hasAccommodation: false },
};

async function openForm(mission: MissionRecord | null = null, managers?: Choices) {
  jest
    .spyOn(api, 'getMissionRateForPlace')
    .mockImplementation(async (_province, city) => ({ data: PLACES[city ?? ''] }));
  let form: ReturnType<typeof useMissionDraft>;
  function Form() {
    form = useMissionDraft(mission, managers);
    return null;
  }
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Form" component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(async () => {});
  return {
    read: () => form.draft,
    rate: () => form.rate.data,
    change: (values: Parameters<typeof form.change>[0]) => act(async () => form.change(values)),
    stay: (type: string) => act(async () => form.chooseStay(type)),
  };
}

test('the stay follows what the destination offers, until the user chooses', async () => {
  const { read, change } = await openForm();
  expect(read().accommodationType).toBe('none');
  await change({ province: 'south', city: 'port' });
  expect(read().accommodationType).toBe('company_residence');
  await change({ accommodationType: 'none' });
  await change({ startDate: '2026-05-04' });
  expect(read().accommodationType).toBe('none');

  await change({ province: 'north', city: '' });
  await change({ city: 'port' });
  expect(read().accommodationType).toBe('company_residence');

  await change({ city: 'village' });
  expect(read().accommodationType).toBe('hotel');
  await change({ missionType: 'hourly', accommodationType: 'none' });
  await change({ missionType: 'daily' });
  expect(read().accommodationType).toBe('hotel');
});

test('an hourly mission keeps one day, and the manager gets no copy', async () => {
  const { read, change } = await openForm();
  await change({ startDate: '2026-05-04', endDate: '2026-05-06', ccUserIds: ['u2', 'u3'] });
  await change({ missionType: 'hourly', managerId: 'u3' });
  expect(read()).toMatchObject({ endDate: '2026-05-04', ccUserIds: ['u2'] });
});

test('a former manager is replaced, and may get a copy', async () => {
  const mission: MissionRecord = { _id: 'm1', status: 'SUBMITTED', managerId: 'u2' };
  const { read, change } = await openForm(mission, [{ id: 'u3', label: 'Reza' }]);
  await change({ ccUserIds: ['u2'] });
  expect(read()).toMatchObject({ managerId: '', ccUserIds: ['u2'] });
});

test('a stay that was chosen while the rate was awaited is kept', async () => {
  const { read, change, stay } = await openForm();
  let answer = (_rate: object) => {};
  jest
    .mocked(api.getMissionRateForPlace)
    .mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await change({ province: 'south', city: 'port' });
  await stay('hotel');
  await act(async () => answer({ data: PLACES.port }));
  expect(read().accommodationType).toBe('hotel');
});

test.each([
  [400, null],
  [403, null],
  [404, null],
  [429, undefined],
  [503, undefined],
])('a rate that is refused with %d is %s', async (status, expected) => {
  const { rate, change } = await openForm();
  const refusal = new GatewayError({ status, statusText: '' });
  jest.mocked(api.getMissionRateForPlace).mockRejectedValue(refusal);
  await change({ province: 'south', city: 'port' });
  expect(rate()).toBe(expected);
});

test('a stay that was chosen is kept when the app closes over the form', async () => {
  const closeApp = noteAppOpen();
  const { change, stay } = await openForm();
  await change({ province: 'south', city: 'port' });
  await stay('hotel');
  closeApp();
  cleanup();
  const { read } = await openForm();
  expect(read()).toMatchObject({ city: 'port', accommodationType: 'hotel' });
});
