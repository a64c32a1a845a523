import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BottomSheet } from '../../core/BottomSheet';
import { Button } from '../../core/Button';
import { Chip } from '../../core/Chip';
import { useTranslation } from '../../core/i18n';
import { Row } from '../../core/Row';
import { spacing } from '../../core/theme';
import type { PayoutMonth } from '../../gateway/endpoints/finance';
import { isSameMonth, monthLabel, toggleMonth } from './telecom';

interface MonthsFormProps {
  choices: readonly PayoutMonth[];
  /** Chosen at first. */
  shown: PayoutMonth;
  busy: boolean;
  onConfirm: (months: readonly PayoutMonth[]) => void;
  onClose: () => void;
}

/** Asks which months a payment is for. */
export function MonthsSheet({ visible, ...form }: MonthsFormProps & { visible: boolean }) {
  const { t } = useTranslation();
  return (
    <BottomSheet
      visible={visible}
      onClose={form.onClose}
      title={t('telecom.pickMonthsTitle')}
      hint={t('telecom.pickMonthsLead')}
    >
      <MonthsForm {...form} />
    </BottomSheet>
  );
}

/** Apart from the sheet, which builds it anew: each payment begins with the month shown. */
function MonthsForm({ choices, shown, busy, onConfirm, onClose }: MonthsFormProps) {
  const { t, i18n } = useTranslation();
  const [chosen, setChosen] = useState<readonly PayoutMonth[]>([shown]);
  return (
    <>
      <Row style={styles.months}>
        {choices.map((month) => {
          const isChosen = chosen.some((other) => isSameMonth(other, month));
          const label = monthLabel(month, i18n.language);
          return (
            <Chip
              key={label}
              label={isChosen ? `✓ ${label}` : label}
              active={isChosen}
              onPress={() => setChosen(toggleMonth(chosen, month))}
            />
          );
        })}
      </Row>
      <Button
        label={t('telecom.confirmPayMonths', { n: chosen.length })}
        disabled={chosen.length === 0}
        busy={busy}
        onPress={() => onConfirm(chosen)}
      />
      <Button kind="plain" label={t('common.cancel')} onPress={onClose} />
    </>
  );
}

const styles = StyleSheet.create({ months: { flexWrap: 'wrap', gap: spacing.xs } });
