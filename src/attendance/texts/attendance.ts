export const attendanceTexts = {
  'attendance.missionTab': ['مأموریت', 'Mission'],
  'attendance.loadError': ['وضعیت حضور بارگذاری نشد', 'Failed to load attendance status'],
  'attendance.headerSubtitle': [
    'ورود و خروج با تگ یا QR؛ بقیه فقط پایش است',
    'Enter/exit with tag or QR; the rest is monitoring only',
  ],
  'attendance.todayStatusTitle': ['وضعیت امروز', "Today's status"],
  'attendance.lastCheck': ['آخرین ثبت: {{time}}', 'Last record: {{time}}'],
  'attendance.autoLocationNote': [
    'هنوز ورودی ثبت نشده — گوشی را روی تگ محل کار بزنید',
    'No enter yet — tap your phone on the workplace tag',
  ],
  'attendance.punchPrimaryNfcTitle': ['ورود و خروج با NFC', 'Enter & exit with NFC'],
  'attendance.punchPrimaryNfcBody': [
    'گوشی را نزدیک تگ دم در بگذارید. ثبت فقط با تگ انجام می‌شود.',
    'Hold your phone near the door tag. Only the tag records enter/exit.',
  ],
  'attendance.punchPrimaryQrTitle': ['ورود و خروج با QR', 'Enter & exit with QR'],
  'attendance.punchPrimaryQrBody': [
    'کد QR دم در را اسکن کنید. ثبت فقط با همین اسکن انجام می‌شود.',
    'Scan the door QR code. Only that scan records enter/exit.',
  ],
  'attendance.recheckButton': ['به‌روزرسانی وضعیت', 'Refresh status'],
  'attendance.recheckHint': [
    'موقعیت و وضعیت امروز دوباره از سرور خوانده می‌شود — ورود/خروج ثبت نمی‌شود.',
    'Re-reads location and refreshes today from the server — does not punch enter/exit.',
  ],
  'attendance.nfcProgramButton': ['تنظیم تگ (شیائومی)', 'Tag setup (Xiaomi)'],
  'attendance.nfcProgramHint': [
    'فقط یک بار: اگر کیف پول گوشی به‌جای اپ باز می‌شود، تگ را اینجا به Velm وصل کنید.',
    'One-time: if the phone wallet steals NFC taps, link the tag to Velm here.',
  ],
  'attendance.qrScanTitle': ['اسکن QR حضور', 'Attendance QR scan'],
  'attendance.qrScanSubtitle': [
    'دوربین را رو به QR در محل کار بگیرید',
    'Point the camera at the workplace door QR',
  ],
  'attendance.qrScanHint': [
    'کد چاپی Velm روی در یا میز را داخل کادر قرار دهید.',
    'Place the printed Velm code on the door or desk inside the frame.',
  ],
  'attendance.qrCameraPermission': [
    'برای اسکن QR به دسترسی دوربین نیاز است.',
    'Camera access is required to scan the QR code.',
  ],
  'attendance.qrGrantCamera': ['اجازهٔ دسترسی به دوربین', 'Allow camera access'],
  'attendance.qrRescan': ['اسکن دوباره', 'Scan again'],
  'attendance.qrEnter': ['ورود ثبت شد', 'Enter recorded'],
  'attendance.qrExit': ['خروج ثبت شد', 'Exit recorded'],
  'attendance.qrFailed': ['ثبت حضور با QR ناموفق بود', 'QR attendance failed'],
  'attendance.qrUnrecognized': [
    'این QR کد حضور Velm نیست. کد چاپی دم در را اسکن کنید.',
    'This QR is not a Velm attendance code. Scan the printed door code.',
  ],
  'attendance.qrNotAllowed': [
    'ثبت حضور با QR برای این حساب فعال نیست.',
    'QR attendance is not enabled for this account.',
  ],
  'attendance.punchPresenceRequired': [
    'برای ثبت ورود/خروج به وای‌فای محل کار وصل شوید یا داخل محدودهٔ GPS باشید.',
    'To punch in/out, connect to workplace Wi‑Fi or be inside the GPS geofence.',
  ],
  'attendance.punchPresenceUnproven': [
    'حضور شما در محل کار تأیید نشد. به وای‌فای محل کار وصل شوید یا کنار تگ/QR بمانید و دوباره تلاش کنید.',
    'Could not prove you are at the workplace. Connect to workplace Wi‑Fi or stay near the tag/QR and try again.',
  ],
  'attendance.punchGpsOutside': [
    'موقعیت GPS خارج از محدوده محل کار است. به وای‌فای محل کار وصل شوید یا داخل محدوده باشید.',
    'GPS shows you outside the workplace. Connect to workplace Wi‑Fi or move inside the allowed area.',
  ],
  'attendance.punchQrNotAllowed': [
    'ثبت با QR برای این حساب مجاز نیست. از NFC استفاده کنید.',
    'QR attendance is not allowed for this account. Use NFC instead.',
  ],
  'attendance.punchFaceSessionRequired': [
    'برای ثبت ورود/خروج ابتدا اپ را باز کنید و چهره را تأیید کنید.',
    'Open the app and verify your face before punching in or out.',
  ],
  'attendance.punchWifiRequired': [
    'برای ثبت با QR به وای‌فای شرکت وصل شوید.',
    'Connect to company Wi‑Fi to punch with QR.',
  ],
  'attendance.punchWifiUnreadable': [
    'وای‌فای گوشی خوانده نشد؛ موقعیت گوشی را روشن کنید و دوباره به وای‌فای شرکت وصل شوید.',
    'Could not read phone Wi‑Fi; turn on location and reconnect to company Wi‑Fi.',
  ],
  'attendance.earlyLeaveExitTitle': ['خروج پیش از شروع مرخصی', 'Leaving before leave start'],
  'attendance.earlyLeaveExitConfirm': [
    'زودتر از شروع مرخصی خارج می‌شوید و زمان بیشتری از مرخصی کم می‌شود. تأیید می‌کنید؟',
    'You are exiting before your hourly leave starts; more leave time will be deducted. Confirm?',
  ],
  'attendance.endLeaveOnEnterTitle': ['پایان مرخصی با ثبت ورود', 'End leave on enter'],
  'attendance.endLeaveOnEnterConfirm': [
    'الان در بازهٔ مرخصی ساعتی هستید؛ با تأیید، مرخصی همین حالا تمام می‌شود.',
    'You are inside an hourly leave window; confirming will end the leave now.',
  ],
  'attendance.nfcFailed': ['ثبت حضور با NFC ناموفق بود', 'NFC attendance failed'],
  'attendance.softAwayBannerNfc': [
    'به نظر خارج از محدودهٔ کار هستید. اگر سر کار هستید، به وای‌فای وصل شوید یا گوشی را روی تگ بزنید.',
    'You appear outside the work area. If you are at work, join Wi‑Fi or tap NFC.',
  ],
  'attendance.softAwayBannerQr': [
    'به نظر خارج از محدودهٔ کار هستید. اگر سر کار هستید، به وای‌فای وصل شوید یا QR را اسکن کنید.',
    'You appear outside the work area. If you are at work, join Wi‑Fi or scan QR.',
  ],
  'attendance.softAwayNotifTitle': ['حضور و غیاب', 'Attendance'],
  'attendance.softAwayNotifBody': [
    'به نظر خارج از محدوده هستید. اگر سرکارید به وای‌فای وصل شوید؛ ورود/خروج فقط با تگ یا QR.',
    'You appear outside the work area. If present, join Wi‑Fi; enter/exit only with tag or QR.',
  ],
  'attendance.permissionSub': [
    'موقعیت برای تأیید حضور کنار تگ/QR و پایش در طول روز لازم است.',
    'Location is needed to verify presence at the tag/QR and monitor during the day.',
  ],
  'attendance.enableButton': ['فعال کردن', 'Enable'],
  'attendance.durationToday': ['مدت حضور امروز', 'Today duration'],
  'attendance.allowedPlaces': ['مکان مجاز', 'Allowed places'],
  'attendance.pathsTitle': ['گزارش‌ها و جزئیات', 'Reports & details'],
  'attendance.todayReportTitle': ['گزارش حضور', 'Attendance report'],
  'attendance.todayReportHint': [
    'امروز، بازه‌ها، ماه و ثبت‌ها',
    'Today, ranges, month, and punches',
  ],
  'attendance.reportTitle': ['گزارش حضور', 'Attendance report'],
  'attendance.reportSubtitle': [
    'سابقهٔ ورود و خروج با فیلتر بازه و وضعیت',
    'Enter/exit history with range and status filters',
  ],
  'attendance.reportLoadError': ['گزارش حضور بارگذاری نشد', 'Failed to load attendance report'],
  'attendance.reportEmpty': ['در این بازه چیزی ثبت نشده', 'No records in this range'],
  'attendance.reportEmptyHint': [
    'بازه یا فیلتر دیگری را امتحان کنید؛ ورود و خروج با تگ یا QR ثبت می‌شود.',
    'Try another range or filter; punches are recorded with tag or QR.',
  ],
  'attendance.presetToday': ['امروز', 'Today'],
  'attendance.preset7d': ['۷ روز', '7 days'],
  'attendance.preset30d': ['۳۰ روز', '30 days'],
  'attendance.presetMonth': ['این ماه', 'This month'],
  'attendance.presetCustom': ['دلخواه', 'Custom'],
  'attendance.rangeFrom': ['از', 'From'],
  'attendance.rangeTo': ['تا', 'To'],
  'attendance.statTotalHours': ['مجموع ساعت‌ها', 'Total time'],
  'attendance.statDaysPresent': ['روزهای حضور', 'Days present'],
  'attendance.statPunches': ['تعداد ثبت', 'Punches'],
  'attendance.monthSummaryTitle': ['این ماه', 'This month'],
  'attendance.monthSummaryBody': [
    '{{days}} روز · {{hours}} ساعت',
    '{{days}} days · {{hours}} hours',
  ],
  'attendance.incompleteCount': ['{{n}} ناقص', '{{n}} open'],
  'attendance.filterAll': ['همهٔ روزها', 'All days'],
  'attendance.filterPresent': ['روزهای حضور', 'With punches'],
  'attendance.filterIncomplete': ['ناقص', 'Incomplete'],
  'attendance.daysSection': ['روزها', 'Days'],
  'attendance.noPunchesDay': ['در این روز ورود و خروجی ثبت نشده', 'No punches on this day'],
  'attendance.incompleteTag': ['بدون خروج', 'Open exit'],
  'attendance.autoStatusTitle': ['وضعیت پایش موقعیت', 'Location monitoring status'],
  'attendance.monitoringRests': ['پایش موقعیت الان متوقف است', 'Location monitoring is paused now'],
  'attendance.permissionCheckNeeded': ['دسترسی‌ها را بررسی کنید', 'Permission check needed'],
  'attendance.advancedSectionTitle': ['ابزارهای کمکی', 'Helper tools'],
  'attendance.queuedForSync': [
    'به‌خاطر قطع شبکه در صف ارسال ذخیره شد؛ با برقراری اینترنت خودکار ارسال می‌شود.',
    'Saved offline because the network failed; it will send automatically when you are back online.',
  ],
  'attendance.latestLocationOutside': [
    'آخرین موقعیت: خارج از محل کار',
    'Latest position: outside workplace',
  ],
  'attendance.gpsIssueTitle': ['گزارش مشکل GPS', 'Report GPS issue'],
  'attendance.gpsIssueHint': [
    'اگر موقعیت اشتباه است، آن را برای مدیران ثبت کنید. با این کار ورود/خروج ثبت نمی‌شود.',
    'If location is wrong, log it for managers. This does not punch enter/exit.',
  ],
  'attendance.gpsIssueRecorded': [
    'ثبت شد؛ مدیران آن را در گزارش‌ها می‌بینند.',
    'Saved; managers can see it in reports.',
  ],
  'attendance.todayEnterExitSection': ['ورود و خروج امروز', "Today's enter / exit"],
  'attendance.trackingPausedWhileOnLeave': [
    'در مرخصی، پایش موقعیت متوقف است؛ با پایان مرخصی دوباره طبق ساعت کاری فعال می‌شود.',
    'While on leave, location monitoring is paused; it resumes with your work hours after leave.',
  ],
  'attendance.trackingResumesAt': [
    'پایش موقعیت از این زمان دوباره فعال می‌شود: {{when}}',
    'Location monitoring resumes at: {{when}}',
  ],
  'attendance.trackingResumesGeneric': [
    'الان بیرون از بازهٔ پایش هستید؛ پایش در بازهٔ بعدی دوباره فعال می‌شود.',
    'Outside the monitoring window now; it resumes at the next window.',
  ],
  'attendance.resumeNotifTitle': ['پایش حضور به‌روز شد', 'Attendance tracking updated'],
  'attendance.resumeNotifChannel': ['حضور و غیاب', 'Attendance'],
  'attendance.resumeNotifBodyLeave': [
    'مرخصی شما تمام شد؛ نمونه‌گیری موقعیت دوباره طبق قوانین عادی کار اعمال می‌شود.',
    'Your leave ended; location sampling follows your normal work rules again.',
  ],
  'attendance.resumeNotifBodyMission': [
    'مأموریت شما تمام شد؛ نمونه‌گیری موقعیت دوباره طبق قوانین عادی کار اعمال می‌شود.',
    'Your mission ended; location sampling follows your normal work rules again.',
  ],
  'attendance.resumeNotifBodyBoth': [
    'وضعیت مرخصی و مأموریت عوض شد؛ قوانین فعلی برای نمونه‌گیری موقعیت اعمال شد.',
    'Leave and mission status changed; location sampling was refreshed for your current rules.',
  ],
  'attendance.queuedBehind': [
    'ثبت قبلی هنوز ارسال نشده است؛ این ثبت هم با ساعت خودش ذخیره شد و پس از آن ارسال می‌شود.',
    'An earlier punch is still waiting to send. This one is saved with its own time and goes right after it.',
  ],
  'attendance.queuedWhileLocked': [
    'حساب شما قفل است. این ثبت ذخیره شد و پس از باز شدن حساب ارسال می‌شود.',
    'Your account is locked. This punch is saved and will be sent once it is unlocked.',
  ],
  'attendance.queuedSignedOut': [
    'این ثبت ذخیره شد؛ وقتی دوباره وارد حساب شوید، ارسال می‌شود.',
    'This punch is saved; it will be sent when you sign in again.',
  ],
  'attendance.punchSending': ['خوانده شد؛ در حال ثبت…', 'Read. Recording it now…'],
  'attendance.punchOfTime': ['دربارهٔ ورود/خروج {{time}}', 'About your punch at {{time}}'],
  'attendance.punchRefusedAt': [
    'ورود/خروج {{time}} شما ثبت نشد. {{why}}',
    'Your punch at {{time}} was not recorded. {{why}}',
  ],
  'attendance.punchNotConfirmed': ['شما آن را تأیید نکردید.', 'You did not confirm it.'],
  'attendance.punchFaceTooLate': ['چهره به‌موقع تأیید نشد.', 'Your face was not verified in time.'],
  'attendance.sending': ['در حال ارسال…', 'Sending…'],
  'attendance.refusalSeen': ['دیدم', 'Got it'],
  'attendance.faceThenSend': [
    'چهره را تأیید کنید تا ثبت‌های منتظر ارسال شوند.',
    'Verify your face to send the waiting punches.',
  ],
  'attendance.pendingPunchSync': [
    '{{count}} پانچ در انتظار ارسال',
    '{{count}} punch(es) waiting to send',
  ],
  'attendance.retrySync': ['ارسال', 'Send'],
  'attendance.punchFaceThenContinue': [
    'چهره را تأیید کنید تا همین ورود/خروج ثبت شود.',
    'Verify your face; then the same card punch will be recorded.',
  ],
  'attendance.qrScanButton': ['اسکن QR', 'Scan QR'],
  'attendance.qrScanButtonHint': ['کد QR دم در را اسکن کنید', 'Scan the QR code at the door'],
  'attendance.softAwayBanner': [
    'به نظر خارج از محدودهٔ کار هستید.',
    'You appear outside the work area.',
  ],
  'attendance.pathsSubtitle': [
    'سابقهٔ حضور و وضعیت پایش',
    'Attendance history and monitoring status',
  ],
  'attendance.advancedSectionHint': [
    'وقتی وضعیت امروز درست نیست',
    "For when today's status looks wrong",
  ],
  'attendance.manualSectionTitle': ['ثبت دستی', 'Manual punch'],
  'attendance.manualSectionHint': [
    'فقط وقتی تگ یا QR کار نمی‌کند',
    'Only when the tag or QR does not work',
  ],
  'attendance.manualEnter': ['ورود دستی', 'Manual enter'],
  'attendance.manualExit': ['خروج دستی', 'Manual exit'],
  'attendance.manualPickPlaceTitle': ['محل کار را انتخاب کنید', 'Choose a workplace'],
  'attendance.manualBlockedLeave': [
    'در مرخصی نمی‌توانید ورود/خروج دستی ثبت کنید.',
    'You cannot punch manually while on leave.',
  ],
  'attendance.todayReportLoadError': ['گزارش امروز بارگذاری نشد', "Failed to load today's report"],
  'attendance.todayReportScreenSubtitle': [
    'ورود، خروج و موقعیت‌های امروز',
    "Today's punches and positions",
  ],
  'attendance.gpsIssueButton': ['ثبت مشکل GPS', 'Log GPS issue'],
  'attendance.todaySamplesSection': ['موقعیت‌های امروز', "Today's positions"],
  'attendance.todayNoSamples': ['امروز موقعیتی ثبت نشده', 'No positions recorded today'],
  'attendance.eventTypePosition': ['موقعیت', 'Position'],
  'attendance.eventTypeGpsIssue': ['مشکل GPS', 'GPS issue'],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    attendance: typeof attendanceTexts;
  }
}
