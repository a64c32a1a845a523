import { service } from '../service';
import { path, uriQuery, type Id } from '../url';

const predictions = service('predictions');

export const predictionEndpoints = {
  getPredictionCompetitions: <T>() => predictions.get<T>(path`/competitions`),
  getPredictionCompetition: <T>(id: Id) => predictions.get<T>(path`/competitions/${id}`),
  getPredictionFixtures: <T>(id: Id) => predictions.get<T>(path`/competitions/${id}/fixtures`),
  getPredictionLeaderboard: <T>(id: Id, limit = 50) =>
    predictions.get<T>(path`/competitions/${id}/leaderboard`, uriQuery({ limit })),
  submitPrediction: <T>(fixtureId: Id, prediction: object) =>
    predictions.post<T>(path`/fixtures/${fixtureId}/predict`, prediction),
  getPredictionSideBets: <T>(id: Id) => predictions.get<T>(path`/competitions/${id}/side-bets`),
  submitChampionSideBet: <T>(id: Id, team: unknown) =>
    predictions.post<T>(path`/competitions/${id}/side-bets/champion`, { team }),
  submitSemiFinalSideBet: <T>(id: Id, teams: readonly unknown[]) =>
    predictions.post<T>(path`/competitions/${id}/side-bets/semi-final`, { teams }),
};
