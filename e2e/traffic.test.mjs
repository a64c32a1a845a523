/*
 * Sets an upper limit on the requests that opening the app and punching may cost. Each count is
 * taken only after the log has been quiet for a while, so late requests are included.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { control, device, openApp, requests, signIn, until } from './app.mjs';
import { FRONT_DOOR, reader } from './attendance.mjs';

const QUIET_MS = 1500;

/** The app's requests so far, as soon as it has asked all that it wants to know. */
const allRequests = () =>
  until(async () => {
    const log = await requests('^/gtw/');
    // An empty log gives NaN, which is never greater than the limit, so the wait goes on until
    // something was asked.
    const since = Date.now() - Date.parse(log.at(-1)?.at);
    return since > QUIET_MS && log.map(({ method, path }) => `${method} ${path}`);
  }, 'the app to stop asking');

function assertAtMost(most, log) {
  assert.ok(log.length <= most, `${log.length} requests:\n${log.sort().join('\n')}`);
}

test('opening the app and punching ask the gateway no more than they need', async () => {
  const page = await openApp();
  await signIn(page);
  await reader(page);
  assertAtMost(45, await allRequests());

  // Starts the count afresh, so that the 18 cover the punch alone.
  await control('DELETE', 'requests');
  await device(page, 'holdTag', FRONT_DOOR);
  await until(async () => (await requests('/nfc$')).length, 'the punch');
  assertAtMost(18, await allRequests());
});
