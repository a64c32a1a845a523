/*
 * Joins the company's Wi-Fi on a simulated phone, from no network in range to a connection, and
 * then searches for its password wherever the page could have left it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { button, control, device, openSignedIn, SARA } from './app.mjs';

test('the company Wi-Fi is joined by a tap, and its password stays out of sight', async () => {
  const page = await openSignedIn(SARA, { language: 'en' });
  // The button is looked up anew at each use, so it can be named before the network is in range.
  const office = button(page, /^Karaneh-Office\./);
  await button(page, /^Attendance/).click();
  await button(page, /^Company Wi‑Fi/).click();
  await page.getByText('No company Wi‑Fi in range').waitFor();

  await device(page, 'setVisibleNetworks', [
    { ssid: 'Cafe', bssid: '02:00:00:00:00:01', level: -30 },
    { ssid: 'Karaneh-Office', bssid: '02:1a:5c:00:10:01', level: -60 },
  ]);
  await device(page, 'pullToRefresh');
  await page.getByText('Good signal').waitFor();
  // With Wi-Fi switched off, a tap has to ask for it instead of joining.
  await device(page, 'setDevice', { wifiEnabled: false });
  await office.click();
  await page.getByText('Turn on Wi‑Fi').waitFor();
  await device(page, 'setDevice', { wifiEnabled: true });
  await office.click();
  await page.getByText('Connected now').waitFor();
  assert.equal((await device(page, 'device')).wifi.ssid, 'Karaneh-Office');

  const [place] = await control('GET', 'state/organization/workPlaces');
  const { password } = place.wifiAccessPoints[0];
  const seen = await page.evaluate(
    () =>
      JSON.stringify([{ ...localStorage }, window.velmDevice.nativeCalls()]) +
      document.documentElement.outerHTML,
  );
  // Without the first half, a missing password would be searched for as the text "undefined", and
  // the check could pass without having tested anything.
  assert.ok(password && !seen.includes(password));
  assert.deepEqual(page.faults, []);
});
