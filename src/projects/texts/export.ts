/**
 * Holds the wording for export boards, their cards and the entry of vet licences, each text as a
 * pair with Persian first and English second. Code asks for a text by its key: `kilograms` puts
 * 'export.kg' behind a number, and the licence form reports a bad weight with 'export.invalidKg'.
 * A key that is renamed here must be renamed wherever it is asked for. `as const` keeps the exact
 * keys and pairs in the type, which the declaration at the end passes on to the catalogue.
 */
export const exportTexts = {
  'export.boardTypeExport': ['بورد صادرات', 'Export board'],
  'export.boardTypeKanban': ['بورد عمومی', 'General Kanban'],
  'export.kg': ['کیلوگرم', 'kg'],

  'export.totalLicensed': ['کل مجوزها', 'Total licensed'],
  'export.available': ['مانده', 'Available'],
  'export.inProgress': ['در جریان', 'In progress'],
  'export.logistics': ['کارخانه / کامیون', 'Factory / truck'],
  'export.customs': ['در گمرک', 'At customs'],
  'export.exported': ['صادرشده', 'Exported'],

  'export.addLicense': ['ثبت مجوز دامپزشکی', 'Vet license entry'],
  'export.addLicenseHint': [
    'وزن به کیلوگرم — لازم نیست بورد را باز کنید.',
    'Weight in kilograms — no need to open the board.',
  ],
  'export.licenseNumber': ['شمارهٔ مجوز', 'License number'],
  'export.licensedAt': ['تاریخ مجوز', 'License date'],
  'export.quantityKg': ['مقدار (کیلوگرم)', 'Quantity (kg)'],
  'export.note': ['توضیح', 'Note'],
  'export.submitLicense': ['ثبت مجوز', 'Add license'],
  'export.invalidKg': ['مقدار را به کیلوگرم وارد کنید.', 'Invalid weight in kg.'],
  'export.requestedKgRequired': [
    'برای کارت صادرات، مقدار کیلوگرم الزامی است.',
    'Weight in kg required for export cards.',
  ],
  'export.selectBoard': ['انتخاب بورد صادرات', 'Select export board'],
  'export.noExportBoards': ['بورد صادراتی پیدا نشد.', 'No export boards found.'],
  'export.licenseScreenTitle': ['ثبت مجوز دامپزشک', 'Vet license entry'],
  'export.licenseScreenSubtitle': [
    'افزودن وزن مجاز بدون باز کردن بورد',
    'Add tons to inventory without opening the board',
  ],

  'export.cardSection': ['جزئیات صادرات', 'Export details'],
  'export.saveFailed': ['ذخیرهٔ جزئیات صادرات ناموفق بود', 'Could not save the export details'],
  'export.requestedWeight': ['وزن درخواستی', 'Requested weight'],
  'export.licenseQuotaKg': ['سهمیهٔ صادرات (کیلوگرم)', 'Export quota (kg)'],
  'export.sampleCount': ['تعداد نمونه', 'Sample count'],
  'export.sampleWeightKg': ['وزن مجاز (کیلوگرم)', 'Licensed weight (kg)'],
  'export.numberRequired': ['یک عدد وارد کنید، مثلاً ۱۲٫۵', 'Enter a number, e.g. 12.5'],
  'export.labResult': ['نتیجهٔ آزمایش', 'Lab result'],
  'export.selectResult': ['انتخاب کنید…', 'Select…'],
  'export.resultAccepted': ['قبول', 'Accepted'],
  'export.resultRejected': ['مردود', 'Rejected'],
  'export.resultRecheck': ['آزمایش دوباره', 'Recheck'],
  'export.labNotes': ['توضیح', 'Notes'],
  'export.approvedWeightKg': ['وزن تأییدشده (کیلوگرم)', 'Approved weight (kg)'],
  'export.factoryExitAt': ['تاریخ خروج از کارخانه', 'Factory exit date'],
  'export.truckLoadingAt': ['تاریخ بارگیری کامیون', 'Truck loading date'],
  'export.customsArrivalAt': ['ورود به گمرک', 'Customs arrival'],
  'export.customsExitAt': ['خروج از گمرک', 'Customs exit'],
  'export.nextAssignee': ['مسئول بعدی', 'Next assignee'],
  'export.selectMember': ['انتخاب همکار', 'Select member'],
} as const;

/**
 * Adds the type of these texts to an interface of the catalogue, so that a key added above is part
 * of that type without a second list. This is for the compiler alone and adds no text at run time.
 * It works as an addition to the other module only because this file is a module itself, by its
 * export.
 */
declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    export: typeof exportTexts;
  }
}
