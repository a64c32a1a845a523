/*
 * Draws one inventory row of the form: two number fields and the fish type as chips. It keeps no
 * state; the row comes from the host, and each edit goes back through onChange as a patch of one
 * field. A row that was sent to the shop carries a pill and has its fields locked for good, while
 * other rows are locked just as long as the form is busy.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, FCard, FPill } from '../../../core/cards';
import { Chip } from '../../../core/Chip';
import { FieldFrame } from '../../../core/FieldFrame';
import { FieldPairs } from '../../../core/FieldPairs';
import { useTranslation } from '../../../core/i18n';
import { IconButton } from '../../../core/IconButton';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { inventoryFishTypeOptions } from '../../domain/inventory';
import { flawAt, type RowFlaw } from '../../kit/rowProblem';
import { TypedNumberField } from '../../kit/TypedNumberField';
import type { AssetRow } from './assetRows';

interface AssetRowCardProps {
  row: AssetRow;
  number: number;
  busy: boolean;
  /**
   * The problem of this row, if it has one; each field looks up what concerns its own name.
   */
  flaw: RowFlaw;
  /**
   * Gets a single changed field, with numbers as the text that was typed. The host merges it into
   * the row.
   */
  onChange: (values: Partial<AssetRow>) => void;
  /** None where the row has to stay. */
  onRemove?: () => void;
}

export function AssetRowCard({ row, number, busy, flaw, onChange, onRemove }: AssetRowCardProps) {
  const { t } = useTranslation();
  const title = t('fisheries.inventory.lineN', { n: number });
  // Locks the fields and chips but not the removal. That button heeds busy alone, since AssetForm
  // passes no onRemove for a sent row.
  const disabled = busy || Boolean(row.sentToShop);
  // The name is both the end of the translation key and the field the flaw is looked up by, so
  // renaming one means renaming its text as well.
  const field = (name: 'fishWeightGrams' | 'amountTons' | 'fishType') => ({
    label: t(`fisheries.inventory.${name}`),
    ...flawAt(name, flaw),
  });
  // A chip sets its own id and none sets an empty one, so a chosen fish type can be changed here
  // but not cleared.
  return (
    <FCard style={styles.card}>
      <Row style={styles.head}>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        {row.sentToShop ? <FPill label={t('fisheries.inventory.sentBadge')} /> : null}
        {onRemove ? (
          <IconButton
            icon="trash-outline"
            color={colors.systemRed}
            label={`${t('common.delete')}: ${title}`}
            disabled={busy}
            onPress={onRemove}
            style={styles.remove}
          />
        ) : null}
      </Row>
      <FieldPairs>
        {(['fishWeightGrams', 'amountTons'] as const).map((name) => (
          <TypedNumberField
            key={name}
            {...field(name)}
            placeholder="—"
            value={row[name]}
            onChange={(typed) => onChange({ [name]: typed })}
            disabled={disabled}
          />
        ))}
      </FieldPairs>
      <FieldFrame {...field('fishType')}>
        <Row style={styles.chips}>
          {inventoryFishTypeOptions().map(({ id, label }) => (
            <View key={id} style={styles.chip}>
              <Chip
                label={label}
                accent={F_ACCENT}
                active={id === row.fishType}
                disabled={disabled}
                onPress={() => onChange({ fishType: id })}
              />
            </View>
          ))}
        </Row>
      </FieldFrame>
    </FCard>
  );
}

/**
 * Two chips start at 40% each, 80% together, and a third would make 120%, so the row wraps after
 * two and flexGrow fills the rest.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { flexWrap: 'wrap', minHeight: spacing.minTouchTarget, gap: spacing.xs },
  title: { ...typography.callout, flexGrow: 1, fontWeight: '700' },
  // The icon, not the area around it, ends where the fields end.
  remove: { marginHorizontal: -12 },
  // Two by two.
  chip: { flexGrow: 1, flexBasis: '40%' },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
});
