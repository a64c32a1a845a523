/**
 * Supplies channel names, titles and bodies for notifications about letters and leave requests.
 * letterBody joins two values, so the sender "Office" and the subject "Budget" give "Office:
 * Budget", the same in both languages. The leave bodies differ by whose approval is awaited,
 * successor, manager or HR, and take the requester as {{name}}. leavePunchAdjustBodyFallback takes
 * no value, so it can be shown when no details are at hand.
 */
export const inboxTexts = {
  'inbox.channelName': ['Notifications', 'Notifications'],
  'inbox.channelFood': ['Food', 'Food'],
  'inbox.channelProjects': ['Projects', 'Projects'],
  'inbox.genericTitle': ['Notification', 'Notification'],
  'inbox.letterTitle': ['New letter', 'New letter'],
  'inbox.letterCcTitle': ['Letter (CC)', 'Letter (CC)'],
  'inbox.letterBody': ['{{sender}}: {{subject}}', '{{sender}}: {{subject}}'],
  'inbox.leaveTitle': ['Leave approval', 'Leave approval'],
  'inbox.leaveSuccessorBody': [
    '{{name}} درخواست مرخصی داده — تأیید شما لازم است',
    '{{name}} requested leave — your approval needed',
  ],
  'inbox.leaveManagerBody': [
    '{{name}} درخواست مرخصی داده — تأیید مدیر لازم است',
    '{{name}} requested leave — manager approval needed',
  ],
  'inbox.leaveHrBody': ['{{name}} — تأیید منابع انسانی لازم است', '{{name}} — HR approval needed'],
  'inbox.leavePunchAdjustTitle': ['Hourly leave adjusted', 'Hourly leave adjusted'],
  'inbox.leavePunchAdjustBodyFallback': [
    'Your hourly leave window was adjusted based on your clock-in.',
    'Your hourly leave window was adjusted based on your clock-in.',
  ],
} as const;
