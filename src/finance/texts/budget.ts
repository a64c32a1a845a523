/**
 * Holds the wording of the weekly budget screens as pairs, Persian first and English second, under
 * flat keys that begin with `budget.`. `as const` keeps the keys and both texts as literal types,
 * and the declaration at the end passes these types on to the shared text catalogue. Names in
 * double braces are places for values: `budget.weekLabel` filled with year 2026 and week 14 reads
 * "2026 · Week 14" in English. Such a name has to be the same in both texts of a pair and in the
 * code that fills it.
 */
export const budgetTexts = {
  'budget.requestTypes.hard_order': ['سفارش قطعی', 'Hard order'],
  'budget.requestTypes.soft_order': ['سفارش احتمالی', 'Soft order'],
  'budget.requestTypes.confirm': ['نیازمند تأیید', 'Confirm'],
  'budget.requestTypes.check': ['نیازمند بررسی', 'Check'],
  'budget.headerSubtitle': ['ردیف‌های هفته و ارسال به مدیرعامل', 'Weekly lines & submit to CEO'],
  'budget.weekLabel': ['{{year}} · هفته {{week}}', '{{year}} · Week {{week}}'],
  'budget.statusDraft': ['پیش‌نویس', 'Draft'],
  'budget.statusSubmitted': ['ارسال‌شده', 'Submitted'],
  'budget.statusFinalized': ['نهایی', 'Finalized'],
  'budget.pickOrg': ['سازمان', 'Department'],
  'budget.year': ['سال میلادی', 'Year (ISO)'],
  'budget.newWeek': ['شمارهٔ هفتهٔ جدید', 'New week number'],
  'budget.createPeriod': ['ایجاد دوره', 'Create period'],
  'budget.periods': ['دوره‌های این سال', 'Periods this year'],
  'budget.submit': ['ارسال به مدیرعامل', 'Submit to CEO'],
  'budget.finalize': ['نهایی کردن', 'Finalize'],
  'budget.addLine': ['ردیف جدید', 'New line'],
  'budget.description': ['توضیح', 'Description'],
  'budget.expenseTypeKey': ['کد نوع هزینه', 'Expense type key'],
  'budget.requestedAmount': ['مبلغ درخواستی', 'Requested amount'],
  'budget.saveLine': ['ثبت ردیف', 'Save line'],
  'budget.editAlloc': ['ویرایش مبلغ تأییدشده و تخصیص', 'Edit approval / allocation'],
  'budget.noOrgs': [
    'هیچ سازمانی به پروفایل شما وصل نیست؛ از مدیر بخواهید دپارتمان را اضافه کند.',
    'No organization linked to your profile; ask an admin to assign a department.',
  ],
  'budget.heroTitle': ['بودجهٔ این هفته', "This week's budget"],
  'budget.heroBody': [
    'دورهٔ هفته را ایجاد کنید، ردیف‌ها را اضافه کنید و بفرستید؛ مدیرعامل مبلغ تأییدشده و تخصیص نهایی را مشخص می‌کند.',
    'Create the ISO week period, add lines, then submit; the CEO sets approval and final allocation.',
  ],
  'budget.noPeriodsYet': [
    'برای این سال هنوز دوره‌ای نیست — هفته را بزن و ایجاد کن.',
    'No periods for this year yet — set week and create one.',
  ],
  'budget.createPeriodHint': [
    'سال و شمارهٔ هفته را وارد کنید، بعد دوره را ایجاد کنید.',
    'Set ISO year & week, then tap create.',
  ],
  'budget.linesSection': ['ردیف‌های بودجه', 'Budget lines'],
  'budget.lineMetaShort': [
    'درخواست: {{req}} · تخصیص: {{alloc}} · هزینه: {{spent}}',
    'Req: {{req}} · Alloc: {{alloc}} · Spent: {{spent}}',
  ],
  'budget.invalidAmount': ['مبلغ نامعتبر است', 'Invalid amount'],
  'budget.approvedPlaceholder': ['مبلغ تأییدشده', 'Approved'],
  'budget.allocatedPlaceholder': ['مبلغ تخصیص‌یافته', 'Allocated'],
  'budget.title': ['بودجهٔ هفتگی', 'Weekly budget'],
  'budget.lead': ['بودجهٔ هر هفته را تنظیم و ارسال کنید.', "Plan and submit each week's budget."],
  'budget.listHint': [
    'برای دیدن ردیف‌ها یک دوره را انتخاب کنید.',
    'Choose a period to see its lines.',
  ],
} as const;

/**
 * Adds to the types of the catalogue module and leaves no code at run time, so the pairs
 * themselves still have to reach the catalogue as values. The relative path must lead to the
 * module that declares the interface.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    /**
     * `typeof` takes the type from the object above, so a key added there is known here without a
     * second list.
     */
    budget: typeof budgetTexts;
  }
}
