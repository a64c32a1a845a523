import { service } from '../service';
import { path, uriQuery, type Id } from '../url';

const games = service('games');

interface RunnerResult {
  bestScore?: number;
  rank?: number;
  isNewBest?: boolean;
}

export const gameEndpoints = {
  startRunnerRun: () => games.post<{ runId?: string }>(path`/runner/start`, {}),
  submitRunnerScore: (score: number, durationMs: number, runId: string | null) =>
    games.post<RunnerResult>(path`/runner/score`, { score, durationMs, runId }),
  getRunnerLeaderboard: <T>(limit = 50) =>
    games.get<T>(path`/runner/leaderboard`, uriQuery({ limit })),
  getRunnerMyStats: <T>() => games.get<T>(path`/runner/me`),
  getTableSoccerLeaderboard: <T>(limit = 50) =>
    games.get<T>(path`/table-soccer/leaderboard`, uriQuery({ limit })),
  getTableSoccerDepartmentLeaderboard: <T>(limit = 30) =>
    games.get<T>(path`/table-soccer/leaderboard/department`, uriQuery({ limit })),
  getTableSoccerMyStats: <T>() => games.get<T>(path`/table-soccer/me`),
  getTableSoccerChallenges: <T>() => games.get<T>(path`/table-soccer/challenges`),
  sendTableSoccerChallenge: <T>(toUserId: Id) =>
    games.post<T>(path`/table-soccer/challenges`, { toUserId }),
  respondTableSoccerChallenge: <T>(id: Id, accept = true) =>
    games.post<T>(path`/table-soccer/challenges/${id}/respond`, { accept }),
  searchTableSoccerColleagues: <T>(q = '') =>
    games.get<T>(path`/table-soccer/colleagues/search`, uriQuery({ q })),
  getTableSoccerTournaments: <T>() => games.get<T>(path`/table-soccer/tournaments`),
  getTableSoccerTournament: <T>(id: Id) => games.get<T>(path`/table-soccer/tournaments/${id}`),
  joinTableSoccerTournament: <T>(id: Id) =>
    games.post<T>(path`/table-soccer/tournaments/${id}/join`),
  startTableSoccerTournament: <T>(id: Id) =>
    games.post<T>(path`/table-soccer/tournaments/${id}/start`),
  createTableSoccerTournament: <T>(tournament: object) =>
    games.post<T>(path`/table-soccer/tournaments`, tournament),
  getMyTableSoccerTournamentMatch: <T>() =>
    games.get<T | null>(path`/table-soccer/my-tournament-match`),
};
