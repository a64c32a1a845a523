/*
 * Takes bookings of meeting rooms and requests to meet the chief executive, both in half-hour
 * slots named by their start, such as 10:30. Free slots aren't stored but worked out from the
 * records each time, and a new booking or request is checked by the same functions that answer the
 * free-slots routes. Records start as pending; `decideMeeting` approves or rejects them, and their
 * owner can cancel them until then. A rejected or cancelled record stays in its list but no longer
 * holds its time.
 */
import { randomUUID } from 'node:crypto';
import { addDays, tehranDay, tehranInstant, weekdayOf } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';

const FRIDAY = 5;
const SLOT = 30;
/**
 * Opening hours are minutes since midnight, 480 to 1080, so the last slot of a day starts at
 * 17:30.
 */
const OPENS = 8 * 60;
const CLOSES = 18 * 60;
const CEO_SLOTS = ['10:00', '10:30', '11:00', '15:00'];
const CEO_DAYS = 30;

/**
 * Every state refers to this same array, so a change to a room would outlast a reset.
 */
const ROOMS = [
  { _id: 'room-kharazmi', name: 'اتاق خوارزمی', floor: 2, capacity: 8 },
  { _id: 'room-birouni', name: 'اتاق بیرونی', floor: 3, capacity: 16 },
  { _id: 'room-phone', name: 'اتاقک تماس', capacity: 1 },
];

export function initialState() {
  // All seeded days count from today in Tehran, so the booking is for tomorrow and takes the slots
  // 10:00 and 10:30.
  const today = tehranDay();
  return {
    /** @type {Stored<'getMeetingRooms'>[]} */
    meetingRooms: ROOMS,
    /** @type {Stored<'getRoomBookingsMy'>[]} */
    roomBookings: [
      {
        _id: 'booking-1',
        userId: 'emp-sara',
        roomId: ROOMS[0],
        date: midnight(addDays(today, 1)),
        slotStart: '10:00',
        slotEnd: '11:00',
        status: 'approved',
      },
    ],
    /** When the chief executive receives people, by day. */
    ceoAvailability: Object.fromEntries(
      Array.from({ length: CEO_DAYS }, (_, index) => addDays(today, index))
        .filter((day) => weekdayOf(day) !== FRIDAY)
        .map((day) => [day, CEO_SLOTS]),
    ),
    /** @type {Stored<'getCEOMeetingMy'>[]} */
    ceoMeetings: [],
  };
}

export const routes = {
  /** @type {Answers<'getMeetingRooms'>} */
  'GET /meeting-rooms': ({ state }) => ({ data: state.organization.meetingRooms }),

  /** @type {Answers<'getRoomBookingFreeSlots'>} */
  'GET /room-bookings/free-slots': ({ state, query }) => ({
    data: { slots: freeRoomSlots(state, query.roomId, query.date) },
  }),

  /** @type {Answers<'getRoomBookingsMy'>} */
  'GET /room-bookings/my': ({ user, state, query }) => ({
    data: ownBetween(state.organization.roomBookings, user, query, ({ date }) => date),
  }),

  /** @type {Answers<'createRoomBooking'>} */
  'POST /room-bookings': ({ user, state, body }) => {
    const { roomId, date, slotStart, slotEnd } = body;
    const room = findById(state.organization.meetingRooms, roomId, 'Room');
    // The list is empty when the end isn't later than the start, and also when either can't be
    // read as a time, because comparing with NaN is false.
    const slots = slotsBetween(minutesOf(slotStart), minutesOf(slotEnd));
    if (slots.length === 0) refuse(400, 'A booking needs a start and a later end');
    const free = freeRoomSlots(state, roomId, date);
    // This one check also refuses slots that have begun, lie outside opening hours or don't start
    // on a half hour, as none of these are in `free`. An end between two marks takes the whole
    // slot: 10:00 to 10:45 needs both 10:00 and 10:30.
    if (!slots.every((slot) => free.includes(slot))) refuseTaken();
    // `roomId` holds the room itself, not its id, which is why `idOf` is needed when bookings are
    // compared.
    const booking = {
      _id: randomUUID(),
      userId: user._id,
      roomId: room,
      date: midnight(date),
      slotStart,
      slotEnd,
      status: 'pending',
    };
    state.organization.roomBookings.push(booking);
    return { data: booking };
  },

  /** @type {Answers<'cancelRoomBooking'>} */
  'PUT /room-bookings/:id/cancel': ({ user, state, params }) =>
    cancel(state.organization.roomBookings, user, params.id),

  /** @type {Answers<'getCEOMeetingFreeSlots'>} */
  'GET /ceo-meetings/free-slots': ({ state, query }) => ({
    data: { slots: freeCeoSlots(state, query.date) },
  }),

  /** @type {Answers<'getCEOMeetingMy'>} */
  'GET /ceo-meetings/my': ({ user, state, query }) => ({
    data: ownBetween(state.organization.ceoMeetings, user, query, (one) => one.requestedDate),
  }),

  /** @type {Answers<'createCEOMeetingRequest'>} */
  'POST /ceo-meetings': ({ user, state, body }) => {
    const { requestedDate, requestedSlot, durationMinutes } = body;
    // Trimmed before it is measured, so spaces around the subject don't count.
    const subject = String(body.subject ?? '').trim();
    if (subject.length < 2 || subject.length > 500) {
      refuse(400, 'The subject needs 2 to 500 characters');
    }
    // The comparison is strict, so the text '30' is refused as well.
    if (durationMinutes !== SLOT) refuse(400, 'A meeting takes 30 minutes');
    // Refuses slots that were never published and those already past with the same answer as taken
    // ones.
    if (!freeCeoSlots(state, requestedDate).includes(requestedSlot)) refuseTaken();
    const request = {
      _id: randomUUID(),
      userId: user._id,
      subject,
      requestedDate: midnight(requestedDate),
      requestedSlot,
      durationMinutes,
      status: 'pending',
    };
    state.organization.ceoMeetings.push(request);
    return { data: request };
  },

  /** @type {Answers<'cancelCEOMeetingRequest'>} */
  'PUT /ceo-meetings/:id/cancel': ({ user, state, params }) =>
    cancel(state.organization.ceoMeetings, user, params.id),
};

/** What waits for the administrator, of both kinds. */
export const pendingMeetings = ({ organization }) =>
  [...organization.roomBookings, ...organization.ceoMeetings].filter(isPending);

/**
 * Looks among pending records alone, so a meeting can't be decided twice. The filtered list holds
 * the stored objects themselves, so setting the status here changes the state.
 */
export function decideMeeting(state, meetingId, approved) {
  const meeting = findById(pendingMeetings(state), meetingId, 'Pending meeting');
  meeting.status = approved ? 'approved' : 'rejected';
  return meeting;
}

/**
 * Accepts a room or a bare id.
 */
const idOf = (room) => room._id ?? room;
const isPending = ({ status }) => status === 'pending';
/**
 * A pending record holds its time too, so two people can't wait for the same slot.
 */
const holdsTime = ({ status }) => status === 'pending' || status === 'approved';
/**
 * A day is stored as midnight in UTC whatever the time zone of the meeting. It serves as a label:
 * its first ten characters give the day back, and the real instant comes from `tehranInstant`.
 */
const midnight = (day) => `${day}T00:00:00.000Z`;
const isOn = (date, day) => date.slice(0, 10) === day;
/**
 * Goes by the start of the slot, so one that is already under way isn't ahead.
 */
const isAhead = (day, slot) => tehranInstant(day, minutesOf(slot)) > Date.now();

function freeRoomSlots(state, roomId, day) {
  // Each booking is broken into its slots: one from 10:00 to 11:00 takes away 10:00 and 10:30 but
  // leaves 11:00 free.
  const taken = state.organization.roomBookings
    .filter((one) => holdsTime(one) && idOf(one.roomId) === roomId && isOn(one.date, day))
    .flatMap(({ slotStart, slotEnd }) => slotsBetween(minutesOf(slotStart), minutesOf(slotEnd)));
  return slotsBetween(OPENS, CLOSES).filter((slot) => isAhead(day, slot) && !taken.includes(slot));
}

function freeCeoSlots(state, day) {
  const taken = state.organization.ceoMeetings
    .filter((one) => holdsTime(one) && isOn(one.requestedDate, day))
    .map(({ requestedSlot }) => requestedSlot);
  // Days without published times, such as Fridays, have no free slots.
  const published = state.organization.ceoAvailability[day] ?? [];
  return published.filter((slot) => isAhead(day, slot) && !taken.includes(slot));
}

/**
 * Both ends are included, and a missing one leaves that side open. Days are compared as text,
 * which needs the form YYYY-MM-DD in `from` and `to`.
 */
function ownBetween(list, user, { from, to }, dateOf) {
  return list.filter((one) => {
    const day = dateOf(one).slice(0, 10);
    return one.userId === user._id && (!from || day >= from) && (!to || day <= to);
  });
}

function cancel(list, user, id) {
  // Searching the user's own records alone makes another person's id look like an unknown one.
  const own = list.filter(({ userId }) => userId === user._id);
  const meeting = findById(own, id, 'Request');
  if (!isPending(meeting)) {
    refuse(409, 'This request is no longer pending', {
      messageFa: 'این درخواست دیگر در انتظار تأیید نیست.',
    });
  }
  meeting.status = 'cancelled';
  return { success: true };
}

/** @returns {never} */
function refuseTaken() {
  return refuse(409, 'This time is already taken', { messageFa: 'این زمان دیگر خالی نیست.' });
}

function minutesOf(clock) {
  // '10:30' gives 630. A text without minutes gives NaN, from which `slotsBetween` makes no slots.
  const [hours, minutes] = String(clock).split(':').map(Number);
  return hours * 60 + minutes;
}

/**
 * The start is included and the end is not: 600 to 660 gives 10:00 and 10:30. Later slots follow
 * from the start, so they aren't rounded to the half hour.
 */
function slotsBetween(start, end) {
  const slots = [];
  for (let minute = start; minute < end; minute += SLOT) {
    const [hours, minutes] = [Math.floor(minute / 60), minute % 60];
    slots.push([hours, minutes].map((part) => String(part).padStart(2, '0')).join(':'));
  }
  return slots;
}
