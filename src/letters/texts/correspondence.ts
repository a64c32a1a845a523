/**
 * Holds the wording of the letter screens in two languages: each key leads to a pair with Persian
 * first and English second. Nothing but the position marks the language, so a swapped pair would
 * show the wrong one. Keys are flat strings whose dots are part of the name, as in
 * 'correspondence.folder.inbox'. {{count}} is a placeholder to be filled in and must be spelled
 * alike in both halves. Some texts occur under several keys, such as 'Draft' for draftLabel and
 * draftInThread, so rewording one leaves the other as it was.
 */
export const correspondenceTexts = {
  'correspondence.title': ['نامه‌نگاری اداری', 'Office correspondence'],
  'correspondence.headerSubtitle': [
    'نامه‌های رسمی میان سازمان‌ها',
    'Official letters across organizations',
  ],
  'correspondence.loadError': ['بارگذاری نامه‌ها ناموفق بود', 'Could not load letters'],

  'correspondence.pathInboxTitle': ['نامه‌های دریافتی', 'Inbox'],
  'correspondence.pathInboxHint': ['نامه‌هایی که به شما رسیده', 'Letters you received'],
  'correspondence.pathInboxUnreadHint': ['{{count}} خوانده‌نشده', '{{count}} unread'],
  'correspondence.pathCcTitle': ['رونوشت‌ها', 'CC'],
  'correspondence.pathCcHint': ['رونوشت‌هایی که به شما رسیده', 'Copies sent to you'],
  'correspondence.pathCcUnreadHint': ['{{count}} خوانده‌نشده', '{{count}} unread'],
  'correspondence.pathSentTitle': ['نامه‌های ارسالی', 'Sent'],
  'correspondence.pathSentHint': ['نامه‌هایی که فرستاده‌اید', 'Letters you sent'],
  'correspondence.pathDraftsTitle': ['پیش‌نویس‌ها', 'Drafts'],
  'correspondence.pathDraftsHint': ['ذخیره شده، هنوز ارسال نشده', 'Saved, not sent yet'],
  'correspondence.pathPendingNumberingTitle': ['در انتظار شماره‌گذاری', 'Pending numbering'],
  'correspondence.pathPendingNumberingHint': [
    'نامه‌های ارسال‌شده بدون شمارهٔ بایگانی',
    'Sent letters without an archive number',
  ],

  'correspondence.folder.inbox': ['نامه‌های دریافتی', 'Inbox'],
  'correspondence.folder.cc': ['رونوشت‌ها', 'CC'],
  'correspondence.folder.sent': ['نامه‌های ارسالی', 'Sent'],
  'correspondence.folder.drafts': ['پیش‌نویس‌ها', 'Drafts'],
  'correspondence.bucketInboxSubtitle': [
    'نامه‌های رسمی رسیده به شما',
    'Official letters in your inbox',
  ],
  'correspondence.bucketCcSubtitle': ['رونوشت‌های رسیده به شما', 'CC copies addressed to you'],
  'correspondence.bucketSentSubtitle': ['نامه‌هایی که فرستاده‌اید', 'Letters you have sent'],
  'correspondence.bucketDraftsSubtitle': ['پیش‌نویس‌های ذخیره‌شده', 'Saved drafts'],
  'correspondence.bucketCountTitle': ['نامه‌های این صندوق', 'Items in this folder'],
  'correspondence.bucketCountSubtitle': [
    'فقط همین دسته نمایش داده می‌شود.',
    'Only this category is shown here.',
  ],
  'correspondence.bucketEmptyTitle': ['نامه‌ای نیست', 'No letters'],
  'correspondence.bucketEmptySubtitle': [
    'وقتی نامه‌ای در این صندوق باشد اینجا می‌بینی.',
    'When something arrives in this folder, it will show up here.',
  ],
  'correspondence.draftLabel': ['پیش‌نویس', 'Draft'],
  'correspondence.pendingNumber': ['در انتظار شماره', 'Pending number'],
  'correspondence.unread': ['خوانده‌نشده', 'Unread'],

  'correspondence.detailTitle': ['جزئیات نامه', 'Letter details'],
  'correspondence.from': ['فرستنده', 'From'],
  'correspondence.to': ['گیرنده', 'To'],
  'correspondence.cc': ['رونوشت', 'CC'],
  'correspondence.subject': ['موضوع', 'Subject'],
  'correspondence.body': ['متن نامه', 'Body'],
  'correspondence.threadTitle': ['نامه و پاسخ‌ها', 'Conversation'],
  'correspondence.draftInThread': ['پیش‌نویس', 'Draft'],
  'correspondence.assignNumber': ['ثبت شمارهٔ بایگانی', 'Assign archive number'],
  'correspondence.numberAssigned': ['شمارهٔ بایگانی ثبت شد', 'Archive number assigned'],

  'correspondence.replyButton': ['پاسخ', 'Reply'],
  'correspondence.replyCompose': ['نوشتن پاسخ', 'Write reply'],
  'correspondence.replyComposeLead': [
    'پاسخ را بنویسید؛ گیرنده‌ها از روی نامهٔ اصلی پر شده‌اند',
    'Write your reply; recipients are filled from the original letter',
  ],
  'correspondence.preparingReply': ['در حال آماده‌کردن پاسخ…', 'Preparing reply…'],
  'correspondence.replyToLabel': ['در پاسخ به', 'In reply to'],

  'correspondence.compose': ['نامهٔ جدید', 'New letter'],
  'correspondence.composeLead': [
    'اول فوریت و موضوع، بعد گیرنده‌ها و متن نامه',
    'Pick urgency and subject, then recipients and body',
  ],
  'correspondence.editDraft': ['ویرایش پیش‌نویس', 'Edit draft'],
  'correspondence.bodyPlaceholder': ['متن نامه را بنویسید…', 'Write your letter…'],
  'correspondence.urgencyLabel': ['فوریت', 'Urgency'],
  'correspondence.urgency.normal': ['عادی', 'Normal'],
  'correspondence.urgency.urgent': ['فوری', 'Urgent'],
  'correspondence.urgency.veryUrgent': ['دوفوری', 'Very urgent'],
  'correspondence.attachmentLabel': ['پیوست', 'Attachment'],
  'correspondence.hasAttachment': ['نامه پیوست دارد', 'Letter has attachment'],
  'correspondence.addRecipient': ['افزودن گیرنده', 'Add recipient'],
  'correspondence.addCc': ['افزودن رونوشت', 'Add CC'],
  'correspondence.send': ['ارسال', 'Send'],
  'correspondence.saveDraft': ['ذخیرهٔ پیش‌نویس', 'Save draft'],
  'correspondence.bodyRequired': ['متن پاسخ را بنویسید', 'Please write the reply text'],
  'correspondence.recipientRequired': [
    'حداقل یک گیرنده اضافه کنید.',
    'Add at least one recipient.',
  ],
  'correspondence.sentMessage': [
    'نامه ارسال شد. شماره بایگانی پس از تأیید ادمین ثبت می‌شود.',
    'Letter sent. Archive number will be assigned by admin.',
  ],

  'correspondence.pickRecipient': ['انتخاب گیرنده', 'Pick recipient'],
  'correspondence.searchRecipient': ['جستجوی کاربر…', 'Search user…'],
  'correspondence.noRecipients': ['کاربری یافت نشد', 'No users found'],
  'correspondence.referenceLabel': ['عطف به نامه قبلی', 'Reference to previous letter'],
  'correspondence.pickReference': ['انتخاب نامهٔ قبلی', 'Select referenced letter'],
  'correspondence.referenceHint': [
    'برای پیگیری، یا وقتی نامهٔ قبلی بی‌پاسخ مانده، آن را از بایگانی انتخاب کنید.',
    'Link a previous archived letter for follow-up or no-response cases.',
  ],
  'correspondence.searchReference': [
    'جستجوی شماره یا موضوع نامه…',
    'Search letter number or subject…',
  ],
  'correspondence.noReferences': ['نامه شماره‌دار یافت نشد', 'No numbered letters found'],

  'correspondence.back': ['بازگشت', 'Back'],
  'correspondence.print': ['چاپ / اشتراک‌گذاری', 'Print / share'],
  'correspondence.printPreviewTitle': ['پیش‌نمایش نامهٔ رسمی', 'Official letter preview'],
  'correspondence.printPreviewLead': ['با نشان، سربرگ و امضا', 'With logo, header and signature'],
  'correspondence.printPageSize': ['اندازهٔ کاغذ', 'Paper size'],
  'correspondence.printOnly': ['چاپ', 'Print'],
  'correspondence.shareOnly': ['اشتراک‌گذاری', 'Share'],
  'correspondence.printShareTitle': ['نامه رسمی', 'Official letter'],

  'correspondence.subtitle': ['نامه‌های رسمی', 'Official letters'],
  'correspondence.routeCenterTitle': ['نامه‌ها', 'Letters'],
  'correspondence.routeCenterText': ['دستهٔ مورد نظرتان را انتخاب کنید.', 'Choose a folder.'],
  'correspondence.empty': ['نامه‌ای نیست', 'No letters'],
  'correspondence.subjectPlaceholder': ['موضوع نامه را بنویسید…', 'Write the subject…'],
  'correspondence.letterNumber': ['شمارهٔ بایگانی', 'Archive number'],
  'correspondence.sentTitle': ['نامه ارسال شد', 'Letter sent'],
  'correspondence.printJobName': ['نامهٔ رسمی', 'Official letter'],
  'correspondence.printUnavailable': ['امکان چاپ نیست', 'Printing is not available'],
  'correspondence.shareUnavailable': ['امکان اشتراک‌گذاری نیست', 'Sharing is not available'],
} as const;

/**
 * Adds this table to the types of the text catalogue under the name that its keys start with.
 * Since the table is `as const`, its type carries the exact keys, and a key added above is part of
 * it without an edit here. Interfaces merge, so members declared by other modules stay. This is
 * for the compiler alone and leaves nothing at run time: it doesn't put the texts into the
 * catalogue, which takes an import of the object. The path must keep pointing at the catalogue
 * module if this code moves.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    correspondence: typeof correspondenceTexts;
  }
}
