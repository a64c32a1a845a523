import { createTaskQueue } from '../gateway/taskQueue';
import { keyValueStore } from '../platform/keyValueStore';

/** What the printed code at a workplace door says. */
export interface DoorCode {
  workPlaceId: string;
  qrToken: string;
}

const LONGEST_STORED_MS = 300_000;

/**
 * One punch that waits for the face check. The copy in memory counts whatever its age; the stored
 * one is for an app that was closed meanwhile. In turns, or two takers would both get the punch.
 */
function createStash(key: string) {
  const timeKey = `${key}At`;
  const inTurn = createTaskQueue();
  let held: string | null = null;

  async function forget(): Promise<void> {
    held = null;
    await keyValueStore.removeMany([key, timeKey]).catch(() => {});
  }

  async function readStored(): Promise<string> {
    const stored = await keyValueStore.getMany([key, timeKey]).catch(() => undefined);
    const at = Number(stored?.[timeKey] ?? 0);
    const stale = Number.isFinite(at) && at > 0 && Date.now() - at > LONGEST_STORED_MS;
    return stale ? '' : (stored?.[key] ?? '').trim();
  }

  return {
    clear: () => inTurn(forget),
    keep: (text: string) =>
      inTurn(async () => {
        held = text;
        const entries = { [key]: text, [timeKey]: String(Date.now()) };
        await keyValueStore.setMany(entries).catch(() => {});
      }),
    take: () =>
      inTurn(async () => {
        const text = held ?? (await readStored());
        await forget();
        return text;
      }),
  };
}

const tagStash = createStash('velmPendingNfcAfterFace');
const codeStash = createStash('velmPendingQrAfterFace');

export async function stashPendingNfcForFace(uid: string): Promise<void> {
  const tag = uid.trim();
  if (tag) await tagStash.keep(tag);
}

export async function takePendingNfcForFace(): Promise<string | null> {
  return (await tagStash.take()) || null;
}

export const clearPendingNfcPunchAfterFace = tagStash.clear;

export async function stashPendingQrForFace(code: DoorCode): Promise<void> {
  const trimmed = trimCode(code);
  if (trimmed) await codeStash.keep(JSON.stringify(trimmed));
}

export async function takePendingQrForFace(): Promise<DoorCode | null> {
  const text = await codeStash.take();
  try {
    return text ? trimCode(JSON.parse(text)) : null;
  } catch {
    return null;
  }
}

export const clearPendingQrForFace = codeStash.clear;

function trimCode(code: unknown): DoorCode | null {
  const { workPlaceId, qrToken } = (code ?? {}) as Partial<DoorCode>;
  const trimmed = {
    workPlaceId: String(workPlaceId ?? '').trim(),
    qrToken: String(qrToken ?? '').trim(),
  };
  return trimmed.workPlaceId && trimmed.qrToken ? trimmed : null;
}
