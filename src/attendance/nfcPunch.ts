import { unawaited } from '../core/unawaited';
import { AppEvent, emitAppEvent } from '../core/events';
import { failureMessage } from '../core/failureText';
import { i18n } from '../core/i18n';
import { toast, toastInfo, type ToastKind } from '../core/toast';
import { currentSession } from '../gateway/currentSession';
import { createTaskQueue } from '../gateway/taskQueue';
import { pause } from '../gateway/waiting';
import { getToken } from '../gateway/transport';
import { onAppReturn } from '../platform/appState';
import { nativeModule, onNativeEvent } from '../platform/nativeModules';
import { requestFaceSessionLock } from '../session/faceLock';
import { isLocalFaceSessionActive } from '../session/faceSession';
import { flushOfflinePunches } from './offlinePunches';
import { awaitFaceSession, makePunch, type LeaveQuestions } from './punch';
import { NO_FACE_SESSION, punchFailureMessage, reasonOf } from './punchFailure';
import {
  clearPendingNfcPunchAfterFace,
  stashPendingNfcForFace,
  takePendingNfcForFace,
} from './punchStash';

const COOLDOWN_MS = 120_000;
const NATIVE_CLAIM_MS = 3000;
const NATIVE_CLAIM_STEP_MS = 150;

const COOLDOWN_REASONS = ['nfc_cooldown', 'qr_cooldown', 'punch_cooldown', 'duplicate_punch_type'];
const COOLDOWN_WORDS = /صبر کنید|cooldown|duplicate/i;

// These stand in Persian in both languages, like the signs at the doors.
const LEAVE_BUTTONS = { cancel: 'انصراف', confirm: 'تأیید' };
const LEAVE_QUESTIONS: LeaveQuestions = {
  early_leave_exit: {
    title: 'خروج زودتر از مرخصی',
    message: 'زودتر از شروع مرخصی خارج می‌شوید و زمان بیشتری از مرخصی کم می‌شود. تأیید می‌کنید؟',
    ...LEAVE_BUTTONS,
  },
  end_leave_on_enter: {
    title: 'پایان مرخصی با ورود',
    message: 'ورود وسط مرخصی ساعتی؛ با تأیید، مرخصی همین الان تمام می‌شود.',
    ...LEAVE_BUTTONS,
  },
};

/** Isolated, as an English screen would put the full stop and Latin words on the wrong side. */
const say = (text: string, kind: ToastKind) => toast(`\u2067${text}\u2069`, kind);

const reader = () => nativeModule('NfcAttendanceModule');

const inTurn = createTaskQueue();
let listening = false;
let stopTags: (() => void) | null = null;
let stopProgramResults: (() => void) | null = null;
let busy = false;
/** The cooldown is one employee's own: the next one on this phone may punch at once. */
let lastPunch = { at: 0, session: currentSession() };

/** True while tags are read. */
export function startNfcAttendance(): Promise<boolean> {
  return inTurn(async () => {
    const nfc = reader();
    if (!nfc) return false;
    if (!listening) {
      try {
        if ((await nfc.isSupported()) !== true) return false;
        stopTags ??= listenForTags();
        ensureProgramListener();
        await nfc.startListening();
        listening = true;
      } catch {
        return false;
      }
      unawaited(flushOfflinePunches);
    }
    unawaited(flushPendingTag);
    return true;
  });
}

export function stopNfcAttendance(): Promise<void> {
  return inTurn(async () => {
    stopTags?.();
    stopProgramResults?.();
    stopTags = stopProgramResults = null;
    if (!listening) return;
    listening = false;
    await reader()
      ?.stopListening()
      .catch(() => {});
  });
}

function listenForTags(): () => void {
  const removals = [
    onNativeEvent('velmNfcTag', ({ uid }) => unawaited(() => handleTag(uid))),
    // The tap that brings the app to the front may come before its reader is awake again.
    onAppReturn(() => unawaited(flushPendingTag)),
  ];
  return () => removals.forEach((remove) => remove());
}

/** A tag read while nobody listened, such as the tap that opened the app. */
async function consumePendingTag(): Promise<string> {
  const tag = await reader()
    ?.consumePendingTag?.()
    .catch(() => null);
  return tag?.trim() ?? '';
}

async function flushPendingTag(): Promise<void> {
  if (busy) return;
  await handleTag(await consumePendingTag(), { fromPending: true });
}

/** Forgets a tag that somebody held to the phone before the employee who now signs in. */
export async function dropPendingNfcTag(): Promise<void> {
  await consumePendingTag();
}

async function handleTag(uid: string, { fromPending = false } = {}): Promise<void> {
  const tag = String(uid ?? '').trim();
  // The place is taken on arrival: one tap is often read twice.
  if (!tag || busy || !getToken()) return;
  busy = true;
  try {
    await punchTag(tag, fromPending);
  } finally {
    busy = false;
  }
}

async function punchTag(tag: string, fromPending: boolean): Promise<void> {
  const arrivedAt = Date.now();
  const session = currentSession();
  if (await waitIfNativeHandled(tag)) return startCooldown();
  if (!(await isLocalFaceSessionActive())) {
    if (session.stillMine()) await askForFace(tag);
    return;
  }
  const secondsLeft = fromPending ? 0 : cooldownSeconds(arrivedAt);
  if (secondsLeft > 0) {
    say(`برای جلوگیری از ثبت اشتباه، ${secondsLeft} ثانیه صبر کنید.`, 'error');
    return;
  }

  const outcome = await makePunch('nfc', { nfcUid: tag }, LEAVE_QUESTIONS);
  switch (outcome.kind) {
    case 'recorded': {
      startCooldown();
      markSuccess(tag);
      const word = outcome.type === 'exit' ? 'خروج' : 'ورود';
      say(outcome.where ? `${word} ثبت شد — ${outcome.where}` : `${word} با NFC ثبت شد`, 'success');
      emitAppEvent(AppEvent.ATTENDANCE, { type: outcome.type, source: 'nfc' });
      return;
    }
    case 'queued':
      startCooldown();
      markSuccess(tag);
      toastInfo(i18n.t('attendance.queuedForSync'));
      return;
    case 'face':
      return askForFace(tag);
    case 'refused': {
      const text = punchFailureMessage(outcome.error, i18n.t, 'attendance.nfcFailed');
      if (isCooldown(outcome.error, text)) startCooldown();
      toast(text, 'error');
    }
  }
}

/** The phone's own service may record a tag by itself; it takes a moment to say so. */
async function waitIfNativeHandled(tag: string): Promise<boolean> {
  const nfc = reader();
  if (!nfc?.wasJustHandledNatively) return false;
  for (let waited = 0; ; waited += NATIVE_CLAIM_STEP_MS) {
    if ((await nfc.wasJustHandledNatively(tag).catch(() => false)) === true) return true;
    if (waited >= NATIVE_CLAIM_MS) return false;
    await pause(NATIVE_CLAIM_STEP_MS);
  }
}

async function askForFace(tag: string): Promise<void> {
  await stashPendingNfcForFace(tag);
  requestFaceSessionLock(NO_FACE_SESSION);
  toastInfo(i18n.t('attendance.punchFaceThenContinue'));
}

function startCooldown(): void {
  lastPunch = { at: Date.now(), session: currentSession() };
}

function cooldownSeconds(now: number): number {
  const left = COOLDOWN_MS - (now - lastPunch.at);
  return lastPunch.session.stillMine() ? Math.ceil(left / 1000) : 0;
}

function isCooldown(error: unknown, text: string): boolean {
  return (
    COOLDOWN_REASONS.includes(reasonOf(error)) || COOLDOWN_WORDS.test(failureMessage(error) || text)
  );
}

function markSuccess(tag: string): void {
  unawaited(() => reader()?.markSuccess?.(tag));
}

/** Completes the tag that waited for the face check. */
export async function resumeNfcPunchAfterFaceVerify(): Promise<void> {
  if (!(await awaitFaceSession())) return;
  const pending = await consumePendingTag();
  if (pending) await clearPendingNfcPunchAfterFace();
  const tag = pending || (await takePendingNfcForFace());
  if (tag) await handleTag(tag, { fromPending: true });
}

/** Makes the next card held to the phone one that opens the app. */
export async function armNfcTagProgram(): Promise<boolean> {
  const nfc = reader();
  if (!nfc?.armProgramMode) {
    say('NFC روی این دستگاه در دسترس نیست.', 'error');
    return false;
  }
  try {
    if ((await nfc.isEnabled?.()) !== true) {
      say('NFC گوشی خاموش است.', 'error');
      return false;
    }
    ensureProgramListener();
    if (!listening) await startNfcAttendance();
    await nfc.armProgramMode();
    say('کارت را به پشت گوشی بچسبانید تا برای Velm نوشته شود.', 'info');
    return true;
  } catch {
    say('فعال‌سازی برنامه‌ریزی کارت ناموفق بود.', 'error');
    return false;
  }
}

export async function cancelNfcTagProgram(): Promise<void> {
  await reader()
    ?.cancelProgramMode?.()
    .catch(() => {});
}

function ensureProgramListener(): void {
  stopProgramResults ??= onNativeEvent('velmNfcProgramResult', ({ ok }) => {
    if (ok === true) {
      say('کارت برای Velm برنامه‌ریزی شد. از این به بعد تپ مستقیم باز می‌شود.', 'success');
    } else {
      say('نوشتن روی کارت ناموفق بود. کارت قفل یا غیرقابل‌نوشتن است.', 'error');
    }
  });
}
