/*
 * Opens the real screen in a stack, with the gateway calls mocked, to change mission 'm1': once
 * while it still waits and once after the manager approved it. The waiting one must fill in its
 * stored subject; the approved one must leave the field empty and say that it can't be changed.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { i18n } from '../../core/i18n';
import type { MainRoutes } from '../../core/navigation/MainRoutes';
import { api } from '../../gateway/api';
import type { MissionStatus } from '../../gateway/endpoints/missions';
import { useAuth } from '../../session/AuthProvider';
import { MissionCreateScreen } from './MissionCreateScreen';

jest.mock('../../session/AuthProvider', () => ({ useAuth: jest.fn() }));

const Stack = createNativeStackNavigator<Pick<MainRoutes, 'MissionCreate'>>();

test.each<[MissionStatus, string, boolean]>([
  ['SUBMITTED', 'Ponds of Rasht', false],
  ['MANAGER_APPROVED', '', true],
])('a request that is %s opens for a change with "%s"', async (status, subject, isOver) => {
  // The field name and the banner are looked up by their English texts.
  await i18n.changeLanguage('en');
  jest.mocked(useAuth).mockReturnValue({ user: { id: 'sara' } } as ReturnType<typeof useAuth>);
  const data = { _id: 'm1', status, subject: 'Ponds of Rasht' };
  jest.spyOn(api, 'getMission').mockResolvedValue({ data });
  jest.spyOn(api, 'getMissions').mockResolvedValue({ data: [data] });
  // No company is needed here, since only a new mission is held back without one.
  jest.spyOn(api, 'getMissionOrganizationOptions').mockResolvedValue({ data: [] });
  jest.spyOn(api, 'getMissionAssignableUsers').mockResolvedValue({ data: [] });
  jest.spyOn(api, 'getMissionRateOptions').mockResolvedValue({ data: {} });
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen
          name="MissionCreate"
          component={MissionCreateScreen}
          initialParams={{ missionId: 'm1' }}
        />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Lets the mocked answers arrive; until then the form isn't drawn and has no textbox.
  await act(async () => {});
  expect(screen.getByRole('textbox', { name: 'Subject' })).toHaveProperty('value', subject);
  // `queryByText` gives null where `getByText` would throw, so absence can be tested too.
  expect(screen.queryByText(/^This request no longer waits/) !== null).toBe(isOver);
});
