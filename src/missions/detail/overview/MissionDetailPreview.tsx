/*
 * Lays out a whole mission on one card, from status and places through travel, money and actions
 * down to people and notes. Each section receives the same mission and decides for itself whether
 * it has anything to show, so the card does not repeat those checks. The actions come from the
 * parent as callbacks, and the card keeps no state of its own.
 */
import { View, StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { colors, spacing, tint, tintBorder, typography } from '../../../core/theme';
import type { MissionRecord } from '../../../gateway/endpoints/missions';
import { Icon } from '../../../platform/Icon';
import { isAutoRejected } from '../status';
import { AccountSection, EstimateSection } from './MoneySections';
import { NotesSection, PeopleSection } from './PeopleAndNotes';
import { Summary } from './Summary';
import { ActualTimeSection, StaySection } from './TravelSections';

/**
 * `OverviewTab` extends these props and hands them through, so a prop added here becomes a prop of
 * the tab as well.
 */
export interface MissionDetailPreviewProps {
  mission: MissionRecord;
  /**
   * Chooses between two buttons in the same place: print when true, show the order as text when
   * false. The two are never offered together.
   */
  canPrintRequest: boolean;
  onShowOrder: () => void;
  onPrint: () => void;
  /**
   * Reaches the user through the notes section, which offers it only on a mission that
   * `isAutoRejected` accepts.
   */
  onResubmit: () => void;
  /**
   * Leaving the handler out hides the download button, so the parent decides by its presence who
   * may download.
   */
  onDownloadTravelExcel?: () => void;
  /**
   * Only puts the download button into its busy look; without the handler it has no effect.
   */
  downloadingTravelExcel?: boolean;
}

/** All that is known of a mission, on one card. */
export function MissionDetailPreview({
  mission,
  canPrintRequest,
  onShowOrder,
  onPrint,
  onResubmit,
  onDownloadTravelExcel,
  downloadingTravelExcel,
}: MissionDetailPreviewProps) {
  const { t } = useTranslation();
  // The banner comes first, so a rejection without a decision is seen before the details. The
  // action buttons stand between the money and the people, apart from the resubmit button further
  // down.
  return (
    <FCard style={styles.card}>
      {isAutoRejected(mission) ? <AutoRejectedBanner /> : null}
      <Summary mission={mission} />
      <StaySection mission={mission} />
      <ActualTimeSection mission={mission} />
      <EstimateSection mission={mission} />
      <AccountSection mission={mission} />
      <View style={styles.buttons}>
        {canPrintRequest ? (
          <Button
            kind="tinted"
            accent={colors.systemBlue}
            icon="print-outline"
            label={t('missionDetail.printRequest')}
            onPress={onPrint}
          />
        ) : (
          <Button
            kind="tinted"
            accent={colors.systemBlue}
            icon="document-text-outline"
            label={t('missionDetail.showOrder')}
            onPress={onShowOrder}
          />
        )}
        {onDownloadTravelExcel ? (
          <Button
            kind="outlined"
            icon="download-outline"
            label={t('missionDetail.travelExpenseExcelButton')}
            busy={downloadingTravelExcel}
            busyLabel={t('missionDetail.travelExpenseExcelDownloading')}
            onPress={onDownloadTravelExcel}
          />
        ) : null}
      </View>
      <PeopleSection mission={mission} />
      <NotesSection mission={mission} onResubmit={onResubmit} />
    </FCard>
  );
}

/**
 * Its second text uses the same key that the notes section shows in place of the stored rejection
 * reason, so both places tell the same story.
 */
function AutoRejectedBanner() {
  const { t } = useTranslation();
  return (
    <Row style={styles.banner}>
      <Icon name="alert-circle" size={22} color={colors.systemRed} />
      <View style={styles.bannerTexts}>
        <AppText style={styles.bannerTitle}>{t('missionDetail.autoRejectedBannerTitle')}</AppText>
        <AppText style={styles.bannerText}>{t('missionDetail.autoRejectedNotReviewed')}</AppText>
      </View>
    </Row>
  );
}

/**
 * The banner takes its border, background and title from one system red, so the three change
 * together. `flex: 1` lets the texts fill the row beside the icon and wrap there.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md },
  buttons: { gap: spacing.xs },
  banner: {
    alignItems: 'flex-start',
    gap: spacing.sm,
    padding: spacing.sm,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: tintBorder(colors.systemRed),
    backgroundColor: tint(colors.systemRed),
  },
  bannerTexts: { flex: 1 },
  bannerTitle: { ...typography.subhead, fontWeight: '700', color: colors.systemRed },
  bannerText: { ...typography.footnote, color: colors.secondaryLabel },
});
