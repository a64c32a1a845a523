import { colors } from '../core/theme';
import type { PredictionFixtureRecord, Side } from '../gateway/endpoints/predictions';

type Fixture = PredictionFixtureRecord;

const kickoffOf = ({ kickoffAt }: Fixture) => Date.parse(kickoffAt ?? '');

export const isKnockout = ({ stage }: Fixture): boolean => stage === 'knockout';

export const canPredictFixture = (fixture: Fixture, now = Date.now()): boolean =>
  fixture.status === 'scheduled' && kickoffOf(fixture) > now;

/** A result that was entered before its match began doesn't count yet. */
export const isFixtureFinished = (fixture?: Fixture, now = Date.now()): boolean =>
  fixture?.status === 'finished' && !(kickoffOf(fixture) > now);

/** What is still to come, the soonest first, then what is over, the latest first. */
export function sortFixturesByKickoff(fixtures: readonly Fixture[], now = Date.now()): Fixture[] {
  const isDone = (fixture: Fixture) =>
    fixture.status === 'cancelled' || isFixtureFinished(fixture, now);
  const kickoff = (fixture: Fixture) => kickoffOf(fixture) || 0;
  const byKickoff = [...fixtures].sort((a, b) => kickoff(a) - kickoff(b));
  const done = fixtures.filter(isDone).sort((a, b) => kickoff(b) - kickoff(a));
  return [...byKickoff.filter((fixture) => !isDone(fixture)), ...done];
}

/** Who wins by the user's prediction. */
export function predictedWinner({ myPrediction }: Fixture): Side | undefined {
  if (!myPrediction) return undefined;
  const { homeScore, awayScore, predictedWinner: afterDraw } = myPrediction;
  if (homeScore === awayScore) return afterDraw || undefined;
  return homeScore > awayScore ? 'home' : 'away';
}

interface Tone {
  /** A six-digit hex colour. */
  color: string;
  background: string;
}

/** The better the prediction, the greener. */
export function pointsTone(points: unknown): Tone {
  const n = Number(points);
  const tone = (color: string, opacity = '22') => ({ color, background: color + opacity });
  if (n >= 10) return tone(colors.systemGreen);
  if (n >= 7) return tone('#0d9f6e');
  if (n >= 5) return tone(colors.systemOrange);
  if (n > 0) return tone(colors.systemRed, '18');
  return { color: colors.tertiaryLabel, background: colors.fill };
}
