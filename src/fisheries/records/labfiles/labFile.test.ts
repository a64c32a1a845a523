import { guessMime, joinLabPath, kindOf, listedIn, parentOf, sizeText } from './labFile';

test('paths never begin or end with a slash', () => {
  expect([
    joinLabPath('/a/b/', '/c/'),
    joinLabPath('', 'x'),
    joinLabPath('a', ''),
    parentOf('a/b/c'),
    parentOf('a'),
  ]).toEqual(['a/b/c', 'x', 'a', 'a/b', '']);
  expect(
    listedIn('a/b', [
      { type: 'file', name: 'x' },
      { type: 'file', name: '', path: 'y' },
    ]),
  ).toEqual([
    { type: 'file', name: 'x', path: 'a/b/x' },
    { type: 'file', name: 'file', path: 'y' },
  ]);
});

test.each([
  ['scan.JPG', '', 'image', 'image/jpeg'],
  ['data.bin', 'image/png', 'image', 'image/png'],
  ['a.pdf', 'image/png', 'image', 'image/png'],
  ['a.pdf', 'application/octet-stream', 'pdf', 'application/pdf'],
  ['a.pdf', 'text/plain', 'pdf', 'text/plain'],
  ['sheet.csv', '', 'excel', 'application/octet-stream'],
  ['deck.ppt', '', 'slides', 'application/octet-stream'],
  ['notes.constructor', '', 'other', 'application/octet-stream'],
  ['a.pdf', 'Application/vnd.android.package-archive; v=1', 'pdf', 'application/pdf'],
  ['a.apk', 'application/*', 'other', 'application/octet-stream'],
  ['photo', 'image/*', 'image', 'image/*'],
])('%s of type "%s" is %s, %s', (name, type, kind, mime) => {
  expect([kindOf(name, type), guessMime(name, type)]).toEqual([kind, mime]);
});

test('sizes are short', () => {
  expect(
    [undefined, 0, 1023, 1024, 1024 ** 2, 1.5 * 1024 ** 2].map((size) => sizeText(size)),
  ).toEqual(['', '', '1023 B', '1.0 KB', '1.0 MB', '1.5 MB']);
});
