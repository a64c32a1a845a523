import {
  amountToPersianWords,
  amountWordsWithUnit,
  formatAmountInput,
  formatNumber,
  parseAmountNumber,
} from './amounts';

test.each([
  ['1234567', '۱٬۲۳۴٬۵۶۷', 1234567],
  ['۱۲۳۴', '۱٬۲۳۴', 1234],
  ['٥٠٠٠', '۵٬۰۰۰', 5000],
  ['۱٬۲۳۴5', '۱۲٬۳۴۵', 12345],
  ['0001000', '۰٬۰۰۱٬۰۰۰', 1000],
  ['5.000.000', '۵٬۰۰۰٬۰۰۰', 5000000],
  ['12.5', '۱۲.۵', NaN],
  ['abc', 'abc', NaN],
  [undefined, '', NaN],
])('reads the typed amount %s', (typed, shown, amount) => {
  expect(formatAmountInput(typed)).toBe(shown);
  expect(parseAmountNumber(typed)).toBe(amount);
});

test.each([
  [0, 'صفر'],
  [12.9, 'دوازده'],
  [21, 'بیست و یک'],
  [105, 'صد و پنج'],
  [110, 'صد و ده'],
  [1001, 'یک هزار و یک'],
  [101000, 'صد و یک هزار'],
  [2500000, 'دو میلیون و پانصد هزار'],
  [7000000000019, 'هفت تریلیون و نوزده'],
  [
    999999999999999,
    ['تریلیون', 'میلیارد', 'میلیون', 'هزار', '']
      .map((scale) => `نهصد و نود و نه ${scale}`.trim())
      .join(' و '),
  ],
  [1e15, ''],
  [-1, ''],
  [NaN, ''],
])('spells %d', (amount, words) => {
  expect(amountToPersianWords(amount)).toBe(words);
});

test('adds the unit only when there is an amount', () => {
  expect(amountWordsWithUnit('2٬500٬000')).toBe('دو میلیون و پانصد هزار تومان');
  expect(amountWordsWithUnit('۱۰', 'Toman')).toBe('ده Toman');
  expect(['', '0', '1000000000000000'].map((text) => amountWordsWithUnit(text))).toEqual([
    '',
    '',
    '',
  ]);
});

test.each([
  [1234567.5, 0, '۱٬۲۳۴٬۵۶۸', '1,234,568'],
  [-1234.56, 1, '\u200E\u2212۱٬۲۳۴٫۶', '-1,234.6'],
  [12.5, 3, '۱۲٫۵', '12.5'],
  [-0.4, 0, '۰', '0'],
  ['5', 0, '—', '—'],
])('writes the number %s with at most %s decimals', (value, decimals, persian, english) => {
  expect(formatNumber(value, 'fa', decimals)).toBe(persian);
  expect(formatNumber(value, 'en', decimals)).toBe(english);
});
