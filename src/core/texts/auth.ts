/**
 * Holds the texts about a locked account, logging out and a session that is about to end. Each key
 * leads to a pair, with the slot for Persian first and the one for English second, so their order
 * must be kept.
 */
export const authTexts = {
  'auth.accountLocked': ['Account Locked', 'Account Locked'],
  'auth.accountLockedMessage': [
    'بهدلیل تلاشهای ناموفق زیاد، حساب قفل شده است. برای باز کردن با مدیر تماس بگیرید.',
    'Too many failed attempts. Please contact your administrator to unlock your account.',
  ],
  'auth.logout': ['Log out', 'Log out'],
  'auth.refreshExpiringTitle': ['Sign-in session ending soon', 'Sign-in session ending soon'],
  'auth.refreshExpiringBody': [
    'لطفاً تا انقضای کامل، یک بار اپ را باز کنید تا ورود شما تمدید شود و حضور غیاب قطع نشود.',
    'Open the app once before expiry to refresh your session so attendance keeps working.',
  ],
  'auth.refreshExpiringChannel': ['Session', 'Session'],
} as const;
