import { failureText } from '../../core/failureText';
import { i18n } from '../../core/i18n';
import { api } from '../../gateway/api';
import { captureSelectedVariant, isPickCancelled } from './captureStep';
import { VERIFY_REQUIRED_PASSES, VERIFY_THROTTLE_MS } from './captureSettings';
import { variantToUploadPayload } from './crop';
import { clearPersistedFailCount, persistFailCount } from './failCount';
import { contentOf, NO_UPLOAD, reportLiveStatus, tidyPictures, type FaceGate } from './gate';

/** Only a plain yes unlocks and only a plain no counts; anything else is a failed check. */
function readMatch(answer: Awaited<ReturnType<typeof api.verifyFace>>): boolean {
  const { match } = contentOf(answer);
  if (typeof match !== 'boolean') throw new Error(i18n.t('faceVerify.verifyError'));
  return match;
}

export async function runVerify(gate: FaceGate, onUnlock?: () => unknown): Promise<void> {
  if (gate.state.busy || !gate.camera) return;
  if (gate.state.cameraRestricted) {
    gate.update({ error: i18n.t('faceVerify.cameraRestrictedSettings') });
    return;
  }
  const now = Date.now();
  if (now - gate.lastVerifyStart < VERIFY_THROTTLE_MS) return;
  gate.lastVerifyStart = now;

  gate.update({ busy: true, error: '', ...NO_UPLOAD });
  try {
    await verifyOnce(gate, onUnlock);
  } catch (failure) {
    if (isPickCancelled(failure)) reportLiveStatus(gate, i18n.t('faceVerify.cancelled'), 'warn');
    else showFailure(gate, failureText(failure, i18n.t('faceVerify.verifyError')));
  } finally {
    gate.update({ busy: false, ...NO_UPLOAD });
    tidyPictures(gate);
  }
}

async function verifyOnce(gate: FaceGate, onUnlock?: () => unknown): Promise<void> {
  const total = VERIFY_REQUIRED_PASSES;
  reportLiveStatus(gate, i18n.t('faceVerify.capturePassPick', { pass: 1, total }));
  const payload = variantToUploadPayload(await captureSelectedVariant(gate), 'verify');
  if (!payload) {
    gate.update({ error: i18n.t('faceVerify.faceNotInFrame') });
    return;
  }
  // Behind a closed gate somebody else may have signed in by now.
  if (!gate.open) return;
  gate.update({ sentRegionPreview: { uri: payload.previewUri } });

  const answer = await api.verifyFace(payload.upload, null, payload.faceUploadExtra);
  const matched = readMatch(answer);
  if (!gate.open) return;
  if (!matched) {
    showFailure(gate, countFailure(gate));
    return;
  }
  clearPersistedFailCount().catch(() => undefined);
  gate.update({ failedVerifyCount: 0, busy: false, ...NO_UPLOAD });
  reportLiveStatus(gate, i18n.t('faceVerify.unlockingApp'));
  onUnlock?.();
}

function countFailure(gate: FaceGate): string {
  const failedVerifyCount = gate.state.failedVerifyCount + 1;
  gate.update({ failedVerifyCount });
  persistFailCount(failedVerifyCount).catch(() => undefined);
  return failedVerifyCount >= gate.state.maxVerifyFailures
    ? i18n.t('faceVerify.failedTooManyTimes')
    : i18n.t('faceVerify.faceNotMatch');
}

function showFailure(gate: FaceGate, msg: string): void {
  gate.update({ error: msg });
  reportLiveStatus(gate, i18n.t('faceVerify.verifyErrorLive', { msg }), 'error');
}
