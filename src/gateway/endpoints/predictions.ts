import { service } from '../service';
import { path, uriQuery, type Id } from '../url';

const predictions = service('predictions');

export const predictionEndpoints = {
  getPredictionCompetitions: () => predictions.get(path`/competitions`),
  getPredictionCompetition: (id: Id) => predictions.get(path`/competitions/${id}`),
  getPredictionFixtures: (id: Id) => predictions.get(path`/competitions/${id}/fixtures`),
  getPredictionLeaderboard: (id: Id, limit = 50) =>
    predictions.get(path`/competitions/${id}/leaderboard`, uriQuery({ limit })),
  submitPrediction: (fixtureId: Id, prediction: object) =>
    predictions.post(path`/fixtures/${fixtureId}/predict`, prediction),
  getPredictionSideBets: (id: Id) => predictions.get(path`/competitions/${id}/side-bets`),
  submitChampionSideBet: (id: Id, team: unknown) =>
    predictions.post(path`/competitions/${id}/side-bets/champion`, { team }),
  submitSemiFinalSideBet: (id: Id, teams: readonly unknown[]) =>
    predictions.post(path`/competitions/${id}/side-bets/semi-final`, { teams }),
};
