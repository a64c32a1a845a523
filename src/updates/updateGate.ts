import { answerOrTimeout } from '../gateway/waiting';
import { onAppReturn } from '../platform/appState';
import { keyValueStore } from '../platform/keyValueStore';
import { toNumber } from './appInfo';
import {
  canInstallApkUpdates,
  checkForAppUpdate,
  checkForOtaUpdate,
  installUpdate,
  isInstallPermissionError,
  openInstallPermissionSettings,
  type UpdateOffer,
} from './appUpdates';

type UpdateView =
  | { state: 'idle' }
  | { state: 'available' | 'downloading' | 'need_permission'; offer: UpdateOffer };

const DECLINED_BUNDLE_KEY = 'velmAutoUpdateDismissedJsVersion';
const DECLINED_APK_KEY = 'velmAutoUpdateDismissedVersionCode';
const LAST_CHECK_KEY = 'velmAutoUpdateLastCheckAt';

const CHECK_DELAY_MS = 600;
const LONGEST_CHECK_MS = 20_000;
const RETRY_AFTER_SETTINGS_MS = 800;
const APP_CHECK_INTERVAL_MS = 15 * 60_000;

const IDLE: UpdateView = { state: 'idle' };

const readNumber = async (key: string) => toNumber(await keyValueStore.getItem(key));
const noteCheck = () => keyValueStore.setItem(LAST_CHECK_KEY, String(Date.now()));

async function checkedLately(): Promise<boolean> {
  const last = await readNumber(LAST_CHECK_KEY);
  return last > 0 && Date.now() - last < APP_CHECK_INTERVAL_MS;
}

/** What to offer now, after the versions that the user declined. */
async function findView(forced: boolean): Promise<UpdateView | undefined> {
  const bundle = await checkForOtaUpdate().catch(() => null);
  if (bundle?.updateAvailable && bundle.latestJsVersion > (await readNumber(DECLINED_BUNDLE_KEY))) {
    await noteCheck();
    return { state: 'available', offer: { kind: 'ota', info: bundle } };
  }
  if (!forced && (await checkedLately())) return undefined;
  const app = await checkForAppUpdate();
  await noteCheck();
  const isWanted =
    app.updateAvailable && app.latestVersionCode > (await readNumber(DECLINED_APK_KEY));
  return isWanted ? { state: 'available', offer: { kind: 'apk', info: app } } : IDLE;
}

/** Looks for updates, offers them and installs them. */
export function createUpdateGate() {
  let view = IDLE;
  let checking = false;
  let checkAgain = false;
  let installing = false;
  let nextCheck: ReturnType<typeof setTimeout> | undefined;
  let retry: ReturnType<typeof setTimeout> | undefined;
  const listeners = new Set<() => void>();

  function show(next: UpdateView) {
    const changed = next.state !== view.state;
    view = next;
    listeners.forEach((listener) => listener());
    if (!changed) return;
    clearTimeout(nextCheck);
    // A check would put the plain offer in place of the way to the settings page.
    if (next.state !== 'need_permission')
      nextCheck = setTimeout(() => void check(), CHECK_DELAY_MS);
  }

  /** An unforced check leaves the app's releases alone when it looked for them lately. */
  async function check({ forced = true } = {}) {
    if (checking) checkAgain = true;
    if (checking || installing) return;
    checking = true;
    checkAgain = false;
    const before = view;
    try {
      const found = await answerOrTimeout(LONGEST_CHECK_MS, findView(forced));
      // Whatever the user chose meanwhile holds.
      if (found && view === before && !installing) show(found);
    } catch {
      // Without an answer everything stays as it is until the next check.
    } finally {
      checking = false;
      if (checkAgain) void check();
    }
  }

  async function install() {
    if (installing || view.state === 'idle') return;
    const { offer } = view;
    installing = true;
    try {
      if (offer.kind === 'apk' && !(await canInstallApkUpdates())) {
        show({ state: 'need_permission', offer });
        return;
      }
      show({ state: 'downloading', offer });
      await installUpdate(offer);
      show(IDLE);
    } catch (error) {
      show({ state: isInstallPermissionError(error) ? 'need_permission' : 'available', offer });
    } finally {
      installing = false;
    }
  }

  async function openSettings() {
    await openInstallPermissionSettings().catch(() => {});
    clearTimeout(retry);
    retry = setTimeout(() => void install(), RETRY_AFTER_SETTINGS_MS);
  }

  /** The declined version is not offered again; a higher one is. */
  async function decline() {
    if (view.state === 'idle') return;
    const { kind, info } = view.offer;
    clearTimeout(retry);
    const stored =
      kind === 'ota'
        ? keyValueStore.setItem(DECLINED_BUNDLE_KEY, String(info.latestJsVersion))
        : keyValueStore.setItem(DECLINED_APK_KEY, String(info.latestVersionCode));
    await stored.catch(() => {});
    show(IDLE);
  }

  /** Checks now and on every return to the foreground, until stopped. */
  function start() {
    void check();
    const unsubscribe = onAppReturn(() => void check());
    return () => {
      unsubscribe();
      clearTimeout(nextCheck);
      clearTimeout(retry);
    };
  }

  return {
    start,
    check,
    install,
    decline,
    openSettings,
    getView: () => view,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
