/*
 * Guards against texts that are read while a module loads, since those would not follow a later
 * change of language. It parses the app's sources with the TypeScript compiler, walks each syntax
 * tree without entering functions, and reports the translate calls it meets as file and line. The
 * test expects an empty list for the real sources, then runs the same search on a small sample to
 * prove that it does find such a call.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import ts from 'typescript';

/**
 * Two levels up from src/core/texts is src, so the search covers the features and screens as well
 * as the core.
 */
const SOURCE = join(__dirname, '../..');

/**
 * Goes by the written name alone, as no types are resolved: t(...) and i18n.t(...) count, while a
 * call such as props.t(...) does not.
 */
function isTranslate(callee: ts.Expression): boolean {
  if (ts.isIdentifier(callee)) return callee.text === 't';
  return (
    ts.isPropertyAccessExpression(callee) &&
    callee.name.text === 't' &&
    ts.isIdentifier(callee.expression) &&
    callee.expression.text === 'i18n'
  );
}

/** Texts read while a module loads stay in the first language. */
function earlyReads(fileName: string, code: string): string[] {
  // The last argument leaves out parent links. The walk only goes downwards, but getStart below
  // must then be handed the file, because a node cannot find it by itself.
  const file = ts.createSourceFile(fileName, code, ts.ScriptTarget.Latest, false);
  const found: string[] = [];

  function visit(node: ts.Node) {
    // A function's body runs when it is called, not when the module loads, so the walk stops here.
    // Components, arrow functions and methods are all skipped this way.
    if (ts.isFunctionLike(node)) return;
    if (ts.isCallExpression(node) && isTranslate(node.expression)) {
      // Positions count lines from 0, so 1 is added to match what an editor shows. getStart skips
      // the comments and blanks before the call, which would otherwise give too early a line.
      found.push(`${fileName}:${file.getLineAndCharacterOfPosition(node.getStart(file)).line + 1}`);
    }
    // Runs for matched calls too, so a translate call inside another one's arguments is also
    // found.
    ts.forEachChild(node, visit);
  }

  visit(file);
  return found;
}

test('no text is read while its module loads', () => {
  // The names come back relative to SOURCE, including subfolders, and are joined to it for
  // reading. Tests are left out, and so are .d.ts files, which hold no running code.
  const files = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.tsx?$/.test(name) && !/\.(test|d)\.tsx?$/.test(name))
    .map((name) => join(SOURCE, name));
  // Comparing with an empty list, rather than checking a count, makes a failure print the file and
  // line of every early read.
  expect(
    files.flatMap((name) => earlyReads(relative(SOURCE, name), readFileSync(name, 'utf8'))),
  ).toEqual([]);
  expect(earlyReads('row.ts', "const a = i18n.t('common.ok');\nconst b = () => t('x');")).toEqual([
    'row.ts:1',
  ]);
});
