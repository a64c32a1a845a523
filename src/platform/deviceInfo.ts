import { Platform } from 'react-native';

/** Android's API level, 33 for Android 13. */
export function androidApiLevel(): number {
  return Number(Platform.Version);
}

/** The phone's identity as the platform reports it; makers differ in which spelling they fill. */
export function deviceConstants(): Record<string, unknown> {
  return Platform.constants as unknown as Record<string, unknown>;
}
