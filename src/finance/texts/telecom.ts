/**
 * Holds the wording for the monthly internet and SIM charge in pairs, Persian before English, for
 * both the person who receives it and the desk that pays it out. The desk's texts follow a payment
 * through its steps: pick the months, continue with their number, then confirm for one person or
 * for all unpaid people. Counts, dates, months and sums are filled into the double braces, so the
 * Persian and the English of a pair must keep the same names. The unit stands inside
 * `telecom.deskSummary`, which therefore takes the bare amount. The reach of 6 months ahead is
 * plain text in `telecom.pickMonthsLead`, so a change of that range means editing both languages
 * by hand.
 */
export const telecomTexts = {
  'telecom.title': ['شارژ اینترنت و سیم‌کارت', 'Internet & SIM charge'],
  'telecom.headerSubtitle': [
    'وضعیت پرداخت ماهانه شارژ و اینترنت',
    'Monthly internet & SIM charge payment status',
  ],
  'telecom.entryTitle': ['اینترنت و شارژ سیم‌کارت', 'Internet & SIM charge'],
  'telecom.entryHint': [
    'مشاهده سهم ماهانه و تاریخچه پرداخت',
    'See your monthly allowance and payment history',
  ],
  'telecom.loadError': ['بارگذاری ناموفق بود', 'Could not load data'],
  'telecom.newRequestTitle': ['درخواست شارژ جدید', 'New charge request'],
  'telecom.tomanUnit': ['تومان', 'Toman'],
  'telecom.thisMonth': ['این ماه', 'This month'],
  'telecom.paidThisMonth': ['حق شارژ و اینترنت این ماه پرداخت شده', 'This month’s charge was paid'],
  'telecom.unpaidThisMonth': [
    'حق شارژ و اینترنت این ماه هنوز پرداخت نشده',
    'This month’s charge has not been paid yet',
  ],
  'telecom.paidAtLabel': ['پرداخت‌شده در {{date}}', 'Paid on {{date}}'],
  'telecom.historyTitle': ['تاریخچه', 'History'],
  'telecom.historyEmpty': ['تاریخچه‌ای نیست', 'No history yet'],
  'telecom.statusPaid': ['پرداخت شده', 'Paid'],
  'telecom.statusUnpaid': ['پرداخت نشده', 'Unpaid'],
  'telecom.deskTitle': ['میز پرداخت ماهانه', 'Monthly payout desk'],
  'telecom.deskHint': ['لیست سهم هر نفر و ثبت پرداخت', 'Each person’s share and mark as paid'],
  'telecom.deskUnpaidCount': ['{{n}} نفر در انتظار پرداخت', '{{n}} people awaiting payment'],
  'telecom.deskSummary': [
    'پرداخت‌نشده: {{unpaid}} · پرداخت‌شده: {{paid}} · مانده پرداخت: {{amount}} تومان',
    'Unpaid: {{unpaid}} · Paid: {{paid}} · Unpaid total: {{amount}} Toman',
  ],
  'telecom.deskEmpty': ['موردی در این فیلتر نیست', 'Nothing in this filter'],
  'telecom.filter_unpaid': ['پرداخت‌نشده', 'Unpaid'],
  'telecom.filter_paid': ['پرداخت‌شده', 'Paid'],
  'telecom.filter_all': ['همه', 'All'],
  'telecom.markPaidAction': ['پرداخت شد', 'Mark paid'],
  'telecom.markAllUnpaid': ['پرداخت همه', 'Pay all unpaid'],
  'telecom.pickMonthsTitle': ['پرداخت برای کدام ماه‌ها؟', 'Which months are paid?'],
  'telecom.pickMonthsLead': [
    'ماه جاری، ماه‌های قبل و تا ۶ ماه بعد را می‌توانید چندتایی انتخاب کنید. بعد از انتخاب، تأیید نهایی گرفته می‌شود.',
    'Current, past, and up to 6 months ahead — multi-select. After picking, you confirm once more.',
  ],
  'telecom.confirmPayMonths': ['ادامه · {{n}} ماه', 'Continue · {{n}} month(s)'],
  'telecom.confirmPayBulkSure': [
    'پرداخت {{n}} نفر پرداخت‌نشده برای ماه‌های {{months}} ثبت شود؟',
    'Mark {{n}} unpaid people paid for: {{months}}?',
  ],
  'telecom.confirmPayOneSure': [
    'پرداخت این نفر برای ماه‌های {{months}} ثبت شود؟',
    'Mark this person paid for: {{months}}?',
  ],
  'telecom.unmarkAction': ['لغو پرداخت', 'Undo paid'],
  'telecom.unmarkConfirm': [
    'علامت پرداخت این نفر برداشته شود؟',
    'Remove paid mark for this person?',
  ],
  'telecom.receiptDisabledTitle': ['ثبت رسید غیرفعال است', 'Receipt upload disabled'],
  'telecom.receiptDisabledBody': [
    'شارژ و اینترنت ماهانه توسط مسئول مربوطه پرداخت می‌شود. به صفحه وضعیت برمی‌گردید…',
    'Monthly charge is paid by the telecom accountant. Returning to status…',
  ],
} as const;

/**
 * Only types are merged here, and the literal keys survive because the object is declared `as
 * const`.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    /**
     * The member name must not be taken by another text file with a different type, or the merged
     * interface no longer compiles.
     */
    telecom: typeof telecomTexts;
  }
}
