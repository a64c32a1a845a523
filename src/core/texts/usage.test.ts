import { readdirSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import ts from 'typescript';
import { allTexts } from './catalogue';

const SOURCE = join(__dirname, '../..');
const catalogue = allTexts();

function isTranslate(callee: ts.Expression): boolean {
  if (ts.isIdentifier(callee)) return callee.text === 't';
  return (
    ts.isPropertyAccessExpression(callee) &&
    callee.name.text === 't' &&
    ts.isIdentifier(callee.expression) &&
    callee.expression.text === 'i18n'
  );
}

/** The keys a call may read, as far as they stand in the code. */
function literalKeys(key: ts.Expression | undefined): string[] {
  if (!key) return [];
  if (ts.isStringLiteralLike(key)) return [key.text];
  if (ts.isParenthesizedExpression(key)) return literalKeys(key.expression);
  if (ts.isConditionalExpression(key)) {
    return [...literalKeys(key.whenTrue), ...literalKeys(key.whenFalse)];
  }
  return [];
}

/** The names of the values passed, or undefined where only running the code would tell. */
function passedNames(values: ts.Expression | undefined): string[] | undefined {
  if (!values) return [];
  if (!ts.isObjectLiteralExpression(values)) return undefined;
  const names: string[] = [];
  for (const property of values.properties) {
    if (!property.name || ts.isComputedPropertyName(property.name)) return undefined;
    names.push(property.name.text);
  }
  return names;
}

function faultsIn(fileName: string, code: string): string[] {
  const file = ts.createSourceFile(fileName, code, ts.ScriptTarget.Latest, false);
  const faults: string[] = [];

  function visit(node: ts.Node, insideFunction: boolean) {
    if (ts.isCallExpression(node) && isTranslate(node.expression)) {
      const line = file.getLineAndCharacterOfPosition(node.getStart(file)).line + 1;
      const keys = literalKeys(node.arguments[0]);
      if (!insideFunction) {
        faults.push(`${fileName}:${line} ${keys[0] ?? 't'} is read once, in the first language`);
      }
      const passed = passedNames(node.arguments[1]);
      for (const key of passed ? keys : []) {
        const markers = catalogue[key]?.[0].match(/(?<=\{\{)\w+(?=\}\})/g) ?? [];
        const missing = markers.filter((name) => !passed?.includes(name));
        if (missing.length) faults.push(`${fileName}:${line} ${key} lacks ${missing.join(', ')}`);
      }
    }
    const inside = insideFunction || ts.isFunctionLike(node);
    ts.forEachChild(node, (child) => visit(child, inside));
  }

  visit(file, false);
  return faults;
}

test('every call passes the values its text names, and none runs at module level', () => {
  const files = readdirSync(SOURCE, { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.tsx?$/.test(name) && !/\.(test|d)\.tsx?$/.test(name))
    .map((name) => join(SOURCE, name));
  const faults = files.flatMap((name) =>
    faultsIn(relative(SOURCE, name), readFileSync(name, 'utf8')),
  );
  expect(faults).toEqual([]);
});

test('the check sees missing values and module-level reads', () => {
  const code = `
    const frozen = i18n.t('common.retry');
    const row = () => t('settings.version');
    const both = () => t(ota ? 'settings.changelogOtaVersion' : 'common.ok', { current });
    const fine = () => t('settings.version', { version }) + t('settings.version', { ...values });
  `;
  expect(faultsIn('row.ts', code)).toEqual([
    'row.ts:2 common.retry is read once, in the first language',
    'row.ts:3 settings.version lacks version',
    'row.ts:4 settings.changelogOtaVersion lacks version',
  ]);
});
