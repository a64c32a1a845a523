export const pageTexts = {
  'page.presentUsersTitle': ['همکاران حاضر', 'Present (page someone)'],
  'page.presentUsersHint': [
    'فقط در صورت حضور در یک مکان مجاز می‌توانید پیج بفرستید.',
    'You can only send a page when you are at an allowed work location.',
  ],
  'page.noPresentUsers': ['الان کسی حاضر نیست.', 'No one is present at the moment.'],
  'page.inboxTitle': ['پیج‌های دریافتی', 'Pages received'],
  'page.inboxEmpty': ['پیجی دریافت نکرده‌اید.', 'No pages received.'],
  'page.someone': ['یکی از همکاران', 'A colleague'],
  'page.sentSuccess': ['پیج برای {{name}} ارسال شد.', 'Page sent to {{name}}.'],
  'page.sendError': ['پیج ارسال نشد.', 'Failed to send page.'],
  'page.cannotPageMessage': [
    'فقط وقتی در یک مکان مجاز حاضر هستید می‌توانید همکاران را پیج کنید.',
    'Only users currently at an allowed work location can page others.',
  ],
  'page.loadError': ['بارگذاری ناموفق بود.', 'Load failed.'],
  'page.notificationTitle': ['پیج', 'Page'],
  'page.notificationBody': ['{{name}} شما را پیج کرد.', '{{name}} paged you.'],
  'page.headerSubtitle': ['پیام سریع به افراد حاضر', 'Quick messages to present users'],
  'page.chooseActionMessage': [
    '{{name}} — نوع درخواست را انتخاب کنید',
    '{{name}} — choose request type',
  ],
  'page.modeComeToMe': ['بیایید پیش من', 'Come to me'],
  'page.modeWhereAreYou': ['کجاست؟', 'Where are they'],
  'page.locationUnknown': ['در محلی نامشخص', 'Unknown'],
  'page.locationBody': ['{{name}} الان {{place}} است', '{{name}} is at {{place}}'],
  'page.pageUserAction': ['پیج کردن {{name}}', 'Page {{name}}'],
  'page.markReadFrom': [
    'علامت خوانده‌شده — پیام از {{name}}',
    'Mark as read — message from {{name}}',
  ],
  'page.cannotPageTitle': ['ارسال پیج ممکن نیست', 'Cannot send a page'],
  'page.locationTitle': ['محل همکار', "Colleague's location"],
} as const;

declare module '../core/texts/catalogue' {
  interface TextNamespaces {
    page: typeof pageTexts;
  }
}
