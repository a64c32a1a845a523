import { Linking } from 'react-native';
import ReactNativeBlobUtil from 'react-native-blob-util';
import { plainPath } from './filePath';

/** Hands an address to the system, which opens the fitting app. */
export function openAddress(url: string): Promise<unknown> {
  return Linking.openURL(url);
}

/** Shows a file in another app; fails when none can. */
export async function openFile(uri: string, type: string): Promise<void> {
  await ReactNativeBlobUtil.android.actionViewIntent(plainPath(uri), type);
}

export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}

/** The phone's page with its location switch. */
export function openLocationSourceSettings(): Promise<void> {
  return Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS');
}
