import assert from 'node:assert/strict';
import { test } from 'node:test';
import {
  button,
  control,
  device,
  openSignedIn,
  openSignedInPhone,
  requests,
  SARA,
  showFace,
  signIn,
  until,
} from './app.mjs';

const HOSSEIN = '09120000014';
const PHONE = { language: 'en', viewport: { width: 390, height: 844 } };

async function punchIn(...employees) {
  const timestamp = new Date().toISOString();
  const place = { type: 'enter', timestamp, workPlaceId: 'place-vanak' };
  const checks = employees.map((userId) => ({ _id: userId, userId, ...place }));
  await control('PUT', 'state/attendance/checks', checks);
}

/** The one notification of that title, once it has come. */
async function received(page, title) {
  const find = async () =>
    (await device(page, 'notifications')).filter((shown) => shown.title === title);
  await until(async () => (await find()).length > 0, `the notification "${title}"`);
  const [notification, ...more] = await find();
  assert.deepEqual(more, [], 'it shows once');
  return notification;
}

async function pageColleague(page, name) {
  await button(page, new RegExp(`^Page ${name}`)).click();
  await button(page.getByRole('alertdialog'), 'Come to me').click();
}

test('two colleagues page each other and hear of it at once', async () => {
  const prepare = () => punchIn('emp-sara', 'emp-hossein');
  const hossein = await openSignedIn(HOSSEIN, { prepare, ...PHONE });
  const sara = await openSignedInPhone(SARA, PHONE);
  // What comes before a phone waits for the first time doesn't ring.
  await until(async () => {
    const asked = await requests('/notifications/api/v1/me$');
    return new Set(asked.map(({ bearer }) => bearer)).size === 2;
  }, 'both phones to listen');

  await button(sara, /^Page\b/).click();
  await pageColleague(sara, 'حسین احمدی');
  const first = await received(hossein, 'Page');
  assert.equal(first.body, 'سارا محمدی paged you.');
  await hossein.getByText('1 new pages').waitFor();

  const item = { title: 'Someone waits for you', data: { route: 'Page' } };
  await control('POST', 'notify', { userId: 'emp-hossein', item });
  const { id } = await received(hossein, item.title);
  await device(hossein, 'pressNotification', id);
  await button(hossein, /^Mark as read — message from سارا محمدی/).waitFor();
  await pageColleague(hossein, 'سارا محمدی');
  const second = await received(sara, 'Page');

  const pages = await control('GET', 'state/attendance/pages');
  for (const { at, body } of [first, second]) {
    const sender = body.startsWith('سارا') ? 'emp-sara' : 'emp-hossein';
    const { createdAt } = pages.find(({ fromUserId }) => fromUserId === sender);
    const delay = at - Date.parse(createdAt);
    // Much longer, and it would have come with the next question of the phone.
    assert.ok(delay < 5000, `${delay} ms`);
  }
  assert.deepEqual([...sara.faults, ...hossein.faults], []);
});

test('a shared phone tells each employee what is theirs', async () => {
  const page = await openSignedIn(SARA, PHONE);
  const send = (userId, title) =>
    control('POST', 'notify', { userId, item: { title, data: { route: 'Page' } } });
  const listening = () =>
    until(async () => (await requests('/api/v1/wait$')).some(({ status }) => !status), 'the wait');
  const titles = async () => (await device(page, 'notifications')).map(({ title }) => title);

  await listening();
  await send('emp-sara', 'Your payslip');
  const { id } = await received(page, 'Your payslip');
  await send('emp-sara', 'Your rise');
  await received(page, 'Your rise');

  // The app locks itself; a press on the way back in is followed behind the lock.
  await page.evaluate(() => localStorage.setItem('velmFaceVerifiedUntil', '1'));
  await device(page, 'setAppState', 'background');
  await device(page, 'setAppState', 'active');
  await button(page, 'Verify face').waitFor();
  await device(page, 'pressNotification', id);
  await showFace(page);
  await page.getByRole('heading', { name: 'Page', exact: true }).waitFor();
  await device(page, 'back');
  await button(page, 'Settings').click();
  await button(page, 'Log out').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Log out' }).click();
  await button(page, 'Send code').waitFor();
  await until(async () => (await titles()).length === 0, 'an empty shade');
  await send('emp-sara', 'Your new contract');

  await signIn(page, HOSSEIN);
  await listening();
  await send('emp-hossein', 'For Hossein');
  await received(page, 'For Hossein');
  assert.deepEqual(await titles(), ['For Hossein']);
  assert.deepEqual(page.faults, []);
});
