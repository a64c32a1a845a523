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
  getRunnerLeaderboard: (limit = 50) => games.get(path`/runner/leaderboard`, uriQuery({ limit })),
  getRunnerMyStats: () => games.get(path`/runner/me`),
  getTableSoccerLeaderboard: (limit = 50) =>
    games.get(path`/table-soccer/leaderboard`, uriQuery({ limit })),
  getTableSoccerDepartmentLeaderboard: (limit = 30) =>
    games.get(path`/table-soccer/leaderboard/department`, uriQuery({ limit })),
  getTableSoccerMyStats: () => games.get(path`/table-soccer/me`),
  getTableSoccerChallenges: () => games.get(path`/table-soccer/challenges`),
  sendTableSoccerChallenge: (toUserId: Id) =>
    games.post(path`/table-soccer/challenges`, { toUserId }),
  respondTableSoccerChallenge: (id: Id, accept = true) =>
    games.post(path`/table-soccer/challenges/${id}/respond`, { accept }),
  searchTableSoccerColleagues: (q = '') =>
    games.get(path`/table-soccer/colleagues/search`, uriQuery({ q })),
  getTableSoccerTournaments: () => games.get(path`/table-soccer/tournaments`),
  getTableSoccerTournament: (id: Id) => games.get(path`/table-soccer/tournaments/${id}`),
  joinTableSoccerTournament: (id: Id) => games.post(path`/table-soccer/tournaments/${id}/join`),
  startTableSoccerTournament: (id: Id) => games.post(path`/table-soccer/tournaments/${id}/start`),
  createTableSoccerTournament: (tournament: object) =>
    games.post(path`/table-soccer/tournaments`, tournament),
  getMyTableSoccerTournamentMatch: () => games.get(path`/table-soccer/my-tournament-match`),
};
