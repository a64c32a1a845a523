/**
 * Holds the wording for chats and the group call status, as pairs of Persian first and English
 * second. Some pairs appear under two keys, and a change to one leaves the other as it was:
 * `chat.emptyTitle` and `chat.empty` are alike, and so are `chat.memberCount` and
 * `chat.groupSubtitle`. Several texts tell people that the key stays on this device, among them
 * `chat.headerSubtitle`, `chat.roomEmptySubtitle` and `chat.cryptoPendingHint`, so they have to
 * change together if that ever does. The chat routes name `chat.title`, `chat.newChat`,
 * `chat.newGroup` and `chat.groupCall` as titles, so renaming one of these reaches beyond this
 * file.
 */
export const chatTexts = {
  'chat.title': ['چت', 'Chats'],
  'chat.headerSubtitle': [
    'رمز فقط روی همین دستگاه است؛ با تعویض گوشی یا پاک‌کردن اپ، پیام‌های قدیمی برنمی‌گردند.',
    'Keys stay on this device only. Switching phones or clearing the app will not restore old messages.',
  ],
  'chat.emptyTitle': ['هنوز گفت‌وگویی ندارید', 'No conversations yet'],
  'chat.emptySubtitle': [
    'با هر همکاری که بخواهید چت کنید یا گروه بسازید.',
    'Start a private or group chat with any company colleague.',
  ],
  'chat.roomEmptyTitle': ['اولین پیام را بفرستید', 'Send the first message'],
  'chat.roomEmptySubtitle': [
    'پیام‌ها رمزگذاری سرتاسری دارند. کلید فقط روی این دستگاه می‌ماند و با تعویض گوشی برنمی‌گردد.',
    'Messages use end-to-end encryption. The key stays on this device and will not come back after a phone switch.',
  ],
  'chat.noMessages': ['هنوز پیامی نیست', 'No messages'],
  'chat.encryptedPreview': ['پیام رمزگذاری‌شده', 'Encrypted message'],
  'chat.someone': ['همکار', 'Colleague'],
  'chat.newChat': ['چت جدید', 'New chat'],
  'chat.newChatSubtitle': [
    'یکی از همکاران سازمان را انتخاب کنید',
    'Pick a colleague from the company directory',
  ],
  'chat.newGroup': ['گروه جدید', 'New group'],
  'chat.newGroupSubtitle': [
    'یک گروه امن با همکاران بسازید',
    'Create a secure group with colleagues',
  ],
  'chat.noColleagues': ['همکاری پیدا نشد.', 'No colleagues found.'],
  'chat.noColleaguesTitle': ['لیست خالی است', 'Empty list'],
  'chat.searchColleagues': ['جستجوی همکار…', 'Search colleagues...'],
  'chat.selectedMembers': ['{{count}} نفر انتخاب شده', '{{count}} selected'],
  'chat.memberCount': ['{{count}} عضو', '{{count}} members'],
  'chat.messagePlaceholder': ['پیام خود را بنویسید…', 'Write a message...'],
  'chat.send': ['ارسال', 'Send'],
  'chat.sendFailed': ['پیام ارسال نشد', 'Send failed'],
  'chat.cryptoPending': [
    'کلید این دستگاه آماده نیست — ارسال موقتاً بسته است',
    'This device’s key is not ready — sending is paused',
  ],
  'chat.cryptoPendingHint': [
    'کلید چت فقط روی همین دستگاه ذخیره می‌شود. اگر اپ را پاک کنید یا دستگاه عوض کنید، پیام‌های قبلی خوانده نمی‌شوند.',
    'Chat keys are stored only on this device. If you clear the app or switch devices, previous messages cannot be read.',
  ],
  'chat.cryptoFailed': ['کلید چت آماده نشد', 'Could not prepare the chat key'],
  'chat.decryptFailed': [
    'این پیام با کلید این دستگاه باز نمی‌شود (مثلاً بعد از نصب دوباره)',
    'This message cannot be opened with this device’s key (for example after a reinstall)',
  ],
  'chat.groupNamePlaceholder': ['نام گروه', 'Group name'],
  'chat.createGroup': ['ساخت گروه', 'Create group'],
  'chat.createGroupError': ['گروه ساخته نشد', 'Could not create group'],
  'chat.membersNeedCryptoSetup': [
    'برخی اعضا هنوز کلید رمزنگاری ندارند. از آن‌ها بخواهید یک‌بار بخش چت را باز کنند.',
    'Some members have not set up chat encryption yet. Ask them to open Chats once.',
  ],
  'chat.peerNeedsCryptoSetup': [
    'همکارتان هنوز کلید رمزنگاری ندارد. از او بخواهید یک‌بار بخش چت را باز کند.',
    'Your colleague has not set up chat encryption yet. Ask them to open Chats once.',
  ],
  'chat.groupCall': ['تماس گروهی', 'Group call'],
  'chat.dmSubtitle': ['چت خصوصی امن', 'Secure direct chat'],
  'chat.groupSubtitle': ['{{count}} عضو', '{{count}} members'],
  'chat.typing': ['در حال نوشتن…', 'Typing...'],
  'chat.typingOne': ['{{name}} در حال نوشتن است', '{{name}} is typing'],
  'chat.typingMany': ['چند نفر در حال نوشتن هستند', 'Several people are typing'],
  'chat.timeNow': ['الان', 'now'],
  'chat.unreadTotal': ['{{count}} پیام خوانده‌نشده', '{{count}} unread messages'],
  'chat.groupCallStatus.connecting': ['در حال اتصال…', 'Connecting...'],
  'chat.groupCallStatus.active': ['تماس گروهی برقرار است', 'Group call active'],
  'chat.groupCallStatus.ended': ['تماس پایان یافت', 'Call ended'],
  'chat.groupCallStatus.error': ['خطا در تماس', 'Call error'],
  'chat.empty': ['هنوز گفت‌وگویی ندارید', 'No conversations yet'],
} as const;

/**
 * The path is resolved from this folder and has to lead to the module that declares
 * `TextNamespaces`. If either moves, the block no longer adds to that interface.
 */
declare module '../../core/texts/catalogue' {
  // Repeats only the name of the interface and the one property to add; what other files have
  // added stays in place.
  interface TextNamespaces {
    /**
     * Because of `as const`, this type knows each key and both of its texts literally: `chat.send`
     * is the pair of "ارسال" and "Send", not a list of any strings. Without it the pairs would
     * widen to `string[]` and lose their length of two.
     */
    chat: typeof chatTexts;
  }
}
