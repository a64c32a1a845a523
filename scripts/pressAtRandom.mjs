// Several people press and type at random while the gateway now and then answers oddly, late or not
// at all: `node scripts/pressAtRandom.mjs [MINUTES] [SEED]`. Tells what threw, ended on the error
// screen or showed a value that is none, each with the way there, and fails if anything did. The
// seed repeats the presses and the odd answers, though not how fast the machine is.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, device, openSignedInPhone } from '../e2e/app.mjs';
import { describePeople } from '../standin/organisation.mjs';
import { bundleWeb } from './bundle.mjs';

const [minutes, seed] = process.argv.slice(2).filter((word) => word !== '--built');
const MINUTES = Number(minutes ?? 5);
const SEED = Number(seed ?? Math.floor(Math.random() * 1e6));
const PHONES = 4;
/** Then somebody else takes the phone. */
const PRESSES = 100;
const MODULES = ['projects', 'pettyCash', 'budget', 'dataAssistant', 'processing'];

const ODD_DATA = ['null', '{}', '[]', '[null]', '[{}]', '{"_id":"x"}', '[{"_id":"x"}]'];
const ODD_BODIES = ['null', '{}', '[null]', '[{}]', '{"data":'].concat(
  ODD_DATA.map((data) => `{"data":${data}}`),
);
const TYPED = ['۱۲٫۵', '5.000.000', '0', '-3', '۱۴۰۵/۱۰۱', 'علی', 'a b', '()[*', '🙂', '1e9', ''];

// Names of functions tell where something was thrown.
if (!process.argv.includes('--built')) await bundleWeb({ minify: false });

/** The same row of numbers from 0 to 1 for the same seed. */
function dice(seed) {
  let state = seed >>> 0;
  const roll = () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return { roll, pick: (choices) => choices[Math.floor(roll() * choices.length)] };
}

/** Every request's fate hangs on its address and on how often that was asked for. */
async function answerOddly(page, seed) {
  const asked = new Map();
  await page
    .context()
    .route(/\/gtw\/(?!authentication|notifications\/api\/v1\/wait)/, async (route) => {
      const { pathname } = new URL(route.request().url());
      const turn = (asked.get(pathname) ?? 0) + 1;
      asked.set(pathname, turn);
      const letters = [...`${pathname} ${turn}`].map((letter) => letter.charCodeAt(0));
      const { roll, pick } = dice(letters.reduce((sum, code) => Math.imul(sum, 31) + code, seed));
      const fate = roll();
      if (fate < 0.7) return route.continue();
      if (fate < 0.9)
        return route.fulfill({ contentType: 'application/json', body: pick(ODD_BODIES) });
      if (fate < 0.93) return route.fulfill({ status: 500, body: '' });
      if (fate < 0.95) return route.abort();
      if (fate < 0.97) return route.fetch().then(() => route.abort());
      return setTimeout(() => route.continue().catch(() => {}), 3000);
    });
}

/** What is wrong with what stands on the screen, and what can be pressed there. */
function look() {
  const NO_VALUE = /\b(undefined|NaN|null|Infinity)\b|\[object |Invalid Date/;
  const told = [...document.querySelectorAll('[aria-label], input, textarea')].flatMap(
    (element) => [element.ariaLabel ?? '', element.placeholder ?? '', element.value ?? ''],
  );
  const lines = [...document.body.innerText.split('\n'), ...told];
  const wrong = lines.find(
    (line) => NO_VALUE.test(line) || /^(مشکلی پیش آمد|Something went wrong)$/.test(line),
  );
  const inReach = (element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const [left, top] = [x + width / 2, y + height / 2];
    if (!width || !height || element.ariaDisabled === 'true') return [];
    const onTop = document.elementFromPoint(left, top);
    if (!onTop || !(element.contains(onTop) || onTop.contains(element))) return [];
    const name = element.ariaLabel ?? element.innerText?.slice(0, 40) ?? '';
    return [{ left, top, name, isField: /INPUT|TEXTAREA/.test(element.tagName) }];
  };
  const targets = document.querySelectorAll(
    '[role=button], [role=tab], [role=radio], [role=checkbox], [role=switch], [role=link], button, input, textarea',
  );
  return { wrong, targets: [...targets].flatMap(inReach) };
}

/** What hasn't been pressed yet comes first, or most presses would lead from home and back. */
function pressNext({ pick }, targets, pressed) {
  // One day of a calendar is as good as another.
  const kindOf = ({ name }) => name.replace(/[\d۰-۹]+/g, '0');
  const times = (target) => pressed.get(kindOf(target)) ?? 0;
  const fewest = Math.min(...targets.map(times));
  const target = pick(targets.filter((one) => times(one) === fewest));
  if (target) pressed.set(kindOf(target), times(target) + 1);
  return target;
}

async function pressOnce(page, { roll, pick }, target) {
  const chance = roll();
  if (chance < 0.05 || !target) {
    await device(page, 'back');
    return 'back';
  }
  if (chance < 0.15) {
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, chance < 0.12 ? 500 : -500);
    return 'scroll';
  }
  if (chance < 0.17) {
    await device(page, 'pullToRefresh');
    return 'pull';
  }
  await page.mouse.click(target.left, target.top);
  if (!target.isField) return target.name;
  const text = pick(TYPED);
  await page.keyboard.insertText(text);
  return `${target.name} ← ${text}`;
}

const found = new Map();
let presses = 0;

async function play({ phone, name }, seed, end) {
  const chances = dice(seed);
  const page = await openSignedInPhone(phone, {
    language: chances.pick(['fa', 'en']),
    viewport: { width: 360, height: 640 },
    modules: MODULES,
  });
  const way = [];
  const pressed = new Map();
  const tell = (fault) => {
    const key = fault.split('\n')[0].replace(/[\d۰-۹]+/g, '0');
    if (found.has(key)) return found.get(key).times++;
    found.set(key, { times: 1 });
    console.log(`\n${name}, seed ${seed}: ${fault}\n  after: ${way.slice(-8).join(' › ')}`);
  };
  page.on('pageerror', (error) => tell(error.stack ?? String(error)));
  page.on('console', (message) => {
    if (message.text().startsWith('[ErrorBoundary]')) tell(message.text());
  });
  await answerOddly(page, seed);
  // Or everybody would begin with the first of the home screen's tiles.
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, chances.roll() * 2500);
  for (let press = 0; press < PRESSES && Date.now() < end; press += 1) {
    let seen = await page.evaluate(look);
    // A screen that has just opened takes no press for a moment.
    for (let looks = 0; !seen.targets.length && looks < 5; looks += 1) {
      await page.waitForTimeout(200);
      seen = await page.evaluate(look);
    }
    if (seen.wrong) tell(`On the screen: ${seen.wrong}`);
    presses += 1;
    way.push(await pressOnce(page, chances, pressNext(chances, seen.targets, pressed)));
    await page.waitForTimeout(300);
  }
  await page.context().close();
}

test('nothing throws, and nothing shows a value that is none', async () => {
  console.log(`Seed ${SEED}`);
  await control('POST', 'reset');
  const people = describePeople().filter(
    ({ phone }) => !['09120000012', '09120000013'].includes(phone),
  );
  const end = Date.now() + MINUTES * 60_000;
  let next = SEED;
  const takeTurns = async () => {
    while (Date.now() < end) {
      const seed = next++;
      // A phone that signed out or was left hanging ends its turn.
      await play(dice(seed).pick(people), seed, end).catch((error) =>
        console.log(`Turn ${seed} ended: ${error}`),
      );
    }
  };
  await Promise.all(Array.from({ length: PHONES }, takeTurns));
  console.log(`${presses} presses`);
  assert.equal(found.size, 0, `${found.size} faults`);
});
