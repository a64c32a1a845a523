import { unawaited } from '../core/unawaited';
import { AppEvent, emitAppEvent } from '../core/events';
import { i18n } from '../core/i18n';
import { toast, toastInfo, toastWhile, type ToastKind } from '../core/toast';
import { fromRight } from '../core/twoScripts';
import { currentSession, type Session } from '../gateway/currentSession';
import { createTaskQueue } from '../gateway/taskQueue';
import { pause } from '../gateway/waiting';
import { getToken } from '../gateway/transport';
import { onAppReturn } from '../platform/appState';
import { nativeModule, onNativeEvent } from '../platform/nativeModules';
import { requestFaceSessionLock } from '../session/faceLock';
import { isLocalFaceSessionActive } from '../session/faceSession';
import { flushOfflinePunches } from './offlinePunches';
import { awaitFaceSession, makePunch } from './punch';
import { isCooldown, NO_FACE_SESSION, punchFailureMessage } from './punchFailure';
import { stashPendingNfcForFace, takePendingNfcForFace } from './punchStash';
import { queuedText, recordedText } from './punchTexts';
import { giveUpForFace } from './refusedPunches';

const COOLDOWN_MS = 120_000;
const NATIVE_CLAIM_MS = 3000;
const NATIVE_CLAIM_STEP_MS = 150;

const say = (text: string, kind: ToastKind) => toast(fromRight(text), kind);

const reader = () => nativeModule('NfcAttendanceModule');

const inTurn = createTaskQueue();
let listening = false;
let stopTags: (() => void) | null = null;
let stopProgramResults: (() => void) | null = null;
/** Whose tag is being dealt with; the next employee doesn't wait for the last one's. */
let busy: Session | null = null;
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
  // Also taken while another one is under way, or it would be punched long after.
  await handleTag(await consumePendingTag(), { fromPending: true });
}

/** Forgets a tag that somebody held to the phone before the employee who now signs in. */
export async function dropPendingNfcTag(): Promise<void> {
  await consumePendingTag();
}

async function handleTag(
  uid: string,
  { fromPending = false, madeAt = Date.now() } = {},
): Promise<void> {
  const tag = String(uid ?? '').trim();
  // The place is taken on arrival: one tap is often read twice.
  if (!tag || busy?.stillMine() || !getToken()) return;
  const own = currentSession();
  busy = own;
  try {
    await toastWhile(punchTag(tag, fromPending, madeAt), i18n.t('attendance.punchSending'));
  } finally {
    if (busy === own) busy = null;
  }
}

async function punchTag(tag: string, fromPending: boolean, madeAt: number): Promise<void> {
  const session = currentSession();
  if (await waitIfNativeHandled(tag)) {
    startCooldown();
    emitAppEvent(AppEvent.ATTENDANCE);
    return;
  }
  if (!(await isLocalFaceSessionActive())) {
    if (!session.stillMine()) return;
    await keepForFace(tag, madeAt);
    return askForFace();
  }
  const secondsLeft = fromPending ? 0 : cooldownSeconds(madeAt);
  if (secondsLeft > 0) {
    say(`برای جلوگیری از ثبت اشتباه، ${secondsLeft} ثانیه صبر کنید.`, 'error');
    return;
  }

  const outcome = await makePunch('nfc', { nfcUid: tag }, madeAt);
  switch (outcome.kind) {
    case 'recorded':
      startCooldown();
      markSuccess();
      toast(recordedText('nfc', outcome), 'success');
      return;
    case 'queued':
      startCooldown();
      markSuccess();
      toastInfo(queuedText(outcome.why));
      return;
    case 'face':
      return askForFace();
    case 'refused':
      if (isCooldown(outcome.error)) startCooldown();
      toast(punchFailureMessage(outcome.error, i18n.t, 'attendance.nfcFailed'), 'error');
      return;
    case 'declined':
    case 'gone':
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

/** Held to the tag again within a moment, it is still the same punch. */
async function keepForFace(tag: string, madeAt: number): Promise<void> {
  const earlier = await takePendingNfcForFace();
  const isSame = earlier && Math.abs(madeAt - earlier.madeAt) < COOLDOWN_MS;
  if (earlier && !isSame) await giveUpForFace('nfc', earlier.madeAt);
  await stashPendingNfcForFace(tag, isSame ? earlier.madeAt : madeAt);
}

function askForFace(): void {
  requestFaceSessionLock(NO_FACE_SESSION);
  toastInfo(i18n.t('attendance.punchFaceThenContinue'));
}

function startCooldown(): void {
  lastPunch = { at: Date.now(), session: currentSession() };
}

function cooldownSeconds(now: number): number {
  const passed = now - lastPunch.at;
  // The phone's clock may have been set back since.
  if (passed < 0 || !lastPunch.session.stillMine()) return 0;
  return Math.ceil((COOLDOWN_MS - passed) / 1000);
}

function markSuccess(): void {
  unawaited(() => reader()?.markSuccess?.());
}

/** Completes the tag that waited for the face check. */
export async function resumeNfcPunchAfterFaceVerify(): Promise<void> {
  if (!(await awaitFaceSession())) return;
  const pending = await consumePendingTag();
  if (pending) await keepForFace(pending, Date.now());
  const kept = await takePendingNfcForFace();
  if (kept?.tooLate) await giveUpForFace('nfc', kept.madeAt);
  else if (kept) await handleTag(kept.code, { fromPending: true, madeAt: kept.madeAt });
  // The gateway may have sent others back for the face check.
  await flushOfflinePunches();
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
