export const forceUpdateTexts = {
  'forceUpdate.badge': ['به‌روزرسانی اجباری', 'Update required'],
  'forceUpdate.title': ['اپ را به‌روز کنید', 'Update the app'],
  'forceUpdate.message': [
    'این نسخه دیگر پشتیبانی نمی‌شود. برای ادامه، نسخهٔ جدید را نصب کنید.',
    'This version is no longer supported. Install the new version to continue.',
  ],
  'forceUpdate.currentVersion': ['نسخهٔ فعلی', 'Current version'],
  'forceUpdate.minimumVersion': ['حداقل نسخهٔ لازم', 'Minimum version'],
  'forceUpdate.latestVersion': ['آخرین نسخه', 'Latest version'],
  'forceUpdate.updateNow': ['به‌روزرسانی', 'Update now'],
  'forceUpdate.retry': ['تلاش مجدد', 'Retry'],
} as const;

declare module '../core/texts/catalogue' {
  interface TextNamespaces {
    forceUpdate: typeof forceUpdateTexts;
  }
}
