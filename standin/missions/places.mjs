import { ORGANISATIONS } from '../organisation.mjs';

/** Missions may be filed under companies whose people don't use the app. */
export const COMPANIES = [
  ...ORGANISATIONS,
  { _id: 'org-sabalan', name: 'لبنیات نمونهٔ سبلان' },
  { _id: 'org-zagros', name: 'کشت و صنعت نمونهٔ زاگرس' },
  { _id: 'org-karaneh-trade', name: 'Karaneh Trading (شعبهٔ قشم)' },
];

const usual = { breakfast: 150_000, lunch: 300_000, dinner: 250_000, supermarket: 100_000 };
const coast = { breakfast: 200_000, lunch: 420_000, dinner: 380_000, supermarket: 150_000 };

/** What each city pays a day, in toman. The company has a residence and a driver in Bandar Abbas. */
const RATES = {
  تهران: { تهران: usual, دماوند: usual, ورامین: usual },
  گیلان: { رشت: usual, 'بندر انزلی': coast, لاهیجان: usual },
  مازندران: { ساری: usual, بابلسر: coast, تنکابن: usual },
  هرمزگان: {
    بندرعباس: { ...coast, hasAccommodation: true, hasUrbanDriver: true },
    قشم: coast,
  },
  'چهارمحال و بختیاری': { شهرکرد: usual, بروجن: usual },
  فارس: { شیراز: usual, مرودشت: usual },
};

export const provinces = Object.keys(RATES);
export const citiesByProvince = Object.fromEntries(
  Object.entries(RATES).map(([province, cities]) => [province, Object.keys(cities)]),
);

/** The rate of a place, or null for one that has none. */
export function rateOf(province, city) {
  const rate = RATES[province]?.[city];
  if (!rate) return null;
  const { breakfast, lunch, dinner, supermarket } = rate;
  return {
    hasAccommodation: false,
    hasUrbanDriver: false,
    urbanTransportDaily: 0,
    ...rate,
    totalDaily: breakfast + lunch + dinner + supermarket,
  };
}

/** The rate as it is kept with a mission: whoever drives their own car is paid for the city too. */
export function snapshotFor({ province, city, intercityTransportType }) {
  const rate = rateOf(province, city);
  if (!rate || intercityTransportType !== 'personal_car') return rate;
  return { ...rate, urbanTransportDaily: 200_000, totalDaily: rate.totalDaily + 200_000 };
}
