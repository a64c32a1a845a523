import { service } from '../service';
import { path, uriQuery, type Id } from '../url';

const predictions = service('predictions');

export interface PredictionCompetitionRecord {
  _id: string;
  title?: string;
  /** "active", "closed" or another one. */
  status?: string;
  /** Of the next match that can still be predicted. */
  nextKickoffAt?: string | null;
  sportType?: string;
}

export type Side = 'home' | 'away';

/** What an employee says about a match. */
export interface ScorePrediction {
  homeScore: number;
  awayScore: number;
  /** Who goes on after a draw in a knockout match. */
  predictedWinner?: Side;
}

export interface PredictionFixtureRecord {
  _id: string;
  homeTeam?: string;
  awayTeam?: string;
  kickoffAt?: string;
  /** "scheduled", "finished", "cancelled" or another one. */
  status?: string;
  /** "knockout" for a match that somebody has to win. */
  stage?: string;
  actualHomeScore?: number | null;
  actualAwayScore?: number | null;
  myPrediction?: (ScorePrediction & { points?: number | string }) | null;
}

export interface PredictionLeaderboardEntry {
  userId: string;
  rank?: number;
  name?: string;
  totalPoints?: number;
}

export interface PredictionStanding {
  rank?: number;
  totalPoints?: number;
  /** Those of the side bets among them. */
  sidePoints?: number;
}

interface SideBet {
  open?: boolean;
  closesAt?: string;
}

/** What a competition lets people bet on beside its matches. */
export interface PredictionSideBets {
  knockoutTeams?: string[];
  champion?: SideBet & { points?: number };
  semiFinal?: SideBet & { pointsPerTeam?: number };
}

export interface SideBetPicks {
  champion?: { championTeam?: string; points?: number } | null;
  semiFinal?: { semiFinalTeams?: string[]; points?: number } | null;
}

export const predictionEndpoints = {
  getPredictionCompetitions: () =>
    predictions.get<PredictionCompetitionRecord[]>(path`/competitions`),
  getPredictionCompetition: (id: Id) => predictions.get(path`/competitions/${id}`),
  getPredictionFixtures: (id: Id) =>
    predictions.get<PredictionFixtureRecord[]>(path`/competitions/${id}/fixtures`),
  getPredictionLeaderboard: (id: Id, limit = 50) =>
    predictions.get<PredictionLeaderboardEntry[], { myRank?: PredictionStanding | null }>(
      path`/competitions/${id}/leaderboard`,
      uriQuery({ limit }),
    ),
  submitPrediction: (fixtureId: Id, prediction: ScorePrediction) =>
    predictions.post(path`/fixtures/${fixtureId}/predict`, prediction),
  getPredictionSideBets: (id: Id) =>
    predictions.get<PredictionSideBets, { myPicks?: SideBetPicks | null }>(
      path`/competitions/${id}/side-bets`,
    ),
  submitChampionSideBet: (id: Id, team: string) =>
    predictions.post(path`/competitions/${id}/side-bets/champion`, { team }),
  submitSemiFinalSideBet: (id: Id, teams: readonly string[]) =>
    predictions.post(path`/competitions/${id}/side-bets/semi-final`, { teams }),
};
