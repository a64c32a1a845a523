import { localDayKey, shiftDayKey, todayGregorianTehran } from '../../core/dates';
import type { HomeLine, HomeRead, Known } from '../../core/homeLine';
import { listOf } from '../../core/listOf';
import { colors } from '../../core/theme';
import { api } from '../../gateway/api';
import type { RoomBooking } from '../../gateway/endpoints/meetings';
import { bookingSortKey, pickNextBooking } from './nextBooking';

const DAYS_AHEAD = 14;

const ownBookings: HomeRead<readonly RoomBooking[]> = {
  load: async () => {
    const from = localDayKey();
    const range = { from, to: shiftDayKey(from, DAYS_AHEAD) };
    return listOf((await api.getRoomBookingsMy(range)).data);
  },
};

/** Null when there is none. */
function nextBooking(known: Known, now: number): RoomBooking | null | undefined {
  const bookings = known(ownBookings);
  return bookings && pickNextBooking(bookings, now);
}

const startOf = (booking: RoomBooking) => booking.slotStart?.trim() || '—';

export const meetingsLine: HomeLine = {
  tile: 'MeetingRoom',
  reads: [ownBookings],
  text: (known, { t, now }) => {
    const next = nextBooking(known, now);
    if (!next) return next === null ? t('home.live.utilMeetingQuiet') : undefined;
    const room = (typeof next.roomId === 'object' && next.roomId?.name) || next.roomName;
    const time = startOf(next);
    return room
      ? t('home.live.utilMeetingSoon', { time, room })
      : t('home.live.utilMeetingTime', { time });
  },
  today: {
    icon: 'business-outline',
    color: colors.systemTeal,
    text: (known, { t, now }) => {
      const next = nextBooking(known, now);
      if (next === undefined) return undefined;
      const isToday = next && bookingSortKey(next).startsWith(todayGregorianTehran(new Date(now)));
      return isToday ? t('home.today.meeting', { time: startOf(next) }) : '';
    },
  },
};
