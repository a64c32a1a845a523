import { StyleSheet, View } from 'react-native';
import { formatNumber } from '../../core/amounts';
import { AppText } from '../../core/AppText';
import { FCard, FSection } from '../../core/cards';
import { Fact } from '../../core/Fact';
import { useTranslation } from '../../core/i18n';
import { colors, spacing, typography } from '../../core/theme';
import type { MissionAccountingLedger } from '../../gateway/endpoints/missionAccounting';
import { balanceColor, balanceLabel, directionOf, isInDebt, netBalanceLabel } from './ledger';

/** What an account comes to; dashes stand for sums that couldn't be read. */
export function AccountSummary({ ledger }: { ledger: MissionAccountingLedger | undefined }) {
  const words = useTranslation();
  const { t, i18n } = words;
  const { priorBalance: prior, totals } = ledger ?? {};
  const { entitledAmount, paidAmount, employeeOwes, netBalance } = totals ?? {};
  const amount = (value: number | undefined) => formatNumber(value, i18n.language);
  return (
    <>
      {prior ? (
        <FCard>
          <FSection
            compact
            title={t('missionAccounting.priorTitle')}
            hint={t('missionAccounting.priorLead')}
            style={styles.priorTitle}
          />
          <AppText style={[styles.balance, { color: balanceColor(prior.direction) }]}>
            {prior.direction === 'even'
              ? t('missionAccounting.priorSettled')
              : balanceLabel(words, prior.direction, prior.balanceToman)}
          </AppText>
        </FCard>
      ) : null}
      <FCard style={styles.sums}>
        <Fact label={t('missionAccounting.totalEntitled')} value={amount(entitledAmount)} />
        <Fact label={t('missionAccounting.totalPaid')} value={amount(paidAmount)} />
        <Fact
          label={t('missionAccounting.employeeOwesLabel')}
          value={amount(employeeOwes)}
          color={isInDebt(employeeOwes) ? colors.systemRed : undefined}
        />
        <View style={styles.net}>
          <AppText style={styles.netLabel}>{t('missionAccounting.netBalance')}</AppText>
          <AppText style={[styles.balance, { color: balanceColor(directionOf(netBalance ?? 0)) }]}>
            {netBalanceLabel(words, netBalance)}
          </AppText>
        </View>
      </FCard>
    </>
  );
}

const styles = StyleSheet.create({
  priorTitle: { marginBottom: spacing.xs },
  balance: { ...typography.headline, fontWeight: '800' },
  sums: { gap: 4 },
  net: {
    marginTop: spacing.xs,
    paddingTop: spacing.xs,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  netLabel: { ...typography.footnote, color: colors.secondaryLabel },
});
