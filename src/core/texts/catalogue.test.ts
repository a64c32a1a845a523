/*
 * Checks the spelling and completeness of all texts in the catalogue. faultsOf gathers what is
 * wrong with one pair, using lacksJoiner for each Persian word, and the main test runs it over
 * every entry. The last test feeds faultsOf known good and bad pairs, so that the patterns
 * themselves are checked too.
 */
import { allTexts } from './catalogue';

const JOINER = '\u200c';

/** Names, units and codes that Persian readers see in Latin letters as well. */
const LATIN_IN_PERSIAN = new Set([
  'login.title',
  'login.emailPlaceholder',
  'nav.home',
  'settings.languageEn',
  'desktopPairing.codePlaceholder',
  'desktopPairing.windowsPc',
  'tableSoccer.cpu',
  'tableSoccer.hudSolo',
  'projects.viewKanban',
  'fisheries.pH',
  'fisheries.ec',
  'fisheries.plan.kgUnit',
  'processing.bands.uncompleted',
]);

/** Words that only look like two joined ones. */
const WHOLE_WORDS = new Set(
  'نشده میدان میدانی تنها تنهایی بها بهای انتها انتهای منتها نهایی اشتها اشتهای اشتهایی'.split(' '),
);

/**
 * Only these stems count after می, since many plain words begin with the same two letters, such as
 * میز.
 */
const VERB_STEMS =
  'شو|شد|کن|کرد|توان|ده|داد|خواه|گیر|گرفت|رو|رفت|آی|بین|زن|گذار|مان|دان|رس|بر|فرست|افت|انداز|یاب|باش|بند|خور|پذیر|گوی|نویس|ساز|پرداز';
/**
 * The negative form needs no list of stems: any letter straight after نمی is a fault. With a
 * joiner the word is split there, and the lone نمی passes.
 */
const VERB_WITHOUT_JOINER = new RegExp(`^(نمی.|می(${VERB_STEMS}))`);
// After a letter that never joins to the next one (روزها) no joiner is needed.
const PLURAL_WITHOUT_JOINER = /[^اآدذرزژوء]ها(ی|یی|یم|یت|یش|یمان|یتان|یشان|ست)?$/;
/**
 * Fixed endings and beginnings. The words after به are listed one by one, so that بهتر is left
 * alone.
 */
const PARTS_WITHOUT_JOINER = [
  /[بپتثجچحخسشصضطظعغفقکگلمنهی](نشده|شده|کننده|کردن|یافته|گذاری|سازی|بندی|نویسی|نگاری)$/,
  /ه(اید|ایم|اند)$/,
  /^به(روز|صورت|عنوان|دلیل|زودی|ترتیب|جای|موقع|درستی|تفکیک|خاطر|طور)/,
  /^(پیش(نویس|نمایش|فرض|پرداخت|بینی|زمینه)|پسزمینه|سیمکارت|وایفای|گفتگو|گفتوگو|رفتوآمد|ثبتنام|نیمساعت)/,
  /^(بزرگ|کوچک|نزدیک|سریع|قدیمی|پایین|طولانی|سنگین|سبک|دقیق)تر/,
];

const markersOf = (text: string) => text.match(/\{\{.*?\}\}/g) ?? [];

function lacksJoiner(word: string): boolean {
  // Has to come first: میدان, for one, would match as می with the stem دان.
  if (WHOLE_WORDS.has(word)) return false;
  return [VERB_WITHOUT_JOINER, PLURAL_WITHOUT_JOINER, ...PARTS_WITHOUT_JOINER].some((pattern) =>
    pattern.test(word),
  );
}

function faultsOf(key: string, persian: string, english: string): string[] {
  const faults: string[] = [];
  if (!persian.trim() || !english.trim()) faults.push('empty text');
  // The markers are compared in order, so the same two in another order also count as different.
  if (markersOf(persian).join() !== markersOf(english).join()) faults.push('markers differ');
  if (english.includes(JOINER)) faults.push('U+200C in the English text');
  if (/[يك]/.test(persian)) faults.push('Arabic ي or ك in the Persian text');

  // Markers are blanked out first, or the Latin name in {{latest}} would count as text.
  const words = persian.replace(/\{\{.*?\}\}/g, ' ');
  // Only Latin letters without any Persian one are a fault; a text of digits or signs alone
  // passes.
  if (/[A-Za-z]/.test(words) && !/[آ-ی]/.test(words) && !LATIN_IN_PERSIAN.has(key)) {
    faults.push('no Persian text');
  }
  // The range leaves out U+200C, so a word with a joiner arrives here as its separate parts.
  for (const word of words.match(/[آ-ی]+/g) ?? []) {
    if (lacksJoiner(word)) faults.push(`"${word}" lacks U+200C`);
  }
  return faults.map((fault) => `${key}: ${fault}`);
}

test('every text is complete and well spelled in both languages, and stands where it is found', () => {
  const faults = allTexts().flatMap(([namespace, texts]) =>
    Object.entries(texts).flatMap(([key, [persian, english]]) => [
      ...faultsOf(key, persian, english),
      ...(key.startsWith(`${namespace}.`) ? [] : [`${key} stands among those of ${namespace}`]),
    ]),
  );
  // Comparing with an empty list makes a failing run show all the faults at once.
  expect(faults).toEqual([]);
});

test.each([
  ['اجازه نمیدهم', "Don't allow", '"نمیدهم" lacks U+200C'],
  ['شبکههای تازه', 'New networks', '"شبکههای" lacks U+200C'],
  ['پیشنویس تازه', 'New draft', '"پیشنویس" lacks U+200C'],
  ['سفارش داده‌شده در دفتر بهتر است', 'Nothing to mend', undefined],
  ['نسخه {{latest}}', 'Version {{version}}', 'markers differ'],
  ['Open settings', 'Open settings', 'no Persian text'],
  ['روزهای نیمه‌نهایی را در میدان نمی‌بینید', 'Nothing to mend', undefined],
])('the check reads "%s" rightly', (persian, english, fault) => {
  // A row without a fault expects an empty list, which guards against false alarms.
  expect(faultsOf('key', persian, english)).toEqual(fault ? [`key: ${fault}`] : []);
});
