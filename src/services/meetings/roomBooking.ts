import { tehranDayAndClock } from '../../core/dates';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { api } from '../../gateway/api';
import type { NewRoomBooking, RoomBooking } from '../../gateway/endpoints/meetings';
import { holdsTime, listedDays } from './useMeetings';

export const readRoomBookings = async () =>
  listOf((await api.getRoomBookingsMy(listedDays())).data);

export const isBookedAs = (
  booked: RoomBooking,
  { roomId, date, slotStart, slotEnd }: NewRoomBooking,
) =>
  holdsTime(booked) &&
  idOf(booked.roomId) === roomId &&
  tehranDayAndClock(booked.date)?.day === date &&
  booked.slotStart === slotStart &&
  booked.slotEnd === slotEnd;
