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

const KAVEH = '09120000016';
const SMALL = { width: 360, height: 640 };

const composer = (page) =>
  page.getByRole('textbox', { name: /^(Write a message|پیام خود را بنویسید)/ });
const write = async (page, text) => {
  await composer(page).fill(text);
  await button(page, /^(Send|ارسال)$/).dblclick();
};
const posted = async () =>
  (await requests('/messages$')).filter(({ method }) => method === 'POST').length;
/** Everything that the phone keeps, as it lies there. */
const kept = (page) => page.evaluate(() => JSON.stringify({ ...localStorage }));

test('two colleagues write to each other, and only their phones can read it', async () => {
  const sara = await openSignedIn(SARA, { viewport: SMALL });
  const kaveh = await openSignedInPhone(KAVEH, { viewport: SMALL, language: 'en' });
  await button(kaveh, /^Chats/).click();
  await kaveh.getByText('No conversations yet').waitFor();

  await button(sara, /^چت/).click();
  await button(sara, 'چت جدید').click();
  await sara.getByRole('textbox').fill('کاوه');
  await button(sara, 'کاوه نوری').click();
  await sara.getByText('اولین پیام را بفرستید').waitFor();
  await write(sara, '  ماهی‌ها رسیدند 🐟 ');
  await button(kaveh, 'سارا محمدی, ماهی‌ها رسیدند 🐟').click();
  await kaveh.getByText('ماهی‌ها رسیدند 🐟').last().waitFor();

  await composer(kaveh).fill('Thank');
  await sara.getByText('کاوه نوری در حال نوشتن است').waitFor();
  await write(kaveh, 'Thank you');
  await sara.getByText('Thank you').last().waitFor();

  // The message arrives, and neither its answer nor the next look at the conversation does.
  const line = { path: '/messages$', times: 1 };
  await control('POST', 'answers', { ...line, method: 'POST', drop: 'answer' });
  await control('POST', 'answers', { path: '/messages$', method: 'GET', times: 1, drop: true });
  await write(sara, 'همین یکی');
  await until(async () => (await composer(sara).inputValue()) === '', 'the empty draft');
  assert.equal(await posted(), 3);

  // A hotel's sign-in page comes in place of the gateway's answers.
  await control('POST', 'answers', { path: '/messages$', times: 2, body: '<html></html>' });
  await write(sara, 'رسید؟');
  await sara.getByRole('alert').first().waitFor();
  assert.equal(await composer(sara).inputValue(), 'رسید؟', 'the draft of what was not sent');
  await write(sara, 'رسید؟');
  await sara.getByText('رسید؟').last().waitFor();
  await until(async () => (await composer(sara).inputValue()) === '', 'the empty draft');

  await device(sara, 'back');
  await button(sara, 'کاوه نوری, رسید؟').waitFor();
  await control('POST', 'answers', { path: '/conversations$', drop: true });
  await sara.getByText('اینترنت در دسترس نیست').waitFor();
  await button(sara, 'کاوه نوری, رسید؟').waitFor();
  await control('DELETE', 'answers');
  for (const secret of ['ماهی', 'Thank you', 'همین یکی']) {
    assert.ok(!JSON.stringify(await requests('.')).includes(secret), 'the gateway reads nothing');
    for (const page of [sara, kaveh]) assert.ok(!(await kept(page)).includes(secret));
  }
  for (const page of [sara, kaveh]) assert.deepEqual(page.faults, []);
});

test('a group is made for those who have a key, and a notification brings another room', async () => {
  const ofColleague = {
    id: 'group-nima',
    type: 'group',
    title: 'صید شمال',
    memberIds: ['emp-nima', 'emp-elham', 'emp-sara'],
    createdAt: new Date().toISOString(),
    readAt: {},
    groupKeys: {},
  };
  const sara = await openSignedIn(SARA, {
    viewport: SMALL,
    prepare: () => control('PUT', 'state/messaging/conversations', [ofColleague]),
  });
  await button(sara, /^چت/).click();
  await button(sara, 'گروه جدید').click();
  await sara.getByRole('textbox', { name: 'نام گروه' }).fill('صید شمال');
  const choose = async (name) => {
    await sara.getByRole('textbox', { name: 'جستجوی همکار…' }).fill(name);
    await sara.getByRole('checkbox', { name }).click();
  };
  await choose('الهام باقری');
  const unread = { method: 'GET', status: 500 };
  await control('POST', 'answers', { ...unread, path: '/conversations/group-nima' });
  await control('POST', 'answers', { ...unread, path: '/conversations$', times: 1 });
  await button(sara, 'ساخت گروه').click();
  await sara.getByText('برخی اعضا هنوز کلید رمزنگاری ندارند').waitFor();
  await choose('نیما صالحی');
  const lost = { method: 'POST', times: 1, drop: 'answer' };
  await control('POST', 'answers', { ...lost, path: '/conversations$' });
  await button(sara, 'ساخت گروه').dblclick();
  await sara.getByText('اینترنت در دسترس نیست').waitFor();
  await control('POST', 'answers', { ...lost, path: '/group-keys$' });
  await button(sara, 'ساخت گروه').dblclick();
  await write(sara, 'فردا ساعت ۶');

  const groups = await until(async () => {
    const messages = await control('GET', 'state/messaging/messages');
    return messages.length ? control('GET', 'state/messaging/conversations') : undefined;
  }, 'the message');
  assert.equal(groups.length, 3, 'one for each choice of members, beside the one of a colleague');
  assert.deepEqual(groups[0], ofColleague);
  const { id: conversationId } = groups[2];
  const read = { userId: 'emp-nima', conversationId };
  assert.deepEqual(await control('POST', 'actions/readChat', read), ['فردا ساعت ۶']);
  const answer = { fromUserId: 'emp-nima', conversationId, text: 'می‌آیم' };
  await control('POST', 'actions/say', answer);
  await sara.getByText('می‌آیم').last().waitFor();

  await composer(sara).fill('فقط برای گروه');
  const direct = { fromUserId: 'emp-hossein', toUserId: 'emp-sara', text: 'یک لحظه' };
  await control('POST', 'actions/say', direct);
  await openNotification(sara, 'حسین احمدی');
  await sara.getByText('یک لحظه', { exact: true }).last().waitFor();
  assert.equal(await composer(sara).inputValue(), '', 'a draft stays with its room');
  await sara.getByRole('heading', { name: 'حسین احمدی' }).waitFor();
  assert.deepEqual(sara.faults, []);
});
