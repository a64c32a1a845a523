import { useEffect, useRef, useState } from 'react';
import { i18n } from '../../core/i18n';
import { toastError } from '../../core/toast';
import { unawaited } from '../../core/unawaited';
import { api } from '../../gateway/api';
import { currentSession } from '../../gateway/currentSession';
import type { PmCardExport } from '../../gateway/endpoints/projectManagement';
import { answered } from '../../gateway/failures';
import type { Id } from '../../gateway/url';
import { WordlessFailure } from '../../platform/wordlessFailure';
import type { InTurn } from '../turns';
import { refilled } from './cardForm';
import { editsOf, isSendable, sendable } from './exportStages';
import { readCard } from './storedCard';

/**
 * The export fields of a card, saved as they change. What changes while a save is under way goes
 * out together after it, also when the user has left the screen by then.
 */
export function useExportBlock(cardId: Id, inTurn: InTurn) {
  const [block, setBlock] = useState<PmCardExport>({});
  const [failure, setFailure] = useState<unknown>();
  /** `tried`: what a save that failed may have changed all the same. */
  const latest = useRef({ block, held: block, tried: block, isWaiting: false });
  const isLeft = useRef(false);
  const isUnsaved = useRef(false);
  useEffect(() => {
    isUnsaved.current = failure !== undefined;
  });
  useEffect(() => {
    const session = currentSession();
    isLeft.current = false;
    return () => {
      isLeft.current = true;
      // Who left right after typing hasn't seen it.
      if (isUnsaved.current && session.stillMine()) toastError(i18n.t('export.saveFailed'));
    };
  }, []);

  const put = (next: PmCardExport) => {
    latest.current.block = next;
    setBlock(next);
  };
  /** Takes what the gateway holds now, after it was asked with or for this block. */
  const refill = (asked: PmCardExport, held: PmCardExport = {}) => {
    setFailure(undefined);
    latest.current.held = held;
    latest.current.tried = {};
    put(refilled(latest.current.block, asked, held));
  };
  const toSend = () => {
    const { held, tried } = latest.current;
    const asked = sendable(latest.current.block, held);
    return { asked, edits: editsOf(asked, held, tried) };
  };
  /** The block is written whole, and colleagues fill in their stages of it meanwhile. */
  const withEdits = async (edits: PmCardExport): Promise<PmCardExport> => {
    const session = currentSession();
    const { card } = await readCard(cardId);
    session.assertMine();
    if (!card) throw new WordlessFailure();
    latest.current.tried = { ...latest.current.tried, ...edits };
    return { ...card.export, ...edits };
  };

  const save = async () => {
    latest.current.isWaiting = false;
    const { asked, edits } = toSend();
    setFailure(undefined);
    const session = currentSession();
    try {
      const sent = await withEdits(edits);
      const { data } = await answered(api.updatePmCard(cardId, { export: sent }));
      // What the answer leaves out is as it was sent.
      refill(asked, { ...sent, ...data?.export });
    } catch (reason) {
      // The next one carries these changes too.
      if (latest.current.isWaiting || !session.stillMine()) return;
      if (isLeft.current) toastError(i18n.t('export.saveFailed'));
      else setFailure(reason);
    }
  };
  const saveSoon = () => {
    if (latest.current.isWaiting) return;
    latest.current.isWaiting = true;
    unawaited(() => inTurn(save));
  };

  return {
    block,
    failure,
    retry: saveSoon,
    change: (values: PmCardExport) => {
      put({ ...latest.current.block, ...values });
      if (isSendable(values)) saveSoon();
    },
    newest: () => latest.current.block,
    toSend,
    withEdits,
    refill,
  };
}
