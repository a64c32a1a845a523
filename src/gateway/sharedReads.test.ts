import { httpRequest } from '../platform/http';
import { api } from './api';
import { scriptHttp } from './scriptedHttp';
import { setToken } from './transport';

jest.mock('../platform/http', () => ({
  ...jest.requireActual<object>('../platform/http'),
  httpRequest: jest.fn(),
}));

/** Answers nothing by itself; each answer tells which request it belongs to. */
function slowGateway() {
  const waiting: (() => void)[] = [];
  const sent = scriptHttp(jest.mocked(httpRequest), async () => {
    const number = sent.length;
    await new Promise<void>((resolve) => waiting.push(resolve));
    return { body: { data: { number } } };
  });
  const answerNext = () => waiting.shift()?.();
  const answerAll = () => waiting.splice(0).forEach((answer) => answer());
  return { sent, answerNext, answerAll };
}

beforeEach(() => {
  jest.useFakeTimers({ now: 0 });
  setToken('sara');
});
afterEach(() => {
  jest.useRealTimers();
});

test('who asks the same at the same time shares a request, but not the record', async () => {
  const { sent, answerAll } = slowGateway();
  const both = Promise.all([api.getSystemSettings(), api.getSystemSettings()]);
  answerAll();
  const [first, second] = await both;
  expect(first).toEqual(second);
  expect(first.data).not.toBe(second.data);

  const later = api.getSystemSettings();
  answerAll();
  expect(await later).toEqual({ data: { number: 2 } });
  expect(sent).toHaveLength(2);
});

test.each<[string, () => unknown]>([
  ['a change was sent', () => void api.cancelMyLeaveRequest(1)],
  ['the first request has been slow', () => jest.setSystemTime(1000)],
])('a read asks anew once %s', async (_, happen) => {
  const { answerAll } = slowGateway();
  const before = api.getMyActiveLeave();
  happen();
  const after = api.getMyActiveLeave();
  answerAll();
  expect(await after).not.toEqual(await before);
});

test("the next employee's read is one of their own, and the former one's ends", async () => {
  const { sent, answerAll } = slowGateway();
  const before = api.getMyActiveLeave();
  setToken('amir');
  const after = api.getMyActiveLeave();
  answerAll();
  await expect(before).rejects.toMatchObject({ kind: 'signedOut' });
  await after;
  expect(sent).toHaveLength(2);
});

test('a read that began during a change is not shared after it', async () => {
  const { answerNext, answerAll } = slowGateway();
  const change = api.cancelMyLeaveRequest(1);
  const during = api.getMyActiveLeave();
  answerNext();
  await change;
  const after = api.getMyActiveLeave();
  answerAll();
  expect(await after).not.toEqual(await during);
});

test('each long poll is its own', () => {
  const { sent } = slowGateway();
  void api.waitForNotifications();
  void api.waitForNotifications();
  expect(sent).toHaveLength(2);
});
