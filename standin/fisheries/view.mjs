/**
 * Derives what is shown of a farm from its stored lists: totals, list rows, search results, place
 * counts and a negotiation summary. The functions return new objects or arrays and leave the
 * stored farms unchanged, so derived figures follow the data at each call. Totals go through
 * `sum`, which keeps twelve significant digits so that 0.1 + 0.2 gives 0.3, and gives 0 for an
 * empty list.
 */
const sum = (numbers) => Number(numbers.reduce((total, one) => total + one, 0).toPrecision(12));
/**
 * Sorts a copy, newest first, by comparing times as text, so they must share one sortable format
 * such as ISO. Missing times sink to the end, and an empty list gives undefined.
 */
const latest = (list, timeOf) =>
  [...list].sort((a, b) => String(timeOf(b) ?? '').localeCompare(String(timeOf(a) ?? '')))[0];
const percent = (part, whole) => (whole > 0 ? Math.round((part / whole) * 100) : null);

/**
 * One weighed load is enough to use the weights, with the others counting as 0: 1200 and an
 * unweighed load make 1200. The capacity stands in only when no load has a weight.
 */
export const loadOf = (truck) =>
  truck.loads?.some(({ weight }) => weight !== undefined)
    ? sum(truck.loads.map(({ weight = 0 }) => weight))
    : (truck.capacityTons ?? 0);

/** The whole farm, with what the service works out. @returns {Stored<'getFisheriesFarm'>} */
export function showFarm(farm) {
  const { inventory } = farm;
  return {
    ...farm,
    ...(farm.ponds.length > 0 && { pondTonnage: tonnageOf(farm.ponds) }),
    ...(inventory && {
      inventory: {
        ...inventory,
        totalTons: sum(inventory.lines.map((line) => line.amountTons ?? 0)),
      },
    }),
  };
}

function tonnageOf(ponds) {
  const bySpecies = {};
  for (const { species, biomassKg, fishCount = 0, avgWeightGrams = 0 } of ponds) {
    // A recorded biomass wins, even 0. Otherwise 2000 fish of 500 grams make 1000 kg, which is 1
    // ton.
    const tons = (biomassKg ?? (fishCount * avgWeightGrams) / 1000) / 1000;
    bySpecies[species] = Math.round(((bySpecies[species] ?? 0) + tons) * 1000) / 1000;
  }
  return { totalTons: sum(Object.values(bySpecies)), bySpecies };
}

/** @returns {Stored<'listFisheriesFarms'>} */
export function summarise(farm) {
  const { _id, name, ownerName, ownerPhone, province, city, location, waterSource } = farm;
  const { createdBy, createdByName, verificationStatus, workflowStage } = farm;
  return {
    ...{ _id, name, ownerName, ownerPhone, province, city, location, waterSource },
    ...{ createdBy, createdByName, verificationStatus, workflowStage },
    pondCount: farm.ponds.length,
    tonnageCount: farm.tonnageEstimates.length,
    inspectionCount: farm.inspections.length,
    labCount: farm.labs.length,
    contractCount: farm.contracts.length,
    flowProgress: {
      tonnage: farm.tonnageEstimates.length > 0,
      ponds: farm.ponds.length > 0 || Boolean(farm.inventory?.lines.length),
      inspections: farm.inspections.length > 0,
      labs: farm.labs.length > 0,
      contracts: farm.contracts.length > 0,
    },
  };
}

/** Arabic letters, half-spaces and the hamza on top don't keep a name from being found. */
const fold = (text) =>
  String(text ?? '')
    .toLowerCase()
    .replace(/ي/g, 'ی')
    .replace(/ك/g, 'ک')
    .replace(/\u200c|\u0654/g, '')
    .replace(/[۰-۹]/g, (digit) => String('۰۱۲۳۴۵۶۷۸۹'.indexOf(digit)));

export function findFarms(farms, { q = '', province = '', city = '' }) {
  // A blank query leaves no words, and `every` on an empty list is true, so all farms that match
  // the place filters are returned.
  const words = fold(q).split(/\s+/).filter(Boolean);
  return farms.filter((farm) => {
    if (province && farm.province !== province) return false;
    if (city && farm.city !== city) return false;
    // The commas from `join` keep a word from matching across the end of one field and the start
    // of the next. Each word may match a different field, in any order.
    const text = fold(
      [farm.name, farm.ownerName, farm.ownerPhone, farm.city, farm.province].join(),
    );
    return words.every((word) => text.includes(word));
  });
}

/** @returns {Stored<'getFisheriesFarmFacets'>[]} */
export function facetsOf(farms) {
  const provinces = new Map();
  for (const { province, city } of farms) {
    if (!province) continue;
    const cities = provinces.get(province) ?? new Map();
    // `set` returns the map itself, so this line both counts the city and stores the province's
    // map.
    provinces.set(province, cities.set(city, (cities.get(city) ?? 0) + 1));
  }
  // Farms without a city count towards their province but get no city row, so the city counts can
  // add up to less than `count`.
  return [...provinces]
    .map(([province, cities]) => ({
      province,
      count: sum([...cities.values()]),
      cities: [...cities].filter(([city]) => city).map(([city, count]) => ({ city, count })),
    }))
    .sort((a, b) => b.count - a.count);
}

/** @returns {Stored<'getFisheriesNegotiation'>} */
export function negotiate({ inspections, labs, contracts, harvests }, mayReadPrices) {
  const inspection = latest(inspections, ({ inspectedAt }) => inspectedAt);
  const timeOf = ({ testedAt, sentAt }) => testedAt ?? sentAt;
  // Undecided tests stay out of the pass rate: two passes, one fail and one pending give 67, not
  // 50.
  const decided = labs.filter(({ result = 'pending' }) => result !== 'pending');
  const passRate = percent(
    decided.filter(({ result }) => result === 'pass').length,
    decided.length,
  );
  const lab = latest(decided, timeOf);
  const signed = contracts.filter(({ status }) => status === 'signed');
  const promisedTons = sum(signed.map(({ agreedTons }) => agreedTons ?? 0));
  const actualTons = sum(harvests.map(({ tons }) => tons ?? 0));
  const fulfillRatio = percent(actualTons, promisedTons);
  // Before the first harvest the fulfilment ratio is kept out of the risk, or a farm with a
  // freshly signed contract would be rated risky at 0 percent. `priceHidden` tells a withheld
  // price history from an empty one.
  return {
    risk: riskOf(passRate, harvests.length ? fulfillRatio : null),
    quality: {
      inspectionsCount: inspections.length,
      rejectedReports: inspections.filter(({ reviewStatus }) => reviewStatus === 'rejected').length,
      ...(inspection && {
        lastInspection: {
          inspectedAt: inspection.inspectedAt,
          inspectorOpinion: inspection.inspectorOpinion,
        },
      }),
    },
    lab: {
      passRate,
      ...(lab && { last: { testedAt: timeOf(lab), result: lab.result, labName: lab.labName } }),
    },
    trade: {
      promisedTons,
      actualTons,
      fulfillRatio,
      harvestsCount: harvests.length,
      priceHidden: !mayReadPrices,
      priceHistory: mayReadPrices
        ? contracts.map(({ _id, createdAt, price, sort, status }) => ({
            ...{ _id, createdAt, price, sort, status },
          }))
        : [],
    },
  };
}

/**
 * The worse of the known rates decides: 95 and 60 give `normal`, 95 and 40 `risky`. Exactly 50 is
 * still `normal` and exactly 90 already `reliable`. Nulls are removed first because `Math.min`
 * would treat them as 0.
 */
function riskOf(passRate, fulfillRatio) {
  const rates = [passRate, fulfillRatio].filter((rate) => rate !== null);
  if (!rates.length) return 'unknown';
  if (Math.min(...rates) < 50) return 'risky';
  return Math.min(...rates) >= 90 ? 'reliable' : 'normal';
}
