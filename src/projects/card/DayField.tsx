import { localDayKey, tehranDayAndClock } from '../../core/dates';
import type { FieldProps } from '../../core/FieldFrame';
import { useTranslation } from '../../core/i18n';
import { PressField } from '../../core/PressField';
import { pickDay } from '../../platform/dateTimePicker';
import { displayDate } from '../dueDate';

interface DayFieldProps extends Pick<FieldProps<string>, 'label' | 'hideLabel' | 'onChange'> {
  /** A day key or an instant. */
  value?: string;
  /** Shows the Jalali date in English too. */
  jalali?: boolean;
}

/** A day picked in the phone's own calendar, given as its key. */
export function DayField({ value, jalali, onChange, ...field }: DayFieldProps) {
  const { t, i18n } = useTranslation();
  const pick = async () => {
    const day = await pickDay(tehranDayAndClock(value)?.day ?? localDayKey());
    if (day) onChange(day);
  };
  return (
    <PressField
      {...field}
      text={displayDate(value, jalali ? 'fa' : i18n.language)}
      placeholder={t('projects.noDate')}
      icon="calendar-outline"
      onPress={() => void pick()}
    />
  );
}
