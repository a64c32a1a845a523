/*
 * Draws a truck's plate as three digit cells with a letter button among them, and holds no part of
 * the plate itself. Text typed in a cell goes through `plateDigits`, and the result leaves through
 * `onChange` as a patch with that one part; the cell then shows whatever `truck` brings back. The
 * letter can't be typed: its button opens a sheet whose choice leaves the same way. The only state
 * kept here is whether that sheet is open.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../../../core/a11y';
import { AppText } from '../../../../core/AppText';
import { ChoiceSheet } from '../../../../core/ChoiceSheet';
import { fieldBox, FieldFrame } from '../../../../core/FieldFrame';
import { FormField } from '../../../../core/FormField';
import { useTranslation } from '../../../../core/i18n';
import { colors, typography } from '../../../../core/theme';
import { Icon } from '../../../../platform/Icon';
import { IRAN_PLATE_LETTERS, plateDigits } from '../../../domain/plates';
import type { PlanTruckForm } from '../../../domain/trucks';

/**
 * Each letter is its own id, so what the sheet hands back is stored in `plateLetter` as it is and
 * can be matched with `chosen` without a lookup.
 */
const LETTERS = IRAN_PLATE_LETTERS.map((letter) => ({ id: letter, label: letter }));

interface PlateFieldProps {
  truck: PlanTruckForm;
  disabled: boolean;
  /**
   * Gets the changed part alone, such as `{ plateMid: … }`. The caller has to merge it into the
   * truck, or the other three parts would be lost.
   */
  onChange: (values: Partial<PlanTruckForm>) => void;
}

/** Four cells in the order of the plate itself, which reads from the left in both languages. */
export function PlateField({ truck, disabled, onChange }: PlateFieldProps) {
  const { t } = useTranslation();
  const [picking, setPicking] = useState(false);
  const pick = t('fisheries.plan.plateLetterPick');
  const letter = truck.plateLetter;

  // The sample also sets the length handed to `plateDigits`: '۱۲' gives 2 and '۳۴۵' gives 3, so a
  // changed sample changes that too. Called as a function and not used as a component, which would
  // be a new type at each draw and make the field lose its focus while typing.
  const digits = (
    name: 'plateLeft' | 'plateMid' | 'plateRight',
    label: string,
    placeholder: string,
  ) => (
    <FormField
      label={label}
      placeholder={placeholder}
      keyboardType="number-pad"
      disabled={disabled}
      value={truck[name]}
      onChange={(text) => onChange({ [name]: plateDigits(text, placeholder.length) })}
      style={styles.digits}
    />
  );

  return (
    <FieldFrame label={t('fisheries.plan.carNo')}>
      <View style={styles.plate}>
        <View style={styles.cell}>{digits('plateLeft', t('fisheries.plan.platePart2'), '۱۲')}</View>
        <View style={styles.letterCell}>
          <FieldFrame label={t('fisheries.plan.plateLetter')}>
            <Pressable
              {...buttonA11y(`${t('fisheries.plan.plateLetter')}: ${letter || pick}`, { disabled })}
              disabled={disabled}
              onPress={() => {
                // A digit cell may still have the focus, so its number pad is put away before the
                // sheet opens.
                Keyboard.dismiss();
                setPicking(true);
              }}
              style={({ pressed }) => [styles.letterBox, (pressed || disabled) && styles.faded]}
            >
              <AppText style={letter ? styles.letter : styles.pick}>{letter || pick}</AppText>
              {disabled ? null : (
                <Icon name="chevron-down" size={14} color={colors.tertiaryLabel} />
              )}
            </Pressable>
          </FieldFrame>
        </View>
        <View style={styles.midCell}>
          {digits('plateMid', t('fisheries.plan.platePart3'), '۳۴۵')}
        </View>
        <View style={styles.cell}>
          {digits('plateRight', t('fisheries.plan.platePart2'), '۶۷')}
        </View>
      </View>
      <ChoiceSheet
        visible={picking}
        onClose={() => setPicking(false)}
        title={pick}
        choices={LETTERS}
        chosen={letter}
        onChoose={(plateLetter) => onChange({ plateLetter })}
      />
    </FieldFrame>
  );
}

/**
 * The flex shares add up to 4.4. In a row 370 wide, the three gaps take 18 and leave 352, so the
 * outer cells get 80 each, the letter 100 and the middle 92.
 */
const styles = StyleSheet.create({
  plate: { flexDirection: 'row', alignItems: 'flex-end', gap: 6 },
  cell: { flex: 1 },
  letterCell: { flex: 1.25 },
  midCell: { flex: 1.15 },
  digits: { paddingHorizontal: 2, textAlign: 'center' },
  letterBox: {
    ...fieldBox,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 4,
  },
  faded: { opacity: 0.5 },
  letter: { ...typography.callout, textAlign: 'center' },
  pick: {
    ...typography.footnote,
    flexShrink: 1,
    color: colors.tertiaryLabel,
    textAlign: 'center',
  },
});
