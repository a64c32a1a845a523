import { StyleSheet, View } from 'react-native';
import { F_ACCENT, FEmpty, FSection, FStat } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { LoadedPart, pullToRefresh } from '../../../core/LoadedPart';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { CardPair } from '../../../core/PathCard';
import { refreshWith } from '../../../core/refreshWith';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing } from '../../../core/theme';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import { recordOf } from '../../../gateway/failures';
import type { FactoryDay, UpcomingPlan } from '../../../gateway/endpoints/fisheryRecords';
import { rounded } from '../../domain/numbers';
import { fmtD } from '../../kit/units';
import { FARM_FIGURES, useDashboard } from '../hub/dashboard';
import { CompactRow } from './CompactRow';

/** How the fisheries stand, the harvests to come and what the factories do this week. */
export function FisheriesReportsScreen({ navigation }: ScreenProps<'FisheriesReports'>) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  const dashboard = useDashboard();
  const week = useLoad(readWeek, { once: true });
  const failed = t('fisheries.loadError');
  const openFarm = (farmId: string) => navigation.navigate('FisheriesFarm', { farmId });

  return (
    <ScreenScrollLayout
      lead={{
        title: t('fisheries.hub.reports'),
        subtitle: t('fisheries.hub.reportsSub'),
        icon: 'bar-chart-outline',
        accent: F_ACCENT,
      }}
      contentContainerStyle={contentPadding}
      refreshControl={pullToRefresh(
        {
          refreshing: dashboard.refreshing || week.refreshing,
          refresh: async () => void (await Promise.all([dashboard.refresh(), week.refresh()])),
        },
        F_ACCENT,
      )}
    >
      <FSection
        icon="stats-chart-outline"
        title={t('fisheries.dash.title')}
        hint={t('fisheries.dash.catchReadyHint')}
      />
      <View style={styles.rows}>
        {[FARM_FIGURES.slice(0, 2), FARM_FIGURES.slice(2)].map((pair, index) => (
          <CardPair key={index}>
            {pair.map(({ icon, label, value, urgent }) => {
              // 0 would be an all-clear that nobody has given.
              const count = dashboard.data ? (value(dashboard.data) ?? 0) : '—';
              return (
                <FStat
                  key={label}
                  icon={icon}
                  label={t(label)}
                  value={count}
                  danger={urgent && Number(count) > 0}
                />
              );
            })}
          </CardPair>
        ))}
      </View>

      <FSection icon="calendar-outline" title={t('fisheries.dash.upcoming')} />
      <LoadedPart loaded={refreshWith(dashboard, week)} accent={F_ACCENT} failed={failed}>
        {({ upcomingPlans }) =>
          listOf(upcomingPlans).length > 0 ? (
            <View style={styles.rows}>
              {listOf(upcomingPlans).map((plan) => (
                <PlanRow key={plan._id} plan={plan} onOpen={openFarm} />
              ))}
            </View>
          ) : (
            <FEmpty icon="calendar-outline" label={t('fisheries.ui.emptyUpcoming')} />
          )
        }
      </LoadedPart>

      <FSection icon="business-outline" title={t('fisheries.dash.factoryWeek')} />
      <LoadedPart loaded={refreshWith(week, dashboard)} accent={F_ACCENT} failed={failed}>
        {({ days }) => {
          const rows = listOf(days).flatMap(({ date, factories }) =>
            listOf(factories).map((entry) => (
              <FactoryRow key={`${date} ${entry.factory}`} date={date} entry={entry} />
            )),
          );
          return rows.length > 0 ? (
            <View style={styles.rows}>{rows}</View>
          ) : (
            <FEmpty icon="business-outline" label={t('fisheries.ui.emptyWeek')} />
          );
        }}
      </LoadedPart>
    </ScreenScrollLayout>
  );
}

const readWeek = () => recordOf(api.getFisheriesFactoryWeek());

function PlanRow({ plan, onOpen }: { plan: UpcomingPlan; onOpen: (farmId: string) => void }) {
  const { t, i18n } = useTranslation();
  const { farmId, farm, status, feedCutoffNotifiedAt: isNotified } = plan;
  return (
    <CompactRow
      icon="calendar-outline"
      title={farm?.name || t('fisheries.dash.unnamedFarm')}
      pill={status && i18n.tValue('fisheries.plan.status.', status, status)}
      pillColor={isNotified ? F_ACCENT : colors.systemOrange}
      details={joinFacts(
        fmtD(plan.plannedAt) ?? '',
        ownWords(plan.factory) || t('fisheries.dash.noFactory'),
        ownWords([farm?.city, farm?.province].filter(Boolean).join(' / ')),
        isNotified ? t('fisheries.plan.cutoffNotified') : t('fisheries.dash.cutoffPending'),
      )}
      onPress={farmId ? () => onOpen(farmId) : undefined}
    />
  );
}

function FactoryRow({ date, entry }: { date: string; entry: FactoryDay }) {
  const { t } = useTranslation();
  const plans = listOf(entry.plans);
  const overdue = plans.some((plan) => plan.overdue) && t('fisheries.dash.overdue');
  const weight = (kilograms: number | undefined, label: string) =>
    typeof kilograms === 'number' && `${rounded(kilograms, 2)}\u00A0${label}`;
  return (
    <CompactRow
      icon="business-outline"
      title={
        !entry.factory || entry.factory === 'unknown'
          ? t('fisheries.dash.noFactory')
          : entry.factory
      }
      pill={overdue || undefined}
      pillColor={colors.systemOrange}
      details={joinFacts(
        fmtD(date) ?? '',
        weight(entry.inputKg, t('fisheries.plan.inputKg')),
        weight(entry.netKg, t('fisheries.plan.netKg')),
        plans.length > 0 && `${plans.length}\u00A0${t('fisheries.plan.tab')}`,
        overdue,
      )}
    />
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing.xs },
});
