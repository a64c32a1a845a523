import { nativeModule } from '../platform/nativeModules';

/** Which kind of APK the phone takes: "legacy" runs on 32-bit phones. */
export type DownloadChannel = 'legacy' | 'new';

/** A number as a server or a native module gives it, at times as text; 0 for anything else. */
export function toNumber(value: unknown): number {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

export function getInstalledAppVersion(): string {
  return nativeModule('AppInfoModule')?.versionName?.trim() || '0.0.1';
}

export function getInstalledAppVersionCode(): number {
  return Math.max(0, toNumber(nativeModule('AppInfoModule')?.versionCode));
}

export function getAndroidDownloadChannel(): DownloadChannel {
  return nativeModule('AppInfoModule')?.downloadChannel === 'legacy' ? 'legacy' : 'new';
}

/** The version of the script bundle that is running; 0 for the one built into the app. */
export function getLocalOtaJsVersion(): number {
  return Math.max(0, toNumber(nativeModule('OtaBundleModule')?.jsVersion));
}

/** 1 when `a` is the newer version, -1 when `b` is, else 0. */
export function compareVersions(a?: string | null, b?: string | null): number {
  const left = versionParts(a);
  const right = versionParts(b);
  for (let i = 0; i < Math.max(left.length, right.length); i++) {
    const difference = (left[i] ?? 0) - (right[i] ?? 0);
    if (difference !== 0) return Math.sign(difference);
  }
  return 0;
}

const versionParts = (version?: string | null) =>
  (version ?? '').split('.').map((part) => Number(part.replace(/\D/g, '')));
