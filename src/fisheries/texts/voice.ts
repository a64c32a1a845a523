/** Registering a farm by speaking. */
export const voiceTexts = {
  'fisheries.voice.fillByVoice': ['پر کردن با صدا', 'Fill in by voice'],
  'fisheries.voice.dualHint': ['بنویسید یا بگویید؛ هر دو می‌شود', 'Type it or say it'],
  'fisheries.voice.recordTitle': ['ثبت مزرعه با صدا', 'Register a farm by voice'],
  'fisheries.voice.sayTitle': ['این‌ها را بگویید', 'Say these'],
  'fisheries.voice.sayName': ['نام مزرعه', 'Farm name'],
  'fisheries.voice.sayOwnerPhone': ['نام و موبایل مالک', "Owner's name and mobile"],
  'fisheries.voice.sayPlace': ['استان و شهر', 'Province and city'],
  'fisheries.voice.sayWater': ['منبع آب', 'Water source'],
  'fisheries.voice.sayOptional': [
    'اگر خواستید، مستأجر، ظرفیت و توضیح',
    'Tenant, capacity and notes, if you like',
  ],
  'fisheries.voice.exampleLabel': ['مثال', 'Example'],
  'fisheries.voice.example': [
    'مزرعهٔ کلوری، مالک رضا کلوری، موبایل ۰۹۱۲۰۰۰۰۰۰۰، استان مازندران، شهر آمل، آب از چشمه، پرورش سردآبی',
    'Kolvari farm, owner Reza Kolvari, mobile 09120000000, Mazandaran province, Amol, spring water, coldwater farming',
  ],
  'fisheries.voice.readyThenRecord': [
    'آماده که شدید، ضبط را شروع کنید',
    'Start recording when you are ready',
  ],
  'fisheries.voice.startRecord': ['شروع ضبط', 'Start recording'],
  'fisheries.voice.recordingHint': ['در حال ضبط… شمرده بگویید', 'Recording… speak clearly'],
  'fisheries.voice.stop': ['پایان ضبط', 'Stop recording'],
  'fisheries.voice.transcript': ['آنچه گفتید', 'What you said'],
  'fisheries.voice.filled': ['فرم با گفتهٔ شما پر شد', 'Form filled in from what you said'],
  'fisheries.voice.parseError': [
    'مشخصات مزرعه از صدا به دست نیامد',
    "Could not get the farm's details from the recording",
  ],
  'fisheries.voice.micDenied': ['دسترسی به میکروفون داده نشده', 'Microphone access denied'],
  'fisheries.voice.recordError': ['ضبط صدا ناموفق بود', 'Could not record'],
  'fisheries.voice.micPermissionTitle': ['دسترسی به میکروفون', 'Microphone access'],
  'fisheries.voice.micPermissionMessage': [
    'ولم برای پر کردن فرم مزرعه با صدا به میکروفون نیاز دارد.',
    'Velm needs the microphone to fill in the farm form by voice.',
  ],
} as const;
