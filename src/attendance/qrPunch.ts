import { i18n } from '../core/i18n';
import { toastError, toastInfo, toastSuccess, toastWhile } from '../core/toast';
import { requestFaceSessionLock } from '../session/faceLock';
import { isLocalFaceSessionActive } from '../session/faceSession';
import { awaitFaceSession, makePunch } from './punch';
import { NO_FACE_SESSION, punchFailureMessage } from './punchFailure';
import { stashPendingQrForFace, takePendingQrForFace, type DoorCode } from './punchStash';
import { queuedText, recordedText } from './punchTexts';
import { giveUpForFace } from './refusedPunches';

/** Reads the printed code of a workplace door; the token may hold colons. */
export function parseAttendanceQrPayload(text: unknown): DoorCode | null {
  if (typeof text !== 'string') return null;
  const [system, version, place = '', ...rest] = text.trim().split(':');
  const code = { workPlaceId: place.trim(), qrToken: rest.join(':').trim() };
  const valid = system === 'velm-att' && version === 'v1' && code.workPlaceId && code.qrToken;
  return valid ? code : null;
}

/** Brings up the face check; a code given is punched right after it. */
export async function lockFaceForQrPunch(code?: DoorCode): Promise<void> {
  if (code) await stashPendingQrForFace(code);
  requestFaceSessionLock(NO_FACE_SESSION);
  toastInfo(i18n.t('attendance.punchFaceThenContinue'));
}

export interface QrPunchResult {
  /** Recorded, or kept: nothing is left to scan. */
  done: boolean;
  failure?: string;
}

/** One punch by the scanned code, with everything the employee is told about it. */
export async function punchByQr(code: DoorCode): Promise<QrPunchResult> {
  if (await isLocalFaceSessionActive()) return punch(code);
  await lockFaceForQrPunch(code);
  return { done: false };
}

/** Completes the code that waited for the face check. */
export async function resumeQrPunchAfterFaceVerify(): Promise<void> {
  if (!(await awaitFaceSession())) return;
  const kept = await takePendingQrForFace();
  if (kept?.tooLate) await giveUpForFace('qr', kept.madeAt);
  else if (kept) await toastWhile(punch(kept.code, kept.madeAt), i18n.t('attendance.punchSending'));
}

async function punch(code: DoorCode, madeAt?: number): Promise<QrPunchResult> {
  const outcome = await makePunch('qr', { ...code }, madeAt);
  switch (outcome.kind) {
    case 'recorded':
      toastSuccess(recordedText('qr', outcome));
      return { done: true };
    case 'queued':
      toastInfo(queuedText(outcome.why));
      return { done: true };
    case 'face':
      await lockFaceForQrPunch();
      return { done: false };
    case 'declined':
      return { done: false };
    case 'gone':
      return { done: true };
    case 'refused': {
      const failure = punchFailureMessage(outcome.error, i18n.t);
      toastError(failure);
      return { done: false, failure };
    }
  }
}
