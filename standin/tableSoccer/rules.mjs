import { readFileSync } from 'node:fs';
import { compileFunction } from 'node:vm';
import ts from 'typescript';

const FOLDER = new URL('../../src/games/soccer/rules/', import.meta.url);
const loaded = new Map();

/** The app's own rules, so that a match runs here as it would on a phone. Node can't read TypeScript. */
function load(name) {
  if (!loaded.has(name)) {
    const file = new URL(`${name}.ts`, FOLDER);
    const { outputText } = ts.transpileModule(readFileSync(file, 'utf8'), {
      compilerOptions: { module: ts.ModuleKind.CommonJS, target: ts.ScriptTarget.ES2022 },
    });
    const exports = {};
    loaded.set(name, exports);
    const run = compileFunction(outputText, ['exports', 'require'], { filename: file.pathname });
    run(exports, (path) => load(path.replace('./', '')));
  }
  return loaded.get(name);
}

/** @type {typeof import('../../src/games/soccer/rules/geometry')} */
export const geometry = load('geometry');
/** @type {typeof import('../../src/games/soccer/rules/engine')} */
export const engine = load('engine');
/** @type {() => typeof import('../../src/games/soccer/rules/computer')} */
export const loadComputer = () => load('computer');
