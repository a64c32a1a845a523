import {
  computeMissionEstimateBreakdown,
  computeMissionEstimateBreakdownFromDraft,
  parseTimeOnDate,
} from './estimate';

const rates = { breakfast: 150_000, lunch: 300_000, dinner: 250_000, supermarket: 100_000 };

test.each<[string, string, string, number, number, number]>([
  // first day, last day, hours, urban transport, days, total
  ['2026-05-04', '2026-05-04', '09:00 21:00', 0, 1, 800_000],
  ['2026-05-04', '2026-05-04', '15:00 19:00', 0, 1, 100_000],
  ['2026-05-04', '2026-05-06', '09:00 21:00', 0, 3, 2_400_000],
  ['2026-05-04', '2026-05-06', '11:30 18:00', 200_000, 3, 2_600_000],
  ['2026-05-04', '2026-05-05', '08:00 07:00', 0, 2, 1_350_000],
  ['2026-05-04', '2026-05-08', ' ', 200_000, 5, 4_750_000],
  // An unreadable time is nine in the morning, also for the end.
  ['2026-05-04', '2026-05-04', '9:00 24:00', 0, 0, 0],
  ['2026-05-05', '2026-05-04', '09:00 21:00', 0, 0, 0],
  ['soon', '2026-05-04', '09:00 21:00', 0, 0, 0],
])('%s to %s, %s', (startDate, endDate, hours, urbanTransportDaily, days, total) => {
  const [workHoursStart, workHoursEnd] = hours.split(' ');
  const rateSnapshot = { ...rates, urbanTransportDaily };
  expect(
    computeMissionEstimateBreakdown({
      ...{ startDate, endDate, workHoursStart, workHoursEnd, rateSnapshot },
    }),
  ).toEqual({ days, total });
});

test('an hourly mission pays what the gateway says, a daily one nothing without rates', () => {
  const hourly = (hourlyEstimatedAmount: unknown) =>
    computeMissionEstimateBreakdown({
      missionType: 'hourly',
      hourlyEstimatedAmount: hourlyEstimatedAmount as number,
      rateSnapshot: rates,
      ...SPAN,
    });
  expect(hourly(450_000)).toEqual({ days: 0, total: 450_000 });
  expect(hourly(-1)).toEqual({ days: 0, total: 0 });
  expect(hourly('much')).toEqual({ days: 0, total: 0 });
  expect(computeMissionEstimateBreakdown(SPAN)).toEqual({ days: 0, total: 0 });
});

const SPAN = {
  ...{ startDate: '2026-05-04', endDate: '2026-05-05' },
  ...{ workHoursStart: '09:00', workHoursEnd: '21:00' },
};

test.each([
  ['bus', { ...rates, urbanTransportDaily: 70_000 }, 800_000, 1_600_000],
  ['personal_car', rates, 1_000_000, 2_000_000],
  ['personal_car', null, 200_000, 400_000],
  ['bus', { lunch: -5, dinner: 'x' as never, supermarket: 10 }, 5, 20],
])('a request by %s with %j', (intercityTransportType, rateSnapshot, totalDaily, total) => {
  expect(
    computeMissionEstimateBreakdownFromDraft({ ...SPAN, intercityTransportType, rateSnapshot }),
  ).toEqual({ days: 2, total, totalDaily });
});

test('puts a time on a day', () => {
  const text = (...args: Parameters<typeof parseTimeOnDate>) =>
    parseTimeOnDate(...args)
      ?.toTimeString()
      .slice(0, 8);
  expect(text('2026-05-04', ' 08:30 ')).toBe('08:30:00');
  expect(text('2026-05-04', '', '19:00')).toBe('19:00:00');
  expect(text('2026-05-04', '09:00:30', '19:00')).toBe('09:00:00');
  expect(parseTimeOnDate(null, '09:00')).toBeNull();
});
