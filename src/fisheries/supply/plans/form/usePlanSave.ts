import { useRef, useState } from 'react';
import { delivery, sentUnchanged } from '../../../../core/delivery';
import { useTranslation } from '../../../../core/i18n';
import { listOf } from '../../../../core/listOf';
import { useFiling } from '../../../../core/useFiling';
import { api } from '../../../../gateway/api';
import { currentSession } from '../../../../gateway/currentSession';
import type { HarvestPlan, HarvestPlanBody } from '../../../../gateway/endpoints/fisheryRecords';
import { answered } from '../../../../gateway/failures';
import type { Id } from '../../../../gateway/url';
import { readFarm } from '../../../domain/farms';
import { movesSentTruck, type PlanForm } from '../../../domain/trucks';
import { withChanges, type OpenedPlan } from '../planChanges';
import { hasChanged, isSamePlan, planBody, type PlanRights } from '../planForm';
import { planOf } from '../planRecords';

/** Gives what files a new plan, once also where the answer was lost. */
export function usePlanFiling(farmId: Id, rights: PlanRights) {
  const file = useFiling<HarvestPlanBody, HarvestPlan>({
    file: (plan) => api.createFisheriesPlan(farmId, plan),
    list: async () => ({ data: listOf((await readFarm(farmId)).harvestPlans) }),
    isSame: isSamePlan,
  });
  return (form: PlanForm) => file(planBody(form, rights));
}

/**
 * Gives what saves an edited plan. Up to three people fill it in at once, so it is read again first:
 * a save carries all the trucks.
 */
export function usePlanUpdate(farmId: Id, opened: OpenedPlan, rights: PlanRights) {
  const { t } = useTranslation();
  const [deliver] = useState(delivery);
  const tried = useRef<{ form: PlanForm; before: HarvestPlan; body: HarvestPlanBody }>(undefined);

  return async (form: PlanForm) => {
    const session = currentSession();
    const planId = opened.form.planId;
    const readPlan = async () => planOf(await readFarm(farmId), planId);

    const send = async () => {
      tried.current = undefined;
      const now = await readPlan();
      if (!now) throw new Error(t('fisheries.plan.empty'));
      const merged = withChanges(opened, form, now);
      const body = planBody(merged, rights);
      if (body.trucks && movesSentTruck(merged.trucks)) {
        throw new Error(t('fisheries.plan.alreadySentToProcessing'));
      }
      session.assertMine();
      tried.current = { form, before: now, body };
      await answered(api.updateFisheriesPlan(farmId, planId, body));
    };
    const hasArrived = async () => {
      if (!tried.current) return false;
      const { before, body } = tried.current;
      const now = await readPlan();
      if (!now || !hasChanged(before, body, now)) return false;
      if (tried.current.form !== form) throw sentUnchanged();
      return true;
    };
    await deliver(send, hasArrived);
  };
}
