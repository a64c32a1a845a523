import type { Translate } from '../../core/i18n';
import { invalidNumericInput, type NumberInput, type NumberRule } from '../domain/numbers';

/**
 * For `problemsOf` of a form: payloads leave out what is no number, so what was typed would be lost
 * without a word. An empty field is no problem.
 */
export const numberProblem = (typed: NumberInput, label: string, rule?: NumberRule) =>
  invalidNumericInput(typed, rule) &&
  // Without the unit at the label's end.
  ((t: Translate) => t('fisheries.notANumber', { field: label.replace(/ \([^()]*\)$/, '') }));
