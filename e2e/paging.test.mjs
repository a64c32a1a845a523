import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, SARA, until } from './app.mjs';

async function punch(userId, type) {
  const checks = await control('GET', 'state/attendance/checks');
  const timestamp = new Date().toISOString();
  checks.push({ _id: `${userId}-${type}`, userId, type, timestamp, workPlaceId: 'place-vanak' });
  await control('PUT', 'state/attendance/checks', checks);
}

test('colleagues at work are paged, and a received page is read', async () => {
  const prepare = async () => {
    await control('PUT', 'state/attendance/checks', []);
    await punch('emp-hossein', 'enter');
    await control('PUT', 'state/attendance/pages', [
      { _id: 'page-1', fromUserId: 'emp-amir', toUserId: 'emp-sara', createdAt: new Date() },
    ]);
  };
  const page = await openSignedIn(SARA, { prepare, language: 'en' });
  await button(page, /^Page\b/).click();

  const dialog = page.getByRole('alertdialog');
  const ask = async (what) => {
    await button(page, /^Page حسین احمدی/).click();
    await button(dialog, what).click();
  };
  await ask('Come to me');
  await page.getByText('Only users currently at an allowed work location').waitFor();

  await punch('emp-sara', 'enter');
  await ask('Where are they');
  await page.getByText('حسین احمدی is at دفتر مرکزی ونک').waitFor();
  await ask('Come to me');
  await page.getByText('Page sent to حسین احمدی.').waitFor();
  assert.equal(await button(page, /^Page سارا محمدی/).count(), 0, 'nobody pages themselves');

  const told = (await device(page, 'nativeCalls')).find(
    ({ method }) => method === 'setPagePollState',
  );
  assert.deepEqual(told.args, [1, false]);
  await button(page, /^Mark as read — message from امیر رضایی/).click();
  await until(async () => {
    const pages = await control('GET', 'state/attendance/pages');
    return pages.find(({ _id }) => _id === 'page-1').readAt;
  }, 'the read page');
  assert.equal((await requests('/page-requests$')).length, 3);
  assert.deepEqual(page.faults, []);
});
