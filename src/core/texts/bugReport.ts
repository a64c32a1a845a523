/**
 * Holds the texts of bug reporting: the form with its hints, the messages after sending or a
 * refused entry, the list of one's own reports, and the names of statuses and categories. Each key
 * leads to a pair, the slot for Persian first and the one for English second. The least lengths, 3
 * characters for a title and 10 for a description, are written out in the messages, so a change of
 * either limit has to be made in both languages here. The line breaks in the description's
 * placeholder put each numbered step on its own line. `as const` keeps keys and texts as literal
 * types.
 */
export const bugReportTexts = {
  'bugReport.title': ['گزارش باگ', 'Bug report'],
  'bugReport.subtitle': [
    'Describe what you did, what you expected, and what actually happened',
    'Describe what you did, what you expected, and what actually happened',
  ],
  'bugReport.newReport': ['New report', 'New report'],
  'bugReport.hideForm': ['Hide form', 'Hide form'],
  'bugReport.fieldTitle': ['Short title', 'Short title'],
  'bugReport.titlePlaceholder': [
    'e.g. Attendance alert on a holiday',
    'e.g. Attendance alert on a holiday',
  ],
  'bugReport.fieldCategory': ['Category', 'Category'],
  'bugReport.fieldDescription': ['Full description', 'Full description'],
  'bugReport.descriptionHint': [
    'Include steps to reproduce, time, error messages, app state (foreground/background), and any relevant details.',
    'Include steps to reproduce, time, error messages, app state (foreground/background), and any relevant details.',
  ],
  'bugReport.descriptionPlaceholder': [
    '۱. وارد اپ شدم\n۲. به صفحه حضور رفتم\n۳. انتظار داشتم…\n۴. اما …',
    '1. Opened the app\n2. Went to attendance\n3. Expected …\n4. But …',
  ],
  'bugReport.submit': ['Submit report', 'Submit report'],
  'bugReport.submitSuccess': [
    'Your report was submitted. Support will see it in the dashboard.',
    'Your report was submitted. Support will see it in the dashboard.',
  ],
  'bugReport.submitError': ['Could not submit the report.', 'Could not submit the report.'],
  'bugReport.titleTooShort': [
    'عنوان باید حداقل ۳ کاراکتر باشد.',
    'Title must be at least 3 characters.',
  ],
  'bugReport.descriptionTooShort': [
    'توضیح باید حداقل ۱۰ کاراکتر باشد.',
    'Description must be at least 10 characters.',
  ],
  'bugReport.myReports': ['My reports', 'My reports'],
  'bugReport.empty': [
    'You have not submitted any reports yet.',
    'You have not submitted any reports yet.',
  ],
  'bugReport.statusOpen': ['Open', 'Open'],
  'bugReport.statusInProgress': ['In progress', 'In progress'],
  'bugReport.statusResolved': ['Resolved', 'Resolved'],
  'bugReport.statusClosed': ['Closed', 'Closed'],
  'bugReport.category.tracking': ['Location tracking', 'Location tracking'],
  'bugReport.category.attendance': ['Attendance', 'Attendance'],
  'bugReport.category.mission': ['Mission', 'Mission'],
  'bugReport.category.leave': ['Leave', 'Leave'],
  'bugReport.category.ui': ['User interface', 'User interface'],
  'bugReport.category.login': ['Login / account', 'Login / account'],
  'bugReport.category.other': ['Other', 'Other'],
} as const;
