// Bundles the app for a browser (dist/web) or for Android (dist/android, compiled by hermesc).
import { execFileSync } from 'node:child_process';
import { createRequire } from 'node:module';
import { cpSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { iconFont } from './iconFont.mjs';
import { ROOT } from './setup.mjs';
import { splitSerializer } from './splitBundle.mjs';

const require = createRequire(import.meta.url);
const SOUNDS = 'assets/sounds/tableSoccer';

async function bundle(platform, entry, out, { minify = false, serializer } = {}) {
  // Metro's workers inherit these; started through `node -e`, each would bundle anew, without end.
  process.execArgv = [];
  const Metro = require('metro');
  const loaded = await Metro.loadConfig({ cwd: ROOT });
  const config = {
    ...loaded,
    reporter: { update() {} },
    serializer: { ...loaded.serializer, customSerializer: serializer },
  };
  mkdirSync(path.dirname(out), { recursive: true });
  await Metro.runBuild(config, { entry, platform, dev: false, minify, out });
}

export async function bundleWeb({ minify = true } = {}) {
  const dist = path.join(ROOT, 'dist/web');
  await bundle('web', 'index.web.ts', path.join(dist, 'app.js'), {
    minify,
    serializer: splitSerializer(path.join(dist, 'later.js')),
  });
  const files = {
    'fonts/vazirmatn.woff2': 'node_modules/vazirmatn/fonts/webfonts/Vazirmatn[wght].woff2',
    'index.html': 'web/index.html',
    'leaflet/leaflet.css': 'node_modules/leaflet/dist/leaflet.css',
    'leaflet/leaflet.js': 'node_modules/leaflet/dist/leaflet.js',
    'pdfjs/pdf.min.mjs': 'node_modules/pdfjs-dist/build/pdf.min.mjs',
    'pdfjs/pdf.worker.min.mjs': 'node_modules/pdfjs-dist/build/pdf.worker.min.mjs',
    sounds: SOUNDS,
  };
  for (const [to, from] of Object.entries(files))
    cpSync(path.join(ROOT, from), path.join(dist, to), { recursive: true });
  writeFileSync(path.join(dist, 'fonts/ionicons.woff2'), await iconFont());
  return dist;
}

/** The page that shows the kit of src/core to developers: no part of the app, and built on demand. */
export async function bundleGallery(dist = path.join(ROOT, 'dist/web')) {
  await bundle('web', 'gallery.web.ts', path.join(dist, 'gallery.js'));
  const page = readFileSync(path.join(ROOT, 'web/index.html'), 'utf8');
  const gallery = page
    .replace('/app.js', '/gallery.js')
    .replace("frame-src 'none'", "frame-src 'self'");
  writeFileSync(path.join(dist, 'gallery.html'), gallery);
}

/** Metro's Android bundle, compiled the way the phone will load it, and the shell's resources. */
export async function bundleAndroid() {
  const script = path.join(ROOT, 'dist/android/app.js');
  const compiled = path.join(ROOT, 'dist/android/index.android.bundle');
  await bundle('android', 'index.ts', script);
  cpSync(path.join(ROOT, SOUNDS), path.join(ROOT, 'dist/android/res/raw'), { recursive: true });
  const systems = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc' };
  const compiler = path.join(
    ROOT,
    'node_modules/hermes-compiler/hermesc',
    systems[process.platform] ?? 'win64-bin/hermesc.exe',
  );
  execFileSync(compiler, ['-emit-binary', '-O', '-w', '-out', compiled, script]);
  return compiled;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const [platform] = process.argv.slice(2);
  const build = { android: bundleAndroid, gallery: bundleGallery }[platform] ?? bundleWeb;
  console.log((await build()) ?? '');
  process.exit(0);
}
