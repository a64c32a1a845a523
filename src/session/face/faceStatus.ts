/*
 * Asks the gateway how the user's face enrolment stands and carries the answer into the gate
 * state. readFaceStatus translates an answer into a result and a state change, and
 * syncExistingEnrollment fetches, applies and reports it. The startup check and the approval poll
 * both go through that sync and add their own messages by its result. Flags on the gate keep syncs
 * and polls from overlapping. A null result means that nothing was learnt, which is not the same
 * as 'none'.
 */
import { clamp } from '../../core/clamp';
import { failureText } from '../../core/failureText';
import { i18n } from '../../core/i18n';
import { api } from '../../gateway/api';
import { fullAnswer } from '../../gateway/failures';
import type { FaceStatus } from '../../gateway/endpoints/face';
import { getRefreshToken, refreshSession } from '../../gateway/transport';
import { clearPersistedFailCount, loadPersistedFailCount } from './failCount';
import { contentOf, reportLiveStatus, type FaceGate, type GateState } from './gate';

export type FaceStatusResult = 'enrolled' | 'pending' | 'rejected' | 'none';

const DEFAULT_MAX_FAILURES = 4;
const MOST_MAX_FAILURES = 12;

interface StatusReading {
  result: FaceStatusResult;
  /**
   * Only the fields listed in a change are overwritten; the pending and none readings leave error
   * alone.
   */
  change: Partial<GateState>;
}

/** What a face status answer means for the gate; an approved face outweighs a waiting request. */
export function readFaceStatus(answer: FaceStatus): StatusReading {
  if (answer.enrolled || answer.canVerify) {
    return {
      result: 'enrolled',
      change: { enrolled: true, approvalStatus: null, requestSent: false, error: '' },
    };
  }
  // Comes before the look at the latest request, so a new request outweighs an earlier rejection.
  if (answer.pendingRequest) {
    return {
      result: 'pending',
      change: { enrolled: false, approvalStatus: 'pending', requestSent: true },
    };
  }
  // Anything but a rejection ends here, including an approved request without an enrolled face.
  if (answer.latestRequest?.status !== 'rejected') {
    return {
      result: 'none',
      change: { enrolled: false, approvalStatus: null, requestSent: false },
    };
  }
  return {
    result: 'rejected',
    change: {
      enrolled: false,
      approvalStatus: 'rejected',
      requestSent: false,
      error: i18n.t('faceVerify.requestRejected'),
    },
  };
}

/** Null when the answer could not be had, or another sync or a run is under way. */
export async function syncExistingEnrollment(
  gate: FaceGate,
  { fromButton = false } = {},
): Promise<FaceStatusResult | null> {
  // No await lies between this test and setting the flag, so two calls can't both get through.
  if (gate.state.busy || gate.syncing) return null;
  gate.syncing = true;
  gate.update({ error: '', ...(fromButton && { syncingExisting: true }) });
  if (fromButton) reportLiveStatus(gate, i18n.t('faceVerify.alreadyRegisteredChecking'));
  try {
    const answer = contentOf(await fullAnswer(api.syncFaceEnrollment()));
    const { result, change } = readFaceStatus(answer);
    gate.update({ ...change, faceStatus: 'known' });
    if (result === 'enrolled') {
      const key = answer.restored ? 'enrollmentRestored' : 'enrollmentConfirmed';
      reportLiveStatus(gate, i18n.t(`faceVerify.${key}`), 'success');
    } else if (result === 'pending') {
      // Without the button, none and rejected get no message here; tryFaceStatus and
      // pollApprovalStatus choose their own wording.
      reportLiveStatus(gate, i18n.t('faceVerify.requestPendingAdmin'));
    } else if (fromButton) {
      const key = answer.hasApprovedRequest ? 'enrollmentRestoreFailed' : 'noPriorEnrollment';
      const error = i18n.t(`faceVerify.${key}`);
      gate.update({ error });
      reportLiveStatus(gate, error, 'warn');
    }
    return result;
  } catch (failure) {
    const message = failureText(failure, i18n.t('faceVerify.verifyError'));
    // A status read earlier stays valid after a failed sync, and only the failure is reported.
    // With none read so far, the gate is marked unread, so the failure can't pass for a missing
    // face.
    if (gate.state.faceStatus === 'known') {
      if (fromButton) gate.update({ error: message });
      reportLiveStatus(gate, i18n.t('faceVerify.statusSyncFailed', { msg: message }), 'error');
    } else {
      gate.update({ faceStatus: 'unread' });
      reportLiveStatus(gate, i18n.t('faceVerify.statusUnread'), 'warn');
    }
    return null;
  } finally {
    // Released on every way out; a flag left set would make all later syncs return null.
    gate.syncing = false;
    if (fromButton) gate.update({ syncingExisting: false });
  }
}

export async function checkFaceStatus(gate: FaceGate): Promise<void> {
  gate.update({ error: '', screenState: 'ready' });
  reportLiveStatus(gate, i18n.t('faceVerify.checkingFaceStatus'));
  // The session is renewed before the status is asked for. A failed renewal is ignored, because
  // the sync reports its own failure.
  if (getRefreshToken()) await refreshSession().catch(() => undefined);
  await tryFaceStatus(gate);
}

/** Says what the gateway knows of the face, if it can be asked. */
export async function tryFaceStatus(gate: FaceGate): Promise<void> {
  // Pending and null need no branch: the sync has already reported a pending request, and null
  // either was reported there or means another run is busy.
  const result = await syncExistingEnrollment(gate);
  if (result === 'enrolled') {
    reportLiveStatus(gate, i18n.t('faceVerify.readyTapVerify'), 'success');
  } else if (result === 'rejected') {
    reportLiveStatus(gate, i18n.t('faceVerify.requestRejectedLive'), 'error');
  } else if (result === 'none') {
    reportLiveStatus(gate, i18n.t('faceVerify.noApprovedFaceYet'), 'warn');
  }
}

export async function pollApprovalStatus(gate: FaceGate): Promise<void> {
  // Polling makes sense only while a request is out; the sync clears requestSent once the answer
  // is approved or rejected, so later polls stop here.
  if (!gate.state.requestSent || gate.polling) return;
  gate.polling = true;
  try {
    const result = await syncExistingEnrollment(gate);
    if (result === 'enrolled') {
      gate.update({ failedVerifyCount: 0 });
      // Failures counted against the gate before approval no longer apply. Clearing the store
      // isn't awaited, so a storage error doesn't hold up the approval message.
      clearPersistedFailCount().catch(() => undefined);
      reportLiveStatus(gate, i18n.t('faceVerify.approvedByAdmin'), 'success');
    } else if (result === 'rejected') {
      reportLiveStatus(gate, i18n.t('faceVerify.rejectedByAdmin'), 'error');
    }
  } finally {
    gate.polling = false;
  }
}

export function readMaxFailures(value: unknown): number {
  // Null converts to 0 and so ends at the minimum of 1, while undefined or text such as 'many'
  // gives the default.
  const most = value === undefined ? NaN : Number(value);
  if (!Number.isFinite(most)) return DEFAULT_MAX_FAILURES;
  return clamp(most, 1, MOST_MAX_FAILURES);
}

export async function loadFailureLimits(gate: FaceGate): Promise<void> {
  // Settings that can't be loaded become null, so the stored failure count still reaches the gate.
  const [settings, failedVerifyCount] = await Promise.all([
    api.getSystemSettings().catch(() => null),
    loadPersistedFailCount(),
  ]);
  const maxVerifyFailures = readMaxFailures(contentOf(settings).faceVerifyMaxFailures);
  gate.update({ maxVerifyFailures, failedVerifyCount });
}
