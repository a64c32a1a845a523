import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const evaluation = service('evaluation');

export const evaluationEndpoints = {
  getEvaluationMyTasks: () => evaluation.get(path`/my/tasks`),
  getEvaluationForm: (campaignId: Id, parameters?: Filter) =>
    evaluation.get(path`/campaigns/${campaignId}/form`, formQuery(parameters)),
  submitEvaluationResponse: (campaignId: Id, response: object = {}) =>
    evaluation.put(path`/campaigns/${campaignId}/responses`, response),
};
