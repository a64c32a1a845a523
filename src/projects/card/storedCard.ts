/*
 * Reads a card with its comments; an answer without data becomes an empty object, so callers check
 * `card` themselves.
 */
import { api } from '../../gateway/api';
import type { PmCard, PmComment } from '../../gateway/endpoints/projectManagement';
import type { Id } from '../../gateway/url';

/** A card as the gateway holds it. */
export interface StoredCard {
  card?: PmCard;
  comments?: readonly PmComment[];
}

export const readCard = async (cardId: Id): Promise<StoredCard> =>
  (await api.getPmCard(cardId)).data ?? {};
