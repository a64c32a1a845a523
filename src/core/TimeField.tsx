import { pickTime } from '../platform/dateTimePicker';
import type { FieldProps } from './FieldFrame';
import { PressField } from './PressField';
import { unawaited } from './unawaited';

/** Its value is a clock time such as "09:30", picked on the phone's own clock. */
export function TimeField({
  value,
  onChange,
  placeholder = '—',
  ...field
}: FieldProps<string> & { placeholder?: string }) {
  const choose = async () => {
    const start = value.trim();
    const time = await pickTime(/^([01]\d|2[0-3]):[0-5]\d$/.test(start) ? start : '09:00');
    if (time) onChange(time);
  };
  return (
    <PressField
      {...field}
      text={value}
      placeholder={placeholder}
      icon="time-outline"
      onPress={() => unawaited(choose)}
    />
  );
}
