import { useState } from 'react';
import { tehranDayAndClock } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import { colors } from '../../core/theme';
import { useAllLoaded } from '../../core/useAllLoaded';
import { useFiling } from '../../core/useFiling';
import { useLoad } from '../../core/useLoad';
import { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import type { MeetingRoom, NewRoomBooking, RoomBooking } from '../../gateway/endpoints/meetings';
import { idOf } from '../../core/idOf';
import { MeetingCard } from './MeetingCard';
import { MeetingIntro } from './MeetingIntro';
import { RoomSheet } from './RoomSheet';
import { listedDays, useMeetings } from './useMeetings';

const ACCENT = colors.systemTeal;
const DAYS_AHEAD = 60;

const askBookings = () => api.getRoomBookingsMy(listedDays(DAYS_AHEAD));
const readRooms = async () => listOf((await api.getMeetingRooms()).data);

const BOOKINGS = {
  read: async () => listOf((await askBookings()).data),
  timeOf: ({ date, slotStart }: RoomBooking) => `${date ?? ''} ${slotStart ?? ''}`,
  cancel: api.cancelRoomBooking,
};

export function MeetingRoomScreen() {
  const { t } = useTranslation();
  const bookings = useMeetings(BOOKINGS);
  const rooms = useLoad(readRooms, { once: true });
  const all = useAllLoaded([bookings.list], [rooms]);
  const [sheet, setSheet] = useState<{ open: boolean; room?: MeetingRoom }>({ open: false });
  const { busy, send } = useSend();
  const file = useFiling({ file: api.createRoomBooking, list: askBookings, isSame });

  const openSheet = () => setSheet({ open: true });
  const book = async (booking: NewRoomBooking) => {
    const isBooked = await send(() => file(booking), {
      done: t('meetingRoom.submitSuccess'),
      failed: t('meetingRoom.submitError'),
    });
    if (!isBooked) return false;
    // The user may have opened another one meanwhile.
    setSheet((now) => (now === sheet ? { ...now, open: false } : now));
    void all.reload();
    return true;
  };

  const count = bookings.list.data?.length ?? 0;
  return (
    <>
      <ListScreen
        lead={{
          title: t('nav.meetingRoom'),
          subtitle: t('meetingRoom.headerSubtitle'),
          icon: 'business-outline',
          accent: ACCENT,
          actionIcon: 'add',
          onActionPress: openSheet,
          actionAccessibilityLabel: t('meetingRoom.newBooking'),
        }}
        list={{ ...all, data: bookings.list.data }}
        keyOf={(booking) => idOf(booking)}
        row={({ _id, roomId, date, slotStart, slotEnd, status }) => (
          <MeetingCard
            texts="meetingRoom"
            icon="business-outline"
            title={(typeof roomId === 'object' && roomId?.name) || t('meetingRoom.room')}
            titleLines={2}
            date={date ?? ''}
            time={`${slotStart ?? ''} – ${slotEnd ?? ''}`}
            status={status}
            onCancel={_id ? () => bookings.cancel(_id) : undefined}
          />
        )}
        top={
          <MeetingIntro
            title={t('meetingRoom.heroTitle')}
            lead={t('meetingRoom.ctaHint')}
            hint={t('meetingRoom.heroHint')}
            accent={ACCENT}
            section={t('meetingRoom.myBookings')}
            count={count > 0 && t('meetingRoom.bookingsCount', { count })}
          />
        }
        empty={{
          label: t('meetingRoom.emptyBookings'),
          hint: t('meetingRoom.ctaHint'),
          actionLabel: t('meetingRoom.newBooking'),
          onAction: openSheet,
        }}
      />
      <RoomSheet
        visible={sheet.open}
        rooms={rooms}
        room={sheet.room}
        accent={ACCENT}
        busy={busy}
        onChoose={(room) => setSheet({ open: true, room })}
        onBook={book}
        onClose={() => setSheet({ ...sheet, open: false })}
      />
    </>
  );
}

const isSame = (filed: RoomBooking, { roomId, date, slotStart, slotEnd }: NewRoomBooking) =>
  idOf(filed.roomId) === roomId &&
  tehranDayAndClock(filed.date)?.day === date &&
  filed.slotStart === slotStart &&
  filed.slotEnd === slotEnd;
