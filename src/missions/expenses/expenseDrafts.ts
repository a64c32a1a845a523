import { currentSession, type Session } from '../../gateway/currentSession';
import { emptyTaxiExpenseRow, rowHasContent, type TaxiExpenseRow } from './expenseRows';

export type MissionTab = 'overview' | 'actions' | 'expenses';

/** How a mission's expense form was left. */
export interface TaxiExpenseDraft {
  rows: TaxiExpenseRow[];
  /** The form was open. */
  showInput: boolean;
  /** The tab of the mission to show again. */
  activeTab: MissionTab;
}

// In memory only, by mission. The next employee on this phone must not find them.
const drafts = new Map<string, { draft: TaxiExpenseDraft; session: Session }>();

export function saveMissionTaxiExpenseDraft(
  missionId: string,
  draft: Partial<TaxiExpenseDraft> | null | undefined,
): void {
  const key = missionId.trim();
  if (!key || !draft) return;
  drafts.set(key, {
    draft: {
      rows: Array.isArray(draft.rows) ? draft.rows : [emptyTaxiExpenseRow()],
      showInput: Boolean(draft.showInput),
      activeTab: draft.activeTab ?? 'expenses',
    },
    session: currentSession(),
  });
}

export function loadMissionTaxiExpenseDraft(missionId: string): TaxiExpenseDraft | undefined {
  const key = missionId.trim();
  const kept = drafts.get(key);
  if (kept?.session.stillMine()) return kept.draft;
  drafts.delete(key);
  return undefined;
}

export function clearMissionTaxiExpenseDraft(missionId: string): void {
  drafts.delete(missionId.trim());
}

/**
 * The rows that an arriving photo belongs to: those on the screen, unless they were reset while it
 * was on its way.
 */
export function resolveTaxiExpenseRows(
  current: TaxiExpenseRow[] | null | undefined,
  fallback: TaxiExpenseRow[] | null | undefined,
  missionId: string,
): TaxiExpenseRow[] {
  const candidates = [current, fallback, loadMissionTaxiExpenseDraft(missionId)?.rows];
  const filled = candidates.find((rows) => Array.isArray(rows) && rows.some(rowHasContent));
  return filled ?? (current?.length ? current : [emptyTaxiExpenseRow()]);
}
