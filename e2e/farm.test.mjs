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

const LEILA = '09120000017';
const NIMA = '09120000024';
const POUYA = '09120000026';
const PHONE = { language: 'en', viewport: { width: 360, height: 640 } };

async function openFarm(page, farm) {
  await button(page, /^(Fisheries|شیلات)/).click();
  await button(page, /^(Farms|مزرعه‌ها)/).click();
  await button(page, farm).click();
}

async function openSection(page, farm, section) {
  await openFarm(page, farm);
  await button(page, section).click();
}

test('a farm is verified once, by those who may', async () => {
  const leila = await openSignedIn(LEILA, PHONE);
  await openSection(leila, /زلال‌رود/, /^Workflow/);
  await leila.getByText('Step 2 of 7').waitFor();
  await leila.getByText('Only the assigned verifier can complete this step.').waitFor();
  assert.equal(await button(leila, 'Verify').count(), 0);

  const nima = await openSignedInPhone(NIMA, PHONE);
  await openSection(nima, /زلال‌رود/, /^Workflow/);
  // The screen's own reading must not use up the answers below.
  await button(nima, 'Verify').waitFor();
  await control('POST', 'answers', { path: '/verify$', times: 1, drop: 'answer' });
  // The farm tells whether the verdict has arrived, and then can't be read anew.
  const reading = { method: 'GET', path: '/farms/[^/]+$', times: 1 };
  await control('POST', 'answers', { ...reading, delayMs: 1 });
  await control('POST', 'answers', { ...reading, status: 500 });
  await button(nima, 'Verify').dblclick();
  await nima.getByText('Farm saved').waitFor();
  await nima.getByText('Step 3 of 7').waitFor();
  assert.equal((await requests('/verify$')).length, 1);
  assert.equal((await control('GET', 'answers')).length, 0);
  for (const page of [leila, nima]) assert.deepEqual(page.faults, []);
});

test('a catch typed in Persian is recorded as it was, and an asset goes without a colleague’s', async () => {
  const sara = await openSignedIn(SARA, { viewport: PHONE.viewport });
  await openSection(sara, /چشمه‌سار/, /^صیدها/);
  await sara.getByLabel('تاریخ صید').fill('۱۴۰۴-۱۲-۳۱');
  await sara.getByLabel('تناژ (تن)').fill('۲٫۵');
  await button(sara, 'ثبت صید').click();
  await sara.getByText(/تاریخ صید را مثل/).waitFor();
  await sara.getByLabel('تاریخ صید').fill('۱۴۰۴-۰۸-۰۳');
  await control('POST', 'answers', { path: '/harvests$', times: 1, drop: 'answer' });
  await button(sara, 'ثبت صید').dblclick();
  await sara.getByText(/^۱۴۰۴\/۰۸\/۰۳ · .*2\.5/).waitFor();
  assert.equal(await sara.getByLabel('تناژ (تن)').inputValue(), '');
  assert.deepEqual(
    (await requests('/harvests$')).map(({ body }) => body),
    [{ harvestedAt: '2025-10-25T00:00:00.000Z', tons: 2.5, notes: '' }],
  );

  const pouya = await openSignedInPhone(POUYA, PHONE);
  await openSection(pouya, /چشمه‌سار/, /^Assets/);
  await button(pouya, /^Delete/)
    .last()
    .click();
  const farms = await control('GET', 'state/fisheries/farms');
  const [{ inventory }] = farms;
  const [first, , third] = inventory.lines;
  inventory.lines = [{ ...third, _id: 'from-a-colleague', amountTons: 9 }, third, first];
  await control('PUT', 'state/fisheries/farms', farms);
  await button(pouya.getByRole('alert'), 'Delete').click();
  await pouya.getByText('Farm saved').waitFor();
  await pouya.getByText(/9 t/).first().waitFor();
  const [{ body }] = await requests('/farms/farm-1$', 'PUT');
  assert.deepEqual(
    body.inventory.lines.map(({ _id }) => _id),
    ['from-a-colleague', first._id],
  );
  for (const page of [sara, pouya]) assert.deepEqual(page.faults, []);
});

test('an inspection and an estimate go from their farm, and no other with them', async () => {
  const sara = await openSignedIn(SARA, PHONE);
  const idsIn = async (list) => {
    const [farm] = await control('GET', 'state/fisheries/farms');
    return farm[list].map(({ _id }) => _id);
  };
  await openFarm(sara, /چشمه‌سار/);
  for (const [section, list] of [
    [/^Inspections/, 'inspections'],
    [/^Register tonnage/, 'tonnageEstimates'],
  ]) {
    await button(sara, section).click();
    const before = await idsIn(list);
    await button(sara, /^Delete/)
      .first()
      .click();
    await control('DELETE', 'requests');
    await button(sara.getByRole('alert'), 'Delete').click();
    const { path } = await until(async () => {
      const [sent] = await requests('/farms/farm-1/', 'DELETE');
      return sent?.status === 200 && sent;
    }, `one of the ${list} to go`);
    assert.deepEqual(
      await idsIn(list),
      before.filter((id) => id !== path.split('/').at(-1)),
    );
    await device(sara, 'back');
  }
  assert.deepEqual(sara.faults, []);
});
