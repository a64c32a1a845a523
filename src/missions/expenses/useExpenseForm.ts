import { useEffect, useState } from 'react';
import { formatAmountInput } from '../../core/amounts';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import type { ReceiptUpload } from '../routes';
import {
  clearMissionTaxiExpenseDraft,
  loadMissionTaxiExpenseDraft,
  resolveTaxiExpenseRows,
  saveMissionTaxiExpenseDraft,
  type MissionTab,
} from './expenseDrafts';
import {
  emptyTaxiExpenseRow,
  rowImageUrls,
  TAXI_EXPENSE_MAX_PHOTOS,
  type TaxiExpenseRow,
} from './expenseRows';

export type ExpenseForm = ReturnType<typeof useExpenseForm>;

interface ExpenseFormOptions {
  missionId: string;
  tab: MissionTab;
  showTab: (tab: MissionTab) => void;
  /** A photo that comes back from the camera. */
  receiptUpload: ReceiptUpload | undefined;
}

/** The form for new expenses. It outlives its tab, and its draft the mission's screen. */
export function useExpenseForm({ missionId, tab, showTab, receiptUpload }: ExpenseFormOptions) {
  const navigation = useMainNavigation();
  const [{ rows, isOpen }, setForm] = useState(() => {
    const draft = loadMissionTaxiExpenseDraft(missionId);
    return {
      rows: draft?.rows.length ? draft.rows : [emptyTaxiExpenseRow()],
      isOpen: draft?.showInput ?? false,
    };
  });
  const setRows = (change: (rows: TaxiExpenseRow[]) => TaxiExpenseRow[]) =>
    setForm((form) => ({ ...form, rows: change(form.rows) }));
  const changeRow = (index: number, change: Partial<TaxiExpenseRow>) =>
    setRows((before) => before.map((row, at) => (at === index ? { ...row, ...change } : row)));

  useEffect(() => {
    const isWorthKeeping = isOpen || rows.some((row) => row.amount || rowImageUrls(row).length);
    if (!isWorthKeeping) return;
    saveMissionTaxiExpenseDraft(missionId, { rows, showInput: isOpen, activeTab: tab });
  }, [missionId, rows, isOpen, tab]);

  useEffect(() => {
    if (!receiptUpload?.url) return;
    const { rowIndex, url, draftRows } = receiptUpload;
    if (Number.isFinite(Number(rowIndex)) && Number(rowIndex) >= 0) {
      setForm((form) => ({
        rows: withPhoto(
          resolveTaxiExpenseRows(form.rows, draftRows as unknown as TaxiExpenseRow[], missionId),
          Number(rowIndex),
          url,
        ),
        isOpen: true,
      }));
      showTab('expenses');
    }
    navigation.setParams({ receiptUpload: undefined });
  }, [receiptUpload, missionId, navigation, showTab]);

  return {
    rows,
    isOpen,
    open: () => {
      setForm((form) => ({ ...form, isOpen: true }));
      showTab('expenses');
    },
    /** Closes the form and forgets what was filled in. */
    cancel: () => {
      setForm({ rows: [emptyTaxiExpenseRow()], isOpen: false });
      clearMissionTaxiExpenseDraft(missionId);
    },
    changeRow,
    changeAmount: (index: number, text: string) =>
      changeRow(index, { amount: formatAmountInput(text) }),
    changePhotos: (index: number, urls: string[]) => changeRow(index, photosOf(urls)),
    addRow: () => setRows((before) => [...before, emptyTaxiExpenseRow()]),
    removeRow: (index: number) =>
      setRows((before) => (before.length > 1 ? before.filter((_, at) => at !== index) : before)),
  };
}

const photosOf = (urls: string[]) => ({ invoiceImageUrls: urls, invoiceImageUrl: urls[0] ?? '' });

/** A photo for a row that isn't there adds nothing. */
const withPhoto = (rows: TaxiExpenseRow[], index: number, url: string): TaxiExpenseRow[] =>
  rows.map((row, at) => {
    if (at !== index) return row;
    const urls = [...new Set([...rowImageUrls(row), url])];
    return { ...row, ...photosOf(urls.slice(0, TAXI_EXPENSE_MAX_PHOTOS)) };
  });
