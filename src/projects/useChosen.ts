import { useState } from 'react';
import { idOf } from '../core/idOf';
import type { Id } from '../gateway/url';

/** One of a list, at first the first. It stays chosen while it is there, wherever a new list has it. */
export function useChosen<Item extends { _id?: Id }>(list: readonly Item[] = []) {
  const [chosenId, choose] = useState('');
  const chosen = list.find((item) => idOf(item) === chosenId) ?? list[0];
  const id = idOf(chosen);
  if (id && id !== chosenId) choose(id);
  return { chosen, choose };
}
