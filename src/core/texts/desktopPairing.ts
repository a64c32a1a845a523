/**
 * Supplies the Persian and English wording for connecting a Windows PC by scanning a QR code or
 * typing a code, then approving the sign-in. The first text of a pair is the one for Persian, even
 * where both are the same English sentence, because textsOf returns the pair by position. None of
 * the texts holds a {{value}}, so every key here qualifies as a TextKey and can be kept in a
 * variable or property. The codePlaceholder sample has eight characters, the length that codeHint
 * states in both languages, so the two must change together.
 */
export const desktopPairingTexts = {
  'desktopPairing.title': ['اتصال ویندوز', 'Connect Windows'],
  'desktopPairing.subtitle': [
    'Scan the QR on Velm Windows or enter the pairing code.',
    'Scan the QR on Velm Windows or enter the pairing code.',
  ],
  'desktopPairing.scanTab': ['Scan QR', 'Scan QR'],
  'desktopPairing.codeTab': ['Enter code', 'Enter code'],
  'desktopPairing.scanHint': ['Align the QR inside the frame.', 'Align the QR inside the frame.'],
  'desktopPairing.codeHint': [
    'کد ۸ رقمی زیر QR در Velm Windows را وارد کنید.',
    'Enter the 8-character code shown below the QR on Velm Windows.',
  ],
  'desktopPairing.codePlaceholder': ['ABCD1234', 'ABCD1234'],
  'desktopPairing.codeLabel': ['Code', 'Code'],
  'desktopPairing.codeTooShort': ['Invalid code.', 'Invalid code.'],
  'desktopPairing.confirmTitle': ['Allow sign-in on Windows?', 'Allow sign-in on Windows?'],
  'desktopPairing.windowsPc': ['Windows PC', 'Windows PC'],
  'desktopPairing.unknownDevice': ['Windows device', 'Windows device'],
  'desktopPairing.approve': ['Approve connection', 'Approve connection'],
  'desktopPairing.success': [
    'Desktop connected. Return to Velm Windows.',
    'Desktop connected. Return to Velm Windows.',
  ],
  'desktopPairing.failed': ['Connection failed.', 'Connection failed.'],
  'desktopPairing.cameraPermission': [
    'برای اسکن QR به دوربین نیاز است.',
    'Camera access is required to scan QR codes.',
  ],
  'desktopPairing.grantCamera': ['Allow camera', 'Allow camera'],
  'desktopPairing.next': ['Continue', 'Continue'],
} as const;
