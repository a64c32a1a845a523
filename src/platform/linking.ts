import { Linking } from 'react-native';

/** Hands an address to the system, which opens the fitting app. */
export function openAddress(url: string): Promise<unknown> {
  return Linking.openURL(url);
}

export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}

/** The phone's page with its location switch. */
export function openLocationSourceSettings(): Promise<void> {
  return Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS');
}
