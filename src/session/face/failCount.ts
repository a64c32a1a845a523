import { FACE_VERIFY_FAIL_COUNT_KEY } from '../../attendance/queueOwner';
import { keyValueStore } from '../../platform/keyValueStore';

export async function loadPersistedFailCount(): Promise<number> {
  const stored = await keyValueStore.getItem(FACE_VERIFY_FAIL_COUNT_KEY).catch(() => null);
  const count = Number(stored);
  return Number.isFinite(count) && count > 0 ? count : 0;
}

export function persistFailCount(count: number): Promise<void> {
  return keyValueStore.setItem(FACE_VERIFY_FAIL_COUNT_KEY, String(Math.max(0, count)));
}

export function clearPersistedFailCount(): Promise<void> {
  return keyValueStore.removeItem(FACE_VERIFY_FAIL_COUNT_KEY);
}
