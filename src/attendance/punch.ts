import { unawaited } from '../core/unawaited';
import { todayGregorianTehran } from '../core/dates';
import { answerOrTimeout, pause } from '../gateway/waiting';
import { api } from '../gateway/api';
import { currentSession } from '../gateway/currentSession';
import { getToken } from '../gateway/transport';
import { showAlert } from '../platform/alert';
import { isLocalFaceSessionActive } from '../session/faceSession';
import { setPunchSnapshot, type PunchType } from './nativeLocation';
import {
  enqueueOfflinePunch,
  flushOfflinePunches,
  sendPunch,
  sendWaitingPunches,
  type PunchBody,
  type PunchChannel,
} from './offlinePunches';
import { isLikelyNetworkError, NO_FACE_SESSION, reasonOf } from './punchFailure';
import { collectPunchPresenceFields } from './punchPresence';
import { queueOwner } from './queueOwner';
import { startAttendanceTracking } from './trackingController';

export type PunchOutcome =
  /** `where` names the tag or code and its workplace, as far as they are known. */
  | { kind: 'recorded'; type: PunchType; where: string }
  | { kind: 'queued' }
  | { kind: 'declined' }
  | { kind: 'face' }
  | { kind: 'refused'; error: unknown };

/** A punch that shortens or ends an hourly leave needs the employee's word. */
export interface LeaveQuestion {
  title: string;
  /** Asked when the gateway's refusal says nothing itself. */
  message: string;
  cancel: string;
  confirm: string;
}

export interface LeaveQuestions {
  early_leave_exit: LeaveQuestion;
  end_leave_on_enter: LeaveQuestion;
}

const CONFIRMATIONS = {
  early_leave_exit: 'confirmEarlyLeaveExit',
  end_leave_on_enter: 'confirmEndLeaveOnEnter',
} as const;

/** Somebody is holding the phone to the door. */
const LONGEST_QUEUE_WAIT_MS = 5000;

const isLeaveReason = (reason: string): reason is keyof LeaveQuestions =>
  Object.hasOwn(CONFIRMATIONS, reason);

/** Sends one punch and sees it through; it never fails. */
export async function makePunch(
  channel: PunchChannel,
  code: PunchBody,
  questions: LeaveQuestions,
  { mayQueue = true } = {},
): Promise<PunchOutcome> {
  const session = currentSession();
  try {
    const owner = await queueOwner();
    const [presence] = await Promise.all([
      collectPunchPresenceFields(),
      // Enter or exit follows from the order, so those that still wait go first.
      answerOrTimeout(LONGEST_QUEUE_WAIT_MS, sendWaitingPunches()).catch(() => {}),
    ]);
    const body = { ...code, ...presence };

    const send = async (confirmation?: PunchBody): Promise<PunchOutcome> => {
      // Without a status it counts as unsent, so the punch waits for the employee who made it.
      if (!session.stillMine()) throw new Error('');
      const answer = await sendPunch(api, channel, { ...body, ...confirmation });
      const outcome = readAnswer(answer);
      if (session.stillMine()) applyPunchTrackingSideEffects(outcome.type);
      return outcome;
    };

    try {
      return await send();
    } catch (error) {
      const reason = reasonOf(error);
      if (isLeaveReason(reason)) {
        if (!(await askAboutLeave(questions[reason], error))) return { kind: 'declined' };
        return await send({ [CONFIRMATIONS[reason]]: true });
      }
      const unsent = reason !== NO_FACE_SESSION && isLikelyNetworkError(error);
      if (!unsent || !mayQueue) throw error;
      const occurredAt = new Date().toISOString();
      await enqueueOfflinePunch({ channel, body, occurredAt }, owner);
      return { kind: 'queued' };
    }
  } catch (error) {
    return reasonOf(error) === NO_FACE_SESSION ? { kind: 'face' } : { kind: 'refused', error };
  }
}

function readAnswer({ meta, data }: Awaited<ReturnType<typeof sendPunch>>) {
  const place = data?.workPlaceId;
  const label = meta?.nfcLabel ?? meta?.qrLabel ?? data?.nfcLabel ?? data?.qrLabel;
  const placeName = meta?.workPlaceName ?? (typeof place === 'object' ? place?.name : undefined);
  return {
    kind: 'recorded' as const,
    type: (meta?.type ?? data?.type) === 'exit' ? ('exit' as const) : ('enter' as const),
    where: [label, placeName].filter(Boolean).join(' · '),
  };
}

/** The phone's own services learn of the punch, and others that wait get their turn. */
function applyPunchTrackingSideEffects(type: PunchType): void {
  setPunchSnapshot(type, type === 'enter' ? todayGregorianTehran() : '');
  unawaited(startAttendanceTracking);
  unawaited(flushOfflinePunches);
}

/** Closing the dialog without an answer declines. */
function askAboutLeave(question: LeaveQuestion, refusal: unknown): Promise<boolean> {
  const { messageFa, message } = refusal as { messageFa?: string; message?: string };
  return new Promise((resolve) => {
    showAlert(
      question.title,
      messageFa || message || question.message,
      [
        { text: question.cancel, style: 'cancel', onPress: () => resolve(false) },
        { text: question.confirm, onPress: () => resolve(true) },
      ],
      { onDismiss: () => resolve(false) },
    );
  });
}

const FACE_SESSION_WAITS = 8;
const FACE_SESSION_WAIT_MS = 120;

/** The gate reports a match a moment before the face session is stored. */
export async function awaitFaceSession(): Promise<boolean> {
  if (!getToken()) return false;
  for (let waits = 0; waits < FACE_SESSION_WAITS; waits += 1) {
    if (await isLocalFaceSessionActive()) return true;
    await pause(FACE_SESSION_WAIT_MS);
  }
  return isLocalFaceSessionActive();
}
