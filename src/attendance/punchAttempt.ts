import { i18n } from '../core/i18n';
import type { Session } from '../gateway/currentSession';
import { gatewayTime } from '../gateway/gatewayClock';
import { showAlert } from '../platform/alert';
import { currentAppState } from '../platform/appState';
import { isLikelyNetworkError, NO_FACE_SESSION, reasonOf } from './punchFailure';
import { changePunch, type OfflinePunch, type PunchBody } from './punchQueue';
import { findRecorded, requestPunch, type PunchGateway, type RecordedPunch } from './punchRequest';
import { leaveQuestionFor, timeOfPunch, type LeaveQuestion } from './punchTexts';

export type PunchVerdict =
  | RecordedPunch
  | { kind: 'declined' }
  | { kind: 'refused'; error: unknown }
  /** Not judged yet: it stays, and so does what came after it. */
  | { kind: 'waits'; on: 'network' | 'face' | 'employee'; error?: unknown };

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
  // Left out, the gateway's own clock counts.
  const bodyNow = (): PunchBody => {
    const isOfNow = atDoor && Date.now() - Date.parse(punch.occurredAt) < MOMENT_MS;
    return isOfNow && !punch.sentAt ? { ...punch.body, occurredAt: undefined } : punch.body;
  };
  const note = (sentAt?: number) => changePunch(punch.id, owner, { sentAt });

  const send = async (confirmation?: PunchBody): Promise<PunchVerdict> => {
    await note(gatewayTime());
    // The token held by now may be somebody else's.
    if (!session.stillMine()) return { kind: 'waits', on: 'network' };
    return requestPunch(gateway, { ...punch, body: bodyNow() }, confirmation);
  };

  const ask = async (question: LeaveQuestion, refusal: unknown): Promise<PunchVerdict> => {
    await note();
    // Asked when somebody is there to answer.
    if (!atDoor && currentAppState() !== 'active') return { kind: 'waits', on: 'employee' };
    const confirmed = await askAboutLeave(question, refusal, atDoor ? '' : timeOfPunch(punch));
    return confirmed ? send(question.confirmation) : { kind: 'declined' };
  };

  try {
    const recorded = await findRecorded(gateway, punch);
    if (recorded) return recorded;
    return await send().catch((error: unknown) => {
      const question = leaveQuestionFor(punch.channel, reasonOf(error));
      if (question) return ask(question, error);
      throw error;
    });
  } catch (error) {
    if (reasonOf(error) === NO_FACE_SESSION) {
      await note();
      return { kind: 'waits', on: 'face' };
    }
    if (isLikelyNetworkError(error)) return { kind: 'waits', on: 'network', error };
    return { kind: 'refused', error };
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
