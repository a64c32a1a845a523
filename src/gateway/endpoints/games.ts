import { service } from '../service';
import { path, uriQuery, type Id } from '../url';

const games = service('games');

interface RunnerResult {
  bestScore?: number;
  rank?: number;
  isNewBest?: boolean;
}

/** One player on the runner's board. */
export interface RunnerRankRow {
  userId: string;
  rank?: number;
  name?: string;
  bestScore?: number;
}

/** One player on a board of table soccer; the department's board tells of the season only. */
export interface TableSoccerRankRow {
  userId: string;
  rank?: number;
  name?: string;
  wins?: number;
  losses?: number;
  points?: number;
  /** Goals scored less those conceded. */
  goalDiff?: number;
  seasonPoints?: number;
  seasonWins?: number;
}

/** The day's challenge: so many matches. */
export interface TableSoccerDaily {
  progress?: number;
  /** 3 when absent. */
  target?: number;
  completed?: boolean;
}

export interface TableSoccerPastMatch {
  id: string;
  /** Anything but "win" and "loss" is a draw. */
  result?: string;
  myScore?: number;
  oppScore?: number;
  opponentName?: string;
}

export interface TableSoccerMyStats {
  profile?: { name?: string };
  season?: { label?: string; points?: number; wins?: number };
  daily?: TableSoccerDaily;
  /** Over all seasons. */
  stats?: { wins?: number; losses?: number; points?: number; rank?: number };
  unlockedCosmetics?: string[];
  matchHistory?: TableSoccerPastMatch[];
}

export interface TableSoccerChallenge {
  id: string;
  isIncoming?: boolean;
  fromName?: string;
  toName?: string;
  /** "pending", "accepted" once the match can be joined, or another word of the service. */
  status?: string;
}

export interface TableSoccerColleague {
  userId: string;
  name?: string;
}

export interface TableSoccerTournament {
  _id: string;
  title?: string;
  /** "open" for sign-up, "active" or "cancelled"; anything else is over. */
  status?: string;
  participants?: { userId?: Id; name?: string }[];
  participantCount?: number;
  /** 4 when absent. */
  minPlayers?: number;
  /** 16 when absent. */
  maxPlayers?: number;
  championName?: string;
  rounds?: TableSoccerRound[];
}

export interface TableSoccerRound {
  roundNumber: number;
  label?: string;
  matches?: TableSoccerRoundMatch[];
}

export interface TableSoccerRoundMatch {
  matchKey: string;
  /** Absent while it isn't known who plays. */
  player1Name?: string;
  player2Name?: string;
  status?: string;
  score?: { player1?: number; player2?: number };
}

export interface TableSoccerTournamentRequest {
  title: string;
  minPlayers: number;
  maxPlayers: number;
}

/** The user's next match of a tournament; joining it sends the whole record back. */
export interface TableSoccerBracketMatch {
  tournamentTitle?: string;
  opponentName?: string;
  [field: string]: unknown;
}

export const gameEndpoints = {
  startRunnerRun: () => games.post<{ runId?: string }>(path`/runner/start`, {}),
  submitRunnerScore: (score: number, durationMs: number, runId: string | null) =>
    games.post<RunnerResult>(path`/runner/score`, { score, durationMs, runId }),
  getRunnerLeaderboard: (limit = 50) =>
    games.get<RunnerRankRow[], { myRank?: number; myBest?: number }>(
      path`/runner/leaderboard`,
      uriQuery({ limit }),
    ),
  getRunnerMyStats: () => games.get<{ bestScore?: number }, { myRank?: number }>(path`/runner/me`),
  getTableSoccerLeaderboard: (limit = 50) =>
    games.get<TableSoccerRankRow[], { myStats?: Partial<TableSoccerRankRow> | null }>(
      path`/table-soccer/leaderboard`,
      uriQuery({ limit }),
    ),
  getTableSoccerDepartmentLeaderboard: (limit = 30) =>
    games.get<TableSoccerRankRow[], { department?: { name?: string }; myRank?: number }>(
      path`/table-soccer/leaderboard/department`,
      uriQuery({ limit }),
    ),
  getTableSoccerMyStats: () => games.get<TableSoccerMyStats>(path`/table-soccer/me`),
  getTableSoccerChallenges: () =>
    games.get<TableSoccerChallenge[], { pendingCount?: number }>(path`/table-soccer/challenges`),
  sendTableSoccerChallenge: (toUserId: Id) =>
    games.post(path`/table-soccer/challenges`, { toUserId }),
  respondTableSoccerChallenge: (id: Id, accept = true) =>
    games.post<{ id?: Id }>(path`/table-soccer/challenges/${id}/respond`, { accept }),
  searchTableSoccerColleagues: (q = '') =>
    games.search<TableSoccerColleague[]>(path`/table-soccer/colleagues/search`, { q }),
  getTableSoccerTournaments: () =>
    games.get<TableSoccerTournament[]>(path`/table-soccer/tournaments`),
  getTableSoccerTournament: (id: Id) =>
    games.get<TableSoccerTournament>(path`/table-soccer/tournaments/${id}`),
  joinTableSoccerTournament: (id: Id) => games.post(path`/table-soccer/tournaments/${id}/join`),
  startTableSoccerTournament: (id: Id) => games.post(path`/table-soccer/tournaments/${id}/start`),
  createTableSoccerTournament: (tournament: TableSoccerTournamentRequest) =>
    games.post(path`/table-soccer/tournaments`, tournament),
  getMyTableSoccerTournamentMatch: () =>
    games.get<TableSoccerBracketMatch | null>(path`/table-soccer/my-tournament-match`),
};
