/** What each app version changed: the same lines in both languages. Add new versions at the top. */
export const APP_RELEASE_NOTES: Record<string, { fa: string[]; en: string[] }> = {
  '1.3.62': {
    fa: [
      'خانه: خلاصهٔ امروز هنگام باز شدن اپ بی‌درنگ نمایش داده می‌شود.',
      'حضور و غیاب: ثبت ورود با کد QR در نور کم سریع‌تر شده است.',
      'تنظیمات: لیست تغییرات نسخه‌ها از همین صفحه باز می‌شود.',
    ],
    en: [
      "Home: today's summary appears as soon as the app opens.",
      'Attendance: scanning a QR code in dim light is faster.',
      'Settings: the version changelog opens from this screen.',
    ],
  },
  '1.3.61': {
    fa: [
      'چت: پیام‌های نرسیده پس از وصل شدن شبکه دوباره فرستاده می‌شوند.',
      'چت: خطای شمارش پیام‌های خوانده‌نشده برطرف شد.',
    ],
    en: [
      'Chat: unsent messages go out again once the network is back.',
      'Chat: unread messages are counted correctly again.',
    ],
  },
  '1.3.60': {
    fa: [
      'مأموریت: عکس رسید هزینه‌ها پیش از ارسال کوچک می‌شود تا اینترنت کمتری مصرف شود.',
      'مأموریت: جمع هزینه‌ها بالای لیست دیده می‌شود.',
    ],
    en: [
      'Missions: receipt photos are made smaller before sending, to save data.',
      'Missions: the sum of expenses stands above the list.',
    ],
  },
  '1.3.59': {
    fa: [
      'اعلان‌ها: با لمس اعلان نامه، همان نامه باز می‌شود.',
      'اعلان‌ها: اعلان‌های قدیمی پس از باز شدن اپ پاک می‌شوند.',
    ],
    en: [
      "Notifications: pressing a letter's notification opens that letter.",
      'Notifications: old ones are cleared once you open the app.',
    ],
  },
  '1.3.58': {
    fa: [
      'اتصال ویندوز: با اسکن کد QR از گوشی، در Velm Windows وارد حساب خود شوید.',
      'اتصال ویندوز: به جای اسکن می‌توانید کد اتصال را بنویسید.',
    ],
    en: [
      'Connect Windows: sign in to Velm Windows by scanning its QR code with your phone.',
      'Connect Windows: you can type the pairing code instead of scanning.',
    ],
  },
  '1.3.57': {
    fa: ['مرخصی: ماندهٔ مرخصی ماهانه در صفحهٔ خانه هم نمایش داده می‌شود.'],
    en: ['Leave: your monthly balance also shows on the home screen.'],
  },
  '1.3.56': {
    fa: [
      'تأیید چهره: راهنمای فاصله و نور هنگام گرفتن عکس اضافه شد.',
      'تأیید چهره: پس از چند تلاش ناموفق می‌توانید درخواست ثبت دوبارهٔ چهره بدهید.',
    ],
    en: [
      'Face check: hints on distance and light were added to the camera view.',
      'Face check: after several failed tries you can ask to enrol your face again.',
    ],
  },
  '1.3.55': {
    fa: [
      'تماس: زنگ تماس ورودی روی صفحهٔ قفل تمام‌صفحه نمایش داده می‌شود.',
      'تماس: نام تماس‌گیرنده همیشه در اعلان دیده می‌شود.',
    ],
    en: [
      'Calls: an incoming call fills the screen even when the phone is locked.',
      'Calls: the notification always names the caller.',
    ],
  },
  '1.3.54': {
    fa: [
      'شیلات: برنامهٔ صید و کامیون‌های آن در یک صفحه کنار هم آمده‌اند.',
      'شیلات: شمارهٔ پلاک کامیون هنگام نوشتن بررسی می‌شود.',
    ],
    en: [
      'Fisheries: a harvest plan and its trucks now share one screen.',
      'Fisheries: truck licence plates are checked as you type.',
    ],
  },
  '1.3.53': {
    fa: [
      'به‌روزرسانی: تغییرات کوچک بدون نصب دوباره اعمال می‌شوند.',
      'به‌روزرسانی: پیش از اعمال، درستی بستهٔ دریافتی بررسی می‌شود.',
      'به‌روزرسانی: نسخه‌ای را که رد کرده‌اید دوباره پیشنهاد نمی‌شود.',
    ],
    en: [
      'Updates: small changes are applied without a reinstall.',
      'Updates: every downloaded package is verified before it is applied.',
      'Updates: a version that you declined is not offered again.',
    ],
  },
  '1.3.52': {
    fa: ['غذا: سفارش امروز تا پیش از پایان مهلت قابل تغییر است.'],
    en: ["Food: today's order can be changed until the deadline."],
  },
  '1.3.51': {
    fa: [
      'نامه‌نگاری: امضای خود را یک بار بکشید و در همهٔ نامه‌ها به کار ببرید.',
      'نامه‌نگاری: چاپ نامه با سربرگ سازمان هماهنگ شد.',
    ],
    en: [
      'Correspondence: draw your signature once and use it on every letter.',
      "Correspondence: printed letters follow the organisation's letterhead.",
    ],
  },
  '1.3.50': {
    fa: [
      'خانه: ترتیب کاشی‌ها را خودتان تعیین کنید.',
      'خانه: کاشی‌هایی را که لازم ندارید پنهان کنید.',
      'خانه: با یک دکمه به چیدمان اولیه برگردید.',
      'اپ: متن‌های فارسی بازبینی و یکدست شدند.',
    ],
    en: [
      'Home: arrange the tiles in your own order.',
      "Home: hide the tiles you don't need.",
      'Home: go back to the original layout with one button.',
      'App: the Persian texts were revised and made consistent.',
    ],
  },
  '1.3.49': {
    fa: [
      'حضور و غیاب: ورود و خروج بدون اینترنت ذخیره و بعداً ارسال می‌شود.',
      'حضور و غیاب: تعداد ثبت‌های در انتظار ارسال مشخص است.',
    ],
    en: [
      'Attendance: punches made offline are kept and sent later.',
      'Attendance: you can see how many punches wait to be sent.',
    ],
  },
  '1.3.48': {
    fa: ['اتاق جلسه: ساعت‌های آزاد هر اتاق یکجا دیده می‌شود.'],
    en: ['Meeting rooms: see all free hours of a room at once.'],
  },
  '1.3.47': {
    fa: [
      'مساعده: مرحلهٔ فعلی درخواست و نام تأییدکننده نمایش داده می‌شود.',
      'مساعده: مبلغ هنگام نوشتن به حروف هم نمایش داده می‌شود.',
    ],
    en: [
      'Advance: a request shows its current step and who decides next.',
      'Advance: the amount is also spelled out in words as you type.',
    ],
  },
  '1.3.46': {
    fa: [
      'گزارش باگ: مشکل‌های اپ را از تنظیمات گزارش دهید.',
      'گزارش باگ: وضعیت گزارش‌های قبلی در همان صفحه دیده می‌شود.',
    ],
    en: [
      'Problem reports: report problems with the app from Settings.',
      'Problem reports: the same screen shows the status of earlier reports.',
    ],
  },
  '1.3.45': {
    fa: [
      'پیش‌بینی ورزشی: جدول امتیازها پس از هر بازی تازه می‌شود.',
      'پیش‌بینی ورزشی: مهلت پیش‌بینی کنار هر بازی آمده است.',
    ],
    en: [
      'Sports predictions: the ranking is refreshed after every match.',
      'Sports predictions: every match shows its deadline.',
    ],
  },
  '1.3.44': {
    fa: [
      'حضور و غیاب: مصرف باتری پایش موقعیت در ساعت کاری کمتر شد.',
      'حضور و غیاب: بیرون از ساعت کاری، پایش خودکار خاموش می‌شود.',
    ],
    en: [
      'Attendance: location tracking during working hours uses less battery.',
      'Attendance: tracking turns itself off outside working hours.',
    ],
  },
  '1.3.43': {
    fa: [
      'حقوقی: برای درخواست قرارداد می‌توانید توضیح صوتی ضبط کنید.',
      'حقوقی: توضیح صوتی را پیش از ارسال بشنوید.',
    ],
    en: [
      'Legal: record a voice note to explain a contract request.',
      'Legal: listen to your voice note before you send it.',
    ],
  },
  '1.3.42': {
    fa: [
      'چت: نام فرد در حال نوشتن در گروه نمایش داده می‌شود.',
      'چت: گفت‌وگوهای طولانی روان‌تر ورق می‌خورند.',
    ],
    en: ['Chat: groups show who is typing.', 'Chat: long conversations scroll more smoothly.'],
  },
  '1.3.41': {
    fa: ['مأموریت: حکم مأموریت را از گوشی چاپ کنید.'],
    en: ['Missions: print the mission order from your phone.'],
  },
  '1.3.40': {
    fa: [
      'شیلات: نقشهٔ استخرهای هر مزرعه اضافه شد.',
      'شیلات: بازرسی‌ها همراه نمونه‌های آزمایشگاه نمایش داده می‌شوند.',
      'شیلات: فایل‌های آزمایشگاه بدون خروج از اپ باز می‌شوند.',
      'شیلات: گزارش‌ها را می‌توان بر پایهٔ تاریخ جدا کرد.',
      'خانه: کاشی شیلات برای همکاران این بخش اضافه شد.',
    ],
    en: [
      'Fisheries: every farm has a map of its ponds.',
      'Fisheries: inspections are shown with their lab samples.',
      'Fisheries: lab files open without leaving the app.',
      'Fisheries: reports can be filtered by date.',
      'Home: colleagues in fisheries have a tile of their own.',
    ],
  },
  '1.3.39': {
    fa: ['ورود: زمان باقی‌مانده تا درخواست کد تازه نمایش داده می‌شود.'],
    en: ['Sign-in: see how long until you can ask for a new code.'],
  },
  '1.3.38': {
    fa: [
      'مرخصی: مرخصی ساعتی با انتخاب ساعت شروع و پایان ثبت می‌شود.',
      'مرخصی: دلیل رد درخواست در جزئیات آن آمده است.',
    ],
    en: [
      'Leave: ask for hourly leave by choosing its start and end.',
      'Leave: a rejected request shows the reason in its details.',
    ],
  },
  '1.3.37': {
    fa: ['پیج: لیست همکاران حاضر با محل کارشان نمایش داده می‌شود.'],
    en: ['Page: the list of present colleagues shows where they work.'],
  },
  '1.3.36': {
    fa: [
      'ارزشیابی: فرم نیمه‌تمام پس از بستن اپ از دست نمی‌رود.',
      'ارزشیابی: پرسش‌های بی‌پاسخ پیش از ارسال مشخص می‌شوند.',
    ],
    en: [
      'Evaluation: a half-filled form survives closing the app.',
      'Evaluation: unanswered questions are marked before you send the form.',
    ],
  },
  '1.3.35': {
    fa: [
      'وای‌فای شرکت: گوشی با یک لمس به شبکهٔ شرکت وصل می‌شود.',
      'وای‌فای شرکت: اگر مجوزی کم باشد، راه فعال کردن آن نشان داده می‌شود.',
    ],
    en: [
      'Company Wi-Fi: join the company network with one touch.',
      'Company Wi-Fi: when a permission is missing you see how to grant it.',
    ],
  },
  '1.3.34': {
    fa: [
      'بازی: نوبت‌ها در فوتبال دکمه‌ای آنلاین بدون تأخیر جابه‌جا می‌شوند.',
      'بازی: جدول برترین‌ها به فوتبال دکمه‌ای اضافه شد.',
    ],
    en: [
      'Games: turns in online table soccer change without delay.',
      'Games: table soccer has a leaderboard.',
    ],
  },
  '1.3.33': {
    fa: [
      'نامه‌نگاری: نامه‌های خوانده‌نشده در هر پوشه شمرده می‌شوند.',
      'نامه‌نگاری: ارجاع نامه به چند نفر هم‌زمان ممکن شد.',
    ],
    en: [
      'Correspondence: every folder shows its number of unread letters.',
      'Correspondence: refer a letter to several people at once.',
    ],
  },
  '1.3.32': {
    fa: ['تنظیمات: شباهای مأموریت را اضافه یا حذف کنید.'],
    en: ['Settings: add or remove the IBANs for your missions.'],
  },
  '1.3.31': {
    fa: [
      'شارژ اینترنت: سهم ماهانهٔ شما در بالای صفحه آمده است.',
      'حضور و غیاب: قطعی برق محل کار کنار ورود و خروج‌ها دیده می‌شود.',
    ],
    en: [
      'Internet charge: your monthly share stands at the top of the screen.',
      'Attendance: power outages at the workplace show beside your punches.',
    ],
  },
  '1.3.30': {
    fa: [
      'امنیت: نشست شما در حافظهٔ رمزگذاری‌شدهٔ گوشی نگهداری می‌شود.',
      'امنیت: اگر مدتی با اپ کار نکنید، چهره دوباره بررسی می‌شود.',
      'چت: پیام‌ها سرتاسر رمزگذاری می‌شوند.',
      'اپ: زمان باز شدن روی گوشی‌های قدیمی کوتاه‌تر شد.',
    ],
    en: [
      "Security: your session is kept in the phone's encrypted storage.",
      'Security: your face is checked again after a while without use.',
      'Chat: messages are encrypted end to end.',
      'App: it opens sooner on older phones.',
    ],
  },
  '1.3.29': {
    fa: [
      'مأموریت: برآورد هزینه پیش از ارسال درخواست نمایش داده می‌شود.',
      'مأموریت: شهر مقصد را از لیست جستجو کنید.',
    ],
    en: [
      'Missions: see a cost estimate before you send the request.',
      'Missions: search the list for your destination.',
    ],
  },
  '1.3.28': {
    fa: [
      'تماس: صدا هنگام جابه‌جایی میان وای‌فای و اینترنت همراه قطع نمی‌شود.',
      'تماس: بلندگو و میکروفون از نوار تماس کنترل می‌شوند.',
    ],
    en: [
      'Calls: the sound no longer stops when you move between Wi-Fi and mobile data.',
      'Calls: control the speaker and microphone from the call bar.',
    ],
  },
  '1.3.27': {
    fa: ['ورزش: ظرفیت باقی‌ماندهٔ هر سانس نمایش داده می‌شود.'],
    en: ['Sport: each session shows its free places.'],
  },
  '1.3.26': {
    fa: [
      'حضور و غیاب: تگ NFC از روی صفحهٔ خانه هم خوانده می‌شود.',
      'حضور و غیاب: اگر NFC خاموش باشد، راه روشن کردن آن نشان داده می‌شود.',
    ],
    en: [
      'Attendance: NFC tags are also read on the home screen.',
      'Attendance: when NFC is off you see how to turn it on.',
    ],
  },
  '1.3.25': {
    fa: [
      'فراوری: کامیون‌های ورودی هر کارخانه به‌ترتیب رسیدن مرتب می‌شوند.',
      'فراوری: پایان هر فراوری نیاز به تأیید دارد.',
    ],
    en: [
      'Processing: trucks coming to a factory are sorted by arrival.',
      'Processing: closing a work session asks for confirmation.',
    ],
  },
  '1.3.24': {
    fa: ['مرخصی: پایان زودهنگام مرخصی را خودتان ثبت کنید.'],
    en: ['Leave: end your own leave early.'],
  },
  '1.3.23': {
    fa: ['اپ: خطای بسته شدن اپ هنگام چرخاندن گوشی برطرف شد.'],
    en: ['App: it no longer closes when the phone is turned.'],
  },
  '1.3.22': {
    fa: [
      'غذا: برنامهٔ غذای روزهای آینده اضافه شد.',
      'غذا: وضعیت تحویل سفارش در صفحهٔ خانه دیده می‌شود.',
    ],
    en: [
      'Food: the menu for the coming days was added.',
      'Food: the home screen shows whether your order was delivered.',
    ],
  },
  '1.3.21': {
    fa: ['نامه‌نگاری: پیوست‌ها پیش از دریافت، حجم خود را نشان می‌دهند.'],
    en: ['Correspondence: attachments show their size before you download them.'],
  },
  '1.3.20': {
    fa: [
      'اپ: رابط انگلیسی به همهٔ بخش‌ها اضافه شد.',
      'اپ: زبان را در تنظیمات عوض کنید.',
      'اعلان‌ها: متن اعلان‌ها از زبان اپ پیروی می‌کند.',
    ],
    en: [
      'App: every module is now available in English.',
      'App: change the language in Settings.',
      'Notifications: their texts follow the language of the app.',
    ],
  },
  '1.3.19': {
    fa: ['مساعده: ویرایش درخواست تا پیش از نخستین تأیید ممکن است.'],
    en: ['Advance: a request can be edited until its first approval.'],
  },
  '1.3.18': {
    fa: [
      'جلسه با مدیرعامل: موضوع جلسه را هنگام درخواست بنویسید.',
      'جلسه با مدیرعامل: زمان تأییدشده در صفحهٔ خانه یادآوری می‌شود.',
    ],
    en: [
      'CEO meeting: give the subject when you ask for a meeting.',
      'CEO meeting: the home screen reminds you of the agreed time.',
    ],
  },
  '1.3.17': {
    fa: [
      'حضور و غیاب: ساعت حضور امروز لحظه‌به‌لحظه محاسبه می‌شود.',
      'حضور و غیاب: ورودِ بدون خروج در لیست مشخص می‌شود.',
    ],
    en: [
      "Attendance: today's hours are counted minute by minute.",
      'Attendance: an entry without an exit is marked in the list.',
    ],
  },
  '1.3.16': {
    fa: ['چت: عکس‌ها پیش از باز شدن، پیش‌نمایش دارند.'],
    en: ['Chat: pictures have a preview before you open them.'],
  },
  '1.3.15': {
    fa: [
      'شیلات: موجودی فروشگاه‌ها پس از هر ارسال به‌روز می‌شود.',
      'شیلات: محموله‌های صادراتی بخش جداگانه‌ای دارند.',
    ],
    en: [
      'Fisheries: shop stock is updated after every shipment.',
      'Fisheries: export shipments have a section of their own.',
    ],
  },
  '1.3.14': {
    fa: ['ورود: پیام حساب قفل‌شده راه تماس با مدیر را توضیح می‌دهد.'],
    en: ['Sign-in: a locked account now tells you whom to turn to.'],
  },
  '1.3.13': {
    fa: [
      'مأموریت: پرسش از حسابداری را در چت تیکت همان مأموریت بنویسید.',
      'مأموریت: مأموریت‌های پایان‌یافته در دستهٔ جداگانه‌ای آمده‌اند.',
    ],
    en: [
      'Missions: ask accounting your questions in the ticket chat of the mission.',
      'Missions: finished missions are listed apart.',
    ],
  },
  '1.3.12': {
    fa: ['بازی: رکورد شما در بازی دویدن ذخیره می‌شود.'],
    en: ['Games: your record in the runner is saved.'],
  },
  '1.3.11': {
    fa: ['حقوقی: نسخه‌های پیشین هر قرارداد در دسترس‌اند.'],
    en: ['Legal: earlier versions of a contract stay available.'],
  },
  '1.3.10': {
    fa: [
      'پروژه‌ها: مدیریت پروژه به Velm Windows منتقل شد.',
      'تنخواه: تنخواه هم از این پس در Velm Windows ثبت می‌شود.',
      'خانه: کاشی‌ها بر پایهٔ نوع کار گروه‌بندی شدند.',
    ],
    en: [
      'Projects: project management moved to Velm Windows.',
      'Petty cash: it is now recorded in Velm Windows as well.',
      'Home: tiles are grouped by the kind of work.',
    ],
  },
  '1.3.9': {
    fa: ['تقویم: انتخاب تاریخ در همهٔ فرم‌ها با تقویم شمسی است.'],
    en: ['Calendar: every form picks dates from the Jalali calendar.'],
  },
  '1.3.8': {
    fa: [
      'حضور و غیاب: اگر موقعیت مکانی گوشی خاموش باشد، به شما خبر داده می‌شود.',
      'حضور و غیاب: محل کار با کمک وای‌فای دقیق‌تر تشخیص داده می‌شود.',
    ],
    en: [
      "Attendance: you are told when the phone's location is off.",
      'Attendance: Wi-Fi helps to recognise the workplace more exactly.',
    ],
  },
  '1.3.7': {
    fa: ['ارزشیابی: امتیاز هر بخش کنار عنوان آن آمده است.'],
    en: ['Evaluation: each section shows its score beside the title.'],
  },
  '1.3.6': {
    fa: ['اعلان‌ها: اعلان‌های تکراری دیگر نمایش داده نمی‌شوند.'],
    en: ['Notifications: the same notification no longer appears twice.'],
  },
  '1.3.5': {
    fa: ['تماس: تماس گروهی به چت اضافه شد.', 'تماس: تماس بی‌پاسخ در گفت‌وگو ثبت می‌شود.'],
    en: [
      'Calls: group calls were added to chat.',
      'Calls: a missed call is noted in the conversation.',
    ],
  },
  '1.3.4': {
    fa: [
      'مرخصی: تقویم، روزهای تعطیل را مشخص می‌کند.',
      'مرخصی: با لمس دوبارهٔ دکمه، درخواست دو بار فرستاده نمی‌شود.',
    ],
    en: [
      'Leave: the calendar marks public holidays.',
      'Leave: a request can no longer be sent twice by pressing again.',
    ],
  },
  '1.3.3': {
    fa: ['پیج: دریافت پیج با لرزش گوشی همراه است.'],
    en: ['Page: the phone vibrates when you are paged.'],
  },
  '1.3.2': {
    fa: [
      'اپ: نمایش متن‌های بلند فارسی در دکمه‌ها اصلاح شد.',
      'مأموریت: خطای ذخیرهٔ تاریخ برگشت برطرف شد.',
    ],
    en: [
      'App: long Persian texts on buttons are no longer cut off.',
      'Missions: the return date is saved correctly again.',
    ],
  },
  '1.3.1': {
    fa: ['تأیید چهره: باز شدن دوربین در برخی گوشی‌ها درست شد.'],
    en: ['Face check: the camera opens again on some phones.'],
  },
  '1.3.0': {
    fa: [
      'اپ: ظاهر تازه با رنگ تیره و نوشته‌های خواناتر.',
      'خانه: همهٔ بخش‌ها از یک صفحه در دسترس‌اند.',
      'امنیت: باز کردن اپ با تأیید چهره انجام می‌شود.',
      'چت: گفت‌وگوی گروهی اضافه شد.',
      'تنظیمات: پروفایل، زبان و نسخهٔ اپ در یک صفحه گرد آمدند.',
    ],
    en: [
      'App: a new dark look with text that is easier to read.',
      'Home: all modules can be reached from one screen.',
      'Security: the app is unlocked with a face check.',
      'Chat: group conversations were added.',
      'Settings: your profile, the language and the app version share one screen.',
    ],
  },
  '1.2.99': {
    fa: [
      'اپ: حافظهٔ کمتری هنگام کار طولانی مصرف می‌شود.',
      'اپ: لیست‌های بلند روان‌تر حرکت می‌کنند.',
    ],
    en: ['App: it uses less memory when open for long.', 'App: long lists scroll more smoothly.'],
  },
  '1.2.98': {
    fa: ['حضور و غیاب: دکمهٔ ثبت دوباره پس از خطای شبکه اضافه شد.'],
    en: ['Attendance: try a punch again after a network error.'],
  },
  '1.2.97': {
    fa: [
      'نامه‌نگاری: جستجو در موضوع و شمارهٔ نامه‌ها ممکن شد.',
      'نامه‌نگاری: پیش‌نویس‌ها خودکار ذخیره می‌شوند.',
    ],
    en: [
      'Correspondence: search letters by subject and number.',
      'Correspondence: drafts are saved automatically.',
    ],
  },
  '1.2.96': {
    fa: ['غذا: لغو سفارش نیاز به تأیید دارد.'],
    en: ['Food: cancelling an order asks for confirmation.'],
  },
  '1.2.95': {
    fa: [
      'مأموریت: همراهان مأموریت را از لیست همکاران انتخاب کنید.',
      'مأموریت: وسیلهٔ سفر هنگام درخواست پرسیده می‌شود.',
    ],
    en: [
      'Missions: choose your companions from the list of colleagues.',
      'Missions: the request asks how you will travel.',
    ],
  },
  '1.2.94': {
    fa: ['اتاق جلسه: رزروهای خودتان را از لیست لغو کنید.'],
    en: ['Meeting rooms: cancel your own bookings from the list.'],
  },
  '1.2.93': {
    fa: ['شیلات: ثبت وزن نمونه با اعداد فارسی هم پذیرفته می‌شود.'],
    en: ['Fisheries: sample weights can be typed in Persian digits too.'],
  },
  '1.2.92': {
    fa: [
      'مساعده: تأییدکنندگان همهٔ درخواست‌های منتظر را یکجا می‌بینند.',
      'مساعده: فرم مساعده قابل چاپ شد.',
    ],
    en: [
      'Advance: approvers see all waiting requests in one place.',
      'Advance: the request form can be printed.',
    ],
  },
  '1.2.91': {
    fa: ['ورود: صفحه‌کلید گوشی کد پیامک‌شده را پیشنهاد می‌دهد.'],
    en: ['Sign-in: the keyboard offers the code from the SMS.'],
  },
  '1.2.90': {
    fa: [
      'چت: گفت‌وگو با همکاران به اپ اضافه شد.',
      'چت: پیام‌های خوانده‌نشده کنار نام هر نفر شمرده می‌شوند.',
      'تماس: تماس صوتی میان همکاران ممکن شد.',
      'اعلان‌ها: پیام تازه بی‌درنگ اعلام می‌شود.',
    ],
    en: [
      'Chat: talk to your colleagues in the app.',
      'Chat: unread messages are counted beside each name.',
      'Calls: colleagues can call each other.',
      'Notifications: new messages are announced at once.',
    ],
  },
  '1.2.89': {
    fa: ['مرخصی: مدیران می‌توانند دلیل رد را از لیست انتخاب کنند.'],
    en: ['Leave: managers can pick a reason when they reject a request.'],
  },
  '1.2.88': {
    fa: [
      'حضور و غیاب: لیست ورود و خروج‌های امروز اضافه شد.',
      'حضور و غیاب: ساعت‌ها همیشه به وقت تهران نمایش داده می‌شوند.',
    ],
    en: [
      "Attendance: a list of today's punches was added.",
      'Attendance: times are always shown in Tehran time.',
    ],
  },
  '1.2.87': {
    fa: [
      'ورزش: لغو ثبت‌نام تا پیش از شروع سانس ممکن است.',
      'ورزش: یادآوری سانس در صفحهٔ خانه دیده می‌شود.',
    ],
    en: [
      'Sport: withdraw from a session until it starts.',
      'Sport: the home screen reminds you of your session.',
    ],
  },
  '1.2.86': {
    fa: ['اپ: پیام‌های خطا روشن‌تر شدند.'],
    en: ['App: error messages are clearer.'],
  },
  '1.2.85': {
    fa: [
      'پیش‌بینی ورزشی: نتیجهٔ بازی‌ها را پیش‌بینی و با همکاران رقابت کنید.',
      'بازی: در فوتبال دکمه‌ای با خود گوشی مسابقه بدهید.',
    ],
    en: [
      'Sports predictions: predict results and compete with colleagues.',
      'Games: play table soccer against your phone.',
    ],
  },
  '1.2.84': {
    fa: ['شارژ اینترنت: درخواست شارژ سیم‌کارت از اپ ممکن شد.'],
    en: ['Internet charge: ask for SIM credit in the app.'],
  },
  '1.2.83': {
    fa: ['مأموریت: لیست با کشیدن به پایین تازه می‌شود.'],
    en: ['Missions: pull the list down to refresh it.'],
  },
  '1.2.82': {
    fa: [
      'حقوقی: درخواست قرارداد مرحله‌به‌مرحله تکمیل می‌شود.',
      'حقوقی: پیوست فایل به درخواست اضافه شد.',
    ],
    en: [
      'Legal: contract requests are filled in step by step.',
      'Legal: files can be attached to a request.',
    ],
  },
  '1.2.81': {
    fa: ['اعلان‌ها: اجازهٔ اعلان هنگام نخستین ورود پرسیده می‌شود.'],
    en: ['Notifications: permission is asked for at the first sign-in.'],
  },
  '1.2.80': {
    fa: [
      'نامه‌نگاری: نامه‌های اداری را در اپ بنویسید و بفرستید.',
      'نامه‌نگاری: نامه‌های دریافتی و ارسالی پوشه‌های جدا دارند.',
      'مرخصی: وضعیت هر درخواست با رنگ مشخص شده است.',
    ],
    en: [
      'Correspondence: write and send official letters in the app.',
      'Correspondence: received and sent letters have separate folders.',
      'Leave: colours show the state of each request.',
    ],
  },
  '1.2.79': {
    fa: [
      'حضور و غیاب: ثبت ورود با اسکن کد QR در محل کار اضافه شد.',
      'حضور و غیاب: اگر کد مربوط به محل کار دیگری باشد، پیام روشنی می‌بینید.',
    ],
    en: [
      'Attendance: punch in by scanning the QR code at your workplace.',
      'Attendance: a code that is not for your workplace is clearly refused.',
    ],
  },
  '1.2.78': {
    fa: ['مساعده: رقم‌های مبلغ سه‌تا سه‌تا جدا می‌شوند.'],
    en: ['Advance: amounts are grouped by thousands.'],
  },
  '1.2.77': {
    fa: ['شیلات: استخرهای هر مزرعه را ثبت و ویرایش کنید.', 'شیلات: قرارداد قیمت و سورت اضافه شد.'],
    en: [
      'Fisheries: add and edit the ponds of a farm.',
      'Fisheries: price and sort contracts were added.',
    ],
  },
  '1.2.76': {
    fa: ['اپ: راهنمای تنظیم باتری برای گوشی‌های بیشتری نوشته شد.'],
    en: ['App: the battery set-up guide covers more phones.'],
  },
  '1.2.75': {
    fa: [
      'مأموریت: هزینه‌های سفر را همراه عکس رسید ثبت کنید.',
      'مأموریت: وضعیت تسویه در جزئیات مأموریت آمده است.',
    ],
    en: [
      'Missions: record travel expenses with a photo of the receipt.',
      'Missions: the details show whether a mission is settled.',
    ],
  },
  '1.2.74': {
    fa: ['پیج: از همکار حاضر در محل کار بخواهید نزد شما بیاید.'],
    en: ['Page: ask a colleague who is at work to come to you.'],
  },
  '1.2.73': {
    fa: ['غذا: نام غذا و عکس آن کنار هم نمایش داده می‌شود.'],
    en: ['Food: dishes are shown with their picture.'],
  },
  '1.2.72': {
    fa: [
      'ورود: خطای دریافت نشدن کد در برخی خط‌ها برطرف شد.',
      'حضور و غیاب: پس از روشن شدن گوشی، پایش خودکار ادامه می‌یابد.',
    ],
    en: [
      'Sign-in: codes now reach some numbers that did not get them.',
      'Attendance: tracking goes on by itself after the phone restarts.',
    ],
  },
  '1.2.71': {
    fa: ['اتاق جلسه: از گوشی خود اتاق رزرو کنید.'],
    en: ['Meeting rooms: book a meeting room in the app.'],
  },
  '1.2.70': {
    fa: [
      'مرخصی: درخواست مرخصی روزانه از اپ ممکن شد.',
      'مرخصی: درخواست‌های منتظر تأیید برای مدیران نمایش داده می‌شود.',
      'غذا: ناهار خود را از گوشی سفارش دهید.',
    ],
    en: [
      'Leave: ask for days off in the app.',
      'Leave: managers see the requests that wait for them.',
      'Food: order your lunch in the app.',
    ],
  },
  '1.2.69': {
    fa: ['اپ: دکمهٔ بازگشت گوشی در همهٔ صفحه‌ها درست کار می‌کند.'],
    en: ["App: the phone's back button works on every screen."],
  },
  '1.2.68': {
    fa: ['مساعده: درخواست مساعده را از اپ ثبت و پیگیری کنید.'],
    en: ['Advance: request a salary advance and follow it in the app.'],
  },
  '1.2.66': {
    fa: [
      'حضور و غیاب: ثبت ورود و خروج با تگ NFC اضافه شد.',
      'حضور و غیاب: نتیجهٔ ثبت با لرزش گوشی اعلام می‌شود.',
    ],
    en: [
      'Attendance: punch in and out with an NFC tag.',
      'Attendance: the phone vibrates when a punch is recorded.',
    ],
  },
  '1.2.64': {
    fa: [
      'مأموریت: تأیید یا رد مأموریت از گوشی ممکن شد.',
      'مأموریت: دلیل رد برای درخواست‌کننده فرستاده می‌شود.',
    ],
    en: [
      'Missions: approve or reject missions from your phone.',
      'Missions: the requester is told why a mission was rejected.',
    ],
  },
  '1.2.63': {
    fa: ['اپ: خطای نمایش تاریخ در روزهای پایانی ماه برطرف شد.'],
    en: ['App: dates at the end of the month are shown correctly.'],
  },
  '1.2.62': {
    fa: ['مأموریت: درخواست مأموریت را در اپ بنویسید و بفرستید.'],
    en: ['Missions: write and send mission requests in the app.'],
  },
  '1.2.61': {
    fa: [
      'حضور و غیاب: ثبت خودکار حضور با موقعیت گوشی آغاز شد.',
      'ورود: ورود با شمارهٔ موبایل و کد پیامکی انجام می‌شود.',
    ],
    en: [
      "Attendance: your presence is recorded by the phone's location.",
      'Sign-in: sign in with your mobile number and a code by SMS.',
    ],
  },
};
