/*
 * Builds example missions with their rides, receipts, logs and tickets, all dated relative to the
 * moment of the call. The records hang together by id: logs and tickets are keyed by a mission's
 * `_id`, and rides name receipts by the ids that `initialReceipts` gives. `initialLogs` calls
 * `initialMissions` again and derives each history from the status, creator and start date found
 * there, so a changed mission brings its log along. Mission 112 is the full one, with twenty
 * rides, sixty log entries and a ticket.
 */
import { addDays, tehranDay, tehranInstant } from '../dates.mjs';
import { snapshotFor } from './places.mjs';

const SHEBA = 'IR120620000000302876732005';

/**
 * Only the date part has a meaning, a day in Tehran; the midnight after it is a fixed ending, not
 * the moment at which the mission starts.
 */
const day = (offset) => `${addDays(tehranDay(), offset)}T00:00:00.000Z`;
/** A Tehran clock time so many days from now. */
const moment = (offset, hours, minutes = 0) =>
  new Date(tehranInstant(addDays(tehranDay(), offset), hours * 60 + minutes)).toISOString();
/**
 * Counts back from the present moment, whereas `moment` fixes an hour on the Tehran clock.
 */
const hoursAgo = (hours) => new Date(Date.now() - hours * 3_600_000).toISOString();

/** The fields of a stored mission; beside those that the app knows, how far its money has come. */
function mission(_id, from, to, fields) {
  // Defaults and the caller's fields are merged first, because the rate snapshot has to be taken
  // from the final city and transport, not from the defaults.
  const place = { province: 'گیلان', city: 'بندر انزلی', intercityTransportType: 'bus', ...fields };
  // `place` is spread last, so whatever the caller gives wins over the values above it. `from` and
  // `to` are days from today, negative for the past.
  return {
    _id: `mission-${_id}`,
    missionNumber: `M-1405-${_id}`,
    missionType: 'daily',
    organizationId: 'org-karaneh',
    department: 'fisheries',
    originProvince: 'تهران',
    originCity: 'تهران',
    startDate: day(from),
    endDate: day(to),
    workHoursStart: '09:00',
    workHoursEnd: '21:00',
    accommodationType: 'hotel',
    hasAccommodation: true,
    hasUrbanDriver: false,
    hourlyAllowanceItems: [],
    managerId: 'emp-hossein',
    ccRecipients: [],
    sheba: SHEBA,
    rateSnapshot: snapshotFor(place),
    ...place,
  };
}

/** One in every status. Sara is on none, so that her day at the office stays as it is. */
export function initialMissions() {
  // Some of these depend on one another. Pouya's 111 is APPROVED behind his running 112, so ending
  // 112 starts it through `endMission`. Mehdi's 110 is IN_PROGRESS but begins in two days, a case
  // that `activeMission` leaves out through `startsLater`. Mission 108 carries the same rejection
  // reason as the one that `passDeadline` sets, while 107 has a reason in a manager's own words.
  return [
    mission(118, 3, 5, {
      status: 'SUBMITTED',
      creatorId: 'emp-sara',
      subject: 'بازدید از مزرعهٔ میگوی بندر انزلی',
      reason: 'بررسی پمپ‌های Grundfos SP-30 و نمونه‌برداری آب پیش از صید',
      intercityTransportType: 'personal_car',
      ccRecipients: [{ userId: 'emp-leila' }, { userId: 'emp-narges' }],
    }),
    mission(117, 1, 1, {
      status: 'SUBMITTED',
      missionType: 'hourly',
      creatorId: 'emp-elham',
      ...{ province: 'تهران', city: 'ورامین', department: 'dairy' },
      ...{ workHoursStart: '08:30', workHoursEnd: '16:45', accommodationType: 'none' },
      ...{ hasAccommodation: false, intercityTransportType: 'online_taxi' },
      ...{ hourlyAllowanceItems: ['breakfast', 'lunch'], hourlyEstimatedAmount: 450_000 },
      subject: 'تحویل نمونهٔ محصول به فروشگاه',
      reason: 'هماهنگ‌شده با خانم صادقی',
    }),
    mission(116, 0, 1, {
      status: 'SUBMITTED',
      managerApprovalExpired: true,
      creatorId: 'emp-amir',
      ...{ province: 'فارس', city: 'شیراز', intercityTransportType: 'airplane' },
      subject: 'جلسه با Pars Aqua',
      reason: 'مذاکره دربارهٔ قرارداد خرید بچه‌ماهی',
    }),
    mission(115, 2, 4, {
      ...{ status: 'MANAGER_APPROVED', waitsFor: 'accounting_manager', creatorId: 'emp-elham' },
      ...{ province: 'مازندران', city: 'بابلسر', department: 'finance' },
      subject: 'انبارگردانی فروشگاه بابلسر',
      reason: 'شمارش پایان فصل',
    }),
    mission(114, 4, 6, {
      ...{ status: 'MANAGER_APPROVED', waitsFor: 'hr', creatorId: 'emp-nima' },
      ...{ province: 'چهارمحال و بختیاری', city: 'شهرکرد' },
      subject: 'بازدید از استخرهای قزل‌آلا',
      reason: 'بررسی تراکم و وضعیت اکسیژن',
    }),
    mission(113, 1, 3, {
      ...{ status: 'MANAGER_APPROVED', waitsFor: 'accounting_expert', creatorId: 'emp-sara' },
      ...{ province: 'هرمزگان', city: 'بندرعباس', accommodationType: 'company_residence' },
      ...{ hasUrbanDriver: true, urbanTransportDailyAmount: 180_000 },
      intercityTransportType: 'airplane',
      accountingApproverId: 'emp-zahra',
      subject: 'نظارت بر بارگیری محمولهٔ صادراتی',
      reason: 'کانتینر MSKU 482193-7، پروانهٔ گمرکی همراه باشد',
    }),
    mission(112, -6, 4, {
      status: 'IN_PROGRESS',
      creatorId: 'emp-pouya',
      actualStartedAt: moment(-6, 8, 40),
      ...{ trackingIntervalMinutes: 15, accountingApproverId: 'emp-zahra', paidAmount: 9_000_000 },
      intercityTransportType: 'company_car_without_driver',
      ccRecipients: [{ userId: 'emp-sara' }, { userId: 'emp-leila', viewedAt: hoursAgo(30) }],
      subject: 'بازرسی فصلی مزارع شمال',
      reason: 'سرکشی به همهٔ مزارع طرف قرارداد، از بندر انزلی تا تنکابن',
      taxiExpenses: rides('emp-pouya'),
    }),
    mission(111, 6, 7, {
      ...{ status: 'APPROVED', creatorId: 'emp-pouya', city: 'رشت', paidAmount: 1_600_000 },
      subject: 'جلسهٔ جمع‌بندی بازرسی‌ها',
      reason: 'ارائهٔ گزارش به ادارهٔ شیلات گیلان',
    }),
    mission(110, 2, 3, {
      ...{ status: 'IN_PROGRESS', creatorId: 'emp-mehdi', actualStartedAt: moment(2, 9) },
      ...{ province: 'فارس', city: 'شیراز', department: 'legal', paidAmount: 1_600_000 },
      subject: 'جلسهٔ دادگاه تجدیدنظر',
      reason: 'پروندهٔ مطالبهٔ خسارت حمل',
    }),
    mission(109, -4, 1, {
      status: 'COMPLETED',
      creatorId: 'emp-sara',
      ...{ actualStartedAt: moment(-4, 9), actualEndedAt: hoursAgo(5), paidAmount: 8_000_000 },
      accountingApproverId: 'emp-zahra',
      subject: 'نمونه‌برداری از استخرهای پرورشی',
      reason: 'نمونه‌ها به آزمایشگاه Razi Lab تحویل شود',
      completionReport: 'از ۱۲ استخر نمونه گرفته شد. نتیجهٔ pH سه استخر بالاتر از حد بود.',
      taxiExpenses: rides('emp-sara').slice(0, 2),
    }),
    mission(104, -24, -22, {
      ...{ status: 'REAL_EXPENSE_SUBMITTED', creatorId: 'emp-pouya', paidAmount: 2_000_000 },
      ...{ actualStartedAt: moment(-24, 9), actualEndedAt: moment(-22, 21) },
      subject: 'تحویل تجهیزات هواده',
      reason: 'دو دستگاه AireO2 برای استخر شمارهٔ ۷',
      completionReport: 'تحویل و نصب شد.',
    }),
    mission(98, -40, -38, {
      ...{ status: 'ACCOUNTING_SETTLED', creatorId: 'emp-sara', paidAmount: 3_450_000 },
      ...{ actualStartedAt: moment(-40, 9), actualEndedAt: moment(-38, 21) },
      subject: 'آموزش بهداشت به کارگران مزرعه',
      reason: 'دورهٔ سه‌روزه',
      completionReport: 'هجده نفر دوره را گذراندند.',
    }),
    mission(61, -130, -129, {
      ...{ status: 'TAX_ARCHIVED', creatorId: 'emp-sara', paidAmount: 1_600_000, city: 'لاهیجان' },
      ...{ actualStartedAt: moment(-130, 9), actualEndedAt: moment(-129, 21) },
      subject: 'بازدید اولیهٔ زمین',
      reason: 'امکان‌سنجی استخر تازه',
      completionReport: 'زمین مناسب نبود.',
    }),
    mission(108, -2, -1, {
      ...{ status: 'REJECTED', creatorId: 'emp-sara', province: 'مازندران', city: 'ساری' },
      rejectionReason: 'auto_rejected_not_reviewed_before_start',
      subject: 'بازدید از کارخانهٔ خوراک',
      reason: 'کنترل کیفیت خوراک Beyza 21',
    }),
    mission(107, -9, -7, {
      ...{ status: 'REJECTED', creatorId: 'emp-sara', province: 'فارس', city: 'مرودشت' },
      rejectionReason: 'این بازدید هفتهٔ بعد با تیم مهندسی انجام می‌شود.',
      subject: 'بررسی چاه آب مزرعه',
      reason: 'افت فشار پمپ',
    }),
    mission(105, -12, -12, {
      status: 'CANCELLED',
      creatorId: 'emp-sara',
      ...{ missionType: 'hourly', province: 'تهران', city: 'دماوند', accommodationType: 'none' },
      ...{
        hasAccommodation: false,
        hourlyAllowanceItems: ['lunch'],
        hourlyEstimatedAmount: 300_000,
      },
      ...{ intercityTransportType: 'online_taxi', workHoursStart: '10:00', workHoursEnd: '15:00' },
      subject: 'امضای صورت‌جلسه',
      reason: 'مالک نسخهٔ امضاشده را خودش فرستاد',
    }),
  ];
}

/**
 * Each row holds origin, destination, transport mode and driver, in the order in which `rides`
 * takes them apart.
 */
const ROUTES = [
  ['بندر انزلی', 'مزرعهٔ کرانهٔ یک', 'snapp_maxim', 'اکبر نوروزی'],
  ['مزرعهٔ کرانهٔ یک', 'لاهیجان', 'charter', 'یوسف دلاور'],
  ['لاهیجان', 'Hotel Kadus، رشت', 'agency', 'سعید پورمحمد'],
  ['رشت', 'ادارهٔ شیلات گیلان', 'personal', 'پویا مرادی'],
];

/** Twenty rides, of which accounting has seen the older ones. */
function rides(submittedBy) {
  // The ids start again at ride-1 in each call, so they tell rides apart within one mission only.
  return Array.from({ length: 20 }, (_, index) => {
    // The four routes repeat, so each is used five times in twenty rides.
    const [origin, destination, transportMode, driverName] = ROUTES[index % ROUTES.length] ?? [];
    // The first twelve have been decided: indexes 4 and 9 are rejected and the other ten approved.
    // The last eight are pending.
    const status = index < 12 ? (index % 5 === 4 ? 'rejected' : 'approved') : 'pending';
    // Amounts wrap round to stay from 85,000 to below 495,000: index 11 gives 492,000 and index 12
    // gives 85,000 + 34,000 = 119,000. Four rides share a day, from six days ago (indexes 0 to 3)
    // to two days ago (16 to 19). A condition that is false spreads nothing, so the driver's
    // national id exists on charter rides only and the note on rejected ones only.
    return {
      _id: `ride-${index + 1}`,
      amount: 85_000 + ((index * 37_000) % 410_000),
      expenseDate: addDays(tehranDay(), -6 + Math.floor(index / 4)),
      ...{ origin, destination, transportMode, driverName, status },
      ...(transportMode === 'charter' && { driverNationalId: '1234567891' }),
      ...(status === 'rejected' && { reviewNote: 'مبلغ فاکتور خوانا نیست؛ عکس تازه بفرستید.' }),
      submittedBy,
      invoiceImageUrls: index % 3 === 0 ? [receipt(1), receipt(2)] : [receipt(1)],
    };
  });
}

/**
 * The last part of the path must equal the `_id` of a receipt from `initialReceipts`, which makes
 * example-1 and example-2.
 */
const receipt = (number) => `/gtw/attendance/api/v1/missions/receipts/example-${number}`;

export function initialReceipts() {
  // The picture is drawn as SVG text, so the only thing that differs between receipts is the
  // total.
  const draw = (total) =>
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 400" font-family="sans-serif" text-anchor="middle"><path fill="#fffdf5" stroke="#bbb" d="M0 0h300v400H0z"/><text x="150" y="60" font-size="26">فاکتور</text><path stroke="#999" stroke-dasharray="6" d="M20 90h260M20 300h260"/><text x="150" y="200" font-size="20">کرایهٔ مسیر</text><text x="150" y="345" font-size="28">${total} تومان</text></svg>`;
  // The text passes through a buffer because it holds Persian letters, which are encoded as UTF-8
  // before they become base64.
  return ['۱۲۲٬۰۰۰', '۸۵٬۰۰۰'].map((total, index) => ({
    _id: `example-${index + 1}`,
    type: 'image/svg+xml',
    data: Buffer.from(draw(total)).toString('base64'),
  }));
}

/**
 * The steps in the order a mission takes them: the status reached, who did it and a note if there
 * is one. A null person stands for the mission's creator. The order matters, since `initialLogs`
 * cuts the list off at a mission's own status.
 */
const COURSE = [
  ['SUBMITTED', null],
  ['MANAGER_APPROVED', 'emp-hossein'],
  ['MANAGER_APPROVED', 'emp-zahra', 'مشاهده شد'],
  ['MANAGER_APPROVED', 'emp-maryam', 'برای پرداخت ارسال شد'],
  ['IN_PROGRESS', 'emp-kaveh', 'پیش‌پرداخت واریز شد، کد پیگیری TRX-90412'],
  ['COMPLETED', null],
  ['REAL_EXPENSE_SUBMITTED', null],
  ['ACCOUNTING_SETTLED', 'emp-kaveh'],
  ['TAX_ARCHIVED', 'emp-zahra'],
];

/** How each mission came to its status; the long one has been talked over sixty times. */
export function initialLogs() {
  return Object.fromEntries(
    initialMissions().map((item) => {
      // The last match is needed because MANAGER_APPROVED occurs three times: it gives index 3 and
      // so a course of four steps. APPROVED isn't in the list, so -1 + 1 = 0 falls through to 5
      // and the course runs up to IN_PROGRESS.
      const last = COURSE.findLastIndex(([status]) => status === item.status);
      // These two end the course early, so their history is the submission and the closing step
      // alone.
      const isOver = ['REJECTED', 'CANCELLED'].includes(item.status);
      // A rejection is logged under the manager; for a cancellation null leads to the creator.
      const closer = item.status === 'REJECTED' ? 'emp-hossein' : null;
      /** @type {any[]} */
      const course = isOver ? [COURSE[0], [item.status, closer]] : COURSE.slice(0, last + 1 || 5);
      // The course has five steps here, so 55 more are added to make sixty. `slice` made a copy,
      // so the push doesn't lengthen `COURSE`.
      if (item._id === 'mission-112') course.push(...talk(60 - course.length));
      // The history begins three days before the start date and moves on two hours per entry. For
      // mission 112 that is nine days ago, and the sixtieth entry comes 59 * 2 = 118 hours later,
      // still before today.
      const firstAt = Date.parse(item.startDate) - 3 * 86_400_000;
      // Each entry takes its previous status from the one before it, and the first has null. In
      // the talk both statuses are IN_PROGRESS, as with a note that `log` writes without a change
      // of status.
      return [
        item._id,
        course.map(([newStatus, userId, note], index) => ({
          _id: `${item._id}-log-${index + 1}`,
          userId: userId ?? item.creatorId,
          previousStatus: course[index - 1]?.[0] ?? null,
          newStatus,
          createdAt: new Date(firstAt + index * 7_200_000).toISOString(),
          ...(note && { note }),
        })),
      ];
    }),
  );
}

/**
 * Repeats three notes in turn, in the same three-part form as `COURSE`, so the entries can be
 * pushed onto a course unchanged.
 */
function talk(count) {
  const notes = [
    ['emp-pouya', 'هزینهٔ رفت‌وآمد ثبت شد'],
    ['emp-ali', 'خودروی جایگزین هماهنگ شد، پلاک ۴۶ ب ۲۸۱ ایران ۱۰'],
    ['emp-zahra', 'هزینه بررسی شد (ref. EXP-2207)'],
  ];
  return Array.from({ length: count }, (_, index) => ['IN_PROGRESS', ...(notes[index % 3] ?? [])]);
}

/**
 * The talk is between Pouya, who is on mission 112, and Zahra, its accounting approver.
 */
export function initialTickets() {
  const lines = [
    ['emp-pouya', 'سلام، برای دو شب آخر هتل رزرو شده است؟'],
    ['emp-zahra', 'سلام، بله: Hotel Kadus رشت، به نام خودتان.'],
    ['emp-pouya', 'ممنون. فاکتور سوخت را هم در هزینه‌های رفت‌وآمد ثبت کنم؟'],
    ['emp-zahra', 'بله، با عکس فاکتور.'],
  ];
  // Keyed by mission id like the logs. The messages lie three hours apart, from 40 hours ago to
  // 31, so the list runs from oldest to newest.
  return {
    'mission-112': {
      status: 'open',
      messages: lines.map(([fromUserId, body], index) => ({
        _id: `message-${index + 1}`,
        ...{ fromUserId, body, createdAt: hoursAgo(40 - index * 3) },
      })),
    },
  };
}
