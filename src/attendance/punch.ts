import { unawaited } from '../core/unawaited';
import { currentSession } from '../gateway/currentSession';
import { getToken } from '../gateway/transport';
import { pause } from '../gateway/waiting';
import { isLocalFaceSessionActive } from '../session/faceSession';
import { sendWaitingPunches, taps } from './offlinePunches';
import type { PunchVerdict } from './punchAttempt';
import { isCooldown } from './punchFailure';
import { collectPunchPresenceFields } from './punchPresence';
import {
  changePunch,
  keepPunches,
  letGo,
  newPunch,
  takeInHand,
  type PunchBody,
  type PunchChannel,
} from './punchQueue';
import type { RecordedPunch } from './punchRequest';
import type { QueuedWhy } from './punchTexts';
import { queueOwner } from './queueOwner';
import { forgetRefusalsBefore, keepRefusal } from './refusedPunches';

export type PunchOutcome =
  | RecordedPunch
  | { kind: 'queued'; why: QueuedWhy }
  | { kind: 'declined' }
  /** Kept until the face is verified, and sent then. */
  | { kind: 'face' }
  | { kind: 'refused'; error: unknown }
  /** Somebody else has the phone by now, and made no punch. */
  | { kind: 'gone' };

const queued = (why: QueuedWhy): PunchOutcome => ({ kind: 'queued', why });

/** Somebody is holding the phone to the door. */
const LONGEST_QUEUE_WAIT_MS = 5000;

/**
 * Keeps one punch with the time at which it was made, and sends it behind those that still wait,
 * as enter or exit follows from the order. It never fails.
 */
export async function makePunch(
  channel: PunchChannel,
  code: PunchBody,
  madeAt = Date.now(),
): Promise<PunchOutcome> {
  const session = currentSession();
  const owner = await queueOwner();
  const punch = newPunch({ channel, body: code, occurredAt: new Date(madeAt).toISOString() });
  const { id, occurredAt } = punch;
  const presence = collectPunchPresenceFields();
  takeInHand(id);
  await keepPunches([punch], owner);

  // For when it goes out later than this moment.
  unawaited(async () => changePunch(id, owner, { body: { ...punch.body, ...(await presence) } }));

  const outcome = await new Promise<PunchOutcome>((resolve) => {
    const behind = setTimeout(() => resolve(queued('behind')), LONGEST_QUEUE_WAIT_MS);
    taps.set(id, {
      presence,
      onTurn: () => clearTimeout(behind),
      tell: (verdict) => resolve(outcomeOf(verdict)),
    });
    void session.ended.then(() => resolve(queued('signedOut')));
    sendInTurn().then(resolve, () => resolve(queued('behind')));
  });
  taps.delete(id);
  if (outcome.kind === 'recorded') {
    await forgetRefusalsBefore(occurredAt, owner);
  } else if (outcome.kind === 'refused' && !isCooldown(outcome.error)) {
    await keepRefusal(punch, outcome.error, owner, true);
  } else if (outcome.kind === 'face') {
    await changePunch(id, owner, { promised: true });
  }
  await letGo(id);
  if (session.stillMine()) return outcome;
  return owner === (await queueOwner()) ? outcome : { kind: 'gone' };
}

/** What is left to say when the punch had no turn of its own. */
async function sendInTurn(): Promise<PunchOutcome> {
  let { waitsOn } = await sendWaitingPunches();
  // A replay that was under way may have looked before this punch was kept.
  if (!waitsOn) ({ waitsOn } = await sendWaitingPunches());
  if (waitsOn === 'face') return { kind: 'face' };
  return queued(waitsOn === 'locked' ? 'locked' : 'behind');
}

function outcomeOf(verdict: PunchVerdict): PunchOutcome {
  if (verdict.kind !== 'waits') return verdict;
  if (verdict.on === 'face') return { kind: 'face' };
  return queued(verdict.on === 'locked' ? 'locked' : 'network');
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
