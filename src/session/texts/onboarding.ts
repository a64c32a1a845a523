export const onboardingTexts = {
  'onboarding.title': ['راه‌اندازی گوشی سازمانی', 'Organization device setup'],
  'onboarding.subtitle': [
    'این گوشی برای کار سازمانی است؛ همهٔ موارد زیر اجباری است و رد کردن یا نادیده گرفتن معنایی ندارد. تا تکمیل آن‌ها نمی‌توانی از اپ استفاده کنی.',
    'This phone is managed for work. All items below are required—there is no optional skip. Complete them to use the app.',
  ],
  'onboarding.locationTitle': ['دسترسی همیشگی به موقعیت', 'Always-on location'],
  'onboarding.locationDesc': [
    'حضور و غیاب با سرویس نیتیو در پس‌زمینه است؛ موقعیت باید همیشه مجاز باشد، حتی وقتی اپ باز نیست.',
    'Attendance uses a native background service. Location must stay allowed all the time, including when the app is not open.',
  ],
  'onboarding.locationAction': ['ادامه', 'Continue'],
  'onboarding.locationInvite': [
    'پنجره‌های سیستم باز می‌شوند؛ «اجازه» را بزن و اگر لازم شد، در تنظیمات دسترسی موقعیت را روی «همیشه» بگذار.',
    'You will see system dialogs: choose Allow, then if needed open Settings and set Location to Allow all the time.',
  ],
  'onboarding.notificationTitle': ['اعلان‌ها', 'Notifications'],
  'onboarding.notificationDesc': [
    'برای نمایش وضعیت حضور در نوار اعلان (سرویس پیش‌زمینهٔ اندروید) اجازهٔ اعلان لازم است.',
    'Required so the ongoing attendance status can show in the notification shade (Android foreground service).',
  ],
  'onboarding.notificationAction': ['ادامه', 'Continue'],
  'onboarding.notificationInvite': [
    'وقتی سیستم اجازهٔ اعلان خواست، «اجازه» را بزن.',
    'Choose Allow when the system asks for notification permission.',
  ],
  'onboarding.cameraTitle': ['دوربین برای تأیید چهره', 'Camera for face'],
  'onboarding.cameraDesc': [
    'باز شدن قفل اپ و ثبت‌های حساس با تأیید چهره انجام می‌شود.',
    'Unlocking the app and sensitive check-ins use face verification.',
  ],
  'onboarding.cameraAction': ['ادامه', 'Continue'],
  'onboarding.cameraInvite': [
    'وقتی سیستم اجازهٔ دوربین خواست، «اجازه» را بزن.',
    'Choose Allow when the system asks for camera access.',
  ],
  'onboarding.batteryTitle': ['باتری بدون محدودیت', 'Unrestricted battery'],
  'onboarding.batteryDesc': [
    'طبق سیاست سازمان، این اپ باید از بهینه‌سازی باتری معاف باشد تا سرویس بعد از خروج از اپ متوقف نشود.',
    'The organization requires this app to be exempt from battery optimization so the service is not stopped after you leave the app.',
  ],
  'onboarding.batteryAction': ['ادامه', 'Continue'],
  'onboarding.batteryInvite': [
    'دکمهٔ زیر را بزن. اگر پنجرهٔ سیستم آمد «اجازه» را بزن؛ سپس در تنظیمات، باتری این اپ را روی «بدون محدودیت» بگذار و برگرد.',
    'Use the button below. If a system dialog appears, tap Allow, then set this app to unrestricted battery in settings and return here.',
  ],
  'onboarding.autostartTitle': ['اجرای خودکار (Auto-start)', 'Auto-start'],
  'onboarding.autostartDesc': [
    'برند گوشی تو (مثل شیائومی، سامسونگ، اوپو…) اپ‌ها را در پس‌زمینه می‌بندد. برای اینکه حضورغیاب قطع نشود، باید «اجرای خودکار» این اپ را در تنظیمات برند روشن کنی.',
    "Your phone brand (e.g. Xiaomi, Samsung, Oppo…) closes apps in the background. So attendance is not interrupted, you must enable this app's auto-start in the brand settings.",
  ],
  'onboarding.autostartAction': ['باز کردن تنظیمات اجرای خودکار', 'Open auto-start settings'],
  'onboarding.autostartConfirm': ['روشن کردم، ادامه', 'I enabled it, continue'],
  'onboarding.autostartInvite': [
    'دکمه را بزن، این اپ را در لیست پیدا کن و «اجرای خودکار» یا «بدون محدودیت» را روشن کن، سپس برگرد و «روشن کردم» را بزن.',
    'Tap the button, find this app in the list and turn on auto-start / no restrictions, then come back and tap "I enabled it".',
  ],
  'onboarding.checkingButton': ['در حال بررسی...', 'Checking...'],
  'onboarding.openSettings': ['باز کردن تنظیمات', 'Open settings'],
  'onboarding.completedTitle': ['راه‌اندازی کامل شد', 'Setup complete'],
  'onboarding.completedDesc': ['در حال ورود به اپ…', 'Continuing…'],
  'onboarding.stepFailed': [
    'این مرحله کامل نشد. در تنظیمات درستش کن و دوباره «ادامه» را بزن.',
    'This step was not completed. Fix it in settings, then tap Continue again.',
  ],
  'onboarding.statusCheckFailed': [
    'بررسی دسترسی‌ها انجام نشد. دوباره تلاش کن.',
    'Could not verify access. Try again.',
  ],
  'onboarding.signOut': ['خروج از حساب', 'Sign out'],
  'onboarding.micTitle': ['میکروفون', 'Microphone'],
  'onboarding.micDesc': [
    'برای تماسِ صوتی، اپ به میکروفون نیاز دارد؛ بدونِ آن صدای تماس برقرار نمی‌شود.',
    'Voice calls need the microphone; without it call audio cannot connect.',
  ],
  'onboarding.micAction': ['اجازهٔ میکروفون', 'Allow microphone'],
  'onboarding.micInvite': [
    'وقتی سیستم پرسید، به میکروفون اجازه بده.',
    'When the system asks, allow the microphone.',
  ],
  'onboarding.fsiTitle': ['نمایش تماس ورودی', 'Incoming call display'],
  'onboarding.fsiDesc': [
    'برای اینکه تماسِ ورودی تمام‌صفحه زنگ بخورد (نه فقط یک نوتیف)، باید «نمایشِ تمام‌صفحه» این اپ را روشن کنی. این کار را فقط یک‌بار لازم است؛ بعد از آپدیت دوباره گیرت نمی‌اندازیم.',
    'So incoming calls ring full-screen (not just a notification), turn on this app’s full-screen display. You only need this once; updates will not trap you again.',
  ],
  'onboarding.fsiAction': ['باز کردن تنظیمات', 'Open settings'],
  'onboarding.fsiConfirm': ['روشن کردم، ادامه', 'I turned it on — continue'],
  'onboarding.fsiInvite': [
    'در تنظیمات «نمایش تمام‌صفحه» را روشن کن، برگرد و «ادامه» را بزن.',
    'Turn on full-screen display in settings, come back, then tap continue.',
  ],
  'onboarding.startButton': ['شروع', 'Start'],
  'onboarding.blockedTitle': ['دسترسی لازم داده نشده', 'Access still needed'],
  'onboarding.blockedDesc': [
    'بدون این دسترسی نمی‌توانی از اپ استفاده کنی. آن را در تنظیمات گوشی روشن کن.',
    'The app cannot be used without this access. Turn it on in the phone settings.',
  ],
  'onboarding.locationSettingsPath': [
    'تنظیمات ← برنامه‌ها ← Velm ← مجوزها ← موقعیت ← همیشه',
    'Settings → Apps → Velm → Permissions → Location → Allow all the time',
  ],
  'onboarding.openLocationSettings': ['تنظیمات موقعیت', 'Location settings'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    onboarding: typeof onboardingTexts;
  }
}
