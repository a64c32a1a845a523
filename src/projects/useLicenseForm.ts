import { useEffect, useRef, useState } from 'react';
import { localDayKey } from '../core/dates';
import { readDecimal } from '../core/numberInput';
import { useDraft, type Problems } from '../core/useDraft';
import { useSend } from '../core/useSend';
import type { PmLicenseEntry } from '../gateway/endpoints/projectManagement';
import type { Id } from '../gateway/url';
import { licenseSender } from './licenseSender';
import { turnsOf } from './turns';

/**
 * The licence that is being written. It belongs to the screen: a sheet that is closed and opened
 * again shows what was typed, and doesn't send anew what is still on its way.
 */
export function useLicenseForm() {
  const [open, setOpen] = useState(false);
  const { busy, send } = useSend();
  const [addLicense] = useState(licenseSender);
  const form = useDraft(emptyEntry(), problemsOf);
  const draft = useRef(form.draft);
  useEffect(() => {
    draft.current = form.draft;
  });

  const submit = async (boardId: Id, onUpdated: () => void) => {
    if (!form.check()) return;
    const sent = form.draft;
    const { quantity, ...texts } = sent;
    const entry = { ...texts, quantityKg: readDecimal(quantity) };
    let isAdded = false;
    const add = async () => {
      isAdded = await addLicense(boardId, entry, onUpdated);
    };
    if (!(await send(() => turnsOf(boardId).write(add))) || !isAdded) return;
    // The user may have typed on meanwhile.
    const now = draft.current;
    const left = (name: keyof EntryDraft) => (now[name] === sent[name] ? '' : now[name]);
    form.reset({
      licenseNumber: left('licenseNumber'),
      licensedAt: now.licensedAt,
      quantity: left('quantity'),
      note: left('note'),
    });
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

const problemsOf = ({ quantity }: EntryDraft): Problems<EntryDraft> => ({
  quantity: !(readDecimal(quantity) > 0) && 'export.invalidKg',
});
