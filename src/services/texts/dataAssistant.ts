export const dataAssistantTexts = {
  'dataAssistant.title': ['دستیار داده هوشمند', 'AI Data Assistant'],
  'dataAssistant.entryFinance': ['تحلیل پرداخت و مالی', 'Finance data analysis'],
  'dataAssistant.contextFrom': ['ورود از: {{from}}', 'From: {{from}}'],
  'dataAssistant.mode.query': ['پرسش', 'Query'],
  'dataAssistant.mode.create': ['ثبت', 'Create'],
  'dataAssistant.mode.analysis': ['تحلیل', 'Analysis'],
  'dataAssistant.domainAll': ['همه', 'All'],
  'dataAssistant.placeholder': ['پیام خود را بنویسید…', 'Type a message…'],

  'dataAssistant.thinking': ['در حال فکر کردن…', 'Thinking…'],
  'dataAssistant.thinkPath': ['مسیر رسیدن به پاسخ', 'Thinking path'],
  'dataAssistant.thinkTool': ['ابزار', 'Tool'],
  'dataAssistant.thinkThink': ['فکر', 'Think'],
  'dataAssistant.thinkStatus': ['وضعیت', 'Status'],
  'dataAssistant.stopped': ['متوقف شد.', 'Stopped.'],
  'dataAssistant.streamError': ['پاسخی دریافت نشد.', 'Failed to get answer.'],
  'dataAssistant.copyAnswer': ['کپی پاسخ', 'Copy answer'],
  'dataAssistant.copyFailed': ['کپی یا اشتراک‌گذاری انجام نشد', 'Could not share/copy'],

  'dataAssistant.metaDataset': ['مجموعهٔ داده', 'Dataset'],
  'dataAssistant.metaRecords': ['تعداد رکورد', 'Records'],
  'dataAssistant.metaDate': ['تاریخ داده', 'Data date'],
  'dataAssistant.metaEngine': ['موتور پاسخ', 'Engine'],
  'dataAssistant.badge.empty': ['بدون داده', 'empty'],
  'dataAssistant.badge.forbidden': ['دسترسی ندارید', 'forbidden'],
  'dataAssistant.badge.unauthorized': ['ورود لازم است', 'unauthorized'],
  'dataAssistant.evidence': ['مستندات', 'Evidence'],
  'dataAssistant.evidenceCounts': [
    '{{matched}} ردیف · کل {{total}}',
    '{{matched}} matched · {{total}} total',
  ],
  'dataAssistant.rows': ['ردیف', 'rows'],

  'dataAssistant.confirmCreate': ['تأیید رکورد جدید', 'Confirm new record'],
  'dataAssistant.confirmUpdate': ['تأیید تغییرات', 'Confirm update'],
  'dataAssistant.confirm': ['تأیید و ثبت', 'Confirm save'],
  'dataAssistant.cancel': ['لغو', 'Cancel'],
  'dataAssistant.saved': ['ثبت شد. کد پیگیری: {{code}}', 'Saved. Tracking code: {{code}}'],
  'dataAssistant.cancelled': ['لغو شد.', 'Cancelled.'],

  'dataAssistant.sessionsTitle': ['گفت‌وگوها', 'Conversations'],
  'dataAssistant.newChat': ['گفت‌وگوی جدید', 'New chat'],
  'dataAssistant.noSessions': ['هنوز گفت‌وگویی ندارید.', 'No conversations yet.'],
  'dataAssistant.searchSessions': ['جستجوی گفت‌وگو…', 'Search conversations…'],
  'dataAssistant.draftPending': ['پیش‌نویس', 'Draft'],
  'dataAssistant.sources': ['منابع', 'Sources'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    dataAssistant: typeof dataAssistantTexts;
  }
}
