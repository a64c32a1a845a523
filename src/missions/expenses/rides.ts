import { parseAmountNumber } from '../../core/amounts';
import type { TextKey } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { added } from '../../core/proofs';
import { api } from '../../gateway/api';
import type { NewTaxiExpense, TaxiExpense } from '../../gateway/endpoints/missionExpenses';
import type { WriteToMission } from '../detail/useMissionCourse';
import { changeDraft, dropFiledRows } from './expenseDrafts';
import { expenseImageUrls, rowImageUrls, type TaxiExpenseRow } from './expenseRows';
import { isValidIranianNationalId, normalizeNationalIdDigits } from './nationalId';

/** A row that says something, and what it would be filed as. */
export interface Ride {
  rowId: string;
  expense: NewTaxiExpense;
}

export function ridesOf(rows: readonly TaxiExpenseRow[]): Ride[] {
  return rows
    .map((row) => ({ rowId: row.id, expense: expenseOf(row) }))
    .filter(({ expense }) => {
      const { amount, origin, destination, driverName, transportMode, invoiceImageUrls } = expense;
      const isSaid = origin || destination || driverName || transportMode;
      return amount > 0 || isSaid || invoiceImageUrls.length > 0;
    });
}

function expenseOf(row: TaxiExpenseRow): NewTaxiExpense {
  const transportMode = row.transportMode.trim();
  const urls = rowImageUrls(row);
  return {
    amount: parseAmountNumber(row.amount) || 0,
    expenseDate: row.expenseDate.trim(),
    transportMode,
    origin: row.origin.trim(),
    destination: row.destination.trim(),
    driverName: row.driverName.trim(),
    ...(transportMode === 'charter' && {
      driverNationalId: normalizeNationalIdDigits(row.driverNationalId),
    }),
    invoiceImageUrls: urls,
    invoiceImageUrl: urls[0] ?? '',
  };
}

interface Check {
  text: TextKey;
  /** Where it shows. */
  field: keyof NewTaxiExpense;
  fails: (expense: NewTaxiExpense) => boolean;
}

const CHECKS: readonly Check[] = [
  {
    text: 'missionDetail.taxiExpenseInvalidAmount',
    field: 'amount',
    fails: ({ amount }) => !(amount > 0 && Number.isFinite(amount)),
  },
  {
    text: 'missionDetail.taxiExpenseReceiptRequired',
    field: 'invoiceImageUrls',
    fails: ({ invoiceImageUrls }) => invoiceImageUrls.length === 0,
  },
  {
    text: 'missionDetail.taxiExpenseDateRequired',
    field: 'expenseDate',
    fails: ({ expenseDate }) => !expenseDate,
  },
  {
    text: 'missionDetail.taxiExpenseTransportRequired',
    field: 'transportMode',
    fails: ({ transportMode }) => !transportMode,
  },
  {
    text: 'missionDetail.taxiExpenseRouteRequired',
    field: 'origin',
    fails: ({ origin }) => !origin,
  },
  {
    text: 'missionDetail.taxiExpenseRouteRequired',
    field: 'destination',
    fails: ({ destination }) => !destination,
  },
  {
    text: 'missionDetail.taxiExpenseDriverRequired',
    field: 'driverName',
    fails: ({ driverName }) => !driverName,
  },
  {
    text: 'missionDetail.taxiExpenseNationalIdRequired',
    field: 'driverNationalId',
    fails: ({ transportMode, driverNationalId }) =>
      transportMode === 'charter' && !isValidIranianNationalId(driverNationalId),
  },
];

export interface RideProblem {
  text: TextKey;
  /** None when there is no ride at all. */
  rowId?: string;
  field?: keyof NewTaxiExpense;
}

/** The first thing that is wrong: check by check, not ride by ride. */
export function problemOf(rides: readonly Ride[]): RideProblem | undefined {
  if (rides.length === 0) return { text: 'missionDetail.taxiExpenseNeedRow' };
  for (const { text, field, fails } of CHECKS) {
    const wrong = rides.find(({ expense }) => fails(expense));
    if (wrong) return { text, field, rowId: wrong.rowId };
  }
  return undefined;
}

/**
 * Files one ride after the other. Each leaves the form as soon as it has arrived; the first failure
 * ends it.
 */
export async function fileRides(
  missionId: string,
  rides: readonly Ride[],
  write: WriteToMission,
  done: string,
): Promise<void> {
  changeDraft(missionId, () => ({ sending: true }));
  for (const { rowId, expense } of rides) {
    const isFiled = await write({
      key: 'ride',
      request: () => api.addMissionTaxiExpense(missionId, expense),
      proof: added(({ mission }) => mission.taxiExpenses, expense, sharesReceipt),
      done: rowId === rides.at(-1)?.rowId ? done : undefined,
    });
    if (!isFiled) break;
    dropFiledRows(missionId, ({ id }) => id === rowId);
  }
  changeDraft(missionId, () => ({ sending: false }));
}

/** A ride is known by its receipts: no two uploads get the same address. */
const sharesReceipt = (filed: TaxiExpense, { invoiceImageUrls }: NewTaxiExpense): boolean =>
  expenseImageUrls(filed).some((url) => invoiceImageUrls.includes(url));

/** Those whose answer was lost stay on the form until the mission shows them. */
export function dropArrivedRows(
  missionId: string,
  filed: readonly TaxiExpense[] | undefined,
): void {
  const receipts = new Set(listOf(filed).flatMap(expenseImageUrls));
  dropFiledRows(missionId, (row) => rowImageUrls(row).some((url) => receipts.has(url)));
}
