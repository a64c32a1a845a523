/*
 * Orders, changes and cancels a meal from the food screens while the connection fails in different
 * ways. After each disturbance the tests compare the screen with the orders stored at the gateway,
 * where one person's day must hold a single order or none. The second test delays the reading of
 * an existing order, to see that it doesn't overwrite a choice made in the meantime.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, requests, SARA, until } from './app.mjs';

const SMALL = { width: 360, height: 640 };
/**
 * The pattern matches the list as well as one segment below it, which includes `/orders/me`.
 * Filtering by method keeps those readings out of the count.
 */
const sent = (method) =>
  requests('^/gtw/food/api/v1/orders(/[^/]+)?$').then((log) =>
    log.filter((one) => one.method === method),
  );
const orders = () => control('GET', 'state/food/orders');

test('lunch is ordered once over a bad line, changed, and cancelled', async () => {
  const page = await openSignedIn(SARA, { language: 'en', viewport: SMALL });
  await button(page, /^Food/).click();
  const openDay = button(page, /\. Open\. /).first();
  await openDay.dblclick();
  // A double press chooses the restaurant, and nothing on the menu that takes its place.
  await button(page, 'رستوران بهاران').dblclick();
  await button(page, 'قیمه').waitFor();
  assert.equal(await page.getByText('Order summary').count(), 0);
  await button(page, 'Confirm order').click();
  await page.getByText('Select restaurant and food.').waitFor();
  await button(page, 'قیمه').click();
  await button(page, 'دوغ').click();

  // An order pressed while offline has an unknown outcome for the page, and the choices stay so
  // that it can be pressed again. The single POST counted below includes this attempt.
  await device(page, 'setOnline', false);
  await button(page, 'Confirm order').click();
  await page.getByText(/isn’t known whether this was done/).waitFor();
  await device(page, 'setOnline', true);
  const lost = { times: 1, delayMs: 400, drop: 'answer' };
  await control('POST', 'answers', { method: 'POST', path: '/orders$', ...lost });
  await button(page, 'Confirm order').dblclick();
  await page.getByText('Order saved.').waitFor();
  assert.equal((await sent('POST')).length, 1);

  await button(page, 'رستوران بهاران. قیمه · دوغ').click();
  await button(page, 'قورمه‌سبزی').click();
  await control('POST', 'answers', { method: 'PUT', path: '/orders/', times: 1, drop: 'answer' });
  await button(page, 'Confirm order').click();
  await button(page, 'رستوران بهاران. قورمه‌سبزی · دوغ').waitFor();
  // The dish changes but the drink stays, and `more` being empty shows that the change replaced
  // the order instead of adding a second.
  const [order, ...more] = await orders();
  assert.deepEqual([order.foodItemId, more], ['food-ghormeh', []]);

  await button(page, 'Cancel order').click();
  await button(page.getByRole('alertdialog'), 'Cancel order').dblclick();
  await page.getByText('Order cancelled').waitFor();
  await until(async () => !(await button(page, 'Cancel order').isVisible()), 'the day to be free');
  assert.deepEqual(await orders(), []);
  assert.deepEqual(page.faults, []);
});

test('an order that arrives late does not replace what was chosen meanwhile', async () => {
  const page = await openSignedIn(SARA, { viewport: SMALL });
  await button(page, /^غذا/).click();
  await button(page, /\. باز\. /)
    .first()
    .click();
  await button(page, 'رستوران بهاران').click();
  await button(page, 'قیمه').click();
  await button(page, 'دوغ').click();
  await button(page, 'تأیید سفارش').click();
  const own = button(page, /قیمه · دوغ$/);
  await own.waitFor();

  // Without `times` this delay holds for every reading until the answers are deleted. Four seconds
  // are enough to pick another restaurant and dish before the old order arrives.
  await control('POST', 'answers', { path: '/orders/me$', delayMs: 4000 });
  await own.click();
  await button(page, 'آشپزخانهٔ نارنج').click();
  await button(page, 'میرزاقاسمی').click();
  // A request without an answer has a null status, so this waits until the late order has really
  // arrived. Confirming sooner would prove nothing about it.
  await until(async () => (await requests('/orders/me$')).every(({ status }) => status !== null));
  await button(page, 'نوشابه').click();
  await control('DELETE', 'answers');
  await button(page, 'تأیید سفارش').click();
  await button(page, 'آشپزخانهٔ نارنج. میرزاقاسمی · نوشابه').waitFor();
  assert.equal((await orders()).length, 1);

  // With the refresh failing, the last known order must stay on the screen next to a notice that
  // it may be out of date.
  await control('POST', 'answers', { path: '/orders/me$', drop: true });
  await device(page, 'pullToRefresh');
  await page.getByText('آنچه می‌بینید شاید تازه نباشد').waitFor();
  await button(page, 'آشپزخانهٔ نارنج. میرزاقاسمی · نوشابه').waitFor();
  assert.deepEqual(page.faults, []);
});
