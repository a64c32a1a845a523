import { formatDeadlineClock, tehranMinuteOfDay, todayGregorianTehran } from '../../core/dates';
import type { RoomBooking } from '../../gateway/endpoints/meetings';

/** Tehran's day as YYYY-MM-DD and its 24-hour clock. */
function tehranDayAndClock(now: number = Date.now()): { dayKey: string; clock: string } {
  const instant = new Date(now);
  const minutes = tehranMinuteOfDay(instant);
  return {
    dayKey: todayGregorianTehran(instant),
    clock: formatDeadlineClock(Math.floor(minutes / 60), minutes % 60),
  };
}

/** Day and start as a text that sorts by time; empty for a booking without them. */
export function bookingSortKey({ date, slotStart }: RoomBooking): string {
  const day = new Date(date ?? '');
  if (!slotStart || Number.isNaN(day.getTime())) return '';
  return `${day.toISOString().slice(0, 10)} ${slotStart.trim().padStart(5, '0')}`;
}

export function pickNextBooking(
  bookings: readonly RoomBooking[],
  now: number = Date.now(),
): RoomBooking | null {
  const { dayKey, clock } = tehranDayAndClock(now);
  const reference = `${dayKey} ${clock}`;
  let next: { key: string; booking: RoomBooking } | null = null;
  for (const booking of bookings) {
    const status = String(booking.status ?? '').toLowerCase();
    const key = bookingSortKey(booking);
    const isAhead = (status === 'approved' || status === 'pending') && key >= reference;
    if (isAhead && (!next || key < next.key)) next = { key, booking };
  }
  return next?.booking ?? null;
}
