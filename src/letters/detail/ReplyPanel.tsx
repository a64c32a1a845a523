import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FSection } from '../../core/cards';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { Reply } from './useReply';

export function ReplyPanel({ reply }: { reply: Reply }) {
  const { t } = useTranslation();
  const { preparing, sending } = reply;
  return (
    <FCard style={styles.card}>
      <FSection
        compact
        icon="arrow-undo-outline"
        accent={colors.systemTeal}
        title={t('correspondence.replyCompose')}
        hint={t('correspondence.replyComposeLead')}
        style={styles.head}
      />
      {preparing ? (
        <Row style={styles.preparing}>
          <ActivityIndicator color={colors.systemTeal} />
          <AppText style={styles.hint}>{t('correspondence.preparingReply')}</AppText>
        </Row>
      ) : (
        <FormField
          multiline
          autoFocus
          hideLabel
          label={t('correspondence.replyCompose')}
          placeholder={t('correspondence.bodyPlaceholder')}
          disabled={sending}
          {...reply.body}
          // It opens below what a small screen shows.
          reveal={reply.body.reveal ?? 0}
        />
      )}
      <Row style={styles.buttons}>
        <Button
          kind="plain"
          label={t('common.cancel')}
          disabled={preparing || sending}
          onPress={reply.close}
        />
        <View style={styles.send}>
          <Button
            accent={colors.systemTeal}
            label={t('correspondence.send')}
            busy={sending}
            disabled={preparing}
            onPress={() => void reply.send()}
          />
        </View>
      </Row>
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { marginBottom: 0 },
  preparing: { minHeight: 148, justifyContent: 'center', gap: spacing.xs },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  buttons: { gap: spacing.xs },
  send: { flex: 1 },
});
