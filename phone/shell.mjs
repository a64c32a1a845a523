// The app's own native modules, as a new shell brings them.

const none = () => {};
const LOCATION = 'android.permission.ACCESS_FINE_LOCATION';

/** @param {import('./phone.mjs').PhoneState} phone */
export function shellModules(phone) {
  // Looks for the permission on each call, so a grant between two calls counts. The place is
  // fixed, and only `timestamp` moves.
  const fix = () => {
    if (!phone.permissions.has(LOCATION)) throw new Error('Location permission not granted');
    return { latitude: 35.7, longitude: 51.4, accuracy: 10, isMock: false, timestamp: Date.now() };
  };

  /** People allow there what the app has asked for, and come back. */
  function openSettings() {
    // The order matters: the app goes to the background, the permission is added, and only then
    // does the app return, so a check made on coming back finds the permission. A foreground
    // service started in between is refused by `startService` in the notification module.
    phone.setInFront(false);
    phone.permissions.add('android.permission.ACCESS_BACKGROUND_LOCATION');
    // Put off so that the app's call returns first and the app spends a moment in the background;
    // both changes reach it as `appStateDidChange`.
    phone.later(() => phone.setInFront(true));
  }

  // `doing` is a const at the end of the module, which works because it is read when
  // `shellModules` is called, not while the module loads. Its entries answer undefined.
  return {
    BackgroundLocationModule: {
      ...doing('startService', 'stopService', 'setBackgroundAttendanceConfig', 'setAppLanguage'),
      ...doing('setTrackingScheduleConfig', 'setPunchSnapshot', 'setFaceVerifiedUntil'),
      ...doing('clearFaceVerifiedUntil', 'setNotificationState', 'setLeaveWindowsJson'),
      ...doing('setWifiAttendanceHint', 'scheduleNextAttendanceWake', 'requestFetchNow'),
      ...doing('clearPendingNativeLocationLogs', 'requestIgnoreBatteryOptimizations'),
      ...doing('registerCompanyWifiSuggestions'),
      openAppSettings: openSettings,
      openAutoStartSettings: openSettings,
      getCurrentLocation: fix,
      // Nothing is left over from earlier tracking: no fix, no logs waiting, and no Wi-Fi in
      // reach.
      getLastGoodFix: () => null,
      getPendingNativeLocationLogs: () => [],
      getCurrentWifiSsid: () => null,
      getCurrentWifiBssid: () => null,
      getCompanyWifiStatus: () => ({ connectedToCompanyWifi: false, allowedCount: 0 }),
      scanVisibleCompanyWifi: () => [],
      getBatteryLevel: () => 0.8,
      isLocationServicesEnabled: () => true,
      isIgnoringBatteryOptimizations: () => true,
      canUseFullScreenIntent: () => true,
      getDeviceManufacturer: () => 'samsung',
    },
    NfcAttendanceModule: {
      ...doing('startListening', 'stopListening', 'armProgramMode', 'cancelProgramMode'),
      ...doing('markSuccess'),
      isSupported: () => true,
      isEnabled: () => true,
      // No tag or punch waits from before, so the app starts with nothing to catch up on.
      wasJustHandledNatively: () => false,
      consumePendingTag: () => null,
      drainOfflinePunches: () => [],
    },
    AppInfoModule: {
      constants: { versionName: '1.3.62', versionCode: 1362, downloadChannel: 'direct' },
    },
    ApkUpdateModule: { canInstallPackages: () => true },
    OtaBundleModule: { constants: { jsVersion: 6 } },
    PageNotificationModule: { getPagePollState: () => null },
    LaunchCallModule: { getLaunchCallExtras: () => null },
    CallAudioModule: doing(
      'startCallAudio',
      'stopCallAudio',
      'setSpeakerphoneOn',
      'setMicrophoneMute',
    ),
    DocumentShareModule: doing('printHtml', 'htmlToPdf', 'shareFile'),
    FarmVoiceRecorder: { ...doing('start', 'cancel'), stop: () => ({ base64: 'AAAA' }) },
    LabPdfModule: { constants: { available: true } },
    VelmOrientation: {},
  };
}

/** Calls that do their work out of the app's sight. */
const doing = (...names) => Object.fromEntries(names.map((name) => [name, none]));
