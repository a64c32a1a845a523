import { openAddress } from '../platform/linking';
import { nativeModule } from '../platform/nativeModules';
import {
  getAndroidDownloadChannel,
  getInstalledAppVersion,
  getInstalledAppVersionCode,
  getLocalOtaJsVersion,
  toNumber,
  type DownloadChannel,
} from './appInfo';
import { apkAddress, bundleAddress } from './releaseAddresses';
import { readApkManifest, readOtaManifest, textLines } from './releaseManifests';

interface ReleaseNotes {
  builtAt: unknown;
  releaseNotesFa: string[];
  releaseNotesEn: string[];
}

export interface OtaUpdateCheck extends ReleaseNotes {
  updateAvailable: boolean;
  /** Whether the installed app can run the bundle. */
  nativeOk: boolean;
  currentJsVersion: number;
  latestJsVersion: number;
  minNativeVersionCode: number;
  currentNativeVersionCode: number;
  bundleUrl: string;
  bundleSha256: string;
  bundleSignature: string;
}

export interface AppUpdateCheck extends ReleaseNotes {
  updateAvailable: boolean;
  channel: DownloadChannel;
  currentVersion: string;
  currentVersionCode: number;
  latestVersion: string;
  latestVersionCode: number;
  apkUrl: string;
}

export type UpdateOffer =
  { kind: 'ota'; info: OtaUpdateCheck } | { kind: 'apk'; info: AppUpdateCheck };

type BundleProof = Pick<OtaUpdateCheck, 'bundleSha256' | 'bundleSignature'>;

const INSTALL_PERMISSION_REQUIRED = 'install_permission_required';

const trimmed = (value: unknown): string => String(value ?? '').trim();

const releaseNotes = (manifest: Record<string, unknown>): ReleaseNotes => ({
  builtAt: manifest.builtAt ?? null,
  releaseNotesFa: textLines(manifest.releaseNotesFa),
  releaseNotesEn: textLines(manifest.releaseNotesEn),
});

/** Looks for a newer script bundle, which is applied without a reinstall. */
export async function checkForOtaUpdate(): Promise<OtaUpdateCheck> {
  const manifest = await readOtaManifest();
  const latestJsVersion = toNumber(manifest.jsVersion);
  const minNativeVersionCode = toNumber(manifest.minNativeVersionCode);
  const currentJsVersion = getLocalOtaJsVersion();
  const currentNativeVersionCode = getInstalledAppVersionCode();
  const nativeOk = minNativeVersionCode === 0 || currentNativeVersionCode >= minNativeVersionCode;
  return {
    ...releaseNotes(manifest),
    updateAvailable:
      nativeOk && latestJsVersion > currentJsVersion && manifest.bundleExists === true,
    nativeOk,
    currentJsVersion,
    latestJsVersion,
    minNativeVersionCode,
    currentNativeVersionCode,
    bundleUrl: bundleAddress(manifest.bundleUrl),
    bundleSha256: trimmed(manifest.bundleSha256),
    bundleSignature: trimmed(manifest.bundleSignature),
  };
}

/**
 * Replaces the running bundle and restarts the app. The native side checks the digest and the
 * signature and installs nothing unless both match.
 */
export async function downloadAndApplyOtaUpdate(
  bundleUrl: string,
  jsVersion: number,
  { bundleSha256, bundleSignature }: BundleProof,
): Promise<void> {
  const native = nativeModule('OtaBundleModule');
  if (!native?.downloadAndApply || !native.restartApp) throw new Error('ota_module_missing');
  const address = bundleAddress(bundleUrl);
  const [digest, signature] = [trimmed(bundleSha256), trimmed(bundleSignature)];
  if (!digest || !signature) throw new Error('ota_unsigned');
  if (!address.startsWith('https://')) throw new Error('ota_https_required');
  await native.downloadAndApply(address, toNumber(jsVersion), digest, signature);
  await native.restartApp();
}

/** Looks for a newer APK of the channel that this app was installed from. */
export async function checkForAppUpdate(): Promise<AppUpdateCheck> {
  const channel = getAndroidDownloadChannel();
  const manifest = await readApkManifest(channel);
  const latestVersionCode = toNumber(manifest.versionCode);
  const currentVersionCode = getInstalledAppVersionCode();
  return {
    ...releaseNotes(manifest),
    updateAvailable: latestVersionCode > currentVersionCode,
    channel,
    currentVersion: getInstalledAppVersion(),
    currentVersionCode,
    latestVersion: trimmed(manifest.versionName),
    latestVersionCode,
    apkUrl: apkAddress(manifest.apkUrl, channel),
  };
}

/** Whether the system lets this app install packages; taken for granted where it can't be asked. */
export async function canInstallApkUpdates(): Promise<boolean> {
  return Boolean(nativeModule('ApkUpdateModule')?.canInstallPackages?.() ?? true);
}

/** Downloads the APK and starts the system's installer. */
export async function downloadAndInstallAppUpdate(
  apkUrl: string,
  channel: DownloadChannel = getAndroidDownloadChannel(),
): Promise<void> {
  const address = apkAddress(apkUrl, channel);
  const native = nativeModule('ApkUpdateModule');
  if (!native?.downloadAndInstall) {
    await openAddress(address);
    return;
  }
  if (!(await canInstallApkUpdates())) {
    throw Object.assign(new Error(INSTALL_PERMISSION_REQUIRED), {
      code: INSTALL_PERMISSION_REQUIRED,
    });
  }
  await native.downloadAndInstall(address);
}

export function installUpdate({ kind, info }: UpdateOffer): Promise<void> {
  return kind === 'ota'
    ? downloadAndApplyOtaUpdate(info.bundleUrl, info.latestJsVersion, info)
    : downloadAndInstallAppUpdate(info.apkUrl, info.channel);
}

export function isInstallPermissionError(error: unknown): boolean {
  const { code, message } = (error ?? {}) as { code?: unknown; message?: unknown };
  return code === INSTALL_PERMISSION_REQUIRED || message === INSTALL_PERMISSION_REQUIRED;
}

/** Opens the system's page on which the user lets this app install packages. */
export async function openInstallPermissionSettings(): Promise<void> {
  await nativeModule('ApkUpdateModule')?.openInstallUnknownAppsSettings?.();
}
