/*
 * Stores a flag and a position for each of two ways of fetching: a cursor for delivery and a time
 * for the inbox. Storage errors don't reach callers: a failed read looks like a missing value, and
 * a failed write is dropped.
 */
import { keyValueStore } from '../platform/keyValueStore';

/** Where delivery stands on this phone; the place belongs to the device, not to the employee. */
const DELIVERY_FLAG = 'velm_notification_delivery_bootstrapped_v1';
const DELIVERY_CURSOR = 'velm_notification_delivery_cursor_v1';
const INBOX_FLAG = 'velm_unified_inbox_bootstrapped';
const INBOX_SINCE = 'velm_unified_inbox_since';

const read = (key: string) => keyValueStore.getItem(key).catch(() => null);

async function write(key: string, value: string | undefined): Promise<void> {
  // An empty or undefined value is skipped, not erased, so a round that learned no new position
  // keeps the last one.
  if (value) await keyValueStore.setItem(key, value).catch(() => {});
}

export const isNotificationDeliveryBootstrapped = async () => (await read(DELIVERY_FLAG)) === '1';
export const getNotificationCursor = async () => (await read(DELIVERY_CURSOR)) || undefined;
export const setNotificationCursor = (cursor?: string) => write(DELIVERY_CURSOR, cursor);

export async function bootstrapNotificationDelivery(cursor?: string): Promise<void> {
  // The flag is written even without a cursor, so an empty first answer still ends the bootstrap.
  await write(DELIVERY_FLAG, '1');
  await write(DELIVERY_CURSOR, cursor);
}

export const isUnifiedInboxBootstrapped = async () => (await read(INBOX_FLAG)) === '1';
export const getUnifiedInboxSince = async () => (await read(INBOX_SINCE)) || undefined;
export const setUnifiedInboxSince = (since?: string) => write(INBOX_SINCE, since);

export async function setUnifiedInboxBootstrapped(since?: string): Promise<void> {
  await write(INBOX_FLAG, '1');
  await write(INBOX_SINCE, since);
}
