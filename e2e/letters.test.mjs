import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  openNotification,
  openSignedIn,
  openSignedInPhone,
  requests,
  SARA,
  until,
} from './app.mjs';

const HOSSEIN = '09120000014';
const ARCHIVE = '09120000022';
const SMALL = { width: 360, height: 640 };

const letters = () => control('GET', 'state/correspondence/letters');
const sendings = () => requests('^/gtw/correspondence/api/v1/letters/[^/]+/send$');
const pick = async (page, adder, search, person) => {
  await button(page, adder).click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('textbox').fill(search);
  // The first list gives way to what was found, and a press on a row that moves is lost.
  await until(async () => {
    await sheet
      .getByRole('button', { name: person })
      .click({ timeout: 1000 })
      .catch(() => {});
    return sheet.isHidden();
  }, 'the choice');
};

test('a letter reaches its reader once, is answered, and gets its number', async () => {
  const english = { language: 'en', viewport: SMALL };
  const sara = await openSignedIn(SARA, english);
  const hossein = await openSignedInPhone(HOSSEIN, english);
  const before = (await letters()).length;

  await button(sara, /^Letters/).click();
  await button(sara, 'New letter').click();
  await button(sara, 'Send').click();
  await sara.getByText('Add at least one recipient.').waitFor();
  await button(sara, 'دعوت به جلسه').click();
  await pick(sara, 'Add recipient', 'حسین', /^حسین احمدی/);
  await pick(sara, 'Add CC', 'کاوه', /^کاوه نوری/);
  await pick(sara, 'Select referenced letter', '102', /^1405\/102/);
  const text = sara.getByRole('textbox', { name: 'Body' });

  // The draft is made, but neither its answer comes back nor the look for it.
  await text.fill('جلسه فردا است.');
  const script = (answer) => control('POST', 'answers', { path: '/letters$', ...answer });
  await script({ method: 'GET', times: 2, delayMs: 1 });
  await script({ method: 'POST', times: 1, drop: 'answer' });
  await script({ method: 'GET', times: 2, drop: true });
  await button(sara, 'Send').click();
  await sara.getByText(/^No answer came/).waitFor();

  await text.fill('  جلسه فردا ساعت ۱۰ است. ');
  // The letter goes out, but the phone never hears of it.
  await control('POST', 'answers', { path: '/send$', times: 1, drop: 'answer' });
  await button(sara, 'Send').dblclick();
  await sara.getByText(/^Letter sent\./).waitFor();
  const written = (await letters()).slice(before);
  assert.equal(written.length, 1);
  assert.equal((await sendings()).length, 1);
  assert.deepEqual(
    [written[0].status, written[0].body, written[0].subject, written[0].referencedLetterId],
    ['sent', 'جلسه فردا ساعت ۱۰ است.', 'دعوت به جلسه', 'letter-pumps-answer'],
  );

  await openNotification(hossein, 'New letter');
  await hossein.getByText('جلسه فردا ساعت ۱۰ است.').waitFor();
  const reply = button(hossein, 'Reply');
  await reply.click();
  await button(hossein, 'Cancel').click();
  await reply.click();
  await hossein.getByRole('textbox').waitFor();
  await device(hossein, 'back');
  for (const name of [/^Letters/, /^Inbox/, /دعوت به جلسه/]) await button(hossein, name).click();
  await reply.click();
  await hossein.getByRole('textbox').fill('می‌آیم');
  await control('POST', 'answers', { path: '/send$', times: 1, drop: true });
  await button(hossein, 'Send').click();
  await hossein.getByText(/^Network error/).waitFor();
  await button(hossein, 'Send').click();
  await hossein.getByText(/^Letter sent\./).waitFor();
  const answer = (await letters()).slice(before + 1);
  assert.deepEqual(
    answer.map(({ body, recipients }) => [body, recipients.map(({ userId }) => userId)]),
    [['می‌آیم', ['emp-sara', 'emp-kaveh']]],
    'a reply that was given up, or not sent, goes on with the same draft',
  );

  const archive = await openSignedInPhone(ARCHIVE, english);
  await button(archive, /^Letters/).click();
  await button(archive, /^Pending numbering\. 3/).click();
  await button(archive, /^دعوت به جلسه\. حسین احمدی/).click();
  await control('POST', 'answers', { path: '/assign-number$', times: 1, drop: 'answer' });
  await button(archive, 'Assign archive number').dblclick();
  await archive.getByText('Archive number assigned').waitFor();
  assert.equal(await archive.getByRole('textbox').count(), 0, 'the second press opens no reply');
  await archive
    .getByText(/14\d\d\/103/)
    .first()
    .waitFor();
  assert.equal(await button(archive, 'Assign archive number').count(), 0);
  for (const page of [sara, hossein, archive]) assert.deepEqual(page.faults, []);
});

test('a draft outlasts a failed read, and a reply stays with its letter', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  // How many letters a folder holds doesn't hang on how many are unread.
  await control('POST', 'answers', { path: '/unread-counts$', status: 500 });
  await button(sara, /^نامه‌ها/).click();
  await button(sara, /^پیش‌نویس‌ها\. 1/).click();
  await control('POST', 'answers', { path: '/letters/letter-draft$', times: 1, drop: true });
  await button(sara, /^دعوت به جلسه/).click();
  const retry = button(sara, 'تلاش مجدد');
  await retry.waitFor();
  assert.equal(await button(sara, 'ذخیرهٔ پیش‌نویس').count(), 0, 'nothing can overwrite it');
  await retry.click();
  const text = sara.getByRole('textbox', { name: 'متن نامه' });
  await text.fill(`${await text.inputValue()} شنبه`);
  await button(sara, 'ذخیرهٔ پیش‌نویس').click();
  await button(sara, /^پیش‌نویس‌ها\. 1/).waitFor();
  const draft = (await letters()).find(({ _id }) => _id === 'letter-draft');
  assert.match(draft.body, /هماهنگی صید شنبه$/);
  assert.deepEqual(draft.recipients, [{ userId: 'emp-nima', type: 'to' }]);

  await button(sara, /^نامه‌های دریافتی/).click();
  await button(sara, /^خوانده‌نشده\. درخواست تجهیزات/).click();
  await button(sara, 'پاسخ').click();
  await sara.getByRole('textbox').fill('برای حسین');
  const data = { route: 'CorrespondenceDetail', letterId: 'letter-feed', folder: 'cc' };
  await control('POST', 'notify', { userId: 'emp-sara', item: { type: 'letter_cc', data } });
  await openNotification(sara, 'نامه (رونوشت)');
  await sara.getByText(/گزارش مصرف خوراک/).waitFor();
  assert.equal(await sara.getByRole('textbox').count(), 0);
  assert.deepEqual(await sendings(), []);
  assert.deepEqual(sara.faults, []);
});

test('nothing runs in a letter’s page, and it can’t lead its frame elsewhere', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  const answerWith = (html) =>
    control('POST', 'answers', { path: '/print$', times: 1, body: { data: { html } } });
  const taken = "document.body.textContent = 'Taken over'";
  await answerWith(`<!doctype html><meta name="viewport" content="width=device-width"><p>دعوت به جلسه</p><script>${taken}</script>
    <img src="data:," onerror="${taken}"><a href="javascript:${taken}">پیوست</a>`);
  await button(sara, /^نامه‌ها/).click();
  await button(sara, /^نامه‌های دریافتی/).click();
  await button(sara, /درخواست تجهیزات/).click();
  await button(sara, 'چاپ / اشتراک‌گذاری').click();
  const letter = sara.frameLocator('iframe');
  await letter.getByText('پیوست').click();
  await letter.getByText('دعوت به جلسه').waitFor();

  await sara.evaluate(() =>
    document.addEventListener('securitypolicyviolation', (event) => (window.refused = event)),
  );
  const elsewhere = new URL('/elsewhere', sara.url());
  await answerWith(`<meta http-equiv="refresh" content="0; url=${elsewhere}">`);
  await button(sara, 'A5').click();
  await sara.waitForFunction(() => window.refused?.effectiveDirective === 'frame-src');
  assert.deepEqual(sara.faults, []);
});
