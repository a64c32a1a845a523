/*
 * Works out two summaries from the farms' nested harvest plans: totals with upcoming plans, and a
 * week of factory input by day. Both first flatten the plans into farm and plan pairs, since each
 * result needs facts from both. Days are compared as the first ten characters of ISO strings, and
 * nothing is written back to the farms.
 */
import { addDays, tehranDay } from '../dates.mjs';
import { loadOf } from './view.mjs';

const HOUR = 3_600_000;
const CLOSED = ['done', 'completed', 'stored', 'cancelled'];

const plansOf = (farms) =>
  farms.flatMap((farm) => farm.harvestPlans.map((plan) => ({ farm, plan })));

/** @returns {Stored<'getFisheriesDashboard'>} */
export function dashboardOf({ farms, exports: shipments = [], cartons = [] }) {
  const open = plansOf(farms).filter(({ plan }) => !CLOSED.includes(plan.status));
  // Negative once the cutoff has passed. A missing cutoff gives NaN, which fails both comparisons
  // below, so such a plan is not counted as due.
  const hoursToCutoff = ({ plan }) => (Date.parse(plan.feedCutoffAt) - Date.now()) / HOUR;
  // A plan without `plannedAt` fails the date filter, so the sort after it can call
  // `localeCompare` without a check. Plans from earlier today still count as upcoming.
  return {
    farms: farms.length,
    catchReady: farms.filter((farm) => ['contract', 'approved'].includes(farm.workflowStage))
      .length,
    qcApproved: qcFarms(farms).length,
    openPlans: open.length,
    cutoffDueNext72h: open.filter((one) => hoursToCutoff(one) > 0 && hoursToCutoff(one) <= 72)
      .length,
    activeExports: shipments.filter(({ status }) => !['done', 'cancelled'].includes(status)).length,
    coldStorageBoxes: cartons.length,
    shopShipments: farms.flatMap(({ shopShipments }) => shopShipments).length,
    upcomingPlans: open
      .filter(({ plan }) => plan.plannedAt?.slice(0, 10) >= tehranDay())
      .sort((a, b) => a.plan.plannedAt.localeCompare(b.plan.plannedAt))
      .slice(0, 20)
      .map(({ farm, plan }) => ({
        _id: plan._id,
        farmId: farm._id,
        farm: { name: farm.name, city: farm.city, province: farm.province },
        plannedAt: plan.plannedAt,
        factory: plan.factory,
        status: plan.status,
        ...(plan.feedCutoffNotifiedAt && { feedCutoffNotifiedAt: plan.feedCutoffNotifiedAt }),
      })),
  };
}

/** Those whose samples all passed. */
export const qcFarms = (farms) =>
  farms.filter(({ labs }) => labs.length > 0 && labs.every(({ result }) => result === 'pass'));

/** Seven days from `start`, or from today. @returns {Stored<'getFisheriesFactoryWeek'>} */
export function factoryWeekOf(farms, start = tehranDay()) {
  // Only cancelled plans go; finished ones stay, because their processing results belong in the
  // week too.
  const plans = plansOf(farms).filter(({ plan }) => plan.status !== 'cancelled');
  return {
    days: Array.from({ length: 7 }, (_, count) => {
      const date = addDays(start, count);
      const factories = new Map();
      for (const { farm, plan } of plans) {
        if (plan.plannedAt?.slice(0, 10) !== date) continue;
        // `||` rather than `??`, so that an empty factory name also lands under `unknown`.
        const factory = plan.factory || 'unknown';
        const entry = factories.get(factory) ?? { factory, inputKg: 0, plans: [] };
        const results = farm.processing.filter(({ planId }) => planId === plan._id);
        for (const truck of plan.trucks ?? []) entry.inputKg += loadOf(truck);
        // `netKg` stays absent until a processing record turns up, which keeps "not processed yet"
        // apart from a net weight of zero.
        for (const { netWeightKg } of results)
          entry.netKg = (entry.netKg ?? 0) + (netWeightKg ?? 0);
        entry.plans.push({ _id: plan._id, overdue: isOverdue(plan) });
        factories.set(factory, entry);
      }
      return { date, factories: [...factories.values()] };
    }),
  };
}

/** The last feed should have been given, and nobody has told the farm. */
const isOverdue = ({ feedCutoffAt, feedCutoffNotifiedAt, status }) =>
  !CLOSED.includes(status) && !feedCutoffNotifiedAt && Date.parse(feedCutoffAt) < Date.now();
