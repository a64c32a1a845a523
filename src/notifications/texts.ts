/**
 * Holds the inbox wording as pairs, Persian first and English second, and makes its keys known to
 * the type of the text catalogue. Names in double braces are filled in by the translator, so both
 * languages of a pair need the same ones.
 */
export const inboxTexts = {
  'inbox.channelName': ['اعلان‌ها', 'Notifications'],
  'inbox.channelFood': ['غذا', 'Food'],
  'inbox.channelProjects': ['پروژه‌ها', 'Projects'],
  'inbox.genericTitle': ['اعلان', 'Notification'],
  'inbox.letterTitle': ['نامهٔ جدید', 'New letter'],
  'inbox.letterCcTitle': ['نامه (رونوشت)', 'Letter (CC)'],
  'inbox.letterBody': ['{{sender}}: {{subject}}', '{{sender}}: {{subject}}'],
  'inbox.leaveTitle': ['تأیید مرخصی', 'Leave approval'],
  'inbox.leaveSuccessorBody': [
    '{{name}} درخواست مرخصی داده — تأیید شما لازم است',
    '{{name}} requested leave — your approval needed',
  ],
  'inbox.leaveManagerBody': [
    '{{name}} درخواست مرخصی داده — تأیید مدیر لازم است',
    '{{name}} requested leave — manager approval needed',
  ],
  'inbox.leaveHrBody': ['{{name}} — تأیید منابع انسانی لازم است', '{{name}} — HR approval needed'],
  'inbox.leavePunchAdjustTitle': ['مرخصی ساعتی اصلاح شد', 'Hourly leave adjusted'],
  'inbox.leavePunchAdjustBodyFallback': [
    'بازهٔ مرخصی ساعتی شما بر اساس ثبت ورود اصلاح شد.',
    'Your hourly leave window was adjusted based on your clock-in.',
  ],
} as const;

/**
 * Affects types only. The wording itself is registered through the feature's `texts`, under the
 * same name `inbox`.
 */
declare module '../core/texts/catalogue' {
  interface TextNamespaces {
    inbox: typeof inboxTexts;
  }
}
