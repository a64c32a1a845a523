import { readNumber } from '../core/numberInput';
import type { Problems } from '../core/useDraft';
import type {
  PredictionFixtureRecord,
  ScorePrediction,
  Side,
} from '../gateway/endpoints/predictions';
import { isKnockout } from './fixtures';

/** What stands in the sheet: the scores as they were typed. */
export interface PredictionDraft {
  home: string;
  away: string;
  /** Of a draw. */
  winner: Side | undefined;
}

export function draftOf({ myPrediction }: PredictionFixtureRecord): PredictionDraft {
  return {
    home: String(myPrediction?.homeScore ?? ''),
    away: String(myPrediction?.awayScore ?? ''),
    winner: myPrediction?.predictedWinner || undefined,
  };
}

/** A field that was left empty stands for no goals. */
const goalsOf = (typed: string) => (typed.trim() ? readNumber(typed, { whole: true }) : 0);

/** The winner is asked for once a draw has been typed. */
export const asksForWinner = (fixture: PredictionFixtureRecord, { home, away }: PredictionDraft) =>
  isKnockout(fixture) && home !== '' && away !== '' && goalsOf(home) === goalsOf(away);

export function problemsOf(
  fixture: PredictionFixtureRecord,
  { home, away, winner }: PredictionDraft,
): Problems<PredictionDraft> {
  const isNoScore = (typed: string) => !(goalsOf(typed) >= 0) && 'predictions.scoreInvalid';
  const isDraw = isKnockout(fixture) && goalsOf(home) === goalsOf(away);
  return {
    home: isNoScore(home),
    away: isNoScore(away),
    winner: isDraw && !winner && 'predictions.winnerRequired',
  };
}

export function predictionOf(
  fixture: PredictionFixtureRecord,
  { home, away, winner }: PredictionDraft,
): ScorePrediction {
  const [homeScore, awayScore] = [goalsOf(home), goalsOf(away)];
  const isDraw = isKnockout(fixture) && homeScore === awayScore;
  return { homeScore, awayScore, ...(isDraw && { predictedWinner: winner }) };
}
