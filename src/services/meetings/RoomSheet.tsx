import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ActionRow } from '../../core/ActionRow';
import { AppText } from '../../core/AppText';
import { BottomSheet } from '../../core/BottomSheet';
import { Button } from '../../core/Button';
import { FCard, FEmpty } from '../../core/cards';
import { Chip } from '../../core/Chip';
import { useNavigationDirection } from '../../core/direction';
import { failureText } from '../../core/failureText';
import { FieldFrame } from '../../core/FieldFrame';
import { Fresh } from '../../core/Fresh';
import { useTranslation } from '../../core/i18n';
import { joinFacts } from '../../core/joinFacts';
import { LoadedPart } from '../../core/LoadedPart';
import { ownWords } from '../../core/ownWords';
import { added } from '../../core/proofs';
import { Row } from '../../core/Row';
import { RowCard } from '../../core/RowCard';
import { colors, spacing, typography } from '../../core/theme';
import type { LoadStatus } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { MeetingRoom } from '../../gateway/endpoints/meetings';
import { isRefusal } from '../../gateway/failures';
import { Icon } from '../../platform/Icon';
import { isBookedAs, readRoomBookings } from './roomBooking';
import { ChipGroup, SlotFields } from './SlotFields';
import { maxConsecutiveFrom, slotEndFromStartAndCount } from './slots';
import { useFreeSlots } from './useFreeSlots';

interface RoomFormProps {
  accent: string;
  reload: () => Promise<void>;
  onBooked: () => void;
}

interface RoomSheetProps extends RoomFormProps {
  visible: boolean;
  rooms: LoadStatus<readonly MeetingRoom[]>;
  /** The chosen one; first it is asked for. */
  room: MeetingRoom | undefined;
  onChoose: (room: MeetingRoom | undefined) => void;
  onClose: () => void;
}

/** Asks for a room, then for the day and the time. */
export function RoomSheet({ visible, rooms, room, onChoose, onClose, ...form }: RoomSheetProps) {
  const { t } = useTranslation();
  const askAgain = () => onChoose(undefined);
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      withClose
      onBack={room && askAgain}
      title={t(room ? 'meetingRoom.pickDateSlot' : 'meetingRoom.pickRoom')}
      hint={t('meetingRoom.stepProgress', { current: room ? 2 : 1, total: 2 })}
    >
      <Fresh key={room?._id}>
        {room ? (
          <RoomForm {...form} room={room} onChange={askAgain} />
        ) : (
          <LoadedPart loaded={rooms} accent={form.accent}>
            {(known) => <RoomList rooms={known} accent={form.accent} onChoose={onChoose} />}
          </LoadedPart>
        )}
      </Fresh>
    </BottomSheet>
  );
}

interface RoomListProps {
  rooms: readonly MeetingRoom[];
  accent: string;
  onChoose: (room: MeetingRoom) => void;
}

function RoomList({ rooms, accent, onChoose }: RoomListProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  if (rooms.length === 0) {
    return <FEmpty icon="business-outline" accent={accent} label={t('meetingRoom.noRooms')} />;
  }
  return (
    <RowCard>
      {rooms.map((room, index) => (
        <ActionRow
          key={room._id}
          icon="business-outline"
          color={accent}
          title={ownWords(room.name)}
          detail={joinFacts(
            room.floor != null && t('meetingRoom.floorNum', { num: room.floor }),
            room.capacity != null && t('meetingRoom.capacityNum', { num: room.capacity }),
          )}
          divided={index > 0}
          onPress={() => onChoose(room)}
        >
          <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
        </ActionRow>
      ))}
    </RowCard>
  );
}

function RoomForm({
  room,
  accent,
  reload,
  onBooked,
  onChange,
}: RoomFormProps & { room: MeetingRoom; onChange: () => void }) {
  const { t } = useTranslation();
  const slots = useFreeSlots((day) => api.getRoomBookingFreeSlots(room._id, day));
  const { write, busy } = useWrite('room booking', readRoomBookings);
  const [length, setLength] = useState({ start: '', count: 1 });
  const { day, start, free } = slots;
  const longest = maxConsecutiveFrom(start, free.data ?? []);
  const count = length.start === start ? length.count : 1;
  const isTooLong = count > longest;
  const end = slotEndFromStartAndCount(start, count);

  const submit = async () => {
    const booking = { roomId: room._id, date: day, slotStart: start, slotEnd: end };
    const booked = await write({
      request: () => api.createRoomBooking(booking),
      proof: added((now) => now, booking, isBookedAs),
      done: t('meetingRoom.submitSuccess'),
      failed: (failure) => {
        // Somebody else may have been quicker.
        if (isRefusal(failure)) void free.reload();
        return failureText(failure, t('meetingRoom.submitError'));
      },
    });
    // An earlier one may turn out to have arrived.
    void reload();
    if (booked) onBooked();
  };

  return (
    // A time chosen while another one is on its way would seem booked.
    <View pointerEvents={busy ? 'none' : 'auto'} style={styles.form}>
      <FCard>
        <Row style={styles.room}>
          <View style={styles.roomTexts}>
            <AppText style={styles.roomLabel}>{t('meetingRoom.selectedRoom')}</AppText>
            <AppText style={styles.roomName}>{ownWords(room.name)}</AppText>
          </View>
          <Chip label={t('meetingRoom.change')} active={false} onPress={onChange} />
        </Row>
      </FCard>
      <SlotFields
        slots={slots}
        accent={accent}
        dayLabel={t('meetingRoom.selectDate')}
        timeLabel={t('meetingRoom.selectTime')}
        none={t('meetingRoom.noSlots')}
      />
      {start ? (
        <FieldFrame
          label={t('meetingRoom.durationLabel')}
          error={isTooLong ? t('meetingRoom.durationNotAvailable') : undefined}
        >
          <ChipGroup
            labels={Array.from({ length: longest }, (_, index) =>
              t('meetingRoom.durationHalfHours', { count: index + 1 }),
            )}
            chosen={count - 1}
            accent={accent}
            onChoose={(index) => setLength({ start, count: index + 1 })}
          />
          <AppText style={styles.summary}>{`${start} – ${end}`}</AppText>
        </FieldFrame>
      ) : null}
      <Button
        accent={accent}
        label={t('meetingRoom.submitRequest')}
        busy={busy}
        disabled={!start || isTooLong}
        onPress={() => void submit()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.md },
  room: { gap: spacing.sm },
  roomTexts: { flex: 1 },
  roomLabel: { ...typography.footnote, color: colors.secondaryLabel },
  roomName: { ...typography.callout, fontWeight: '600' },
  summary: { ...typography.headline, textAlign: 'center' },
});
