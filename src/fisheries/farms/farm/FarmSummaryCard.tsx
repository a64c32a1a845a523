/*
 * Sums up a farm in one card: its verification, its owner with a number to call, three figures and
 * a button to the identity section. Everything is derived from the farm record on each render, and
 * the card keeps no state of its own. Opening the identity section is left to the parent through a
 * callback.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard, FPill, FSection } from '../../../core/cards';
import { useNavigationDirection } from '../../../core/direction';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { SideBySide } from '../../../core/SideBySide';
import { colors, spacing, typography } from '../../../core/theme';
import type { FarmRecord } from '../../../gateway/endpoints/fisheryRecords';
import { estimatedTotal, tonnageProductsFromEstimates } from '../../domain/tonnage';
import { dial } from '../../kit/dial';
import { FisheriesKvGrid } from '../../kit/FisheriesKvGrid';
import { verificationPill } from './farmFacts';

interface FarmSummaryCardProps {
  farm: FarmRecord;
  onOpenIdentity: () => void;
}

/** Whom to call about a farm, and how much fish it has. */
export function FarmSummaryCard({ farm, onOpenIdentity }: FarmSummaryCardProps) {
  const { t } = useTranslation();
  // The arrow on the button comes from the layout direction, so it points onward in right-to-left
  // layouts too.
  const { navChevronName } = useNavigationDirection();
  const { ownerName, ownerPhone, createdByName } = farm;
  // Estimates are first turned into products and then totalled, so this figure is separate from
  // the firm total, which comes ready in pondTonnage.
  const estimated = estimatedTotal(tonnageProductsFromEstimates(farm.tonnageEstimates));
  // Only the firm total sets a colour; the others take the default given where the figures are
  // drawn. Labels double as React keys and must therefore differ.
  const figures = [
    { label: t('fisheries.tonnage.estimatedTons'), value: estimated },
    { label: t('fisheries.fields.ponds'), value: listOf(farm.ponds).length },
    {
      label: t('fisheries.tonnage.totalFirm'),
      value: farm.pondTonnage?.totalTons,
      color: F_ACCENT,
    },
  ];
  // The phone row can be pressed only when there is a number. Owner texts use || so that an empty
  // one shows a dash, while figures use ??, so that 0 ponds reads as 0 and not as unknown.
  return (
    <FCard style={styles.card}>
      <SideBySide style={styles.head}>
        <FSection
          compact
          icon="id-card-outline"
          title={t('fisheries.identity')}
          style={styles.title}
        />
        <FPill {...verificationPill(farm)} />
      </SideBySide>
      <View>
        <FisheriesKvGrid
          items={[
            { label: t('fisheries.fields.ownerName'), value: ownerName || '—' },
            {
              label: t('fisheries.fields.ownerPhone'),
              value: ownerPhone || '—',
              onPress: ownerPhone ? () => dial(ownerPhone) : undefined,
            },
          ]}
        />
        {createdByName ? (
          <AppText style={styles.creator}>
            {t('fisheries.createdByLine', { name: createdByName })}
          </AppText>
        ) : null}
      </View>
      <SideBySide style={styles.figures}>
        {figures.map(({ label, value, color = colors.label }) => (
          <View key={label} style={styles.figure}>
            <AppText style={styles.caption}>{label}</AppText>
            <AppText style={[styles.value, { color }]}>{value ?? '—'}</AppText>
          </View>
        ))}
      </SideBySide>
      <Button
        kind="tinted"
        accent={F_ACCENT}
        icon={navChevronName}
        iconLast
        label={t('fisheries.detail.viewIdentity')}
        onPress={onOpenIdentity}
      />
    </FCard>
  );
}

/**
 * The three boxes share the width equally and stretch to the tallest. With space-between the
 * values line up at the bottom even if one caption wraps.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: { gap: spacing.xs },
  title: { flex: 1, marginBottom: 0 },
  creator: { ...typography.caption1, color: colors.tertiaryLabel },
  figures: { alignItems: 'stretch', gap: spacing.xs },
  figure: {
    flex: 1,
    justifyContent: 'space-between',
    gap: 4,
    padding: 10,
    borderRadius: 14,
    backgroundColor: colors.cardElevated,
  },
  caption: { ...typography.caption2, color: colors.secondaryLabel },
  value: { ...typography.headline, fontWeight: '800' },
});
