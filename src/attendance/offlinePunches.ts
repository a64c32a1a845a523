import { AppEvent, emitAppEvent } from '../core/events';
import { todayGregorianTehran } from '../core/dates';
import { toastSuccess } from '../core/toast';
import { unawaited } from '../core/unawaited';
import { api } from '../gateway/api';
import { currentSession, type Session } from '../gateway/currentSession';
import { failureKindOf, isForeign } from '../gateway/failures';
import { noticeSetClock } from '../gateway/gatewayClock';
import { getToken } from '../gateway/transport';
import { currentAppState, onAppStateChange } from '../platform/appState';
import { watchFaceChecks } from '../session/faceLock';
import { attemptPunch, type PunchVerdict, type WaitsOn } from './punchAttempt';
import {
  changePunch,
  getPendingPunchCount,
  importNativeOfflinePunches,
  readPunches,
  removePunch,
  type OfflinePunch,
  type PunchChannel,
} from './punchQueue';
import { LONGEST_BLOCK_MS, NOT_CONFIRMED } from './punchFailure';
import { setPunchSnapshot, type PunchType } from './nativeLocation';
import { startAttendanceTracking } from './trackingController';
import type { PunchGateway } from './punchRequest';
import type { PunchPresenceFields } from './punchPresence';
import { recordedText } from './punchTexts';
import { queueOwner } from './queueOwner';
import { tellRefusal } from './refusedPunches';

export interface Replay {
  flushed: number;
  remaining: number;
  /** What the queue waits for when it couldn't be sent to its end. */
  waitsOn?: WaitsOn;
}

/** How often it is tried while only the network is missing; nobody tells when that is back. */
const TICK_MS = 3000;
const TICKS_BETWEEN = 15;

let running: { replay: Promise<Replay>; session: Session } | null = null;
let stopSync: (() => void) | null = null;
let isNetworkMissing = false;

/** Somebody at the door who waits for the outcome of a punch. */
interface Tap {
  /** It takes a moment to find out where the phone is. */
  presence: Promise<PunchPresenceFields>;
  onTurn: () => void;
  tell: (verdict: PunchVerdict) => void;
}
export const taps = new Map<string, Tap>();

/** Sends what waits, oldest first, until one can't be sent now. */
export async function flushOfflinePunches(gateway: PunchGateway = api): Promise<Replay> {
  if (!getToken()) return { flushed: 0, remaining: 0 };
  if (running?.session.stillMine()) {
    return { flushed: 0, remaining: await getPendingPunchCount() };
  }
  return sendWaitingPunches(gateway);
}

/** The same, and waits for a replay that is already under way. */
export function sendWaitingPunches(gateway: PunchGateway = api): Promise<Replay> {
  if (running?.session.stillMine()) return running.replay;
  const session = currentSession();
  const own = { session, replay: replay(gateway, session) };
  running = own;
  const end = () => {
    if (running === own) running = null;
  };
  own.replay.then(end, end);
  return own.replay;
}

async function replay(gateway: PunchGateway, session: Session): Promise<Replay> {
  const owner = await queueOwner();
  await importNativeOfflinePunches().catch(() => {});
  const passed = new Set<string>();
  let flushed = 0;
  let waitsOn: Replay['waitsOn'];
  let isCutOff = false;
  let news: { type: PunchType; source: PunchChannel } | undefined;
  // Read anew for each: one may have been made while the last was under way.
  const next = async () => (await readPunches(owner)).find(({ id }) => !passed.has(id));
  for (let kept = await next(); kept && !waitsOn; kept = await next()) {
    const tap = taps.get(kept.id);
    tap?.onTurn();
    const punch = { ...kept, body: { ...kept.body, ...(await tap?.presence) } };
    if (!session.stillMine()) break;
    const hasShownFace = watchFaceChecks();
    const verdict = await attemptPunch(punch, { gateway, owner, session, atDoor: Boolean(tap) });
    if (verdict.kind === 'waits') {
      // Refused for a face that has been shown since: it goes out again.
      if (verdict.on === 'face' && hasShownFace()) continue;
      if (await isStuck(punch, verdict.error, owner)) {
        passed.add(punch.id);
      } else {
        waitsOn = verdict.on;
        isCutOff = failureKindOf(verdict.error) === 'offline';
      }
    } else {
      if (!tap) await tellLater(punch, verdict, owner);
      // Before the next one goes out: an app that dies in between must not send this one again.
      await removePunch(punch.id, owner);
    }
    if (verdict.kind === 'recorded') {
      flushed += 1;
      news = { type: verdict.type, source: punch.channel };
      if ((tap || punch.promised) && session.stillMine()) tellPhone(verdict.type);
    }
    tap?.tell(verdict);
  }
  // Screens that said "no punch yet" know better now.
  if (news && session.stillMine()) emitAppEvent(AppEvent.ATTENDANCE, news);
  isNetworkMissing = isCutOff;
  return { flushed, remaining: (await readPunches(owner)).length, waitsOn };
}

/** What the employee hears of a punch that they no longer stand at the door for. */
async function tellLater(
  punch: OfflinePunch,
  verdict: Exclude<PunchVerdict, { kind: 'waits' }>,
  owner: string,
): Promise<void> {
  if (verdict.kind !== 'recorded') {
    const error = verdict.kind === 'refused' ? verdict.error : { reason: NOT_CONFIRMED };
    await tellRefusal(punch, error, owner);
  } else if (punch.promised && owner === (await queueOwner())) {
    toastSuccess(recordedText(punch.channel, verdict));
  }
}

/** The phone's own services learn of the punch. */
function tellPhone(type: PunchType): void {
  setPunchSnapshot(type, type === 'enter' ? todayGregorianTehran() : '');
  unawaited(() => startAttendanceTracking({ anew: true }));
}

/** After days without a network, one time alone may be a stumble of the gateway. */
async function isStuck(punch: OfflinePunch, error: unknown, owner: string): Promise<boolean> {
  const { id, unjudgedSince = Date.now(), wasUnjudged = false } = punch;
  const isNow = isUnjudged(error);
  if (isNow !== wasUnjudged) {
    await changePunch(id, owner, { wasUnjudged: isNow, ...(isNow && { unjudgedSince }) });
  }
  return isNow && wasUnjudged && Date.now() - unjudgedSince > LONGEST_BLOCK_MS;
}

/** Answered, at least. Without a network punches keep their order, however long it is missing. */
function isUnjudged(error: unknown): boolean {
  const kind = failureKindOf(error);
  return error instanceof Error && (isForeign(error) || (kind !== 'offline' && kind !== 'slow'));
}

/** Sends what waits now, on each return to the foreground and every so often in front. */
export function startOfflinePunchSync(): void {
  unawaited(flushOfflinePunches);
  if (stopSync) return;
  const flushInFront = () => {
    noticeSetClock();
    if (currentAppState() === 'active') unawaited(flushOfflinePunches);
  };
  const stopListening = onAppStateChange(flushInFront);
  let ticks = 0;
  const timer = setInterval(() => {
    ticks += 1;
    if (isNetworkMissing || ticks % TICKS_BETWEEN === 0) flushInFront();
  }, TICK_MS);
  stopSync = () => {
    stopListening();
    clearInterval(timer);
  };
}

export function stopOfflinePunchSync(): void {
  stopSync?.();
  stopSync = null;
}
