/**
 * Supplies the letter subjects and a first set of letters whose dates lie a few hours or days
 * before the call. `initialLetters` builds new objects each time, so marking one set as read
 * doesn't touch another. Employees, parent letters and subject templates are named by id, and
 * those ids must match the records they point to.
 */
const HOUR = 3_600_000;

export const SUBJECTS = [
  { _id: 'subject-request', title: 'درخواست همکاری' },
  { _id: 'subject-report', title: 'ارسال گزارش' },
  { _id: 'subject-equipment', title: 'درخواست تجهیزات' },
  { _id: 'subject-meeting', title: 'دعوت به جلسه' },
  { _id: 'subject-notice', title: 'اطلاع‌رسانی' },
];

/** Some letters to find on the first day: in every folder of Sara's, and one without a number. */
export function initialLetters() {
  // Gives ISO strings in UTC, which sort by time when compared as text.
  const ago = (hours) => new Date(Date.now() - hours * HOUR).toISOString();
  // Left out, `readAt` is undefined and the letter counts as unread for that person; only Hossein
  // has read the first one.
  const to = (userId, readAt) => ({ userId, type: 'to', readAt });
  const cc = (userId, readAt) => ({ userId, type: 'cc', readAt });
  /** @type {Stored<'getCorrespondenceLetters'>[]} */
  const letters = [
    {
      _id: 'letter-pumps',
      letterNumber: '1405/101',
      subject: 'درخواست تجهیزات',
      body: 'با سلام\nدو دستگاه هواده استخر شمارهٔ ۳ از کار افتاده است. لطفاً برای جایگزینی آن‌ها اقدام فرمایید.',
      status: 'sent',
      fromUserId: 'emp-sara',
      recipients: [to('emp-hossein', ago(70)), cc('emp-kaveh')],
      sentAt: ago(72),
      urgency: 'urgent',
    },
    {
      _id: 'letter-pumps-answer',
      letterNumber: '1405/102',
      subject: 'درخواست تجهیزات',
      body: 'با سلام\nهواده‌ها سفارش داده شد و تا پایان هفته به مزرعه می‌رسد.',
      status: 'sent',
      fromUserId: 'emp-hossein',
      recipients: [to('emp-sara'), cc('emp-kaveh')],
      parentLetterId: 'letter-pumps',
      sentAt: ago(20),
    },
    {
      _id: 'letter-feed',
      subject: 'ارسال گزارش',
      body: 'با سلام\nگزارش مصرف خوراک سه ماه گذشته برای بررسی ارسال می‌شود.',
      status: 'sent',
      fromUserId: 'emp-kaveh',
      recipients: [to('emp-narges'), cc('emp-sara')],
      hasAttachment: true,
      sentAt: ago(5),
    },
    {
      _id: 'letter-draft',
      subject: 'دعوت به جلسه',
      body: 'با سلام\nجلسهٔ هماهنگی صید',
      status: 'draft',
      fromUserId: 'emp-sara',
      recipients: [to('emp-nima')],
      subjectTemplateId: 'subject-meeting',
      urgency: 'normal',
      updatedAt: ago(2),
    },
  ];
  // The feed letter has no `letterNumber`, which puts it among those waiting for a number, and the
  // draft has `updatedAt` in place of `sentAt`.
  return letters;
}
