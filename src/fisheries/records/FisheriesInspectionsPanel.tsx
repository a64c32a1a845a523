/*
 * Shows a farm's inspections as cards, or a card saying that there are none. A card gets its
 * title, pill and facts from the inspection record, and its id leads to the detail screen, the
 * edit form and the deletion. The panel keeps no state of its own: it draws what `farm` holds, so
 * a deleted inspection leaves the list when the parent passes a farm without it.
 */
import { StyleSheet, View } from 'react-native';
import { FCard, FEmpty, FSection } from '../../core/cards';
import { confirmRemoval } from '../../core/confirm';
import type { DateInput } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { spacing } from '../../core/theme';
import type { FarmRecord, InspectionRecord } from '../../gateway/endpoints/fisheryRecords';
import { RecordCard } from '../kit/RecordCard';
import { inTons, inWeightRange } from '../kit/units';
import { inspectionTitle, reviewPill } from './inspections/inspectionTexts';

export interface FisheriesInspectionsPanelProps {
  farm: FarmRecord;
  /**
   * Disables the delete action alone; opening and editing stay possible meanwhile.
   */
  busy: boolean;
  /**
   * May give null for a date; that entry then counts as empty when the facts are weighed below.
   */
  fmtD: (date: DateInput) => string | null;
  /** Called once the user has confirmed. */
  onDelete: (inspectionId: string) => void;
}

export function FisheriesInspectionsPanel({
  farm,
  busy,
  fmtD,
  onDelete,
}: FisheriesInspectionsPanelProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  const inspections = listOf(farm.inspections);
  const farmId = farm._id;

  // The inspector's opinion is a last resort, shown when all six facts are empty. An inspection
  // with nothing but an inspector's name shows that name and not the opinion. Empty entries stay
  // in the array, so the card receives them as they are.
  const factsOf = (inspection: InspectionRecord) => {
    const facts = [
      fmtD(inspection.inspectedAt),
      inTons(inspection.estimatedTons),
      inWeightRange(inspection),
      inspection.inspectorName,
      inspection.createdByName,
      inspection.notes,
    ];
    return facts.some(Boolean) ? facts : [inspection.inspectorOpinion];
  };
  // The id is fixed when the question is put, so the answer concerns the inspection whose button
  // was pressed, even if the list is drawn anew in between.
  const askToDelete = (inspectionId: string) =>
    confirmRemoval(t('fisheries.deleteInspectionConfirm'), () => onDelete(inspectionId));

  return (
    <View>
      <FSection
        compact
        title={t('fisheries.inspectionRound.listTitle')}
        hint={t('fisheries.inspectionRound.lead')}
        icon="clipboard-outline"
      />
      {inspections.length ? (
        <View style={styles.cards}>
          {inspections.map((inspection, at) => {
            // Worked out once for the key, the two routes and the deletion. A record without an id
            // is still listed and takes its position as key, so that React can tell such cards
            // apart.
            const id = idOf(inspection._id);
            return (
              <RecordCard
                key={id || at}
                title={inspectionTitle(inspection) || t('fisheries.insp.purchaseTitle')}
                pill={reviewPill(inspection)}
                facts={factsOf(inspection)}
                onOpen={() =>
                  navigation.navigate('FisheriesRecordDetail', {
                    farmId,
                    kind: 'inspection',
                    recordId: id,
                  })
                }
                actions={[
                  {
                    icon: 'create-outline',
                    label: t('fisheries.editInspection'),
                    // Passing `inspectionId` is what ties the form to this record; the farm's id
                    // goes along because inspections are held within their farm.
                    onPress: () =>
                      navigation.navigate('FisheriesInspectionForm', { farmId, inspectionId: id }),
                  },
                  {
                    icon: 'trash-outline',
                    label: t('fisheries.deleteInspection'),
                    danger: true,
                    disabled: busy,
                    // Goes through the question first; `onDelete` isn't reached directly from the
                    // card.
                    onPress: () => askToDelete(id),
                  },
                ]}
              />
            );
          })}
        </View>
      ) : (
        <FCard>
          <FEmpty icon="clipboard-outline" label={t('fisheries.inspectionRound.empty')} />
        </FCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.sm } });
