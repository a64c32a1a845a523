/*
 * Shows a copied user one of two endings beside the same title: a chip to mark the mission as
 * seen, or a note that this is done. It keeps no state, so a press changes nothing here until the
 * parent passes a new isSeen.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { Chip } from '../../core/Chip';
import { useTranslation } from '../../core/i18n';
import { Row } from '../../core/Row';
import { colors, spacing, tint, tintBorder, typography } from '../../core/theme';
import { Icon } from '../../platform/Icon';

interface CcBannerProps {
  isSeen: boolean;
  /**
   * Disables the chip while the parent has other work under way, so that a second press can't
   * start another request.
   */
  busy: boolean;
  onSeen: () => void;
}

/** Tells those who were only copied on a mission that they are. */
export function CcBanner({ isSeen, busy, onSeen }: CcBannerProps) {
  const { t } = useTranslation();
  return (
    <Row style={styles.banner}>
      <Icon name="copy-outline" size={18} color={colors.systemBlue} />
      <AppText style={styles.title}>{t('missionDetail.ccBadge')}</AppText>
      {isSeen ? (
        <AppText style={styles.seen}>{t('missionDetail.ccViewedDone')}</AppText>
      ) : (
        <Chip
          active
          accent={colors.systemBlue}
          label={t('missionDetail.markCcViewed')}
          disabled={busy}
          onPress={onSeen}
        />
      )}
    </Row>
  );
}

/**
 * The title takes the free width and so pushes the chip or the note to the far end.
 */
const styles = StyleSheet.create({
  banner: {
    gap: spacing.xs,
    minHeight: 54,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: tintBorder(colors.systemBlue),
    backgroundColor: tint(colors.systemBlue),
  },
  title: { ...typography.subhead, flex: 1, fontWeight: '700', color: colors.systemBlue },
  seen: { ...typography.subhead, color: colors.secondaryLabel },
});
