/*
 * Gathers the simulated modules in one table and looks them up by name. A lookup gives undefined
 * while the device state lists that module as missing.
 */
import type { NativeModuleTable } from '../../nativeModuleTypes';
import { deviceState } from '../device';
import { apkUpdate } from './apkUpdate';
import { appInfo } from './appInfo';
import { backgroundLocation } from './backgroundLocation';
import { callAudio } from './callAudio';
import { documentShare } from './documentShare';
import { labPdf } from './labPdf';
import { launchCallModule } from './launchCall';
import { recorded } from './nativeLog';
import { nfcAttendance } from './nfc';
import { orientation } from './orientation';
import { otaBundle } from './otaBundle';
import { pageNotification } from './pageNotification';
import { voiceRecorder } from './voiceRecorder';

/**
 * The name given to the wrapper appears in the log and is the prefix for hiding a single method,
 * as in 'LabPdfModule.renderPage', so it has to match the key. AppInfoModule is entered without
 * this wrapper.
 */
const MODULES: NativeModuleTable = {
  BackgroundLocationModule: recorded('BackgroundLocationModule', backgroundLocation),
  NfcAttendanceModule: recorded('NfcAttendanceModule', nfcAttendance),
  OtaBundleModule: recorded('OtaBundleModule', otaBundle),
  AppInfoModule: appInfo,
  ApkUpdateModule: recorded('ApkUpdateModule', apkUpdate),
  PageNotificationModule: recorded('PageNotificationModule', pageNotification),
  LaunchCallModule: recorded('LaunchCallModule', launchCallModule),
  CallAudioModule: recorded('CallAudioModule', callAudio),
  DocumentShareModule: recorded('DocumentShareModule', documentShare),
  FarmVoiceRecorder: recorded('FarmVoiceRecorder', voiceRecorder),
  LabPdfModule: recorded('LabPdfModule', labPdf),
  VelmOrientation: recorded('VelmOrientation', orientation),
};

export function simulatedModule<Name extends keyof NativeModuleTable>(
  name: Name,
): NativeModuleTable[Name] | undefined {
  // Looked up at each call, so a change of the device counts from the next lookup on; a module
  // fetched earlier stays in the caller's hands.
  return deviceState().missingModules.includes(name) ? undefined : MODULES[name];
}
