/*
 * Lists a mission's filed rides in the order given, under a button that downloads the travel
 * sheet. It holds no state: notes, rights and the busy flag pass straight through to each ride,
 * and decisions come back through onReview.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../core/Button';
import { FCard, FSection } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { colors, spacing } from '../../core/theme';
import type { TaxiExpense, TaxiExpenseReview } from '../../gateway/endpoints/missionExpenses';
import { FiledRide } from './FiledRide';

interface MissionTaxiReviewPanelProps {
  expenses: readonly TaxiExpense[];
  canReview: boolean;
  busy: boolean;
  /** Words typed for rides that still wait, by the ride's id. */
  notes: Map<string, string>;
  /**
   * Carries no note; the caller takes it from the notes map by the same ride id.
   */
  onReview: (expenseId: string, action: TaxiExpenseReview['action']) => void;
  onDownloadTravelExcel: () => void;
}

/** The rides that were filed, to look at or to decide on. */
export function MissionTaxiReviewPanel({
  expenses,
  canReview,
  busy,
  notes,
  onReview,
  onDownloadTravelExcel,
}: MissionTaxiReviewPanelProps) {
  const { t } = useTranslation();
  // The key is the ride's id because each ride keeps its typed note in local state, which must
  // follow it when the list changes. The dividing line is skipped for the first ride, so three
  // rides have two lines between them.
  return (
    <FCard style={styles.card}>
      <FSection compact title={t('missionDetail.taxiReviewTitle')} style={styles.title} />
      <Button
        kind="outlined"
        accent={colors.systemBlue}
        icon="download-outline"
        label={t('missionDetail.travelExpenseExcelButton')}
        busy={busy}
        busyLabel={t('missionDetail.travelExpenseExcelDownloading')}
        onPress={onDownloadTravelExcel}
      />
      {expenses.map((expense, index) => (
        <FiledRide
          key={expense._id}
          expense={expense}
          divided={index > 0}
          canReview={canReview}
          busy={busy}
          notes={notes}
          onReview={onReview}
        />
      ))}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  title: { marginBottom: 0 },
});
