import { useState } from 'react';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ListScreen } from '../../core/ListScreen';
import { colors } from '../../core/theme';
import { useAllLoaded } from '../../core/useAllLoaded';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import type { MeetingRoom, RoomBooking } from '../../gateway/endpoints/meetings';
import { idOf } from '../../core/idOf';
import { MeetingCard } from './MeetingCard';
import { MeetingIntro } from './MeetingIntro';
import { readRoomBookings } from './roomBooking';
import { RoomSheet } from './RoomSheet';
import { useMeetings } from './useMeetings';

const ACCENT = colors.systemTeal;

const readRooms = async () => listOf((await api.getMeetingRooms()).data);
const timeOf = ({ date, slotStart }: RoomBooking) => `${date ?? ''} ${slotStart ?? ''}`;

export function MeetingRoomScreen() {
  const { t } = useTranslation();
  const bookings = useMeetings(readRoomBookings, timeOf);
  const rooms = useLoad(readRooms, { once: true });
  const all = useAllLoaded([bookings], [rooms]);
  const [sheet, setSheet] = useState<{ open: boolean; room?: MeetingRoom }>({ open: false });
  const openSheet = () => setSheet({ open: true });

  const count = bookings.data?.length ?? 0;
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
        list={{ ...all, data: bookings.data }}
        keyOf={(booking) => idOf(booking)}
        row={(booking) => (
          <MeetingCard
            texts="meetingRoom"
            icon="business-outline"
            title={roomNameOf(booking) || t('meetingRoom.room')}
            titleLines={2}
            date={booking.date ?? ''}
            time={`${booking.slotStart ?? ''} – ${booking.slotEnd ?? ''}`}
            list={bookings}
            meeting={booking}
            cancel={api.cancelRoomBooking}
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
        failed={t('meetingRoom.loadError')}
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
        onChoose={(room) => setSheet({ open: true, room })}
        reload={all.reload}
        // The user may have opened another one meanwhile.
        onBooked={() => setSheet((now) => (now === sheet ? { ...now, open: false } : now))}
        onClose={() => setSheet({ ...sheet, open: false })}
      />
    </>
  );
}

const roomNameOf = ({ roomId }: RoomBooking) => typeof roomId === 'object' && roomId?.name;
