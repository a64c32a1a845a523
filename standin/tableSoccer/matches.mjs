/*
 * Keeps finished matches in `state.games.matches` and works out a player's points, wins and rank
 * from that list on each call, so no totals are stored that could fall out of step. `finishMatch`
 * appends to it and, for a bracket match, hands the goals to `settleMatch`. On the way out,
 * `resultsOf` turns shared matches into one player's view and `figuresOf` sums it for `ranking`
 * and `statsOf`. The list has to stay in order of time, since the history takes its end as the
 * newest.
 */
import { randomUUID } from 'node:crypto';
import { tehranDay } from '../dates.mjs';
import { publicPerson } from '../organisation.mjs';
import { settleMatch } from './tournaments.mjs';

const DAY = 86_400_000;
const SEASON = 7 * DAY;
const HISTORY_LENGTH = 10;
const DAILY_TARGET = 3;
/**
 * Career wins needed for each item; those at 0 are there before the first match.
 */
const UNLOCKING_WINS = { disc_classic: 0, field_classic: 0, field_night: 3, disc_fire: 5 };

/** Matches that are over, the oldest first: all figures of the players come from them. */
export function exampleMatches() {
  // The id comes from `daysAgo`, so two examples can't share a day. The one of nine days ago
  // counts for the career but not for the seven-day season.
  const ended = (daysAgo, home, away, homeGoals, awayGoals) => ({
    id: `match-${daysAgo}`,
    endedAt: Date.now() - daysAgo * DAY,
    home,
    away,
    score: { home: homeGoals, away: awayGoals },
  });
  return [
    ended(9, 'emp-reza', 'emp-pouya', 3, 2),
    ended(5, 'emp-sara', 'emp-reza', 3, 2),
    ended(4, 'emp-nima', 'emp-sara', 3, 1),
    ended(3, 'emp-kaveh', 'emp-elham', 3, 2),
    ended(2, 'emp-sara', 'emp-elham', 3, 0),
    ended(1, 'emp-sara', 'emp-kaveh', 3, 1),
  ];
}

/**
 * Keeps the result of a match between two players; one of a tournament names it and its `matchKey`,
 * and moves the winner on.
 */
export function finishMatch(state, { home, away, score, tournamentId, matchKey }) {
  const match = { id: randomUUID(), endedAt: Date.now(), home, away, score };
  state.games.matches.push(match);
  if (tournamentId) {
    // Goals go by user id, because the bracket's first player need not be the home side.
    settleMatch(state.games.tournaments, tournamentId, matchKey, {
      [home]: score.home,
      [away]: score.away,
    });
  }
  return match;
}

/** Everybody who has played, the best first. */
export function ranking(state, since = 0) {
  const { matches } = state.games;
  // Players come from all matches, not just those after `since`, so one who didn't play in the
  // period is still ranked, with zeros.
  const players = new Set(matches.flatMap(({ home, away }) => [home, away]));
  return [...players]
    .map((userId) => ({
      userId,
      name: publicPerson(state, userId)?.name,
      ...figuresOf(resultsOf(state, userId, since)),
    }))
    .sort((a, b) => b.points - a.points || b.goalDiff - a.goalDiff)
    .map((player, index) => ({ ...player, rank: index + 1 }));
}

export const seasonRanking = (state) => ranking(state, Date.now() - SEASON);

/** @returns {NonNullable<Stored<'getTableSoccerMyStats'>>} */
export function statsOf(state, user) {
  const results = resultsOf(state, user._id);
  const career = figuresOf(results);
  const season = figuresOf(resultsOf(state, user._id, Date.now() - SEASON));
  const playedOn = (day) => results.filter(({ endedAt }) => tehranDay(endedAt) === day).length;
  const progress = Math.min(playedOn(tehranDay()), DAILY_TARGET);
  // Looks at each day the player ever played, so the gold disc stays after the day of three
  // matches is over.
  const hasDoneDaily = results.some(({ endedAt }) => playedOn(tehranDay(endedAt)) >= DAILY_TARGET);
  return {
    profile: { name: user.name },
    season: { label: 'هفت روز اخیر', points: season.points, wins: season.wins },
    daily: { progress, target: DAILY_TARGET, completed: progress >= DAILY_TARGET },
    stats: { ...career, rank: ranking(state).find(({ userId }) => userId === user._id)?.rank },
    unlockedCosmetics: [
      ...Object.keys(UNLOCKING_WINS).filter((id) => career.wins >= UNLOCKING_WINS[id]),
      ...(hasDoneDaily ? ['disc_gold'] : []),
    ],
    matchHistory: results
      .slice(-HISTORY_LENGTH)
      .reverse()
      .map(({ opponent, ...result }) => ({
        ...result,
        opponentName: publicPerson(state, opponent)?.name,
      })),
  };
}

/** A player's matches as that player saw them. */
function resultsOf(state, userId, since = 0) {
  return state.games.matches
    .filter(({ home, away, endedAt }) => endedAt >= since && [home, away].includes(userId))
    .map(({ id, endedAt, home, away, score }) => {
      const isHome = home === userId;
      const myScore = isHome ? score.home : score.away;
      const oppScore = isHome ? score.away : score.home;
      const result = myScore > oppScore ? 'win' : myScore < oppScore ? 'loss' : 'draw';
      return { id, endedAt, result, myScore, oppScore, opponent: isHome ? away : home };
    });
}

/**
 * Three points a win, one a draw. Sara's examples (3-2, 1-3, 3-0, 3-1) give 3 wins, 1 loss, 9
 * points and a goal difference of 4.
 */
function figuresOf(results) {
  const count = (wanted) => results.filter(({ result }) => result === wanted).length;
  const wins = count('win');
  return {
    wins,
    losses: count('loss'),
    points: 3 * wins + count('draw'),
    goalDiff: results.reduce((sum, { myScore, oppScore }) => sum + myScore - oppScore, 0),
  };
}
