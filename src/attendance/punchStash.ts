import { createTaskQueue } from '../gateway/taskQueue';
import { keyValueStore } from '../platform/keyValueStore';

/** What the printed code at a workplace door says. */
export interface DoorCode {
  workPlaceId: string;
  qrToken: string;
}

/** A punch that waited for the face check. */
export interface KeptPunch<Code> {
  code: Code;
  /** When it was made, in epoch ms. */
  madeAt: number;
  /** The app was closed for so long that nobody can vouch for it any more. */
  tooLate: boolean;
}

const LONGEST_STORED_MS = 300_000;

/**
 * One punch that waits for the face check. The copy in memory counts whatever its age; the stored
 * one is for an app that was closed meanwhile. In turns, or two takers would both get the punch.
 */
function createStash(key: string) {
  const timeKey = `${key}At`;
  const inTurn = createTaskQueue();
  let held: KeptPunch<string> | null = null;

  async function forget(): Promise<void> {
    held = null;
    await keyValueStore.removeMany([key, timeKey]).catch(() => {});
  }

  async function readStored(): Promise<KeptPunch<string>> {
    const stored = await keyValueStore.getMany([key, timeKey]).catch(() => undefined);
    const at = Number(stored?.[timeKey] ?? 0);
    const madeAt = Number.isFinite(at) && at > 0 ? at : Date.now();
    const tooLate = Date.now() - madeAt > LONGEST_STORED_MS;
    return { code: (stored?.[key] ?? '').trim(), madeAt, tooLate };
  }

  return {
    keep: (code: string, madeAt: number) =>
      inTurn(async () => {
        held = { code, madeAt, tooLate: false };
        const entries = { [key]: code, [timeKey]: String(madeAt) };
        await keyValueStore.setMany(entries).catch(() => {});
      }),
    take: () =>
      inTurn(async () => {
        const punch = held ?? (await readStored());
        await forget();
        return punch;
      }),
  };
}

const tagStash = createStash('velmPendingNfcAfterFace');
const codeStash = createStash('velmPendingQrAfterFace');

export async function stashPendingNfcForFace(uid: string, madeAt = Date.now()): Promise<void> {
  const tag = uid.trim();
  if (tag) await tagStash.keep(tag, madeAt);
}

export async function takePendingNfcForFace(): Promise<KeptPunch<string> | null> {
  const punch = await tagStash.take();
  return punch.code ? punch : null;
}

export async function stashPendingQrForFace(code: DoorCode, madeAt = Date.now()): Promise<void> {
  const trimmed = trimCode(code);
  if (trimmed) await codeStash.keep(JSON.stringify(trimmed), madeAt);
}

export async function takePendingQrForFace(): Promise<KeptPunch<DoorCode> | null> {
  const punch = await codeStash.take();
  try {
    const code = punch.code ? trimCode(JSON.parse(punch.code)) : null;
    return code && { ...punch, code };
  } catch {
    return null;
  }
}

function trimCode(code: unknown): DoorCode | null {
  const { workPlaceId, qrToken } = (code ?? {}) as Partial<DoorCode>;
  const trimmed = {
    workPlaceId: String(workPlaceId ?? '').trim(),
    qrToken: String(qrToken ?? '').trim(),
  };
  return trimmed.workPlaceId && trimmed.qrToken ? trimmed : null;
}
