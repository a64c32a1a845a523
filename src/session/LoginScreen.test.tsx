import { act, fireEvent, render, screen } from '@testing-library/react';
import { i18n } from '../core/i18n';
import { api } from '../gateway/api';
import { RequestFailure } from '../gateway/failures';
import { SafeAreaProvider } from '../platform/safeArea';
import { LoginScreen } from './LoginScreen';

jest.mock('../gateway/api', () => ({ api: { requestLoginOtp: jest.fn(async () => ({})) } }));

const onLogin = jest.fn();
const type = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });
const press = (name: string) =>
  act(async () => void fireEvent.click(screen.getByRole('button', { name })));

beforeEach(async () => {
  jest.clearAllMocks();
  await i18n.changeLanguage('en');
  render(
    <SafeAreaProvider>
      <LoginScreen onLogin={onLogin} loading={false} />
    </SafeAreaProvider>,
  );
});

it('sends the code to a number typed with spaces, and offers another until the number changes', async () => {
  type('Phone', '0912 000-0011');
  await press('Send code');
  expect(api.requestLoginOtp).toHaveBeenCalledWith('09120000011');
  screen.getByText('Code sent to your phone.');
  await press('Resend code');
  expect(api.requestLoginOtp).toHaveBeenCalledTimes(2);
  type('Phone', '0912 000-001');
  screen.getByRole('button', { name: 'Send code' });
  expect(screen.queryByText('Code sent to your phone.')).toBeNull();
});

it('asks for one code however often Enter is pressed', async () => {
  type('Phone', '09120000011');
  const enter = () => fireEvent.keyDown(screen.getByLabelText('Phone'), { key: 'Enter' });
  await act(async () => {
    enter();
    enter();
  });
  expect(api.requestLoginOtp).toHaveBeenCalledTimes(1);
});

it.each(['+989120000011', '9120000011', '0912000001'])(
  'asks for the usual form in place of %s',
  async (phone) => {
    type('Phone', phone);
    await press('Send code');
    screen.getByText('Enter a valid mobile (09xxxxxxxxx).');
    expect(api.requestLoginOtp).not.toHaveBeenCalled();
  },
);

it('signs in with the six digits of a pasted code and shows why that failed', async () => {
  onLogin.mockRejectedValue(new Error('The code is wrong'));
  type('Phone', '۰۹۱۲۰۰۰۰۰۱۱');
  type('One-time password', '۱۲a٣٤567');
  await press('Login');
  expect(onLogin).toHaveBeenCalledWith('09120000011', '123456');
  screen.getByText('The code is wrong');
});

it('asks for a new code where a lost answer may have used up the typed one', async () => {
  onLogin.mockRejectedValueOnce(new RequestFailure('offline', 'Network error'));
  onLogin.mockRejectedValue(new RequestFailure('refused', 'The code is wrong'));
  type('Phone', '09120000011');
  type('One-time password', '123456');
  await press('Login');
  await press('Login');
  screen.getByText('This code is no longer valid. Request a new one.');
  type('One-time password', '654321');
  await press('Login');
  screen.getByText('The code is wrong');
});

it('needs a number to sign in with', async () => {
  type('Phone', 'my phone');
  type('One-time password', '123456');
  await press('Login');
  screen.getByText('Phone and one-time password are required.');
  expect(onLogin).not.toHaveBeenCalled();
});
