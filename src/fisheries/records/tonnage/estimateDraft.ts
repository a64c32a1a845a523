import { listOf } from '../../../core/listOf';
import type {
  TonnageEstimate,
  TonnageEstimateBody,
  TonnageLine,
} from '../../../gateway/endpoints/fisheryRecords';
import { isMistypedNumber, numberText, parseLooseNumber } from '../../domain/numbers';

export const LINE_NUMBERS = [
  'estimatedTons',
  'pricePerKg',
  'minWeightGrams',
  'maxWeightGrams',
] as const;
export type LineNumber = (typeof LINE_NUMBERS)[number];

/** A species of the farm; its numbers as typed. */
export interface LineDraft extends Record<LineNumber, string> {
  /** Stays the same while lines before it go. */
  key: number;
  species: string;
}

let lastKey = 0;

export const draftOfLine = ({ species, ...line }: TonnageLine = {}): LineDraft => ({
  key: ++lastKey,
  species: species || 'salmon_trout',
  estimatedTons: numberText(line.estimatedTons),
  pricePerKg: numberText(line.pricePerKg),
  minWeightGrams: numberText(line.minWeightGrams),
  maxWeightGrams: numberText(line.maxWeightGrams),
});

export function draftLines(estimate: TonnageEstimate | undefined): LineDraft[] {
  const lines = listOf(estimate?.lines);
  return lines.length > 0 ? lines.map(draftOfLine) : [draftOfLine()];
}

/** The first number that doesn't read, by its line. */
export function unreadableNumber(lines: readonly LineDraft[]) {
  for (const line of lines) {
    const name = LINE_NUMBERS.find((number) => isMistypedNumber(line[number]));
    if (name) return { key: line.key, name, typed: line[name] };
  }
  return undefined;
}

/** Without the lines that hold no number. */
export const estimateBody = (lines: readonly LineDraft[], notes: string): TonnageEstimateBody => ({
  source: 'phone',
  lines: lines.filter((line) => LINE_NUMBERS.some((name) => line[name] !== '')).map(lineBody),
  notes,
});

/** What the form of a stored one would send. */
export const storedBody = (estimate: TonnageEstimate): TonnageEstimateBody =>
  estimateBody(draftLines(estimate), estimate.notes ?? '');

// Blanks count as 0.
const numberOf = (typed: string) => (typed === '' ? null : (parseLooseNumber(typed) ?? 0));

const lineBody = ({ species, ...line }: LineDraft): TonnageLine => ({
  species,
  estimatedTons: numberOf(line.estimatedTons),
  pricePerKg: numberOf(line.pricePerKg),
  minWeightGrams: numberOf(line.minWeightGrams),
  maxWeightGrams: numberOf(line.maxWeightGrams),
});

const contentOf = ({ lines, notes }: TonnageEstimate) =>
  JSON.stringify([
    notes ?? '',
    listOf(lines).map((line) => [line.species, ...LINE_NUMBERS.map((name) => line[name] ?? null)]),
  ]);

export const isSameEstimate = (filed: TonnageEstimate, sent: TonnageEstimateBody): boolean =>
  contentOf(filed) === contentOf(sent);
