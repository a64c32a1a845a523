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
  until,
} from './app.mjs';
import { choose, chooseDay, PHOTO, tab } from './missions.mjs';

const HOSSEIN = '09120000014';
const KAVEH = '09120000016';
const MARYAM = '09120000018';
const ZAHRA = '09120000020';
const ALI = '09120000021';
const VIEWPORT = { width: 360, height: 640 };

const TRIP = /^Pier inspection/;

/** Opens the trip from the list of a colleague, on a phone of their own. */
async function openTrip(person, path, tabName) {
  const page = await openSignedInPhone(person, { language: 'en', viewport: VIEWPORT });
  await button(page, /^Missions/).click();
  await button(page, path).click();
  await button(page, TRIP).click();
  await tab(page, tabName).click();
  return page;
}

const dueTrip = (person) => openTrip(person, /^Needs action/, 'Actions');

test('a mission goes from the request over everybody who takes part to its settlement', async () => {
  const sara = await openSignedIn(SARA, { viewport: VIEWPORT });
  await button(sara, /^مأموریت‌ها/).click();
  await button(sara, 'ایجاد مأموریت').click();
  await choose(sara, 'این مأموریت برای کدام شرکت است؟', 'شیلات نمونهٔ کرانه');
  await choose(sara, 'استان مبدأ', 'تهران');
  await choose(sara, 'شهر مبدأ', 'تهران');
  await choose(sara, 'استان', 'هرمزگان');
  await choose(sara, 'شهر', 'بندرعباس');
  await sara.getByLabel('موضوع').fill('Pier inspection');
  await choose(sara, 'بخش', 'شیلات');
  await button(sara, 'ادامه').click();
  await chooseDay(sara, 'تاریخ شروع', '۱۰');
  await chooseDay(sara, 'تاریخ پایان', '۱۲');
  await sara.getByText('جمع برآورد: ۴٬۰۵۰٬۰۰۰ تومان').waitFor();
  await button(sara, 'ادامه').click();
  await sara.getByText('شبا معتبر وارد کنید').waitFor();
  await sara.getByLabel('IR و ۲۴ رقم').fill('ir12 0620 0000 0030 2876 7320 05');
  await button(sara, 'ادامه').click();
  await choose(sara, 'مدیر مستقیم', /^حسین احمدی/);
  await sara.getByLabel('توضیح').fill('یخ‌سازها');
  const cut = { times: 1, drop: 'answer' };
  await control('POST', 'answers', { method: 'POST', path: '/missions$', ...cut });
  await button(sara, 'ارسال برای مدیر').dblclick();
  await sara.getByText('مأموریت برای تأیید به مدیر مستقیم ارسال شد.').waitFor();
  const filed = (await requests('/missions$')).filter(({ method }) => method === 'POST');
  assert.deepEqual(
    filed.map(({ body }) => [body.sheba, body.accommodationType, body.managerId]),
    [['IR120620000000302876732005', 'company_residence', 'emp-hossein']],
  );

  const hossein = await dueTrip(HOSSEIN);
  await button(hossein, 'Approve as manager').click();
  await hossein.getByText('Mission approved.').waitFor();
  const zahra = await dueTrip(ZAHRA);
  await button(zahra, 'Mark viewed (accounting manager)').click();
  await zahra.getByText(/^Approved and sent/).waitFor();
  const maryam = await dueTrip(MARYAM);
  await button(maryam, 'Send to accounting expert').click();
  await button(maryam.getByRole('alertdialog'), 'Confirm').click();
  await maryam.getByText('Sent to accounting expert').waitFor();
  const kaveh = await dueTrip(KAVEH);
  await button(kaveh, 'Advance payment').click();
  await kaveh.getByRole('textbox').fill('3000000');
  await button(kaveh, 'Advance payment').click();
  await kaveh.getByText(/toman of prior debt was cleared/).waitFor();

  const [{ _id: missionId }] = await control('GET', 'state/attendance/missions');
  await control('POST', 'actions/startMission', { missionId });
  await device(sara, 'setDevice', { locationServices: false });
  await device(sara, 'setAppState', 'background');
  await device(sara, 'setAppState', 'active');
  await button(sara, 'روشن کردن موقعیت گوشی').waitFor();
  await device(sara, 'back');
  await device(sara, 'setDevice', { locationServices: true });
  await button(sara, 'بررسی دوباره').click();
  await until(() => device(sara, 'pullToRefresh'));
  await button(sara, /^در حال انجام\. 1/).click();
  await button(sara, TRIP).click();
  await tab(sara, 'هزینه‌ها').click();
  await button(sara, 'ثبت هزینهٔ رفت‌وآمد').click();
  await sara.getByLabel('مبلغ (تومان)').fill('۱۲۰۰۰۰');
  await button(sara, 'آژانس').click();
  await sara.getByLabel('مبدأ').fill('هتل');
  await sara.getByLabel('مقصد').fill('اسکله');
  await sara.getByLabel('نام راننده').fill('رحیم صفری');
  const chooser = sara.waitForEvent('filechooser');
  await button(sara, 'گالری').click();
  await (await chooser).setFiles([PHOTO]);
  await button(sara, 'حذف عکس').waitFor();
  await button(sara, 'ارسال هزینه‌ها').click();
  await sara.getByText('هزینه‌های رفت‌وآمد ارسال شد').waitFor();

  const ali = await openTrip(ALI, /^All missions/, 'Expenses');
  await button(ali, 'Approve').click();
  await ali.getByText('Taxi expense approved').waitFor();
  await tab(sara, 'اقدام‌ها').click();
  await button(sara, 'پایان مأموریت').click();
  await sara.getByRole('textbox').fill('همهٔ یخ‌سازها کار می‌کنند');
  await button(sara, 'پایان مأموریت').click();
  await sara.getByText('پایان مأموریت ثبت شد').waitFor();

  for (let screens = 2; screens > 0; screens -= 1) await device(kaveh, 'back');
  await button(kaveh, /^Mission accounting/).click();
  await button(kaveh, /^سارا محمدی/).click();
  await button(kaveh, 'Select all open').click();
  const settle = async () => {
    await button(kaveh, 'Settle').click();
    await button(kaveh.getByRole('alertdialog'), 'Settle').click();
  };
  await control('POST', 'answers', { path: '/settle$', times: 1, drop: true });
  await settle();
  await kaveh.getByText(/^Network error/).waitFor();
  await control('POST', 'answers', { path: '/settle$', times: 1, drop: 'answer' });
  await settle();
  await kaveh.getByText('Settlement recorded.').waitFor();
  const [lost, settled] = await requests('/settle$');
  assert.deepEqual(settled.body, lost.body, 'the selection outlasts a cut');
  assert.ok(settled.body.missionIds.includes(missionId));
  await button(kaveh, 'Settle').waitFor({ state: 'detached' });
  await device(kaveh, 'back');
  await button(kaveh, /^سارا محمدی/).waitFor({ state: 'detached' });

  for (let screens = 2; screens > 0; screens -= 1) await device(sara, 'back');
  await button(sara, /^حساب مأموریت من/).click();
  await button(sara, /^M-1405-\d+\. بی‌حساب\. /)
    .first()
    .waitFor();
  await until(async () => (await sara.getByText(/بدهکار/).count()) === 0);
  for (const page of [sara, hossein, zahra, maryam, kaveh, ali]) assert.deepEqual(page.faults, []);
});
