import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import { IconButton } from '../../core/IconButton';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, tinted, typography } from '../../core/theme';

interface PickedProps {
  label: string;
  detail?: string;
  /** When absent, it stays. */
  onRemove?: () => void;
}

/** Somebody or something that the writer has chosen. */
export function Picked({ label, detail, onRemove }: PickedProps) {
  const { t } = useTranslation();
  return (
    <Row style={styles.picked}>
      <View style={styles.texts}>
        <AppText style={styles.label}>{ownWords(label)}</AppText>
        {detail ? (
          <AppText numberOfLines={2} style={styles.detail}>
            {ownWords(detail)}
          </AppText>
        ) : null}
      </View>
      {onRemove ? (
        <IconButton
          icon="close-circle"
          color={colors.tertiaryLabel}
          label={`${t('common.delete')}: ${label}`}
          onPress={onRemove}
          style={styles.remove}
        />
      ) : null}
    </Row>
  );
}

const styles = StyleSheet.create({
  picked: {
    maxWidth: '100%',
    minHeight: spacing.minTouchTarget,
    paddingHorizontal: 14,
    borderRadius: 22,
    borderWidth: 1,
    ...tinted(colors.systemTeal),
  },
  texts: { flexShrink: 1, paddingVertical: spacing.xs },
  label: { ...typography.subhead, fontWeight: '600' },
  detail: { ...typography.footnote, color: colors.secondaryLabel },
  remove: { marginHorizontal: -10 },
});
