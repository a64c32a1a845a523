/**
 * Holds the wording of the mission request form, for both creating and editing: section headings,
 * picker titles, hints, validation messages, the summary before submission and the names of
 * selectable options. Each value is a Persian and English pair in that order, and the type
 * augmentation at the end exposes the keys to the catalogue. Many messages state a limit as fixed
 * text, such as three CC recipients or fifteen minutes of lead time; nothing here enforces it, so
 * the words and the check that triggers them have to be changed together. The earliest start time
 * is a placeholder, since it depends on the current time.
 */
export const missionCreateTexts = {
  'missionCreate.editTitle': ['ویرایش مأموریت', 'Edit mission'],
  'missionCreate.sectionType': ['نوع مأموریت', 'Mission type'],
  'missionCreate.sectionOrigin': ['مبدأ', 'Origin'],
  'missionCreate.sectionDestination': ['مقصد', 'Destination'],
  'missionCreate.sectionSubject': ['موضوع', 'Subject'],
  'missionCreate.sectionDepartment': ['بخش', 'Department'],
  'missionCreate.departmentPlaceholder': [
    'این مأموریت برای کدام بخش است؟',
    'Select the department this mission is for',
  ],
  'missionCreate.sectionDate': ['تاریخ', 'Date'],
  'missionCreate.sectionTimeWindow': ['ساعت روز اول و روز آخر', 'First-day and last-day time'],
  'missionCreate.sectionIntercityTransport': ['حمل‌ونقل بین‌شهری', 'Intercity transport'],
  'missionCreate.sectionAccommodationType': ['نوع اسکان', 'Accommodation type'],
  'missionCreate.sectionRate': ['نرخ این شهر', 'Rate for this city'],
  'missionCreate.sectionEstimate': ['برآورد هزینه (پیش از ارسال)', 'Cost estimate (before submit)'],
  'missionCreate.sectionManager': ['مدیر مستقیم', 'Direct manager'],
  'missionCreate.sectionSheba': ['شبای واریز', 'Payout IBAN'],
  'missionCreate.shebaPlaceholder': ['IR و ۲۴ رقم', 'IR + 24 digits'],
  'missionCreate.shebaCustomOption': ['شبای دیگر (ورود دستی)', 'Other IBAN (manual entry)'],
  'missionCreate.shebaNoProfileHint': [
    'هنوز شبایی در پروفایل شما نیست — اینجا وارد کنید یا در تنظیمات اضافه کنید.',
    'No IBAN in profile yet — enter one here or add it in Settings.',
  ],
  'missionCreate.shebaInvalidError': [
    'شبا معتبر وارد کنید (IR + ۲۴ رقم)',
    'Enter a valid IBAN (IR + 24 digits)',
  ],
  'missionCreate.sectionCc': ['رونوشت (اختیاری)', 'CC (optional)'],
  'missionCreate.ccPlaceholder': ['انتخاب حداکثر ۳ نفر', 'Select up to 3 people'],
  'missionCreate.ccPickerTitle': ['رونوشت', 'CC'],
  'missionCreate.ccPickerHint': [
    'حداکثر ۳ نفر — فقط مطلع می‌شوند',
    'Up to 3 people — notified only',
  ],
  'missionCreate.ccSearchPlaceholder': ['جستجوی نام یا ایمیل', 'Search name or email'],
  'missionCreate.ccMaxReached': ['حداکثر ۳ نفر رونوشت مجاز است', 'You can CC at most 3 people'],
  'missionCreate.sectionMissionOrganization': [
    'این مأموریت برای کدام شرکت است؟',
    'Which company is this mission for?',
  ],
  'missionCreate.selectMissionOrganization': ['انتخاب شرکت', 'Select company'],
  'missionCreate.organizationSearchPlaceholder': ['جستجوی نام شرکت…', 'Search company name…'],
  'missionCreate.organizationSearchEmpty': [
    'شرکتی با این نام پیدا نشد.',
    'No company matches that text.',
  ],
  'missionCreate.missionOrganizationHint': [
    'لیست همهٔ شرکت‌های تعریف‌شده در سامانه است؛ هر شرکتی را که این مأموریت باید زیرنام آن ثبت شود انتخاب کنید. تأیید مالی و واریز بر اساس همان شرکت است.',
    'Every company in the system is listed here. Pick whichever company this mission should be filed under; accounting and payment follow that company.',
  ],
  'missionCreate.organizationRequiredError': [
    'شرکت مأموریت را انتخاب کنید.',
    'Select the mission company.',
  ],
  'missionCreate.organizationOptionsLoadFailed': [
    'بارگذاری لیست شرکت‌ها ناموفق بود. خطای زیر را ببینید یا دوباره تلاش کنید.',
    'Could not load the company list. See the error below or try again.',
  ],
  'missionCreate.noOrganizationsInDb': [
    'هنوز شرکتی در سامانه تعریف نشده. با ادمین تماس بگیرید.',
    'No companies are defined in the system yet. Contact your admin.',
  ],
  'missionCreate.organizationOptionsRetry': ['تلاش مجدد', 'Try again'],
  'missionCreate.sectionDescription': ['توضیح', 'Description'],
  'missionCreate.originProvince': ['استان مبدأ', 'Origin province'],
  'missionCreate.originCity': ['شهر مبدأ', 'Origin city'],
  'missionCreate.province': ['استان', 'Province'],
  'missionCreate.city': ['شهر', 'City'],
  'missionCreate.subjectPlaceholder': [
    'مثلاً بازدید از سایت، جلسه با مشتری',
    'e.g. Site visit, client meeting',
  ],
  'missionCreate.startDate': ['تاریخ شروع', 'Start date'],
  'missionCreate.endDate': ['تاریخ پایان', 'End date'],
  'missionCreate.startTime': [
    'ساعت شروع روز اول (مثلا 08:30) — ۰۰:۰۰ مجاز نیست',
    'First-day start time (e.g. 08:30) — 00:00 not allowed',
  ],
  'missionCreate.endTime': [
    'ساعت پایان روز آخر (مثلا 17:45؛ آخر شب ۲۳:۵۹)',
    'Last-day end time (e.g. 17:45; use 23:59 for end of night)',
  ],
  'missionCreate.managerPlaceholder': ['انتخاب مدیر مستقیم', 'Select direct manager'],
  'missionCreate.descriptionPlaceholder': ['دلیل یا شرح مأموریت', 'Reason or description'],
  'missionCreate.submitButton': ['ارسال برای مدیر', 'Submit to manager'],
  'missionCreate.saveButton': ['ذخیرهٔ تغییرات', 'Save changes'],
  'missionCreate.fillAllError': [
    'همهٔ موارد را کامل کنید (استان و شهر مبدأ، استان و شهر مقصد، موضوع، بخش، تاریخ‌ها، مدیر، توضیح).',
    'Please fill all fields (origin province/city, destination province/city, subject, department, dates, manager, description).',
  ],
  'missionCreate.endAfterStartError': [
    'تاریخ پایان باید بعد از تاریخ شروع باشد.',
    'End date must be after start date.',
  ],
  'missionCreate.currentMonthOnlyError': [
    'تاریخ ماموریت باید داخل ماه جاری یا ماه بعد باشد.',
    'Mission dates must be in the current or next month.',
  ],
  'missionCreate.timeFormatError': [
    'ساعت شروع و پایان را مانند 08:30 وارد کنید.',
    'Enter start and end time in HH:mm format.',
  ],
  'missionCreate.midnightNotAllowedError': [
    'ساعت ۰۰:۰۰ مجاز نیست. برای آخر شب ۲۳:۵۹ بزنید؛ اگر صبح همان روز می‌روید همان ساعت صبح را انتخاب کنید.',
    '00:00 is not allowed. Use 23:59 for end of night, or a morning time if you leave that morning.',
  ],
  'missionCreate.startTooSoonError': [
    'ساعت شروع مأموریت باید حداقل ۱۵ دقیقه بعد از الان باشد. زودترین زمان مجاز: {{minTime}}',
    'Mission start must be at least 15 minutes from now. Earliest allowed: {{minTime}}',
  ],
  'missionCreate.startLeadHint': [
    'ساعت شروع باید حداقل ۱۵ دقیقه بعد از الان باشد.',
    'Start time must be at least 15 minutes from now.',
  ],
  'missionCreate.managerDeadlineHint': [
    'مهلت تأیید مدیر مستقیم تا ساعت ۱۴ تهران است؛ اگر تا آن موقع تأیید نشود، مأموریت خودکار رد می‌شود. این با قانون ۱۵ دقیقه فرق دارد.',
    'The direct manager must approve by 14:00 Tehran time; otherwise the mission is auto-rejected. This is separate from the 15-minute start rule.',
  ],
  'missionCreate.dailyFixedHoursHint': [
    'مأموریت روزانهٔ جدید (از ۱۱ مهر ۱۴۰۵) به‌صورت پیش‌فرض از ساعت ۰۹:۰۰ تا ۲۱:۰۰ محاسبه می‌شود. اگر زودتر تمام شود، استحقاق کمتر و در صورت دریافت پیش‌پرداخت ممکن است بدهکار شوید.',
    'New daily missions (from 11 Mehr 1405) are calculated 09:00–21:00 by default. Ending earlier reduces entitlement and may create a debt if an advance was paid.',
  ],
  'missionCreate.savedSuccess': ['تغییرات مأموریت ذخیره شد', 'Mission changes saved.'],
  'missionCreate.sentSuccess': [
    'مأموریت برای تأیید به مدیر مستقیم ارسال شد.',
    'Mission submitted to direct manager for approval.',
  ],
  'missionCreate.saveError': ['ذخیره ناموفق بود', 'Save failed.'],
  'missionCreate.createError': ['ثبت مأموریت ناموفق بود', 'Mission creation failed.'],
  'missionCreate.pickerManager': ['مدیر مستقیم', 'Direct manager'],
  'missionCreate.pickerOriginProvince': ['استان مبدأ', 'Origin province'],
  'missionCreate.pickerOriginCity': ['شهر مبدأ', 'Origin city'],
  'missionCreate.pickerProvince': ['استان', 'Province'],
  'missionCreate.pickerCity': ['شهر', 'City'],
  'missionCreate.createSubtitle': [
    'مقصد، زمان، تأییدکننده و دلیل مأموریت',
    'Set destination, time, approver and mission reason',
  ],
  'missionCreate.progressDestination': ['مقصد', 'Destination'],
  'missionCreate.progressTime': ['زمان', 'Time'],
  'missionCreate.progressApproval': ['تأیید', 'Approval'],
  'missionCreate.estimateFormula': [
    '{{days}} روز × {{amount}} تومان/روز',
    '{{days}} days × {{amount}} toman/day',
  ],
  'missionCreate.estimateTotalLine': [
    'جمع برآورد: {{amount}} تومان',
    'Estimated total: {{amount}} toman',
  ],
  'missionCreate.sectionHourlyAllowance': ['هزینه‌های مأموریت ساعتی', 'Hourly items'],
  'missionCreate.hourlySingleDayHint': [
    'برای ماموریت ساعتی، تاریخ شروع و پایان باید یک روز باشد.',
    'For hourly missions, start and end date must be the same day.',
  ],
  'missionCreate.hourlySingleDayError': [
    'ماموریت ساعتی باید در یک روز ثبت شود (شروع و پایان یکسان).',
    'Hourly mission must be created for a single day (same start and end date).',
  ],
  'missionCreate.hourlyAllItemsNotAllowedError': [
    'انتخاب هر ۴ آیتم برای ماموریت ساعتی مجاز نیست.',
    'Selecting all 4 items is not allowed for hourly mission.',
  ],
  'missionCreate.hourlyItemLine': ['{{item}} - {{amount}} تومان', '{{item}} - {{amount}} toman'],
  'missionCreate.hourlyEstimateTotalLine': [
    'جمع برآورد ساعتی: {{amount}} تومان',
    'Hourly estimate total: {{amount}} toman',
  ],
  'missionCreate.sameMonthOnlyError': [
    'ماموریت نمی‌تواند از یک ماه وارد ماه بعد شود؛ شروع و پایان باید داخل یک ماه باشد.',
    'A mission cannot span two months; start and end must be in the same month.',
  ],
  'missionCreate.stepDestinationError': [
    'مقصد، موضوع و بخش را کامل کنید.',
    'Complete destination, subject, and department.',
  ],
  'missionCreate.stepTimeError': [
    'تاریخ و ساعت مأموریت را کامل کنید.',
    'Complete mission date and time.',
  ],
  'missionCreate.summaryTitle': ['خلاصه پیش از ارسال', 'Summary before submit'],
  'missionCreate.summaryRoute': ['مسیر: {{from}} ← {{to}}', 'Route: {{from}} → {{to}}'],
  'missionCreate.summaryWhen': [
    'زمان: {{start}} تا {{end}} ({{type}})',
    'When: {{start}} to {{end}} ({{type}})',
  ],
  'missionCreate.summarySubject': ['موضوع: {{subject}}', 'Subject: {{subject}}'],
  'missionCreate.sectionEstimateShort': ['برآورد هزینه', 'Cost estimate'],
  'missionCreate.hourlyItemsRequiredError': [
    'حداقل یکی از هزینه‌های مأموریت ساعتی را انتخاب کنید.',
    'Select at least one hourly item.',
  ],
  'missionCreate.jalaliDateLabel': ['تاریخ (شمسی): {{date}}', 'Jalali date: {{date}}'],
  'missionCreate.selectedJalaliDateLabel': [
    'تاریخ انتخاب‌شده (شمسی): {{date}}',
    'Selected Jalali date: {{date}}',
  ],
  'missionCreate.departments.fisheries': ['شیلات', 'Fisheries'],
  'missionCreate.departments.dairy': ['لبنیات', 'Dairy'],
  'missionCreate.departments.agriculture': ['کشاورزی', 'Agriculture'],
  'missionCreate.departments.legal': ['حقوقی', 'Legal'],
  'missionCreate.departments.finance': ['مالی', 'Finance'],
  'missionCreate.hourlyItems.breakfast': ['صبحانه', 'Breakfast'],
  'missionCreate.hourlyItems.lunch': ['ناهار', 'Lunch'],
  'missionCreate.hourlyItems.dinner': ['شام', 'Dinner'],
  'missionCreate.hourlyItems.supermarket': ['سوپرمارکت', 'Supermarket'],
  'missionCreate.transportOptions.personal_car': ['خودروی شخصی', 'Personal car'],
  'missionCreate.transportOptions.colleague_car': ['خودروی همکار', "Colleague's car"],
  'missionCreate.transportOptions.online_taxi': ['تاکسی اینترنتی', 'Ride-hailing'],
  'missionCreate.transportOptions.agency_taxi': ['تاکسی آژانس', 'Agency taxi'],
  'missionCreate.transportOptions.airplane': ['هواپیما', 'Airplane'],
  'missionCreate.transportOptions.bus': ['اتوبوس', 'Bus'],
  'missionCreate.transportOptions.train': ['قطار', 'Train'],
  'missionCreate.transportOptions.company_car_with_driver': [
    'خودروی شرکت با رانندهٔ شرکت',
    'Company car with company driver',
  ],
  'missionCreate.transportOptions.company_car_without_driver': [
    'خودروی شرکت بدون راننده',
    'Company car without driver',
  ],
  'missionCreate.accommodationOptions.hotel': ['هتل', 'Hotel'],
  'missionCreate.accommodationOptions.guesthouse': ['مهمان‌سرا', 'Guesthouse'],
  'missionCreate.accommodationOptions.personal_home': ['خانهٔ شخصی', 'Private home'],
  'missionCreate.accommodationOptions.company_residence': ['اقامتگاه شرکت', 'Company residence'],
  'missionCreate.accommodationOptions.none': ['بدون اسکان', 'None'],
} as const;

/**
 * The date messages describe two separate rules that both have to hold. A mission must lie in the
 * current or next month, and it must not cross from one month into another: one that starts on the
 * last day of this month and ends on the first of the next meets the first rule but breaks the
 * second, hence two messages. Hourly missions are narrower still, with start and end on the same
 * day. They also need at least one of the four hourly items but not all four, so one to three may
 * be chosen: lunch and dinner pass, adding breakfast still passes, adding supermarket as well does
 * not.
 */
declare module '../../core/texts/catalogue' {
  // Time limits in these texts are independent of each other. Midnight written as 00:00 is
  // refused, and the end of a night is entered as 23:59 instead. A start needs at least fifteen
  // minutes of lead, so at 10:00 a start of 10:10 is too soon while 10:15 meets the wording. The
  // manager's approval deadline of 14:00 is stated in Tehran time and has its own hint, because
  // meeting the lead time does not extend it. Keep the two hints apart when rewording either: one
  // concerns the person filling in the form, the other the approver.
  interface TextNamespaces {
    /**
     * Placeholder names are part of the contract with callers, although this type only shows them
     * inside literal strings. The daily estimate takes days and amount, so 3 and 500,000 read '3
     * days × 500,000 toman/day', and the total line then needs 1,500,000 passed in, as the texts
     * calculate nothing. The route summary uses a left arrow in Persian and a right arrow in
     * English, so that both point from origin to destination in their reading direction. Option
     * keys end in identifiers such as company_car_with_driver; a key assembled from a stored value
     * finds its text only if the spelling matches exactly.
     */
    missionCreate: typeof missionCreateTexts;
  }
}
