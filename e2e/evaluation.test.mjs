import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn, requests, SARA } from './app.mjs';

const SMALL = { width: 360, height: 640 };
const sent = () => requests('/responses$');

test('a colleague is reviewed once, over a bad line, and the form can only be read then', async () => {
  const page = await openSignedIn(SARA, { language: 'en', viewport: SMALL });
  await button(page, /^Evaluation/).click();
  await page.getByText('1 of 3 done').waitFor();
  // An answer without a form is no form without questions.
  await control('POST', 'answers', { path: '/form$', times: 1, body: { success: true } });
  await button(page, 'کاوه نوری. Peer review').click();
  await button(page, 'Retry').click();
  await button(page, '7').first().click();
  await button(page, 'Cannot evaluate').first().click();
  await button(page, '9').nth(1).click();
  await button(page, 'Submit form').click();
  await page.getByText('Score every question or mark cannot evaluate.').waitFor();
  assert.deepEqual(await sent(), []);

  await button(page, '10').nth(2).click();
  const lost = { method: 'PUT', path: '/responses$', times: 1, delayMs: 400, drop: 'answer' };
  await control('POST', 'answers', lost);
  await button(page, 'Submit form').dblclick();
  await page.getByText('Form saved.').waitFor();
  const [{ body }, ...more] = await sent();
  assert.deepEqual(
    [body.groupId, body.answers.map(({ score }) => score), more],
    ['group-office', [null, 9, 10], []],
  );

  await page.getByText('2 of 3 done').waitFor();
  await button(page, 'کاوه نوری. Peer review · Submitted').click();
  await page.getByText(/^This form is already submitted/).waitFor();
  assert.ok(await button(page, '9').nth(1).isDisabled());
  assert.equal(await button(page, 'Submit form').count(), 0);
  assert.deepEqual(page.faults, []);
});

test('a form that was sent from another phone meanwhile shows what was sent', async () => {
  const page = await openSignedIn(SARA, { viewport: SMALL });
  await button(page, /^ارزشیابی/).click();
  await button(page, 'پویا مرادی. ارزشیابی همکار').click();
  for (const index of [0, 1, 2]) await button(page, '5').nth(index).click();
  const [campaign] = await control('GET', 'state/evaluation/campaigns');
  const [{ answers }] = campaign.responses;
  const review = { userId: 'emp-sara', subjectUserId: 'emp-pouya', sectionKey: 'peer' };
  campaign.responses.push({ ...review, answers });
  await control('PUT', 'state/evaluation/campaigns', [campaign]);
  await button(page, 'ثبت فرم').click();
  await button(page, '8').first().and(page.locator('[aria-pressed=true]')).waitFor();
  await button(page, 'ثبت فرم').waitFor({ state: 'detached' });
  assert.deepEqual(page.faults, []);
});
