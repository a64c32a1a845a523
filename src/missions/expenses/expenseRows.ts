import { todayGregorianTehran } from '../../core/dates';
import type { TaxiExpense } from '../../gateway/endpoints/missionExpenses';

export const TAXI_TRANSPORT_MODES = [
  { key: 'personal', labelKey: 'missionDetail.taxiTransportPersonal' },
  { key: 'snapp_maxim', labelKey: 'missionDetail.taxiTransportSnappMaxim' },
  { key: 'charter', labelKey: 'missionDetail.taxiTransportCharter' },
  { key: 'agency', labelKey: 'missionDetail.taxiTransportAgency' },
] as const;

export const TAXI_EXPENSE_MAX_PHOTOS = 8;

/** One ride on the form. */
export type TaxiExpenseRow = {
  /** By this a photo finds the ride that it was taken for. */
  id: string;
  /** As typed: Persian digits, grouped. */
  amount: string;
  /** A day key. */
  expenseDate: string;
  transportMode: string;
  origin: string;
  destination: string;
  driverName: string;
  driverNationalId: string;
  /** What the uploads answered. */
  invoiceImageUrls: string[];
  /** The first of them; a row of the older single-photo form has only this. */
  invoiceImageUrl?: string;
  /** Photos from the gallery are on their way. */
  uploading?: boolean;
};

let lastId = 0;

export const emptyTaxiExpenseRow = (): TaxiExpenseRow => ({
  id: String(++lastId),
  amount: '',
  expenseDate: todayGregorianTehran(),
  transportMode: '',
  origin: '',
  destination: '',
  driverName: '',
  driverNationalId: '',
  invoiceImageUrls: [],
});

type Pictured = Partial<Pick<TaxiExpenseRow, 'invoiceImageUrls' | 'invoiceImageUrl'>>;

/** The receipt photos of a row on the form. */
export function rowImageUrls(row: Pictured | null | undefined): string[] {
  const list = row?.invoiceImageUrls;
  const urls = Array.isArray(list) && list.length > 0 ? list : [row?.invoiceImageUrl];
  return urls.map((url) => String(url ?? '').trim()).filter(Boolean);
}

/** The same for a filed expense. */
export const expenseImageUrls = (expense: TaxiExpense): string[] => rowImageUrls(expense);

/** The date is always there, and a national code alone says nothing. */
export const rowHasContent = (row: TaxiExpenseRow): boolean =>
  [row.amount, row.origin, row.destination, row.driverName, row.transportMode].some((text) =>
    text.trim(),
  ) || rowImageUrls(row).length > 0;

/** A row with these photos: each once, and no more than a ride may have. */
export function withPhotos(urls: readonly string[]) {
  const invoiceImageUrls = [...new Set(urls)].slice(0, TAXI_EXPENSE_MAX_PHOTOS);
  return { invoiceImageUrls, invoiceImageUrl: invoiceImageUrls[0] ?? '' };
}
