import { AppEvent, emitAppEvent } from '../core/events';
import { i18n } from '../core/i18n';
import { toastError, toastInfo, toastSuccess } from '../core/toast';
import { requestFaceSessionLock } from '../session/faceLock';
import { isLocalFaceSessionActive } from '../session/faceSession';
import { awaitFaceSession, makePunch, type LeaveQuestions } from './punch';
import { NO_FACE_SESSION, punchFailureMessage } from './punchFailure';
import { stashPendingQrForFace, takePendingQrForFace, type DoorCode } from './punchStash';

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
  /** Recorded, or kept for the network: nothing is left to scan. */
  done: boolean;
  failure?: string;
}

/** One punch by the scanned code, with everything the employee is told about it. */
export async function punchByQr(code: DoorCode): Promise<QrPunchResult> {
  if (await isLocalFaceSessionActive()) return punch(code, { resumed: false });
  await lockFaceForQrPunch(code);
  return { done: false };
}

/** Completes the code that waited for the face check. */
export async function resumeQrPunchAfterFaceVerify(): Promise<void> {
  if (!(await awaitFaceSession())) return;
  const code = await takePendingQrForFace();
  if (code) await punch(code, { resumed: true });
}

async function punch(code: DoorCode, { resumed }: { resumed: boolean }): Promise<QrPunchResult> {
  const outcome = await makePunch('qr', { ...code }, leaveQuestions(), { mayQueue: !resumed });
  switch (outcome.kind) {
    case 'recorded': {
      const { type, where } = outcome;
      const word = i18n.t(type === 'exit' ? 'attendance.qrExit' : 'attendance.qrEnter');
      toastSuccess(where ? `${word} — ${where}` : word);
      if (!resumed) emitAppEvent(AppEvent.ATTENDANCE, { type, source: 'qr' });
      return { done: true };
    }
    case 'queued':
      toastInfo(i18n.t('attendance.queuedForSync'));
      return { done: true };
    case 'face':
      await lockFaceForQrPunch(code);
      return { done: false };
    case 'declined':
      return { done: false };
    case 'refused': {
      const failure = punchFailureMessage(outcome.error, i18n.t);
      toastError(failure);
      return { done: false, failure };
    }
  }
}

function leaveQuestions(): LeaveQuestions {
  const buttons = { cancel: i18n.t('common.cancel'), confirm: i18n.t('common.confirm') };
  return {
    early_leave_exit: {
      title: i18n.t('attendance.earlyLeaveExitTitle'),
      message: i18n.t('attendance.earlyLeaveExitConfirm'),
      ...buttons,
    },
    end_leave_on_enter: {
      title: i18n.t('attendance.endLeaveOnEnterTitle'),
      message: i18n.t('attendance.endLeaveOnEnterConfirm'),
      ...buttons,
    },
  };
}
