/*
 * Exercises the settings provider through a small consumer that prints the context value as JSON,
 * so each assertion sees what a screen would get. The signed-in user and both settings requests
 * are mocked, while the token, the queue owner and the stored note about the QR employee go
 * through their own modules. The last test depends on that note outliving an unmount.
 */
import { act, render, screen } from '@testing-library/react';
import { View } from 'react-native';
import { AppText } from '../core/AppText';
import { api } from '../gateway/api';
import type { SessionUser } from '../gateway/endpoints/authentication';
import { setToken } from '../gateway/transport';
import { useAuth } from '../session/AuthProvider';
import { AppSettingsProvider, useAppSettings } from './AppSettingsProvider';
import { claimQueuesFor } from './queueOwner';

// Jest hoists these calls above the imports, so the provider already gets the mocks when it is
// loaded.
jest.mock('../session/AuthProvider', () => ({ useAuth: jest.fn() }));
jest.mock('../gateway/api', () => ({
  api: { getMySettings: jest.fn(), getSystemSettings: jest.fn() },
}));

/**
 * One shared object, because the provider's effect depends on the identity of the user: a new
 * literal for each render would start the loading again.
 */
const SARA = { _id: 'sara' };
const signedIn = (user: SessionUser | null) =>
  jest.mocked(useAuth).mockReturnValue({ user } as ReturnType<typeof useAuth>);

function Reader() {
  return <AppText>{JSON.stringify(useAppSettings())}</AppText>;
}

/**
 * JSON keeps null and {} apart, which is the difference between settings not read yet and system
 * settings that failed.
 */
const shown = (view: Element) => JSON.parse(view.textContent ?? '') as object;
const app = () => (
  <AppSettingsProvider>
    <View testID="settings">
      <Reader />
    </View>
  </AppSettingsProvider>
);

// Without a token the provider's read returns undefined before it calls the api, and the settings
// would stay null.
beforeEach(() => {
  localStorage.clear();
  setToken('token');
  jest.mocked(api.getSystemSettings).mockResolvedValue({ data: { inactivityReauthMinutes: 5 } });
});

// Null is not false, so the second row still counts as a phone with NFC; the first column only
// completes the title.
it.each([
  ['says so', { hasNfcPhone: false }, false],
  ['does not say', { hasNfcPhone: null }, true],
])('takes the phone for one without NFC only when the employee’s record %s', async (...row) => {
  const [, settings, hasNfcPhone] = row;
  signedIn(SARA);
  jest.mocked(api.getMySettings).mockResolvedValue({ data: settings });
  await act(async () => void render(app()));
  expect(shown(screen.getByTestId('settings'))).toMatchObject({
    userSettings: settings,
    hasNfcPhone,
  });
});

it('does without settings that can not be read, and forgets them at sign-out', async () => {
  signedIn(SARA);
  jest.mocked(api.getMySettings).mockRejectedValue(new Error('offline'));
  jest.mocked(api.getSystemSettings).mockRejectedValue(new Error('offline'));
  const { rerender } = render(app());
  // An empty async act lets the rejected requests settle and their state updates render.
  await act(async () => {});
  const view = screen.getByTestId('settings');
  expect(shown(view)).toEqual({ userSettings: null, systemSettings: {}, hasNfcPhone: true });

  signedIn(null);
  await act(async () => rerender(app()));
  expect(shown(view)).toEqual({ userSettings: null, systemSettings: null, hasNfcPhone: true });
});

it('leaves who punches by QR code the scanner while the settings can not be read', async () => {
  signedIn(SARA);
  // The note stores the queue owner's id. With no owner it would be an empty string, and the
  // second mount would answer true.
  await claimQueuesFor('sara');
  jest.mocked(api.getMySettings).mockResolvedValue({ data: { hasNfcPhone: false } });
  const { unmount } = render(app());
  await act(async () => {});
  unmount();

  jest.mocked(api.getMySettings).mockRejectedValue(new Error('offline'));
  await act(async () => void render(app()));
  expect(shown(screen.getByTestId('settings'))).toMatchObject({ hasNfcPhone: false });
});
