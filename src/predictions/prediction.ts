import type { TextKey } from '../core/i18n';
import { readDecimal } from '../core/numberInput';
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

/** The winner is asked for once a draw has been typed. */
export const asksForWinner = (fixture: PredictionFixtureRecord, { home, away }: PredictionDraft) =>
  isKnockout(fixture) && home !== '' && away !== '' && readDecimal(home) === readDecimal(away);

/** A field that was left empty stands for no goals. */
export function readPrediction(
  fixture: PredictionFixtureRecord,
  { home, away, winner }: PredictionDraft,
): { prediction: ScorePrediction } | { problem: TextKey } {
  const prediction = { homeScore: readDecimal(home), awayScore: readDecimal(away) };
  const { homeScore, awayScore } = prediction;
  if (!(homeScore >= 0 && awayScore >= 0)) return { problem: 'predictions.scoreInvalid' };
  if (!isKnockout(fixture) || homeScore !== awayScore) return { prediction };
  if (!winner) return { problem: 'predictions.winnerRequired' };
  return { prediction: { ...prediction, predictedWinner: winner } };
}
