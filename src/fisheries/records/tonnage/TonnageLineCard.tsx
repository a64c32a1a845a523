/*
 * Draws one editable card for a line of a tonnage estimate: a numbered head, a species choice and
 * four typed number fields. The card keeps no state of its own. Values come in through line, and
 * each edit goes out through onChange as a patch for the host to merge. Numbers stay text here;
 * estimateDraft parses them when the body is built.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { F_ACCENT, F_ACCENT_SOFT, FCard } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { FieldPairs } from '../../../core/FieldPairs';
import { useTranslation } from '../../../core/i18n';
import { IconButton } from '../../../core/IconButton';
import { Row } from '../../../core/Row';
import { colors, spacing, typography } from '../../../core/theme';
import { SPECIES } from '../../domain/options';
import { flawAt, type RowFlaw } from '../../kit/rowProblem';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { LINE_NUMBERS, type LineDraft } from './estimateDraft';

/**
 * Taken by position, so the order of LINE_NUMBERS decides which field is drawn where. Reordering
 * that list would move the fields on the card, and the tons placeholder and hint with them,
 * without a type error.
 */
const [TONS, PRICE, LIGHTEST, HEAVIEST] = LINE_NUMBERS;

interface TonnageLineCardProps {
  line: LineDraft;
  /** Counted from 1. */
  number: number;
  disabled: boolean;
  flaw: RowFlaw;
  /**
   * Gets just the changed field, so the host has to merge it into the draft, which keeps the
   * line's key.
   */
  onChange: (values: Partial<LineDraft>) => void;
  /** Absent for the only line. */
  onRemove?: () => void;
}

/** What the farm has of one species. */
export function TonnageLineCard({
  line,
  number,
  disabled,
  flaw,
  onChange,
  onRemove,
}: TonnageLineCardProps) {
  const { t, i18n } = useTranslation();
  // Builds a field's props from its entry in LINE_NUMBERS. What is left in rule once name and
  // label are taken out, such as whole for the price, goes on to the field.
  const numberField = ({ name, label, ...rule }: (typeof LINE_NUMBERS)[number]) => ({
    ...rule,
    ...flawAt(name, flaw),
    label: t(label),
    value: line[name],
    stored: line.stored?.[name],
    // The computed key gives a patch of one field, such as { pricePerKg: '120' }, so typing in one
    // can't overwrite the others.
    onChange: (typed: string) => onChange({ [name]: typed }),
    placeholder: '—',
    disabled,
  });
  return (
    <FCard style={styles.card}>
      <Row style={styles.head}>
        <View style={styles.badge}>
          <AppText style={styles.number}>{number}</AppText>
        </View>
        <AppText style={styles.title}>{t('fisheries.tonnage.productN', { n: number })}</AppText>
        {onRemove ? (
          <IconButton
            icon="trash-outline"
            color={colors.systemRed}
            label={`${t('fisheries.tonnage.removeLine')} ${number}`}
            disabled={disabled}
            onPress={onRemove}
          />
        ) : null}
      </Row>
      <ChoiceField
        icon="fish-outline"
        label={t('fisheries.speciesTitle')}
        choices={SPECIES.map((id) => ({ id, label: i18n.tValue('fisheries.species.', id) }))}
        value={line.species}
        onChange={(species) => onChange({ species })}
        disabled={disabled}
      />
      <TypedNumberField
        {...numberField(TONS)}
        placeholder={t('fisheries.tonnage.tonsPlaceholder')}
        note={t('fisheries.tonnage.tonsOnlyHint')}
      />
      <TypedNumberField {...numberField(PRICE)} />
      <FieldPairs>
        <TypedNumberField {...numberField(LIGHTEST)} />
        <TypedNumberField {...numberField(HEAVIEST)} />
      </FieldPairs>
    </FCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  head: { gap: spacing.sm, minHeight: spacing.minTouchTarget },
  badge: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: F_ACCENT_SOFT,
  },
  number: { ...typography.subhead, fontWeight: '800', color: F_ACCENT },
  title: { ...typography.callout, flex: 1, fontWeight: '700' },
});
