import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { updateDevice } from '../platform/browser/device';
import { useAuth } from '../session/AuthProvider';
import { checkMandatoryEmployeeSetup } from '../session/deviceSetup';
import { RootNavigator } from './RootNavigator';

const opened = jest.fn();
function MockApp() {
  useEffect(() => opened(), []);
  return 'app';
}
const mockSetup = jest.fn((_props: { onReady: () => void }) => 'set-up');

jest.mock('./MainApp', () => ({ default: () => <MockApp /> }));
jest.mock('../session/AuthProvider', () => ({ useAuth: jest.fn() }));
jest.mock('../session/deviceSetup', () => ({ checkMandatoryEmployeeSetup: jest.fn() }));
jest.mock('../session/LoginScreen', () => ({ LoginScreen: () => 'login' }));
jest.mock('../session/AccountLockedScreen', () => ({ AccountLockedScreen: () => 'locked' }));
jest.mock('../session/FaceVerifyGate', () => ({ FaceVerifyGate: () => 'face' }));
jest.mock('../session/EmployeeOnboardingGate', () => ({
  EmployeeOnboardingGate: (props: { onReady: () => void }) => mockSetup(props),
}));

const READY = { user: { name: 'Sara' }, loading: false, locked: false, faceVerified: true };

function root(session: object) {
  jest.mocked(useAuth).mockReturnValue({ ...READY, ...session } as never);
  return (
    <NavigationContainer>
      <RootNavigator />
    </NavigationContainer>
  );
}

const open = (session: object = {}) => act(async () => render(root(session)));
const shown = () => document.body.textContent;
const returnToApp = () =>
  act(async () => {
    updateDevice({ appState: 'background' });
    updateDevice({ appState: 'active' });
  });

beforeEach(() => {
  opened.mockClear();
  jest.mocked(checkMandatoryEmployeeSetup).mockResolvedValue(true);
});

test.each([
  ['', false, { loading: true, user: null }],
  ['login', true, { user: null, locked: true }],
  ['locked', false, { locked: true }],
  ['set-up', false, {}],
  ['face', true, { faceVerified: false }],
  ['app', true, {}],
])('shows %p first of all that could stand in the way', async (gate, setupDone, session) => {
  jest.mocked(checkMandatoryEmployeeSetup).mockResolvedValue(setupDone);
  await open(session);
  expect(shown()).toBe(gate);
  if (!gate) screen.getByRole('progressbar');
});

test('a look at the settings leaves the running app alone until it finds a fault', async () => {
  const { rerender } = await open();
  let answer: (ready: boolean) => void = () => {};
  jest
    .mocked(checkMandatoryEmployeeSetup)
    .mockImplementation(() => new Promise((resolve) => (answer = resolve)));
  await returnToApp();
  await act(async () => rerender(root({ user: { name: 'Sara, read again' } })));
  await act(async () => answer(true));
  expect(shown()).toBe('app');
  expect(opened).toHaveBeenCalledTimes(1);

  jest.mocked(checkMandatoryEmployeeSetup).mockRejectedValue(new Error('No answer'));
  await returnToApp();
  expect(shown()).toBe('set-up');
  act(() => mockSetup.mock.lastCall?.[0].onReady());
  expect(shown()).toBe('app');
});

test('an answer that comes after the sign-out opens nothing to the next employee', async () => {
  const { rerender } = await open();
  let answer: (ready: boolean) => void = () => {};
  jest
    .mocked(checkMandatoryEmployeeSetup)
    .mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)))
    .mockResolvedValue(false);
  await returnToApp();
  await act(async () => rerender(root({ user: null })));
  await act(async () => answer(true));
  opened.mockClear();
  await act(async () => rerender(root({ user: { name: 'Amir' } })));
  expect(shown()).toBe('set-up');
  expect(opened).not.toHaveBeenCalled();
});
