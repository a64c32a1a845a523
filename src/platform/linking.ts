import { Linking } from 'react-native';

/** Hands an address to the system, which opens the fitting app. */
export function openAddress(url: string): Promise<unknown> {
  return Linking.openURL(url);
}

export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}
