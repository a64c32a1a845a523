/*
 * Turns the evidence and flags of an answer into what can be shown: texts for values, names for
 * rows and badges. Absence is judged by isAbsent from the drafts, so null, undefined and '' count
 * as missing while 0 doesn't.
 */
import { formatNumber } from '../../core/amounts';
import { joinFacts } from '../../core/joinFacts';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import type {
  AnswerEvidence,
  DataAnswerMeta,
  EvidenceRow,
} from '../../gateway/endpoints/dataAssistant';
import { isAbsent, valueText } from './draft';

const DECIMALS = 10;

/** Data reads the same in both languages: 12,345. */
export const dataText = (value: unknown): string =>
  typeof value === 'number' ? formatNumber(value, 'en', DECIMALS) : valueText(value);

/**
 * One count is enough, and zero is one: { totalActive: 0 } gives true.
 */
export const hasCounts = ({ matchedCount, totalActive }: AnswerEvidence): boolean =>
  !isAbsent(matchedCount) || !isAbsent(totalActive);

export function hasEvidence(evidence: AnswerEvidence | null | undefined): boolean {
  if (!evidence || typeof evidence !== 'object') return false;
  const { matchedRows, excludedRows, sourceFiles } = evidence;
  return (
    hasCounts(evidence) ||
    [matchedRows, excludedRows, sourceFiles].some((list) => listOf<unknown>(list).length > 0)
  );
}

/** By its place in the sheet, else by the end of its id, else by its place in the answer. */
export function rowName(row: EvidenceRow, index: number): string {
  const { excelRowNumber, recordId, sourceFileName } = row;
  // The last eight characters stand for the id: 'payment-00000017' becomes '00000017'. Without a
  // row number or an id, index 2 gives '#3'.
  const name = !isAbsent(excelRowNumber)
    ? `Excel ${excelRowNumber}`
    : recordId
      ? String(recordId).slice(-8)
      : `#${index + 1}`;
  return joinFacts(ownWords(name), ownWords(sourceFileName));
}

const BADGES = {
  empty: ['empty', 'companyEmpty'],
  forbidden: ['forbidden', 'companyForbidden'],
  unauthorized: ['unauthorized', 'companyUnauthorized'],
} as const;
type Badge = keyof typeof BADGES;

/**
 * Either flag of a pair raises its badge, and both together still raise it once.
 */
export const badgesOf = (meta: DataAnswerMeta): Badge[] =>
  (Object.keys(BADGES) as Badge[]).filter((badge) => BADGES[badge].some((flag) => meta[flag]));
