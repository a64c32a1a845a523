/*
 * Converts a tonnage estimate between its stored form and the text drafts that a form edits.
 * draftLines makes the drafts, lineProblem tells what keeps them from being sent, and estimateBody
 * turns them back into numbers. Ask lineProblem first, because estimateBody puts 0 where the
 * parser yields no number. storedBody takes a stored estimate through both conversions, and
 * isSameEstimate compares what is filed with what was sent.
 */
import { listOf } from '../../../core/listOf';
import type {
  TonnageEstimate,
  TonnageEstimateBody,
  TonnageLine,
} from '../../../gateway/endpoints/fisheryRecords';
import { isSame } from '../../domain/edits';
import {
  numberText,
  parseLooseNumber,
  type NumberRule,
  type StoredTexts,
} from '../../domain/numbers';
import { newRowKey } from '../../domain/rowKeys';
import { unreadNumber, type RowNumber, type RowProblem } from '../../kit/rowProblem';

/**
 * The check for unread numbers, isBlank, contentOf and the card all go by this list. lineBody
 * names its fields itself and repeats the whole rule of the price, so change both together.
 */
export const LINE_NUMBERS = [
  { name: 'estimatedTons', label: 'fisheries.tonnage.estimatedTons' },
  { name: 'pricePerKg', label: 'fisheries.tonnage.pricePerKg', whole: true },
  { name: 'minWeightGrams', label: 'fisheries.minWeightGrams' },
  { name: 'maxWeightGrams', label: 'fisheries.maxWeightGrams' },
] as const satisfies readonly RowNumber<string>[];
type LineNumber = (typeof LINE_NUMBERS)[number]['name'];

/** A species of the farm; its numbers as typed. */
export interface LineDraft extends Record<LineNumber, string> {
  /** Stays the same while lines before it go. */
  key: string;
  species: string;
  /**
   * Texts of the numbers as loaded. draftOfLine fills in the price alone, and the parser gets it
   * beside the typed price.
   */
  stored?: StoredTexts;
}

/**
 * Without an argument this gives a new line. Each call takes a new key, and a missing or empty
 * species becomes 'salmon_trout'.
 */
export const draftOfLine = ({ species, ...line }: TonnageLine = {}): LineDraft => ({
  key: newRowKey(),
  species: species || 'salmon_trout',
  estimatedTons: numberText(line.estimatedTons),
  pricePerKg: numberText(line.pricePerKg),
  stored: { pricePerKg: numberText(line.pricePerKg) },
  minWeightGrams: numberText(line.minWeightGrams),
  maxWeightGrams: numberText(line.maxWeightGrams),
});

/**
 * No estimate, or one without lines, still gives one blank draft, so there is a line to fill in.
 */
export function draftLines(estimate: TonnageEstimate | undefined): LineDraft[] {
  const lines = listOf(estimate?.lines);
  return lines.length > 0 ? lines.map(draftOfLine) : [draftOfLine()];
}

/**
 * The species doesn't count, since a draft has one from the start. Only '' is blank; a space makes
 * the line count as filled.
 */
const isBlank = (line: LineDraft) => LINE_NUMBERS.every(({ name }) => line[name] === '');

/** What keeps the lines from being sent; where none says anything, the first one lacks it. */
export const lineProblem = (lines: readonly LineDraft[]): RowProblem | undefined =>
  unreadNumber(lines, LINE_NUMBERS) ??
  (lines.every(isBlank)
    ? {
        key: lines[0]?.key ?? '',
        field: 'estimatedTons',
        text: 'fisheries.tonnage.needLine',
      }
    : undefined);

/** Without the lines that hold no number. */
export const estimateBody = (lines: readonly LineDraft[], notes: string): TonnageEstimateBody => ({
  source: 'phone',
  lines: lines.filter((line) => !isBlank(line)).map(lineBody),
  notes,
});

/** What the form of a stored one would send. */
export const storedBody = (estimate: TonnageEstimate): TonnageEstimateBody =>
  estimateBody(draftLines(estimate), estimate.notes ?? '');

// Blanks count as 0.
const numberOf = (typed: string, rule?: NumberRule) =>
  typed === '' ? null : (parseLooseNumber(typed, rule) ?? 0);

/**
 * Names each field to be sent, so key and stored stay out of the body. '2.5' becomes 2.5 and ''
 * becomes null.
 */
const lineBody = ({ species, ...line }: LineDraft): TonnageLine => ({
  species,
  estimatedTons: numberOf(line.estimatedTons),
  pricePerKg: numberOf(line.pricePerKg, { whole: true, stored: line.stored?.pricePerKg }),
  minWeightGrams: numberOf(line.minWeightGrams),
  maxWeightGrams: numberOf(line.maxWeightGrams),
});

/**
 * Missing notes count as '' and missing numbers as null, so a filed estimate that leaves out its
 * empty fields gives the same content as a body that spells them out.
 */
const contentOf = ({ lines, notes = '' }: TonnageEstimate) => [
  notes,
  listOf(lines).map((line) => [
    line.species,
    ...LINE_NUMBERS.map(({ name }) => line[name] ?? null),
  ]),
];

/**
 * Both sides go through contentOf, so source and whatever else a filed estimate carries play no
 * part.
 */
export const isSameEstimate = (filed: TonnageEstimate, sent: TonnageEstimateBody): boolean =>
  isSame(contentOf(filed), contentOf(sent));
