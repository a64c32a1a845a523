export const bugReportTexts = {
  'bugReport.title': ['گزارش باگ', 'Bug report'],
  'bugReport.subtitle': [
    'بنویسید چه کردید، چه انتظاری داشتید و چه اتفاقی افتاد',
    'Describe what you did, what you expected, and what actually happened',
  ],
  'bugReport.newReport': ['گزارش جدید', 'New report'],
  'bugReport.hideForm': ['بستن فرم', 'Hide form'],
  'bugReport.fieldTitle': ['عنوان کوتاه', 'Short title'],
  'bugReport.titlePlaceholder': [
    'مثلاً هشدار حضور در روز تعطیل',
    'e.g. Attendance alert on a holiday',
  ],
  'bugReport.fieldCategory': ['دسته‌بندی', 'Category'],
  'bugReport.fieldDescription': ['توضیح کامل', 'Full description'],
  'bugReport.descriptionHint': [
    'بنویسید چه کردید که مشکل پیش آمد، ساعت چند بود، متن خطا چه بود و اپ باز بود یا در پس‌زمینه.',
    'Include steps to reproduce, time, error messages, app state (foreground/background), and any relevant details.',
  ],
  'bugReport.descriptionPlaceholder': [
    '۱. وارد اپ شدم\n۲. به صفحه حضور رفتم\n۳. انتظار داشتم…\n۴. اما …',
    '1. Opened the app\n2. Went to attendance\n3. Expected …\n4. But …',
  ],
  'bugReport.submit': ['ارسال گزارش', 'Submit report'],
  'bugReport.submitSuccess': [
    'گزارش شما ثبت شد. پشتیبانی آن را در داشبورد می‌بیند.',
    'Your report was submitted. Support will see it in the dashboard.',
  ],
  'bugReport.submitError': ['گزارش ارسال نشد.', 'Could not submit the report.'],
  'bugReport.titleTooShort': [
    'عنوان باید حداقل ۳ کاراکتر باشد.',
    'Title must be at least 3 characters.',
  ],
  'bugReport.descriptionTooShort': [
    'توضیح باید حداقل ۱۰ کاراکتر باشد.',
    'Description must be at least 10 characters.',
  ],
  'bugReport.myReports': ['گزارش‌های من', 'My reports'],
  'bugReport.empty': ['هنوز گزارشی نفرستاده‌اید.', 'You have not submitted any reports yet.'],
  'bugReport.statusOpen': ['باز', 'Open'],
  'bugReport.statusInProgress': ['در حال بررسی', 'In progress'],
  'bugReport.statusResolved': ['حل‌شده', 'Resolved'],
  'bugReport.statusClosed': ['بسته‌شده', 'Closed'],
  'bugReport.category.tracking': ['پایش موقعیت', 'Location tracking'],
  'bugReport.category.attendance': ['حضور و غیاب', 'Attendance'],
  'bugReport.category.mission': ['مأموریت', 'Mission'],
  'bugReport.category.leave': ['مرخصی', 'Leave'],
  'bugReport.category.ui': ['رابط کاربری', 'User interface'],
  'bugReport.category.login': ['ورود / حساب', 'Login / account'],
  'bugReport.category.other': ['سایر', 'Other'],
} as const;

declare module '../core/texts/catalogue' {
  interface TextNamespaces {
    bugReport: typeof bugReportTexts;
  }
}
