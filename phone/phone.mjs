// An Android phone that isn't there: it runs the app's production bundle on native modules that are
// played here, as strictly as Android is.
import { readFileSync } from 'node:fs';
import path from 'node:path';
import vm from 'node:vm';
import { ROOT } from '../scripts/setup.mjs';
import { createBridge } from './bridge.mjs';
import { callModules } from './calls.mjs';
import { createFiles, fileModules } from './files.mjs';
import { mediaModules, nitroModule } from './media.mjs';
import { createNetwork } from './network.mjs';
import { notificationModules } from './notifications.mjs';
import { shellModules } from './shell.mjs';
import { readSignatures } from './signatures.mjs';
import { systemModules } from './system.mjs';
import { createTimers } from './timers.mjs';
import { createViews } from './views.mjs';

const BUNDLE = path.join(ROOT, 'dist/android/app.js');
const script = new vm.Script(readFileSync(BUNDLE, 'utf8'), { filename: 'app.js' });
const signatures = readSignatures();
const { version: nitroVersion } = JSON.parse(
  readFileSync(path.join(ROOT, 'node_modules/react-native-nitro-modules/package.json'), 'utf8'),
);

/** What the engine of the phone lacks, and Node has. */
const MISSING_IN_ENGINE = `delete Intl.Segmenter; delete Intl.DurationFormat; delete Intl.ListFormat;
delete Intl.DisplayNames; delete globalThis.WebAssembly; delete globalThis.SharedArrayBuffer;`;

/** React Native looks for these on every phone and has them on others. */
const ABSENT = [
  'AccessibilityManager',
  'FrameRateLogger',
  'LinkingManager',
  'ModalManager',
  'NativePerformanceCxx',
];

/** The navigation asks so whether a library is there that this app doesn't use. */
const LIBRARY_NOISE = /getViewManagerConfig\('RNCMaskedView'\)/;

/**
 * @typedef {{
 *   apiLevel?: number,
 *   locale?: string,
 *   store?: Record<string, string>,
 *   secrets?: Record<string, string>,
 *   permissions?: string[],
 *   permits?: (permission: string) => boolean,
 * }} PhoneOptions `permissions` were granted before; `permits` is what the user says when asked now
 *
 * @typedef {{ message?: string, buttons: { text: string, press: () => void }[] }} Dialog
 *
 * @typedef {ReturnType<typeof createState>} PhoneState what the native modules share
 */

/** @param {PhoneOptions} options */
function createState({
  apiLevel = 34,
  locale = 'fa_IR',
  store = {},
  secrets = {},
  permissions = [],
  permits = () => true,
}) {
  const granted = new Set(permissions);
  return {
    apiLevel,
    locale,
    permits,
    nitroVersion,
    permissions: granted,
    files: createFiles({ apiLevel, permissions: granted }),
    store: new Map(Object.entries(store)),
    secrets: new Map(Object.entries(secrets)),
    /** What went wrong so far: exceptions, and what Android would refuse. @type {string[]} */
    faults: [],
    /** Every native call, oldest first. @type {{ name: string, values: any[] }[]} */
    calls: [],
    appState: 'active',
    cameraRuns: false,
    /** The microphones that are open now. @type {Set<string>} */
    microphones: new Set(),
    /** @type {Map<string, any>} */
    shade: new Map(),
    /** @type {{ id: string, hears: boolean } | undefined} */
    service: undefined,
    /** The system's own, above all that the app draws. @type {Dialog | undefined} */
    dialog: undefined,
    /** Holds a code in front of the camera, while one looks. @type {((text: string) => void) | undefined} */
    showCode: undefined,
    allowsMirroring: true,
    /** As it is meant to be: React Native 0.86 asks for the direction of the wrong language. */
    mirrors() {
      return this.allowsMirroring && /^(fa|ar|he|ur)/.test(locale);
    },
    report(/** @type {string} */ fault) {
      this.faults.push(fault);
    },
    onCall(/** @type {string} */ name, /** @type {any[]} */ values) {
      this.calls.push({ name, values });
    },
    later: /** @type {(work: () => void) => void} */ (() => {}),
    emit: /** @type {(event: string, value?: any) => void} */ (() => {}),
    setInFront: /** @type {(inFront: boolean) => void} */ (() => {}),
    startTask: /** @type {(key: string, data: object) => void} */ (() => {}),
  };
}

/**
 * Starts the app on a new phone. The gateway's address leads to `gateway`, whatever its name.
 *
 * @param {string} gateway
 * @param {PhoneOptions} [options]
 */
export function startPhone(gateway, options = {}) {
  const phone = createState(options);
  phone.report = phone.report.bind(phone);
  phone.onCall = phone.onCall.bind(phone);
  const context = vm.createContext({});
  const scope = vm.runInContext('globalThis', context);
  const callable = {};

  /** What the app throws outside of its own care ends on a real phone in the same report. */
  function guard(work) {
    try {
      return work();
    } catch (failure) {
      phone.report(`Exception: ${failure?.stack ?? failure}`);
    }
  }
  const timers = createTimers(guard);
  phone.later = (work) => void setTimeout(() => guard(work), 1);
  phone.emit = (event, value) => {
    const copy = value === undefined ? undefined : scope.JSON.parse(JSON.stringify(value));
    guard(() => callable.RCTDeviceEventEmitter().emit(event, copy));
  };
  phone.setInFront = (inFront) => {
    phone.appState = inFront ? 'active' : 'background';
    phone.emit('appStateDidChange', { app_state: phone.appState });
    timers.setInFront(inFront);
  };
  let taskId = 0;
  phone.startTask = (key, data) => {
    taskId += 1;
    timers.taskStarted();
    callable.AppRegistry().startHeadlessTask(taskId, key, data);
  };

  const views = createViews(phone);
  const network = createNetwork({ gateway, ...phone });
  const toModule = createBridge({ ...phone, scope, signatures });
  const parts = {
    ...systemModules(phone),
    ...mediaModules(phone),
    ...callModules(phone),
    ...notificationModules(phone),
    ...shellModules(phone),
    ...network.modules,
    ...fileModules({ phone, files: phone.files, network }),
    ExceptionsManager: {
      reportException({ message, stack }) {
        if (LIBRARY_NOISE.test(message)) return;
        phone.report(`Exception: ${message}\n${stack.map(frameText).join('\n')}`);
      },
    },
    HeadlessJsTaskSupport: { notifyTaskFinished: timers.taskEnded, notifyTaskRetry: () => false },
  };
  /** These reach the app's scripts directly. */
  const direct = {
    NativeMicrotasksCxx: { queueMicrotask: (work) => queueMicrotask(() => guard(work)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work) =>
        timers.globals.setTimeout(() => work({ didTimeout: false, timeRemaining: () => 10 }), 1),
      cancelIdleCallback: timers.globals.clearTimeout,
    },
    NativeReactNativeFeatureFlagsCxx: {},
    NativeDOMCxx: views.dom,
    NitroModules: nitroModule(phone, scope),
  };

  const modules = new Map(Object.entries(direct));
  function findModule(name) {
    if (!modules.has(name) && name in parts) modules.set(name, toModule(name, parts[name]));
    if (!modules.has(name) && !ABSENT.includes(name)) {
      phone.report(`Nobody plays the native module ${String(name)}`);
    }
    return modules.get(name) ?? null;
  }

  Object.assign(scope, {
    ...timers.globals,
    RN$Bridgeless: true,
    RN$enableMicrotasksInReact: true,
    RN$registerCallableModule: (name, make) => void (callable[name] = make),
    RN$isRuntimeReady: () => true,
    HermesInternal: { hasPromise: () => true },
    nativePerformanceNow: () => performance.now(),
    nativeLoggingHook: () => {},
    nativeFabricUIManager: views.uiManager,
    __nativeComponentRegistry__hasComponent: () => true,
    __turboModuleProxy: findModule,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => findModule(name) ?? undefined }),
    atob,
    btoa,
    TextEncoder,
  });
  vm.runInContext(MISSING_IN_ENGINE, context);
  script.runInContext(context);
  const start = { rootTag: 1, initialProps: {}, fabric: true };
  (callable.AppRegistry?.() ?? scope.RN$AppRegistry).runApplication('Velm', start);

  return Object.assign(phone, {
    views,
    setOnline: network.setOnline,
    isBusy: network.isBusy,
    back: () => phone.emit('hardwareBackPress'),
    end() {
      timers.end();
      network.end();
    },
  });
}

const frameText = ({ methodName, lineNumber, column }) =>
  `    at ${methodName} (app.js:${lineNumber}:${column})`;
