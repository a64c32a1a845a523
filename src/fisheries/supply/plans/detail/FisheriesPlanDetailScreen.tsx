import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../core/AppText';
import { F_ACCENT, FCard, FEmpty, FPill, FSection } from '../../../../core/cards';
import { useTranslation } from '../../../../core/i18n';
import { isSameId } from '../../../../core/idOf';
import { listOf } from '../../../../core/listOf';
import { LoadedScreen } from '../../../../core/LoadedScreen';
import type { ScreenProps } from '../../../../core/navigation/MainRoutes';
import { SideBySide } from '../../../../core/SideBySide';
import { spacing, typography } from '../../../../core/theme';
import { useLoad } from '../../../../core/useLoad';
import type { HarvestPlan } from '../../../../gateway/endpoints/fisheryRecords';
import { readFarm } from '../../../domain/farms';
import { sumTruckKg } from '../../../domain/trucks';
import { FisheriesKvGrid } from '../../../kit/FisheriesKvGrid';
import { planStatusPill } from '../../../kit/planStatus';
import { fmtD, inKilograms } from '../../../kit/units';
import { planOf } from '../planRecords';
import { PlanActions } from './PlanActions';
import { PlanProcessing } from './PlanProcessing';
import { TruckRow } from './TruckRow';

export function FisheriesPlanDetailScreen({
  navigation,
  route,
}: ScreenProps<'FisheriesPlanDetail'>) {
  const { t } = useTranslation();
  const { farmId, planId } = route.params;
  const loaded = useLoad(() => readFarm(farmId), { key: farmId });
  return (
    <LoadedScreen
      lead={{
        title: t('fisheries.plan.detailTitle'),
        subtitle: loaded.data?.name,
        icon: 'calendar-outline',
        accent: F_ACCENT,
        actionIcon: 'create-outline',
        actionVariant: 'outline',
        actionAccessibilityLabel: t('fisheries.plan.edit'),
        onActionPress: () => navigation.navigate('FisheriesPlanForm', { farmId, planId }),
      }}
      loaded={loaded}
      failed={t('fisheries.loadError')}
    >
      {(farm) => {
        const plan = planOf(farm, planId);
        if (!plan) return <FEmpty icon="calendar-outline" label={t('fisheries.plan.empty')} />;
        const trucks = listOf(plan.trucks);
        return (
          <View key={planId} style={styles.content}>
            <PlanFacts plan={plan} />
            <PlanActions farmId={farmId} plan={plan} loaded={loaded} />
            <View>
              <FSection compact icon="car-outline" title={t('fisheries.plan.trucks')} />
              <View style={styles.trucks}>
                {trucks.map((truck, truckIndex) => (
                  <TruckRow
                    // Its place is all that names it.
                    key={truckIndex}
                    truck={truck}
                    number={truckIndex + 1}
                    onPress={() =>
                      navigation.navigate('FisheriesPlanTruckDetail', {
                        farmId,
                        planId,
                        truckIndex,
                      })
                    }
                  />
                ))}
              </View>
              {trucks.length ? null : (
                <FEmpty icon="car-outline" label={t('fisheries.plan.trucks')} />
              )}
            </View>
            <PlanProcessing
              planId={planId}
              records={listOf(farm.processing).filter(({ planId: id }) => isSameId(id, planId))}
              loaded={loaded}
            />
          </View>
        );
      }}
    </LoadedScreen>
  );
}

function PlanFacts({ plan }: { plan: HarvestPlan }) {
  const { t } = useTranslation();
  const load = sumTruckKg(plan.trucks);
  return (
    <FCard style={styles.facts}>
      <SideBySide style={styles.head}>
        <AppText style={styles.date}>{fmtD(plan.plannedAt) ?? '—'}</AppText>
        <FPill {...planStatusPill(plan)} />
      </SideBySide>
      <FisheriesKvGrid
        items={[
          { label: t('fisheries.plan.factory'), value: plan.factory },
          { label: t('fisheries.plan.veinTeam'), value: plan.veinTeam },
          { label: t('fisheries.plan.inspector'), value: plan.inspectorName },
          { label: t('fisheries.plan.contractCode'), value: plan.contractCode },
          { label: t('fisheries.plan.feedCutoff'), value: fmtD(plan.feedCutoffAt) },
          {
            label: t('fisheries.plan.trucksLoadTotal'),
            value: load > 0 ? inKilograms(load) : undefined,
          },
          { label: t('fisheries.notes'), value: plan.notes, wide: true },
        ]}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.lg, paddingTop: spacing.md },
  trucks: { gap: spacing.sm },
  facts: { gap: spacing.md },
  head: { gap: spacing.sm },
  date: { ...typography.title3, flex: 1, fontWeight: '700' },
});
