import { queueNativeSamples } from '../attendance/nativeSamples';
import { unawaited } from '../core/unawaited';

/*
 * What the session owes the attendance feature. Its modules are loaded when first needed: the login
 * screen wants none of them.
 */
const nfc = () => require('../attendance/nfcPunch') as typeof import('../attendance/nfcPunch');
const qr = () => require('../attendance/qrPunch') as typeof import('../attendance/qrPunch');
const refused = () =>
  require('../attendance/refusedPunches') as typeof import('../attendance/refusedPunches');
const queue = () =>
  require('../attendance/punchQueue') as typeof import('../attendance/punchQueue');
const tracking = () =>
  require('../attendance/trackingController') as typeof import('../attendance/trackingController');

/** Completes punches that waited for the face check. */
export function resumePunchesAfterFaceCheck(): void {
  unawaited(() => nfc().resumeNfcPunchAfterFaceVerify());
  unawaited(() => qr().resumeQrPunchAfterFaceVerify());
}

/** Ends tracking, and punches that nobody else may complete. */
export function endAttendanceAtSignOut(): void {
  unawaited(() => tracking().stopTrackingOnLogout());
  unawaited(() => refused().clearPendingNfcPunchAfterFace());
  unawaited(() => refused().clearPendingQrForFace());
}

/** Brings the punches and positions that the phone's services still hold into the queues. */
export async function collectNativeQueues(): Promise<void> {
  await Promise.allSettled([
    (async () => queue().importNativeOfflinePunches())(),
    queueNativeSamples(),
    // Nobody knows any more who held it to the phone.
    (async () => nfc().dropPendingNfcTag())(),
  ]);
}
