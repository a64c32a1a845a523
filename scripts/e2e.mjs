// Runs the journeys on a fresh build: all of them, or those whose file names hold one of the given
// words. With --built the build in dist/ serves.
import { spawn } from 'node:child_process';
import { readdirSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { ROOT, findChromium, installPackages } from './setup.mjs';

installPackages();
const words = process.argv.slice(2).filter((word) => word !== '--built');
if (!process.argv.includes('--built')) {
  const { bundleGallery, bundleWeb } = await import('./bundle.mjs');
  await bundleWeb();
  await bundleGallery();
}
const files = readdirSync(path.join(ROOT, 'e2e'))
  .filter((name) => name.endsWith('.test.mjs'))
  .filter((name) => !words.length || words.some((word) => name.includes(word)))
  .map((name) => path.join('e2e', name));
if (!files.length) throw new Error(`No journey is named like ${words.join(' or ')}`);

/** One file keeps a little more than one core busy. */
const AT_ONCE = Math.min(6, Math.ceil(availableParallelism() * 0.7));
/** Only for what never ends: a slow machine must not reach it. */
const PATIENCE_MS = 600_000;
const env = { ...process.env, VELM_CHROMIUM: findChromium() };

/** A file's journeys in a process of their own. The last one that its output names was under way. */
function walk(file) {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, ['--test-reporter=tap', file], {
      cwd: ROOT,
      env,
    });
    let output = '';
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    const end = setTimeout(() => {
      output += `Ended after ${PATIENCE_MS / 60_000} minutes\n`;
      child.kill('SIGKILL');
    }, PATIENCE_MS);
    child.on('close', (code) => {
      clearTimeout(end);
      resolve({ file, passed: code === 0, output });
    });
  });
}

const waiting = [...files];
const walked = [];
const next = async () => {
  for (let file = waiting.shift(); file; file = waiting.shift()) walked.push(await walk(file));
};
await Promise.all(Array.from({ length: AT_ONCE }, next));

const counted = (output, word) =>
  Number(new RegExp(`^# ${word} (\\d+)$`, 'm').exec(output)?.[1] ?? 0);
const failed = walked.filter(({ passed }) => !passed);
for (const { file, output } of failed) console.log(`${file}\n${output}`);
const sum = (word) => walked.reduce((total, { output }) => total + counted(output, word), 0);
// A file that never ended has counted nothing.
console.log(`# pass ${sum('pass')}\n# fail ${Math.max(sum('fail'), failed.length)}`);
process.exit(failed.length ? 1 : 0);
