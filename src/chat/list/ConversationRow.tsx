import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { CountBadge } from '../../core/CountBadge';
import { useTranslation } from '../../core/i18n';
import { navigateAppScreen } from '../../core/navigation/navigateAppScreen';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { ownWords } from '../../core/ownWords';
import { PressCard } from '../../core/PressCard';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { ChatAvatar } from '../ChatAvatar';
import { formatChatTime, previewLabel } from './labels';
import type { ListedConversation } from './previews';

interface ConversationRowProps {
  conversation: ListedConversation;
  preview: string;
}

export const ConversationRow = memo(function ConversationRow({
  conversation: { id, isGroup, memberCount, unreadCount = 0, lastMessageAt, ...titles },
  preview,
}: ConversationRowProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const title = titles.displayTitle || titles.peerName || titles.title || t('chat.someone');
  const text = previewLabel(preview, t);
  const time = formatChatTime(lastMessageAt, t);
  return (
    <PressCard
      label={`${title}, ${text}`}
      onPress={() => navigateAppScreen(navigation, 'ChatRoom', { conversationId: id, title })}
      style={styles.card}
    >
      <Row style={styles.row}>
        <ChatAvatar label={title} isGroup={isGroup} />
        <View style={styles.texts}>
          <Row style={styles.line}>
            <AppText numberOfLines={1} style={styles.title}>
              {ownWords(title)}
            </AppText>
            {time ? <AppText style={styles.small}>{time}</AppText> : null}
          </Row>
          <Row style={styles.line}>
            <AppText numberOfLines={1} style={styles.preview}>
              {ownWords(text)}
            </AppText>
            {isGroup && memberCount ? (
              <AppText style={styles.small}>
                {t('chat.memberCount', { count: memberCount })}
              </AppText>
            ) : null}
            <CountBadge count={unreadCount} />
          </Row>
        </View>
      </Row>
    </PressCard>
  );
});

const styles = StyleSheet.create({
  card: { padding: spacing.sm, borderRadius: 18 },
  row: { gap: spacing.sm },
  texts: { flex: 1, gap: 2 },
  line: { gap: spacing.xs },
  title: { ...typography.callout, flex: 1, fontWeight: '600' },
  preview: { ...typography.footnote, flex: 1, color: colors.secondaryLabel },
  small: { ...typography.caption1, color: colors.tertiaryLabel },
});
