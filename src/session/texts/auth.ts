export const authTexts = {
  'auth.accountLocked': ['حساب قفل شده است', 'Account Locked'],
  'auth.accountLockedMessage': [
    'به‌دلیل تلاش‌های ناموفق زیاد، حساب قفل شده است. برای باز کردن با مدیر تماس بگیرید.',
    'Too many failed attempts. Please contact your administrator to unlock your account.',
  ],
  'auth.logout': ['خروج از حساب', 'Log out'],
  'auth.refreshExpiringTitle': ['اعتبار ورود شما رو به پایان است', 'Sign-in session ending soon'],
  'auth.refreshExpiringBody': [
    'لطفاً تا انقضای کامل، یک بار اپ را باز کنید تا ورود شما تمدید شود و حضور غیاب قطع نشود.',
    'Open the app once before expiry to refresh your session so attendance keeps working.',
  ],
  'auth.refreshExpiringChannel': ['اعتبار ورود', 'Session'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    auth: typeof authTexts;
  }
}
