import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';

const twoDigits = (value: number) => String(value).padStart(2, '0');

function open(mode: 'date' | 'time', value: Date): Promise<Date | null> {
  return new Promise((resolve, reject) =>
    DateTimePickerAndroid.open({
      mode,
      value,
      is24Hour: true,
      onValueChange: (_event, chosen) => resolve(chosen),
      onDismiss: () => resolve(null),
      onError: reject,
    }),
  );
}

/** The phone's own clock, from one "HH:MM" to the next; null when the user leaves it. */
export async function pickTime(start: string): Promise<string | null> {
  const [hour = 0, minute = 0] = start.split(':').map(Number);
  // On a day without a change of the clocks.
  const time = await open('time', new Date(2000, 0, 1, hour, minute));
  return time && `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`;
}

/** The phone's own calendar, from one day key to the next; null when the user leaves it. */
export async function pickDay(start: string): Promise<string | null> {
  const [year = 0, month = 1, date = 1] = start.split('-').map(Number);
  const day = await open('date', new Date(year, month - 1, date, 12));
  return day && `${day.getFullYear()}-${twoDigits(day.getMonth() + 1)}-${twoDigits(day.getDate())}`;
}
