// The icon font of the browser build: only the icons that the app's code names, which is all that
// the type of an icon's name lets it show.
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import subsetFont from 'subset-font';
import { ROOT } from './setup.mjs';

const FONT = path.join(ROOT, 'node_modules/@react-native-vector-icons/ionicons');
/** A name that is put together can't be found: then all icons stay. */
const COMPOSED = /(\}|['"`])-(outline|sharp)\b/;

export function iconFont() {
  const glyphs = JSON.parse(readFileSync(path.join(FONT, 'glyphmaps/Ionicons.json'), 'utf8'));
  const code = readdirSync(path.join(ROOT, 'src'), { recursive: true })
    .filter((name) => /\.tsx?$/.test(name))
    .map((name) => readFileSync(path.join(ROOT, 'src', name), 'utf8'))
    .join('\n');
  const quoted = new Set(Array.from(code.matchAll(/(['"`])([\w-]+)\1/g), ([, , text]) => text));
  const names = Object.keys(glyphs).filter((name) => COMPOSED.test(code) || quoted.has(name));
  const text = names.map((name) => String.fromCodePoint(glyphs[name])).join('');
  const font = readFileSync(path.join(FONT, 'fonts/Ionicons.ttf'));
  return subsetFont(font, text, { targetFormat: 'woff2' });
}
