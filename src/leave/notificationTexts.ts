import type { Feature } from '../core/feature';
import { fieldOf } from '../core/notificationItem';

export const leaveNotificationTexts: Feature['notificationTexts'] = {
  leave_approval: (t, item) => ({
    title: t('inbox.leaveTitle'),
    body: t(bodyKey(fieldOf(item, 'stage')), {
      name: fieldOf(item, 'requesterName') || t('page.someone'),
    }),
  }),
  leave_punch_adjust: (t, { title, body }) => ({
    title: title || t('inbox.leavePunchAdjustTitle'),
    body: body || t('inbox.leavePunchAdjustBodyFallback'),
  }),
};

function bodyKey(stage: string) {
  if (stage === 'manager') return 'inbox.leaveManagerBody';
  return stage === 'hr' ? 'inbox.leaveHrBody' : 'inbox.leaveSuccessorBody';
}
