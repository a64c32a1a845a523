import { useState } from 'react';
import { formatDate } from './dates';
import type { FieldProps } from './FieldFrame';
import { useTranslation } from './i18n';
import { JalaliCalendar } from './JalaliCalendar';
import { PressField } from './PressField';

interface DateFieldProps extends FieldProps<string> {
  /** Day keys, the bounds themselves included. */
  minDate?: string;
  maxDate?: string;
  placeholder?: string;
  /** Shows the Jalali date in English too, as the calendar does. */
  jalali?: boolean;
}

/** Its value is a day key; empty for none. */
export function DateField({
  value,
  onChange,
  minDate,
  maxDate,
  placeholder = '—',
  jalali,
  ...field
}: DateFieldProps) {
  const { i18n } = useTranslation();
  const [open, setOpen] = useState(false);
  return (
    <>
      <PressField
        {...field}
        text={formatDate(value, jalali ? 'fa' : i18n.language)}
        placeholder={placeholder}
        icon="calendar-outline"
        onPress={() => setOpen(true)}
      />
      <JalaliCalendar
        visible={open}
        value={value}
        minDate={minDate}
        maxDate={maxDate}
        title={field.label}
        onSelect={onChange}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
