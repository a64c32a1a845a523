/*
 * Finds the words of an inbox item and sorts items into food and projects by their type.
 */
import { features } from '../core/feature';
import type { Translate } from '../core/i18n';
import type { NotificationText } from '../core/notificationItem';
import { ownWords } from '../core/ownWords';
import type { UnifiedInboxItem } from '../gateway/endpoints/notifications';

/**
 * Matched exactly, unlike food, which goes by its prefix. A project type missing here would be
 * shown on the general inbox channel.
 */
const PROJECT_TYPES = new Set(['due_reminder', 'watch', 'assigned', 'mention', 'automation']);

export const isFoodItem = ({ type = '' }: UnifiedInboxItem) => type.startsWith('food_');
export const isProjectItem = ({ type = '' }: UnifiedInboxItem) => PROJECT_TYPES.has(type);

/** The words of the feature that knows the item's type, or else the server's own. */
export function unifiedInboxText(t: Translate, item: UnifiedInboxItem): NotificationText {
  const { type = '' } = item;
  // Takes the first feature with an entry of its own for the type; `hasOwn` keeps inherited names
  // such as 'toString' from matching.
  const owner = features().find(({ notificationTexts = {} }) =>
    Object.hasOwn(notificationTexts, type),
  );
  const words = owner?.notificationTexts?.[type];
  if (words) return words(t, item);
  if (isFoodItem(item)) return { title: t('nav.food'), body: '' };
  return { title: ownWords(item.title) || t('inbox.genericTitle'), body: ownWords(item.body) };
}
