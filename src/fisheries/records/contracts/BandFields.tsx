/*
 * Lets the user edit the weight bands of a contract and shows the tons and price they add up to.
 * The component is controlled: `bands` comes from the parent's draft, and a preset, an added band,
 * a typed number or a removal makes a new array that goes out through `onChange`. Problems are
 * worked out for the list as a whole and then handed to the band they concern by its key. Totals
 * are computed from the typed texts at each render, so there is no second copy to keep in step.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT } from '../../../core/cards';
import { ChipRow } from '../../../core/Chip';
import { confirmRemoval } from '../../../core/confirm';
import { Fact } from '../../../core/Fact';
import { FieldFrame, type FieldProps } from '../../../core/FieldFrame';
import { FieldPairs } from '../../../core/FieldPairs';
import { useTranslation } from '../../../core/i18n';
import { IconButton } from '../../../core/IconButton';
import { Row } from '../../../core/Row';
import { colors, spacing, tint, typography } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import {
  contractBandLineTotal,
  contractBandsSummary,
  emptyContractBand,
  type ContractBandForm,
} from '../../domain/contracts';
import { CONTRACT_WEIGHT_PRESETS } from '../../domain/options';
import { flawAt, useRowProblem, type RowFlaw } from '../../kit/rowProblem';
import { TypedNumberField } from '../../kit/TypedNumberField';
import { inTons } from '../../kit/units';
import { BAND_NUMBERS, bandProblem, typedBandNumber, withPreset } from './contractDraft';
import { inToman } from './contractTexts';

/**
 * Read-only because the draft is compared and replaced, not altered: a change must yield a new
 * array, or React would see the same value and draw nothing.
 */
type Bands = readonly ContractBandForm[];

/**
 * The label is left out since the component sets its own.
 */
interface BandFieldsProps extends Omit<FieldProps<Bands>, 'label'> {
  /** Only to read. */
  isSigned: boolean;
}

/** The weights that a contract is about, each with its price and tons, and what they come to. */
export function BandFields({
  value: bands,
  onChange,
  disabled,
  isSigned,
  error,
  reveal,
}: BandFieldsProps) {
  const { t } = useTranslation();
  // `bandProblem` looks at all the bands together, and the function returned here gives a card its
  // part of the finding when asked with that band's key.
  const flawOf = useRowProblem({ error, reveal }, bandProblem(bands));
  // Prices are per kilogram while amounts are in tons: 2.5 tons at 120,000 come to 2,500 × 120,000
  // = 300,000,000.
  const { agreedTons, totalPrice } = contractBandsSummary(bands);
  // A preset without an upper weight is open-ended. A range from 900 to 1200 reads "900–1200",
  // while 1800 without a maximum reads "1800+" followed by the gram unit.
  const presets = CONTRACT_WEIGHT_PRESETS.map(({ id, minWeightGrams, maxWeightGrams }) => ({
    id,
    label: maxWeightGrams
      ? fromLeft(`${minWeightGrams}–${maxWeightGrams}`)
      : `${fromLeft(`${minWeightGrams}+`)} ${t('fisheries.inventory.gramsUnit')}`,
  }));
  // Removes by object identity and not by content, so another band with the same numbers stays.
  const askToRemove = (removed: ContractBandForm) =>
    confirmRemoval(t('fisheries.deleteBandConfirm'), () =>
      onChange(bands.filter((band) => band !== removed)),
    );
  // Typing replaces a band by identity as well, which leaves the other bands the very same
  // objects. The last remaining band gets no `onRemove`, so a list that starts with a band can't
  // be emptied here. Signed contracts lose the presets, the add button and the removal, but keep
  // the sums.
  return (
    <FieldFrame
      label={t('fisheries.contractRound.weightBands')}
      hint={t('fisheries.contractRound.weightBandsHint')}
    >
      <View style={styles.content}>
        {isSigned ? null : (
          <ChipRow
            choices={presets}
            chosen=""
            disabled={disabled}
            onChoose={(chosen) => {
              // `chosen` stays empty above, because a preset is an action and not a state:
              // pressing the same chip again applies it again.
              const preset = CONTRACT_WEIGHT_PRESETS.find(({ id }) => id === chosen);
              // Fills the first blank band if there is one and otherwise appends a band, so a
              // preset doesn't overwrite weights already entered.
              if (preset) onChange(withPreset(bands, preset));
            }}
          />
        )}
        {bands.map((band, index) => (
          <BandCard
            key={band.key}
            band={band}
            number={index + 1}
            flaw={flawOf(band.key)}
            disabled={disabled}
            onChange={(changed) => onChange(bands.map((one) => (one === band ? changed : one)))}
            isSigned={isSigned}
            onRemove={bands.length > 1 && !isSigned ? () => askToRemove(band) : undefined}
          />
        ))}
        {isSigned ? null : (
          <Button
            kind="outlined"
            icon="add"
            accent={F_ACCENT}
            label={t('fisheries.contractRound.addBand')}
            disabled={disabled}
            onPress={() => onChange([...bands, emptyContractBand()])}
          />
        )}
        <View style={styles.summary}>
          <Fact label={t('fisheries.contractRound.agreedTons')} value={inTons(agreedTons) || '—'} />
          <Fact label={t('fisheries.contractRound.totalPrice')} value={inToman(totalPrice)} />
        </View>
      </View>
    </FieldFrame>
  );
}

interface BandCardProps {
  band: ContractBandForm;
  /** Counted from 1. */
  number: number;
  /**
   * Concerns this band alone; `flawAt` then picks the part that belongs to a given number field.
   */
  flaw: RowFlaw;
  disabled: boolean | undefined;
  /**
   * Kept apart from `disabled`: a signed band can't be edited, yet its fields aren't drawn as
   * disabled.
   */
  isSigned: boolean;
  onChange: (band: ContractBandForm) => void;
  /**
   * Undefined hides the button altogether instead of disabling it.
   */
  onRemove: (() => void) | undefined;
}

/**
 * The number fields come from `BAND_NUMBERS`, whose entries also carry the rules spread into the
 * field, so a further number is added there. What is typed is read together with the text before
 * it, since the same characters can mean different things: deleting the last digit of "1,200"
 * leaves "1,20", which becomes "120", while "1,5" typed after "1," stays as it is.
 */
function BandCard({ band, number, flaw, disabled, isSigned, onChange, onRemove }: BandCardProps) {
  const { t } = useTranslation();
  const title = t('fisheries.contractRound.bandN', { n: number });
  return (
    <View style={styles.band}>
      <Row style={styles.head}>
        <AppText style={styles.title}>{title}</AppText>
        {onRemove ? (
          <IconButton
            icon="trash-outline"
            color={colors.systemRed}
            label={`${t('common.delete')}: ${title}`}
            disabled={disabled}
            onPress={onRemove}
          />
        ) : null}
      </Row>
      <FieldPairs>
        {BAND_NUMBERS.map(({ name, label, ...rule }) => (
          <TypedNumberField
            key={name}
            {...rule}
            {...flawAt(name, flaw)}
            stored={band.stored?.[name]}
            label={t(label)}
            placeholder="—"
            value={band[name]}
            onChange={(typed) => onChange({ ...band, [name]: typedBandNumber(typed, band[name]) })}
            editable={!disabled && !isSigned}
            disabled={disabled}
          />
        ))}
      </FieldPairs>
      <AppText style={styles.total}>
        {`${t('fisheries.contractRound.lineTotal')}: ${inToman(contractBandLineTotal(band))}`}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm },
  band: {
    gap: spacing.xs,
    padding: spacing.sm,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.borderLight,
  },
  head: { minHeight: spacing.minTouchTarget },
  title: { ...typography.subhead, flex: 1, fontWeight: '700' },
  total: { ...typography.footnote, fontWeight: '600', color: colors.secondaryLabel },
  summary: { gap: 4, padding: spacing.sm, borderRadius: 16, backgroundColor: tint(F_ACCENT) },
});
