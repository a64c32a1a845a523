import type { UnifiedInboxItem } from '../gateway/endpoints/notifications';

export interface NotificationText {
  title: string;
  body: string;
}

/** What a general notification takes along of its item, for the screen that a press opens. */
export const PRESS_FIELDS = [
  'letterId',
  'requestId',
  'folder',
  'conversationId',
  'messageId',
  'missionId',
  'pairingId',
  'code',
  'deviceName',
] as const;

/** The data of a pressed notification; every value is a text, empty when the server gave none. */
export type PressData = Partial<
  Record<'screen' | 'route' | 'cardId' | 'boardId' | (typeof PRESS_FIELDS)[number], string>
>;

/** A field of an item's data as text, empty when the server gave none. */
export function fieldOf({ data }: UnifiedInboxItem, name: string): string {
  const value = data?.[name];
  return value === undefined || value === null ? '' : String(value);
}
