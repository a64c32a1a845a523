/*
 * Lists the loads of a truck with one column for each entry of `LOAD_NUMBERS`, the list that the
 * plan form defines. With large text the columns give way to a titled block for each load, with
 * its labels beside the values. Both layouts number the loads from 1 and show a dash for a number
 * that is missing.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../core/AppText';
import { F_ACCENT, FCard, FSection } from '../../../../core/cards';
import { useTranslation } from '../../../../core/i18n';
import { Row } from '../../../../core/Row';
import { colors, spacing, tint, typography } from '../../../../core/theme';
import { useLargeText } from '../../../../core/useLargeText';
import type { PlanTruckLoad } from '../../../../gateway/endpoints/fisheryRecords';
import { numberText } from '../../../domain/numbers';
import { FisheriesKvGrid } from '../../../kit/FisheriesKvGrid';
import { LOAD_NUMBERS } from '../planForm';

/** A truck's loads; nothing while none of them says anything. */
export function LoadTable({ loads }: { loads: readonly PlanTruckLoad[] }) {
  // Both hooks stand before the early return, because React needs the same hooks in the same order
  // on each render.
  const { t } = useTranslation();
  const isLarge = useLargeText();
  // One number in one load is enough to show the table. Loads that are empty themselves then still
  // get a row, so the numbering matches their positions.
  if (!loads.some((load) => LOAD_NUMBERS.some(({ name }) => numberText(load[name])))) return null;
  // The heads are left out for large text, where each block carries its own labels. Loads are
  // keyed by position.
  return (
    <FCard style={styles.card}>
      <FSection
        compact
        icon="layers-outline"
        title={t('fisheries.plan.loads')}
        style={styles.section}
      />
      {isLarge ? null : (
        <Row style={styles.heads}>
          <View style={styles.badge} />
          {LOAD_NUMBERS.map(({ name, label }) => (
            <AppText key={name} style={styles.columnHead}>
              {t(label)}
            </AppText>
          ))}
        </Row>
      )}
      {loads.map((load, index) =>
        isLarge ? (
          <View key={index} style={styles.tall}>
            <AppText style={styles.loadTitle}>
              {t('fisheries.plan.loadN', { n: index + 1 })}
            </AppText>
            <FisheriesKvGrid
              items={LOAD_NUMBERS.map(({ name, label }) => ({
                label: t(label),
                value: numberText(load[name]) || '—',
              }))}
            />
          </View>
        ) : (
          <Row key={index} style={styles.load}>
            <View style={[styles.badge, styles.filledBadge]}>
              <AppText style={styles.badgeText}>{index + 1}</AppText>
            </View>
            {LOAD_NUMBERS.map(({ name }) => (
              <AppText key={name} style={[styles.value, name === 'weight' && styles.weight]}>
                {numberText(load[name]) || '—'}
              </AppText>
            ))}
          </Row>
        ),
      )}
    </FCard>
  );
}

/**
 * `badge` has a fixed width and is also used empty in the row of heads, so heads and values start
 * at the same place; `flex: 1` on both then shares out the rest evenly.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.xs },
  section: { marginBottom: 0 },
  heads: { alignItems: 'flex-end', gap: spacing.xs },
  columnHead: {
    ...typography.caption1,
    flex: 1,
    color: colors.tertiaryLabel,
    textAlign: 'center',
  },
  load: {
    gap: spacing.xs,
    minHeight: 40,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  tall: { gap: spacing.xs, paddingTop: spacing.xs },
  loadTitle: { ...typography.subhead, fontWeight: '700', color: F_ACCENT },
  badge: { width: 24, alignItems: 'center', justifyContent: 'center' },
  filledBadge: { height: 24, borderRadius: 8, backgroundColor: tint(F_ACCENT) },
  badgeText: { ...typography.caption1, fontWeight: '700', color: F_ACCENT },
  value: { ...typography.subhead, flex: 1, fontWeight: '600', textAlign: 'center' },
  weight: { color: F_ACCENT },
});
