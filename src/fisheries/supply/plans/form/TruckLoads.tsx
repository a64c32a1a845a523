/*
 * Lists the loads of one truck as rows of three figures, with buttons to add and remove rows.
 * Every change builds a new array from `truck.loads` and hands it up whole; the loads themselves
 * are never altered in place. Rows are found by key, since their numbers shift when one is
 * removed. With large text the heading line and row numbers go, and each field shows its own label
 * instead.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../core/AppText';
import { Button } from '../../../../core/Button';
import { F_ACCENT, FPill, FSection } from '../../../../core/cards';
import { confirmRemoval } from '../../../../core/confirm';
import { FieldFrame } from '../../../../core/FieldFrame';
import { useTranslation } from '../../../../core/i18n';
import { IconButton } from '../../../../core/IconButton';
import { Row } from '../../../../core/Row';
import { SideBySide } from '../../../../core/SideBySide';
import { colors, spacing, typography } from '../../../../core/theme';
import { useLargeText } from '../../../../core/useLargeText';
import { emptyPlanLoad, type PlanLoadForm, type PlanTruckForm } from '../../../domain/trucks';
import { TypedNumberField } from '../../../kit/TypedNumberField';
import { formatTruckLoadKg } from '../../../kit/units';
import { LOAD_NUMBERS } from '../planForm';
import type { ProblemAt } from './TruckCard';

/** Never alone on a line. */
const REQUIRED = '\u00A0*';

interface TruckLoadsProps {
  truck: PlanTruckForm;
  disabled: boolean;
  /**
   * Asked with the key of a load, not with a field name: `truckProblem` puts that key in `field`
   * for a problem in a load, so the whole row is marked and not a single figure.
   */
  problemAt: ProblemAt;
  /**
   * Gets the complete list, which takes the place of the old one. Handing up only the changed load
   * would drop the others.
   */
  onChange: (loads: PlanLoadForm[]) => void;
}

export function TruckLoads({ truck, disabled, problemAt, onChange }: TruckLoadsProps) {
  const { t } = useTranslation();
  const { loads } = truck;
  // Nothing changes until the removal is confirmed. When the second of three loads goes, the third
  // is shown as number 2 but keeps its key, and with it its fields and what was typed.
  const remove = (load: PlanLoadForm) =>
    confirmRemoval(t('fisheries.deleteLoadConfirm'), () =>
      onChange(loads.filter(({ key }) => key !== load.key)),
    );
  // The last load can't be removed, only emptied. The heading line uses this too, so that its
  // blank end appears together with the bins below it.
  const isRemovable = !disabled && loads.length > 1;
  // Three figures side by side would be cut then.
  const isLarge = useLargeText();

  // The heading is written by hand and has to keep the order of `LOAD_NUMBERS`: baskets, fish,
  // weight. Its blank views have the widths of the row number and the bin, without which the
  // titles would not stand above their figures.
  return (
    <View style={[styles.loads, disabled && styles.faded]}>
      <FSection
        compact
        icon="layers-outline"
        title={t('fisheries.plan.loads')}
        hint={t('fisheries.plan.loadsHint')}
        style={styles.head}
      />
      <FPill label={formatTruckLoadKg(truck) || t('fisheries.plan.loadWeight')} />
      {isLarge ? null : (
        <Row style={styles.columns}>
          <View style={styles.number} />
          {[
            `${t('fisheries.plan.loadBasketCount')}${REQUIRED}`,
            t('fisheries.plan.loadFishCountOptional'),
            `${t('fisheries.plan.loadWeight')}${REQUIRED}`,
          ].map((column) => (
            <AppText key={column} style={styles.column}>
              {column}
            </AppText>
          ))}
          {isRemovable ? <View style={styles.trash} /> : null}
        </Row>
      )}
      {loads.map((load, index) => {
        // Counted from 1, so index 0 gives load 1. It goes into the label of each field and of the
        // bin, as the same three fields repeat in every row and could not be told apart by ear.
        const place = t('fisheries.plan.loadN', { n: index + 1 });
        return (
          <FieldFrame key={load.key} hideLabel label={place} {...problemAt(load.key)}>
            <SideBySide style={styles.row}>
              {isLarge ? null : <AppText style={styles.number}>{index + 1}</AppText>}
              {LOAD_NUMBERS.map(({ name, label, ...rule }) => (
                <View key={name} style={styles.cell}>
                  <TypedNumberField
                    {...rule}
                    hideLabel={!isLarge}
                    label={`${place}. ${t(label)}`}
                    // There is no room for it here: the row says it.
                    error=""
                    placeholder="—"
                    disabled={disabled}
                    value={load[name]}
                    stored={load.stored?.[name]}
                    onChange={(typed) =>
                      onChange(
                        loads.map((one) =>
                          one.key === load.key ? { ...one, [name]: typed } : one,
                        ),
                      )
                    }
                    style={styles.input}
                  />
                </View>
              ))}
              {isRemovable ? (
                <IconButton
                  icon="trash-outline"
                  color={colors.systemRed}
                  label={`${t('common.delete')}: ${place}`}
                  onPress={() => remove(load)}
                  style={styles.trash}
                />
              ) : null}
            </SideBySide>
          </FieldFrame>
        );
      })}
      {disabled ? null : (
        <Button
          kind="plain"
          icon="add"
          accent={F_ACCENT}
          label={t('fisheries.plan.addLoad')}
          onPress={() => onChange([...loads, emptyPlanLoad()])}
        />
      )}
    </View>
  );
}

/**
 * `column` and `cell` both take one share, and `columns` and `row` have the same gap; change them
 * together. Without bins, a heading 340 wide loses 16 to the number and 18 to three gaps, which
 * leaves 102 for each title.
 */
const styles = StyleSheet.create({
  loads: { gap: spacing.sm, paddingTop: spacing.sm },
  faded: { opacity: 0.85 },
  head: { marginBottom: 0 },
  columns: { alignItems: 'flex-end', gap: 6 },
  column: {
    ...typography.caption1,
    flex: 1,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  row: { gap: 6 },
  number: { ...typography.footnote, width: 16, color: colors.tertiaryLabel, textAlign: 'center' },
  cell: { flex: 1 },
  input: { paddingHorizontal: 2, textAlign: 'center' },
  trash: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    // Reaches into the gaps beside it, where the figures need each point.
    marginHorizontal: -4,
  },
});
