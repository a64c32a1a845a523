import { ActivityIndicator } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { ListScreen } from '../../core/ListScreen';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { SearchField } from '../../core/SearchField';
import { colors } from '../../core/theme';
import { retryTransient } from '../../core/retry';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import { currentSession } from '../../gateway/currentSession';
import { fullAnswer } from '../../gateway/failures';
import { Icon } from '../../platform/Icon';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { ensureChatIdentity } from '../encryption/identity';
import { ColleagueRow } from './ColleagueRow';
import { colleagueLabel, useCompanyColleagues, type FoundColleague } from './useCompanyColleagues';

export function NewChatScreen() {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const { query, setQuery, found } = useCompanyColleagues();
  const { openingId, openChat } = useOpenChat();
  return (
    <ListScreen
      lead={{
        title: t('chat.newChat'),
        subtitle: t('chat.newChatSubtitle'),
        icon: 'create-outline',
      }}
      fixed={
        <SearchField value={query} onChange={setQuery} placeholder={t('chat.searchColleagues')} />
      }
      list={found}
      keyOf={({ userId }) => userId}
      row={(colleague) => (
        <ColleagueRow
          name={colleagueLabel(colleague)}
          detail={colleague.phone}
          press={{
            ...buttonA11y(colleagueLabel(colleague), { disabled: openingId !== undefined }),
            disabled: openingId !== undefined,
            onPress: () => void openChat(colleague),
          }}
          end={
            openingId === colleague.userId ? (
              <ActivityIndicator size="small" color={colors.systemGreen} />
            ) : (
              <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
            )
          }
        />
      )}
      empty={{ label: t('chat.noColleaguesTitle'), hint: t('chat.noColleagues') }}
    />
  );
}

/** Opens one conversation at a time. */
function useOpenChat() {
  const { replaceWith } = useLeaveScreen();
  const { busyKey: openingId, send } = useSend();

  const openChat = (colleague: FoundColleague) => {
    const { userId } = colleague;
    return send(
      async () => {
        const session = currentSession();
        await ensureChatIdentity();
        session.assertMine();
        // Asked once more, the gateway gives the conversation that it has begun.
        const { data } = await retryTransient(
          () => fullAnswer(api.messagingCreateConversation({ type: 'dm', memberIds: [userId] })),
          { attempts: 2 },
        );
        if (!data?.id) throw new WordlessFailure();
        const title = data.displayTitle || data.peerName || colleagueLabel(colleague);
        replaceWith('ChatRoom', { conversationId: String(data.id), title });
      },
      { key: userId },
    );
  };
  return { openingId, openChat };
}
