/*
 * Handles the paperwork of a mission's travel costs: filing and reviewing taxi rides, uploading
 * receipt pictures and fetching the expense sheet. An upload answers with a `url`, the form in
 * which a ride refers to its pictures, so pictures go up before the ride is filed. The sheet is
 * saved as a file on the device, while the other calls return the service's answer.
 */
import { announcedFileName, cleanFileName, downloadFile, headerOf } from '../downloads';
import { imagePart, type ImageFile } from '../faceUpload';
import { service, THINKING_TIMEOUT_MS } from '../service';
import { authorization } from '../transport';
import { path, type Id } from '../url';

const attendance = service('attendance');

/** One ride as it is filed. */
export interface NewTaxiExpense {
  /** Toman. */
  amount: number;
  /** YYYY-MM-DD */
  expenseDate: string;
  transportMode: string;
  origin: string;
  destination: string;
  driverName: string;
  /** For a charter only. */
  driverNationalId?: string;
  invoiceImageUrls: string[];
  /** The first of them, or an empty text. */
  invoiceImageUrl: string;
}

/** A ride as it is stored; older ones hold a single picture. */
export interface TaxiExpense extends Partial<NewTaxiExpense> {
  /**
   * `Partial` leaves each filed field optional, so a reader must cope with a missing
   * `invoiceImageUrls` and fall back to `invoiceImageUrl`.
   */
  _id: string;
  note?: string;
  submittedBy?: { name?: string; email?: string };
  /** Pending when missing. */
  status?: 'pending' | 'approved' | 'rejected';
  reviewNote?: string;
}

export interface TaxiExpenseReview {
  /**
   * Has no "pending", so a review can't put a ride back to waiting.
   */
  action: 'approved' | 'rejected';
  reviewNote: string;
}

export const missionExpenseEndpoints = {
  async downloadMissionTravelExpenseXlsx(id: Id): Promise<{ path: string; filename: string }> {
    // The time in milliseconds keeps repeated downloads of one mission's sheet under separate
    // local names.
    const download = await downloadFile({
      service: 'attendance',
      path: path`/missions/${id}/travel-expenses.xlsx`,
      fileName: `travel-expense-${cleanFileName(String(id))}-${Date.now()}.xlsx`,
    });
    // `path` locates the saved file; `filename` is the name the gateway announced, so the two may
    // differ.
    return {
      path: download.uri,
      filename:
        announcedFileName(headerOf(download, 'content-disposition')) || 'travel-expense.xlsx',
    };
  },
  addMissionTaxiExpense: (id: Id, expense: NewTaxiExpense) =>
    attendance.post(path`/missions/${id}/taxi-expenses`, expense),
  reviewMissionTaxiExpense: (id: Id, expenseId: Id, review: TaxiExpenseReview) =>
    attendance.post(path`/missions/${id}/taxi-expenses/${expenseId}/review`, review),
  async uploadMissionReceipt(id: Id, image: ImageFile | null | undefined, category = 'receipt') {
    // Since the method is async, a missing picture or an empty `uri` rejects the promise, before
    // any request is made.
    if (!image?.uri) throw new Error('Invalid image');
    const uri = /^[a-z]+:/i.test(image.uri) ? image.uri : `file://${image.uri}`;
    return attendance.send<{ url?: string }>('POST', path`/missions/${id}/receipts/upload`, {
      headers: authorization(),
      body: [imagePart(uri, image, 'receipt.jpg'), { name: 'category', value: category }],
      timeoutMs: THINKING_TIMEOUT_MS,
    });
  },
};
