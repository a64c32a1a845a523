/*
 * Follows a harvest plan from its creation to its processing, with four people working on separate
 * phones. `openPlans` leads from the home screen to a farm's plans in either language,
 * `loseAnswer` makes the gateway carry out a request but lose its answer, and `readPlans` shows
 * what was stored. The first test has three people save different parts of one plan from forms
 * opened beforehand. The second takes an existing plan through its steps and compares the bodies
 * sent with what was typed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, openSignedIn, openSignedInPhone, requests, SARA, until } from './app.mjs';

const HOSSEIN = '09120000014';
const ALI = '09120000021';
const NIMA = '09120000024';
const SMALL = { width: 360, height: 640 };
const DRIVEN = ['جواد سلیمانی', '12 ب 345 67', 'factory-1'];
const LOADED = ['P-77', 1200.5, [{ basketCount: 40, weight: 1200.5 }]];
const LOST = { times: 1, delayMs: 400, drop: 'answer' };

const field = (page, name) => page.getByRole('textbox', { name, exact: true });
/**
 * Has to be awaited before the press it is meant for. It serves one matching request, and the next
 * gets a normal answer.
 */
const loseAnswer = (method, path) => control('POST', 'answers', { method, path, ...LOST });
/** Of the farm that the journey visits. */
const readPlans = async () => (await control('GET', 'state/fisheries/farms'))[0].harvestPlans;

async function openPlans(page) {
  await button(page, /^(Fisheries|شیلات)/).click();
  await button(page, /^(Farms|مزرعه‌ها)/).click();
  await button(page, /چشمه‌سار/).click();
  await button(page, /^(Harvest plans|برنامهٔ صید)/).click();
}

test('three people fill in one harvest plan at once, and its truck is sent once', async () => {
  const hossein = await openSignedIn(HOSSEIN, { viewport: SMALL });
  await openPlans(hossein);
  await button(hossein, 'افزودن').click();
  await button(hossein, 'ثبت برنامه').click();
  await hossein.getByText('تاریخ صید لازم است').waitFor();
  await button(hossein, /^تاریخ صید: /).click();
  await button(hossein, /^۱۵ |^۱۵$/)
    .first()
    .click();
  await button(hossein, /^بازرس مزرعه: /).click();
  await button(hossein, 'سارا محمدی').click();
  await loseAnswer('POST', '/harvest-plans$');
  await button(hossein, 'ثبت برنامه').dblclick();
  await hossein.getByText('ذخیره شد').waitFor();
  // The farm starts with two plans, so whatever follows them was made here. The same offset picks
  // the saved plan near the end.
  const created = (await readPlans()).slice(2);
  assert.equal(created.length, 1, 'neither a double press nor a lost answer files it twice');

  // Takes the last edit button, since the new plan is stored after the others.
  const open = async (person, options) => {
    const page = await openSignedInPhone(person, { viewport: SMALL, ...options });
    await openPlans(page);
    await button(page, /^(Edit|ویرایش): /)
      .last()
      .click();
    return page;
  };
  // All three open the plan before any of them saves, so each form holds it without the others'
  // changes. A save that sent back the whole plan would wipe what a colleague had stored.
  const [ali, sara, nima] = await Promise.all([
    open(ALI),
    open(SARA),
    open(NIMA, { language: 'en' }),
  ]);
  // Each person waits for a different field: driver, seal number or contract code. The forms have
  // to be ready before the first save below.
  await Promise.all([
    field(ali, 'راننده').waitFor(),
    field(sara, 'شمارهٔ پلمب').waitFor(),
    field(nima, 'Contract code').waitFor(),
  ]);

  await field(ali, 'راننده').fill('جواد سلیمانی');
  // The plate has two boxes of two digits, before and after the rest. The first takes 12 and the
  // last 67, which gives "12 ب 345 67".
  await field(ali, '۲ رقم').first().fill('۱۲');
  await button(ali, /^حرف: /).click();
  await button(ali, 'ب').click();
  await field(ali, '۳ رقم').fill('۳۴۵');
  await field(ali, '۲ رقم').last().fill('۶۷');
  // A truck with a driver but no factory is refused, so the save succeeds only after one is
  // chosen.
  await button(ali, 'ذخیرهٔ تغییرات').click();
  await ali.getByText('کارخانهٔ فراوری این کامیون را انتخاب کنید').waitFor();
  await button(ali, /^کارخانهٔ فراوری: /).click();
  await button(ali, 'وارنو').click();
  await button(ali, 'ذخیرهٔ تغییرات').click();
  await ali.getByText('ذخیره شد').waitFor();

  await field(sara, 'شمارهٔ پلمب').fill('P-77');
  await field(sara, 'بار 1. تعداد سبد').fill('۴۰');
  await button(sara, 'ذخیرهٔ تغییرات').click();
  await sara.getByText('در کامیون 1 بار 1: سبد و وزن لازم است').waitFor();
  // Persian digits with a Persian comma and decimal mark: "۱،۲۰۰٫۵" is stored as the number
  // 1200.5.
  await field(sara, 'بار 1. وزن (کیلوگرم)').fill('۱،۲۰۰٫۵');
  await loseAnswer('PUT', '/harvest-plans/');
  await button(sara, 'ذخیرهٔ تغییرات').dblclick();
  await sara.getByText('ذخیره شد').waitFor();

  await field(nima, 'Contract code').fill('405-1');
  await button(nima, 'Save changes').click();
  await nima.getByText('Farm saved').waitFor();
  const [, , saved] = await readPlans();
  assert.equal(saved.contractCode, '405-1');
  // The driver's details and the load came from two phones, yet they have to end up in one truck
  // and not in two.
  assert.equal(saved.trucks.length, 1);
  const [{ driverName, carNo, processingFactoryId, sealNo, capacityTons, loads }] = saved.trucks;
  assert.deepEqual([driverName, carNo, processingFactoryId], DRIVEN);
  assert.deepEqual([sealNo, capacityTons, loads], LOADED);

  await button(nima, /405-1$|405-1\./).click();
  await button(nima, /^Truck 1 · جواد سلیمانی\. 1200\.5 kg\. 12 ب 345 67/).click();
  // The double press may open the confirmation but must not confirm it. Sending takes the press
  // inside the dialog.
  await button(nima, 'Send to processing').dblclick();
  await loseAnswer('POST', '/send-to-processing$');
  await nima.getByRole('alertdialog').getByRole('button', { name: 'Send to processing' }).click();
  await nima.getByText('Sent to processing', { exact: true }).waitFor();
  await until(() => button(nima, 'Already sent to processing').isVisible(), 'the sent truck');
  // Neither a leftover dialog nor a second request may follow from the double press or the lost
  // answer.
  assert.equal(await nima.getByRole('alertdialog').count(), 0);
  assert.equal((await requests('/send-to-processing$', 'POST')).length, 1);
  for (const page of [hossein, ali, sara, nima]) assert.deepEqual(page.faults, []);
});

test('a plan goes on by one press each, and its result is recorded as it was typed', async () => {
  const nima = await openSignedIn(NIMA, { viewport: SMALL });
  await openPlans(nima);
  await button(nima, /405-10350/)
    .first()
    .click();
  await loseAnswer('PUT', '/harvest-plans/');
  await button(nima, 'ثبت اعلام قطع غذا').dblclick();
  await nima.getByText('قطع غذا اعلام شده').waitFor();
  await button(nima, 'تأیید تیم رگ‌زنی و بازرس').click();
  await nima.getByText('تیم‌ها تأیید شدند').waitFor();

  await button(nima, 'فراوری').click();
  await field(nima, 'وزن ورودی (کیلوگرم)').fill('۱٬۲۵۰');
  await field(nima, 'وزن خالص (کیلوگرم)').fill('۱۲٫۵');
  await nima.getByText(/12\.13/).waitFor();
  // The head weight is typed before the kind is switched to ungutted. It must then be left out of
  // the request, as the body expected below shows.
  await field(nima, 'سر (کیلوگرم)').fill('۳۰');
  await button(nima, /^نوع فراوری: /).click();
  await button(nima, 'شکم‌پر').click();
  await loseAnswer('POST', '/processing$');
  await button(nima, 'ثبت فراوری').dblclick();
  await nima.getByText(/^شکم‌پر · .*1250 kg/).waitFor();
  // One request for each step, in order, and each carries its own flag alone. A repeat caused by
  // the double press or the lost answer would appear here as a third.
  assert.deepEqual(
    (await requests('/harvest-plans/', 'PUT')).map(({ body }) => body),
    [{ notifyFeedCutoff: true }, { confirmTeams: true }],
  );
  // "۱٬۲۵۰" and "۱۲٫۵" arrive as the numbers 1250 and 12.5, in a single request.
  assert.deepEqual(
    (await requests('/processing$', 'POST')).map(({ body }) => body),
    [{ kind: 'ungutted', inputKg: 1250, netWeightKg: 12.5 }],
  );
  assert.deepEqual(nima.faults, []);
});
