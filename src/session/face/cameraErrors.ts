import { failureMessage } from '../../core/failureText';
import { CAMERA_RESTRICTED_TEXT, reportLiveStatus, type FaceGate } from './gate';

const RESTRICTED = 'camera-is-restricted';

export function noteCameraError(gate: FaceGate, error: unknown): void {
  const message = failureMessage(error) || 'Camera error';
  const code = String((error as { code?: unknown } | null)?.code ?? '');
  const cameraRestricted = code.includes(RESTRICTED) || message.includes(RESTRICTED);
  gate.update({ cameraRestricted, cameraError: message });
  if (cameraRestricted) {
    gate.update({ error: CAMERA_RESTRICTED_TEXT });
    reportLiveStatus(gate, 'Camera access is restricted by system settings.');
  } else {
    reportLiveStatus(gate, `Camera error: ${message}`, 'error');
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
