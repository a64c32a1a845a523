/*
 * Renders a text field for a day, with a button that opens a Jalali calendar. The text is the one
 * value there is: the calendar shows what `readDay` makes of it, and a picked day goes back
 * through `onChange` as text from `formatDateJalali`.
 */
import { useState } from 'react';
import { formatDateJalali } from '../../../core/dates';
import type { FieldProps } from '../../../core/FieldFrame';
import { FormField } from '../../../core/FormField';
import { IconButton } from '../../../core/IconButton';
import { useTranslation } from '../../../core/i18n';
import { JalaliCalendar } from '../../../core/JalaliCalendar';
import { readDay } from '../../domain/days';

/** A day typed as `readDay` reads it, or picked in the calendar. */
export function TypedDayField(field: FieldProps<string>) {
  const { t } = useTranslation();
  const { label, value, disabled, onChange } = field;
  // Whether the calendar is open is all that is kept here; the day belongs to the caller.
  // Selecting a day does not reset this, only `onClose` does.
  const [open, setOpen] = useState(false);
  return (
    <>
      <FormField
        {...field}
        placeholder="2026-10-25"
        keyboardType="numbers-and-punctuation"
        end={
          <IconButton
            icon="calendar-outline"
            label={t('fisheries.openCalendar')}
            disabled={disabled}
            onPress={() => setOpen(true)}
          />
        }
      />
      <JalaliCalendar
        visible={open}
        value={readDay(value)}
        title={label}
        onSelect={(day) => onChange(formatDateJalali(day))}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
