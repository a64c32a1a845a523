import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard, FSection } from '../../core/cards';
import { Fact } from '../../core/Fact';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedScreen } from '../../core/LoadedScreen';
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import { colors, spacing, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import { isSameId } from '../../core/idOf';
import { api } from '../../gateway/api';
import type { RequesterAdvanceHistory } from '../../gateway/endpoints/finance';
import { recordOf } from '../../gateway/failures';
import { figure, toman } from './advance';
import { AdvanceCard } from './AdvanceCard';
import { Figures } from './Figures';

/** All that one employee has asked for, for those who decide. */
export function FinanceApproverPersonScreen({ route }: ScreenProps<'FinanceApproverPerson'>) {
  const { userId, userName, highlightId } = route.params;
  const { t } = useTranslation();
  const history = useLoad(
    async () => {
      if (!userId) throw new Error(t('finance.loadError'));
      return recordOf(api.getRequesterFinanceHistory(userId));
    },
    { key: userId, once: true },
  );
  return (
    <LoadedScreen
      lead={{
        title: history.data?.user?.name || userName || '—',
        subtitle: t('finance.deskPersonSubtitle'),
        icon: 'person-outline',
        accent: colors.systemIndigo,
      }}
      loaded={history}
      failed={t('finance.loadError')}
    >
      {({ summary, advances }) => (
        <View style={styles.content}>
          <SummaryCard {...summary} />
          <FSection compact title={t('finance.deskAllAdvances')} style={styles.section} />
          {listOf(advances).map((advance) => (
            <AdvanceCard
              key={advance._id}
              advance={advance}
              accent={isSameId(advance._id, highlightId) ? colors.systemIndigo : undefined}
            />
          ))}
          {listOf(advances).length === 0 ? (
            <AppText style={styles.empty}>{t('finance.empty')}</AppText>
          ) : null}
        </View>
      )}
    </LoadedScreen>
  );
}

function SummaryCard(summary: NonNullable<RequesterAdvanceHistory['summary']>) {
  const { t } = useTranslation();
  const { count, approved, pending, rejected, approvedAmount, pendingAmount } = summary;
  return (
    <FCard style={styles.summary}>
      <FSection compact title={t('finance.deskReportTitle')} />
      <Figures
        figures={[
          { label: t('finance.deskMetricTotal'), value: figure(count) },
          {
            label: t('finance.statusApproved'),
            value: figure(approved),
            color: colors.systemGreen,
          },
          {
            label: t('finance.filterPendingAll'),
            value: figure(pending),
            color: colors.systemOrange,
          },
          { label: t('finance.statusRejected'), value: figure(rejected), color: colors.systemRed },
        ]}
      />
      <Fact
        label={t('finance.deskApprovedAmount')}
        value={toman(approvedAmount, t)}
        color={colors.systemGreen}
      />
      <Fact
        label={t('finance.deskPendingAmount')}
        value={toman(pendingAmount, t)}
        color={colors.systemOrange}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm, paddingTop: spacing.md },
  summary: { gap: spacing.xs },
  section: { marginTop: spacing.xs, marginBottom: 0 },
  empty: { ...typography.subhead, color: colors.secondaryLabel },
});
