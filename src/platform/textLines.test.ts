import type * as TextLines from './textLines';

// The browser needs none of this, so its own twin stands in the way of the plain import.
const { directLines } = jest.requireActual<typeof TextLines>('./textLines.ts');

test.each([
  ['NFC را نزدیک کنید\n12 متر', ['\u200FNFC را نزدیک کنید\n\u200F12 متر']],
  [
    ['QR', ' و ', 5],
    ['\u200F', 'QR', ' و ', 5],
  ],
  ['', []],
  [null, []],
])('every line of %j begins at the right', (content, drawn) => {
  expect(
    [directLines(content, 'rtl')].flat().filter((part) => part != null && part !== ''),
  ).toEqual(drawn);
});
