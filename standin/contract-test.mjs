import assert from 'node:assert/strict';
import { once } from 'node:events';
import http from 'node:http';
import { after, before, beforeEach, test } from 'node:test';
import { createStandin } from './server.mjs';

const SARA = '09120000011';
let standin;

before(async () => {
  standin = await createStandin({ port: 0, print: () => {} });
  standin.holdMs = 400;
});
beforeEach(() => call('POST', '/_standin/reset'));
after(() => standin.close());

async function call(method, path, { body, token } = /** @type {any} */ ({})) {
  const headers = { 'content-type': 'application/json' };
  if (token) headers.authorization = `Bearer ${token}`;
  const answer = await fetch(standin.url + path, { method, headers, body: JSON.stringify(body) });
  return { status: answer.status, body: await answer.json() };
}

async function signIn(phone = SARA) {
  await call('POST', '/gtw/authentication/api/v1/login/otp/request', { body: { phone } });
  const { code } = (await call('GET', `/_standin/otp?phone=${phone}`)).body;
  const login = { body: { phone, otp: code } };
  return (await call('POST', '/gtw/authentication/api/v1/login/otp', login)).body;
}

const refresh = (refreshToken) =>
  call('POST', '/gtw/authentication/api/v1/refresh', { body: { refreshToken } });
const me = (token) => call('GET', '/gtw/authentication/api/v1/me', { token });

async function sendFaces(path, token, count) {
  const form = new globalThis.FormData();
  for (let index = 0; index < count; index += 1) {
    form.append('image', new globalThis.Blob(['photo'], { type: 'image/jpeg' }), 'face.jpg');
  }
  const headers = { authorization: `Bearer ${token}` };
  const url = `${standin.url}/gtw/attendance/api/v1/face/${path}`;
  const answer = await fetch(url, { method: 'POST', headers, body: form });
  return answer.json();
}

test('a code signs in once, and tokens end as asked', async () => {
  const { token, refreshToken, data } = await signIn();
  assert.equal(data.phone, SARA);
  assert.equal((await me(token)).status, 200);
  assert.equal((await me('made-up')).status, 401);

  await call('POST', '/_standin/tokens', { body: { expire: 'access' } });
  assert.equal((await me(token)).status, 401);
  await refresh(refreshToken);
  const renewed = (await refresh(refreshToken)).body;
  assert.equal((await me(renewed.token)).status, 200, 'the first answer may have got lost');
  await refresh(renewed.refreshToken);
  assert.equal((await refresh(refreshToken)).status, 401, 'it is known to have arrived');

  await call('POST', '/_standin/tokens', { body: { expire: 'all' } });
  const refused = await refresh(renewed.refreshToken);
  assert.match(refused.body.error, /invalid or expired refresh/i);
});

test('a locked account signs in but gets nothing else', async () => {
  const { token, locked } = await signIn('09120000013');
  assert.equal(locked, true);
  assert.equal((await me(token)).status, 200);
  assert.equal((await call('GET', '/gtw/leave/api/v1/my-active', { token })).status, 403);
});

test('scripted answers replace, delay or cut the normal one, as often as asked', async () => {
  const { token } = await signIn();
  const script = (body) => call('POST', '/_standin/answers', { body: { path: '/me$', ...body } });

  await script({ times: 1, status: 503, body: { error: 'busy' } });
  assert.deepEqual(await me(token), { status: 503, body: { error: 'busy' } });
  assert.equal((await me(token)).status, 200);

  await script({ times: 1, drop: true });
  await assert.rejects(me(token));

  await script({ method: 'GET', delayMs: 120 });
  const started = Date.now();
  assert.equal((await me(token)).status, 200);
  assert.ok(Date.now() - started >= 110);

  await script({ hold: true });
  const events = [];
  const held = me(token).then(() => events.push('answer'));
  await signIn();
  events.push('release');
  await call('DELETE', '/_standin/answers');
  await held;
  assert.deepEqual(events, ['release', 'answer']);

  for (const answer of [{ status: 500 }, { status: 501 }, { times: 1, status: 429 }]) {
    await script(answer);
  }
  assert.deepEqual([(await me(token)).status, (await me(token)).status], [429, 501]);
});

test('pages of others can neither read nor drive the gateway', async () => {
  const { port, url } = standin;
  const here = `127.0.0.1:${port}`;
  const rebound = `example.org:${port}`;
  for (const { status, ...headers } of [
    { status: 200, origin: url },
    { status: 200, origin: `http://${here}`, host: here },
    { status: 403, origin: 'https://example.org' },
    { status: 403, origin: 'null' },
    { status: 403, origin: `http://${rebound}`, host: rebound },
    { status: 403, host: rebound },
  ]) {
    const request = http.request(`${url}/_standin/requests`, { method: 'DELETE', headers }).end();
    const [answer] = await once(request, 'response');
    answer.resume();
    assert.equal(answer.statusCode, status, JSON.stringify(headers));
  }
});

test('the log keeps paths as they were sent', async () => {
  const { token } = await signIn();
  const path = '/gtw/attendance/api/v1/location-pings/a%2Fb/complete';
  await call('POST', path, { token, body: { lat: 1 } });
  const { body: log } = await call('GET', '/_standin/requests?path=pings');
  assert.equal(log.length, 1);
  const { path: logged, method, body, bearer, status } = log[0];
  assert.deepEqual([logged, method, body, bearer, status], [path, 'POST', { lat: 1 }, token, 404]);
});

test('a waiting phone gets a notification at once, and an empty answer at the end', async () => {
  const { token } = await signIn();
  const first = await call('GET', '/gtw/notifications/api/v1/me?limit=100', { token });
  const wait = (cursor) =>
    call('GET', `/gtw/notifications/api/v1/wait?cursor=${cursor}`, { token });

  const waiting = wait(first.body.meta.nextCursor);
  const item = { type: 'page', data: { fromName: 'x' } };
  const started = Date.now();
  await call('POST', '/_standin/notify', { body: { userId: 'emp-amir', item } });
  await call('POST', '/_standin/notify', { body: { userId: 'emp-sara', item } });
  const { body } = await waiting;
  assert.ok(Date.now() - started < 300);
  assert.deepEqual(
    body.data.map(({ userId, type }) => [userId, type]),
    [['emp-sara', 'page']],
  );

  const later = Date.now();
  assert.deepEqual((await wait(body.meta.nextCursor)).body.data, []);
  assert.ok(Date.now() - later >= 390, 'an empty wait is held');
});

test('a new employee enrols, is approved, and punches in and out', async () => {
  const { token } = await signIn('09120000012');
  const sync = async () =>
    (await call('POST', '/gtw/attendance/api/v1/face/status/sync', { token })).body.data;
  assert.equal((await sync()).enrolled, false);
  await sendFaces('approval-request', token, 5);
  assert.equal((await sync()).pendingRequest, true);
  const decision = { userId: 'emp-amir', approved: true };
  await call('POST', '/_standin/actions/decideFace', { body: decision });
  assert.equal((await sync()).canVerify, true);

  const { body: codes } = await call('GET', '/_standin/state/attendance/qrCodes');
  const punch = (occurredAt) =>
    call('POST', '/gtw/attendance/api/v1/location-checks/qr', {
      token,
      body: { ...codes[0], occurredAt },
    });
  assert.equal((await punch()).body.reason, 'face_session_required');
  assert.deepEqual((await sendFaces('verify', token, 1)).data, { match: true });

  const minutesAgo = (minutes) => new Date(Date.now() - minutes * 60_000).toISOString();
  assert.equal((await punch(minutesAgo(9))).body.meta.type, 'enter');
  assert.equal((await punch(minutesAgo(9))).body.reason, 'punch_cooldown');
  assert.equal((await punch(minutesAgo(5))).body.meta.type, 'exit');
});

test('state can be arranged, and a reset brings back the first one', async () => {
  const holidays = [new Date(Date.now() + 12_600_000).toISOString().slice(0, 10)];
  await call('PUT', '/_standin/state/organization/holidays', { body: holidays });
  const { token } = await signIn();
  const check = await call('GET', '/gtw/organization/api/v1/holidays/check', { token });
  assert.equal(check.body.data.isHoliday, true);
  await call('POST', '/_standin/reset');
  assert.deepEqual((await call('GET', '/_standin/state/organization/holidays')).body, []);
  assert.equal((await me(token)).status, 401);
});

test('a call that both phones have lost makes way for the next one', async () => {
  const { token } = await signIn();
  const accepted = {
    _id: 'call-1',
    fromUserId: 'emp-sara',
    toUserId: 'emp-kaveh',
    status: 'accepted',
  };
  const inviteAfter = async (silentMs) => {
    const calls = [{ ...accepted, heardOfAt: Date.now() - silentMs }];
    await call('PUT', '/_standin/state/attendance/calls', { body: calls });
    const body = { toUserId: 'emp-kaveh' };
    return (await call('POST', '/gtw/attendance/api/v1/call/invite', { token, body })).status;
  };
  assert.equal(await inviteAfter(1000), 409);
  assert.equal(await inviteAfter(10_000), 200);
});

test('a mission goes from the request to the settlement, through everybody whose turn it is', async () => {
  const people = { sara: SARA, hossein: '09120000014', kaveh: '09120000016' };
  Object.assign(people, { maryam: '09120000018', zahra: '09120000020' });
  const tokens = {};
  for (const [name, phone] of Object.entries(people)) tokens[name] = (await signIn(phone)).token;
  const missions = '/gtw/attendance/api/v1/missions';
  const ask = async (name, path, body) => {
    const method = body ? 'POST' : 'GET';
    const answer = await call(method, missions + path, { token: tokens[name], body });
    assert.equal(answer.status, 200, `${name} ${path}: ${answer.body.error}`);
    return answer.body;
  };

  const day = `${new Date().toISOString().slice(0, 10)}T00:00:00.000Z`;
  const place = { province: 'گیلان', city: 'رشت', startDate: day, endDate: day };
  const request = { ...place, managerId: 'emp-hossein', sheba: `IR${'1'.repeat(24)}` };
  const { _id } = (await ask('sara', '', request)).data;
  const flagsOf = async (name) => {
    const { data } = await ask(name, `/${_id}`);
    return Object.keys(data).filter((field) => /^can[AHCD]/.test(field) && data[field] === true);
  };

  assert.deepEqual(await flagsOf('sara'), []);
  assert.deepEqual(await flagsOf('hossein'), ['canApproveManager']);
  await ask('hossein', `/${_id}/approve-manager`, {});
  assert.deepEqual(await flagsOf('zahra'), ['canAccountingReview']);
  await ask('zahra', `/${_id}/approve-ceo`, {});
  assert.deepEqual(await flagsOf('maryam'), ['canHrForwardAdvance']);
  await ask('maryam', `/${_id}/hr/forward-advance`, {});
  assert.deepEqual(await flagsOf('kaveh'), ['canDeferAdvance', 'canConfirmPayment']);

  // Of a budget of 800,000 half is paid; the rest clears what Sara owed.
  const owed = (await ask('sara', `/${_id}`)).data.travelerMissionAccount.employeeOwes;
  const { payment } = await ask('kaveh', `/${_id}/confirm-payment`, { amount: 400_000 });
  assert.equal(payment.debtCleared, 400_000);
  const { data: running } = await ask('sara', `/${_id}`);
  assert.equal(running.status, 'IN_PROGRESS');
  assert.equal(running.travelerMissionAccount.employeeOwes, owed - 400_000);

  await ask('sara', `/${_id}/complete`, { completionReport: 'done' });
  await ask('kaveh', '/accounting/settle', { employeeId: 'emp-sara', missionIds: [_id] });
  const { data: ledger } = await ask('sara', '/accounting/ledger');
  const line = ledger.lines.find(({ missionId }) => missionId === _id);
  assert.deepEqual([line.accounting.isSettled, line.accounting.netBalance], [true, 0]);
});

/** Asks the fisheries service as one of the staff. */
async function fisheries(phone) {
  const { token } = await signIn(phone);
  return (method, path, body) => call(method, `/gtw/fisheries/api/v1${path}`, { token, body });
}
const [HOSSEIN, ALI, NIMA, ELHAM, POUYA] = ['14', '21', '24', '25', '26'].map(
  (end) => `091200000${end}`,
);

test('everybody in the fisheries may only do what is theirs', async () => {
  const staff = { sara: SARA, hossein: HOSSEIN, ali: ALI, nima: NIMA, elham: ELHAM, pouya: POUYA };
  const ask = {};
  for (const [name, phone] of Object.entries(staff)) ask[name] = await fisheries(phone);
  const farm = '/farms/farm-1';
  const verdict = { status: 'verified' };
  const pending = '/farms/farm-2/verify';
  const plan = `${farm}/harvest-plans`;
  const date = { plannedAt: '2026-11-01T00:00:00.000Z' };
  const cases = [
    // The office passes everywhere but in the shops and with what only a farm's creator may do.
    ['nima', 'DELETE', farm, undefined, 403],
    ['nima', 'GET', '/shop-shipments', undefined, 403],
    ['elham', 'GET', '/shop-shipments', undefined, 200],
    ['hossein', 'POST', pending, verdict, 403],
    ['nima', 'POST', pending, verdict, 200],
    ['ali', 'POST', plan, date, 403],
    ['hossein', 'POST', plan, date, 200],
    // Trucks are filled in by whoever organises them; the date stays with the plan's inspector.
    ['ali', 'PUT', `${plan}/plan-1-1`, { trucks: [] }, 200],
    ['ali', 'PUT', `${plan}/plan-1-1`, date, 403],
    ['sara', 'PUT', `${plan}/plan-1-1`, date, 200],
    // An inspector fills in what is assigned to him, and can't hand it on.
    ['pouya', 'PUT', `${farm}/inspections/inspection-1-2`, { inspectorId: 'emp-pouya' }, 200],
    ['pouya', 'PUT', `${farm}/inspections/inspection-1-2`, { inspectorId: 'emp-sara' }, 403],
    ['pouya', 'PUT', `${farm}/inspections/inspection-1-1`, { inspectorId: 'emp-sara' }, 403],
    ['elham', 'PUT', farm, { inventory: { lines: [] } }, 403],
    ['elham', 'PUT', farm, { location: { lat: 36, lng: 52 } }, 200],
    ['sara', 'PUT', `${farm}/contracts/contract-1-3`, {}, 403],
    ['nima', 'PUT', `${farm}/contracts/contract-1-1`, {}, 409],
    ['sara', 'DELETE', farm, undefined, 200],
  ];
  for (const [name, method, path, body, status] of cases) {
    const answer = await ask[name](method, path, body);
    assert.equal(answer.status, status, `${name}: ${method} ${path}`);
  }
});

test('a farm keeps what a change leaves out, and a truck its arrival by its place', async () => {
  const ask = await fisheries(SARA);
  const read = async () => (await ask('GET', '/farms/farm-1')).body.data;
  const before = await read();

  await ask('PUT', '/farms/farm-1', { inventory: { lines: [{ amountTons: 2.5 }] } });
  const after = await read();
  assert.equal(after.inventory.totalTons, 2.5);
  assert.ok(after.inventory.lines[0]._id);
  assert.deepEqual({ ...after, inventory: 0 }, { ...before, inventory: 0 });

  const plan = '/farms/farm-1/harvest-plans/plan-1-1';
  const [first] = before.harvestPlans[0].trucks;
  await ask('PUT', plan, { trucks: [{ driverName: 'نفر تازه' }, {}] });
  const [changed] = (await read()).harvestPlans[0].trucks;
  const { sentToFactoryAt, unloadedAt } = changed;
  assert.deepEqual([sentToFactoryAt, unloadedAt], [first.sentToFactoryAt, first.unloadedAt]);
  assert.deepEqual([changed.driverName, changed.sealNo], ['نفر تازه', undefined]);
});

test('samples that went to the laboratory open one round, however often they are saved', async () => {
  const ask = await fisheries(NIMA);
  const farm = '/farms/farm-4';
  const purchase = {
    inspectionKind: 'purchase',
    labSent: 'done',
    notes: 'x',
    inspectorId: 'emp-sara',
  };
  const { _id } = (await ask('POST', `${farm}/inspections`, purchase)).body.data;
  await ask('PUT', `${farm}/inspections/${_id}`, { inspectionKind: 'purchase', labSent: 'done' });
  const { labs, inspections } = (await ask('GET', farm)).body.data;
  assert.equal(labs.length, 2);
  assert.equal(labs[0].roundId, labs[1].roundId);
  assert.equal(inspections.at(-1).notes, undefined, 'what the form leaves out is cleared');
});

test('a truck goes from the farm to the factory once, and waits again when its session ends', async () => {
  const ask = await fisheries(NIMA);
  const truckAt = (list) =>
    list.some((one) => one.harvestPlanId === 'plan-1-1' && one.truckIndex === 2);
  const session = async () => (await ask('GET', '/processing/sessions/session-2')).body.data;
  const send = () =>
    ask('POST', '/harvest-plans/plan-1-1/trucks/2/send-to-processing', {
      processingFactoryId: 'factory-1',
    });
  const move = () =>
    ask('POST', '/processing/sessions/session-2/inbound-trucks', {
      harvestPlanId: 'plan-1-1',
      truckIndex: 2,
    });

  assert.equal((await move()).status, 409, 'not sent yet');
  assert.deepEqual([(await send()).status, (await send()).status], [200, 409]);
  assert.ok(truckAt((await session()).waitingTrucks));
  assert.deepEqual([(await move()).status, (await move()).status], [200, 409]);
  const { waitingTrucks, inboundTrucks } = await session();
  assert.deepEqual([truckAt(waitingTrucks), truckAt(inboundTrucks)], [false, true]);

  await ask('DELETE', '/processing/sessions/session-2');
  const { data } = (await ask('GET', '/processing/sessions/session-1')).body;
  assert.ok(truckAt(data.waitingTrucks));
  assert.equal(data.cartons.length, 31);
});

test('lab files stay in their tree, and nothing is written over another', async () => {
  const ask = await fisheries(NIMA);
  const file = { contentType: 'text/plain', contentBase64: 'data:text/plain;base64,2KI=' };
  const upload = (path, name) => ask('POST', '/lab-files/upload', { path, name, ...file });
  const move = (from, to) => ask('POST', '/lab-files/move', { from, to, isFolder: true });
  const list = async (path) =>
    (await ask('GET', `/lab-files?path=${encodeURIComponent(path)}`)).body;
  const names = async (path) => (await list(path)).data.items.map(({ name }) => name);

  assert.equal((await upload('خالی', 'a.txt')).status, 200);
  for (const [path, name, status] of [
    ['خالی', 'a.txt', 409],
    ['خالی', '..', 400],
    ['خالی', 'b/c', 400],
    ['../x', 'a.txt', 400],
    ['missing', 'a.txt', 404],
  ]) {
    assert.equal((await upload(path, name)).status, status, `${path} ${name}`);
  }
  assert.equal((await move('گزارش‌ها', 'گزارش‌ها/۱۴۰۵/x')).status, 400);
  assert.equal((await move('خالی', 'عکس‌ها/خالی')).status, 200);
  assert.deepEqual(await names('عکس‌ها/خالی'), ['a.txt']);
  assert.equal((await list('خالی')).error, 'Not found');
});

test('scores are kept by run, and challenges and tournaments are seen by both sides', async () => {
  const as = async (phone) => {
    const { token } = await signIn(phone);
    return async (method, path, body) =>
      (await call(method, `/gtw/games/api/v1${path}`, { token, body })).body;
  };
  const [sara, kaveh, narges] = [await as(SARA), await as('09120000016'), await as('09120000015')];
  const { runId } = (await sara('POST', '/runner/start', {})).data;
  const score = (value, id) =>
    sara('POST', '/runner/score', { score: value, durationMs: 1, runId: id });
  assert.deepEqual((await score(200, runId)).data, { bestScore: 200, rank: 3, isNewBest: true });
  assert.equal((await score(9000, runId)).error, 'Unknown run');
  assert.equal((await score(100, null)).data.isNewBest, false);

  const challenges = '/table-soccer/challenges';
  await sara('POST', challenges, { toUserId: 'emp-kaveh' });
  const incoming = await kaveh('GET', challenges);
  assert.equal(incoming.pendingCount, 1);
  await kaveh('POST', `${challenges}/${incoming.data[0].id}/respond`, { accept: true });
  assert.equal((await sara('GET', challenges)).data[0].status, 'accepted');

  const cup = '/table-soccer/tournaments/cup-open';
  assert.equal((await narges('POST', `${cup}/start`)).error, 'Too few players');
  await sara('POST', `${cup}/join`);
  assert.equal((await sara('POST', `${cup}/start`)).error, 'Only managers may do this');
  await narges('POST', `${cup}/start`);
  const play = (home, away, matchKey) =>
    call('POST', '/_standin/actions/finishSoccerMatch', {
      body: { home, away, matchKey, score: { home: 3, away: 1 }, tournamentId: 'cup-open' },
    });
  await play('emp-kaveh', 'emp-elham', '1-1');
  await play('emp-sara', 'emp-nima', '1-2');
  await play('emp-sara', 'emp-kaveh', '2-1');
  const { status, championName, rounds } = (await kaveh('GET', cup)).data;
  assert.deepEqual([status, championName, rounds.length], ['finished', 'سارا محمدی', 2]);
});

test('an export takes its kilograms from the licences, and its weights are kept as numbers', async () => {
  const { token } = await signIn();
  const ask = (method, path, body) =>
    call(method, `/gtw/project-management/api/v1${path}`, { token, body });
  const inventory = async () => (await ask('GET', '/boards/board-export')).body.data.inventory;
  const add = (requestedKg) =>
    ask('POST', '/lists/list-quota/cards', { title: 'Trout', requestedKg });

  const { availableKg } = await inventory();
  assert.equal((await add(availableKg + 1)).status, 400);
  const { _id } = (await add(availableKg)).body.data;
  assert.equal((await inventory()).availableKg, 0);
  await ask('POST', '/boards/board-export/license-entries', { quantityKg: 50 });
  await ask('PATCH', `/cards/${_id}/move`, { listId: 'list-logistics' });
  const { availableKg: left, logisticsKg } = await inventory();
  assert.deepEqual([left, logisticsKg], [50, availableKg]);

  const weigh = (licenseQuotaKg) =>
    ask('PUT', `/cards/${_id}`, { export: { requestedKg: availableKg, licenseQuotaKg } });
  assert.equal((await weigh('12.')).body.data.export.licenseQuotaKg, 12);
  assert.equal((await weigh('twelve')).status, 400);
});
