/*
 * Answers the requests of a running game and of table soccer, and sets up the state they share
 * under state.games. A run takes two calls: the start hands out an id tied to the user, and the
 * score that comes with it uses it up. Table soccer gets its rankings, stats and draws from its
 * own modules, while challenges and signups are checked and changed here, in place. The handlers
 * count on refuse to end the call: the lines after a check take it as passed.
 */
import { randomUUID } from 'node:crypto';
import { findById, refuse } from '../http.mjs';
import { publicPerson } from '../organisation.mjs';
import { exampleMatches, ranking, seasonRanking, statsOf } from '../tableSoccer/matches.mjs';
import {
  drawRound,
  exampleTournaments,
  newTournament,
  nextMatchOf,
} from '../tableSoccer/tournaments.mjs';

const MANAGERS = ['super_admin', 'admin', 'ceo'];

export function initialState() {
  return {
    /** The best score of everybody who has run. */
    scores: { 'emp-kaveh': 412, 'emp-elham': 285, 'emp-reza': 133 },
    /** By the id that its start was answered with; a score ends the run. */
    runs: {},
    departments: [
      {
        name: 'عملیات مزارع',
        userIds: ['emp-sara', 'emp-hossein', 'emp-ali', 'emp-pouya', 'emp-nima'],
      },
      { name: 'اداری و مالی', userIds: ['emp-kaveh', 'emp-reza', 'emp-zahra', 'emp-maryam'] },
    ],
    matches: exampleMatches(),
    challenges: [
      { id: 'challenge-1', from: 'emp-kaveh', to: 'emp-sara', status: 'pending' },
      { id: 'challenge-2', from: 'emp-sara', to: 'emp-nima', status: 'accepted' },
      { id: 'challenge-3', from: 'emp-sara', to: 'emp-reza', status: 'declined' },
    ],
    tournaments: exampleTournaments(),
  };
}

export const routes = {
  /** @type {Answers<'startRunnerRun'>} */
  'POST /runner/start': ({ user, state }) => {
    // Stored with its owner, so that a score can be matched to the user who started the run. A
    // second start leaves the first run open.
    const runId = randomUUID();
    state.games.runs[runId] = user._id;
    return { data: { runId } };
  },

  /** @type {Answers<'submitRunnerScore', { score: number, durationMs: number, runId: string | null }>} */
  'POST /runner/score': ({ user, state, body: { score, runId } }) => {
    const { runs, scores } = state.games;
    // Strings, fractions and missing values fail the integer test. With zero refused too, a first
    // score beats the 0 that stands for no score below.
    if (!Number.isInteger(score) || score <= 0) refuse(400, 'Invalid score');
    // A run id of null skips this check; another has to be open and belong to the user.
    if (runId !== null && runs[runId] !== user._id) refuse(409, 'Unknown run');
    // Removed after the checks and whatever the score, so a refused score leaves the run open,
    // while sending an accepted one again gets the 409.
    delete runs[runId ?? ''];
    // An equal score is no new best: at 133, another 133 changes nothing and 134 is stored.
    const isNewBest = score > (scores[user._id] ?? 0);
    if (isNewBest) scores[user._id] = score;
    return { data: { bestScore: scores[user._id], rank: runnerRank(state, user), isNewBest } };
  },

  /** @type {Answers<'getRunnerLeaderboard'>} */
  'GET /runner/leaderboard': ({ user, state, query }) => ({
    data: runnerBoard(state).slice(0, Number(query.limit) || 50),
    myRank: runnerRank(state, user),
    myBest: state.games.scores[user._id],
  }),

  /** @type {Answers<'getRunnerMyStats'>} */
  'GET /runner/me': ({ user, state }) => ({
    data: { bestScore: state.games.scores[user._id] },
    myRank: runnerRank(state, user),
  }),

  /** @type {Answers<'getTableSoccerMyStats'>} */
  'GET /table-soccer/me': ({ user, state }) => ({ data: statsOf(state, user) }),

  /** @type {Answers<'getTableSoccerLeaderboard'>} */
  'GET /table-soccer/leaderboard': ({ user, state, query }) => {
    // Kept whole, so that users below the cut still find their own stats. A limit that is missing,
    // zero or not a number gives 50 rows.
    const players = ranking(state);
    return {
      data: players.slice(0, Number(query.limit) || 50),
      myStats: players.find(({ userId }) => userId === user._id),
    };
  },

  /** @type {Answers<'getTableSoccerDepartmentLeaderboard'>} */
  'GET /table-soccer/leaderboard/department': ({ user, state, query }) => {
    // A user in no department gets an empty list, with neither department nor rank.
    const department = state.games.departments.find(({ userIds }) => userIds.includes(user._id));
    // Ranks are counted again after the filter: players who are second and fifth of everybody
    // become 1 and 2 here. This needs seasonRanking to return them in order.
    const players = seasonRanking(state)
      .filter(({ userId }) => department?.userIds.includes(userId))
      .map(({ userId, name, points, wins }, index) => ({
        userId,
        name,
        rank: index + 1,
        seasonPoints: points,
        seasonWins: wins,
      }));
    return {
      data: players.slice(0, Number(query.limit) || 30),
      department: department && { name: department.name },
      myRank: players.find(({ userId }) => userId === user._id)?.rank,
    };
  },

  /** @type {Answers<'getTableSoccerChallenges'>} */
  'GET /table-soccer/challenges': ({ user, state }) => {
    const own = state.games.challenges.filter(({ from, to }) => [from, to].includes(user._id));
    // Newest first, from a copy, so the stored order stays. Only challenges still waiting for this
    // user's answer count as pending: at the start that is 1 for emp-sara and 0 for emp-kaveh, who
    // sent it.
    return {
      data: own.toReversed().map(({ id, from, to, status }) => ({
        id,
        status,
        isIncoming: to === user._id,
        fromName: publicPerson(state, from)?.name,
        toName: publicPerson(state, to)?.name,
      })),
      pendingCount: own.filter(({ to, status }) => to === user._id && status === 'pending').length,
    };
  },

  /** @type {Answers<'sendTableSoccerChallenge', { toUserId: string }>} */
  'POST /table-soccer/challenges': ({ user, state, body: { toUserId } }) => {
    const { challenges } = state.games;
    if (toUserId === user._id || !publicPerson(state, toUserId)) refuse(404, 'No such colleague');
    // Just the same direction blocks: while emp-kaveh waits for an answer from emp-sara, emp-sara
    // may still challenge emp-kaveh. An answered challenge doesn't block a new one.
    const isSame = ({ from, to, status }) =>
      from === user._id && to === toUserId && status === 'pending';
    if (challenges.some(isSame)) {
      refuse(409, 'Waits already', { messageFa: 'چالش قبلی‌ات هنوز بی‌پاسخ است.' });
    }
    const challenge = { id: randomUUID(), from: user._id, to: toUserId, status: 'pending' };
    challenges.push(challenge);
    return { data: { id: challenge.id } };
  },

  /** @type {Answers<'respondTableSoccerChallenge', { accept: boolean }>} */
  'POST /table-soccer/challenges/:id/respond': ({ user, state, params, body }) => {
    // The sender gets a 404 as for an unknown id, since only the one challenged may answer.
    const challenge =
      state.games.challenges.find(({ id, to }) => id === params.id && to === user._id) ??
      refuse(404, 'No such challenge');
    if (challenge.status !== 'pending') {
      refuse(409, 'Answered already', { messageFa: 'به این چالش قبلاً پاسخ داده‌ای.' });
    }
    challenge.status = body.accept ? 'accepted' : 'declined';
    return { data: { id: challenge.id } };
  },

  /** @type {Answers<'searchTableSoccerColleagues'>} */
  'GET /table-soccer/colleagues/search': ({ user, state, query: { q = '' } }) => ({
    data: state.authentication.employees
      .filter(({ _id, name }) => _id !== user._id && name.includes(q.trim()))
      .map(({ _id, name }) => ({ userId: _id, name })),
  }),

  /** @type {Answers<'getTableSoccerTournaments'>} */
  'GET /table-soccer/tournaments': ({ state }) => ({
    data: state.games.tournaments.map(withCount),
  }),

  /** @type {Answers<'getTableSoccerTournament'>} */
  'GET /table-soccer/tournaments/:id': ({ state, params }) => ({
    data: withCount(findById(state.games.tournaments, params.id, 'Tournament')),
  }),

  /** @type {Answers<'createTableSoccerTournament'>} */
  'POST /table-soccer/tournaments': ({ user, state, body: { title, minPlayers, maxPlayers } }) => {
    checkManager(user);
    if (!title) refuse(400, 'A name is needed');
    if (minPlayers > maxPlayers) {
      refuse(400, 'The minimum is above the maximum', {
        messageFa: 'حداقل بازیکن از حداکثر بیشتر است.',
      });
    }
    const tournament = newTournament(randomUUID(), title, [], minPlayers, maxPlayers);
    state.games.tournaments.unshift(tournament);
    return { data: tournament };
  },

  /** @type {Answers<'joinTableSoccerTournament'>} */
  'POST /table-soccer/tournaments/:id/join': ({ user, state, params }) => {
    const tournament = openTournament(state, params.id);
    const { participants, maxPlayers } = tournament;
    // Asked before the capacity, so a user who is in already hears that even when the tournament
    // is full.
    if (participants.some(({ userId }) => userId === user._id)) refuse(409, 'Joined already');
    if (participants.length >= maxPlayers) {
      refuse(409, 'The tournament is full', { messageFa: 'ظرفیت تورنمنت پر است.' });
    }
    participants.push({ userId: user._id, name: user.name });
    return { data: withCount(tournament) };
  },

  /** @type {Answers<'startTableSoccerTournament'>} */
  'POST /table-soccer/tournaments/:id/start': ({ user, state, params }) => {
    checkManager(user);
    const tournament = openTournament(state, params.id);
    if (tournament.participants.length < tournament.minPlayers) {
      refuse(409, 'Too few players', { messageFa: 'بازیکن‌ها هنوز به حداقل نرسیده‌اند.' });
    }
    drawRound(tournament);
    return { data: withCount(tournament) };
  },

  /** @type {Answers<'getMyTableSoccerTournamentMatch'>} */
  'GET /table-soccer/my-tournament-match': ({ user, state }) => {
    const next = nextMatchOf(state.games.tournaments, user._id);
    if (!next) return { data: null };
    const opponent = next.match.players.find(({ userId }) => userId !== user._id);
    return {
      data: {
        tournamentId: next.tournament._id,
        matchKey: next.match.matchKey,
        tournamentTitle: next.tournament.title,
        opponentId: opponent.userId,
        opponentName: opponent.name,
      },
    };
  },
};

/**
 * Equal scores get different ranks, in the order of their entries, because the sort is stable. The
 * starting scores give 412 rank 1, 285 rank 2 and 133 rank 3; a newcomer with 300 comes second and
 * moves the last two down.
 */
function runnerBoard(state) {
  return Object.entries(state.games.scores)
    .sort(([, a], [, b]) => b - a)
    .map(([userId, bestScore], index) => ({
      userId,
      rank: index + 1,
      name: publicPerson(state, userId)?.name,
      bestScore,
    }));
}

const runnerRank = (state, user) =>
  runnerBoard(state).find(({ userId }) => userId === user._id)?.rank;

/**
 * The count is made on a copy for the answer, so a later signup can't leave it stale.
 */
const withCount = (tournament) => ({
  ...tournament,
  participantCount: tournament.participants.length,
});

/**
 * Joining and starting both pass here, so neither works once the status has left open.
 */
function openTournament(state, id) {
  const tournament = findById(state.games.tournaments, id, 'Tournament');
  if (tournament.status !== 'open') {
    refuse(409, 'Signup is over', { messageFa: 'ثبت‌نام این تورنمنت بسته شده است.' });
  }
  return tournament;
}

function checkManager({ role }) {
  if (!MANAGERS.includes(role)) refuse(403, 'Only managers may do this');
}
