import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { formatDateTimeJalali } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { AdvanceRequest } from '../../gateway/endpoints/finance';
import { figure, statusLook } from './advance';

const SHOWN = 4;

interface RequesterHistoryProps {
  advance: AdvanceRequest;
  onOpenAll: () => void;
}

/** What else the requester has asked for, in short. */
export function RequesterHistory({ advance, onOpenAll }: RequesterHistoryProps) {
  const { t } = useTranslation();
  const { summary, advances } = advance.requesterHistory ?? {};
  if (!summary) return null;
  const { count, approved, rejected, pending, approvedAmount } = summary;
  return (
    <View style={styles.box}>
      <AppText style={styles.title}>{t('finance.requesterHistoryTitle')}</AppText>
      <AppText style={styles.text}>
        {t('finance.deskHistorySummary', {
          count,
          approved,
          rejected,
          pending,
          approvedAmount: figure(approvedAmount),
        })}
      </AppText>
      {listOf(advances)
        .slice(0, SHOWN)
        .map(({ _id, amount, status, createdAt }) => {
          const { label, color } = statusLook(status);
          return (
            <Row key={_id} style={styles.row}>
              <AppText style={styles.text}>{figure(amount)}</AppText>
              <AppText style={[styles.text, { color }]}>{t(label)}</AppText>
              <AppText style={styles.text}>{formatDateTimeJalali(createdAt)}</AppText>
            </Row>
          );
        })}
      <Button
        kind="plain"
        accent={colors.systemIndigo}
        label={t('finance.deskSeeFullHistory')}
        onPress={onOpenAll}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 4,
    padding: spacing.sm,
    paddingBottom: 0,
    borderRadius: 14,
    backgroundColor: colors.fill,
  },
  title: { ...typography.footnote, fontWeight: '700' },
  row: { flexWrap: 'wrap', columnGap: spacing.xs },
  text: { ...typography.caption1, color: colors.secondaryLabel },
});
