/*
 * Words the notifications for a received letter and for a copy, which differ in title but share
 * one body.
 */
import type { Feature } from '../core/feature';
import type { Translate } from '../core/i18n';
import { fieldOf } from '../core/notificationItem';
import type { UnifiedInboxItem } from '../gateway/endpoints/notifications';

export const letterNotificationTexts: Feature['notificationTexts'] = {
  letter: (t, item) => ({ title: t('inbox.letterTitle'), body: letterBody(t, item) }),
  letter_cc: (t, item) => ({ title: t('inbox.letterCcTitle'), body: letterBody(t, item) }),
};

/**
 * Missing and empty fields alike are replaced, so the sentence has no gap: 'someone' for the
 * sender, a dash for the subject.
 */
const letterBody = (t: Translate, item: UnifiedInboxItem) =>
  t('inbox.letterBody', {
    sender: fieldOf(item, 'senderName') || t('page.someone'),
    subject: fieldOf(item, 'subject') || '—',
  });
