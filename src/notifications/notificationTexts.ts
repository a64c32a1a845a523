import type { TextKey, Translate } from '../core/i18n';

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

interface NotificationText {
  title: string;
  body: string;
}

const PROJECT_TYPES = new Set(['due_reminder', 'watch', 'assigned', 'mention', 'automation']);

export const isFoodItem = ({ type = '' }: UnifiedInboxItem) => type.startsWith('food_');
export const isProjectItem = ({ type = '' }: UnifiedInboxItem) => PROJECT_TYPES.has(type);

/** A field of an item's data as text, empty when the server gave none. */
export function fieldOf({ data }: UnifiedInboxItem, name: string): string {
  const value = data?.[name];
  return value === undefined || value === null ? '' : String(value);
}

export function unifiedInboxText(t: Translate, item: UnifiedInboxItem): NotificationText {
  if (isFoodItem(item)) return foodNotificationText(t, item);
  if (isProjectItem(item)) return pmNotificationText(t, item);
  const someone = (name: string) => fieldOf(item, name) || t('page.someone');
  const letter = () => ({
    sender: someone('senderName'),
    subject: fieldOf(item, 'subject') || '—',
  });
  switch (item.type) {
    case 'page':
      return {
        title: t('page.notificationTitle'),
        body: t('page.notificationBody', { name: someone('fromName') }),
      };
    case 'letter':
      return { title: t('inbox.letterTitle'), body: t('inbox.letterBody', letter()) };
    case 'letter_cc':
      return { title: t('inbox.letterCcTitle'), body: t('inbox.letterBody', letter()) };
    case 'leave_approval':
      return {
        title: t('inbox.leaveTitle'),
        body: t(leaveBodyKey(fieldOf(item, 'stage')), { name: someone('requesterName') }),
      };
    case 'leave_punch_adjust':
      return {
        title: item.title || t('inbox.leavePunchAdjustTitle'),
        body: item.body || t('inbox.leavePunchAdjustBodyFallback'),
      };
    default:
      return { title: item.title || t('inbox.genericTitle'), body: item.body || '' };
  }
}

function leaveBodyKey(stage: string): TextKey {
  if (stage === 'manager') return 'inbox.leaveManagerBody';
  return stage === 'hr' ? 'inbox.leaveHrBody' : 'inbox.leaveSuccessorBody';
}

export function foodNotificationText(t: Translate, item: UnifiedInboxItem): NotificationText {
  const date = fieldOf(item, 'dateKey');
  const restaurant = fieldOf(item, 'restaurantName');
  switch (item.type) {
    case 'food_restaurant_changed':
      return {
        title: t('food.notificationRestaurantChangedTitle'),
        body: t('food.notificationRestaurantChangedBody', { date }),
      };
    case 'food_arrived':
      return {
        title: t('food.notificationArrivedTitle'),
        body: t('food.notificationArrivedBody', { restaurant, date }),
      };
    case 'food_list_ready':
      return {
        title: t('food.notificationListReadyTitle'),
        body: t('food.notificationListReadyBody', { date }),
      };
    case 'food_order_cancelled_restaurant':
      return {
        title: t('food.notificationCancelledRestaurantTitle'),
        body: t('food.notificationCancelledRestaurantBody', { restaurant, date }),
      };
    case 'food_order_cancelled_item':
      return {
        title: t('food.notificationCancelledItemTitle'),
        body: t('food.notificationCancelledItemBody', {
          item: fieldOf(item, 'foodName') || fieldOf(item, 'drinkName'),
          restaurant,
          date,
        }),
      };
    default:
      return { title: t('nav.food'), body: '' };
  }
}

export function pmNotificationText(t: Translate, item: UnifiedInboxItem): NotificationText {
  const actor = fieldOf(item, 'actorName') || t('page.someone');
  const card = fieldOf(item, 'cardTitle') || '—';
  const message = fieldOf(item, 'message');
  switch (item.type) {
    case 'due_reminder':
      return {
        title: t('projects.notificationDueTitle'),
        body: t('projects.notificationDueBodyCard', { card }),
      };
    case 'watch':
      return {
        title: t('projects.notificationWatchTitle'),
        body: t('projects.notificationWatchBody', { actor, message: message || '—', card }),
      };
    case 'assigned':
      return {
        title: t('projects.notificationAssignedTitle'),
        body: t('projects.notificationAssignedBody', { actor, card }),
      };
    case 'mention':
      return {
        title: t('projects.notificationMentionTitle'),
        body: t('projects.notificationMentionBody', {
          actor,
          card,
          comment: fieldOf(item, 'commentSnippet') || '—',
        }),
      };
    case 'automation':
      return { title: t('projects.notificationAutomationTitle'), body: message || card };
    default:
      return { title: t('nav.projects'), body: '' };
  }
}
