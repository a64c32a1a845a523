import type { ChatMessage } from '../../gateway/endpoints/messaging';

const timeOf = ({ createdAt }: ChatMessage) => createdAt ?? '';

/** The messages in the order of their times, each once; the same list when none is new. */
export function addMessages(
  known: readonly ChatMessage[],
  answer: readonly ChatMessage[],
): readonly ChatMessage[] {
  const ids = new Set(known.map(({ id }) => id));
  const fresh = answer.filter(({ id }) => !ids.has(id) && ids.add(id));
  if (!fresh.length) return known;
  return [...known, ...fresh].sort((a, b) => {
    const [first, second] = [timeOf(a), timeOf(b)];
    if (first === second) return 0;
    return first < second ? -1 : 1;
  });
}
