/*
 * Shows the start page of one farm, from which its sections are opened. The farm is loaded by the
 * id in the route; its record then feeds the summary card and a list of tiles. The tiles are
 * described by a constant table, and for each one the screen works out from the record whether its
 * step is done and how many entries it has. Pressing a tile or the identity button leads to the
 * same section route, with the section as a parameter.
 */
import { StyleSheet, View } from 'react-native';
import { F_ACCENT, FSection } from '../../../core/cards';
import { useTranslation, type TextKey } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import type { ScreenProps } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { spacing } from '../../../core/theme';
import { useLoad } from '../../../core/useLoad';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import type { IconName } from '../../../platform/Icon';
import { readFarm } from '../../domain/farms';
import { farmFlowProgress, type FarmFlowFlags } from '../../domain/progress';
import { tonnageProductsFromEstimates } from '../../domain/tonnage';
import { ActionTile } from '../../kit/ActionTile';
import type { FarmSection } from '../../routes';
import { FarmSummaryCard } from './FarmSummaryCard';
import { placeOf } from './farmFacts';

/**
 * Describes one tile. Step, progress and records are independent and may be left out, as a section
 * can have entries to count without being part of the suggested flow.
 */
interface Action {
  section: FarmSection;
  icon: IconName;
  title: TextKey;
  hint: TextKey;
  /** In the order in which a farm is usually worked on; the farm itself is the first. */
  step?: number;
  /**
   * Names the flag in the result of farmFlowProgress that marks this step as done. It can differ
   * from the section's name: 'inventory' goes by 'ponds'.
   */
  progress?: keyof FarmFlowFlags;
  /**
   * Picks the list whose length is shown on the tile. Without this function the tile gets no count
   * at all, whereas a function that returns undefined gives a count of 0.
   */
  records?: (farm: FarmRecord) => readonly unknown[] | undefined;
}

/**
 * Tiles appear in this order, and `step` is only the number shown on them. The shop stands between
 * steps 3 and 4 without a number, so inserting a tile doesn't renumber the others. Sections must
 * be unique, since they are the React keys.
 */
const ACTIONS: readonly Action[] = [
  {
    section: 'tonnage',
    icon: 'call-outline',
    title: 'fisheries.tonnage.tab',
    hint: 'fisheries.detail.tonnageHint',
    step: 2,
    progress: 'tonnage',
    // Counts products, not raw estimates, using the same conversion as the total on the summary
    // card.
    records: (farm) => tonnageProductsFromEstimates(farm.tonnageEstimates),
  },
  {
    section: 'inventory',
    icon: 'cube-outline',
    title: 'fisheries.tabInventory',
    hint: 'fisheries.detail.inventoryHint',
    step: 3,
    progress: 'ponds',
    // The inventory itself may be missing, in which case the count is 0.
    records: (farm) => farm.inventory?.lines,
  },
  {
    section: 'shop',
    icon: 'storefront-outline',
    title: 'fisheries.tabShop',
    hint: 'fisheries.detail.shopHint',
    records: (farm) => farm.shopShipments,
  },
  {
    section: 'inspections',
    icon: 'clipboard-outline',
    title: 'fisheries.tabInspections',
    hint: 'fisheries.detail.inspectionsHint',
    step: 4,
    progress: 'inspections',
    records: (farm) => farm.inspections,
  },
  {
    section: 'labs',
    icon: 'flask-outline',
    title: 'fisheries.workflow.labs',
    hint: 'fisheries.detail.labHint',
    step: 5,
    progress: 'labs',
    records: (farm) => farm.labs,
  },
  {
    section: 'contracts',
    icon: 'create-outline',
    title: 'fisheries.workflow.contracts',
    hint: 'fisheries.detail.contractHint',
    step: 6,
    progress: 'contracts',
    records: (farm) => farm.contracts,
  },
  {
    section: 'plans',
    icon: 'calendar-outline',
    title: 'fisheries.plan.tab',
    hint: 'fisheries.detail.plansHint',
    records: (farm) => farm.harvestPlans,
  },
  {
    section: 'workflow',
    icon: 'git-branch-outline',
    title: 'fisheries.workflow.tab',
    hint: 'fisheries.detail.workflowHint',
  },
  {
    section: 'harvests',
    icon: 'fish-outline',
    title: 'fisheries.tabHarvests',
    hint: 'fisheries.detail.harvestsHint',
    records: (farm) => farm.harvests,
  },
  {
    section: 'card',
    icon: 'briefcase-outline',
    title: 'fisheries.neg.tab',
    hint: 'fisheries.detail.cardHint',
  },
];

/** One farm: who and where it is, what it has, and what comes next. */
export function FisheriesFarmScreen({ navigation, route }: ScreenProps<'FisheriesFarm'>) {
  const { t } = useTranslation();
  const { farmId } = route.params;
  const farm = useLoad(() => readFarm(farmId), { key: farmId });
  // Every section shares one route, so a new tile needs no navigation code here, only a section
  // that the route knows.
  const open = (section: FarmSection) =>
    navigation.navigate('FisheriesFarmSection', { farmId, section });
  // The header is drawn from farm.data and needs fallback texts for a farm that isn't loaded or
  // has no name or place; the body below gets a loaded record.
  return (
    <LoadedScreen
      lead={{
        title: ownWords(farm.data?.name) || t('fisheries.identity'),
        subtitle: placeOf(farm.data) || t('fisheries.farmDetailLead'),
        icon: 'fish-outline',
        accent: F_ACCENT,
      }}
      loaded={farm}
      failed={t('fisheries.loadError')}
    >
      {(record) => {
        // Worked out once for all tiles, from the same record that the counts come from.
        const progress = farmFlowProgress(record);
        return (
          <>
            <View style={styles.summary}>
              <FarmSummaryCard farm={record} onOpenIdentity={() => open('identity')} />
            </View>
            <FSection
              icon="list-outline"
              title={t('fisheries.detail.actionsTitle')}
              hint={t('fisheries.detail.suggestedFlow')}
            />
            <View style={styles.actions}>
              {ACTIONS.map((action) => {
                // Undefined for tiles outside the flow and a flag for the others. When true, it
                // also replaces the tile's hint with the "step done" text.
                const done = action.progress && progress[action.progress];
                return (
                  <ActionTile
                    key={action.section}
                    icon={action.icon}
                    title={t(action.title)}
                    hint={t(done ? 'fisheries.detail.stepDone' : action.hint)}
                    step={action.step}
                    done={done}
                    count={action.records && listOf(action.records(record)).length}
                    onPress={() => open(action.section)}
                  />
                );
              })}
            </View>
          </>
        );
      }}
    </LoadedScreen>
  );
}

const styles = StyleSheet.create({
  summary: { paddingTop: spacing.md },
  actions: { gap: spacing.xs },
});
