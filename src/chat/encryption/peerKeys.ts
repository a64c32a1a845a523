import type { PublicKeyJwk } from '../../gateway/endpoints/messaging';
import { keyValueStore } from '../../platform/keyValueStore';

/** By conversation: the public keys of the other one, or of a group's creator, the newest first. */
const STORAGE_KEY = 'velm-chat-peer-keys-v1';
const MOST_KEYS = 4;

/** The public keys of the other one's earlier phones. The present one is remembered for later. */
export async function formerPeerKeys(
  conversationId: string,
  present: PublicKeyJwk,
): Promise<PublicKeyJwk[]> {
  const text = await keyValueStore.getItem(STORAGE_KEY);
  const known = JSON.parse(text ?? '{}') as Record<string, PublicKeyJwk[]>;
  const before = known[conversationId] ?? [];
  const former = before.filter(({ x, y }) => x !== present.x || y !== present.y);
  if (former.length === before.length) {
    known[conversationId] = [present, ...before].slice(0, MOST_KEYS);
    // On a full phone the earlier ones serve all the same.
    await keyValueStore.setItem(STORAGE_KEY, JSON.stringify(known)).catch(() => {});
  }
  return former;
}
