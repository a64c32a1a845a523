/*
 * Checks the rules for competitions, matches and typed predictions against tables of cases. The
 * time-dependent match rules get a fixed `NOW`, so the results don't hang on the day the tests
 * run. The draft cases go through `problemsOf` first and reach `predictionOf` only when it finds
 * nothing, the order in which a form would use them.
 */
import type {
  PredictionCompetitionRecord,
  PredictionFixtureRecord,
} from '../gateway/endpoints/predictions';
import { bucketOf, sortCompetitions } from './competitions';
import {
  canPredictFixture,
  isFixtureFinished,
  pointsTone,
  sortFixturesByKickoff,
} from './fixtures';
import { asksForWinner, predictionOf, problemsOf } from './prediction';

/**
 * `EARLIER` and `LATER` lie one hour on either side.
 */
const NOW = Date.parse('2026-06-01T12:00:00Z');
const EARLIER = '2026-06-01T11:00:00Z';
const LATER = '2026-06-01T13:00:00Z';

// The third case shows the kickoff outweighing the status: closed, yet held by `active`.
test.each<[Omit<PredictionCompetitionRecord, '_id'>, string]>([
  [{ status: 'active' }, 'active all'],
  [{ status: 'closed' }, 'closed all'],
  [{ status: 'closed', nextKickoffAt: LATER }, 'active all'],
  [{ status: 'draft', nextKickoffAt: null }, 'all'],
])('a competition with %j stands under %s', (competition, buckets) => {
  // Adds the `_id` that the type requires and the table leaves out.
  const holds = (name: string) => bucketOf(name).holds({ _id: '1', ...competition });
  expect(['active', 'closed', 'all'].filter(holds).join(' ')).toBe(buckets);
});

test('competitions with matches ahead come first, the others by their Persian titles', () => {
  const titled = (title: string, nextKickoffAt?: string) => ({ _id: title, title, nextKickoffAt });
  const sorted = sortCompetitions([
    titled('گلف'),
    titled('پینگ‌پنگ'),
    titled('ب', LATER),
    titled('ی', EARLIER),
  ]);
  // The two dated ones lead by time, 11:00 before 13:00, though their titles would sort the other
  // way round. The undated two follow by title.
  expect(sorted.map(({ title }) => title)).toEqual(['ی', 'ب', 'پینگ‌پنگ', 'گلف']);
});

// Kickoff exactly at `NOW` is no longer ahead: a scheduled match is shut and a finished one
// counts. An unreadable or missing date compares as not ahead as well, so `soon` can't be
// predicted, while a finished match without a date is finished.
test.each<[status: string, kickoffAt: string | undefined, state: string]>([
  ['scheduled', LATER, 'open'],
  ['scheduled', new Date(NOW).toISOString(), 'neither'],
  ['scheduled', 'soon', 'neither'],
  ['finished', new Date(NOW).toISOString(), 'finished'],
  ['finished', undefined, 'finished'],
  ['finished', LATER, 'neither'],
  ['cancelled', LATER, 'neither'],
])('a match that is %s, with its kickoff at %s, is %s', (status, kickoffAt, state) => {
  const fixture = { _id: '1', status, kickoffAt };
  const isFinished = isFixtureFinished(fixture, NOW);
  const isOpen = canPredictFixture(fixture, NOW);
  expect(isFinished ? 'finished' : isOpen ? 'open' : 'neither').toBe(state);
});

test('matches ahead stand before those that are over, and each of them nearest to now', () => {
  const match = (_id: string, status: string, kickoffAt?: string) => ({ _id, status, kickoffAt });
  const sorted = sortFixturesByKickoff(
    [
      match('long over', 'finished', '2026-05-01T12:00:00Z'),
      match('cancelled', 'cancelled', LATER),
      match('next week', 'scheduled', '2026-06-08T12:00:00Z'),
      match('result too early', 'finished', LATER),
      match('over', 'finished', EARLIER),
      match('running', 'scheduled', EARLIER),
      match('undated', 'scheduled'),
    ],
    NOW,
  );
  // `undated` counts as time 0 and so leads those not yet over. `result too early` is finished by
  // status but starts at 13:00, so it stays among them. From `cancelled` on, the order runs
  // backwards in time.
  expect(sorted.map(({ _id }) => _id)).toEqual([
    'undated',
    'running',
    'result too early',
    'next week',
    'cancelled',
    'over',
    'long over',
  ]);
});

test('a few points are no good tone', () => {
  // The text `12` is read as a number. `undefined` and `x` become NaN, fail each comparison and
  // share the neutral tone with 0.
  const tones = ['12', 7, 5, 2, 0, undefined, 'x'].map((points) => pointsTone(points).color);
  expect(tones).toEqual([
    '#27D184',
    '#0d9f6e',
    '#FFAA45',
    '#FF6670',
    ...Array<string>(3).fill('#7F93A1'),
  ]);
});

const NORMAL: PredictionFixtureRecord = { _id: '1' };
const KNOCKOUT: PredictionFixtureRecord = { _id: '2', stage: 'knockout' };

// Blank fields count as 0. A winner is passed on for a knockout draw only: `home` is dropped from
// 1:2 in a normal match, and `away` from 2:1 in a knockout.
test.each([
  [NORMAL, '', ' ', undefined, '0:0'],
  [NORMAL, '۱', '+2', 'home', '1:2'],
  [NORMAL, '-1', '0', undefined, 'home: predictions.scoreInvalid'],
  [NORMAL, '1', '1.5', undefined, 'away: predictions.scoreInvalid'],
  [NORMAL, '0x1', '0', undefined, 'home: predictions.scoreInvalid'],
  [KNOCKOUT, '', '', undefined, 'winner: predictions.winnerRequired'],
  [KNOCKOUT, '2', '2', 'away', '2:2 away'],
  [KNOCKOUT, '2', '1', 'away', '2:1'],
] as const)('in %j "%s" to "%s" with %s gives %s', (fixture, home, away, winner, expected) => {
  const draft = { home, away, winner };
  // The first problem in the order home, away, winner; fields without one hold `false`.
  const problem = Object.entries(problemsOf(fixture, draft)).find(([, text]) => text);
  if (problem) return expect(problem.join(': ')).toBe(expected);
  const { homeScore, awayScore, predictedWinner } = predictionOf(fixture, draft);
  expect([`${homeScore}:${awayScore}`, predictedWinner].filter(Boolean).join(' ')).toBe(expected);
});

test('the winner is asked for after a typed draw only', () => {
  const asks = (home: string, away: string) =>
    asksForWinner(KNOCKOUT, { home, away, winner: undefined });
  // Two empty fields are equal but not typed, so nothing is asked yet. `1` and `01` both read as
  // 1, which makes a draw.
  expect([asks('', ''), asks('1', '01'), asks('1', '2')]).toEqual([false, true, false]);
});
