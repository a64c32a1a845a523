import { service } from '../service';
import { formQuery, path, type Filter, type Id } from '../url';

const evaluation = service('evaluation');

/** A colleague whom the employee reviews. */
export interface EvaluationTask {
  /** "manager" where the employee is the colleague's manager; anything else is a peer review. */
  kind?: string;
  subject?: { name?: string } | null;
  subjectUserId: string;
  sectionKey: string;
  groupId?: string | null;
  done?: boolean;
}

export interface EvaluationCampaignTasks {
  campaign?: { id?: string; title?: string };
  doneCount?: number;
  totalCount?: number;
  tasks?: EvaluationTask[];
}

export interface EvaluationQuestion {
  code: string;
  text?: string;
}

export interface EvaluationAnswer {
  questionCode: string;
  /** From 1 to 10; null for a question that can't be judged. */
  score: number | null;
  cannotEvaluate: boolean;
}

export interface EvaluationForm {
  subject?: { name?: string } | null;
  section?: { title?: string; guideText?: string; questions?: EvaluationQuestion[] } | null;
  /** What was sent; nothing can be changed then. */
  response?: { answers?: EvaluationAnswer[] } | null;
}

interface EvaluationSubject {
  sectionKey: string;
  subjectUserId: string;
  groupId?: string;
}

export const evaluationEndpoints = {
  getEvaluationMyTasks: () => evaluation.get<EvaluationCampaignTasks[]>(path`/my/tasks`),
  /** The form about a colleague, by the fields of an `EvaluationSubject`. */
  getEvaluationForm: (campaignId: Id, subject?: Filter) =>
    evaluation.get<EvaluationForm>(path`/campaigns/${campaignId}/form`, formQuery(subject)),
  submitEvaluationResponse: (
    campaignId: Id,
    response: EvaluationSubject & { answers: readonly EvaluationAnswer[] },
  ) => evaluation.put(path`/campaigns/${campaignId}/responses`, response),
};
