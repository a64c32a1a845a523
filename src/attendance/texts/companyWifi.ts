export const companyWifiTexts = {
  'companyWifi.title': ['وای‌فای شرکت', 'Company Wi‑Fi'],
  'companyWifi.subtitleVisibleOnly': [
    'فقط وای‌فای‌های شرکت که الان در محدوده دیده می‌شوند.',
    'Only company Wi‑Fi networks currently in range.',
  ],
  'companyWifi.openList': ['مشاهدهٔ شبکه‌های وای‌فای', 'Browse Wi‑Fi networks'],
  'companyWifi.attendanceCardTitle': ['وای‌فای شرکت', 'Company Wi‑Fi'],
  'companyWifi.attendanceCardHint': [
    'لیست شبکه‌ها — اتصال با یک لمس، مثل NFC',
    'Network list — one tap to connect, like NFC',
  ],
  'companyWifi.unknownPlace': ['محل نامشخص', 'Unknown place'],
  'companyWifi.noneVisible': [
    'الان وای‌فای شرکت در محدوده نیست — نزدیک‌تر شوید یا صفحه را پایین بکشید.',
    'No company Wi‑Fi in range right now — move closer or pull to refresh.',
  ],
  'companyWifi.signalStrong': ['سیگنال قوی — در محدوده', 'Strong signal — in range'],
  'companyWifi.signalGood': ['سیگنال خوب — در محدوده', 'Good signal — in range'],
  'companyWifi.signalWeak': ['سیگنال ضعیف — در محدوده', 'Weak signal — in range'],
  'companyWifi.connectedNow': ['الان متصل است', 'Connected now'],
  'companyWifi.footerHint': [
    'نیازی به تایپ رمز نیست — در پنجرهٔ اندروید، اتصال یا افزودن شبکه را تأیید کنید.',
    'No password typing — confirm Connect or Add network in Android.',
  ],
  'companyWifi.subtitle': ['به وای‌فای محل کار وصل شوید.', 'Connect to your workplace Wi‑Fi.'],
  'companyWifi.scanQr': ['اسکن QR وای‌فای', 'Scan Wi‑Fi QR'],
  'companyWifi.scanQrTitle': ['اسکن QR وای‌فای', 'Wi‑Fi QR scan'],
  'companyWifi.scanQrSubtitle': [
    'دوربین را رو به QR وای‌فای شرکت بگیرید',
    'Point the camera at the company Wi‑Fi QR',
  ],
  'companyWifi.scanQrHint': ['کد را داخل کادر قرار دهید.', 'Place the code inside the frame.'],
  'companyWifi.cameraPermission': [
    'برای اسکن QR به دسترسی دوربین نیاز است.',
    'Camera access is required to scan the QR code.',
  ],
  'companyWifi.grantCamera': ['اجازهٔ دوربین', 'Allow camera'],
  'companyWifi.noCamera': ['دوربین در دسترس نیست', 'Camera not available'],
  'companyWifi.qrUnrecognized': ['این کد، QR وای‌فای نیست.', 'This is not a Wi‑Fi QR code.'],
  'companyWifi.qrNotCompany': [
    'این شبکه جزو وای‌فای‌های شرکت نیست.',
    'This network is not a company Wi‑Fi.',
  ],
  'companyWifi.qrExternal': [
    'این کد مربوط به شبکه‌ای بیرون از شرکت است.',
    'This code belongs to a network outside the company.',
  ],
  'companyWifi.notNearbyConnect': [
    'این شبکه در محدوده نیست؛ نزدیک‌تر شوید و دوباره وصل شوید.',
    'This network is out of range; move closer and connect again.',
  ],
} as const;

declare module '../../core/texts/catalogue' {
  interface TextNamespaces {
    companyWifi: typeof companyWifiTexts;
  }
}
