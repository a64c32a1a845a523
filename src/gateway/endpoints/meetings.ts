import { service } from '../service';
import { formQuery, path, uriQuery, type Filter, type Id } from '../url';

const organization = service('organization');

export interface RoomBooking {
  _id?: string;
  status?: string;
  /** Its UTC calendar date is the booking's day. */
  date?: string;
  slotStart?: string;
  slotEnd?: string;
  /** An id, or the room itself. */
  roomId?: string | { _id?: string; name?: string } | null;
  roomName?: string;
}

export const meetingEndpoints = {
  getMeetingRooms: () => organization.get(path`/meeting-rooms`),
  getRoomBookingFreeSlots: (roomId: Id, date: string) =>
    organization.get(path`/room-bookings/free-slots`, uriQuery({ roomId, date })),
  getRoomBookingsMy: (filter?: Filter) =>
    organization.get<RoomBooking[]>(path`/room-bookings/my`, formQuery(filter)),
  createRoomBooking: (booking: object) => organization.post(path`/room-bookings`, booking),
  cancelRoomBooking: (id: Id) => organization.put(path`/room-bookings/${id}/cancel`),
  getCEOMeetingFreeSlots: (date: string) =>
    organization.get(path`/ceo-meetings/free-slots`, uriQuery({ date })),
  getCEOMeetingMy: (filter?: Filter) => organization.get(path`/ceo-meetings/my`, formQuery(filter)),
  createCEOMeetingRequest: (request: object) => organization.post(path`/ceo-meetings`, request),
  cancelCEOMeetingRequest: (id: Id) => organization.put(path`/ceo-meetings/${id}/cancel`),
};
