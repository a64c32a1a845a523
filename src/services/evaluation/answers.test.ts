/*
 * Checks, on a form with the questions P1 and P2, that complete answers follow the form's order
 * and that stored answers are normalised.
 */
import type { EvaluationForm } from '../../gateway/endpoints/evaluation';
import { answerTo, completeAnswers, sentAnswers } from './answers';

const form: EvaluationForm = { section: { questions: [{ code: 'P1' }, { code: 'P2' }] } };

test('answers go out in the order of the questions, once each has one', () => {
  const second = answerTo('P2', null);
  expect(completeAnswers(form, [second])).toBeUndefined();
  expect(completeAnswers(form, [second, answerTo('P1', 7)])).toEqual([
    { questionCode: 'P1', score: 7, cannotEvaluate: false },
    { questionCode: 'P2', score: null, cannotEvaluate: true },
  ]);
  expect(completeAnswers({ section: {} }, [])).toEqual([]);
});

// The stored 4 has to give way to the flag, so the expected answer carries null.
test('a question that could not be judged shows no score', () => {
  const answers = [{ questionCode: 'P1', score: 4, cannotEvaluate: true }];
  expect(sentAnswers({ ...form, response: { answers } })).toEqual([answerTo('P1', null)]);
});
