/*
 * Loads a board with its statistics and lets the user add cards to its lists and move them. Reads
 * go through `turnsOf` and writes through `underWay`, so a board that is read after a write has
 * begun includes its result. Each write comes with a proof, a way to tell from the board's lists
 * whether it took effect. What is typed is kept by list, and after sending only what was sent is
 * cleared.
 */
import { useRef, useState } from 'react';
import { failureText } from '../core/failureText';
import { useTranslation } from '../core/i18n';
import { isSameId } from '../core/idOf';
import { listOf } from '../core/listOf';
import { readDecimal } from '../core/numberInput';
import { added, decided } from '../core/proofs';
import { toastError } from '../core/toast';
import { useLoad } from '../core/useLoad';
import { useWrite } from '../core/useWrite';
import { writeOnce, type FormTries } from '../core/writeOnce';
import { api } from '../gateway/api';
import { currentSession } from '../gateway/currentSession';
import type { PmCard, PmList, PmNewCard } from '../gateway/endpoints/projectManagement';
import { recordOf } from '../gateway/failures';
import type { Id } from '../gateway/url';
import { cardsIn, withCardIn } from './boardLists';
import { turnsOf, underWay } from './turns';

/** What stands in the add row of a list. */
export interface CardDraft {
  title: string;
  kg: string;
  /** It was to be added without a weight. */
  lacksKg?: boolean;
}

export const EMPTY_DRAFT: CardDraft = { title: '', kg: '' };

const readBoard = (boardId: Id) => recordOf(api.getPmBoard(boardId));

async function readBoardWithStats(boardId: Id) {
  // Both are asked for at once. A failure of the statistics becomes a value, because a rejection
  // would make `Promise.all` reject and lose the board too. The hook reports it as `error`, but
  // `isOld` stays false for it.
  const [{ board, lists, inventory }, { stats, withoutStats }] = await Promise.all([
    readBoard(boardId),
    api.getPmBoardStats(boardId).then(
      ({ data }) => ({ stats: data, withoutStats: undefined }),
      (failure: unknown) => ({ stats: undefined, withoutStats: failure }),
    ),
  ]);
  return { board, lists: listOf(lists), inventory, stats, withoutStats };
}

/** The user may have typed on while it was sent: a weight beside another title is for that one. */
function leftOf(now = EMPTY_DRAFT, sent: CardDraft): CardDraft {
  // For a sent "A" with 5 kg: if "B" with 5 stands there now, all of it stays; if "A" with 7 does,
  // the title goes and the 7 stays.
  if (now.title !== sent.title) return now;
  return { title: '', kg: now.kg === sent.kg ? '' : now.kg };
}

/** A board with what its users do to it. */
export function useBoard(boardId: Id) {
  const { t } = useTranslation();
  // New turns are taken at each load, so that it waits for the writes that are under way at that
  // moment.
  const loaded = useLoad(() => turnsOf(boardId).read(() => readBoardWithStats(boardId)));
  const { busy: moving, write } = useWrite(`board ${boardId}`, loaded);
  const [drafts, setDrafts] = useState<Readonly<Record<string, CardDraft>>>({});
  // A ref, as it changes at once: a second press before the next render would still see the old
  // state.
  const sending = useRef(new Set<string>());
  const tries = useRef<FormTries>({});
  const isExport = loaded.data?.board?.boardType === 'export';

  const showIn = (listId: Id, card: PmCard) =>
    loaded.setData((now) => ({ ...now, lists: withCardIn(now.lists, listId, card) }));

  const changeDraft = ({ _id }: PmList, draft: CardDraft) =>
    setDrafts((now) => ({ ...now, [String(_id)]: draft }));

  const addCard = async (list: PmList) => {
    const draft = drafts[String(list._id)] ?? EMPTY_DRAFT;
    const title = draft.title.trim();
    if (!title) return;
    const requestedKg = readDecimal(draft.kg);
    // Put this way round, the test turns away NaN as well as 0 and negative weights.
    if (isExport && !(requestedKg > 0)) return changeDraft(list, { ...draft, lacksKg: true });
    const content = isExport ? { title, requestedKg } : { title };

    // The content is part of the key, so the same card can't go out twice at a time, while another
    // one for the same list can.
    const key = JSON.stringify([list._id, content]);
    if (sending.current.has(key)) return;
    sending.current.add(key);
    const session = currentSession();
    try {
      // One may be typed while the last one is on its way.
      const { answer, id } = await writeOnce(
        `cards of list ${list._id}`,
        loaded,
        {
          // Registered for the whole board, so that its reads on other screens wait as well.
          request: () => underWay(boardId, api.createPmCard(list._id, content)),
          proof: added(({ lists }) => cardsIn(lists, list._id), content, isSameCard),
        },
        tries.current,
      );
      // The session was taken before sending. If another employee has signed in since, the card is
      // neither shown nor reported to them.
      if (!session.stillMine()) return;
      // Without the card in the answer, its id and title stand in until the reload brings the
      // rest.
      showIn(list._id, answer?.data ?? { _id: id, title });
      // Works on the draft as it is now; `draft` is the one from the moment of the press.
      setDrafts((now) => ({ ...now, [String(list._id)]: leftOf(now[String(list._id)], draft) }));
      void loaded.reload();
    } catch (failure) {
      if (session.stillMine()) toastError(failureText(failure, t('common.error')));
    } finally {
      sending.current.delete(key);
    }
  };

  const moveCard = async (card: PmCard, listId: Id): Promise<boolean> => {
    const isMoved = await write({
      // The proof looks up which list holds the card now and compares it with the target.
      request: () => underWay(boardId, api.movePmCard(card._id, { listId })),
      proof: decided(
        ({ lists }) => lists.find((list) => isIn(list, card))?._id,
        (placeId) => isSameId(placeId, listId),
      ),
      show: (now) => ({ ...now, lists: withCardIn(now.lists, listId, card) }),
    });
    return isMoved !== undefined;
  };

  return {
    loaded: {
      ...loaded,
      error: loaded.error ?? loaded.data?.withoutStats,
      isOld: loaded.error !== undefined,
    },
    isExport,
    draftOf: ({ _id }: PmList) => drafts[String(_id)] ?? EMPTY_DRAFT,
    changeDraft,
    addCard,
    moving,
    moveCard,
  };
}

const isIn = ({ cards }: PmList, card: PmCard) =>
  listOf(cards).some(({ _id }) => isSameId(_id, card._id));

/**
 * A card without a weight, or with 0, matches by its title alone. Otherwise the weights are
 * compared as numbers, so "12.5" equals 12.5.
 */
const isSameCard = ({ title, export: block }: PmCard, content: PmNewCard) =>
  title === content.title &&
  (!block?.requestedKg || Number(block.requestedKg) === content.requestedKg);
