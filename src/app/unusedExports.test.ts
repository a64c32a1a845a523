/*
 * Reads the source as plain text and fails if an exported value is named nowhere but in its
 * declaration, or if the list of exceptions no longer fits. It counts every word of the code and
 * takes one off for each declaration; what is left at zero is unused.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

const ROOT = join(__dirname, '../..');

/** The rules of the fisheries' records are given as a whole. */
const GIVEN_FOLDER = join('src', 'fisheries', 'domain');
/** Given too, though no screen calls them yet. What is new doesn't belong here: it is used or goes. */
const GIVEN = [
  'F_ACCENT_BORDER',
  'PIECES_PER_TEAM',
  'SHOW_PROCESSING_IN_APP',
  'cancelNfcTagProgram',
  'clearDebugLogs',
  'enqueueOfflinePunch',
  'getDebugLogs',
  'getLastUnreadCount',
  'getOemFaceCaptureVariantSpec',
  'getTableSoccerSocket',
  'isBatterySetupDone',
  'isFirstPollDone',
  'isJalaliLeap',
  'loadFromNative',
  'maskSheba',
  'openSystemWifiSettings',
  'pickAiShot',
  'setBaseUrl',
  'setFirstPollDone',
  'shouldMirrorPreviewCrop',
  'stopOfflinePunchSync',
  'useAppEvent',
  'validateCropCoordinates',
  'validateImageDimensions',
];
/**
 * Test files are not read, so exports that only tests use turn up as unused and are listed here.
 */
const FOR_TESTS = ['allTexts', 'scriptHttp'];

const CODE = /^(?!.*(\.test\.|\.d\.ts|jestSetup|Fixture\.ts)).*\.tsx?$/;
/**
 * A line comment must follow white space or open the text, so the slashes inside a web address are
 * not taken for one.
 */
const COMMENTS = /\/\*[\s\S]*?\*\/|(?<=^|\s)\/\/.*/g;
/**
 * Sees only exports declared at the start of a line; types, defaults and export lists are not
 * matched.
 */
const DECLARATION = /^export (?:async )?(?:const|function|class|let) (\w+)/gm;

/** Exported values whose names stand nowhere but where they are declared. */
function unusedIn(files: Record<string, string>): string[] {
  const counts = new Map<string, number>();
  const count = (name: string, by: number) => counts.set(name, (counts.get(name) ?? 0) + by);
  const declared = Object.entries(files).flatMap(([file, text]) => {
    const code = text.replace(COMMENTS, '');
    for (const [word] of code.matchAll(/\w+/g)) count(word, 1);
    return [...code.matchAll(DECLARATION)].map(([, name = '']) => ({ file, name }));
  });
  // Done after all files are counted, since a use may stand in any of them. An import counts as a
  // use.
  for (const { name } of declared) count(name, -1);
  return declared
    .filter(({ file, name }) => !counts.get(name) && !file.startsWith(GIVEN_FOLDER))
    .map(({ name }) => name);
}

test('the app uses what its modules export', () => {
  const modules = readdirSync(join(ROOT, 'src'), { recursive: true, encoding: 'utf8' });
  const names = [...modules.map((name) => join('src', name)), ...readdirSync(ROOT)];
  const files = names
    .filter((name) => CODE.test(name))
    .map((name) => [name, readFileSync(join(ROOT, name), 'utf8')]);
  // The lists must match exactly: a listed name that comes into use fails the test as well, until
  // it is removed.
  expect(unusedIn(Object.fromEntries(files)).sort()).toEqual([...GIVEN, ...FOR_TESTS].sort());
  // The comment is stripped, so a is counted once and falls to zero; b is counted twice and keeps
  // one.
  const sample = { 'a.ts': 'export const a = 1; // a', 'b.ts': 'export const b = 2; use(b);' };
  expect(unusedIn(sample)).toEqual(['a']);
});
