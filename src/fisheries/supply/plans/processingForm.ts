/*
 * Turns the typed weights of a processing record into a request, finds their problems, and
 * recognises a stored record as the one sent. The list of weights drives these steps, and
 * `weightsOf` narrows it by kind, so a weight that does not apply is neither checked nor sent.
 */
import { i18n } from '../../../core/i18n';
import type { Problems } from '../../../core/useDraft';
import type {
  PlanProcessingBody,
  PlanProcessingRecord,
} from '../../../gateway/endpoints/fisheryRecords';
import { rounded } from '../../domain/numbers';
import { GLAZE_FACTOR } from '../../domain/processing';
import { toNum } from '../../domain/trucks';
import { numberProblem } from '../../kit/numberProblem';

/** In the order of the form. Only gutted fish have the last group's weights apart. */
export const PROCESSING_WEIGHTS = [
  { name: 'inputKg', label: 'fisheries.plan.inputKg' },
  { name: 'grossWeightKg', label: 'fisheries.plan.grossKg' },
  { name: 'boxWeightKg', label: 'fisheries.plan.boxKg' },
  { name: 'glazeWeightKg', label: 'fisheries.plan.glazeKg' },
  { name: 'netWeightKg', label: 'fisheries.plan.netKg' },
  { name: 'headKg', label: 'fisheries.plan.headKg', ofGutted: true },
  { name: 'caviarKg', label: 'fisheries.plan.caviarKg', ofGutted: true },
  { name: 'liverKg', label: 'fisheries.plan.liverKg', ofGutted: true },
  { name: 'gradeBKg', label: 'fisheries.plan.gradeBKg' },
] as const;

type WeightName = (typeof PROCESSING_WEIGHTS)[number]['name'];

/** All weights as typed. */
export type ProcessingForm = Record<WeightName, string> & { kind: PlanProcessingBody['kind'] };

export const EMPTY_PROCESSING: ProcessingForm = {
  kind: 'gutted',
  inputKg: '',
  grossWeightKg: '',
  boxWeightKg: '',
  glazeWeightKg: '',
  netWeightKg: '',
  headKg: '',
  caviarKg: '',
  liverKg: '',
  gradeBKg: '',
};

/**
 * Ungutted fish keep six of the nine weights; heads, caviar and liver drop out even if something
 * is still typed there.
 */
export const weightsOf = (kind: ProcessingForm['kind']) =>
  PROCESSING_WEIGHTS.filter((weight) => kind === 'gutted' || !('ofGutted' in weight));

export const processingProblems = (form: ProcessingForm): Problems<ProcessingForm> =>
  Object.fromEntries(
    weightsOf(form.kind).map(({ name, label }) => [name, numberProblem(form[name], i18n.t(label))]),
  );

/**
 * Blank weights are left out of the body instead of being sent as 0.
 */
export const processingBody = (form: ProcessingForm): PlanProcessingBody => ({
  kind: form.kind,
  ...Object.fromEntries(
    weightsOf(form.kind)
      .filter(({ name }) => form[name] !== '')
      .map(({ name }) => [name, toNum(form[name])]),
  ),
});

/**
 * A stored null equals a weight that was not sent. The full list is compared, so a record with an
 * extra weight does not match.
 */
export const isRecordedAs = (record: PlanProcessingRecord, sent: PlanProcessingBody): boolean =>
  record.kind === sent.kind &&
  PROCESSING_WEIGHTS.every(({ name }) => (record[name] ?? undefined) === sent[name]);

/** Undefined for a text that is no number. */
export function netWithoutGlaze(typed: string): number | undefined {
  // Blanks alone count as nothing typed, so they give undefined and not a weight of 0.
  const net = typed.trim() ? toNum(typed) : undefined;
  return net === undefined ? undefined : rounded(net * GLAZE_FACTOR, 2);
}
