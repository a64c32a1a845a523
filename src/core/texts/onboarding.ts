/**
 * Supplies the wording for the device setup a user must finish before using the app: location,
 * notifications, camera, battery, auto-start, microphone and full-screen calls. A step has a
 * title, a description, an action label and an invite saying what to do in the system's dialogs or
 * settings; auto-start and full-screen calls add a confirm label for the user's return. Some texts
 * quote others: the English autostartInvite names the start of autostartConfirm, and stepFailed
 * names the "Continue" button, so relabelling a button means checking those sentences. No text
 * holds a {{value}}, so every key here is a TextKey.
 */
export const onboardingTexts = {
  'onboarding.title': ['Organization device setup', 'Organization device setup'],
  'onboarding.subtitle': [
    'این گوشی برای کار سازمانی است؛ همهٔ موارد زیر اجباری است و رد کردن یا نادیده گرفتن معنایی ندارد. تا تکمیل آنها نمیتوانی از اپ استفاده کنی.',
    'This phone is managed for work. All items below are required—there is no optional skip. Complete them to use the app.',
  ],
  'onboarding.locationTitle': ['Always-on location', 'Always-on location'],
  'onboarding.locationDesc': [
    'حضور و غیاب با سرویس نیتیو در پسزمینه است؛ موقعیت باید همیشه مجاز باشد، حتی وقتی اپ باز نیست.',
    'Attendance uses a native background service. Location must stay allowed all the time, including when the app is not open.',
  ],
  'onboarding.locationAction': ['Continue', 'Continue'],
  'onboarding.locationInvite': [
    'You will see system dialogs: choose Allow, then if needed open Settings and set Location to Allow all the time.',
    'You will see system dialogs: choose Allow, then if needed open Settings and set Location to Allow all the time.',
  ],
  'onboarding.notificationTitle': ['Notifications', 'Notifications'],
  'onboarding.notificationDesc': [
    'برای نمایش وضعیت حضور در نوار اعلان (سرویس پیشزمینهٔ اندروید) اجازهٔ اعلان لازم است.',
    'Required so the ongoing attendance status can show in the notification shade (Android foreground service).',
  ],
  'onboarding.notificationAction': ['Continue', 'Continue'],
  'onboarding.notificationInvite': [
    'Choose Allow when the system asks for notification permission.',
    'Choose Allow when the system asks for notification permission.',
  ],
  'onboarding.cameraTitle': ['Camera for face', 'Camera for face'],
  'onboarding.cameraDesc': [
    'Unlocking the app and sensitive check-ins use face verification.',
    'Unlocking the app and sensitive check-ins use face verification.',
  ],
  'onboarding.cameraAction': ['Continue', 'Continue'],
  'onboarding.cameraInvite': [
    'Choose Allow when the system asks for camera access.',
    'Choose Allow when the system asks for camera access.',
  ],
  'onboarding.batteryTitle': ['Unrestricted battery', 'Unrestricted battery'],
  'onboarding.batteryDesc': [
    'طبق سیاست سازمان، این اپ باید از بهینهسازی باتری معاف باشد تا سرویس بعد از خروج از اپ متوقف نشود.',
    'The organization requires this app to be exempt from battery optimization so the service is not stopped after you leave the app.',
  ],
  'onboarding.batteryAction': ['Continue', 'Continue'],
  'onboarding.batteryInvite': [
    'Use the button below. If a system dialog appears, tap Allow, then set this app to unrestricted battery in settings and return here.',
    'Use the button below. If a system dialog appears, tap Allow, then set this app to unrestricted battery in settings and return here.',
  ],
  'onboarding.autostartTitle': ['اجرای خودکار (Auto-start)', 'Auto-start'],
  'onboarding.autostartDesc': [
    'برند گوشی تو (مثل شیائومی، سامسونگ، اوپو…) اپها را در پسزمینه میبندد. برای اینکه حضورغیاب قطع نشود، باید «اجرای خودکار» این اپ را در تنظیمات برند روشن کنی.',
    "Your phone brand (e.g. Xiaomi, Samsung, Oppo…) closes apps in the background. So attendance is not interrupted, you must enable this app's auto-start in the brand settings.",
  ],
  'onboarding.autostartAction': ['باز کردن تنظیمات اجرای خودکار', 'Open auto-start settings'],
  'onboarding.autostartConfirm': ['I enabled it, continue', 'I enabled it, continue'],
  'onboarding.autostartInvite': [
    'دکمه را بزن، این اپ را در لیست پیدا کن و «اجرای خودکار» یا «بدون محدودیت» را روشن کن، سپس برگرد و «روشن کردم» را بزن.',
    'Tap the button, find this app in the list and turn on auto-start / no restrictions, then come back and tap "I enabled it".',
  ],
  'onboarding.checkingButton': ['Checking...', 'Checking...'],
  'onboarding.openSettings': ['Open settings', 'Open settings'],
  'onboarding.completedTitle': ['Setup complete', 'Setup complete'],
  'onboarding.completedDesc': ['Continuing…', 'Continuing…'],
  'onboarding.stepFailed': [
    'این مرحله کامل نشد. در تنظیمات درستش کن و دوباره «ادامه» را بزن.',
    'This step was not completed. Fix it in settings, then tap Continue again.',
  ],
  'onboarding.statusCheckFailed': [
    'Could not verify access. Try again.',
    'Could not verify access. Try again.',
  ],
  'onboarding.signOut': ['Sign out', 'Sign out'],
  'onboarding.micTitle': ['Microphone', 'Microphone'],
  'onboarding.micDesc': [
    'برای تماسِ صوتی، اپ به میکروفون نیاز دارد؛ بدونِ آن صدای تماس برقرار نمیشود.',
    'Voice calls need the microphone; without it call audio cannot connect.',
  ],
  'onboarding.micAction': ['Allow microphone', 'Allow microphone'],
  'onboarding.micInvite': [
    'When the system asks, allow the microphone.',
    'When the system asks, allow the microphone.',
  ],
  'onboarding.fsiTitle': ['Incoming call display', 'Incoming call display'],
  'onboarding.fsiDesc': [
    'برای اینکه تماسِ ورودی تمامصفحه زنگ بخورد (نه فقط یک نوتیف)، باید «نمایشِ تمامصفحه» این اپ را روشن کنی. این کار را فقط یکبار لازم است؛ بعد از آپدیت دوباره گیرت نمیاندازیم.',
    'So incoming calls ring full-screen (not just a notification), turn on this app’s full-screen display. You only need this once; updates will not trap you again.',
  ],
  'onboarding.fsiAction': ['Open settings', 'Open settings'],
  'onboarding.fsiConfirm': ['I turned it on — continue', 'I turned it on — continue'],
  'onboarding.fsiInvite': [
    'Turn on full-screen display in settings, come back, then tap continue.',
    'Turn on full-screen display in settings, come back, then tap continue.',
  ],
  'onboarding.startButton': ['start button', 'start button'],
  'onboarding.blockedTitle': ['blocked title', 'blocked title'],
  'onboarding.blockedDesc': ['blocked desc', 'blocked desc'],
  'onboarding.locationSettingsPath': ['location settings path', 'location settings path'],
  'onboarding.openLocationSettings': ['open location settings', 'open location settings'],
} as const;
