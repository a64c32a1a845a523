import { AppEvent, emitAppEvent } from '../core/events';
import { connectFeatures } from '../core/feature';
import { beginSession } from '../gateway/currentSession';
import { pause } from '../gateway/waiting';
import { homeToday, lastHomeChange, prefetchHomeSnapshot } from './homeDay';

jest.mock('./trackingStatus', () => ({ trackingStatus: { load: async () => null } }));

const read = (event?: AppEvent) => ({
  load: jest.fn(async () => 'nothing'),
  events: event && [event],
});
const punches = read(AppEvent.MISSION);
const lunch = read(AppEvent.FOOD);
const reads = [punches, lunch, read(), read(), read()];
connectFeatures(() => [{ homeLines: () => [{ tile: 'Food', reads, text: () => '' }] }]);

const after = async (ms: number, answer: string) => {
  await pause(ms);
  return answer;
};
const offline = async () => Promise.reject(new Error('offline'));

beforeEach(() => {
  jest.useFakeTimers({ now: Date.parse('2026-05-04T12:00:00Z') });
  beginSession();
  for (const { load } of reads) load.mockReset().mockImplementation(() => after(100, 'nothing'));
});
afterEach(() => jest.useRealTimers());

test('an event loads what it changes; late answers and failures take nothing away', async () => {
  const home = homeToday();
  punches.load.mockImplementationOnce(() => after(500, 'outside'));
  punches.load.mockImplementationOnce(() => after(100, 'inside'));
  void home.loadAfter(AppEvent.MISSION);
  void home.loadAfter(AppEvent.MISSION);
  await jest.advanceTimersByTimeAsync(1000);
  expect(home.known(punches)).toBe('inside');
  expect(lunch.load).not.toHaveBeenCalled();

  punches.load.mockImplementationOnce(offline);
  await home.loadAfter(AppEvent.MISSION);
  expect([home.known(punches), home.hasFailed(punches)]).toEqual(['inside', true]);

  void home.loadAfter(AppEvent.ATTENDANCE);
  expect(lunch.load).toHaveBeenCalled();
});

test('nothing is kept for the next day or the next employee, however late it comes', async () => {
  const load = () => {
    void homeToday().loadLines();
    return jest.advanceTimersByTimeAsync(1000);
  };
  await load();
  expect(homeToday().known(lunch)).toBe('nothing');
  jest.setSystemTime(Date.parse('2026-05-04T20:31:00Z'));
  expect(homeToday().known(lunch)).toBeUndefined();

  await load();
  lunch.load.mockImplementationOnce(() => after(500, 'late'));
  void homeToday().loadLines();
  beginSession();
  expect(homeToday().known(lunch)).toBeUndefined();
  await jest.advanceTimersByTimeAsync(1000);
  expect(homeToday().known(lunch)).toBeUndefined();
});

test('home goes by the phone’s time again once a wrong date was set right', async () => {
  for (const day of ['2026-05-09', '2026-05-04']) {
    jest.setSystemTime(Date.parse(`${day}T12:00:00Z`));
    void homeToday().loadLines();
    await jest.advanceTimersByTimeAsync(1000);
  }
  expect(new Date(lastHomeChange().at).toISOString()).toMatch(/^2026-05-04/);
});

test('what was read a moment ago or is on its way is not read ahead again', async () => {
  const countAfter = async (ms: number) => {
    void prefetchHomeSnapshot();
    await jest.advanceTimersByTimeAsync(ms);
    return lunch.load.mock.calls.length;
  };
  expect(await countAfter(50)).toBe(1);
  expect(await countAfter(45_000)).toBe(1);
  expect(await countAfter(1000)).toBe(1);
  expect(await countAfter(0)).toBe(2);
});

test('a punch recorded behind the face check is known when home opens', async () => {
  punches.load.mockImplementationOnce(() => after(100, 'outside'));
  void prefetchHomeSnapshot();
  await jest.advanceTimersByTimeAsync(200);
  punches.load.mockImplementationOnce(() => after(100, 'inside'));
  emitAppEvent(AppEvent.ATTENDANCE);
  await jest.advanceTimersByTimeAsync(200);
  expect(homeToday().known(punches)).toBe('inside');
});

test('tells how the newest reads went, once all have answered', async () => {
  const outcomeOf = async (failures: number) => {
    reads.slice(0, failures).forEach(({ load }) => load.mockImplementationOnce(offline));
    void homeToday().loadLines();
    await jest.advanceTimersByTimeAsync(1000);
    return homeToday().outcome();
  };
  expect(await outcomeOf(5)).toBe('failed');
  expect(await outcomeOf(1)).toBe('partial');
  expect(await outcomeOf(0)).toBe('complete');
});
