/** One notification of the server, as the notifications service and the pending inbox give it. */
export interface UnifiedInboxItem {
  _id?: unknown;
  type?: string;
  title?: string;
  body?: string;
  priority?: string;
  createdAt?: string;
  data?: Record<string, unknown>;
}

export interface NotificationText {
  title: string;
  body: string;
}

/** A field of an item's data as text, empty when the server gave none. */
export function fieldOf({ data }: UnifiedInboxItem, name: string): string {
  const value = data?.[name];
  return value === undefined || value === null ? '' : String(value);
}
