// What a fresh machine lacks: the packages of the lock file, and a Chromium for the journeys.
import { execFileSync, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = path.dirname(path.dirname(fileURLToPath(import.meta.url)));

/** Installs the packages when the lock file is not the one they were installed from. */
export function installPackages() {
  const lock = readFileSync(path.join(ROOT, 'package-lock.json'));
  const wanted = createHash('sha256').update(lock).digest('hex');
  const stamp = path.join(ROOT, 'node_modules/.installed-from');
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return;
  console.log('Installing packages…');
  execFileSync('npm', ['ci', '--no-audit', '--no-fund'], { cwd: ROOT, stdio: 'inherit' });
  mkdirSync(path.dirname(stamp), { recursive: true });
  writeFileSync(stamp, wanted);
}

// The shell draws no window of its own for each phone, which saves much of the work.
const BROWSERS = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];
const MAC_APPS = ['Chromium', 'Google Chrome'];

/** Chromium from the setting VELM_CHROMIUM, the machine or, as root, Debian's packages. */
export function findChromium() {
  if (process.env.VELM_CHROMIUM) return process.env.VELM_CHROMIUM;
  if (!installed()) install();
  const browser = installed();
  if (!browser) throw new Error('No Chromium found: install one, or set VELM_CHROMIUM to its path');
  return browser;
}

function installed() {
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  return [
    ...BROWSERS.flatMap((name) => folders.map((folder) => path.join(folder, name))),
    ...MAC_APPS.map((name) => `/Applications/${name}.app/Contents/MacOS/${name}`),
  ].find((file) => existsSync(file));
}

function install() {
  if (process.getuid?.() !== 0) return;
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const apt = (...args) =>
    spawnSync('apt-get', ['-qq', ...args], { env, stdio: 'ignore' }).status === 0;
  if (!apt('--version')) return;
  console.log('Installing Chromium…');
  apt('update');
  // Not every release knows the shell.
  if (!apt('install', '-y', 'chromium-headless-shell')) apt('install', '-y', 'chromium');
}
