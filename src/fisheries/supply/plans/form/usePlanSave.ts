/*
 * Saves a plan, either as a new one or as an update of one that others may be changing too. An
 * update takes the plan from the farm it is handed, puts the user's changes upon it, keeps what
 * belongs to trucks already sent, and sends the result. Refs carry what was last tried from one
 * attempt to the next, so that a save whose answer was lost can be recognised in the plan and
 * isn't applied twice.
 */
import { useRef, useState } from 'react';
import { useTranslation } from '../../../../core/i18n';
import { joinFacts } from '../../../../core/joinFacts';
import { added, changed } from '../../../../core/proofs';
import { useWrite } from '../../../../core/useWrite';
import { readAtPress } from '../../../../core/writeOnce';
import { api } from '../../../../gateway/api';
import type { HarvestPlan, HarvestPlanBody } from '../../../../gateway/endpoints/fisheryRecords';
import type { Id } from '../../../../gateway/url';
import { readFarm } from '../../../domain/farms';
import { movesSentTruck, withSentKept, type PlanForm } from '../../../domain/trucks';
import { withChanges } from '../planChanges';
import { hasChanged, isSamePlan, planBody, planFormOf, type PlanRights } from '../planForm';
import { planOf } from '../planRecords';

export interface PlanSaving {
  busy: boolean;
  /** Gives something once it is saved. */
  save: (form: PlanForm) => Promise<unknown>;
}

export function useNewPlan(farmId: Id, rights: PlanRights): PlanSaving {
  const { t } = useTranslation();
  const { busy, write } = useWrite(`plans of ${farmId}`, () => readFarm(farmId));
  const save = (form: PlanForm) => {
    // Built once, so that the proof looks for exactly what the request sent.
    const plan = planBody(form, rights);
    return write({
      request: () => api.createFisheriesPlan(farmId, plan),
      proof: added((farm) => farm.harvestPlans, plan, isSamePlan),
      done: t('fisheries.saved'),
      failed: t('fisheries.saveError'),
    });
  };
  return { busy, save };
}

/** Up to three people fill in a plan at once, and a save carries all its trucks. */
export function usePlanUpdate(
  farmId: Id,
  plan: HarvestPlan,
  rights: PlanRights,
): PlanSaving & { opened: PlanForm } {
  const { t } = useTranslation();
  const planId = plan._id;
  const { busy, write } = useWrite(
    `plan ${planId}`,
    readAtPress(() => readFarm(farmId)),
  );
  // Worked out on the first draw only: a later `plan` must not move the base that the user's
  // changes are measured from.
  const [opened] = useState(() => planFormOf(plan));
  /** What the plan says already of what was typed: a lost save may have arrived. */
  const saved = useRef(opened);
  const tried = useRef<{ form: PlanForm; before: HarvestPlan; body: HarvestPlanBody }>(undefined);
  /** Trucks that were to be removed or redirected, as the form was opened before one was sent. */
  const sentMeanwhile = useRef<string[]>([]);
  const triedIn = (now: HarvestPlan) =>
    tried.current && hasChanged(tried.current.before, tried.current.body, now)
      ? tried.current.form
      : undefined;

  const save = (form: PlanForm) =>
    write({
      onNewest: true,
      request: async (farm) => {
        const now = planOf(farm, planId)!;
        // If the last try did arrive, its form becomes the base. Otherwise a load added in that
        // try would count as new again and stand in the plan twice.
        saved.current = triedIn(now) ?? saved.current;
        const stored = planFormOf(now);
        const merged = withChanges(saved.current, form, stored);
        const trucks = withSentKept(merged.trucks, stored.trucks);
        const body = planBody({ ...merged, trucks }, rights);
        // Without a right to trucks the body has none, so a sent truck doesn't stop a save of the
        // head alone.
        if (body.trucks && movesSentTruck(trucks)) {
          throw new Error(t('fisheries.plan.alreadySentToProcessing'));
        }
        // Compares objects, not values: a truck that `withSentKept` has replaced is a different
        // object. Index 1 is named as truck 2.
        sentMeanwhile.current = trucks.flatMap((truck, at) =>
          truck === merged.trucks[at] ? [] : t('fisheries.plan.truckN', { n: at + 1 }),
        );
        // Noted before the request leaves, as its answer may never come.
        tried.current = { form, before: now, body };
        return api.updateFisheriesPlan(farmId, planId, body);
      },
      proof: changed(
        (farm) => planOf(farm, planId),
        (now) => triedIn(now) === form,
      ),
      done: () =>
        sentMeanwhile.current.length
          ? t('fisheries.plan.sentMeanwhile', { trucks: joinFacts(...sentMeanwhile.current) })
          : t('fisheries.saved'),
      failed: t('fisheries.saveError'),
    });
  return { busy, save, opened };
}
