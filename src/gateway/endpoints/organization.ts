import { service } from '../service';
import { filled, formQuery, path, uriQuery, type Filter, type Id } from '../url';

const organization = service('organization');

export const organizationEndpoints = {
  getWorkPlaces: <T>() => organization.get<T>(path`/work-places`),
  checkHolidayToday: (organizationId?: Id | null) =>
    organization.get<{ isHoliday?: boolean }>(
      path`/holidays/check`,
      formQuery(filled({ organizationId })),
    ),
  getMeetingRooms: <T>() => organization.get<T>(path`/meeting-rooms`),
  getRoomBookingFreeSlots: <Slot>(roomId: Id, date: string) =>
    organization.get<{ slots?: Slot[] }>(
      path`/room-bookings/free-slots`,
      uriQuery({ roomId, date }),
    ),
  getRoomBookingsMy: <T>(filter?: Filter) =>
    organization.get<T>(path`/room-bookings/my`, formQuery(filter)),
  createRoomBooking: <T>(booking: object) => organization.post<T>(path`/room-bookings`, booking),
  cancelRoomBooking: <T>(id: Id) => organization.put<T>(path`/room-bookings/${id}/cancel`),
  getCEOMeetingFreeSlots: <Slot>(date: string) =>
    organization.get<{ slots?: Slot[] }>(path`/ceo-meetings/free-slots`, uriQuery({ date })),
  getCEOMeetingMy: <T>(filter?: Filter) =>
    organization.get<T>(path`/ceo-meetings/my`, formQuery(filter)),
  createCEOMeetingRequest: <T>(request: object) =>
    organization.post<T>(path`/ceo-meetings`, request),
  cancelCEOMeetingRequest: <T>(id: Id) => organization.put<T>(path`/ceo-meetings/${id}/cancel`),
  createBugReport: <T>(report: object) => organization.post<T>(path`/bug-reports`, report),
  getBugReportsMy: <T>() => organization.get<T>(path`/bug-reports/my`),
};
