/*
 * Books meeting rooms and requests meetings with the CEO through the gateway's organization
 * service. Both flows run alike: the free slots of one day are read, a time is picked from them,
 * and the new record is posted, to be listed or cancelled by id later. No state is kept between
 * these calls, and a slot is not checked again here before it is sent.
 */
import { service } from '../service';
import { formQuery, path, uriQuery, type Filter, type Id } from '../url';

const organization = service('organization');

export interface MeetingRoom {
  _id: string;
  name?: string;
  floor?: Id | null;
  capacity?: Id | null;
}

/** "HH:MM", each the start of a free half hour. */
export interface FreeSlots {
  slots?: string[];
}

export interface RoomBooking {
  /**
   * Optional, while `cancelRoomBooking` needs an id, so check for it before offering to cancel.
   */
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

export interface NewRoomBooking {
  roomId: string;
  /** A day key. */
  date: string;
  /**
   * A booking for the last hour of the day has "23:00" here and "24:00" as its end, so the end
   * stays greater than the start even when compared as text.
   */
  slotStart: string;
  /** 24:00 for midnight. */
  slotEnd: string;
}

export interface CEOMeetingRequest {
  _id?: string;
  status?: string;
  subject?: string;
  /** Begins with the day key; or an instant in milliseconds. */
  requestedDate?: Id | null;
  requestedSlot?: string;
  durationMinutes?: number;
}

export interface NewCEOMeetingRequest {
  subject: string;
  requestedDate: string;
  requestedSlot: string;
  /**
   * Takes the place of an end slot: "10:30" with 60 runs until 11:30.
   */
  durationMinutes: number;
}

export const meetingEndpoints = {
  getMeetingRooms: () => organization.get<MeetingRoom[]>(path`/meeting-rooms`),
  getRoomBookingFreeSlots: (roomId: Id, date: string) =>
    organization.get<FreeSlots>(path`/room-bookings/free-slots`, uriQuery({ roomId, date })),
  getRoomBookingsMy: (filter?: Filter) =>
    organization.get<RoomBooking[]>(path`/room-bookings/my`, formQuery(filter)),
  createRoomBooking: (booking: NewRoomBooking) => organization.post(path`/room-bookings`, booking),
  cancelRoomBooking: (id: Id) => organization.put(path`/room-bookings/${id}/cancel`),
  getCEOMeetingFreeSlots: (date: string) =>
    organization.get<FreeSlots>(path`/ceo-meetings/free-slots`, uriQuery({ date })),
  getCEOMeetingMy: (filter?: Filter) =>
    organization.get<CEOMeetingRequest[]>(path`/ceo-meetings/my`, formQuery(filter)),
  createCEOMeetingRequest: (request: NewCEOMeetingRequest) =>
    organization.post(path`/ceo-meetings`, request),
  cancelCEOMeetingRequest: (id: Id) => organization.put(path`/ceo-meetings/${id}/cancel`),
};
