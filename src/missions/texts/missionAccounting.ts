/**
 * Holds the wording of mission accounting for two audiences: the expert who settles with several
 * assignees, and the traveller looking at their own account. Who owes whom is said by the choice
 * of key, not by a sign: a company debt of 500 reads 'Company owes 500', and the opposite case
 * takes the employeeOwes text, so the amount inserted should carry no minus. The keys ending in
 * Label say the same without a figure. Status keys have an extra dot but are still plain flat
 * strings, not nested objects.
 */
export const missionAccountingTexts = {
  'missionAccounting.title': ['حسابداری مأموریت', 'Mission accounting'],
  'missionAccounting.myAccount': ['حساب مأموریت من', 'My mission account'],
  'missionAccounting.expertSubtitle': [
    'مأمورانی که حسابشان با شماست',
    'Assignees under your accounting scope',
  ],
  'missionAccounting.mySubtitle': [
    'برآورد، پرداخت‌ها و ماندهٔ مأموریت‌های شما',
    'Estimates, payments and balances for your missions',
  ],
  'missionAccounting.ledgerSubtitle': [
    'ریز مأموریت‌های این مأمور',
    'Mission lines for this assignee',
  ],
  'missionAccounting.expertEntryHint': [
    'تسویهٔ گروهی با مأموران',
    'Batch settlement with assignees',
  ],
  'missionAccounting.myEntryHint': [
    'مشاهدهٔ مانده و وضعیت پرداخت',
    'View balance and payment status',
  ],
  'missionAccounting.noAssignees': ['ماندهٔ تسویه‌نشده‌ای نیست.', 'No open balances.'],
  'missionAccounting.noLines': ['هنوز ردیف حسابداری ثبت نشده است.', 'No accounting lines yet.'],
  'missionAccounting.openCount': ['{{count}} مورد باز', '{{count}} open'],
  'missionAccounting.netBalance': ['ماندهٔ خالص', 'Net balance'],
  'missionAccounting.totalEntitled': ['جمع حق مأموریت', 'Total entitled'],
  'missionAccounting.totalPaid': ['جمع پرداختی', 'Total paid'],
  'missionAccounting.entitled': ['حق مأموریت', 'Entitled'],
  'missionAccounting.paid': ['پرداختی', 'Paid'],
  'missionAccounting.companyOwes': ['شرکت بدهکار {{amount}}', 'Company owes {{amount}}'],
  'missionAccounting.employeeOwes': ['مأمور بدهکار {{amount}}', 'Assignee owes {{amount}}'],
  'missionAccounting.companyOwesLabel': ['بدهی شرکت به مأمور', 'Company owes traveler'],
  'missionAccounting.employeeOwesLabel': ['بدهی مأمور به شرکت', 'Traveler owes company'],
  'missionAccounting.openMissions': ['مأموریت‌های باز', 'Open missions'],
  'missionAccounting.balanced': ['بی‌حساب', 'Settled'],
  'missionAccounting.priorTitle': ['ماندهٔ پیش از اپ', 'Pre-app opening balance'],
  'missionAccounting.priorLead': [
    'وضعیت حساب شما با شرکت پیش از راه‌اندازی اپ',
    'Your account status with the company before the app',
  ],
  'missionAccounting.priorSettled': ['پیش از اپ تسویه شده', 'Settled before the app'],
  'missionAccounting.endedEarly': ['زودتر پایان یافت', 'Ended early'],
  'missionAccounting.selectAllOpen': ['انتخاب همهٔ موارد باز', 'Select all open'],
  'missionAccounting.settleTitle': ['تسویه با مأمور', 'Settle with assignee'],
  'missionAccounting.settleConfirm': [
    '{{count}} مأموریت تسویه شود؟',
    'Settle {{count}} mission(s)?',
  ],
  'missionAccounting.settleAction': ['تسویه', 'Settle'],
  'missionAccounting.settleSuccess': ['تسویه ثبت شد', 'Settlement recorded.'],
  'missionAccounting.totalCollected': ['جمع دریافتی', 'Total collected'],
  'missionAccounting.status.none': ['بدون وضعیت', 'No status'],
  'missionAccounting.status.deferred': ['تعویق پرداخت', 'Pay later'],
  'missionAccounting.status.paid': ['پرداخت‌شده', 'Paid'],
  'missionAccounting.status.partial': ['بخشی پرداخت شده', 'Partially paid'],
  'missionAccounting.status.overpaid': ['بیش از حق مأموریت پرداخت شده', 'Overpaid'],
  'missionAccounting.status.settled': ['تسویه‌شده', 'Settled'],
} as const;

/**
 * Adds these keys to the catalogue's types under their own property, leaving the other namespaces
 * as they are.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    /**
     * Two keys may look redundant in one language only: 'balanced' and 'status.settled' both read
     * 'Settled' in English but differ in Persian, so folding them into one would change what
     * Persian readers see. The English confirmation covers singular and plural with 'mission(s)',
     * as the text is chosen without regard to the count.
     */
    missionAccounting: typeof missionAccountingTexts;
  }
}
