import { act, fireEvent, render, screen } from '@testing-library/react';
import { startAttendanceTracking } from '../attendance/trackingController';
import { i18n } from '../core/i18n';
import { onUnhandledBack, pressBack } from '../platform/browser/backStack';
import { updateDevice } from '../platform/browser/device';
import { requestPermission } from '../platform/permissions';
import { SafeAreaProvider } from '../platform/safeArea';
import { getMandatorySetupStatus, openAppSettings, openAutoStartSettings } from './deviceSetup';
import { EmployeeOnboardingGate } from './EmployeeOnboardingGate';

jest.mock('../attendance/trackingController', () => ({ startAttendanceTracking: jest.fn() }));
jest.mock('./AuthProvider', () => ({ useAuth: () => ({ logout: jest.fn() }) }));
jest.mock('../platform/permissions', () => ({ requestPermission: jest.fn() }));
jest.mock('./deviceSetup', () => ({
  ...jest.requireActual<object>('./deviceSetup'),
  getMandatorySetupStatus: jest.fn(),
  openAppSettings: jest.fn(async () => {}),
  openAutoStartSettings: jest.fn(async () => {}),
}));

const ALL_DONE = {
  locationGranted: true,
  notificationGranted: true,
  cameraGranted: true,
  micGranted: true,
  fsiGranted: true,
  batteryDone: true,
  autostartRequired: true,
  autostartDone: true,
  ready: true,
};
const onReady = jest.fn();

function phoneSays(status: Partial<typeof ALL_DONE>) {
  const ready = Object.keys(status).length === 0;
  jest.mocked(getMandatorySetupStatus).mockResolvedValue({ ...ALL_DONE, ...status, ready });
}

const open = () =>
  act(async () => {
    render(
      <SafeAreaProvider>
        <EmployeeOnboardingGate onReady={onReady} />
      </SafeAreaProvider>,
    );
  });
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })));

beforeEach(async () => {
  jest.clearAllMocks();
  localStorage.clear();
  await i18n.changeLanguage('en');
});

it('starts tracking and lets the employee in when nothing is open', async () => {
  phoneSays({});
  await open();
  screen.getByText('Setup complete');
  expect(startAttendanceTracking).toHaveBeenCalled();
  expect(onReady).toHaveBeenCalled();
});

it('leads from a refusal to the settings, and on when the phone changed there', async () => {
  phoneSays({ cameraGranted: false });
  jest.mocked(requestPermission).mockResolvedValue('denied');
  await open();
  screen.getByText('Camera for face');
  await press('Continue');
  screen.getByText(/This step was not completed/);
  expect(openAppSettings).toHaveBeenCalled();

  phoneSays({});
  await act(async () => {
    updateDevice({ appState: 'background' });
    updateDevice({ appState: 'active' });
  });
  expect(onReady).toHaveBeenCalled();
});

it('asks to confirm what no app can read', async () => {
  phoneSays({ autostartDone: false });
  await open();
  await press('Open auto-start settings');
  expect(openAutoStartSettings).toHaveBeenCalledTimes(1);
  expect(onReady).not.toHaveBeenCalled();

  phoneSays({});
  await press('I enabled it, continue');
  expect(localStorage.getItem('velm.onboarding.autostartAck.v1')).toBe('1');
  expect(onReady).toHaveBeenCalled();
});

it('holds against the back button, and says when the phone can not be read', async () => {
  jest.mocked(getMandatorySetupStatus).mockRejectedValue(new Error('no answer'));
  await open();
  screen.getByText('Could not verify access. Try again.');
  const leave = jest.fn();
  onUnhandledBack(leave);
  pressBack();
  expect(leave).not.toHaveBeenCalled();
});
