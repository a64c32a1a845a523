/*
 * Walks through the English fishery screens for factories, truck receipts, cartons and export
 * shipments, with a gateway that loses or refuses chosen answers. `openRoom` signs in and opens
 * one area, and `bodies` gives what the page sent there. The tests check that a failed or
 * unanswered request neither files a record twice nor wipes what was typed. Answers are queued
 * before the press they are meant for, and stored state is rewritten where a step needs the
 * gateway to know more than the page does.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, until } from './app.mjs';

const NIMA = '09120000024';
const SMALL = { width: 360, height: 640 };

async function openRoom(name, options) {
  const page = await openSignedIn(NIMA, { language: 'en', viewport: SMALL, ...options });
  await button(page, /^Fisheries\./).click();
  await button(page, name).click();
  return page;
}
const bodies = async (path, method) => (await requests(path, method)).map(({ body }) => body);

test('a factory takes in a truck, writes its receipt and deletes a carton', async () => {
  const page = await openRoom(/Processing/);
  const field = (name) => page.getByRole('textbox', { name, exact: true });

  await button(page, 'Create factory').click();
  await field('Display name (Persian)').fill('کیلکا');
  await field('English name').fill('Éclair');
  await control('POST', 'answers', {
    method: 'POST',
    path: '/processing/factories$',
    times: 1,
    drop: 'answer',
  });
  // The button that opened the form carries the same label, so the last match is the one that
  // submits it.
  await button(page, 'Create factory').last().dblclick();
  await button(page, 'کیلکا. EC').waitFor();
  // The code comes from the English name: "Éclair" loses its accent and is cut to two capitals,
  // "EC". A single body shows that the double press and the lost answer made one factory.
  assert.deepEqual(await bodies('/processing/factories$', 'POST'), [{ name: 'کیلکا', code: 'EC' }]);

  await button(page, 'وارنو. VA').click();
  await button(page, 'New session').click();
  await field('Contract name').fill('Autumn');
  await field('Empty box weight (kg)').fill('۱٫۵');
  await button(page, 'New processing').click();
  await button(page, /^Move to processing/)
    .first()
    .click();
  await button(page, /^Save receipt/).waitFor();
  const [session] = await bodies('/factory-1/sessions$', 'POST');
  assert.equal(session.boxWeightKg, 1.5);

  await field('Full baskets').fill('۸۱');
  await button(page, 'Unloaded · Date: Pick date').click();
  // The day may be labelled with its month or just start with its number. `first()` is needed
  // because both patterns can match, and Playwright refuses to click an ambiguous locator.
  await button(page, '۱۵ آبان').or(button(page, /^۱۵ /)).first().click();
  await field('Unloaded · Time').fill('۷:۳۰');
  await button(page, /^Save receipt/).click();
  // An hour of one digit is refused: "۷:۳۰" fails where "۰۷:۳۰" passes.
  await page.getByText('Time must be HH:MM').first().waitFor();
  await field('Unloaded · Time').fill('۰۷:۳۰');
  // What was typed elsewhere outlasts the save.
  await field('Empty box weight (kg)').fill('2');
  const reading = { method: 'GET', path: '/sessions/', times: 1 };
  // Two single-use answers for the same path: one reading of the session is merely held up by 1
  // ms, another fails with 400. The receipt must be reported as saved all the same.
  await control('POST', 'answers', { ...reading, delayMs: 1 });
  await control('POST', 'answers', { ...reading, status: 400 });
  await button(page, /^Save receipt/).click();
  await page.getByText('Truck receipt saved').waitFor();
  assert.equal(await field('Full baskets').inputValue(), '81');
  assert.equal(await field('Empty box weight (kg)').inputValue(), '2');
  const [receipt] = await bodies('/inbound-trucks/', 'PUT');
  // A basket count left blank is sent as null, not as 0.
  assert.deepEqual([receipt.fullBasketCount, receipt.emptyBasketCount], [81, null]);
  // 07:30 in Tehran, at UTC+03:30, is 04:00 in UTC.
  assert.match(receipt.unloadedAt, /T04:00:00.000Z$/);

  await device(page, 'back');
  await button(page, /^خرید قزل‌آلای/).click();
  await button(page, 'Next').click();
  await button(page, 'Next').click();
  // Pages hold 15 cartons, so 31 of them leave one alone on the third page. Deleting it empties
  // that page, and the list has to step back to 16–30 instead of showing nothing.
  await page.getByText('31–31 of 31').waitFor();
  await button(page, /^Delete: /).click();
  await page
    .getByRole('alertdialog')
    .or(page.getByRole('alert'))
    .getByRole('button', { name: 'Delete', exact: true })
    .click();
  await page.getByText('16–30 of 30').waitFor();
  assert.deepEqual(page.faults, []);
});

test('a shipment whose second request fails is there once, and goes on to customs', async () => {
  const page = await openRoom(/Exports/);
  const field = (name) => page.getByRole('textbox', { name, exact: true });
  await button(page, /^New export shipment/).click();
  await field('Shipment title').fill('Trout to Kazan');
  await field('Sort 1').fill('A');
  await field('Net weight (kg)').fill('۱۲٫۵');
  await field('Customs appointment').fill('1405-13-01');
  await button(page, 'Create shipment & packing data').click();
  await page.getByText(/must be a date/).waitFor();
  // Month 13 has to be caught before anything is sent. A shipment created first and refused
  // afterwards would be left half done.
  assert.deepEqual(await requests('/exports', 'POST'), []);

  // Creating a shipment takes a POST for the shipment and then a PUT for its commercial data.
  // Failing the PUT leaves a shipment that exists without that data.
  await control('POST', 'answers', {
    method: 'PUT',
    path: '/exports/',
    times: 1,
    status: 400,
    body: { error: 'No such card' },
  });
  await field('Customs appointment').fill('۱۴۰۵-۰۸-۱۰');
  await button(page, 'Create shipment & packing data').click();
  await page.getByText('No such card').waitFor();
  await button(page, 'Save').click();
  await field('Customs appointment').waitFor({ state: 'hidden' });
  // Saving again repeats the failed PUT alone: one POST in all, but two PUTs with the same date.
  // 1405-08-10 in the Persian calendar is 1 November 2026.
  const [created, ...more] = await bodies('/exports$', 'POST');
  assert.deepEqual([created.packingRows[0].netWeightKg, more.length], [12.5, 0]);
  const commercial = await bodies('/exports/', 'PUT');
  assert.deepEqual(
    commercial.map(({ customsAppointmentAt }) => customsAppointmentAt),
    ['2026-11-01T00:00:00.000Z', '2026-11-01T00:00:00.000Z'],
  );

  const shipment = button(page, /^Trout to Kazan/);
  await shipment.click();
  await field('Seal number').fill('RU-1');
  await button(page, 'Mark sealed').click();
  await button(page, /^Trout to Kazan.*Sealed$/).waitFor();
  await button(page, 'Arrived at customs').click();
  await button(page, /^Trout to Kazan.*At customs$/).waitFor();
  await button(page, /آستراخان.*Draft$/).click();
  // Polls the field, since its value changes some time after another shipment is chosen. It has to
  // show that shipment's own number and not the "RU-1" typed for the one before.
  const sealNumberIs = (number) =>
    until(async () => (await field('Seal number').inputValue()) === number, number || 'no number');
  await sealNumberIs('');
  await button(page, /ولگوگراد.*Sealed$/).click();
  await sealNumberIs('RU-70031');
  assert.deepEqual(page.faults, []);
});

test('a shipment’s next step goes out while the list can’t tell of the last one', async () => {
  const page = await openRoom(/Exports/);
  await button(page, /آستراخان.*Draft$/).click();
  // The step is answered with an empty object and the list that follows fails, so neither tells
  // the page how the shipment now stands.
  await control('POST', 'answers', { method: 'PUT', path: '/exports/', times: 1, body: {} });
  await control('POST', 'answers', { method: 'GET', path: '/exports$', times: 1, status: 500 });
  await button(page, 'Request license').click();
  // The first reading of the list came with opening the screen, so index 1 is the one made after
  // the press. Its status is filled in once it has been answered.
  await until(async () => (await requests('/exports$', 'GET'))[1]?.status, 'the failed list');
  const exports = await control('GET', 'state/fisheries/exports');
  // Stored after the list has failed, so the page can't have read it there. The first draft in the
  // store has to be the shipment opened above.
  exports.find(({ status }) => status === 'draft').vetLicense = { status: 'requested' };
  await control('PUT', 'state/fisheries/exports', exports);
  await button(page, 'License issued').click();
  await page.getByText(/^Issued · IVO/).waitFor();
  assert.deepEqual(page.faults, []);
});
