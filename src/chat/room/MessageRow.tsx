import { memo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { formatTimeTehranShort } from '../../core/dates';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { ownText } from '../../core/ownText';
import { ownWords } from '../../core/ownWords';
import { colors, spacing, tinted, typography } from '../../core/theme';
import type { ChatMessage } from '../../gateway/endpoints/messaging';
import type { ConversationKeys } from '../encryption/envelope';
import { openMessage, type OpenedMessage } from './openMessage';

const YOU = ['شما', 'You'] as const;

interface MessageRowProps {
  message: ChatMessage;
  messageKeys: ConversationKeys;
  isOwn: boolean;
  /** Shown above the text, where several people write. */
  sender?: string;
}

export const MessageRow = memo(function MessageRow({
  message,
  messageKeys,
  isOwn,
  sender,
}: MessageRowProps) {
  const { t } = useTranslation();
  const { isRtl } = useNavigationDirection();
  const opened = openMessage(message, messageKeys);
  if (message.type === 'system') {
    return <AppText style={styles.system}>{typeof opened === 'object' ? opened.text : ''}</AppText>;
  }
  const writer = isOwn ? ownText(YOU) : message.senderName || t('chat.someone');
  const side = isOwn === isRtl ? 'flex-start' : 'flex-end';
  return (
    <View style={[styles.bubble, { alignSelf: side }, isOwn && tinted(colors.systemGreen)]}>
      {sender ? <AppText style={styles.sender}>{ownWords(sender)}</AppText> : null}
      <MessageText opened={opened} writer={sender ? undefined : writer} />
      <AppText style={styles.time}>{formatTimeTehranShort(message.createdAt)}</AppText>
    </View>
  );
});

/** The writer is for the screen reader, where only the bubble's side and colour tell who it was. */
function MessageText({ opened, writer }: { opened: OpenedMessage; writer?: string }) {
  const { t } = useTranslation();
  if (opened === 'pending') return <ActivityIndicator size="small" color={colors.systemGreen} />;
  const failed = opened === 'failed';
  const text = failed ? t('chat.decryptFailed') : opened.text;
  return (
    <AppText
      accessibilityLabel={writer && `${writer}: ${text}`}
      style={failed ? styles.failed : styles.text}
    >
      {ownWords(text)}
    </AppText>
  );
}

const styles = StyleSheet.create({
  system: {
    ...typography.caption1,
    padding: spacing.xs,
    color: colors.tertiaryLabel,
    textAlign: 'center',
  },
  bubble: {
    maxWidth: '82%',
    marginVertical: 3,
    paddingHorizontal: 14,
    paddingVertical: spacing.xs,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  sender: { ...typography.caption1, fontWeight: '700', color: colors.systemBlue },
  text: typography.callout,
  failed: { ...typography.footnote, fontStyle: 'italic', color: colors.systemRed },
  time: { ...typography.caption2, color: colors.tertiaryLabel },
});
