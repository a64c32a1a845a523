import { i18n } from '../core/i18n';
import { toastError } from '../core/toast';
import { GatewayError } from '../gateway/transport';
import { createKeptList } from './keptList';
import { FACE_TOO_LATE, punchFailureMessage } from './punchFailure';
import { newPunch, type OfflinePunch, type PunchChannel } from './punchQueue';
import { takePendingNfcForFace, takePendingQrForFace } from './punchStash';
import { timeOfPunch } from './punchTexts';
import { queueOwner } from './queueOwner';

/** A punch that the gateway didn't take, until the employee has seen it. */
export interface RefusedPunch {
  id: string;
  channel: PunchChannel;
  occurredAt: string;
  /** What the gateway said about it, or why the phone gave it up. */
  status?: number;
  reason?: string;
  message?: string;
  messageFa?: string;
  /** Said at once to somebody at the door, who may have tried again. */
  atDoor?: boolean;
}

/** Who tries again within this time has seen why it failed. */
const SAME_ATTEMPT_MS = 10 * 60_000;

const refused = createKeptList<RefusedPunch>('velm_refused_punches');

export const subscribeRefusedPunches = refused.subscribe;

/** Tells of a refusal that nobody stood at the door for. */
export async function tellRefusal(
  punch: Pick<OfflinePunch, 'id' | 'channel' | 'occurredAt'>,
  error: unknown,
  owner: string,
): Promise<void> {
  const refusal = await keepRefusal(punch, error, owner);
  if (owner === (await queueOwner())) toastError(refusalText(refusal));
}

/** A punch was to follow after a face check that never came. */
export async function giveUpForFace(channel: PunchChannel, madeAt: number): Promise<void> {
  const punch = newPunch({ channel, body: {}, occurredAt: new Date(madeAt).toISOString() });
  await tellRefusal(punch, { reason: FACE_TOO_LATE }, await queueOwner());
}

/** Nobody else may complete what waits for the face of the employee who signs out. */
export async function clearPendingNfcPunchAfterFace(): Promise<void> {
  const kept = await takePendingNfcForFace();
  if (kept) await giveUpForFace('nfc', kept.madeAt);
}

export async function clearPendingQrForFace(): Promise<void> {
  const kept = await takePendingQrForFace();
  if (kept) await giveUpForFace('qr', kept.madeAt);
}

export async function keepRefusal(
  { id, channel, occurredAt }: Pick<OfflinePunch, 'id' | 'channel' | 'occurredAt'>,
  error: unknown,
  owner: string,
  atDoor = false,
): Promise<RefusedPunch> {
  const { status, reason, messageFa, bare, message } = error as Partial<GatewayError>;
  // "Bad Request" is the way's own word.
  const words = bare ? {} : { message, messageFa };
  const entry = { id, channel, occurredAt, status, reason, ...words, atDoor };
  await refused.change(owner, (entries) => [...entries.filter((other) => other.id !== id), entry]);
  return entry;
}

/** Seen by the employee. */
export async function forgetRefusal(id: string): Promise<void> {
  await refused.change(await queueOwner(), (entries) => entries.filter((entry) => entry.id !== id));
}

/** Made good by a punch right after, by somebody who knew. */
export function forgetRefusalsBefore(occurredAt: string, owner: string) {
  const at = Date.parse(occurredAt);
  return refused.change(owner, (entries) =>
    entries.filter((entry) => {
      const before = at - Date.parse(entry.occurredAt);
      return !(entry.atDoor && before >= 0 && before < SAME_ATTEMPT_MS);
    }),
  );
}

export function refusalText(refusal: RefusedPunch): string {
  const { channel, status = 0, reason, message, messageFa } = refusal;
  const error = new GatewayError({ status, statusText: '' }, { reason, message, messageFa });
  const fallback = channel === 'nfc' ? 'attendance.nfcFailed' : 'attendance.qrFailed';
  const why = punchFailureMessage(error, i18n.t, fallback);
  return i18n.t('attendance.punchRefusedAt', { time: timeOfPunch(refusal), why });
}
