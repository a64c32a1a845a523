// Everything that has to hold before a change lands: types, lint, unit tests, both bundles, and the
// journeys in Chromium and on a played Android phone. The quick steps run side by side; each prints
// what it said when it failed.
import { spawn } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { ROOT, findChromium, installPackages } from './setup.mjs';

installPackages();
process.env.VELM_CHROMIUM = findChromium();

const bin = (name) => path.join('node_modules/.bin', name);
const failed = [];

function run(label, command, args) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(command, args, { cwd: ROOT });
    let output = '';
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('close', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(0);
      console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${label} (${seconds} s)`);
      if (code !== 0) {
        failed.push(label);
        console.log(output);
      }
      resolve(output);
    });
  });
}

const unitReport = 'dist/unit-report.json';
const bundle = (label, name) => run(label, 'node', ['scripts/bundle.mjs', name]);
const bundles = bundle('bundle for the browser', 'web')
  .then(() => bundle('bundle of the gallery', 'gallery'))
  .then(() => bundle('bundle for Android', 'android'));
const checks = Promise.all([
  run('types of the phone build', bin('tsc'), ['--noEmit'])
    .then(() =>
      run('types of the browser build', bin('tsc'), ['--noEmit', '-p', 'tsconfig.web.json']),
    )
    .then(() =>
      run('types of the stand-in gateway and phone', bin('tsc'), ['--noEmit', '-p', 'standin']),
    ),
  run('lint', bin('eslint'), ['.']),
  run('formatting', bin('prettier'), ['--check', '--log-level', 'warn', '.']),
]);
await bundles;
await run('unit tests', bin('jest'), ['--json', `--outputFile=${unitReport}`]);
await checks;
const standin = await run('stand-in gateway', 'node', ['--test', 'standin/contract-test.mjs']);
const onPhone = readdirSync(path.join(ROOT, 'phone'))
  .filter((name) => name.endsWith('.test.mjs'))
  .map((name) => path.join('phone', name));
/** What needs a bundle says nothing when there is none. */
const runOn = (bundle, ...step) => (failed.includes(bundle) ? '' : run(...step));
const [journeys, phone] = await Promise.all([
  runOn('bundle for the browser', 'journeys in Chromium', 'node', ['scripts/e2e.mjs', '--built']),
  runOn('bundle for Android', 'journeys on a played phone', 'node', ['--test', ...onPhone]),
]);

const unit = JSON.parse(readFileSync(path.join(ROOT, unitReport), 'utf8'));
/** What the runner counted. */
const count = (output, word) =>
  Number([...output.matchAll(new RegExp(`^. ${word} (\\d+)$`, 'gm'))].at(-1)?.[1] ?? 0);
const sum = (word) =>
  [standin, journeys, phone].reduce((total, output) => total + count(output, word), 0);
if (failed.length) console.log(`\nFailed: ${failed.join(', ')}`);
console.log(
  `${unit.numPassedTests + sum('pass')} passed, ${unit.numFailedTests + sum('fail')} failed`,
);
process.exit(failed.length ? 1 : 0);
