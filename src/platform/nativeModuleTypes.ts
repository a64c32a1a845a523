/** What the app relies on in its own Android modules; every call may be missing in an older shell. */
export interface RawFix {
  latitude: number;
  longitude: number;
  /**
   * Test these for null or undefined and not for truthiness, since 0 is a valid number here.
   */
  altitude?: number | null;
  accuracy?: number | null;
  isMock?: boolean;
  /**
   * May be text, so convert it before comparing: as strings, "9" is greater than "10".
   */
  timestamp?: number | string;
}

export interface VisibleNetwork {
  ssid: string;
  bssid: string;
  level: number;
}

/**
 * Only starting and stopping are required by the type. The rest are optional, so a caller writes
 * `module.getBatteryLevel?.()` and must be ready for undefined, besides a rejected promise.
 */
export interface BackgroundLocationModule {
  /**
   * Fourteen arguments go over by position, so their order must match the Android method. Four
   * booleans stand in a row and the minutes are all plain numbers: the compiler notices no swap
   * among them.
   */
  startService(
    intervalMinutes: number,
    isMission24h: boolean,
    windowStartMinutes: number,
    windowEndMinutes: number,
    workingDaysCsv: string,
    isHolidayToday: boolean,
    weeklyWindowsJson: string,
    complianceWindowStartMinutes: number,
    complianceWindowEndMinutes: number,
    shouldRunForegroundService: boolean,
    shouldTrack: boolean,
    shouldPersistLocation: boolean,
    shouldShowComplianceAlerts: boolean,
    resolvedState: string,
  ): Promise<unknown>;
  stopService(): Promise<unknown>;
  setBackgroundAttendanceConfig?(baseUrl: string, token: string): Promise<unknown>;
  setTrackingScheduleConfig?(baseUrl: string, token: string): Promise<unknown>;
  setPunchSnapshot?(type: string, tehranDay: string): Promise<unknown>;
  setFaceVerifiedUntil?(epochMs: number): Promise<unknown>;
  clearFaceVerifiedUntil?(): Promise<unknown>;
  setAppLanguage?(language: string): Promise<unknown>;
  setNotificationState?(state: string): Promise<unknown>;
  setLeaveWindowsJson?(json: string): Promise<unknown>;
  setWifiAttendanceHint?(json: string): Promise<unknown>;
  scheduleNextAttendanceWake?(): Promise<unknown>;
  requestFetchNow?(): Promise<unknown>;
  getCurrentLocation?(): Promise<RawFix>;
  /**
   * Not a `RawFix`: the instant is called `time` here, and null is a possible answer even where
   * the call exists.
   */
  getLastGoodFix?(): Promise<{
    latitude: number;
    longitude: number;
    time: number | string;
  } | null>;
  /**
   * Reading and clearing are separate calls, so a caller can store the entries before it asks for
   * the clearing.
   */
  getPendingNativeLocationLogs?(): Promise<Record<string, unknown>[] | null>;
  clearPendingNativeLocationLogs?(): Promise<unknown>;
  getCurrentWifiSsid?(): Promise<string | null>;
  getCurrentWifiBssid?(): Promise<string | null>;
  getBatteryLevel?(): Promise<number>;
  isLocationServicesEnabled?(): Promise<boolean>;
  isIgnoringBatteryOptimizations?(): Promise<boolean>;
  canUseFullScreenIntent?(): Promise<boolean>;
  getDeviceManufacturer?(): Promise<string>;
  requestIgnoreBatteryOptimizations?(): Promise<unknown>;
  openAppSettings?(): Promise<unknown>;
  openLocationSettings?(): Promise<unknown>;
  openAutoStartSettings?(): Promise<unknown>;
  openFullScreenIntentSettings?(): Promise<unknown>;
  openWifiSettings?(): Promise<unknown>;
  /**
   * The company Wi-Fi calls take their networks as JSON text, so callers serialise the list first
   * and the compiler cannot check its shape.
   */
  getCompanyWifiReadiness?(networksJson: string): Promise<{
    wifiEnabled: boolean;
    scanPermission: boolean;
    locationEnabled: boolean;
    allowedCount: number;
  }>;
  getCompanyWifiStatus?(networksJson: string): Promise<{
    connectedSsid: string | null;
    connectedToCompanyWifi: boolean;
    allowedCount: number;
  }>;
  registerCompanyWifiSuggestions?(networksJson: string): Promise<unknown>;
  scanVisibleCompanyWifi?(networksJson: string): Promise<VisibleNetwork[]>;
  /**
   * All four arguments are strings, so a wrong order still compiles.
   */
  connectCompanyWifi?(
    ssid: string,
    password: string,
    bssid: string,
    networksJson: string,
  ): Promise<CompanyWifiConnection>;
  connectBestCompanyWifi?(networksJson: string): Promise<CompanyWifiConnection>;
}

/**
 * Every flag is optional and `{}` is a valid answer, so a resolved promise alone doesn't say that
 * the phone is connected.
 */
export interface CompanyWifiConnection {
  alreadyConnected?: boolean;
  openedWifiSettings?: boolean;
  openedAddPanel?: boolean;
}

/**
 * Tags also arrive as `velmNfcTag` events, whose payload is declared in `NativeEvents`.
 */
export interface NfcAttendanceModule {
  isSupported(): Promise<boolean>;
  isEnabled?(): Promise<boolean>;
  startListening(): Promise<unknown>;
  stopListening(): Promise<unknown>;
  consumePendingTag?(): Promise<string | null>;
  wasJustHandledNatively?(uid: string): Promise<boolean>;
  markSuccess?(): Promise<unknown>;
  armProgramMode?(): Promise<unknown>;
  cancelProgramMode?(): Promise<unknown>;
  /**
   * Tell the three shapes apart before looping: a string can be iterated too, and would yield
   * single characters.
   */
  drainOfflinePunches?(): Promise<Record<string, unknown>[] | string | null>;
}

export interface OtaBundleModule {
  /**
   * A value and not a call, as number or text; convert it before comparing versions.
   */
  jsVersion?: number | string;
  /**
   * The hash and the signature are both strings, so swapping them compiles.
   */
  downloadAndApply(
    url: string,
    version: number,
    sha256: string,
    signature: string,
  ): Promise<unknown>;
  restartApp(): Promise<unknown>;
}

/**
 * Plain values that are read without awaiting; each may be undefined.
 */
export interface AppInfoModule {
  versionName?: string;
  versionCode?: number;
  downloadChannel?: string;
}

export interface ApkUpdateModule {
  /** Answers at once, unlike every other native call. */
  canInstallPackages?(): boolean;
  downloadAndInstall?(url: string): Promise<unknown>;
  openInstallUnknownAppsSettings?(): Promise<unknown>;
}

export interface PagePollState {
  lastUnreadCount: number;
  firstPollDone: boolean;
}

/**
 * The calls typed `unknown` promise no promise, so nothing can be chained to them; only
 * `getPagePollState` is declared to give one.
 */
export interface PageNotificationModule {
  showPageNotification?(title: string, body: string): unknown;
  log?(text: string): unknown;
  setPagePollState?(lastUnreadCount: number, firstPollDone: boolean): unknown;
  getPagePollState?(): Promise<PagePollState | null>;
}

export interface LaunchCallModule {
  /**
   * Absence has two levels: the whole answer may be null, and each field may be missing.
   */
  getLaunchCallExtras?(): Promise<{
    callId?: string;
    fromUserId?: string;
    fromName?: string;
  } | null>;
}

export interface CallAudioModule {
  startCallAudio?(): Promise<unknown>;
  stopCallAudio?(): Promise<unknown>;
  setSpeakerphoneOn?(on: boolean): Promise<unknown>;
  setMicrophoneMute?(muted: boolean): Promise<unknown>;
}

export type PaperSize = 'a4' | 'a5';

/** Takes plain paths, without `file://`. */
export interface DocumentShareModule {
  printHtml?(path: string, title: string, paper: PaperSize): Promise<unknown>;
  /**
   * The source comes first and the target second; both are strings.
   */
  htmlToPdf?(htmlPath: string, pdfPath: string, paper: PaperSize): Promise<unknown>;
  /** Rejects with "User did not share" when the sheet is left. */
  shareFile?(path: string, type: string, title: string): Promise<unknown>;
}

/** Draws a PDF's pages as pictures; takes plain paths, without `file://`. */
export interface LabPdfModule {
  available?: boolean;
  /**
   * A missing count is not a count of 0. With a count of 3, the valid indexes for `renderPage` are
   * 0, 1 and 2.
   */
  getPageCount?(path: string): Promise<{ pageCount?: number }>;
  /** `index` counts from 0. */
  renderPage?(path: string, index: number, width: number): Promise<PdfPage>;
}

export interface PdfPage {
  uri?: string;
  width?: number;
  height?: number;
  pageIndex?: number;
}

/** The sound comes as bare Base64 or as a whole data address. */
export interface VoiceRecording {
  /**
   * The sound may be in either of these two fields, so look at both.
   */
  base64?: string;
  audioBase64?: string;
  format?: string;
  mime?: string;
}

export interface FarmVoiceRecorder {
  start?(): Promise<unknown>;
  stop?(): Promise<VoiceRecording>;
  cancel?(): Promise<unknown>;
}

/** Turns the app's screen, and keeps it so until told otherwise. */
export interface VelmOrientation {
  lockLandscape?(): unknown;
  lockPortrait?(): unknown;
}

/**
 * The keys are looked up in React Native's `NativeModules` at run time. A key that differs from
 * the Android name still compiles, but the module then comes back as undefined.
 */
export interface NativeModuleTable {
  BackgroundLocationModule: BackgroundLocationModule;
  NfcAttendanceModule: NfcAttendanceModule;
  OtaBundleModule: OtaBundleModule;
  AppInfoModule: AppInfoModule;
  ApkUpdateModule: ApkUpdateModule;
  PageNotificationModule: PageNotificationModule;
  LaunchCallModule: LaunchCallModule;
  CallAudioModule: CallAudioModule;
  DocumentShareModule: DocumentShareModule;
  FarmVoiceRecorder: FarmVoiceRecorder;
  LabPdfModule: LabPdfModule;
  VelmOrientation: VelmOrientation;
}

/** A module, or a single one of its calls. */
export type NativePart = {
  /**
   * Builds a union for each module and joins them: `OtaBundleModule` gives its own name,
   * `OtaBundleModule.restartApp` and so on, so a misspelt call fails to compile.
   */
  [Name in keyof NativeModuleTable]: Name | `${Name}.${keyof NativeModuleTable[Name] & string}`;
}[keyof NativeModuleTable];

/**
 * Ties each event name to its payload for `onNativeEvent`; this is a compile-time promise and
 * nothing checks the data on arrival.
 */
export interface NativeEvents {
  BackgroundLocation: RawFix;
  velmNfcTag: { uid: string };
  velmNfcProgramResult: { ok: boolean; error?: string };
}
