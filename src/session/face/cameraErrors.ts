import { i18n } from '../../core/i18n';
import { failureMessage } from '../../core/failureText';
import { reportLiveStatus, type FaceGate } from './gate';

const RESTRICTED = 'camera-is-restricted';

export function noteCameraError(gate: FaceGate, error: unknown): void {
  const message = failureMessage(error) || 'Camera error';
  const code = String((error as { code?: unknown } | null)?.code ?? '');
  const cameraRestricted = code.includes(RESTRICTED) || message.includes(RESTRICTED);
  gate.update({ cameraRestricted, cameraError: message });
  if (cameraRestricted) {
    gate.update({ error: i18n.t('faceVerify.cameraRestrictedSettings') });
    reportLiveStatus(gate, i18n.t('faceVerify.cameraRestrictedSettings'));
  } else {
    reportLiveStatus(gate, i18n.t('faceVerify.cameraErrorMessage', { message }), 'error');
  }
}

/**
 * For when the user leaves the app, perhaps to allow the camera in the settings: on their return it
 * starts anew, and reports again if it still fails.
 */
export function clearCameraError(gate: FaceGate): void {
  if (!gate.state.cameraError) return;
  gate.update({ cameraRestricted: false, cameraError: '', error: '' });
  reportLiveStatus(gate, '');
}
