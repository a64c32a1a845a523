import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, SARA, until } from './app.mjs';

const SMALL = { width: 360, height: 640 };
const HIDDEN = { modules: ['dataAssistant'], viewport: SMALL };
const AI = 'state/data-assistant';

const ask = async (page, text) => {
  await page.getByRole('textbox').fill(text);
  await button(page, /^(Send|ارسال)$/).dblclick();
};
const posted = async (path) =>
  (await requests(path)).filter(({ method }) => method === 'POST').length;

test('an answer comes word by word, is stopped halfway, and a draft is saved once', async () => {
  const page = await openSignedIn(SARA, HIDDEN);
  await button(page, /^دستیار داده هوشمند/).click();
  await ask(page, 'در پاییز چقدر پرداخت کردیم؟');
  await page.getByText(/^در سه ماه گذشته (?!.*انزلی)/).waitFor();
  await page.getByText(/به مزرعهٔ انزلی بوده است/).waitFor();
  await page.getByText('Excel 17').waitFor();

  await control('PUT', `${AI}/wordDelayMs`, 250);
  await ask(page, 'How much was it?');
  const answer = page.getByText(/^In the last three/);
  await answer.waitFor();
  await button(page, 'توقف').click();
  await button(page, 'کپی پاسخ').nth(1).waitFor();
  assert.doesNotMatch(await answer.innerText(), /Anzali/);
  assert.equal(await posted('/stream$'), 2);

  const open = async (title) => {
    await button(page, 'گفت‌وگوها').click();
    await button(page, title).click();
  };
  await open(/^اصلاح مبلغ/);
  await page.getByText('10000000 → 12000000').waitFor();
  await open(/^Harvest/);
  await page.getByText(/48.5 tons/).waitFor();
  assert.ok(await button(page, 'تأیید و ثبت').isHidden(), "another conversation's draft");

  await open(/^اصلاح مبلغ/);
  const save = button(page, 'تأیید و ثبت');
  await control('POST', 'answers', { path: '/confirm$', times: 1, drop: 'answer', delayMs: 300 });
  await save.dblclick();
  await page.getByText(/معلوم نیست این مورد رسیده/).waitFor();
  assert.equal(await posted('/confirm$'), 1);
  await save.click();
  await page.getByText(/^ثبت شد\..*DA-1001/).waitFor();
  assert.ok(await save.isHidden());
  assert.deepEqual(page.faults, []);
});

test('a draft asked for from the finance screen is left, and failures are told', async () => {
  const page = await openSignedIn(SARA, { ...HIDDEN, language: 'en' });
  await button(page, /^Advance\./).click();
  await button(page, /^Finance data analysis/).click();
  await page.getByText('From: finance').waitFor();
  await control('POST', 'answers', {
    path: '/stream$',
    times: 1,
    status: 403,
    body: { error: 'No access' },
  });
  await ask(page, 'What did we pay?');
  await page.getByRole('alert').getByText('No access').waitFor();
  await page.getByText('Failed to get answer.').waitFor();

  await button(page, 'Create').click();
  await ask(page, 'Fuel for the truck');
  await button(page, 'Confirm save').waitFor();
  const [, { body }] = await requests('/stream$');
  assert.deepEqual(body, {
    message: 'Fuel for the truck',
    conversationId: null,
    chatMode: 'create',
    pageContext: { from: 'finance', datasetKey: 'payment', domainScope: 'all' },
    datasetKey: 'payment',
  });
  await control('POST', 'answers', { path: '/cancel$', times: 1, drop: 'answer' });
  await button(page, 'Cancel').dblclick();
  await page.getByText('Cancelled.').waitFor();
  assert.equal(await posted('/cancel$'), 1);

  const copy = button(page, 'Copy answer').nth(1);
  await copy.click();
  await button(page, 'Copy').click();
  const shared = await until(async () => (await device(page, 'shared'))[0]);
  assert.match(shared.text, /^I have drafted the record/);
  await device(page, 'setDevice', { sharingFails: true });
  await copy.click();
  await page.getByText('Could not share/copy').waitFor();

  // The former answer must not come into the new chat.
  await ask(page, 'Old question');
  await button(page, 'New chat').click();
  await ask(page, 'New question');
  await page.getByText('New question').waitFor();
  await button(page, 'Confirm save').waitFor();
  assert.ok(await page.getByText('Old question').isHidden());
  assert.deepEqual(page.faults, []);
});
