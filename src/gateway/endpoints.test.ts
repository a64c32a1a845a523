/*
 * Calls endpoints of `api` with `httpRequest` replaced by a script that records what would be
 * sent, then compares method, path, body and headers. Most plain requests are rows of one table; a
 * new one needs just a name, a call and the expected request. `sent` and the token are renewed
 * before each test, and a test that needs other answers installs its own script. The later tests
 * cover inputs that fail early, time limits, picture forms, empty records and repeated searches.
 */
import { httpRequest } from '../platform/http';
import { api } from './api';
import { scriptHttp, type SentRequest } from './scriptedHttp';
import { setToken } from './transport';

// Only the request function is replaced; the module's other exports stay real.
jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));

let sent: SentRequest[];

beforeEach(() => {
  // A bare success is enough for the table, which looks at the request and not at the answer.
  sent = scriptHttp(jest.mocked(httpRequest), () => ({ body: { success: true } }));
  // Without a token the expected `Authorization` header would be missing.
  setToken('token');
});

const day = '2024-05-01';
/**
 * Shared by the table and by the search test at the end, which builds its expected paths from it.
 */
const farm = '/fisheries/api/v1/farms';
const trips = '/attendance/api/v1/missions';

// prettier-ignore
const REQUESTS: [what: string, call: () => Promise<unknown>, request: string, body?: unknown][] = [
  // Ids are one segment each, wherever they come from.
  ['id with a slash', () => api.getMission('../x?y'), `GET ${trips}/..%2Fx%3Fy`],
  ['first truck', () => api.sendFisheriesTruckToProcessing(4, 0, { processingFactoryId: 'f' }), 'POST /fisheries/api/v1/harvest-plans/4/trucks/0/send-to-processing', { processingFactoryId: 'f' }],
  // Form encoding, component encoding, and the filter that skips what is empty.
  ['form query', () => api.getUnifiedInbox({ since: `${day} 10:00` }), 'GET /attendance/api/v1/inbox/pending?since=2024-05-01+10%3A00'],
  ['component query', () => api.getRoomBookingFreeSlots('a b', day), `GET /organization/api/v1/room-bookings/free-slots?roomId=a%20b&date=${day}`],
  ['farm filter', () => api.listFisheriesFarms({ q: '', city: null, page: 0, limit: 30 }), `GET ${farm}?page=0&limit=30`],
  ['farm text', () => api.listFisheriesFarms('x y'), `GET ${farm}?q=x%20y`],
  ['empty form value', () => api.getEvaluationForm(1, { groupId: '' }), 'GET /evaluation/api/v1/campaigns/1/form?groupId='],
  ['ready-made query', () => api.listLegalContracts('?limit=40'), 'GET /legal/api/v1/contracts?limit=40'],
  ['no filter', () => api.getPageInbox({}), 'GET /attendance/api/v1/page-requests/inbox'],
  ['no mission filter', () => api.getMissions(), `GET ${trips}`],
  ['empty mission filter', () => api.getMissions({}), `GET ${trips}?`],
  // Single values with rules of their own.
  ['history from nothing', () => api.getMyCheckHistory({ from: '', to: day }), `GET /attendance/api/v1/location-checks/me/history?to=${day}`],
  ['summary of month 0', () => api.getMyAttendanceSummary({ year: null, month: 0 }), 'GET /attendance/api/v1/me/summary?month=0'],
  ['ledger of month 0', () => api.getMissionAccountingLedger({ month: 0, employeeId: 7 }), `GET ${trips}/accounting/ledger?employeeId=7`],
  ['day of a log', () => api.getMyLocationLogsDay(` ${day}T10:00 `), `GET /attendance/api/v1/location-logs/me/day?date=${day}`],
  ['tracking', () => api.getTrackingState(), `GET ${trips}/tracking-state?appState=foreground`],
  ['tracking, no state', () => api.getTrackingState(null), `GET ${trips}/tracking-state`],
  ['rate without a city', () => api.getMissionRateForPlace('فارس'), 'GET /attendance/api/v1/mission-rates/for-place?province=%D9%81%D8%A7%D8%B1%D8%B3&city='],
  ['holiday anywhere', () => api.checkHolidayToday(''), 'GET /organization/api/v1/holidays/check'],
  ['print size', () => api.getCorrespondenceLetterPrint(1, 'A4'), 'GET /correspondence/api/v1/letters/1/print'],
  ['signals since', () => api.callSignals(1, Date.UTC(2024, 4, 1, 10)), 'GET /attendance/api/v1/call/1/signals?after=2024-05-01T10%3A00%3A00.000Z'],
  ['signals from the start', () => api.messagingGroupCallSignals(1, 0), 'GET /messaging/api/v1/group-calls/1/signals'],
  ['default limit', () => api.getPredictionLeaderboard(3), 'GET /predictions/api/v1/competitions/3/leaderboard?limit=50'],
  // No body, the given one, or an empty object.
  ['no body', () => api.approveLeaveRequest(1), 'PUT /leave/api/v1/requests/1/approve'],
  ['empty body', () => api.approveAdvanceRequest(1), 'PUT /finance/api/v1/advance/requests/1/approve', {}],
  ['reply draft', () => api.replyCorrespondenceLetter(1), 'POST /correspondence/api/v1/letters/1/reply', {}],
  ['reason and override', () => api.rejectAdvanceRequest(1, 'no', { forceOverride: true }), 'PUT /finance/api/v1/advance/requests/1/reject', { reason: 'no', forceOverride: true }],
  ['reason not given', () => api.cancelMission(1), `POST ${trips}/1/cancel`, { reason: '' }],
  ['amount that is none', () => api.confirmPayment(1, 'x'), `POST ${trips}/1/confirm-payment`, { amount: null }],
  ['call by default', () => api.callInvite(5, { conversationId: '' }), 'POST /attendance/api/v1/call/invite', { toUserId: 5, mediaType: 'audio' }],
  ['run that did not start', () => api.submitRunnerScore(9, 100, null), 'POST /games/api/v1/runner/score', { score: 9, durationMs: 100, runId: null }],
  ['decision', () => api.setFisheriesShopShipmentDecision(1, 2, 'hold'), `POST ${farm}/1/shop-shipments/2/decision`, { decision: 'hold' }],
  ['pairing code', () => api.approveDesktopPairingByCode(' ab1 '), 'POST /authentication/api/v1/desktop/pairing/approve-by-code', { code: 'AB1' }],
];

// Rows have three or four cells. A rest parameter keeps the function's declared length at zero, so
// Jest does not pass its `done` callback in place of an absent body.
test.each(REQUESTS)('%s', async (...row) => {
  const [, call, request, body] = row;
  await call();
  // Exactly one, so a request that is needlessly repeated fails its row as well.
  expect(sent).toHaveLength(1);
  const { method, path, headers, body: sentBody } = sent[0]!;
  expect(`${method} ${path}`).toBe(request);
  // Compared as text, so the order of the keys counts, and no body at all stays distinct from an
  // empty object.
  expect(sentBody).toBe(body === undefined ? undefined : JSON.stringify(body));
  // The JSON content type is expected even on requests without a body.
  expect(headers).toEqual({ 'Content-Type': 'application/json', Authorization: 'Bearer token' });
});

test('what cannot make a request fails before anything is sent', async () => {
  // Encoding leaves dots as they are, so `..` would still climb one level in the path. The table's
  // `../x?y` is fine, as its slash and question mark get encoded.
  await expect(api.approveDesktopPairing('..', 'A')).rejects.toThrow('Invalid id');
  // A text that is no date cannot become an ISO time; JavaScript answers that with a `RangeError`.
  await expect(api.callSignals(1, 'yesterday')).rejects.toThrow(RangeError);
  // A record without a `uri` names no file to upload.
  await expect(api.uploadMissionReceipt(1, {})).rejects.toThrow('Invalid image');
  // Holds for all three calls above: they reject before the script sees any request.
  expect(sent).toEqual([]);
});

test('reads that a form can do without, and a cleared session, never reject', async () => {
  // Replaces the script from `beforeEach`, so from here on every request of this test is answered
  // with 500.
  scriptHttp(jest.mocked(httpRequest), () => ({ status: 500 }));
  // The fallback has the shape of a real answer, so a form can read `data` without a check.
  expect(await api.getLeaveManagers()).toEqual({ data: [] });
  expect(await api.clearFaceSession()).toBeNull();
});

// Each row pairs a limit in milliseconds with a call that must pass it on. Nothing really waits,
// as the script answers at once.
test.each<[number, () => Promise<unknown>]>([
  [60_000, () => api.getMe()],
  [40_000, () => api.waitForNotifications()],
  [120_000, () => api.daGetCapabilities()],
  [180_000, () => api.transcribeLegalBrief(1)],
])('waits up to %i ms', async (timeoutMs, call) => {
  await call();
  expect(sent[0]).toMatchObject({ timeoutMs });
});

describe('pictures', () => {
  beforeEach(() => {
    // Keeps log lines written during these calls out of the test output.
    jest.spyOn(console, 'log').mockImplementation(() => undefined);
  });

  test('enrolment frames go out as a form with the client’s own content type', async () => {
    // The second frame is missing and the third argument is null; neither may leave an empty field
    // in the form.
    await api.requestFaceApproval([{ uri: 'file:///a' }, null, { uri: 'file:///c' }], 'new', null, {
      faceGuideCropOnly: true,
    });
    // Builds the form part expected for one frame. The field name is `image` for each of them, and
    // only the file names differ.
    const image = (uri: string, name: string) => ({
      name: 'image',
      value: { uri, type: 'image/jpeg', name },
    });
    // Frames are numbered by their place in the given list, so the third stays `face-3.jpg`
    // although the second was skipped. The option goes out as the text `1`.
    expect(sent[0]!.body).toEqual([
      image('file:///a', 'face-1.jpg'),
      image('file:///c', 'face-3.jpg'),
      { name: 'reason', value: 'new' },
      { name: 'faceGuideCropOnly', value: '1' },
    ]);
    // There is no `Content-Type` here: a multipart form needs a boundary in it, which only the
    // client that writes the form knows.
    expect(sent[0]!.headers).toEqual({
      Authorization: 'Bearer token',
      'x-trace-id': expect.stringMatching(/^face-approval-\d+-[a-z\d]{8}$/),
    });
  });

  test('a face is verified with its rounded crop box', async () => {
    // Fractions show the rounding: 1.6 becomes 2 and 3.4 becomes 3.
    const crop = { left: 1.6, top: 2, width: 3.4, height: 4, photoWidth: 90, photoHeight: 120 };
    await api.verifyFace({ uri: 'file:///a' }, null, crop);
    // The first part is the picture itself; the rest are plain text fields, compared in the order
    // they were added.
    const [, ...fields] = sent[0]!.body as { name: string; value: string }[];
    expect(fields.map(({ name, value }) => `${name}=${value}`)).toEqual([
      'faceCropLeft=2',
      'faceCropTop=2',
      'faceCropWidth=3',
      'faceCropHeight=4',
      'facePhotoWidth=90',
      'facePhotoHeight=120',
    ]);
  });

  test('without any file the data goes out as JSON', async () => {
    // The entry has a name but no `uri`, so there is no file to attach and the list is serialised
    // as it is.
    await api.verifyFace([{ name: 'x' }]);
    expect(sent[0]).toMatchObject({
      body: '{"image":[{"name":"x"}]}',
      headers: { 'Content-Type': 'application/json' },
    });
  });

  test('a receipt gets the file scheme that it lacks', async () => {
    await api.uploadMissionReceipt(1, { uri: '/data/r.jpg' });
    await api.uploadMissionReceipt(1, { uri: 'content://media/1' });
    // The empty object stands for the category field, already checked in the row above. Array
    // lengths must still agree, so a third field would fail.
    expect(sent.map(({ body }) => body)).toMatchObject([
      [{ value: { uri: 'file:///data/r.jpg' } }, { name: 'category', value: 'receipt' }],
      [{ value: { uri: 'content://media/1' } }, {}],
    ]);
  });
});

it('takes a record without any field for none where its presence says something', async () => {
  // An empty `data` object is truthy, so a caller that tests for its presence would see a leave or
  // mission where there is none.
  scriptHttp(jest.mocked(httpRequest), () => ({ body: { data: {}, windowsToday: [] } }));
  // Only `data` is changed; `windowsToday` beside it comes through untouched.
  expect(await api.getMyActiveLeave()).toEqual({ data: null, windowsToday: [] });
  expect((await api.getMyActiveMission()).data).toBeNull();
});

// The words are asked for as typed first. If that finds nothing, they are asked for once more with
// Persian letters and Latin digits: `كوير ۱۲/٣` becomes `کویر 12/3`. A hit at the first try ends
// the search, as in the first row, and `1405` is not repeated because its second spelling would be
// the same.
test.each([
  ['گزارش ۱۴۰۵', 'گزارش ۱۴۰۵', ['گزارش ۱۴۰۵']],
  ['كوير ۱۲/٣', 'کویر 12/3', ['كوير ۱۲/٣', 'کویر 12/3']],
  ['۰۹۱۲', 'nothing', ['۰۹۱۲', '0912']],
  ['1405', 'nothing', ['1405']],
])('who searches for %s where %s is stored asks for %j', async (typed, stored, asked) => {
  // `sent` is assigned again because this script keeps a list of its own. It answers with a record
  // only when the path holds the stored spelling, so `nothing` leaves both tries empty.
  sent = scriptHttp(jest.mocked(httpRequest), ({ path }) => ({
    body: { data: path.includes(encodeURIComponent(stored)) ? [{ _id: '1' }] : [] },
  }));
  await api.listFisheriesFarms(typed);
  // Compares the whole list, so both the order of the spellings and the absence of a further
  // request are checked.
  expect(sent.map(({ path }) => path)).toEqual(
    asked.map((words) => `${farm}?q=${encodeURIComponent(words)}`),
  );
});
