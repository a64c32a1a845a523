/*
 * Shows a total in tons on a card, for both the inventory list and the edit form, which work out
 * the sum themselves.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { inTons } from '../../kit/units';

/**
 * Expects a finished number. A sum of 0 shows as a dash, as NaN would, since both are falsy; 2.5
 * goes through inTons.
 */
export function AssetTotal({ tons }: { tons: number }) {
  const { t } = useTranslation();
  return (
    <FCard>
      <Row style={styles.row}>
        <View style={styles.label}>
          <AppText style={styles.labelText}>{t('fisheries.inventory.totalTons')}</AppText>
        </View>
        <AppText style={styles.total}>{tons ? inTons(tons) : '—'}</AppText>
      </Row>
    </FCard>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.sm },
  label: { flex: 1 },
  labelText: { ...typography.subhead, color: colors.secondaryLabel },
  total: { ...typography.title3, fontWeight: '700', color: F_ACCENT },
});
