import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const evaluation = service('evaluation');

export const evaluationEndpoints = {
  getEvaluationMyTasks: <T>() => evaluation.get<T>(path`/my/tasks`),
  getEvaluationForm: <T>(campaignId: Id, parameters?: Filter) =>
    evaluation.get<T>(path`/campaigns/${campaignId}/form`, formQuery(parameters)),
  submitEvaluationResponse: <T>(campaignId: Id, response: object = {}) =>
    evaluation.put<T>(path`/campaigns/${campaignId}/responses`, response),
};
