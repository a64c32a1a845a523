export const desktopPairingTexts = {
  'desktopPairing.title': ['اتصال ویندوز', 'Connect Windows'],
  'desktopPairing.subtitle': [
    'کد QR روی صفحهٔ Velm Windows را اسکن کنید یا کد اتصال را وارد کنید.',
    'Scan the QR on Velm Windows or enter the pairing code.',
  ],
  'desktopPairing.scanTab': ['اسکن QR', 'Scan QR'],
  'desktopPairing.codeTab': ['وارد کردن کد', 'Enter code'],
  'desktopPairing.scanHint': ['کد QR را داخل کادر قرار دهید.', 'Align the QR inside the frame.'],
  'desktopPairing.codeHint': [
    'کد ۸ رقمی زیر QR در Velm Windows را وارد کنید.',
    'Enter the 8-character code shown below the QR on Velm Windows.',
  ],
  'desktopPairing.codePlaceholder': ['ABCD1234', 'ABCD1234'],
  'desktopPairing.codeLabel': ['کد', 'Code'],
  'desktopPairing.codeTooShort': ['کد نامعتبر است.', 'Invalid code.'],
  'desktopPairing.confirmTitle': ['اجازهٔ ورود در ویندوز را می‌دهید؟', 'Allow sign-in on Windows?'],
  'desktopPairing.windowsPc': ['Windows PC', 'Windows PC'],
  'desktopPairing.unknownDevice': ['دستگاه ویندوزی', 'Windows device'],
  'desktopPairing.approve': ['تأیید اتصال', 'Approve connection'],
  'desktopPairing.success': [
    'ویندوز متصل شد. به Velm Windows برگردید.',
    'Desktop connected. Return to Velm Windows.',
  ],
  'desktopPairing.failed': ['اتصال ناموفق بود.', 'Connection failed.'],
  'desktopPairing.unclear': [
    'به صفحهٔ ویندوز نگاه کنید. اگر هنوز وارد نشده است، دوباره تأیید کنید.',
    'Look at the Windows PC. If it isn’t signed in yet, approve again.',
  ],
  'desktopPairing.codeUsed': [
    'این کد دیگر معتبر نیست؛ شاید ویندوز وارد شده باشد. به صفحهٔ آن نگاه کنید.',
    'This code is no longer valid. The Windows PC may be signed in already: look at its screen.',
  ],
  'desktopPairing.cameraPermission': [
    'برای اسکن QR به دوربین نیاز است.',
    'Camera access is required to scan QR codes.',
  ],
  'desktopPairing.grantCamera': ['اجازهٔ دوربین', 'Allow camera'],
  'desktopPairing.next': ['ادامه', 'Continue'],
} as const;

declare module '../core/texts/catalogue' {
  interface TextNamespaces {
    desktopPairing: typeof desktopPairingTexts;
  }
}
