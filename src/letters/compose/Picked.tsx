import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, tinted, typography } from '../../core/theme';
import { Icon } from '../../platform/Icon';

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
        <Pressable
          {...buttonA11y(`${t('common.delete')}: ${label}`)}
          onPress={onRemove}
          style={styles.remove}
        >
          <Icon name="close-circle" size={20} color={colors.tertiaryLabel} />
        </Pressable>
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
  remove: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    marginHorizontal: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
