import type { Feature } from '../core/feature';
import type { Translate } from '../core/i18n';
import { fieldOf } from '../core/notificationItem';
import type { UnifiedInboxItem } from '../gateway/endpoints/notifications';

export const projectNotificationTexts: Feature['notificationTexts'] = {
  due_reminder: (t, item) => ({
    title: t('projects.notificationDueTitle'),
    body: t('projects.notificationDueBodyCard', { card: cardOf(item) }),
  }),
  watch: (t, item) => ({
    title: t('projects.notificationWatchTitle'),
    body: t('projects.notificationWatchBody', {
      actor: actorOf(t, item),
      message: fieldOf(item, 'message') || '—',
      card: cardOf(item),
    }),
  }),
  assigned: (t, item) => ({
    title: t('projects.notificationAssignedTitle'),
    body: t('projects.notificationAssignedBody', { actor: actorOf(t, item), card: cardOf(item) }),
  }),
  mention: (t, item) => ({
    title: t('projects.notificationMentionTitle'),
    body: t('projects.notificationMentionBody', {
      actor: actorOf(t, item),
      card: cardOf(item),
      comment: fieldOf(item, 'commentSnippet') || '—',
    }),
  }),
  // The message is the whole body here; without one, the card's title has to do.
  automation: (t, item) => ({
    title: t('projects.notificationAutomationTitle'),
    body: fieldOf(item, 'message') || cardOf(item),
  }),
};

/**
 * These two are constants below their users, which works because the functions above run only
 * after the module has loaded.
 */
const cardOf = (item: UnifiedInboxItem) => fieldOf(item, 'cardTitle') || '—';
const actorOf = (t: Translate, item: UnifiedInboxItem) =>
  fieldOf(item, 'actorName') || t('page.someone');
