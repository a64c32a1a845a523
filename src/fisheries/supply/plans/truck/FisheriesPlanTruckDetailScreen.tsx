/*
 * Shows one truck of a harvest plan, with its facts, its loads and a button that sends it to
 * processing. The farm is loaded by its id, the plan is found within it, and the truck is taken by
 * its position in the plan. Factories are loaded separately to put a name to the truck's factory
 * id. The same loaded farm is handed to `useSendTruck`, which does the sending and supplies the
 * busy state of the button.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../core/AppText';
import { Button } from '../../../../core/Button';
import { F_ACCENT, FCard, FEmpty, FPill } from '../../../../core/cards';
import { useTranslation } from '../../../../core/i18n';
import { isSameId } from '../../../../core/idOf';
import { joinFacts } from '../../../../core/joinFacts';
import { listOf } from '../../../../core/listOf';
import { LoadedScreen } from '../../../../core/LoadedScreen';
import type { ScreenProps } from '../../../../core/navigation/MainRoutes';
import { ownWords } from '../../../../core/ownWords';
import { Row } from '../../../../core/Row';
import { colors, spacing, typography } from '../../../../core/theme';
import { useAllLoaded } from '../../../../core/useAllLoaded';
import { useLoad } from '../../../../core/useLoad';
import type { PlanTruck } from '../../../../gateway/endpoints/fisheryRecords';
import { readFarm } from '../../../domain/farms';
import { shownPlate } from '../../../domain/plates';
import { wasSent } from '../../../domain/trucks';
import { FisheriesKvGrid } from '../../../kit/FisheriesKvGrid';
import { formatTruckLoadKg } from '../../../kit/units';
import { planOf } from '../planRecords';
import { useFactories } from '../useFactories';
import { LoadTable } from './LoadTable';
import { useSendTruck } from './useSendTruck';

export function FisheriesPlanTruckDetailScreen({
  navigation,
  route,
}: ScreenProps<'FisheriesPlanTruckDetail'>) {
  const { t } = useTranslation();
  const { farmId, planId } = route.params;
  // The parameter may be a text: `2` becomes 2 and is titled as truck 3. What is missing or no
  // number falls back to 0, the first truck.
  const truckIndex = Number(route.params.truckIndex) || 0;
  const loaded = useLoad(() => readFarm(farmId), { key: farmId });
  const factories = useFactories();
  const ready = useAllLoaded([loaded], [factories]);
  const { busy, ask } = useSendTruck(loaded);
  const truckName = t('fisheries.plan.truckN', { n: truckIndex + 1 });
  // Plan and truck are looked up anew on each render, so they follow the loaded farm. Either can
  // be undefined: before loading, or when the id or position is not found.
  const plan = planOf(loaded.data, planId);
  const truck = listOf(plan?.trucks)[truckIndex];
  // Stays undefined while the factories are not there; the names stored on the truck itself then
  // take over, `destination` before `factory`.
  const factory = factories.data?.find(({ _id }) => isSameId(_id, truck?.processingFactoryId));

  // The data passed on stays empty until the farm is there, whatever `ready` holds, since the
  // content below is read from the farm.
  return (
    <LoadedScreen
      lead={{
        title: t('fisheries.plan.truckDetailTitle'),
        subtitle: joinFacts(loaded.data?.name && ownWords(loaded.data.name), truckName),
        icon: 'car-outline',
        accent: F_ACCENT,
        actionIcon: 'create-outline',
        actionVariant: 'outline',
        actionAccessibilityLabel: t('fisheries.plan.edit'),
        // The form opens for the whole plan; the truck's position is not passed on.
        onActionPress: () => navigation.navigate('FisheriesPlanForm', { farmId, planId }),
      }}
      loaded={{ ...ready, data: loaded.data && ready.data }}
      failed={t('fisheries.loadError')}
    >
      {() => {
        // The farm can load without this plan or truck in it, for example when the position is
        // past the end of the list. This check also lets the code below use both without further
        // tests.
        if (!plan || !truck) {
          return <FEmpty icon="calendar-outline" label={t('fisheries.plan.empty')} />;
        }
        // Decides both the label and whether the button can be pressed, so a truck that was sent
        // cannot be sent again from here.
        const isSent = wasSent(truck);
        return (
          <View style={styles.content}>
            <TruckFacts
              truck={truck}
              name={truckName}
              factory={factory?.name || truck.destination || truck.factory}
            />
            <LoadTable loads={listOf(truck.loads)} />
            <Button
              accent={F_ACCENT}
              label={t(
                isSent
                  ? 'fisheries.plan.alreadySentToProcessing'
                  : 'fisheries.plan.sendToProcessing',
              )}
              busy={busy}
              disabled={isSent}
              onPress={() => ask({ plan, truckIndex }, truck)}
            />
          </View>
        );
      }}
    </LoadedScreen>
  );
}

/**
 * Keyed by the permit status as stored. A status that is not listed is shown in red, like
 * `not_done`.
 */
const PERMIT_COLORS = {
  not_done: colors.systemRed,
  in_progress: colors.systemOrange,
  done: F_ACCENT,
};

interface TruckFactsProps {
  truck: PlanTruck;
  name: string;
  factory: string | undefined;
}

function TruckFacts({ truck, name, factory }: TruckFactsProps) {
  const { t, i18n } = useTranslation();
  const load = formatTruckLoadKg(truck);
  // A truck without a status counts as `not_done`, so the pill has a text and a colour.
  const permit = truck.permitStatus || 'not_done';
  // These four come last in the grid. The two ice counts use the same helper but are placed by
  // hand, before the total weight.
  const counts = ['boxCount', 'tubCount', 'fullBasketCount', 'emptyBasketCount'] as const;
  // A count of 0 says nothing here.
  const count = (field: (typeof counts)[number] | 'iceBlockCount' | 'icePowderCount') => ({
    label: t(`fisheries.plan.${field}`),
    value: truck[field] || null,
  });
  return (
    <FCard style={styles.card}>
      <Row style={styles.head}>
        <AppText style={styles.title}>{name}</AppText>
        {load ? <FPill label={load} /> : null}
        <FPill
          label={i18n.tValue('fisheries.plan.permitStatus.', permit, permit)}
          color={PERMIT_COLORS[permit] ?? colors.systemRed}
        />
      </Row>
      <FisheriesKvGrid
        items={[
          { label: t('fisheries.plan.driver'), value: truck.driverName },
          { label: t('fisheries.plan.carNo'), value: shownPlate(truck.carNo) },
          { label: t('fisheries.plan.processingFactory'), value: factory },
          { label: t('fisheries.plan.trackingCode'), value: truck.trackingCode },
          { label: t('fisheries.plan.sealNo'), value: truck.sealNo },
          count('iceBlockCount'),
          count('icePowderCount'),
          { label: t('fisheries.plan.loadWeightTotal'), value: load },
          ...counts.map(count),
        ]}
      />
    </FCard>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.md, paddingTop: spacing.md },
  card: { gap: spacing.md },
  head: { flexWrap: 'wrap', gap: spacing.xs },
  title: { ...typography.headline, flexGrow: 1, fontWeight: '700' },
});
