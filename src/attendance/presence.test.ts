import type { AttendanceCheck, PowerOutage } from '../gateway/endpoints/attendance';
import { calculatePresenceMinutes, formatPresenceDurationText } from './presence';

const at = (clock: string, day = '2026-05-04') => `${day}T${clock}:00+03:30`;
const DAY_START = at('00:00');

/** "+08:00" enters, "-12:00" leaves; a source may follow. */
const checksOf = (punches: string): AttendanceCheck[] =>
  punches.split(' ').flatMap((punch) => {
    const [, sign, clock, source] = /^([+-])(\d\d:\d\d)(.*)$/.exec(punch) ?? [];
    return clock ? [{ type: sign === '+' ? 'enter' : 'exit', timestamp: at(clock), source }] : [];
  });

it.each<[string, string, number]>([
  ['an exit without an entry', '-07:50 +08:00 -12:00', 240],
  ['a second entry', '+08:00 +08:30 -12:00', 240],
  ['a second exit', '+08:00 -10:00 -11:00', 120],
  ['punches in any order', '-12:00 +08:00', 240],
  ['an open stay', '+08:00', 150],
  [
    'an exit sorted before the entry of its minute',
    '+08:00auto +12:00auto -12:00manual -17:00',
    540,
  ],
  [
    'an entry sorted before the exit of its minute',
    '+08:00auto -12:00auto +12:00manual -17:00',
    240,
  ],
])('counts %s', (_case, punches, minutes) => {
  expect(calculatePresenceMinutes(checksOf(punches), { now: at('10:30') })).toBe(minutes);
});

it.each([
  ['enter', DAY_START, 555],
  ['exit', DAY_START, 0],
  ['enter', undefined, 0],
])("carries on yesterday's open %s from %s", (type, dayStart, minutes) => {
  const openEnterBeforeDay = { type, timestamp: at('16:00', '2026-05-03') };
  const options = { now: at('09:15'), dayStart, openEnterBeforeDay };
  expect(calculatePresenceMinutes([], options)).toBe(minutes);
});

it.each<[string, string, PowerOutage, number]>([
  ['in time', '+11:20 -15:00', {}, 280],
  ['too late', '+11:31 -15:00', {}, 209],
  ['late without grace', '+11:20 -15:00', { graceMinutesAfterEnd: null }, 220],
  ['already present for a part', '+09:00 -10:30', {}, 120],
])('credits an outage to those who came %s', (_case, punches, more, minutes) => {
  const outage = { startAt: at('10:00'), endAt: at('11:00'), ...more };
  expect(calculatePresenceMinutes(checksOf(punches), { powerOutages: [outage] })).toBe(minutes);
});

it.each([
  [0, '0:00'],
  [59.99, '0:59'],
  [61, '1:01'],
  [1500, '25:00'],
  [-1, '—'],
  [null, '—'],
])('writes %s minutes as %s', (minutes, text) => {
  expect(formatPresenceDurationText(minutes)).toBe(text);
});
