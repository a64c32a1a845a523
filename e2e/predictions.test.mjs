import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, SARA, until } from './app.mjs';

const SMALL = { width: 360, height: 640 };
const PREDICT = '/predictions/api/v1/fixtures/.*/predict$';
const SIDE_BETS = '/predictions/api/v1/competitions/cup/side-bets';

async function openCup(language, prepare) {
  const page = await openSignedIn(SARA, { language, viewport: SMALL, prepare });
  const [tile, active, cup] =
    language === 'en'
      ? [/^Sports predictions/, /^Active competitions/, /^جام/]
      : [/^پیش‌بینی ورزشی/, /^مسابقات فعال/, /^جام/];
  await button(page, tile).click();
  await button(page, active).click();
  await button(page, cup).click();
  return page;
}

test('each score is entered and shown below its own team, in whatever script the names are', async () => {
  const page = await openCup('fa', async () => {
    const fixtures = await control('GET', 'state/predictions/fixtures');
    const [home, away] = ['Al Sadd', 'Persepolis'];
    const renamed = fixtures.map((one) => ({ ...one, homeTeam: home, awayTeam: away }));
    await control('PUT', 'state/predictions/fixtures', renamed);
  });
  const middle = async (one) => {
    const { x, width } = await one.boundingBox();
    return x + width / 2;
  };
  await button(page, 'پیش‌بینی').first().click();
  const home = page.getByRole('textbox', { name: 'Al Sadd' });
  const away = page.getByRole('textbox', { name: 'Persepolis' });
  assert.ok((await middle(home)) > (await middle(away)));
  const [homeInTitle, awayInTitle] = await page
    .getByRole('heading', { name: 'vs' })
    .evaluate((title) =>
      // Whole names hold no space that a line could end at.
      ['Sadd', 'Persepolis'].map((name) => {
        const walker = document.createTreeWalker(title, window.NodeFilter.SHOW_TEXT);
        while (!walker.nextNode().data.includes(name));
        const range = document.createRange();
        const start = walker.currentNode.data.indexOf(name);
        range.setStart(walker.currentNode, start);
        range.setEnd(walker.currentNode, start + name.length);
        return range.getBoundingClientRect().x;
      }),
    );
  assert.ok(homeInTitle > awayInTitle);

  await home.fill('3');
  await away.fill('0');
  await button(page, 'ثبت پیش‌بینی').click();
  const saved = page.getByText('3', { exact: true });
  await saved.waitFor();
  const name = page.getByText('Al Sadd', { exact: true }).first();
  assert.ok(Math.abs((await middle(saved)) - (await middle(name))) < 10);
});

test('a match is predicted once, also when its answer is lost, and not after its kickoff', async () => {
  const page = await openCup('fa');
  const predict = button(page, 'پیش‌بینی').first();
  const [home, away] = [page.getByRole('textbox').first(), page.getByRole('textbox').last()];
  const submit = button(page, 'ثبت پیش‌بینی');
  await predict.click();
  await home.fill('۲');
  await away.fill('۱');
  await control('POST', 'answers', { method: 'POST', path: PREDICT, times: 1, drop: 'answer' });
  await submit.dblclick();
  await submit.waitFor({ state: 'hidden' });
  const sent = await requests(PREDICT);
  assert.deepEqual(
    sent.map(({ body }) => body),
    [{ homeScore: 2, awayScore: 1 }],
  );
  assert.equal(await button(page, 'ویرایش پیش‌بینی').count(), 2);

  await button(page, 'پیش‌بینی').first().click();
  await home.fill('1');
  await away.fill('1');
  await button(page, 'قطر').click();
  const fixtures = await control('GET', 'state/predictions/fixtures');
  const begun = fixtures.map((fixture) => ({ ...fixture, kickoffAt: new Date().toISOString() }));
  await control('PUT', 'state/predictions/fixtures', begun);
  await submit.click();
  await page.getByText('این بازی شروع شده است.').waitFor();
  assert.equal(await home.inputValue(), '1');
  assert.deepEqual(page.faults, []);
});

test('the champion is sent without losing the semi-finalists, and no older answer returns', async () => {
  const page = await openCup('en');
  await page.getByRole('tab', { name: 'Side bets' }).click();
  const chip = (team, index) => button(page, team).nth(index);
  for (const team of ['ایران', 'ژاپن', 'قطر', 'عراق']) await chip(team, 1).click();
  await chip('ایران', 0).click();

  const late = { method: 'GET', path: `${SIDE_BETS}$`, times: 1, delayMs: 3000 };
  await control('POST', 'answers', late);
  await device(page, 'pullToRefresh');
  await until(async () => (await requests(`${SIDE_BETS}$`)).length === 2, 'the pull');
  await button(page, 'Submit champion').dblclick();
  await page.getByText('Your prediction has been saved').waitFor();
  await button(page, 'OK').click();
  await until(async () => {
    const asked = await requests(`${SIDE_BETS}$`);
    return asked.length === 3 && asked.every(({ status }) => status === 200);
  }, 'the late answer');
  await page.getByText('Your pick: ایران').waitFor();
  await page.getByText('4 of 4 teams').waitFor();

  await button(page, 'Submit 4 teams').click();
  await button(page, 'OK').click();
  const sent = (await requests(`${SIDE_BETS}/`)).map(({ body }) => body);
  assert.deepEqual(sent, [{ team: 'ایران' }, { teams: ['ایران', 'ژاپن', 'قطر', 'عراق'] }]);

  const bets = await control('GET', 'state/predictions/sideBets');
  const closed = bets.map((one) => ({ ...one, championClosesAt: new Date().toISOString() }));
  await control('PUT', 'state/predictions/sideBets', closed);
  await chip('ژاپن', 0).click();
  await button(page, 'Submit champion').click();
  await page.getByText('It is too late for this bet').waitFor();
  await page.getByText('Closed', { exact: true }).waitFor();
  assert.ok(await page.getByText('Your pick: ایران').isVisible(), 'what came too late is no pick');
  assert.deepEqual(page.faults, []);
});
