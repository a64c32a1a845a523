/*
 * Plays the verification, enrolment and status flows against a real gate object with a fake
 * camera. The gateway calls and the picture cropping are mocked, while the stored values and the
 * English texts go through the modules themselves, so tests can read both back. Each test starts
 * with an empty store, a remembered variant and a new gate. Countdowns and pauses run on fake
 * timers, which the tests move forward by hand.
 */
import { i18n } from '../../core/i18n';
import { api } from '../../gateway/api';
import { GatewayError } from '../../gateway/transport';
import { updateDevice } from '../../platform/browser/device';
import { keyValueStore } from '../../platform/keyValueStore';
import { clearCameraError, noteCameraError } from './cameraErrors';
import { handleVariantPick, handleVariantPickCancel } from './captureStep';
import { applyFaceCaptureVariant, buildEightFaceGuidePreviews, type FaceVariantCrop } from './crop';
import { approvalErrorText, getAdaptiveRetryHint, requestApproval } from './enrolmentRun';
import {
  checkFaceStatus,
  pollApprovalStatus,
  readFaceStatus,
  readMaxFailures,
  syncExistingEnrollment,
  tryFaceStatus,
} from './faceStatus';
import { createFaceGate, type FaceGate } from './gate';
import { runVerify } from './verifyRun';

// The whole api object is replaced by these three functions; a flow that calls any other endpoint
// would fail here.
jest.mock('../../gateway/api', () => ({
  api: { verifyFace: jest.fn(), requestFaceApproval: jest.fn(), syncFaceEnrollment: jest.fn() },
}));
// Only the two functions that work on pictures are faked; the real variantToUploadPayload stays,
// so file names and the empty-crop rule are tested too.
jest.mock('./crop', () => ({
  ...jest.requireActual<typeof import('./crop')>('./crop'),
  applyFaceCaptureVariant: jest.fn(),
  buildEightFaceGuidePreviews: jest.fn(),
}));

const verifyFace = jest.mocked(api.verifyFace);
const requestFaceApproval = jest.mocked(api.requestFaceApproval);
const syncFaceEnrollment = jest.mocked(api.syncFaceEnrollment);
const applyVariant = jest.mocked(applyFaceCaptureVariant);

/**
 * Tests write and read this key directly, so it has to equal the one the flows use.
 */
const FAIL_COUNT = '@velm/faceVerifyFailCount';
/**
 * Holds only the fields these flows need, hence the cast; its id matches the variant stored before
 * each test.
 */
const face = { id: 3, label: '90°', uri: 'file:///cache/face.jpg' } as FaceVariantCrop;

let gate: FaceGate;

/**
 * Supplies what a run demands before it starts: a camera object and a front camera.
 */
function openGate(): FaceGate {
  const opened = createFaceGate();
  opened.camera = {
    takePhoto: jest.fn(async () => ({
      path: '/photo.jpg',
      width: 960,
      height: 1280,
      orientation: 'up',
      isMirrored: false,
    })),
  };
  opened.hasFrontCamera = true;
  return opened;
}

beforeEach(async () => {
  // These two stay real so that asynchronous work resting on them goes on while the fake clock
  // stands still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask'] });
  // Wipes implementations as well as calls, so it must come before the mocks below are set and
  // before openGate creates its camera.
  jest.resetAllMocks();
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  localStorage.clear();
  updateDevice({ manufacturer: 'Google', brand: 'google', model: 'Pixel' });
  // The expected texts are English.
  await i18n.changeLanguage('en');
  // With a remembered variant the runs go straight to the crop and don't stop to ask which preview
  // is right.
  await keyValueStore.setItem('@velm/faceCaptureVariantId', '3');
  jest.mocked(buildEightFaceGuidePreviews).mockResolvedValue([face]);
  // Gives null for a missing variant, as the real function does.
  applyVariant.mockImplementation(async (_photo, _preview, variant) => (variant ? face : null));
  gate = openGate();
});

afterEach(() => jest.useRealTimers());

describe('verification', () => {
  const verify = (onUnlock?: () => unknown) => {
    // A run that starts with no time passed since the last one is dropped, as the quick-press test
    // shows, so the clock moves on first.
    jest.advanceTimersByTime(1800);
    return runVerify(gate, onUnlock);
  };

  test('unlocks on a match and forgets the failures', async () => {
    await keyValueStore.setItem(FAIL_COUNT, '2');
    verifyFace.mockResolvedValue({ data: { match: true } });
    // The expectation inside the callback checks the order: the opening text is already on display
    // when the unlock happens.
    const onUnlock = jest.fn(() => expect(gate.state.liveStatus.text).toBe('Opening app...'));
    await verify(onUnlock);
    // With no arguments listed, this also demands that the callback receives none.
    expect(onUnlock).toHaveBeenCalledWith();
    expect(await keyValueStore.getItem(FAIL_COUNT)).toBeNull();
    const upload = expect.objectContaining({ uri: face.uri, name: 'face-verify.jpg' });
    expect(verifyFace).toHaveBeenCalledWith(upload, null, { faceGuideCropOnly: true });
  });

  test('counts faces that do not match, up to the offer of an update', async () => {
    verifyFace.mockResolvedValue({ data: { match: false } });
    // Starts one short of the last plain refusal: the first mismatch makes 3 and keeps the short
    // text, the second makes 4 and brings the longer one.
    gate.update({ failedVerifyCount: 2 });
    const onUnlock = jest.fn();
    await verify(onUnlock);
    expect(gate.state).toMatchObject({ failedVerifyCount: 3, error: 'Face does not match.' });
    await verify(onUnlock);
    expect(gate.state.error).toMatch(/^Face was not recognized several times/);
    // Storage was empty at the start, so '4' shows that the saved number follows the gate's count
    // and isn't counted separately.
    expect(await keyValueStore.getItem(FAIL_COUNT)).toBe('4');
    expect(onUnlock).not.toHaveBeenCalled();
  });

  test.each([
    ['a lost connection', () => Promise.reject(new Error('Network error.')), 'Network error.'],
    ['no verdict', () => Promise.resolve({}), 'Error verifying face'],
    ['a verdict as text', () => Promise.resolve({ data: { match: 'true' } }), /^Error verifying/],
  ])('neither unlocks nor counts after %s', async (_name, answer, error) => {
    // Three ways to have no clear verdict: a rejected call, an answer without data, and the string
    // 'true', which is not the boolean a match requires. None may count as a failed face.
    verifyFace.mockImplementation(answer as typeof api.verifyFace);
    const onUnlock = jest.fn();
    await verify(onUnlock);
    expect(onUnlock).not.toHaveBeenCalled();
    expect(gate.state.error).toEqual(expect.stringMatching(error));
    expect(gate.state).toMatchObject({ failedVerifyCount: 0, busy: false });
  });

  test('a match that comes after the gate has closed unlocks nothing', async () => {
    verifyFace.mockImplementation(async () => {
      // Closes the gate while the request is under way, so the match arrives too late.
      gate.open = false;
      return { data: { match: true } } as never;
    });
    const onUnlock = jest.fn();
    await verify(onUnlock);
    // Shows that the run got as far as the gateway; without it the test would also pass for a run
    // that stopped early.
    expect(verifyFace).toHaveBeenCalled();
    expect(onUnlock).not.toHaveBeenCalled();
  });

  test('two quick presses start one check', async () => {
    verifyFace.mockResolvedValue({ data: { match: false } });
    jest.advanceTimersByTime(1800);
    // The first two calls overlap. The third starts after both have ended, but the clock hasn't
    // moved, so it is dropped as well.
    await Promise.all([runVerify(gate), runVerify(gate)]);
    await runVerify(gate);
    expect(verifyFace).toHaveBeenCalledTimes(1);
  });

  test('a phone without a variant asks once which preview is right', async () => {
    await keyValueStore.removeItem('@velm/faceCaptureVariantId');
    // Resolves at the first state that holds previews. It has to be called before the run starts,
    // or the change could be missed and the wait would never end.
    const shown = () =>
      new Promise<void>((resolve) => {
        const stop = gate.subscribe(() => {
          if (!gate.state.debugPreviews.length) return;
          stop();
          resolve();
        });
      });

    let picking = shown();
    let run = verify();
    await picking;
    // The run is still waiting for a choice here; cancelling lets it finish, with no photo sent to
    // the gateway.
    handleVariantPickCancel(gate);
    await run;
    expect(gate.state.liveStatus).toEqual({ text: 'Cancelled.', level: 'warn' });
    expect(verifyFace).not.toHaveBeenCalled();

    verifyFace.mockResolvedValue({ data: { match: false } });
    picking = shown();
    // The cancelled run saved no variant, so the second run asks again.
    run = verify();
    await picking;
    handleVariantPick(gate, face);
    await run;
    expect(verifyFace).toHaveBeenCalledTimes(1);
    // The choice is kept in storage as text and in the state as a number, and the previews are
    // gone.
    expect(await keyValueStore.getItem('@velm/faceCaptureVariantId')).toBe('3');
    expect(gate.state).toMatchObject({ savedVariantId: 3, debugPreviews: [] });
  });
});

describe('enrolment', () => {
  async function enrol() {
    const run = requestApproval(gate);
    // Far longer than a full run needs. The async form lets promises settle between timers, which
    // matters because each pause is only scheduled once the step before it has finished.
    await jest.advanceTimersByTimeAsync(150_000);
    return run;
  }

  beforeEach(() => {
    requestFaceApproval.mockResolvedValue({ data: { status: 'pending' } });
  });

  test('photographs five poses and waits for approval', async () => {
    const countdowns = new Set<number>();
    // A set folds the repeats of five countdowns into the distinct values. The default sort
    // compares them as text, which is right for single digits.
    gate.subscribe(() => countdowns.add(gate.state.countdown));
    await enrol();
    expect([...countdowns].sort()).toEqual([0, 1, 2, 3, 4, 5, 6]);
    // The gap skips the progress callback, the third argument.
    const [photos, reason, , extra] = requestFaceApproval.mock.calls[0] ?? [];
    expect(photos).toHaveLength(5);
    expect([reason, extra]).toEqual([undefined, { faceGuideCropOnly: true }]);
    expect(gate.state).toMatchObject({ approvalStatus: 'pending', requestSent: true, busy: false });
  });

  test('tries a pose again, and gives up after three attempts', async () => {
    // The first frame succeeds, the second fails once, and the rest fall back to the default face:
    // 5 photos + 1 repeat = 6.
    applyVariant.mockResolvedValueOnce(face).mockResolvedValueOnce(null);
    await enrol();
    expect(gate.camera?.takePhoto).toHaveBeenCalledTimes(6);
    expect(requestFaceApproval).toHaveBeenCalledTimes(1);

    gate = openGate();
    // After the reset only the first frame succeeds: 1 photo + 3 attempts at the second pose = 4.
    // The request count stays at 1 from the run above.
    applyVariant.mockReset().mockResolvedValueOnce(face).mockResolvedValue(null);
    await enrol();
    expect(gate.camera?.takePhoto).toHaveBeenCalledTimes(4);
    expect(requestFaceApproval).toHaveBeenCalledTimes(1);
    expect(gate.state.error).toBe('Keep a clear face inside the frame and try again.');
  });

  test('a request that arrived without an answer is waited for, not made again', async () => {
    requestFaceApproval.mockRejectedValue(new Error('Network error.'));
    // The upload fails without an answer, but the gateway reports a waiting request, so the run
    // ends as sent and shows no error.
    syncFaceEnrollment.mockResolvedValueOnce({ data: { pendingRequest: true } });
    await enrol();
    expect(gate.state).toMatchObject({ approvalStatus: 'pending', requestSent: true, error: '' });

    gate = openGate();
    // With nothing waiting, the upload's own failure is what the user sees.
    syncFaceEnrollment.mockResolvedValueOnce({ data: { pendingRequest: false } });
    await enrol();
    expect(gate.state).toMatchObject({ approvalStatus: null, error: 'Network error.' });
  });

  test('photos that the gateway refuses are not sent, though an earlier request waits', async () => {
    // An answer with a status is a refusal, so the waiting request reported by the sync mustn't
    // turn it into a success.
    const refused = new GatewayError({ status: 409, statusText: '' }, { error: 'One is waiting' });
    requestFaceApproval.mockRejectedValue(refused);
    syncFaceEnrollment.mockResolvedValue({ data: { pendingRequest: true } });
    await enrol();
    expect(gate.state).toMatchObject({ requestSent: false, error: 'One is waiting' });
  });

  test('sends nothing once the gate has closed', async () => {
    const run = requestApproval(gate);
    // Five countdowns of 6 seconds take 30 alone, so at 20 seconds the poses can't be complete.
    // The next 60 seconds let the frame under way come to its end.
    await jest.advanceTimersByTimeAsync(20_000);
    gate.open = false;
    await jest.advanceTimersByTimeAsync(60_000);
    await run;
    expect(requestFaceApproval).not.toHaveBeenCalled();
  });

  test('words refusals and retries for the employee', () => {
    const texts = [
      'Face quality is too low (0.3)',
      'Please MOVE CLOSER',
      'image too small',
      'Full',
    ];
    expect(texts.map((text) => approvalErrorText(new Error(text)))).toEqual([
      i18n.t('faceVerify.faceQualityLow'),
      i18n.t('faceVerify.faceNotClear'),
      i18n.t('faceVerify.imageTooSmall'),
      'Full',
    ]);
    // The limit is 3 attempts, so only attempt 3 can bring the final wording.
    const hint = (message: string, attempt: number) =>
      getAdaptiveRetryHint(new Error(message), 'Look up', attempt, 3);
    expect(hint('No face found', 1)).toBe(
      'Face not centered. Look up. Keep eyes inside the guide.',
    );
    // The camera text wins even on the last attempt.
    expect(hint('Camera is closed', 3)).toBe(i18n.t('faceVerify.retryCameraUnstable'));
    expect(hint('?', 2)).toBe(i18n.t('faceVerify.retryGeneral'));
    expect(hint('?', 3)).toBe(i18n.t('faceVerify.retryFinal'));
  });
});

describe('face status', () => {
  // Rows with several fields fix the precedence: enrolled before pending, pending before an old
  // rejection. An approved request without an enrolled face still means none.
  test.each([
    [{ enrolled: true, pendingRequest: true }, 'enrolled'],
    [{ canVerify: true }, 'enrolled'],
    [{ pendingRequest: true, latestRequest: { status: 'rejected' } }, 'pending'],
    [{ latestRequest: { status: 'rejected' } }, 'rejected'],
    [{ latestRequest: { status: 'approved' } }, 'none'],
    [{}, 'none'],
  ])('%j means %s', (answer, result) => {
    expect(readFaceStatus(answer).result).toBe(result);
  });

  test.each([
    ['no answer', () => Promise.reject(new Error('Network error.'))],
    ["somebody else's page", () => Promise.resolve({})],
  ])('%s is not "no face"', async (_case, answer) => {
    syncFaceEnrollment.mockImplementation(answer as typeof api.syncFaceEnrollment);
    // A lost connection and an answer without data end alike: the status stays unread, and the
    // user isn't told that no face exists.
    await checkFaceStatus(gate);
    expect(gate.state).toMatchObject({ screenState: 'ready', faceStatus: 'unread', error: '' });
    expect(gate.state.liveStatus.text).toMatch(/^Your face status could not be read/);

    syncFaceEnrollment.mockResolvedValue({ data: { enrolled: false } });
    await tryFaceStatus(gate);
    expect(gate.state.faceStatus).toBe('known');
    expect(gate.state.liveStatus.text).toMatch(/^No approved face yet/);
    // Once a status is known, a later failure shows its message but doesn't take the known status
    // back.
    syncFaceEnrollment.mockRejectedValue(new Error('Network error.'));
    await syncExistingEnrollment(gate, { fromButton: true });
    expect(gate.state).toMatchObject({ error: 'Network error.', syncingExisting: false });
  });

  test('an approval found while waiting clears the failures', async () => {
    await keyValueStore.setItem(FAIL_COUNT, '4');
    gate.update({ approvalStatus: 'pending', requestSent: true, failedVerifyCount: 4 });
    syncFaceEnrollment.mockResolvedValue({ data: { enrolled: true } });
    // Both polls start together; the second finds the first under way and returns without a call
    // of its own.
    await Promise.all([pollApprovalStatus(gate), pollApprovalStatus(gate)]);
    expect(syncFaceEnrollment).toHaveBeenCalledTimes(1);
    expect(gate.state).toMatchObject({ enrolled: true, requestSent: false, failedVerifyCount: 0 });
    expect(await keyValueStore.getItem(FAIL_COUNT)).toBeNull();
  });

  // Missing or unreadable values give the default of 4. Null converts to 0 and is raised to 1, 20
  // is lowered to 12, and fractions are not rounded.
  test.each([
    [undefined, 4],
    ['many', 4],
    ['3', 3],
    [0, 1],
    [null, 1],
    [20, 12],
    [2.5, 2.5],
  ])('a maximum of %s failures counts as %s', (value, most) => {
    expect(readMaxFailures(value)).toBe(most);
  });
});

test('a restricted camera stops both runs until the user has been to the settings', async () => {
  // The error code marks the gate as restricted, and both runs must then stop before a photo is
  // taken.
  noteCameraError(gate, { code: 'system/camera-is-restricted', message: 'No' });
  jest.advanceTimersByTime(1800);
  await runVerify(gate);
  await requestApproval(gate);
  expect(gate.camera?.takePhoto).not.toHaveBeenCalled();
  expect(gate.state.error).toMatch(/^The camera is restricted/);

  clearCameraError(gate);
  expect(gate.state).toMatchObject({ cameraRestricted: false, cameraError: '', error: '' });
});
