// React Native's own modules and the small libraries: what the system tells the app and shows for it.
import { randomBytes } from 'node:crypto';

const none = () => {};
const INSETS = { top: 24, bottom: 16, left: 0, right: 0 };
const SCREEN = { width: 1080, height: 2340, scale: 3, fontScale: 1, densityDpi: 480 };

/** What the storage permission still does is nothing from Android 10 on; others came later. */
const KNOWN_FROM_TO = {
  'android.permission.WRITE_EXTERNAL_STORAGE': [0, 28],
  'android.permission.READ_EXTERNAL_STORAGE': [0, 32],
  'android.permission.ACCESS_BACKGROUND_LOCATION': [29, Infinity],
  'android.permission.POST_NOTIFICATIONS': [33, Infinity],
  'android.permission.NEARBY_WIFI_DEVICES': [33, Infinity],
};

/** @param {import('./phone.mjs').PhoneState} phone */
export function systemModules(phone) {
  const { permissions, apiLevel } = phone;

  function ask(permission) {
    const [from, to] = KNOWN_FROM_TO[permission] ?? [0, Infinity];
    if (apiLevel < from || apiLevel > to) return 'never_ask_again';
    if (phone.permits(permission)) permissions.add(permission);
    return permissions.has(permission) ? 'granted' : 'denied';
  }

  const said = (value) => (done) => done(value);
  const secrets = phone.secrets;

  return {
    PlatformConstants: {
      constants: {
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
        Version: apiLevel,
        Release: '14',
        Serial: 'unknown',
        Fingerprint: 'samsung/a14',
        Model: 'SM-A146',
        uiMode: 'normal',
        Brand: 'samsung',
        Manufacturer: 'samsung',
      },
      getAndroidID: () => 'android-id',
    },
    DeviceInfo: {
      constants: {
        Dimensions: { windowPhysicalPixels: SCREEN, screenPhysicalPixels: SCREEN },
        isEdgeToEdge: true,
      },
    },
    SourceCode: { constants: { scriptURL: 'file:///data/user/0/app.velm/index.android.bundle' } },
    AppState: {
      constants: { initialAppState: 'active' },
      getCurrentAppState: (done) => done({ app_state: phone.appState }),
    },
    DeviceEventManager: { invokeDefaultBackPressHandler: none },
    Appearance: { getColorScheme: () => 'light' },
    I18nManager: {
      constants: {
        isRTL: phone.mirrors(),
        doLeftAndRightSwapInRTL: true,
        localeIdentifier: phone.locale,
      },
      allowRTL: (allowed) => void (phone.allowsMirroring = allowed),
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: said(false),
      isInvertColorsEnabled: said(false),
      isHighTextContrastEnabled: said(false),
      isTouchExplorationEnabled: said(false),
      isAccessibilityServiceEnabled: said(false),
      isGrayscaleEnabled: said(false),
      getRecommendedTimeoutMillis: (wanted, done) => done(wanted),
    },
    StatusBarManager: { constants: { HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 } },
    SoundManager: {},
    Vibration: {},
    ToastAndroid: { constants: { SHORT: 0, LONG: 1, TOP: 0, BOTTOM: 1, CENTER: 2 } },
    KeyboardObserver: {},
    ImageLoader: {
      getSize: () => ({ width: 10, height: 10 }),
      prefetchImage: () => true,
      queryCache: () => ({}),
    },
    PermissionsAndroid: {
      checkPermission: (permission) => permissions.has(permission),
      requestPermission: ask,
      shouldShowRequestPermissionRationale: () => false,
      requestMultiplePermissions: (list) =>
        Object.fromEntries(list.map((item) => [item, ask(item)])),
    },
    DialogManagerAndroid: {
      constants: {
        buttonClicked: 'buttonClicked',
        dismissed: 'dismissed',
        buttonPositive: -1,
        buttonNegative: -2,
        buttonNeutral: -3,
      },
      showAlert(config, _fail, done) {
        const ids = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };
        const buttons = Object.entries(ids).flatMap(([key, id]) => {
          const press = () => {
            phone.dialog = undefined;
            done('buttonClicked', id);
          };
          return config[key] ? { text: config[key], press } : [];
        });
        phone.dialog = { message: config.message, buttons };
      },
    },
    IntentAndroid: {
      getInitialURL: () => null,
      canOpenURL: () => true,
      openURL: none,
      openSettings: none,
      sendIntent: none,
    },
    ShareModule: { share: () => ({ action: 'sharedAction' }) },
    WebSocketModule: {},
    NativeAnimatedModule: animations(phone),
    RNGetRandomValues: { getRandomBase64: (count) => randomBytes(count).toString('base64') },
    RNGestureHandlerModule: { installUIRuntimeBindings: () => true, getModuleId: () => 1 },
    RNCSafeAreaContext: {
      constants: {
        initialWindowMetrics: { insets: INSETS, frame: { x: 0, y: 0, width: 360, height: 780 } },
      },
    },
    RNAsyncStorage: {
      getValues: (_database, keys) =>
        keys.map((key) => ({ key, value: phone.store.get(key) ?? null })),
      setValues(_database, entries) {
        for (const { key, value } of entries) phone.store.set(key, value);
        return entries;
      },
      removeValues: (_database, keys) => keys.forEach((key) => phone.store.delete(key)),
      getKeys: () => [...phone.store.keys()],
    },
    RNKeychainManager: {
      constants: {
        SECURITY_LEVEL_ANY: 'ANY',
        SECURITY_LEVEL_SECURE_SOFTWARE: 'SECURE_SOFTWARE',
        SECURITY_LEVEL_SECURE_HARDWARE: 'SECURE_HARDWARE',
      },
      getGenericPasswordForOptions({ service }) {
        const password = secrets.get(service);
        return password === undefined ? false : { service, username: service, password };
      },
      setGenericPasswordForOptions({ service, storage }, username, password) {
        if (!username || !password) throw new Error('you passed empty or null username/password');
        secrets.set(service, password);
        return { service, storage };
      },
      resetGenericPasswordForOptions: ({ service }) => secrets.delete(service) || true,
    },
    RNCWebViewModule: {},
    RNSModule: {},
    RNSVGSvgViewModule: {},
    RNSVGRenderableModule: {},
    RNCDatePicker: { dismiss: none, open: () => ({ action: 'dismissedAction' }) },
    RNCTimePicker: { dismiss: none, open: () => ({ action: 'dismissedAction' }) },
    RNCMaterialDatePicker: {},
    RNCMaterialTimePicker: {},
  };
}

/** Animations end at once, also those that come as a list of commands. */
function animations({ later }) {
  const finish = (_id, _node, { toValue }, done) =>
    later(() => done?.({ finished: true, value: toValue }));
  return { startAnimatingNode: finish };
}
