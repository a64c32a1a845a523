import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { ActivityIndicator, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FEmpty } from '../../core/cards';
import { Composer } from '../../core/Composer';
import { failureText } from '../../core/failureText';
import { useTranslation } from '../../core/i18n';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { ownWords } from '../../core/ownWords';
import { ScreenLead } from '../../core/ScreenLead';
import { ScreenStickyHeader } from '../../core/ScreenScrollLayout';
import { SoftBanner } from '../../core/SoftBanner';
import { colors, spacing } from '../../core/theme';
import { unawaited } from '../../core/unawaited';
import { useLoad } from '../../core/useLoad';
import { usePoll } from '../../core/usePoll';
import { api } from '../../gateway/api';
import { useAuth } from '../../session/AuthProvider';
import { sessionUserId } from '../../session/sessionUser';
import { useRoomCall } from '../calls/useRoomCall';
import { memberNames, MessageList } from './MessageList';
import { typingLine, useChatTyping, useTypingPeers } from './typing';
import { useChatMessages } from './useChatMessages';
import { useSendMessage } from './useSendMessage';

const LONGEST_MESSAGE = 4000;
const RECORD_RETRY_MS = 8000;

/** A pressed notification may bring another conversation to this screen: it starts from nothing. */
export function ChatRoomScreen({ route }: ScreenProps<'ChatRoom'>) {
  const { conversationId, title } = route.params;
  return <ChatRoom key={conversationId} conversationId={conversationId} title={title} />;
}

function ChatRoom({ conversationId, title }: { conversationId: string; title?: string }) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const ownId = sessionUserId(useAuth().user);
  const record = useConversation(conversationId);
  const isGroup = Boolean(record?.isGroup) || record?.type === 'group';
  const room = useChatMessages(conversationId, isGroup);
  const { draft, setDraft, send, sending, failure } = useSendMessage(conversationId, room);
  useChatTyping(conversationId, draft);
  const typing = typingLine(useTypingPeers(conversationId), t);
  useReadMark(conversationId);

  const shownTitle = record?.displayTitle || record?.peerName || title || t('chat.title');
  const call = useRoomCall(conversationId, record, isGroup, shownTitle);
  const names = useMemo(
    () => (record && isGroup ? memberNames(record) : undefined),
    [record, isGroup],
  );
  const { key, keys, messages } = room;
  const hasNoKey = key === null;
  const subtitle = isGroup
    ? t('chat.groupSubtitle', { count: record?.memberCount ?? 0 })
    : t('chat.dmSubtitle');
  const error = failure ?? room.failure;
  const failed = hasNoKey ? 'chat.cryptoFailed' : failure ? 'chat.sendFailed' : 'common.error';

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <ScreenStickyHeader>
        <ScreenLead
          oneLine
          title={ownWords(shownTitle)}
          subtitle={hasNoKey ? t('chat.cryptoPending') : typing || subtitle}
          actionIcon="call-outline"
          actionVariant="outline"
          actionAccessibilityLabel={t('call.title')}
          onActionPress={call}
        />
      </ScreenStickyHeader>
      {error || hasNoKey ? (
        <View style={styles.notices}>
          {error ? (
            <SoftBanner
              urgent
              icon="alert-circle-outline"
              color={colors.systemRed}
              text={failureText(error, t(failed))}
            />
          ) : null}
          {hasNoKey && !error && record && !isGroup ? (
            <SoftBanner
              icon="person-outline"
              color={colors.systemOrange}
              text={t('chat.peerNeedsCryptoSetup')}
            />
          ) : null}
          {hasNoKey ? (
            <SoftBanner
              icon="key-outline"
              color={colors.systemOrange}
              text={t('chat.cryptoPendingHint')}
            />
          ) : null}
        </View>
      ) : null}
      <View style={styles.body}>
        {keys && messages?.length ? (
          <MessageList messages={messages} messageKeys={keys} ownId={ownId} names={names} />
        ) : null}
        {messages?.length === 0 ? (
          <FEmpty
            icon="chatbubble-ellipses-outline"
            accent={colors.systemGreen}
            label={t('chat.roomEmptyTitle')}
            hint={t('chat.roomEmptySubtitle')}
          />
        ) : null}
        {!hasNoKey && !messages && !error ? (
          <ActivityIndicator
            size="large"
            color={colors.systemGreen}
            accessibilityLabel={t('common.loading')}
            style={styles.waiting}
          />
        ) : null}
      </View>
      <View style={[styles.composer, { paddingBottom: bottom + spacing.xs }]}>
        <Composer
          draft={draft}
          onChange={setDraft}
          onSend={() => void send()}
          sending={sending}
          ready={Boolean(key)}
          maxLength={LONGEST_MESSAGE}
          placeholder={t(hasNoKey ? 'chat.cryptoPending' : 'chat.messagePlaceholder')}
        />
      </View>
    </KeyboardAvoidingView>
  );
}

/** Asked for again until it comes: without it a group looks like a chat of two. */
function useConversation(conversationId: string) {
  const { data, recheck } = useLoad(() => api.messagingGetConversation(conversationId));
  usePoll(recheck, RECORD_RETRY_MS, { enabled: !data });
  return data?.data;
}

/** At the end of a visit too, for what came meanwhile. */
function useReadMark(conversationId: string) {
  useFocusEffect(
    useCallback(() => {
      const markRead = () => unawaited(() => api.messagingMarkRead(conversationId));
      markRead();
      return markRead;
    }, [conversationId]),
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  notices: { gap: spacing.xs, paddingTop: spacing.sm, paddingHorizontal: spacing.md },
  body: { flex: 1 },
  waiting: { padding: spacing.xl },
  composer: { paddingHorizontal: spacing.md, paddingTop: spacing.xs },
});
