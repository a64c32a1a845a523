// How long a phone six times slower than this machine takes from the accepted face to home, and how
// many requests it sends from the sign-in on: `node scripts/measureHome.mjs [ROUNDS]`, on the build
// in dist/. Other work on the machine shows in the numbers: compare builds side by side.
import { test } from 'node:test';
import { enterCode, openApp, requests, SARA } from '../e2e/app.mjs';

const ROUNDS = Number(process.argv[2] ?? 9);
const SLOWER = 6;

/** Passes the face check; gives the ms from the gateway's yes to home's first frame. */
function openHome(verify) {
  let acceptedAt;
  const { prototype } = window.XMLHttpRequest;
  const { open } = prototype;
  prototype.open = function (method, address, ...rest) {
    if (String(address).endsWith('/face/verify')) {
      // The app begins its own work with "load", which comes after this.
      this.addEventListener('readystatechange', () => {
        if (this.readyState === 4) acceptedAt = performance.now();
      });
    }
    return open.call(this, method, address, ...rest);
  };
  const isHome = () => document.querySelector('[aria-label^="حضور و غیاب."]');
  verify.click();
  return new Promise((resolve) => {
    const look = () => {
      if (!isHome()) return window.requestAnimationFrame(look);
      return window.requestAnimationFrame(() => resolve(performance.now() - acceptedAt));
    };
    window.requestAnimationFrame(look);
  });
}

async function measure() {
  const page = await openApp();
  await enterCode(page, SARA);
  await page.evaluate(() => localStorage.setItem('@velm/faceCaptureVariantId', '1'));
  const verify = page.getByRole('button', { name: 'تأیید چهره' });
  await verify.waitFor();
  await page.waitForTimeout(1500);
  const phone = await page.context().newCDPSession(page);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  // In one go: looking for the button again and again would keep the page busy meanwhile.
  const ms = await verify.evaluate(openHome);
  await phone.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await page.waitForTimeout(1500);
  return { ms, sent: (await requests('/gtw/')).length };
}

const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

test('from the accepted face to home', async () => {
  const rounds = [];
  for (let round = 0; round < ROUNDS; round += 1) rounds.push(await measure());
  console.log(`${median(rounds.map(({ ms }) => ms)).toFixed(0)} ms to home`);
  console.log(`${median(rounds.map(({ sent }) => sent))} requests`);
});
