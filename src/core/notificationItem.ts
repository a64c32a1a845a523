import type { UnifiedInboxItem } from '../gateway/endpoints/notifications';

export interface NotificationText {
  title: string;
  body: string;
}

/** A field of an item's data as text, empty when the server gave none. */
export function fieldOf({ data }: UnifiedInboxItem, name: string): string {
  const value = data?.[name];
  return value === undefined || value === null ? '' : String(value);
}
