/*
 * Turns the rows of the taxi expense form into expenses, checks them and files them with the
 * mission. Rows pass through ridesOf, which drops those that say nothing; problemsOf checks what
 * is left, and fileRides sends the same rides one by one. The draft store is the shared state:
 * filing marks it as sending and takes out each row that has arrived. Rows whose answer was lost
 * are matched later by receipt address, in dropArrivedRows.
 */
import { parseAmountNumber } from '../../core/amounts';
import { listOf } from '../../core/listOf';
import { added } from '../../core/proofs';
import type { Problems } from '../../core/useDraft';
import { api } from '../../gateway/api';
import type { NewTaxiExpense, TaxiExpense } from '../../gateway/endpoints/missionExpenses';
import type { WriteToMission } from '../detail/useMissionCourse';
import { changeDraft, dropFiledRows } from './expenseDrafts';
import { expenseImageUrls, rowImageUrls, type TaxiExpenseRow } from './expenseRows';
import { isValidIranianNationalId, normalizeNationalIdDigits } from './nationalId';

/** A row that says something, and what it would be filed as. */
export interface Ride {
  /**
   * Leads back to the draft row, so that a problem can be shown beside it and a filed ride taken
   * off the form.
   */
  rowId: string;
  expense: NewTaxiExpense;
}

/**
 * Blank rows are left out without a complaint, so the result can be shorter than the input. The
 * order stays.
 */
export function ridesOf(rows: readonly TaxiExpenseRow[]): Ride[] {
  return rows
    .map((row) => ({ rowId: row.id, expense: expenseOf(row) }))
    .filter(({ expense }) => {
      const { amount, origin, destination, driverName, transportMode, invoiceImageUrls } = expense;
      // The date and the national code are not asked about: an empty row already has a date, and a
      // code without any other detail is no ride.
      const isSaid = origin || destination || driverName || transportMode;
      return amount > 0 || isSaid || invoiceImageUrls.length > 0;
    });
}

/**
 * An amount that can't be read becomes 0, which problemsIn then reports. The national code is
 * included for a charter only, so one typed before the mode was changed is not sent. The first
 * photo is sent a second time as the single invoiceImageUrl, or '' without photos.
 */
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

/** By ride and field, such as "3 amount". */
export type RideProblems = Problems<Record<string, unknown>>;
/**
 * The space keeps the key from looking like an integer. Objects list integer keys first, which
 * would upset the form order that problemsOf promises.
 */
export const placeOf = (rowId: string, field: keyof NewTaxiExpense) => `${rowId} ${field}`;

/** What is wrong on the form, in its order; one that says nothing lacks its first ride. */
export function problemsOf(rows: readonly TaxiExpenseRow[]): RideProblems {
  const rides = ridesOf(rows);
  const [first] = rows;
  // With no rows at all this is skipped and the result is empty.
  if (rides.length === 0 && first) {
    return { [placeOf(first.id, 'amount')]: 'missionDetail.taxiExpenseNeedRow' };
  }
  // Fields in order are kept with the value false, so a caller has to look for truthy values
  // instead of counting keys.
  const problems = rides.flatMap(({ rowId, expense }) =>
    Object.entries(problemsIn(expense)).map(([field, problem]) => [
      placeOf(rowId, field as keyof NewTaxiExpense),
      problem,
    ]),
  );
  return Object.fromEntries(problems) as RideProblems;
}

/**
 * The order of the keys decides which problem comes first within a ride. The test on the amount is
 * written as a negation so that NaN fails it too.
 */
const problemsIn = (expense: NewTaxiExpense): Problems<NewTaxiExpense> => ({
  amount: !(expense.amount > 0) && 'missionDetail.taxiExpenseInvalidAmount',
  expenseDate: !expense.expenseDate && 'missionDetail.taxiExpenseDateRequired',
  transportMode: !expense.transportMode && 'missionDetail.taxiExpenseTransportRequired',
  origin: !expense.origin && 'missionDetail.taxiExpenseRouteRequired',
  destination: !expense.destination && 'missionDetail.taxiExpenseRouteRequired',
  driverName: !expense.driverName && 'missionDetail.taxiExpenseDriverRequired',
  driverNationalId:
    expense.transportMode === 'charter' &&
    !isValidIranianNationalId(expense.driverNationalId) &&
    'missionDetail.taxiExpenseNationalIdRequired',
  invoiceImageUrls:
    expense.invoiceImageUrls.length === 0 && 'missionDetail.taxiExpenseReceiptRequired',
});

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
  // Set before the first request and taken back after the loop, also when a failure has ended it
  // early.
  changeDraft(missionId, () => ({ sending: true }));
  for (const { rowId, expense } of rides) {
    // The proof compares the mission's taxi expenses with this one by receipt, as a filed ride
    // carries the addresses it was sent with. Only the last ride passes the closing text: of three
    // rides, the first two pass undefined.
    const isFiled = await write({
      key: 'ride',
      request: () => api.addMissionTaxiExpense(missionId, expense),
      proof: added(({ mission }) => mission.taxiExpenses, expense, sharesReceipt),
      done: rowId === rides.at(-1)?.rowId ? done : undefined,
    });
    if (!isFiled) break;
    // Dropped right after its own success, so that trying again after a later failure does not
    // file this ride twice.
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
  // One shared address is enough. A row without photos matches nothing and stays.
  dropFiledRows(missionId, (row) => rowImageUrls(row).some((url) => receipts.has(url)));
}
