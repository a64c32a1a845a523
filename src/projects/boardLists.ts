import { isSameId } from '../core/idOf';
import { listOf } from '../core/listOf';
import type { PmCard, PmList } from '../gateway/endpoints/projectManagement';
import type { Id } from '../gateway/url';

export const cardsIn = (lists: readonly PmList[] | undefined, listId: Id): readonly PmCard[] =>
  listOf(listOf(lists).find(({ _id }) => isSameId(_id, listId))?.cards);

const without = (list: PmList, cardId: Id): PmList => {
  const cards = listOf(list.cards).filter(({ _id }) => !isSameId(_id, cardId));
  return cards.length === listOf(list.cards).length ? list : { ...list, cards };
};

/** Puts the card at the end of the list, and takes it out of the one that it was in. */
export const withCardIn = (lists: readonly PmList[], listId: Id, card: PmCard): PmList[] =>
  lists.map((list) => {
    const others = without(list, card._id);
    return isSameId(list._id, listId)
      ? { ...others, cards: [...listOf(others.cards), card] }
      : others;
  });

/** The list before the card's own one and the list after it. */
export function neighboursOf(lists: readonly PmList[], listId: Id) {
  const index = lists.findIndex(({ _id }) => isSameId(_id, listId));
  return { previous: lists[index - 1], next: index < 0 ? undefined : lists[index + 1] };
}
