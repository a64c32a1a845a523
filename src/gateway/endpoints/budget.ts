import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const budget = service('budget');

export const budgetEndpoints = {
  budgetListPeriods: (filter?: Filter) => budget.get(path`/periods`, formQuery(filter)),
  budgetGetPeriod: (id: Id) => budget.get(path`/periods/${id}`),
  budgetCreatePeriod: (period: object) => budget.post(path`/periods`, period),
  budgetSubmitPeriod: (id: Id) => budget.post(path`/periods/${id}/submit`),
  budgetFinalizePeriod: (id: Id) => budget.post(path`/periods/${id}/finalize`),
  budgetAddLine: (periodId: Id, line: object) =>
    budget.post(path`/periods/${periodId}/lines`, line),
  budgetUpdateLine: (lineId: Id, changes: object) => budget.patch(path`/lines/${lineId}`, changes),
  budgetDeleteLine: (lineId: Id) => budget.delete(path`/lines/${lineId}`),
};
