import {
  formatDateGregorian,
  formatDateJalali,
  formatDateTimeJalali,
  formatDeadlineClock,
  formatTimeTehranShort,
  getCurrentJalaliMonthBoundsGregorian,
  getMissionWindowBoundsGregorian,
  gregorianToJalali,
  isJalaliLeap,
  isoDateToJalali,
  jalaliMonthFirstWeekday,
  jalaliMonthLength,
  jalaliToGregorian,
  jalaliToIsoDate,
  tehranMinuteOfDay,
  todayGregorianTehran,
  shiftDayKey,
} from './dates';

test('agrees with the calendar of the platform for three centuries', () => {
  const platform = new Intl.DateTimeFormat('en-US-u-ca-persian-nu-latn', {
    timeZone: 'UTC',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
  });
  const wrong: string[] = [];
  // Astronomers expect the leap year after that to fall one year away from the arithmetic rule.
  const last = Date.UTC(2124, 2, 19);
  // A step of 5 days meets each day of the year in turn, and year ends are added below.
  const days: number[] = [];
  for (let day = Date.UTC(1799, 2, 21); day <= last; day += 5 * 86400000) days.push(day);
  for (let year = 1800; year <= 2124; year += 1) {
    for (const day of [18, 19, 20, 21, 22]) days.push(Date.UTC(year, 2, day));
  }
  for (const time of days.filter((day) => day <= last)) {
    const date = new Date(time);
    const part = Object.fromEntries(platform.formatToParts(date).map((p) => [p.type, p.value]));
    const expected = [part.year, part.month, part.day].map(Number);
    const key = date.toISOString().slice(0, 10);
    const [year, month, day] = isoDateToJalali(key)!;
    if (`${[year, month, day]}` !== `${expected}` || jalaliToIsoDate(year, month, day) !== key) {
      wrong.push(key);
    }
  }
  expect(wrong).toEqual([]);
});

test('lets a day that does not exist run on', () => {
  expect(jalaliToGregorian(1404, 12, 30)).toEqual([2026, 3, 21]);
  expect(jalaliToGregorian('1403', '1', '32')).toEqual([2024, 4, 20]);
  expect(gregorianToJalali(2024, 2, 30)).toEqual([1402, 12, 11]);
});

test('knows leap years, month lengths and first weekdays', () => {
  const leapYears = Array.from({ length: 20 }, (_, index) => 1395 + index).filter(isJalaliLeap);
  expect(leapYears).toEqual([1395, 1399, 1403, 1408, 1412]);
  const lengths = Array.from({ length: 12 }, (_, index) => jalaliMonthLength(1404, index + 1));
  expect(lengths).toEqual([31, 31, 31, 31, 31, 31, 30, 30, 30, 30, 30, 29]);
  expect(jalaliMonthLength(1403, 12)).toBe(30);
  expect([1, 2, 4].map((month) => jalaliMonthFirstWeekday(1403, month))).toEqual([4, 0, 6]);
});

test.each([
  // A bare day is that very day; an instant takes its day and clock in Tehran.
  ['2024-03-20', '۱۴۰۳/۰۱/۰۱', '2024/03/20', '۱۵:۳۰'],
  [' 2024-03-19T21:00:00Z ', '۱۴۰۳/۰۱/۰۱', '2024/03/20', '۰۰:۳۰'],
  [new Date('2024-03-20T23:00:00Z'), '۱۴۰۳/۰۱/۰۲', '2024/03/21', '۰۲:۳۰'],
  // Summer time was still in force.
  ['2021-06-01T20:00:00Z', '۱۴۰۰/۰۳/۱۲', '2021/06/02', '۰۰:۳۰'],
  ['2024-03-20T09:05:00+03:30', '۱۴۰۳/۰۱/۰۱', '2024/03/20', '۰۹:۰۵'],
])('formats %s', (input, jalali, gregorian, clock) => {
  expect(formatDateJalali(input)).toBe(jalali);
  expect(formatDateGregorian(input)).toBe(gregorian);
  expect(formatTimeTehranShort(input)).toBe(clock);
  expect(formatDateTimeJalali(input)).toBe(`${jalali}، ${clock}`);
});

test.each([undefined, null, '', 'soon', '2024-13-45', new Date(NaN)])(
  'formats %s as nothing',
  (input) => {
    const formats = [formatDateJalali, formatDateGregorian, formatTimeTehranShort];
    expect([...formats, formatDateTimeJalali].map((format) => format(input))).toEqual(
      Array(4).fill(''),
    );
  },
);

test('takes a date-time by the date written in it, and refuses other texts', () => {
  expect(isoDateToJalali('2024-03-19T21:00:00Z')).toEqual([1402, 12, 29]);
  expect(isoDateToJalali('19-03-2024')).toBeNull();
  expect(isoDateToJalali(undefined)).toBeNull();
});

test("Tehran's day begins at 20:30 UTC", () => {
  expect(todayGregorianTehran(new Date('2024-03-19T20:29:59Z'))).toBe('2024-03-19');
  expect(todayGregorianTehran(new Date('2024-03-19T20:30:00Z'))).toBe('2024-03-20');
});

test.each([
  ['2024-03-25', '2024-03-20', '2024-04-19', '2024-05-20'],
  ['2025-03-10', '2025-02-19', '2025-03-20', '2025-04-20'],
  ['2024-12-31', '2024-12-21', '2025-01-19', '2025-02-18'],
])('finds the month and the mission window of %s', (today, start, monthEnd, windowEnd) => {
  const now = new Date(`${today}T12:00:00Z`);
  const local = (date: Date) => [
    date.getFullYear(),
    date.getMonth() + 1,
    date.getDate(),
    date.getHours(),
  ];
  const noon = (key: string) => [...key.split('-').map(Number), 12];
  const month = getCurrentJalaliMonthBoundsGregorian(now);
  const missions = getMissionWindowBoundsGregorian(now);
  expect([month.startDate, month.endDate].map(local)).toEqual([start, monthEnd].map(noon));
  expect([missions.startDate, missions.endDate].map(local)).toEqual([start, windowEnd].map(noon));
});

test('writes the deadline clock in ASCII digits', () => {
  expect(formatDeadlineClock()).toBe('00:00');
  expect(formatDeadlineClock(7, 5)).toBe('07:05');
});

test('shifts a day by the calendar, also over a change of the clock', () => {
  expect(shiftDayKey('2024-02-28', 2)).toBe('2024-03-01');
  expect(shiftDayKey('2021-03-22', -1)).toBe('2021-03-21');
});

test('reads midnight on an engine that calls it 24:00', () => {
  const { formatToParts } = Intl.DateTimeFormat.prototype;
  jest.spyOn(Intl.DateTimeFormat.prototype, 'formatToParts').mockImplementation(function (
    this: Intl.DateTimeFormat,
    date,
  ) {
    const isMidnight = (part: Intl.DateTimeFormatPart) =>
      part.type === 'hour' && part.value === '00';
    return formatToParts
      .call(this, date)
      .map((part) => (isMidnight(part) ? { ...part, value: '24' } : part));
  });
  const midnight = new Date('2026-01-01T20:30:00Z');
  expect(formatTimeTehranShort(midnight)).toBe('۰۰:۰۰');
  expect(tehranMinuteOfDay(midnight)).toBe(0);
  jest.restoreAllMocks();
});
