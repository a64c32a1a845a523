import { directionOf, isolate } from './twoScripts';

const shown = (text: string) =>
  text
    .replace(/\u2066/g, '<ltr ')
    .replace(/\u2067/g, '<rtl ')
    .replace(/\u2069/g, '>')
    .replace(/\u200E/g, '→');

test.each([
  ['حسین احمدی', 'ltr', '<rtl حسین احمدی>'],
  ['Hossein', 'ltr', 'Hossein'],
  ['12:30', 'rtl', '12:30'],
  ['PDF را فرستادم.', 'rtl', '<rtl PDF را فرستادم.>'],
  ['Ask علی about the two boxes.', 'rtl', '<ltr Ask علی about the two boxes.>'],
  ['Please see گزارش مالی before 10:30.', 'rtl', '<ltr Please see گزارش مالی before 10:30.>'],
  ['https://velm.ir/a?b=1 را باز کن', 'ltr', '<rtl https://velm.ir/a?b=1 را باز کن>'],
  ['+98 912 000 0011', 'rtl', '<ltr +98 912 000 0011>'],
  ['+98 (912) 345-6789', 'rtl', '<ltr +98 (912) 345-6789>'],
  ['با 0912 345 6789 تماس بگیرید', 'rtl', 'با →0912 345 6789 تماس بگیرید'],
  ['شمارهٔ Ali: +98 912 000 0011', 'ltr', '<rtl شمارهٔ Ali: →+98 912 000 0011>'],
  ['شمارهٔ 09123456789 است', 'rtl', 'شمارهٔ 09123456789 است'],
  ['مهلت تا 2026-01-02 است', 'rtl', 'مهلت تا →2026-01-02 است'],
  ['برای 10-12 نفر', 'rtl', 'برای 10-12 نفر'],
  ['نمره‌ها 15 20 18 است', 'rtl', 'نمره‌ها 15 20 18 است'],
  ['-2.5%', 'rtl', '<ltr -2.5%>'],
  ['Hello.\nسلام.', 'rtl', '<ltr Hello.>\nسلام.'],
] as const)('"%s" keeps its direction in a line that runs %s', (text, direction, isolated) => {
  expect(shown(isolate(text, direction))).toBe(isolated);
});

test.each([
  ['Network error.', 'rtl', 'ltr'],
  ['NFC را نزدیک کنید', 'rtl', 'rtl'],
  [isolate('حسین', 'ltr') + ' · 3', 'ltr', 'ltr'],
  [isolate('کارتریج HP چاپگر', 'ltr'), 'ltr', 'rtl'],
  ['علی رضایی (مدیر)', 'ltr', 'rtl'],
  ['«۱۲» · ۳', 'rtl', 'rtl'],
] as const)('"%s" alone on a screen that reads %s runs %s', (text, side, direction) => {
  expect(directionOf(text, side)).toBe(direction);
});
