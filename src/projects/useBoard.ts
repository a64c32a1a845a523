import { useRef, useState } from 'react';
import { delivery } from '../core/delivery';
import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import { listOf } from '../core/listOf';
import { readDecimal } from '../core/numberInput';
import { toastError } from '../core/toast';
import { useLoad } from '../core/useLoad';
import { useSend } from '../core/useSend';
import { api } from '../gateway/api';
import { currentSession } from '../gateway/currentSession';
import type { PmCard, PmList, PmNewCard } from '../gateway/endpoints/projectManagement';
import { answered } from '../gateway/failures';
import type { Id } from '../gateway/url';
import { cardsIn, isSameId, withCardIn } from './boardLists';
import { turnsOf, underWay } from './turns';

/** What stands in the add row of a list. */
export interface CardDraft {
  title: string;
  kg: string;
}

export const EMPTY_DRAFT: CardDraft = { title: '', kg: '' };

const readBoard = async (boardId: Id) => (await answered(api.getPmBoard(boardId))).data ?? {};

async function readBoardWithStats(boardId: Id) {
  const [{ board, lists, inventory }, stats] = await Promise.all([
    readBoard(boardId),
    api.getPmBoardStats(boardId).catch(() => undefined),
  ]);
  return { board, lists: listOf(lists), inventory, stats: stats?.data };
}

/** The user may have typed on while it was sent: a weight beside another title is for that one. */
function leftOf(now = EMPTY_DRAFT, sent: CardDraft): CardDraft {
  if (now.title !== sent.title) return now;
  return { title: '', kg: now.kg === sent.kg ? '' : now.kg };
}

/** A board with what its users do to it. */
export function useBoard(boardId: Id) {
  const { t } = useTranslation();
  const loaded = useLoad(() => turnsOf(boardId).read(() => readBoardWithStats(boardId)), {
    once: true,
  });
  const { busy: moving, send } = useSend();
  const [drafts, setDrafts] = useState<Readonly<Record<string, CardDraft>>>({});
  const newCards = useRef(new Map<string, ReturnType<typeof newCard>>());
  const isExport = loaded.data?.board?.boardType === 'export';

  const showIn = (listId: Id, card: PmCard) =>
    loaded.setData((now) => ({ ...now, lists: withCardIn(now.lists, listId, card) }));

  const addCard = async (list: PmList) => {
    const draft = drafts[String(list._id)] ?? EMPTY_DRAFT;
    const title = draft.title.trim();
    if (!title) return;
    const requestedKg = readDecimal(draft.kg);
    if (isExport && !(requestedKg > 0)) return toastError(t('export.requestedKgRequired'));
    const content = isExport ? { title, requestedKg } : { title };

    const key = JSON.stringify([list._id, content]);
    const sending = newCards.current.get(key) ?? newCard(boardId, list, content);
    if (sending.isUnderWay) return;
    newCards.current.set(key, sending);
    const session = currentSession();
    sending.isUnderWay = true;
    try {
      const card = await underWay(boardId, sending.send());
      newCards.current.delete(key);
      if (!session.stillMine()) return;
      if (card) showIn(list._id, card);
      setDrafts((now) => ({ ...now, [String(list._id)]: leftOf(now[String(list._id)], draft) }));
      void loaded.reload();
    } catch (failure) {
      if (session.stillMine()) toastError(failureText(failure, t('common.error')));
    } finally {
      sending.isUnderWay = false;
    }
  };

  const moveCard = async (card: PmCard, listId: Id): Promise<boolean> => {
    const isThere = async () =>
      cardsIn((await readBoard(boardId)).lists, listId).some(({ _id }) => isSameId(_id, card._id));
    const put = () => delivery()(() => answered(api.movePmCard(card._id, { listId })), isThere);
    const isMoved = await send(() => underWay(boardId, put()));
    if (!isMoved) return false;
    showIn(listId, card);
    void loaded.reload();
    return true;
  };

  return {
    loaded,
    isExport,
    draftOf: ({ _id }: PmList) => drafts[String(_id)] ?? EMPTY_DRAFT,
    changeDraft: ({ _id }: PmList, draft: CardDraft) =>
      setDrafts((now) => ({ ...now, [String(_id)]: draft })),
    addCard,
    moving,
    moveCard,
  };
}

/** A card on its way, which is looked for in its list where the answer was lost. */
function newCard(boardId: Id, { _id: listId, cards }: PmList, content: PmNewCard) {
  const deliver = delivery();
  const known = new Set(listOf(cards).map(({ _id }) => String(_id)));
  let card: PmCard | undefined;
  return {
    isUnderWay: false,
    /** Gives the card, where the gateway answers it. */
    send: async (): Promise<PmCard | undefined> => {
      await deliver(
        async () => {
          card = (await answered(api.createPmCard(listId, content))).data;
        },
        async () => {
          card = cardsIn((await readBoard(boardId)).lists, listId).find(
            ({ _id, title, export: block }) =>
              !known.has(String(_id)) &&
              title === content.title &&
              (!block?.requestedKg || Number(block.requestedKg) === content.requestedKg),
          );
          return card !== undefined;
        },
      );
      return card;
    },
  };
}
