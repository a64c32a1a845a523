import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const budget = service('budget');

export const budgetEndpoints = {
  budgetListPeriods: <T>(filter?: Filter) => budget.get<T>(path`/periods`, formQuery(filter)),
  budgetGetPeriod: <T>(id: Id) => budget.get<T>(path`/periods/${id}`),
  budgetCreatePeriod: <T>(period: object) => budget.post<T>(path`/periods`, period),
  budgetSubmitPeriod: <T>(id: Id) => budget.post<T>(path`/periods/${id}/submit`),
  budgetFinalizePeriod: <T>(id: Id) => budget.post<T>(path`/periods/${id}/finalize`),
  budgetAddLine: <T>(periodId: Id, line: object) =>
    budget.post<T>(path`/periods/${periodId}/lines`, line),
  budgetUpdateLine: <T>(lineId: Id, changes: object) =>
    budget.patch<T>(path`/lines/${lineId}`, changes),
  budgetDeleteLine: <T>(lineId: Id) => budget.delete<T>(path`/lines/${lineId}`),
};
