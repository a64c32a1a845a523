/*
 * Drives the fishery's contract and laboratory screens in a browser and checks both what the
 * screen shows and what reached the test gateway. `control` reads or overwrites the gateway's
 * stored state and queues special answers, while `requests` returns the log of what was sent. An
 * answer has to be queued before the press that should meet it. The tests share the way into a
 * farm's sections, and each one ends by checking that its pages gathered no faults.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn, openSignedInPhone, requests } from './app.mjs';
import { chooseDay, PHOTO } from './missions.mjs';

const NIMA = '09120000024';
const LEILA = '09120000017';
const SMALL = { width: 360, height: 640 };
const CONTRACTS = '/farms/farm-1/contracts';
/**
 * The gateway still carries out the request, but its answer is lost after 400 ms. That wait leaves
 * time for the second half of a double press to land while the first is pending. With `times: 1`,
 * later requests are answered normally.
 */
const LOST_ANSWER = { times: 1, delayMs: 400, drop: 'answer' };

const field = (page, name) => page.getByRole('textbox', { name, exact: true });
/**
 * Reads the first stored farm, so the farm opened on the screen has to be that one.
 */
const contracts = async () => (await control('GET', 'state/fisheries/farms'))[0].contracts;

async function openSection(page, section) {
  // Each button appears on the screen that the press before it opened, so the presses can't be
  // reordered or run together.
  for (const name of [/^شیلات/, /^مزرعه‌ها/, /چشمه‌سار/, section]) await button(page, name).click();
}

test('a contract is written once, signed as it stands on the screen, and copied', async () => {
  const page = await openSignedIn(NIMA, { viewport: SMALL });
  await openSection(page, /^قراردادها/);
  await button(page, 'افزودن').click();

  const save = button(page, 'ثبت قرارداد');
  // Pressing save on the empty form must bring up the messages and send nothing. The single POST
  // expected further down would fail if this press had filed a contract too.
  await save.click();
  await page.getByText('کد قرارداد را وارد کنید').first().waitFor();
  await field(page, 'کد قرارداد').fill('405-20001');
  await field(page, 'کد ملی مالک').fill('۰۰۱۲۳۴۵۶۷۹');
  await chooseDay(page, 'تاریخ شروع', '۱۰');
  await chooseDay(page, 'تاریخ پایان', '۲۰');
  await button(page, 'کارخانه').click();
  await button(page, 'سفید').click();
  await button(page, /900–1200/).click();
  await field(page, 'قیمت هر کیلو (تومان)').fill('۱۲۰۰۰۰');
  await field(page, 'مقدار (تن)').fill('۲٫۵');
  // 2.5 tons are 2,500 kg, and 2,500 × 120,000 is 300,000,000. Both numbers were typed with
  // Persian digits, and the weight with a Persian decimal mark.
  await page.getByText('قیمت این بازه: 300,000,000 تومان').waitFor();
  await control('POST', 'answers', { method: 'POST', path: `${CONTRACTS}$`, ...LOST_ANSWER });
  await save.dblclick();
  const card = button(page, /^405-20001/);
  await card.waitFor();
  const [{ body }, ...others] = await requests(`${CONTRACTS}$`, 'POST');
  assert.deepEqual(others, [], 'neither a double press nor a lost answer files it twice');
  // The national ID stays text and so keeps its leading zeros. The agreed tons and total price go
  // out as numbers, but the tons of a weight band as a string.
  assert.deepEqual(
    [body.ownerNationalId, body.agreedTons, body.totalPrice, body.weightBands[0].tons],
    ['0012345679', 2.5, 300_000_000, '2.5'],
  );

  await button(page, /^ویرایش: 405-20001/).click();
  await field(page, 'قیمت هر کیلو (تومان)').fill('۱۳۰۰۰۰');
  // Signing from the form saves the edit first and signs afterwards. Refusing just the second step
  // shows that the new price is kept although the contract stays unsigned.
  await control('POST', 'answers', { method: 'POST', path: '/sign$', times: 1, status: 403 });
  await button(page, 'امضای بازرس').click();
  await page.getByText(/تغییرهای شما ذخیره شد، ولی قرارداد امضا نشد/).waitFor();
  // Empties the log so that the refused signing isn't counted below, where exactly one request to
  // sign is expected.
  await control('DELETE', 'requests');
  await control('POST', 'answers', { method: 'POST', path: '/sign$', ...LOST_ANSWER });
  await button(page, 'امضای بازرس').dblclick();
  await button(page, /^405-20001\. امضاشده/).waitFor();
  assert.equal((await requests('/sign$')).length, 1);
  const signed = (await contracts()).at(-1);
  // The price edited before the refusal is the one signed: 2,500 kg × 130,000 is 325,000,000.
  assert.deepEqual([signed.status, signed.totalPrice], ['signed', 325_000_000]);

  await button(page, /^ویرایش: 405-20001/).click();
  await page.getByText(/^قرارداد امضاشده قابل ویرایش نیست/).waitFor();
  await button(page, /^کپی در قرارداد جدید: 405-20001/).click();
  await field(page, 'کد قرارداد').fill('405-20002');
  await save.click();
  await button(page, /^405-20002\. پیش‌نویس/).waitFor();
  const copy = (await contracts()).at(-1);
  assert.equal(copy.totalPrice, signed.totalPrice);
  // The copy takes over the terms but must not share the signed contract's `roundId`.
  assert.notEqual(copy.roundId, signed.roundId);
  assert.deepEqual(page.faults, []);
});

test('nobody signs terms that a colleague has changed since they were opened', async () => {
  const page = await openSignedIn(NIMA, { viewport: SMALL });
  // Plays the colleague by changing one contract in the stored list, behind the page's back. The
  // whole list is read and written back, and `changes` is given the contract as it stands at that
  // moment.
  const changeStored = async (changes) => {
    const farms = await control('GET', 'state/fisheries/farms');
    const contract = farms[0].contracts.find(({ contractCode }) => contractCode === '405-10911');
    Object.assign(contract, changes(contract));
    await control('PUT', 'state/fisheries/farms', farms);
  };
  await openSection(page, /^قراردادها/);
  await button(page, /^ویرایش: 405-10911/).click();
  await field(page, 'توضیح').fill('تحویل در کارخانه');
  await changeStored(({ weightBands: [first, ...others] }) => ({
    weightBands: [{ ...first, pricePerKg: '99000' }, ...others],
  }));
  const sign = button(page, 'امضای بازرس');
  await sign.click();
  const isChanged = page.getByText(/^این مورد در این فاصله تغییر کرده است/);
  await isChanged.waitFor();
  await page.getByText('تغییر همکار: بازه‌های وزنی و قیمت', { exact: true }).waitFor();
  // The colleague's price shows up in the open form, while the note typed here but not saved
  // stays. The press on sign has sent neither an edit nor a signature.
  assert.equal(await field(page, 'قیمت هر کیلو (تومان)').first().inputValue(), '99,000');
  assert.equal(await field(page, 'توضیح').inputValue(), 'تحویل در کارخانه');
  assert.deepEqual(await requests(CONTRACTS, 'PUT'), []);

  await changeStored(() => ({ status: 'signed' }));
  // The first notice has to go before the next press, or the wait that follows would be met by the
  // old notice instead of a new one.
  await isChanged.waitFor({ state: 'hidden' });
  await sign.click();
  await isChanged.waitFor();
  await sign.waitFor({ state: 'detached' });
  assert.deepEqual(await requests('/sign$'), []);
  assert.deepEqual(page.faults, []);
});

test("a laboratory's result is recorded with its report, by those who may", async () => {
  const page = await openSignedIn(NIMA, { viewport: SMALL });
  await openSection(page, /^آزمایشگاه/);
  await button(page, /در انتظار نتیجه.* کد نمونه/).click();
  await button(page, /برای ثبت یا ویرایش نتیجه بزنید/).click();
  await button(page, 'مردود').click();
  // Listening starts before the press, because the event could otherwise fire unnoticed. Awaiting
  // it here would hang, as nothing has opened the chooser yet.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'پیوست عکس یا فایل گزارش').click();
  await (await chooser).setFiles(PHOTO);
  await button(page, 'حذف گزارش').waitFor();
  await field(page, 'کد نمونه').fill(' S-9 ');
  await control('POST', 'answers', { method: 'PUT', path: '/labs/', ...LOST_ANSWER });
  await button(page, 'ذخیره').dblclick();
  await button(page, /\. مردود\./).waitFor();
  const [{ body }, ...others] = await requests('/labs/', 'PUT');
  assert.deepEqual(others, []);
  assert.deepEqual([body.result, body.sampleCode], ['fail', 'S-9']);
  // Asks for at least 40 characters of data, so an image header with nothing behind it doesn't
  // pass.
  assert.match(body.resultPhoto, /^data:image\/\w+;base64,.{40}/);

  const other = await openSignedInPhone(LEILA, { viewport: SMALL });
  await openSection(other, /^آزمایشگاه/);
  await button(other, /^ویرایش: /)
    .first()
    .click();
  await other.getByText('اجازهٔ این کار را ندارید.').waitFor();
  assert.deepEqual([...page.faults, ...other.faults], []);
});
