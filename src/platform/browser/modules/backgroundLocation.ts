/*
 * Answers the app's calls about location, attendance and Wi-Fi from the simulated phone. Tracking
 * and samples go to locationService, networks to wifi, and simple facts are read from deviceState
 * at the moment of the call. Much of what the app hands over is just kept under a name with
 * keepValue. The calls are async, so an error thrown inside one reaches the app as a rejected
 * promise. Those that open a settings page don't wait for what the user does there.
 */
import type { BackgroundLocationModule } from '../../nativeModuleTypes';
import { deviceState, updateDevice } from '../device';
import { choose } from '../permissionRequests';
import { openSettingsPage } from '../systemUi/settingsPage';
import * as service from './locationService';
import { keepValue, presence } from './nativeLog';
import * as wifi from './wifi';

export const backgroundLocation: BackgroundLocationModule = {
  async startService(
    intervalMinutes,
    isMission24h,
    windowStartMinutes,
    windowEndMinutes,
    workingDaysCsv,
    isHolidayToday,
    weeklyWindowsJson,
    complianceWindowStartMinutes,
    complianceWindowEndMinutes,
    shouldRunForegroundService,
    shouldTrack,
    shouldPersistLocation,
    shouldShowComplianceAlerts,
    resolvedState,
  ) {
    // The arguments come by position and go on by name, so their order above must match the
    // module's type.
    service.startService({
      intervalMinutes,
      isMission24h,
      windowStartMinutes,
      windowEndMinutes,
      workingDaysCsv,
      isHolidayToday,
      weeklyWindowsJson,
      complianceWindowStartMinutes,
      complianceWindowEndMinutes,
      shouldRunForegroundService,
      shouldTrack,
      shouldPersistLocation,
      shouldShowComplianceAlerts,
      resolvedState,
    });
  },
  async stopService() {
    service.stopService();
  },

  // The simulated service sends nothing by itself, so it has no use for the token.
  async setBackgroundAttendanceConfig(url, token) {
    keepValue('backgroundAttendanceConfig', { url, token: presence(token) });
  },
  async setTrackingScheduleConfig(url, token) {
    keepValue('trackingScheduleConfig', { url, token: presence(token) });
  },
  async setPunchSnapshot(type, tehranDay) {
    keepValue('punchSnapshot', { type, tehranDay });
  },
  async setFaceVerifiedUntil(epochMs) {
    keepValue('faceVerifiedUntil', epochMs);
  },
  async clearFaceVerifiedUntil() {
    // Clearing writes 0 under the same name, so the entry stays and holds a time long past.
    keepValue('faceVerifiedUntil', 0);
  },
  async setAppLanguage(language) {
    keepValue('appLanguage', language);
    // Screen readers choose their voice by it.
    document.documentElement.lang = language;
  },
  async setNotificationState(state) {
    keepValue('notificationState', state);
  },
  async setLeaveWindowsJson(json) {
    // Text that isn't valid JSON rejects the call before anything is kept, and the former value
    // stays.
    keepValue('leaveWindows', JSON.parse(json));
  },
  async setWifiAttendanceHint(json) {
    const hint = JSON.parse(json) as { pairs?: { ssid: string; bssid: string }[] };
    // A hint without pairs passes an empty list on, rather than skipping the call.
    service.rememberAccessPoints(hint.pairs ?? []);
    keepValue('wifiAttendanceHint', hint);
  },

  async scheduleNextAttendanceWake() {
    service.planWake();
  },
  async requestFetchNow() {
    service.takeSample();
  },
  async getCurrentLocation() {
    const fix = service.currentFix();
    // A missing current fix is an error, while getLastGoodFix answers null for a missing one.
    if (!fix) throw new Error('No location fix');
    return fix;
  },
  async getLastGoodFix() {
    const fix = service.lastGoodFix();
    if (!fix) return null;
    // A fix without a timestamp gets the time 0, so it looks as old as can be.
    return { latitude: fix.latitude, longitude: fix.longitude, time: fix.timestamp ?? 0 };
  },
  // Fetching the samples and clearing them are two calls, so the app can store what it got before
  // it clears.
  async getPendingNativeLocationLogs() {
    return service.handOutSamples();
  },
  async clearPendingNativeLocationLogs() {
    service.clearHandedOutSamples();
  },

  async getCurrentWifiSsid() {
    const network = wifi.connectedNetwork();
    if (!network) return null;
    // As on Android, the name comes in quotation marks, so a network called Office reads "Office"
    // with them. Without leave to scan, a fixed text takes its place; null means that no network
    // is connected.
    return wifi.mayScan() ? `"${network.ssid}"` : '<unknown ssid>';
  },
  async getCurrentWifiBssid() {
    const network = wifi.connectedNetwork();
    if (!network) return null;
    // The same rule as for the name: a fixed address hides the real one when scanning isn't
    // allowed.
    return wifi.mayScan() ? network.bssid : '02:00:00:00:00:00';
  },
  async getBatteryLevel() {
    return deviceState().batteryLevel;
  },
  async isLocationServicesEnabled() {
    return deviceState().locationServices;
  },
  async isIgnoringBatteryOptimizations() {
    return deviceState().batteryExempt;
  },
  async canUseFullScreenIntent() {
    return deviceState().fullScreenAlerts;
  },
  async getDeviceManufacturer() {
    return deviceState().manufacturer;
  },

  async requestIgnoreBatteryOptimizations() {
    // A phone that is exempt already isn't asked again.
    if (deviceState().batteryExempt) return;
    const allowed = await choose({
      title: 'Let app always run in background?',
      message: 'Allowing Velm to always run in the background may reduce battery life.',
      refuse: 'Deny',
      accept: 'Allow',
    });
    // A refusal changes nothing and isn't reported as an error; the app learns of it by asking
    // isIgnoringBatteryOptimizations.
    if (allowed) updateDevice({ batteryExempt: true });
  },
  async openAppSettings() {
    openSettingsPage('app');
  },
  async openLocationSettings() {
    openSettingsPage('location');
  },
  async openAutoStartSettings() {
    openSettingsPage('autoStart');
  },
  async openFullScreenIntentSettings() {
    openSettingsPage('fullScreen');
  },
  async openWifiSettings() {
    openSettingsPage('wifi');
  },

  async getCompanyWifiReadiness(networksJson) {
    return wifi.readiness(networksJson);
  },
  async getCompanyWifiStatus(networksJson) {
    return wifi.status(networksJson);
  },
  async registerCompanyWifiSuggestions(networksJson) {
    // Of each network only the name is kept.
    keepValue(
      'wifiSuggestions',
      wifi.parseNetworks(networksJson).map(({ ssid }) => ssid),
    );
  },
  async scanVisibleCompanyWifi() {
    return wifi.networksInRange();
  },
  // The password plays no part in joining; name and address decide.
  async connectCompanyWifi(ssid, _password, bssid) {
    return wifi.join(ssid, bssid);
  },
  async connectBestCompanyWifi(networksJson) {
    return wifi.joinBest(networksJson);
  },
};
