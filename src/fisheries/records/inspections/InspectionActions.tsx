import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FCard, FPill, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { idOf } from '../../../core/idOf';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import { SideBySide } from '../../../core/SideBySide';
import { colors, spacing, typography } from '../../../core/theme';
import type { InspectionRecord } from '../../../gateway/endpoints/fisheryRecords';
import { isPurchaseInspection } from '../../domain/inspections';
import { ActionTile } from '../../kit/ActionTile';
import { reviewPill } from './inspectionTexts';

export type Verdict = 'approved' | 'rejected';

interface InspectionActionsProps {
  farmId: string;
  inspection: InspectionRecord;
  busy: boolean;
  /** Absent once the report has been reviewed. */
  onReview?: (verdict: Verdict) => void;
}

/** How the report stands, and what follows it. */
export function InspectionActions({ farmId, inspection, busy, onReview }: InspectionActionsProps) {
  const { t } = useTranslation();
  const navigation = useMainNavigation();
  return (
    <FCard style={styles.card}>
      <SideBySide style={styles.head}>
        <FSection
          compact
          icon="flash-outline"
          title={t('fisheries.detail.actionsTitle')}
          style={styles.title}
        />
        <FPill {...reviewPill(inspection)} />
      </SideBySide>
      {isPurchaseInspection(inspection) ? (
        <View style={styles.group}>
          <AppText style={styles.label}>{t('fisheries.detail.nextStep')}</AppText>
          <AppText style={styles.hint}>{t('fisheries.workflow.next.reviewOptional')}</AppText>
          <ActionTile
            icon="flask-outline"
            title={t('fisheries.purchaseNext.lab')}
            hint={t('fisheries.detail.labHint')}
            onPress={() => navigation.navigate('FisheriesFarmSection', { farmId, section: 'labs' })}
          />
          <ActionTile
            icon="document-text-outline"
            title={t('fisheries.purchaseNext.contract')}
            hint={t('fisheries.detail.contractHint')}
            onPress={() =>
              navigation.navigate('FisheriesContractForm', {
                farmId,
                linkInspectionId: idOf(inspection._id),
              })
            }
          />
        </View>
      ) : null}
      {onReview ? (
        <View style={styles.group}>
          <AppText style={styles.label}>{t('fisheries.workflow.review')}</AppText>
          <ActionTile
            icon="checkmark-circle-outline"
            title={t('fisheries.workflow.approveReport')}
            disabled={busy}
            onPress={() => onReview('approved')}
          />
          <ActionTile
            danger
            icon="close-circle-outline"
            title={t('fisheries.workflow.rejectReport')}
            disabled={busy}
            onPress={() => onReview('rejected')}
          />
        </View>
      ) : null}
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { gap: spacing.xs },
  title: { flex: 1, marginBottom: 0 },
  group: { gap: spacing.xs },
  label: { ...typography.subhead, fontWeight: '700' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
});
