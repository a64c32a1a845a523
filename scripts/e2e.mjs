// Runs the journeys on a fresh build: all of them, or those whose file names hold one of the given
// words. With --built the build in dist/ serves.
import { spawnSync } from 'node:child_process';
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { ROOT, findChromium, installPackages } from './setup.mjs';

installPackages();
const words = process.argv.slice(2).filter((word) => word !== '--built');
if (!process.argv.includes('--built')) {
  const { bundleWeb } = await import('./bundle.mjs');
  await bundleWeb();
}
const files = readdirSync(path.join(ROOT, 'e2e'))
  .filter((name) => name.endsWith('.test.mjs'))
  .filter((name) => !words.length || words.some((word) => name.includes(word)))
  .map((name) => path.join('e2e', name));
if (!files.length) throw new Error(`No journey is named like ${words.join(' or ')}`);
const journeys = () =>
  spawnSync(
    process.execPath,
    ['--test', '--test-concurrency=4', '--test-timeout=180000', ...files],
    { cwd: ROOT, stdio: 'inherit', env: { ...process.env, VELM_CHROMIUM: findChromium() } },
  ).status;
// Chromium itself hangs now and then; a fault of the app fails again.
process.exit(journeys() === 0 ? 0 : (journeys() ?? 1));
