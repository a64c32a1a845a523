export const sportTexts = {
  'sport.title': ['ورزش', 'Sport'],
  'sport.subtitle': [
    'ثبت‌نام سالن ورزشی هفته — از یک روز قبل؛ انصراف تا ۱۲ ظهر روز ورزش',
    'Weekly sports hall signup — opens one day before; cancel until noon on the day',
  ],
  'sport.typeVolleyball': ['والیبال', 'Volleyball'],
  'sport.typeFutsal': ['فوتسال', 'Futsal'],
  'sport.register': ['ثبت‌نام', 'Sign up'],
  'sport.registerAnyway': ['ثبت‌نام می‌کنم', 'Sign up anyway'],
  'sport.registerSuccess': ['ثبت‌نام شدید', 'Signed up'],
  'sport.registerError': ['ثبت‌نام انجام نشد', 'Signup failed'],
  'sport.cancelMine': ['انصراف', 'Cancel signup'],
  'sport.cancelTitle': ['انصراف از ثبت‌نام', 'Cancel signup'],
  'sport.cancelConfirm': ['از لیست این هفته خارج می‌شوید؟', "Leave this week's list?"],
  'sport.cancelClosed': ['مهلت انصراف گذشته', 'Cancel closed'],
  'sport.cancelSuccess': ['انصراف ثبت شد', 'Cancelled'],
  'sport.cancelError': ['انصراف ثبت نشد', 'Cancel failed'],
  'sport.afterNoonTitle': ['ثبت‌نام بعد از ۱۲', 'Signup after noon'],
  'sport.afterNoonWarn': [
    'ساعت ۱۲ ظهر گذشته؛ اگر الان ثبت‌نام کنید دیگر نمی‌توانید انصراف دهید.',
    'It is past noon; if you sign up now you cannot cancel later.',
  ],
  'sport.full': ['ظرفیت تکمیل', 'Full'],
  'sport.notOpen': ['هنوز باز نشده', 'Not open yet'],
  'sport.empty': ['سانسی برای نمایش نیست', 'No sessions to show'],
  'sport.loadError': ['بارگذاری انجام نشد', 'Load failed'],
  'sport.registrantsTitle': ['ثبت‌نام‌شده‌ها', 'Signed up'],
  'sport.noRegistrants': ['هنوز کسی ثبت‌نام نکرده', 'No one signed up yet'],
  'sport.cancelClosedHint': [
    'بعد از ساعت ۱۲ ظهر روز ورزش دیگر نمی‌توانید انصراف دهید.',
    'After 12:00 noon on the sport day you can no longer cancel.',
  ],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    sport: typeof sportTexts;
  }
}
