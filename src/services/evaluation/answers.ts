import { listOf } from '../../core/listOf';
import type { Problems } from '../../core/useDraft';
import type { EvaluationAnswer, EvaluationForm } from '../../gateway/endpoints/evaluation';

export const SCORES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

export const questionsOf = (form: EvaluationForm) => listOf(form.section?.questions);

/** What was sent; a question that couldn't be judged has no score, whatever was stored with it. */
export function sentAnswers({ response }: EvaluationForm): EvaluationAnswer[] {
  return listOf(response?.answers).map(({ questionCode, score, cannotEvaluate }) =>
    answerTo(questionCode, cannotEvaluate ? null : score),
  );
}

/** Without a score, the question can't be judged. */
export const answerTo = (questionCode: string, score: number | null): EvaluationAnswer => ({
  questionCode,
  score,
  cannotEvaluate: score === null,
});

/** The answer of each question in the form's order; undefined while one is missing. */
export function completeAnswers(
  form: EvaluationForm,
  answers: readonly EvaluationAnswer[],
): EvaluationAnswer[] | undefined {
  const found = questionsOf(form).map((question) => findAnswer(answers, question.code));
  return found.every((answer) => answer !== undefined) ? found : undefined;
}

/** By the question's code, in the form's order. */
export const unanswered = (
  form: EvaluationForm | undefined,
  answers: readonly EvaluationAnswer[],
): Problems<Record<string, unknown>> =>
  Object.fromEntries(
    questionsOf(form ?? {})
      .filter(({ code }) => !findAnswer(answers, code))
      .map(({ code }) => [code, 'evaluation.answerAll']),
  );

export const findAnswer = (answers: readonly EvaluationAnswer[], code: string) =>
  answers.find(({ questionCode }) => String(questionCode) === String(code));
