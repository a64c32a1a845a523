import type { RateSnapshot } from '../gateway/endpoints/missionRequests';
import type { MissionRecord } from '../gateway/endpoints/missions';
import { readClock } from './clock';

const DAY_MS = 86_400_000;
const MORNING = '09:00';
const EVENING = '19:00';
/** Until when on the first day a meal is still paid, and from when on the last day. */
const BREAKFAST_BEFORE = 10;
const LUNCH_BEFORE = 14;
const DINNER_FROM = 20;
const PERSONAL_CAR_DAILY = 200_000;

interface Meals {
  breakfast: number;
  lunch: number;
  dinner: number;
  days: number;
}

type Planned = Pick<
  MissionRecord,
  'startDate' | 'endDate' | 'workHoursStart' | 'workHoursEnd' | 'rateSnapshot'
>;
type Estimated = Planned & Pick<MissionRecord, 'missionType' | 'hourlyEstimatedAmount'>;

const toNumber = (value: unknown): number => {
  const number = Number(value ?? 0);
  return Number.isFinite(number) ? number : 0;
};
const toAmount = (value: unknown): number => Math.max(0, toNumber(value));

/** A clock time on the day of an instant, by the phone's calendar; null for an unreadable day. */
export function parseTimeOnDate(
  date: Date | string | null | undefined,
  time?: string,
  fallback = MORNING,
): Date | null {
  const moment = new Date(date ?? '');
  if (Number.isNaN(moment.getTime())) return null;
  const [hours, minutes] = readClock(time || fallback) ?? [9, 0];
  moment.setHours(hours, minutes, 0, 0);
  return moment;
}

/** What a traveller eats between two moments. Whole days between and the last morning count fully. */
function computeMissionMeals(start: Date | null, end: Date | null): Meals {
  if (!start || !end || end <= start) return { breakfast: 0, lunch: 0, dinner: 0, days: 0 };
  const hourOf = (moment: Date) => moment.getHours() + moment.getMinutes() / 60;
  const midnight = (moment: Date) => new Date(moment).setHours(0, 0, 0, 0);
  // Rounded, as a day may be an hour longer or shorter.
  const days = Math.round((midnight(end) - midnight(start)) / DAY_MS) + 1;
  const later = days - 1;
  return {
    breakfast: Number(hourOf(start) < BREAKFAST_BEFORE) + later,
    lunch: Number(hourOf(start) < LUNCH_BEFORE) + later,
    dinner: later + Number(hourOf(end) >= DINNER_FROM),
    days,
  };
}

const plannedMeals = ({ startDate, endDate, workHoursStart, workHoursEnd }: Planned): Meals =>
  computeMissionMeals(
    parseTimeOnDate(startDate, workHoursStart),
    parseTimeOnDate(endDate, workHoursEnd, EVENING),
  );

/** What a mission will pay, in toman. */
export function computeMissionEstimateAmount(mission: Estimated): number {
  if (mission.missionType === 'hourly') return toAmount(mission.hourlyEstimatedAmount);
  const rates = mission.rateSnapshot;
  if (!rates) return 0;
  const { breakfast, lunch, dinner, days } = plannedMeals(mission);
  return (
    breakfast * toAmount(rates.breakfast) +
    lunch * toAmount(rates.lunch) +
    dinner * toAmount(rates.dinner) +
    days * toAmount(rates.supermarket) +
    days * toAmount(rates.urbanTransportDaily)
  );
}

/** The days and the sum of a stored mission; an hourly one counts no days. */
export function computeMissionEstimateBreakdown(mission: Estimated): {
  days: number;
  total: number;
} {
  const counted = mission.missionType !== 'hourly' && mission.rateSnapshot;
  return {
    days: counted ? plannedMeals(mission).days : 0,
    total: computeMissionEstimateAmount(mission),
  };
}

/** The same before a daily request is sent: its transport decides what is paid inside the city. */
export function computeMissionEstimateBreakdownFromDraft({
  intercityTransportType,
  ...draft
}: Planned & Pick<MissionRecord, 'intercityTransportType'>): {
  days: number;
  total: number;
  totalDaily: number;
} {
  const rates: RateSnapshot = draft.rateSnapshot ?? {};
  const urbanTransportDaily = intercityTransportType === 'personal_car' ? PERSONAL_CAR_DAILY : 0;
  const { breakfast, lunch, dinner, supermarket } = rates;
  const daily = [breakfast, lunch, dinner, supermarket, urbanTransportDaily];
  const rateSnapshot = { ...rates, urbanTransportDaily };
  return {
    ...computeMissionEstimateBreakdown({ ...draft, rateSnapshot }),
    totalDaily: daily.reduce<number>((sum, rate) => sum + toNumber(rate), 0),
  };
}
