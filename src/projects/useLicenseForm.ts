/*
 * Keeps the draft of a licence, checks it and sends it to a board. `submit` turns the typed texts
 * into an entry and sends it in turn with the board's other writes. `isLicensed` judges by the
 * board's inventory whether a lost one arrived. Only then is the form cleared, field by field, and
 * the caller told.
 */
import { useEffect, useRef, useState } from 'react';
import { localDayKey } from '../core/dates';
import { toLatinDigits } from '../core/digits';
import { readDecimal } from '../core/numberInput';
import { useDraft, type Problems } from '../core/useDraft';
import { useWrite } from '../core/useWrite';
import { readAtPress } from '../core/writeOnce';
import { api } from '../gateway/api';
import type { PmLicenseEntry } from '../gateway/endpoints/projectManagement';
import type { Id } from '../gateway/url';
import { isLicensed, readInventory } from './licenses';
import { turnsOf } from './turns';

/**
 * The licence that is being written. It belongs to the screen: a sheet that is closed and opened
 * again shows what was typed, and doesn't send anew what is still on its way.
 */
export function useLicenseForm(boardId: Id) {
  const [open, setOpen] = useState(false);
  const inventory = readAtPress(() => readInventory(boardId));
  const { busy, write } = useWrite(`licences of board ${boardId}`, inventory);
  const form = useDraft(emptyEntry(), problemsOf);
  // `submit` goes on after a wait with the draft of the render it was made in; this ref, renewed
  // after each render, shows it the latest.
  const draft = useRef(form.draft);
  useEffect(() => {
    draft.current = form.draft;
  });

  const submit = async (onUpdated: () => void) => {
    if (!form.check()) return;
    const sent = form.draft;
    const { quantity, ...texts } = sent;
    const entry = {
      ...texts,
      licensedAt: toLatinDigits(texts.licensedAt),
      quantityKg: readDecimal(quantity),
    };
    const isAdded = await write({
      request: () => turnsOf(boardId).write(() => api.createPmLicenseEntry(boardId, entry)),
      proof: isLicensed(entry),
    });
    // The draft and the open sheet stay as they are, so nothing has to be typed again.
    if (!isAdded) return;
    // The user may have typed on meanwhile.
    const now = draft.current;
    // A note sent as "a" that now reads "ab" stays; one still reading "a" is emptied. The date is
    // kept either way.
    const left = (name: keyof EntryDraft) => (now[name] === sent[name] ? '' : now[name]);
    form.reset({
      licenseNumber: left('licenseNumber'),
      licensedAt: now.licensedAt,
      quantity: left('quantity'),
      note: left('note'),
    });
    // The same object means that nothing was typed since the press. Otherwise the sheet stays open
    // with what is left.
    if (now === sent) setOpen(false);
    onUpdated();
  };

  return { open, setOpen, busy, form, submit };
}

export type LicenseForm = ReturnType<typeof useLicenseForm>;

interface EntryDraft extends Omit<PmLicenseEntry, 'quantityKg'> {
  quantity: string;
}

const emptyEntry = (): EntryDraft => ({
  licenseNumber: '',
  licensedAt: localDayKey(),
  quantity: '',
  note: '',
});

/**
 * NaN fails this comparison too, so a weight that is no number counts as a problem, like 0.
 */
const problemsOf = ({ quantity }: EntryDraft): Problems<EntryDraft> => ({
  quantity: !(readDecimal(quantity) > 0) && 'export.invalidKg',
});
