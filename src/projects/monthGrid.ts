import type { PmCard } from '../gateway/endpoints/projectManagement';

export interface MonthDay {
  day: number;
  isToday: boolean;
  /** Those that are due on it. */
  cards: PmCard[];
}

const dueDay = ({ dueDate }: PmCard): Date | undefined => {
  if (!dueDate) return undefined;
  // A bare day would be read as its first moment in UTC, which is the day before in the west.
  return new Date(/^\d{4}-\d{2}-\d{2}$/.test(dueDate) ? `${dueDate}T12:00:00` : dueDate);
};

/** The Gregorian month of the phone's calendar that an instant falls in, for weeks from Sunday. */
export function monthGrid(cards: readonly PmCard[], shown: Date, now = new Date()) {
  const [year, month] = [shown.getFullYear(), shown.getMonth()];
  const isShown = (date: Date) => date.getFullYear() === year && date.getMonth() === month;
  const length = new Date(year, month + 1, 0).getDate();
  const today = isShown(now) ? now.getDate() : 0;
  const days = Array.from({ length }, (_, index): MonthDay => {
    const day = index + 1;
    return { day, isToday: day === today, cards: [] };
  });
  for (const card of cards) {
    const due = dueDay(card);
    if (due && isShown(due)) days[due.getDate() - 1]?.cards.push(card);
  }
  return { emptyBefore: new Date(year, month, 1).getDay(), days };
}

/** The first of a month so many months later, or earlier for a negative number. */
export const shiftMonth = (shown: Date, months: number): Date =>
  new Date(shown.getFullYear(), shown.getMonth() + months, 1);
