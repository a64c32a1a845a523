import { buildChangelog } from './changelog';
import { APP_RELEASE_NOTES } from './releaseNotes';

test('every version says the same number of things in both languages', () => {
  const uneven = Object.entries(APP_RELEASE_NOTES).filter(
    ([, { fa, en }]) => fa.length === 0 || fa.length !== en.length,
  );
  expect(uneven).toEqual([]);
});

test('quick updates stand above the app versions, the newest of each on top', () => {
  const published = [
    { jsVersion: 9, releaseNotesEn: ['nine'] },
    { jsVersion: '10', releaseNotesEn: ['ten'] },
  ];
  const notes = Object.fromEntries(
    ['1.2.99', '1.3.0', '1.3.10', '1.3.9'].map((version) => [version, { fa: ['الف'], en: ['a'] }]),
  );
  expect(buildChangelog(published, notes, 'en').map(({ key }) => key)).toEqual([
    'ota-10',
    'ota-9',
    'apk-1.3.10',
    'apk-1.3.9',
    'apk-1.3.0',
    'apk-1.2.99',
  ]);
});

test('notes in the other language fill in, and entries that say nothing are left out', () => {
  const published = [
    { jsVersion: 4, releaseNotesFa: ['', 'چهار'], releaseNotesEn: ['four'] },
    { jsVersion: 3, releaseNotesFa: [], releaseNotesEn: ['three'] },
    { jsVersion: 2, releaseNotesFa: [''], releaseNotesEn: 'no list' },
    { jsVersion: 0, releaseNotesFa: ['صفر'] },
    { releaseNotesFa: ['بی‌شماره'] },
  ];
  expect(buildChangelog(published, {}, 'fa').map(({ items }) => items)).toEqual([
    ['چهار'],
    ['three'],
  ]);
});
