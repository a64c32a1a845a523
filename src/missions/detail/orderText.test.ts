/*
 * Pins the plain-text order down to its exact lines, once for a mission with most fields filled
 * and once for a nearly empty one. The place, name and status helpers are then checked on their
 * own. The expected strings mix translated labels with fixed Persian ones, so they hold only while
 * the language is English.
 */
import { i18n } from '../../core/i18n';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { formatPlace, nameOf } from './display';
import { getMissionOrderText } from './orderText';
import { displayStatusKey } from './status';

beforeAll(() => i18n.changeLanguage('en'));

test('an order in words', () => {
  // Each odd value has its purpose: the origin's city and province are equal once trimmed and
  // collapse into one name, the manager is a bare id and becomes a dash, and the approver has no
  // name or email, so that line drops out.
  const mission: MissionRecord = {
    status: 'IN_PROGRESS',
    ...{ originCity: 'تهران', originProvince: ' تهران ', city: 'رشت', province: 'گیلان' },
    ...{ startDate: '2026-05-04T00:00:00.000Z', endDate: '2026-05-05T00:00:00.000Z' },
    ...{ workHoursStart: '09:00', workHoursEnd: '21:00' },
    accommodation: 'مهمان‌سرا',
    intercityTransportType: 'bus',
    rateSnapshot: { lunch: 300_000, urbanTransportDaily: 200_000, totalDaily: 500_000 },
    creatorId: { _id: '1', email: 'sara@velm.example' },
    managerId: 'emp-hossein',
    accountingApproverId: { _id: '2' },
  };
  // Both 4 and 5 May count as days, so the total is 2 × 500,000 = 1,000,000.
  expect(getMissionOrderText(mission, i18n.t)).toBe(`Mission order

وضعیت: In progress
Origin: تهران
Destination: رشت – گیلان
بازه: ۱۴۰۵/۰۲/۱۴ تا ۱۴۰۵/۰۲/۱۵
اسکان: مهمان‌سرا
حمل‌ونقل مأموریت: Bus
حمل‌ونقل شهری روزانه: ۲۰۰٬۰۰۰ تومان
ایجادکننده: sara@velm.example
مدیر مستقیم: —

تعداد روز: 2
ریت روزانه (کامل): ۵۰۰٬۰۰۰ تومان
جمع برآورد: ۱٬۰۰۰٬۰۰۰ تومان
`);
});

test('an order of which little is known', () => {
  // A false `hasAccommodation` is an answer and prints No, while a transport type without a
  // translation is printed as it came. With no rate snapshot the whole estimate block is left out.
  const mission = { hasAccommodation: false, intercityTransportType: 'camel' };
  expect(getMissionOrderText(mission, i18n.t)).toBe(`Mission order

وضعیت: Pending manager approval
Origin: —
Destination: —
بازه: — تا —
اسکان: No
حمل‌ونقل مأموریت: camel
ایجادکننده: —
مدیر مستقیم: —
`);
});

test('names places and people by what is there', () => {
  expect(formatPlace(' ', 'گیلان')).toBe('گیلان');
  expect(nameOf({ _id: '7' })).toBe('7');
  expect(nameOf('7')).toBe('—');
});

test('a mission that begins later is not under way yet', () => {
  // The spread comes last, so a case can replace the running status with its own.
  const key = (mission: MissionRecord) => displayStatusKey({ status: 'IN_PROGRESS', ...mission });
  // Negative minutes give a moment in the past.
  const at = (minutes: number) => new Date(Date.now() + minutes * 60_000).toISOString();
  expect(key({ actualStartedAt: at(1) })).toBe('missionDetail.statusAwaitingStart');
  expect(key({ pendingStartEffects: true })).toBe('missionDetail.statusAwaitingStart');
  expect(key({ actualStartedAt: at(-1) })).toBe('missionDetail.statusInProgress');
  // A pending start changes the label of a running mission, not that of an approved one.
  expect(key({ status: 'APPROVED', pendingStartEffects: true })).toBe(
    'missionDetail.statusApproved',
  );
  // A status outside the known set falls back to the label for a submitted mission.
  expect(key({ status: 'PAUSED' as never })).toBe('missionDetail.statusSubmitted');
});
