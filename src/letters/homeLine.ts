import { AppEvent } from '../core/events';
import type { HomeLine, HomeRead, Known } from '../core/homeLine';
import { colors } from '../core/theme';
import { api } from '../gateway/api';
import type { UnreadCounts } from '../gateway/endpoints/correspondence';

const unreadLetters: HomeRead<UnreadCounts> = {
  load: async () => (await api.getCorrespondenceUnreadCounts()).data ?? {},
  events: [AppEvent.CORRESPONDENCE],
};

function countUnread(known: Known): number | undefined {
  const letters = known(unreadLetters);
  return letters && (Number(letters.inbox) || 0) + (Number(letters.cc) || 0);
}

export const lettersLine: HomeLine = {
  tile: 'Correspondence',
  reads: [unreadLetters],
  text: (known, { t }) => {
    const n = countUnread(known);
    return n && t('home.live.correspondenceUnread', { n });
  },
  today: {
    icon: 'mail-unread-outline',
    color: colors.systemTeal,
    text: (known, { t }) => {
      const n = countUnread(known);
      return n && t('home.today.letters', { n });
    },
  },
};
