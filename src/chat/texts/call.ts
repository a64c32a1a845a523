/**
 * Holds the wording for calls, each key with a pair of texts: Persian first, English second. A
 * pair carries no language names, so its order is all that tells the two apart, and a new entry
 * has to keep it. A name in double braces has to be spelt alike in both halves, since one value
 * fills whichever text is shown: with a `max` of 8, the English `call.groupLimitHint` reads "Up to
 * 8 people". `as const` keeps the exact keys and pairs in the type, which the declaration at the
 * end hands to the catalogue.
 */
export const callTexts = {
  'call.title': ['تماس', 'Call'],
  'call.headerSubtitle': [
    'تماس صوتی با همکاران؛ اپ را باز نگه دارید',
    'Voice calls with colleagues — keep the app open',
  ],
  'call.callColleague': ['تماس با {{name}}', 'Call {{name}}'],
  'call.noUsers': ['همکاری پیدا نشد.', 'No colleagues found.'],
  'call.user': ['همکار', 'User'],
  'call.failed': ['تماس برقرار نشد', 'Call failed'],
  'call.microphoneNeeded': [
    'برای تماس، در تنظیمات گوشی به Velm اجازهٔ استفاده از میکروفون بدهید.',
    'To make calls, allow Velm to use the microphone in the phone’s settings.',
  ],
  'call.lost': [
    'ارتباط قطع شد و تماس پایان یافت.',
    'The connection was lost and the call has ended.',
  ],
  'call.calling': ['در حال برقراری...', 'Calling...'],
  'call.noAnswer': ['پاسخی داده نشد.', 'No answer.'],
  'call.incoming': ['تماس ورودی', 'Incoming call'],
  'call.incomingFrom': ['{{name}} در حال تماس است', '{{name}} is calling'],
  'call.answer': ['پاسخ', 'Answer'],
  'call.decline': ['رد تماس', 'Decline'],
  'call.hangUp': ['پایان', 'End'],
  'call.connecting': ['در حال اتصال…', 'Connecting...'],
  'call.connected': ['در تماس', 'Connected'],
  'call.peerAway': ['طرف مقابل موقتاً از تماس خارج شده است', 'Other party left temporarily'],
  'call.mute': ['قطع میکروفون', 'Mute'],
  'call.unmute': ['وصل میکروفون', 'Unmute'],
  'call.speaker': ['بلندگو', 'Speaker'],
  'call.minimize': ['کوچک کردن', 'Minimize'],
  'call.exit': ['خروج از تماس', 'Leave call'],
  'call.endCall': ['پایان تماس', 'End call'],
  'call.endTitle': ['تماس پایان یابد؟', 'End call?'],
  'call.endBody': [
    'برای بستن کامل مکالمه، طرف مقابل هم باید تأیید کند.',
    'Both parties must confirm to fully close the conversation.',
  ],
  'call.endConfirm': ['تأیید پایان', 'Confirm end'],
  'call.endReject': ['ادامهٔ مکالمه', 'Keep talking'],
  'call.endRequestTitle': ['درخواست پایان تماس', 'End request'],
  'call.endRequestBody': [
    'طرف مقابل می‌خواهد تماس را پایان دهد. تأیید می‌کنید؟',
    'The other party wants to end the call. Confirm?',
  ],
  'call.endWaitingTitle': ['در انتظار طرف مقابل', 'Waiting'],
  'call.endWaitingBody': [
    'درخواست پایان ارسال شد؛ تا تأیید طرف مقابل مکالمه باز می‌ماند.',
    'End request sent; the call stays open until the other party confirms.',
  ],
  'call.ongoing': ['تماس در جریان', 'Ongoing call'],
  'call.tapToReturn': ['برای بازگشت به تماس بزنید', 'Tap to return to call'],
  'call.leftBanner': ['از تماس خارج شده‌اید', 'You left the call'],
  'call.tapToRejoin': ['برای پیوستن دوباره بزنید', 'Tap to rejoin'],
  'call.rejoining': ['در حال پیوستن دوباره…', 'Rejoining...'],
  'call.audioOnlyHint': ['فقط تماس صوتی', 'Voice only'],
  'call.groupLimitHint': ['حداکثر {{max}} نفر', 'Up to {{max}} people'],
  'call.groupTooLarge': [
    'تماس گروهی حداکثر {{max}} نفر است. گروه کوچک‌تر بسازید یا با یک نفر تماس بگیرید.',
    'Group calls support up to {{max}} people. Make a smaller group or call one person.',
  ],
  'call.groupMuted': [
    'تا پایان تماس دیگرتان، گروه صدای شما را نمی‌شنود.',
    'The group can’t hear you until your other call ends.',
  ],
  'call.groupStartFailed': ['تماس گروهی شروع نشد.', 'Could not start the group call.'],
  'call.groupMeshNote': [
    'تماس گروهی صوتی از داخل چت گروهی شروع می‌شود (حداکثر {{max}} نفر). اپ را باز نگه دارید؛ تماس تصویری نیست.',
    'Group voice calls start from a group chat (up to {{max}} people). Keep the app open; there is no video.',
  ],
  'call.cameraOn': ['روشن کردن دوربین', 'Turn camera on'],
  'call.cameraOff': ['خاموش کردن دوربین', 'Turn camera off'],
  'call.connectedVideo': ['تماس تصویری برقرار است', 'Video call connected'],
  'call.lead': ['همکارتان را برای تماس صوتی انتخاب کنید.', 'Choose a colleague for a voice call.'],
} as const;

/**
 * Adds the type alone; the texts themselves travel through the exported constant. The `export`
 * above also makes this file a module, which the block needs: in a plain script it would count as
 * a declaration of a new module, and that can't have a relative name.
 */
declare module '../../core/texts/catalogue' {
  // Interfaces of one name merge, so other text files can add their own entry beside this one.
  // Each needs a property name of its own, as one name with two different types is a compile
  // error.
  interface TextNamespaces {
    /**
     * Taken from the constant, so a key added or removed above changes this type with no edit
     * here.
     */
    call: typeof callTexts;
  }
}
