/*
 * Connects the stored expense draft of a mission with the screen that shows it. The draft lives
 * outside React: the hook subscribes to it, and the returned actions write to the store, which
 * brings the new rows back through the subscription. Photos come in by two ways, from the picker
 * directly and from the camera screen as a route parameter that an effect takes in. Rows are
 * addressed by id, because their positions can change meanwhile.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { useSend } from '../../core/useSend';
import type { ReceiptUpload } from '../routes';
import {
  changeDraft,
  changeRow,
  clearMissionTaxiExpenseDraft,
  findRow,
  loadMissionTaxiExpenseDraft,
  onMissionTaxiExpenseDrafts,
  saveMissionTaxiExpenseDraft,
  type MissionTab,
} from './expenseDrafts';
import { emptyTaxiExpenseRow, rowImageUrls, withPhotos, type TaxiExpenseRow } from './expenseRows';
import { addPickedPhotos, freePlaces } from './receiptPhotos';

export type ExpenseForm = ReturnType<typeof useExpenseForm>;

interface ExpenseFormOptions {
  missionId: string;
  tab: MissionTab;
  showTab: (tab: MissionTab) => void;
  /** A photo that comes back from the camera. */
  receiptUpload: ReceiptUpload | undefined;
}

/** The form for new expenses. It outlives its tab and the mission's screen. */
export function useExpenseForm({ missionId, tab, showTab, receiptUpload }: ExpenseFormOptions) {
  const navigation = useMainNavigation();
  // React compares snapshots by identity, so the load has to return the same object until the
  // draft changes.
  const draft = useSyncExternalStore(onMissionTaxiExpenseDrafts, () =>
    loadMissionTaxiExpenseDraft(missionId),
  );
  const { send: sendPhotos } = useSend();
  // Typed for filed expenses; gone with the screen.
  const [reviewNotes] = useState(() => new Map<string, string>());

  // Keeps the open tab in the draft, next to the rows.
  useEffect(() => {
    changeDraft(missionId, () => ({ activeTab: tab }));
  }, [missionId, tab]);

  useEffect(() => {
    if (!receiptUpload?.url) return;
    const { rowIndex, url, draftRows } = receiptUpload;
    // The index belongs to the rows as they were when the camera opened, not to those of now. If
    // row 0 was removed since, index 1 still finds the right id in draftRows, while the row now
    // stands at 0.
    const rowId = String(draftRows[rowIndex]?.id);
    if (findRow(missionId, rowId)) {
      changeRow(missionId, rowId, (row) => withPhotos([...rowImageUrls(row), url]));
      showTab('expenses');
    }
    // Clears the parameter even when the ride is gone. Left in place, it would add the same photo
    // again the next time the effect runs; once cleared, the effect returns at its first line.
    navigation.setParams({ receiptUpload: undefined });
  }, [receiptUpload, missionId, navigation, showTab]);

  // A full ride says so where its buttons stood.
  const takesPhotos = (rowId: string) => freePlaces(missionId, rowId) > 0;

  return {
    rows: draft?.rows ?? [],
    isOpen: draft?.showInput ?? false,
    isSending: draft?.sending ?? false,
    reviewNotes,
    open: () => {
      // Saved only when the form is closed, so opening it again just switches the tab.
      if (!draft?.showInput) saveMissionTaxiExpenseDraft(missionId, { showInput: true });
      showTab('expenses');
    },
    /** Closes the form and forgets what was filled in. */
    cancel: () => clearMissionTaxiExpenseDraft(missionId),
    changeRow: (rowId: string, change: Partial<TaxiExpenseRow>) =>
      changeRow(missionId, rowId, () => change),
    addRow: () =>
      changeDraft(missionId, ({ rows }) => ({ rows: [...rows, emptyTaxiExpenseRow()] })),
    removeRow: (rowId: string) =>
      changeDraft(missionId, ({ rows }) =>
        rows.length > 1 ? { rows: rows.filter(({ id }) => id !== rowId) } : {},
      ),
    openCamera: (rowId: string) => {
      // Checked here again, as the row may have filled up since the buttons were drawn.
      if (!draft || !takesPhotos(rowId)) return;
      navigation.navigate('ReceiptCamera', {
        missionId,
        category: 'taxi-expense',
        rowIndex: draft.rows.findIndex(({ id }) => id === rowId),
        field: 'invoiceImageUrls',
        draftRows: draft.rows,
      });
    },
    pickPhotos: async (rowId: string) => {
      if (!takesPhotos(rowId)) return;
      await sendPhotos(async () => {
        // False means that no photo reached the ride, for instance because it was removed during
        // the upload. Then the user stays on the current tab.
        if (await addPickedPhotos(missionId, rowId)) showTab('expenses');
      });
    },
  };
}
