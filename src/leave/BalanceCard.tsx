import { StyleSheet } from 'react-native';
import { AppText } from '../core/AppText';
import { FCard } from '../core/cards';
import { useTranslation } from '../core/i18n';
import { listOf } from '../core/listOf';
import { Row } from '../core/Row';
import { colors, spacing, typography } from '../core/theme';
import type { LeaveMonth, LeaveQuotaMonthly } from '../gateway/endpoints/leave';
import { formatQuotaBalance } from './quota';

const DAYS_PER_MONTH = 4;
/** Of a month for which none is set. */
export const USUAL_QUOTA: LeaveQuotaMonthly = { daysPerMonth: DAYS_PER_MONTH, daysUsedInMonth: 0 };

/** What is left of the month's leave, where it comes from, and how it was in earlier months. */
export function BalanceCard({ quota }: { quota: LeaveQuotaMonthly }) {
  const { t, i18n } = useTranslation();
  const months = listOf(quota.monthHistory);
  return (
    <FCard style={styles.card}>
      <AppText style={styles.caption}>{t('leave.monthRemainingTitle')}</AppText>
      <AppText
        style={[styles.balance, isOverdrawn(quota.daysRemainingInMonth) && styles.overdrawn]}
      >
        {formatQuotaBalance(quota, i18n.language)}
      </AppText>
      <Parts quota={quota} />
      <AppText style={styles.detail}>
        {[
          t('leave.usedMeta', { balance: formatQuotaBalance(quota, i18n.language, 'used') }),
          t('leave.capMeta', { days: quota.daysPerMonth ?? DAYS_PER_MONTH }),
        ].join('  ·  ')}
      </AppText>
      {months.length > 0 ? (
        <AppText accessibilityRole="header" style={styles.historyTitle}>
          {t('leave.monthHistoryTitle')}
        </AppText>
      ) : null}
      {months.map((month) => (
        <Month key={month.key} month={month} />
      ))}
    </FCard>
  );
}

const isOverdrawn = (days: number | null | undefined) => Number(days) < 0;

/** Of this month and of earlier ones, where the gateway tells them apart. */
function Parts({ quota }: { quota: LeaveQuotaMonthly }) {
  const { t, i18n } = useTranslation();
  const { remainingThisMonthDays, remainingCarryDays } = quota;
  const isKnown =
    quota.thisMonthLabelFa ||
    quota.carryLabelFa ||
    (remainingThisMonthDays ?? remainingCarryDays) != null;
  if (!isKnown) return null;
  const isEnglish = i18n.language === 'en';
  const balance = (label: string | undefined, days: number | null | undefined) => ({
    balance: label || formatQuotaBalance({ daysRemainingInMonth: days }, i18n.language),
  });
  const thisMonth = isEnglish ? quota.thisMonthLabelEn : quota.thisMonthLabelFa;
  const carry = isEnglish ? quota.carryLabelEn : quota.carryLabelFa;
  return (
    <>
      <AppText style={[styles.part, isOverdrawn(remainingThisMonthDays) && styles.overdrawn]}>
        {t('leave.thisMonthBalance', balance(thisMonth, remainingThisMonthDays))}
      </AppText>
      <AppText style={[styles.part, isOverdrawn(remainingCarryDays) && styles.overdrawn]}>
        {t('leave.priorMonthsBalance', balance(carry, remainingCarryDays))}
      </AppText>
    </>
  );
}

function Month({ month }: { month: LeaveMonth }) {
  const { i18n } = useTranslation();
  const isEnglish = i18n.language === 'en';
  const days = month.remainingThisMonthDays ?? month.remainingDays;
  return (
    <Row style={styles.month}>
      <AppText style={styles.monthName}>{(isEnglish && month.labelEn) || month.labelFa}</AppText>
      <AppText style={[styles.monthBalance, isOverdrawn(days) && styles.overdrawn]}>
        {(isEnglish && month.remainingLabelEn) || month.remainingLabelFa}
      </AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  caption: { ...typography.footnote, color: colors.secondaryLabel },
  balance: { ...typography.title1, fontWeight: '800' },
  overdrawn: { color: colors.systemRed },
  part: typography.subhead,
  detail: { ...typography.footnote, color: colors.secondaryLabel },
  historyTitle: { ...typography.subhead, marginTop: spacing.xs, fontWeight: '700' },
  month: { justifyContent: 'space-between', gap: spacing.sm },
  monthName: { ...typography.footnote, flex: 1, color: colors.secondaryLabel },
  monthBalance: { ...typography.footnote, fontWeight: '700' },
});
