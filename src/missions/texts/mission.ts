/**
 * Holds the words for mission statuses, the mission lists and their empty states, sending a
 * mission and the location gate, as a flat map from dotted key to a pair: Persian first, English
 * second. The order within a pair is the only mark of language, so a swapped pair still compiles
 * and shows the wrong one. Placeholders in double braces, such as name or city, must be spelled
 * alike in both halves, because one set of values has to fill either. The assertion at the end
 * keeps keys and pairs as literal types, which the augmentation below then hands to the shared
 * catalogue's typing.
 */
export const missionTexts = {
  'mission.statusDraft': ['پیش‌نویس', 'Draft'],
  'mission.statusSubmitted': ['در انتظار تأیید مدیر', 'Pending manager approval'],
  'mission.statusApproved': ['تأییدشده — در انتظار اجرا', 'Approved — awaiting execution'],
  'mission.statusManagerApproved': ['در انتظار حسابداری', 'Pending accounting'],
  'mission.statusInProgress': ['در حال انجام', 'In progress'],
  'mission.statusCompleted': ['تمام‌شده', 'Completed'],
  'mission.statusRealExpense': ['هزینهٔ واقعی ثبت شد', 'Real expense submitted'],
  'mission.statusSettled': ['تسویه‌شده', 'Settled'],
  'mission.statusTaxArchived': ['بایگانی مالیاتی', 'Tax archived'],
  'mission.statusRejected': ['ردشده', 'Rejected'],
  'mission.statusCancelled': ['لغوشده', 'Cancelled'],
  'mission.loadError': [
    'بارگذاری مأموریت‌ها ناموفق بود. دوباره تلاش کنید.',
    'Failed to load missions. Try again.',
  ],
  'mission.headerSubtitle': ['درخواست، تأیید و پیگیری', 'Request, approve and track'],
  'mission.pathPendingTitle': ['نیازمند اقدام', 'Needs action'],
  'mission.pathPendingHint': ['الان نوبت اقدام شماست', 'Your action is due now'],
  'mission.pathInProgressTitle': ['در حال انجام', 'In progress'],
  'mission.pathInProgressHint': ['فقط وضعیت در حال انجام', 'In-progress status only'],
  'mission.pathHistoryTitle': ['تاریخچه', 'History'],
  'mission.pathHistoryHint': [
    'تمام‌شده (برای شما)، ردشده، تسویه‌شده، بایگانی',
    'COMPLETED (for you), rejected, settled, archived',
  ],
  'mission.allMissionsTitle': ['همهٔ مأموریت‌ها', 'All missions'],
  'mission.allMissionsHint': ['همهٔ درخواست‌ها و وضعیت آن‌ها', 'Full view of requests and statuses'],
  'mission.pathCcTitle': ['رونوشت به شما', 'CC to you'],
  'mission.pathCcHint': ['فقط مطلع — بدون تأیید یا رد', 'Informational only — no approve/reject'],
  'mission.bucketCcTitle': ['رونوشت به شما', 'CC to you'],
  'mission.bucketCcSubtitle': [
    'مأموریت‌هایی که برای اطلاع به شما رونوشت شده‌اند.',
    'Missions you were copied on for awareness.',
  ],
  'mission.ccFromCreator': ['رونوشت از {{name}}', 'CC from {{name}}'],
  'mission.createdBy': ['ایجادکننده: {{name}}', 'Created by {{name}}'],
  'mission.locationGateEyebrow': ['مأموریت فعال', 'Active mission'],
  'mission.locationGateTitle': ['لوکیشن باید روشن باشد', 'Location must stay on'],
  'mission.locationGateServicesBody': [
    'شما در ماموریت هستید. تا وقتی ماموریت تمام نشده، لوکیشن گوشی باید روشن بماند. بدون لوکیشن ترکینگ ماموریت ثبت نمی‌شود.',
    'You are on a mission. Keep device location on until the mission ends — tracking cannot run without it.',
  ],
  'mission.locationGatePermissionBody': [
    'شما در مأموریت هستید ولی اپ به موقعیت دسترسی ندارد. دسترسی را دوباره فعال کنید تا پایش مأموریت انجام شود.',
    'You are on a mission but location permission is off. Re-enable location access so mission tracking can run.',
  ],
  'mission.locationGateOpenLocationSettings': ['روشن کردن موقعیت گوشی', 'Turn on device location'],
  'mission.locationGateOpenAppSettings': ['باز کردن دسترسی‌های اپ', 'Open app permission settings'],
  'mission.locationGateRecheck': ['بررسی دوباره', 'Check again'],
  'mission.locationGateChecking': ['در حال بررسی…', 'Checking…'],
  'mission.pendingAsDirectManager': ['تأیید به‌عنوان مدیر مستقیم', 'Approve as direct manager'],
  'mission.pendingAsAccounting': [
    'اقدام حسابداری (مشاهده / پرداخت)',
    'Accounting action (view / payment)',
  ],
  'mission.pendingAsOps': ['اقدام پشتیبانی', 'Ops action'],
  'mission.pendingAsOther': ['اقدام‌های دیگر', 'Other actions'],
  'mission.pendingChipManager': [
    'نقش شما: مدیر مستقیم — تأیید یا رد',
    'Role: direct manager — approve or reject',
  ],
  'mission.pendingChipAccounting': [
    'نقش شما: حسابداری — تأیید مدیر / پرداخت کارشناس',
    'Role: accounting — manager approve / expert pay',
  ],
  'mission.pendingChipOps': ['نقش شما: پشتیبانی', 'Role: operations'],
  'mission.pendingChipOther': ['نیازمند اقدام', 'Needs action'],
  'mission.bucketPendingTitle': ['در انتظار اقدام شما', 'Pending action'],
  'mission.bucketPendingSubtitle': [
    'تأیید مدیر، بررسی یا پرداخت حسابداری، بررسی هزینهٔ واقعی، یا کارهای مأمور پس از پایان مأموریت.',
    'Manager approval, accounting review/payment, real-expense review, or assignee post-completion steps.',
  ],
  'mission.bucketInProgressTitle': ['در حال انجام', 'In progress'],
  'mission.bucketInProgressSubtitle': [
    'فقط وضعیت «در حال انجام»؛ تمام‌شده و بقیه اینجا نیستند.',
    'Only status in progress; COMPLETED and other states are not listed here.',
  ],
  'mission.bucketAllSubtitle': [
    'همهٔ درخواست‌ها، تأییدها و تاریخچهٔ مأموریت‌ها.',
    'Full view of mission requests, approvals and history.',
  ],
  'mission.bucketHistorySubtitle': [
    'تمام‌شده‌هایی که کاری با شما ندارند، و ردشده، لغوشده، تسویه‌شده و بایگانی مالیاتی.',
    'COMPLETED when nothing is pending for you, plus rejected, cancelled, settled, tax-archived.',
  ],
  'mission.bucketCountTitle': ['تعداد در این دسته', 'Items in this path'],
  'mission.bucketCountSubtitle': [
    'این صفحه فقط همین دسته را نشان می‌دهد تا تصمیم‌گیری شلوغ نشود.',
    'This page shows only this category to keep decisions focused.',
  ],
  'mission.bucketEmptyTitle': ['هنوز چیزی اینجا نیست', 'Nothing here yet'],
  'mission.bucketEmptySubtitle': [
    'مأموریت‌های این دسته اینجا دیده می‌شوند.',
    'Missions in this category will appear here.',
  ],
  'mission.typeFilterAll': ['همه', 'All'],
  'mission.statusCeoApproved': ['مدیرعامل تأیید کرده', 'Approved by the CEO'],
  'mission.sendConfirm': ['ارسال مأموریت', 'Send mission'],
  'mission.sendConfirmBody': [
    'مأموریت «{{city}}» برای تأیید مدیر مستقیم ارسال شود؟',
    'Send mission «{{city}}» to direct manager for approval?',
  ],
  'mission.sentSuccess': ['مأموریت برای تأیید ارسال شد.', 'Mission sent for approval.'],
  'mission.sendError': ['ارسال مأموریت ناموفق بود', 'Could not send the mission'],
  'mission.emptyNoMissions': ['هنوز مأموریتی ندارید', 'No missions yet'],
  'mission.emptyNoMissionsSub': [
    'برای شروع، یک مأموریت درخواست کنید.',
    'Request a mission to get started.',
  ],
  'mission.emptyNotPending': ['کاری در انتظار شما نیست', 'Nothing is waiting for you'],
  'mission.emptyNotPendingSub': [
    'مأموریت‌هایی که منتظر اقدام شما هستند اینجا دیده می‌شوند.',
    'Missions that need your action will appear here.',
  ],
  'mission.emptyNoInProgress': ['مأموریتی در جریان نیست', 'No mission in progress'],
  'mission.emptyNoInProgressSub': [
    'مأموریت‌های در حال انجام اینجا دیده می‌شوند.',
    'Missions in progress will appear here.',
  ],
  'mission.emptyHistory': ['هنوز تاریخچه‌ای نیست', 'No history yet'],
  'mission.emptyHistorySub': [
    'مأموریت‌های پایان‌یافته اینجا دیده می‌شوند.',
    'Finished missions will appear here.',
  ],
  'mission.tabAll': ['همه', 'All'],
  'mission.tabPending': ['نیازمند اقدام', 'Needs action'],
  'mission.tabInProgress': ['در حال انجام', 'In progress'],
  'mission.tabHistory': ['تاریخچه', 'History'],
  'mission.badge99': ['۹۹+', '99+'],
  'mission.routeCenterTitle': ['مأموریت‌ها', 'Missions'],
  'mission.routeCenterText': ['دستهٔ مورد نظرتان را انتخاب کنید.', 'Choose a category.'],
} as const;

/**
 * Type-level only: this block disappears at compile time and adds no text to the catalogue when
 * the app runs, so the exported object is what carries the words. The relative path is resolved
 * from this file's folder and has to lead to the same module that declares the interface; after
 * moving the file to another depth the path must change with it, or the compiler rejects the
 * augmentation. The block counts as an augmentation because the file has a top-level export and is
 * therefore a module.
 */
declare module '../../core/texts/catalogue' {
  // Merging works because this is an interface: declarations with the same name in the same module
  // add up, so each text file can contribute its own property without editing a central list. A
  // type alias could not be extended this way. The name must stay exactly as the catalogue spells
  // it. Property names have to be unique across the contributing files as well, since two
  // declarations of one property with different types do not compile.
  interface TextNamespaces {
    /**
     * Taken with typeof, so a row added above is part of the type at once and a removed one drops
     * out. The literal assertion matters here: without it each value would widen to an array of
     * strings, and the type would no longer say that there are exactly two entries. For example,
     * 'mission.tabAll' has the type of a readonly pair whose second entry is 'All'; index 2 is a
     * compile error. The bucket subtitles also spell out which statuses a list contains, so a
     * changed filter needs changed wording here.
     */
    mission: typeof missionTexts;
  }
}
