// What every journey starts from: the browser build, a stand-in gateway of its own, and Chromium.
import { after, before } from 'node:test';
import {
  mkdtempSync,
  readFileSync,
  readdirSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { chromium } from 'playwright-core';
import { createClient } from '../standin/client.mjs';
import { createStandin } from '../standin/server.mjs';
import { findChromium, ROOT } from '../scripts/setup.mjs';

export const SARA = '09120000011';
export const AMIR = '09120000012';

const BUILD = path.join(ROOT, 'dist/web');
/** Enough on a machine that has other work as well. */
const PATIENCE_MS = 40_000;

const running = { phones: [], modules: '' };

before(async () => {
  const webRoot = mkdtempSync(path.join(tmpdir(), 'velm-web-'));
  running.webRoot = webRoot;
  for (const name of readdirSync(BUILD))
    symlinkSync(path.join(BUILD, name), path.join(webRoot, name));
  running.standin = await createStandin({ port: 0, webRoot, print: () => {} });
  running.browser = await chromium.launch({
    // A browser that hangs must not keep a journey alive that has run out of time.
    handleSIGTERM: false,
    executablePath: findChromium(),
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      // Lets two phones talk on a machine without a network.
      '--allow-loopback-in-peer-connection',
      // A frame in a process of its own never confirms a tap that comes while its page is replaced.
      '--disable-site-isolation-trials',
    ],
  });
});
after(async () => {
  await running.browser?.close();
  await running.standin?.close();
  rmSync(running.webRoot, { recursive: true });
});

const { control, openSession } = createClient(() => running.standin.url);
export { control };

/** Opens the app as on a new phone, with the gateway in its first state. */
export async function openApp(options) {
  await resetGateway();
  return openPhone(options);
}

async function resetGateway() {
  // The former phones would go on asking with the tokens of a gateway that forgot them.
  await Promise.all(running.phones.splice(0).map((phone) => phone.close()));
  await control('POST', 'reset');
}

/**
 * Opens the app on one more phone. `language` is the one that the phone remembers, `timeZone` where
 * it is, `clock` the time that it starts at (the gateway keeps its own), and `modules` names those
 * that this build hides and the journey wants to see: all phones do that load the page from then on.
 */
export async function openPhone({
  language = 'fa',
  viewport = { width: 1280, height: 900 },
  timeZone = 'Asia/Tehran',
  clock,
  modules = [],
} = {}) {
  const context = await running.browser.newContext({ viewport, timezoneId: timeZone });
  running.phones.push(context);
  if (clock) await context.clock.install({ time: clock });
  showModules(modules);
  context.setDefaultTimeout(PATIENCE_MS);
  const page = await context.newPage();
  page.faults = [];
  page.on('pageerror', (error) => page.faults.push(String(error)));
  await page.addInitScript((chosen) => {
    // Frames inside the app have no storage.
    if (window !== window.top) return;
    if (!localStorage.getItem('@velm_language')) localStorage.setItem('@velm_language', chosen);
  }, language);
  await page.goto(running.standin.url);
  return page;
}

/**
 * Serves the build with these modules' channel changed. It isn't changed on the way to the browser:
 * a page that loads anew while the browser holds a request back for that waits for ever.
 */
function showModules(modules) {
  if (running.modules === modules.join()) return;
  running.modules = modules.join();
  const names = ['app.js', 'later.js'];
  const scripts = names.map((name) => readFileSync(path.join(BUILD, name), 'utf8'));
  for (const module of modules) {
    const hidden = new RegExp(`\\b${module}: ?(['"])desktop\\1`, 'g');
    const places = scripts.join('\n').match(hidden)?.length ?? 0;
    if (places !== 1)
      throw new Error(`The build hides "${module}" in ${places} places, not in one`);
    for (const index in scripts)
      scripts[index] = scripts[index].replace(hidden, `${module}:"both"`);
  }
  for (const [index, name] of names.entries()) {
    const served = path.join(running.webRoot, name);
    rmSync(served);
    writeFileSync(served, scripts[index]);
  }
}

/** Calls `window.velmDevice`. */
export const device = (page, call, ...args) =>
  page.evaluate(([name, values]) => window.velmDevice[name](...values), [call, args]);

/** A button by its whole name, or by a pattern. */
export const button = (page, name) => page.getByRole('button', { name, exact: true });

/**
 * Opens the app on the home screen of an employee who has signed in and shown the face before.
 * `prepare` changes what the gateway holds beforehand; the other options are those of a phone.
 */
export async function openSignedIn(person = SARA, { prepare, ...options } = {}) {
  await resetGateway();
  await prepare?.();
  return openSignedInPhone(person, options);
}

/** The same on one more phone. */
export async function openSignedInPhone(person = SARA, options = {}) {
  const page = await openPhone(options);
  await seedSession(page, person);
  await page.reload();
  await home(page);
  return page;
}

/** Leaves on the phone and with the gateway what a sign-in and a face check leave there. */
async function seedSession(page, phone) {
  const { secrets, store } = await openSession(phone);
  await device(page, 'grantAll');
  for (const [name, value] of Object.entries(secrets)) await device(page, 'setSecret', name, value);
  await page.evaluate((kept) => {
    for (const [name, value] of Object.entries(kept)) localStorage.setItem(name, value);
  }, store);
}

/** Signs in with the code of the SMS, up to the check of the face. */
export async function enterCode(page, phone) {
  await device(page, 'grantAll');
  await page.getByRole('textbox').first().fill(phone);
  await button(page, /^(Send code|دریافت کد)$/).click();
  const { code } = await until(() => control('GET', `otp?phone=${phone}`).catch(() => null));
  await page.getByRole('textbox').nth(1).fill(code);
  await button(page, /^(Login|ورود)$/).click();
}

/** Signs in and unlocks the app, up to the home screen. */
export async function signIn(page, phone = SARA) {
  await enterCode(page, phone);
  await verifyFace(page);
}

/** Passes the face check, up to the home screen. */
export async function verifyFace(page) {
  await showFace(page);
  await home(page);
}

/** Passes the face check; what follows may still be loading. */
export async function showFace(page) {
  // The phone knows already how its camera turns photos, and doesn't ask.
  await page.evaluate(() => localStorage.setItem('@velm/faceCaptureVariantId', '1'));
  const verify = button(page, /^(Verify face|تأیید چهره)$/);
  await verify.waitFor();
  // The camera starts a moment after the screen, and a press before that only says so.
  await until(async () => {
    await verify.click({ timeout: 1000 }).catch(() => {});
    return verify.isHidden();
  }, 'the end of the face check');
}

const home = (page) => button(page, /^(Settings|تنظیمات)$/).waitFor();

/** Requests that the gateway got, oldest first: all, or those of one method. */
export async function requests(pattern, method) {
  const log = await control('GET', `requests?path=${encodeURIComponent(pattern)}`);
  return method ? log.filter((request) => request.method === method) : log;
}

/** Presses a notification as soon as the shade shows it. */
export async function openNotification(page, title) {
  const find = async () =>
    (await device(page, 'notifications')).find((shown) => shown.title === title);
  await device(page, 'pressNotification', (await until(find, `"${title}"`)).id);
}

/** Sends an employee a notification of the given route and presses it in the shade. */
export async function pressNews(page, userId, route, data = {}) {
  const title = `News of ${route}`;
  const item = { type: 'system', title, data: { route, ...data } };
  await control('POST', 'notify', { userId, item });
  await openNotification(page, title);
}

/** Waits until the test holds; journeys never wait for a fixed time. */
export async function until(test, what = 'the expected state', timeoutMs = PATIENCE_MS) {
  const end = Date.now() + timeoutMs;
  for (;;) {
    const result = await test();
    if (result) return result;
    if (Date.now() > end) throw new Error(`Waited in vain for ${what}`);
    await new Promise((resolve) => setTimeout(resolve, 100));
  }
}
