/*
 * Enrols a face by photographing a series of poses and sending them to the gateway as one approval
 * request. requestApproval guards the run, captureFrames collects one payload per pose, and
 * sendForApproval uploads them together. Progress, countdown and errors go through the shared gate
 * state, and gate.open is looked at between steps so that a closed gate sends nothing. Failures
 * inside travel up as exceptions, and requestApproval alone turns them into the final error text
 * and resets the state.
 */
import { clamp } from '../../core/clamp';
import { failureMessage, failureText } from '../../core/failureText';
import { i18n, type TextKey } from '../../core/i18n';
import { pause } from '../../gateway/waiting';
import { api } from '../../gateway/api';
import { answered, isRefusal } from '../../gateway/failures';
import {
  APPROVAL_BETWEEN_FRAMES_PAUSE_MS,
  APPROVAL_COUNTDOWN_SEC,
  APPROVAL_ENROLL_FRAMES,
  APPROVAL_MAX_RETRY_PER_FRAME,
} from './captureSettings';
import {
  captureSelectedVariant,
  cropUnderVariant,
  isPickCancelled,
  takePhoto,
} from './captureStep';
import { variantToUploadPayload, type FaceUploadPayload, type FaceVariantCrop } from './crop';
import { contentOf, NO_UPLOAD, reportLiveStatus, tidyPictures, type FaceGate } from './gate';

const INTRO_MS = 900;
/**
 * The setting counts repeats only, so the first try is added: two retries make three attempts.
 */
const ATTEMPTS = APPROVAL_MAX_RETRY_PER_FRAME + 1;

/**
 * In the order of the frames; a frame past the end of the list gets the default hint.
 */
const FRAME_HINTS: readonly TextKey[] = [
  'faceVerify.frameHintStraight',
  'faceVerify.frameHintLeft',
  'faceVerify.frameHintRight',
  'faceVerify.frameHintUp',
  'faceVerify.frameHintDown',
];

/** The server words its refusals for its own log; the common ones get the app's texts. */
const REFUSALS: readonly [words: string[], text: TextKey][] = [
  [['not clear', 'move closer'], 'faceVerify.faceNotClear'],
  [['quality is too low'], 'faceVerify.faceQualityLow'],
  [['too small'], 'faceVerify.imageTooSmall'],
];

/**
 * Compares in lower case and takes the first matching row, so "Please MOVE CLOSER" gets the text
 * for an unclear face. A failure that fits no row goes to failureText with a general fallback.
 */
export function approvalErrorText(failure: unknown): string {
  const lower = failureMessage(failure).toLowerCase();
  const known = REFUSALS.find(([words]) => words.some((word) => lower.includes(word)));
  return known ? i18n.t(known[1]) : failureText(failure, i18n.t('faceVerify.requestError'));
}

export function getAdaptiveRetryHint(
  failure: unknown,
  frameHint: string,
  attempt: number,
  maxAttempts: number,
): string {
  const message = failureMessage(failure).toLowerCase();
  // Tested before the camera, so a message that mentions both a face and the camera gets the
  // centring hint.
  if (['notinframe', 'face', 'frame'].some((word) => message.includes(word))) {
    return i18n.t('faceVerify.retryFaceNotCentered', { frameHint });
  }
  if (message.includes('camera')) return i18n.t('faceVerify.retryCameraUnstable');
  return i18n.t(attempt >= maxAttempts ? 'faceVerify.retryFinal' : 'faceVerify.retryGeneral');
}

export async function requestApproval(gate: FaceGate): Promise<void> {
  if (gate.state.busy || !gate.camera) return;
  if (gate.state.cameraRestricted) {
    gate.update({ error: i18n.t('faceVerify.cameraRestrictedSettings') });
    return;
  }
  if (!gate.hasFrontCamera) {
    gate.update({ error: i18n.t('faceVerify.noCameraMessage') });
    return;
  }
  // Set before the first await, so a second press finds busy and returns at the top.
  gate.update({ busy: true, error: '', ...NO_UPLOAD });
  try {
    const payloads = await captureFrames(gate);
    // A gate that closes during capture can end the loop early with too few payloads, and those
    // must not be sent.
    if (!gate.open) return;
    await sendForApproval(gate, payloads);
  } catch (failure) {
    // Dismissing the variant choice is the user's own decision, so it shows as a warning and
    // leaves error empty.
    if (isPickCancelled(failure)) {
      reportLiveStatus(gate, i18n.t('faceVerify.cancelled'), 'warn');
    } else {
      const error = approvalErrorText(failure);
      gate.update({ error });
      reportLiveStatus(gate, `${i18n.t('faceVerify.approvalErrorPrefix')} ${error}`, 'error');
    }
  } finally {
    // Runs after success, failure and cancelling alike; a failure may leave a countdown or upload
    // progress on display.
    gate.update({ countdown: 0, busy: false, ...NO_UPLOAD });
    // Comes after the awaited upload because the payloads refer to the picture files by address.
    tidyPictures(gate);
  }
}

async function captureFrames(gate: FaceGate): Promise<FaceUploadPayload[]> {
  const total = APPROVAL_ENROLL_FRAMES;
  reportLiveStatus(gate, i18n.t('faceVerify.approvalCaptureIntro', { count: total }));
  await pause(INTRO_MS);

  const payloads: FaceUploadPayload[] = [];
  let variantId: number | null = null;
  for (let frame = 1; frame <= total && gate.open; frame++) {
    const crop = await captureFrame(gate, frame, variantId);
    const payload = variantToUploadPayload(crop, 'approval_multi');
    if (!payload) throw new Error(i18n.t('faceVerify.faceNotInFrame'));
    // Set by the first frame only: if that gave variant 3, the frames after it are all cut under
    // 3.
    variantId ??= crop.id;
    payloads.push(payload);
    // No pause or "next" message follows the last frame.
    if (frame < total) {
      gate.update({ countdown: 0 });
      reportLiveStatus(gate, i18n.t('faceVerify.frameCapturedNext', { frame }), 'success');
      await pause(APPROVAL_BETWEEN_FRAMES_PAUSE_MS);
    }
  }
  return payloads;
}

async function captureFrame(
  gate: FaceGate,
  frame: number,
  variantId: number | null,
): Promise<FaceVariantCrop> {
  const hint = i18n.t(FRAME_HINTS[frame - 1] ?? 'faceVerify.frameHintDefault');
  // Has no end condition of its own: the loop is left by a returned crop or by a throw in the
  // catch.
  for (let attempt = 1; ; attempt++) {
    await countDown(gate, frame, hint, attempt);
    reportLiveStatus(gate, i18n.t('faceVerify.takingPhoto'));
    try {
      // The first photo settles the variant for all five.
      if (frame === 1) return await captureSelectedVariant(gate);
      const photo = await takePhoto(gate, { shutterSound: false });
      const crop = await cropUnderVariant(gate, photo.path, variantId);
      if (crop) return crop;
      // Thrown into the catch just below, so a photo without a usable crop counts as a failed
      // attempt and is retried.
      throw new Error(i18n.t('faceVerify.faceNotInFrame'));
    } catch (failure) {
      // Neither a cancelled choice nor a closed gate is worth another photo.
      if (isPickCancelled(failure) || !gate.open) throw failure;
      // Reported before the limit is tested, so the last attempt still shows its final hint.
      reportLiveStatus(gate, getAdaptiveRetryHint(failure, hint, attempt, ATTEMPTS));
      if (attempt >= ATTEMPTS) throw failure;
    }
  }
}

async function countDown(gate: FaceGate, frame: number, hint: string, attempt: number) {
  // Numbers the retry, not the attempt: the second attempt reads as retry 1.
  const retryNote =
    attempt > 1
      ? i18n.t('faceVerify.retrySuffix', {
          attempt: attempt - 1,
          max: APPROVAL_MAX_RETRY_PER_FRAME,
        })
      : '';
  const total = APPROVAL_ENROLL_FRAMES;
  gate.update({ countdown: APPROVAL_COUNTDOWN_SEC });
  reportLiveStatus(gate, i18n.t('faceVerify.frameStatus', { frame, total, hint, retryNote }));
  // The remaining seconds live in the gate state, where subscribers see each step; a start of 6
  // takes six seconds.
  while (gate.state.countdown > 0) {
    await pause(1000);
    gate.update({ countdown: gate.state.countdown - 1 });
  }
}

async function sendForApproval(gate: FaceGate, payloads: FaceUploadPayload[]): Promise<void> {
  const [first] = payloads;
  gate.update({ sentRegionPreview: first ? { uri: first.previewUri } : null });
  const count = APPROVAL_ENROLL_FRAMES;
  reportLiveStatus(gate, i18n.t('faceVerify.sendingPhotosForApproval', { count }));
  const request = api.requestFaceApproval(
    payloads.map(({ upload }) => upload),
    undefined,
    (percent, loaded, total) => {
      gate.update({ uploadProgress: percent, uploadSize: { loaded, total } });
      reportLiveStatus(gate, uploadText(percent, loaded, total));
    },
    { faceGuideCropOnly: true },
  );
  // A refusal is thrown on without asking, since a request waiting from earlier would make refused
  // photos look accepted. After any other failure the gateway is asked, and a waiting request
  // counts as success.
  await answered(request).catch(async (failure: unknown) => {
    // Only the answer may have been lost, and the pictures are arduous to take.
    if (isRefusal(failure) || !(await isRequestWaiting())) throw failure;
  });
  gate.update({ approvalStatus: 'pending', requestSent: true });
  reportLiveStatus(gate, i18n.t('faceVerify.requestSentSuccess'), 'success');
}

async function isRequestWaiting(): Promise<boolean> {
  // A failure here becomes null, so it doesn't take the place of the upload failure that led to
  // the question.
  const status = await api.syncFaceEnrollment().catch(() => null);
  return Boolean(contentOf(status).pendingRequest);
}

export const kilobytes = (bytes: number) => Math.round(bytes / 1024);

function uploadText(progress: number, loaded: number, total: number): string {
  // Keeps the shown figure within bounds: 99.6 reads as 100, and so does 103.
  const percent = clamp(Math.round(progress), 0, 100);
  // Written as a negation so that NaN also leads to the text without sizes.
  if (!(total > 0)) return i18n.t('faceVerify.uploadingApprovalPhoto', { percent });
  return i18n.t('faceVerify.uploadingApprovalPhotoWithSize', {
    percent,
    loadedKb: kilobytes(loaded),
    totalKb: kilobytes(total),
  });
}
