import { currentSession, type Session } from '../../gateway/currentSession';
import { emptyTaxiExpenseRow, rowHasContent, type TaxiExpenseRow } from './expenseRows';

export type MissionTab = 'overview' | 'actions' | 'expenses';

/** How a mission's expense form stands. */
export interface TaxiExpenseDraft {
  rows: TaxiExpenseRow[];
  /** The form is open. */
  showInput: boolean;
  /** The tab of the mission to show again. */
  activeTab: MissionTab;
  /** Its rides are on their way. */
  sending?: boolean;
}

// In memory only, by mission. They are the forms themselves and no copies: photos and answers that
// arrive late find the rides as they are now, whatever screen shows them, or not at all. The next
// employee on this phone must not find them either.
const drafts = new Map<string, { draft: TaxiExpenseDraft; session: Session }>();
const listeners = new Set<() => void>();

const tellAll = () => listeners.forEach((listener) => listener());

export function onMissionTaxiExpenseDrafts(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function saveMissionTaxiExpenseDraft(
  missionId: string,
  draft: Partial<TaxiExpenseDraft> | null | undefined,
): void {
  const key = missionId.trim();
  if (!key || !draft) return;
  drafts.set(key, {
    draft: {
      ...draft,
      rows: Array.isArray(draft.rows) ? draft.rows : [emptyTaxiExpenseRow()],
      showInput: Boolean(draft.showInput),
      activeTab: draft.activeTab ?? 'expenses',
    },
    session: currentSession(),
  });
  tellAll();
}

export function loadMissionTaxiExpenseDraft(missionId: string): TaxiExpenseDraft | undefined {
  const key = missionId.trim();
  const kept = drafts.get(key);
  if (kept?.session.stillMine()) return kept.draft;
  drafts.delete(key);
  return undefined;
}

export function clearMissionTaxiExpenseDraft(missionId: string): void {
  if (drafts.delete(missionId.trim())) tellAll();
}

/** Does nothing once the form was filed or cancelled. */
export function changeDraft(
  missionId: string,
  change: (draft: TaxiExpenseDraft) => Partial<TaxiExpenseDraft>,
): void {
  const draft = loadMissionTaxiExpenseDraft(missionId);
  if (draft) saveMissionTaxiExpenseDraft(missionId, { ...draft, ...change(draft) });
}

export const findRow = (missionId: string, rowId: string): TaxiExpenseRow | undefined =>
  loadMissionTaxiExpenseDraft(missionId)?.rows.find(({ id }) => id === rowId);

export const changeRow = (
  missionId: string,
  rowId: string,
  change: (row: TaxiExpenseRow) => Partial<TaxiExpenseRow>,
): void =>
  changeDraft(missionId, ({ rows }) => ({
    rows: rows.map((row) => (row.id === rowId ? { ...row, ...change(row) } : row)),
  }));

/** Takes rides that were filed off the form, and closes it after the last one. */
export function dropFiledRows(missionId: string, isFiled: (row: TaxiExpenseRow) => boolean): void {
  const rows = loadMissionTaxiExpenseDraft(missionId)?.rows ?? [];
  const rest = rows.filter((row) => !isFiled(row));
  if (rest.length === rows.length) return;
  if (rest.some(rowHasContent)) changeDraft(missionId, () => ({ rows: rest }));
  else clearMissionTaxiExpenseDraft(missionId);
}
