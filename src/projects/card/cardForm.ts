import { tehranDayAndClock } from '../../core/dates';
import { listOf } from '../../core/listOf';
import type { Problems } from '../../core/useDraft';
import type { PmCard } from '../../gateway/endpoints/projectManagement';

/** What the overview of a card lets its users change; the days are day keys, empty for none. */
export interface CardForm {
  title: string;
  description: string;
  startDay: string;
  dueDay: string;
  priority: string;
  assigneeIds: readonly string[];
}

export const formOf = (card: Partial<PmCard> = {}): CardForm => ({
  // A title such as "2026" may come back as a number.
  title: String(card.title ?? ''),
  description: String(card.description ?? ''),
  startDay: tehranDayAndClock(card.startDate)?.day ?? '',
  dueDay: tehranDayAndClock(card.dueDate)?.day ?? '',
  priority: card.priority ?? '',
  assigneeIds: listOf(card.assigneeIds).map(String),
});

export const problemsOf = ({ title }: CardForm): Problems<CardForm> => ({
  title: !title.trim() && 'projects.titleRequired',
});

export const noonOf = (day: string) => `${day}T12:00:00.000Z`;

const cardOf = (form: CardForm): Partial<PmCard> => ({
  title: form.title.trim(),
  description: form.description.trim(),
  startDate: form.startDay ? noonOf(form.startDay) : null,
  dueDate: form.dueDay ? noonOf(form.dueDay) : null,
  priority: form.priority,
  assigneeIds: [...form.assigneeIds],
});

/**
 * What the form changes of the card: a colleague may have changed the rest. Also what was tried
 * before and may have arrived, if put back since.
 */
export function changesOf(
  opened: CardForm,
  edited: CardForm,
  tried: Partial<PmCard> = {},
): Partial<PmCard> {
  const [before, after] = [cardOf(opened), cardOf(edited)];
  const names = Object.keys(after) as (keyof PmCard)[];
  const changed = names.filter(
    (name) => name in tried || JSON.stringify(before[name]) !== JSON.stringify(after[name]),
  );
  return Object.fromEntries(changed.map((name) => [name, after[name]]));
}

const isSameText = (one: unknown, other: unknown) =>
  typeof one === 'string' && typeof other === 'string' && one.trim() === other.trim();

/**
 * Fills a form by what the gateway holds now. What was changed since it was asked stays, and so does
 * the blank after a word: the user may be about to type the next one.
 */
export function refilled<Form extends object>(now: Form, asked: Form, held: Form): Form {
  const filled: Form = { ...held };
  for (const field of Object.keys(now) as (keyof Form)[]) {
    const isChanged = now[field] !== asked[field];
    if (isChanged || isSameText(now[field], held[field])) filled[field] = now[field];
  }
  return filled;
}
