import { i18n } from '../core/i18n';
import type { Session } from '../gateway/currentSession';
import { failureKindOf, isAccountLocked } from '../gateway/failures';
import { gatewayTime, settledTime } from '../gateway/gatewayClock';
import { showAlert } from '../platform/alert';
import { currentAppState } from '../platform/appState';
import { isFaceLocked } from '../session/faceLock';
import { isCooldown, isLikelyNetworkError, NO_FACE_SESSION, reasonOf } from './punchFailure';
import { changePunch, type OfflinePunch, type PunchBody } from './punchQueue';
import { findRecorded, requestPunch, type PunchGateway, type RecordedPunch } from './punchRequest';
import { leaveQuestionFor, timeOfPunch, type LeaveQuestion } from './punchTexts';

export type WaitsOn = 'network' | 'face' | 'employee' | 'locked';

export type PunchVerdict =
  | RecordedPunch
  | { kind: 'declined' }
  | { kind: 'refused'; error: unknown }
  /** Not judged yet: it stays, and so does what came after it. */
  | { kind: 'waits'; on: WaitsOn; error?: unknown };

interface Attempt {
  gateway: PunchGateway;
  owner: string;
  session: Session;
  /** The employee stands at the door and waits for the outcome. */
  atDoor: boolean;
}

/** From then on a punch of the moment is one of its own time. */
const MOMENT_MS = 10_000;

/** Gets one kept punch judged by the gateway; it never fails. */
export async function attemptPunch(punch: OfflinePunch, attempt: Attempt): Promise<PunchVerdict> {
  const { gateway, owner, session, atDoor } = attempt;
  const { id, channel } = punch;
  const noteUnsent = () => changePunch(id, owner, { sentAt: undefined });
  const timeOf = () => settledTime({ at: punch.occurredAt, clock: punch.clock });
  /** It needs no time: the gateway's own clock counts. */
  const isOfNow = () => atDoor && !punch.sentAt && gatewayTime() - Date.parse(timeOf()) < MOMENT_MS;
  let sentAt = 0;

  const send = async (confirmation?: PunchBody): Promise<PunchVerdict> => {
    const occurredAt = isOfNow() ? undefined : timeOf();
    const body = { ...punch.body, occurredAt };
    sentAt = gatewayTime();
    // The time that it first goes out with is the one to look for later.
    const settled = occurredAt && { body, occurredAt, clock: undefined };
    await changePunch(id, owner, { sentAt, ...settled });
    // The token held by now may be somebody else's.
    if (!session.stillMine()) return { kind: 'waits', on: 'network' };
    return requestPunch(gateway, { channel, body }, confirmation);
  };

  const ask = async (question: LeaveQuestion, refusal: unknown): Promise<PunchVerdict> => {
    await noteUnsent();
    // Asked when the employee is there to answer.
    if (isFaceLocked()) return { kind: 'waits', on: 'face' };
    if (!atDoor && currentAppState() !== 'active') return { kind: 'waits', on: 'employee' };
    const confirmed = await askAboutLeave(question, refusal, atDoor ? '' : timeOfPunch(punch));
    // Whoever signed in meanwhile can't answer for the employee who was asked.
    if (!session.stillMine()) return { kind: 'waits', on: 'employee' };
    // The lock has closed the question.
    if (isFaceLocked()) return { kind: 'waits', on: 'face' };
    return confirmed ? send(question.confirmation) : { kind: 'declined' };
  };

  try {
    const recorded = isOfNow() ? null : await findRecorded(gateway, punch);
    if (recorded) return recorded;
    return await send().catch(async (error: unknown) => {
      const question = leaveQuestionFor(punch.channel, reasonOf(error));
      if (question) return ask(question, error);
      // Too soon after itself: it had arrived late.
      const itself = isCooldown(error) ? await findRecorded(gateway, punch) : null;
      if (itself) return itself;
      throw error;
    });
  } catch (error) {
    if (reasonOf(error) === NO_FACE_SESSION) {
      await noteUnsent();
      return { kind: 'waits', on: 'face' };
    }
    if (isAccountLocked(error)) return { kind: 'waits', on: 'locked', error };
    if (!isLikelyNetworkError(error)) return { kind: 'refused', error };
    // Who stands at the door should hear it if only the answer was lost.
    const isCutOff = atDoor && sentAt && session.stillMine() && failureKindOf(error) === 'offline';
    const arrived =
      isCutOff && (await findRecorded(gateway, { ...punch, sentAt }).catch(() => null));
    return arrived || { kind: 'waits', on: 'network', error };
  }
}

/** At the door, closing the dialog without an answer declines; a kept punch needs an answer. */
function askAboutLeave(question: LeaveQuestion, refusal: unknown, time: string): Promise<boolean> {
  const { messageFa, message } = refusal as { messageFa?: string; message?: string };
  const words = messageFa || message || question.message;
  return new Promise((resolve) => {
    showAlert(
      question.title,
      time ? `${i18n.t('attendance.punchOfTime', { time })}\n${words}` : words,
      [
        { text: question.cancel, style: 'cancel', onPress: () => resolve(false) },
        { text: question.confirm, onPress: () => resolve(true) },
      ],
      { cancelable: !time, onDismiss: () => resolve(false) },
    );
  });
}
