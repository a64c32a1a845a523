/*
 * Runs a prediction game: employees guess the scores of matches and bet on the champion and the
 * semi-finalists of a competition. Guesses and picks are stored without points; these are worked
 * out at each read from the results in `fixtures` and `sideBets`, so entering a result is enough
 * to change the standings. Matches take guesses until kick-off and each side bet has its own
 * closing time. An employee has one guess for a match and one record of picks for a competition,
 * and submitting again replaces what was there.
 */
import { findById, refuse } from '../http.mjs';

const HOUR = 3_600_000;
const SEMI_FINALISTS = 4;
/** What a right champion and each right semi-finalist bring. */
const CHAMPION_POINTS = 20;
const POINTS_PER_TEAM = 3;

export function initialState() {
  // Times count from the start of the state, so the seeded matches stay upcoming or past whenever
  // that is. Negative hours lie in the past: -40 is a kick-off 40 hours ago.
  const inHours = (hours) => new Date(Date.now() + hours * HOUR).toISOString();
  // `more` is spread last so that it can replace the status: `result` turns 'scheduled' into
  // 'finished' and adds the scores.
  const match = (_id, competitionId, homeTeam, awayTeam, hours, more = {}) => ({
    _id,
    competitionId,
    homeTeam,
    awayTeam,
    kickoffAt: inHours(hours),
    status: 'scheduled',
    ...more,
  });
  const result = (actualHomeScore, actualAwayScore, more = {}) => ({
    status: 'finished',
    actualHomeScore,
    actualAwayScore,
    ...more,
  });
  const predicted = (userId, fixtureId, homeScore, awayScore, more = {}) => ({
    userId,
    fixtureId,
    homeScore,
    awayScore,
    ...more,
  });
  const knockout = { stage: 'knockout' };
  const cupTeams = ['ایران', 'ژاپن', 'کره جنوبی', 'استرالیا', 'عربستان', 'قطر', 'عراق', 'ازبکستان'];
  return {
    /** @type {Stored<'getPredictionCompetitions'>[]} */
    competitions: [
      { _id: 'cup', title: 'جام ملت‌های آسیا', status: 'active', sportType: 'football' },
      {
        _id: 'volleyball',
        title: 'لیگ ملت‌های والیبال',
        status: 'active',
        sportType: 'volleyball',
      },
      { _id: 'wrestling', title: 'کشتی قهرمانی کشور', status: 'closed', sportType: 'wrestling' },
      { _id: 'spring', title: 'لیگ داخلی بهار', status: 'draft', sportType: 'other' },
    ],
    fixtures: [
      match('cup-1', 'cup', 'ایران', 'قطر', 26, knockout),
      match('cup-2', 'cup', 'ژاپن', 'عراق', 50, knockout),
      match('cup-3', 'cup', 'استرالیا', 'ازبکستان', 5),
      match('cup-4', 'cup', 'ایران', 'عربستان', -40, result(2, 1)),
      match('cup-5', 'cup', 'کره جنوبی', 'ژاپن', -64, result(0, 0)),
      match('cup-6', 'cup', 'قطر', 'عراق', -20, { status: 'cancelled' }),
      match('volleyball-1', 'volleyball', 'ایران', 'لهستان', 74),
      match('wrestling-1', 'wrestling', 'مازندران', 'تهران', -900, result(6, 4)),
    ],
    predictions: [
      predicted('emp-sara', 'cup-4', 2, 1),
      predicted('emp-sara', 'cup-5', 1, 0),
      predicted('emp-sara', 'cup-2', 1, 1, { predictedWinner: 'home' }),
      predicted('emp-kaveh', 'cup-4', 3, 2),
      predicted('emp-kaveh', 'cup-5', 1, 1),
      predicted('emp-reza', 'cup-4', 1, 0),
      predicted('emp-leila', 'cup-4', 0, 2),
      predicted('emp-leila', 'wrestling-1', 6, 4),
      predicted('emp-sara', 'wrestling-1', 5, 4),
    ],
    /** `champion` and `semiFinalists` are filled in once they are known. */
    sideBets: [
      {
        competitionId: 'cup',
        knockoutTeams: cupTeams,
        championClosesAt: inHours(48),
        semiFinalClosesAt: inHours(24),
        champion: '',
        semiFinalists: [],
      },
      {
        competitionId: 'wrestling',
        knockoutTeams: ['مازندران', 'تهران', 'خوزستان', 'کرمانشاه', 'فارس'],
        championClosesAt: inHours(-950),
        semiFinalClosesAt: inHours(-960),
        champion: 'مازندران',
        semiFinalists: ['مازندران', 'تهران', 'خوزستان', 'فارس'],
      },
    ],
    picks: [
      {
        userId: 'emp-sara',
        competitionId: 'wrestling',
        champion: 'مازندران',
        semiFinal: ['مازندران', 'تهران', 'کرمانشاه', 'فارس'],
      },
    ],
  };
}

export const routes = {
  /** @type {Answers<'getPredictionCompetitions'>} */
  'GET /competitions': ({ state }) => ({
    data: state.predictions.competitions.map((competition) => shown(state, competition)),
  }),

  /** @type {Answers<'getPredictionCompetition'>} */
  'GET /competitions/:id': ({ state, params }) => ({
    data: shown(state, findById(state.predictions.competitions, params.id, 'Competition')),
  }),

  /** @type {Answers<'getPredictionFixtures'>} */
  'GET /competitions/:id/fixtures': ({ user, state, params }) => ({
    data: fixturesOf(state, params.id).map((fixture) => {
      // Without a guess `myPrediction` is undefined. With one, the points go into a copy, so the
      // stored guess stays without them.
      const mine = state.predictions.predictions.find(isOf(user._id, fixture._id));
      return { ...fixture, myPrediction: mine && { ...mine, points: pointsOf(fixture, mine) } };
    }),
  }),

  /** @type {Answers<'getPredictionLeaderboard'>} */
  'GET /competitions/:id/leaderboard': ({ user, state, params, query }) => {
    // Ranks are worked out over everybody before the list is cut, so `myRank` is right even for a
    // user below the limit. It is undefined for a user without points.
    const standings = standingsOf(state, params.id);
    return {
      data: standings.slice(0, Number(query.limit) || 50),
      myRank: standings.find(({ userId }) => userId === user._id),
    };
  },

  /** @type {Answers<'submitPrediction'>} */
  'POST /fixtures/:id/predict': ({ user, state, params, body }) => {
    const fixture = findById(state.predictions.fixtures, params.id, 'Match');
    // Both checks are needed: a cancelled match may still lie ahead, and no route here changes the
    // status when a match begins, so the clock has to decide that. A kick-off at this very moment
    // is too late.
    if (fixture.status !== 'scheduled' || Date.parse(fixture.kickoffAt) <= Date.now()) {
      refuse(409, 'The match has begun', { messageFa: 'این بازی شروع شده است.' });
    }
    const { homeScore, awayScore, predictedWinner } = body;
    // `Number.isInteger` also refuses numbers sent as text, such as '2'.
    if (![homeScore, awayScore].every((score) => Number.isInteger(score) && score >= 0)) {
      refuse(400, 'Scores are whole numbers', { messageFa: 'نتیجه باید عدد صحیح باشد.' });
    }
    // A knockout match needs somebody to go on, so a guess of 1:1 must name 'home' or 'away',
    // while 2:1 already tells. Outside the knockout stage a draw stands as it is.
    const isDraw = fixture.stage === 'knockout' && homeScore === awayScore;
    if (isDraw && !['home', 'away'].includes(String(predictedWinner))) {
      refuse(400, 'Say who goes on', { messageFa: 'برندهٔ این بازی را مشخص کنید.' });
    }
    const all = state.predictions.predictions;
    const isMine = isOf(user._id, fixture._id);
    const mine = { userId: user._id, fixtureId: fixture._id, homeScore, awayScore };
    // The earlier guess is taken out before the new one goes in, because readers use `find` and
    // would go on seeing the first. A `predictedWinner` sent with anything but a knockout draw is
    // dropped.
    state.predictions.predictions = [
      ...all.filter((one) => !isMine(one)),
      { ...mine, predictedWinner: isDraw ? predictedWinner : undefined },
    ];
    return { success: true };
  },

  /** @type {Answers<'getPredictionSideBets'>} */
  'GET /competitions/:id/side-bets': ({ user, state, params }) => {
    const bets = state.predictions.sideBets.find(isIn(params.id));
    // A competition without side bets is an ordinary case when reading, answered without data. The
    // routes that submit a bet refuse it with 404 through `openBets`.
    if (!bets) return { success: true };
    const { championClosesAt, semiFinalClosesAt } = bets;
    const isOpen = (closesAt) => Date.parse(closesAt) > Date.now();
    // Either pick may be missing, since the two are submitted separately; a missing one is shown
    // as null.
    const { champion, semiFinal } = picksOf(state, params.id, user._id);
    const points = sidePointsOf(state, params.id, user._id);
    return {
      data: {
        knockoutTeams: bets.knockoutTeams,
        champion: {
          points: CHAMPION_POINTS,
          closesAt: championClosesAt,
          open: isOpen(championClosesAt),
        },
        semiFinal: {
          pointsPerTeam: POINTS_PER_TEAM,
          closesAt: semiFinalClosesAt,
          open: isOpen(semiFinalClosesAt),
        },
      },
      myPicks: {
        champion: champion ? { championTeam: champion, points: points.champion } : null,
        semiFinal: semiFinal ? { semiFinalTeams: semiFinal, points: points.semiFinal } : null,
      },
    };
  },

  /** @type {Answers<'submitChampionSideBet', { team: string }>} */
  'POST /competitions/:id/side-bets/champion': ({ user, state, params, body }) => {
    const { championClosesAt, knockoutTeams } = openBets(state, params.id);
    // The time is checked before the team, so a late bet gets 409 whatever it names.
    refuseAfter(championClosesAt);
    if (!knockoutTeams.includes(body?.team)) refuse(400, 'Unknown team');
    savePick(state, params.id, user._id, { champion: body.team });
    return { success: true };
  },

  /** @type {Answers<'submitSemiFinalSideBet', { teams: string[] }>} */
  'POST /competitions/:id/side-bets/semi-final': ({ user, state, params, body }) => {
    const { semiFinalClosesAt, knockoutTeams } = openBets(state, params.id);
    refuseAfter(semiFinalClosesAt);
    // A missing list gives an empty set, which the count below refuses.
    const teams = new Set(body?.teams);
    const areKnown = [...teams].every((team) => knockoutTeams.includes(team));
    // Length and set size are both needed. Four entries with one team twice make a set of three,
    // and five entries with one repeated make a set of four; each passes one of the checks but not
    // the other.
    if (body?.teams?.length !== SEMI_FINALISTS || teams.size !== SEMI_FINALISTS || !areKnown) {
      refuse(400, 'Choose four teams', { messageFa: 'چهار تیم انتخاب کنید.' });
    }
    savePick(state, params.id, user._id, { semiFinal: body.teams });
    return { success: true };
  },
};

const isIn = (id) => (one) => one.competitionId === id;
/**
 * Makes a test for `find` and `filter` that matches one employee's guess for one match.
 */
const isOf = (employee, fixture) => (one) => one.userId === employee && one.fixtureId === fixture;

const fixturesOf = (state, competitionId) => state.predictions.fixtures.filter(isIn(competitionId));

function shown(state, competition) {
  // Matches that were cancelled or have begun don't count. In the seeded cup, kick-offs 26, 50 and
  // 5 hours ahead remain, and the one in 5 hours is shown.
  const kickoffs = fixturesOf(state, competition._id)
    .filter(({ status, kickoffAt }) => status === 'scheduled' && Date.parse(kickoffAt) > Date.now())
    .map(({ kickoffAt }) => kickoffAt);
  // The kick-offs are ISO texts in one format, so sorting them as text sorts them by time. With
  // none ahead the value is null.
  return { ...competition, nextKickoffAt: kickoffs.sort()[0] ?? null };
}

/**
 * Finds the bets or refuses, but doesn't look at closing times. Callers must follow it with
 * `refuseAfter` for the bet in question.
 */
function openBets(state, competitionId) {
  return state.predictions.sideBets.find(isIn(competitionId)) ?? refuse(404, 'No side bets');
}

function refuseAfter(closesAt) {
  // A bet that closes at this very moment is already closed.
  if (Date.parse(closesAt) > Date.now()) return;
  refuse(409, 'It is too late for this bet', { messageFa: 'مهلت این پیش‌بینی تمام شده است.' });
}

function picksOf(state, competitionId, userId) {
  const mine = (one) => one.competitionId === competitionId && one.userId === userId;
  // The empty object lets callers take the picks apart without checking first.
  return state.predictions.picks.find(mine) ?? {};
}

function savePick(state, competitionId, userId, pick) {
  // Compared by identity below. For a first pick this is a fresh object that equals no stored one,
  // so all the records of others stay.
  const before = picksOf(state, competitionId, userId);
  const others = state.predictions.picks.filter((one) => one !== before);
  // The new pick is spread over the earlier record, so betting on the champion keeps the
  // semi-finalists already chosen, and the other way round.
  state.predictions.picks = [...others, { ...before, competitionId, userId, ...pick }];
}

/** The exact result, the right difference, the right winner, or that somebody took part. */
function pointsOf({ status, actualHomeScore, actualAwayScore }, { homeScore, awayScore }) {
  // Scheduled and cancelled matches give undefined rather than 0, so that a reader can tell 'not
  // decided' from a score.
  if (status !== 'finished') return undefined;
  // With a result of 2:1, a guess of 2:1 brings 10, 3:2 brings 7 for the same difference, 3:0
  // brings 5 for the winner and 0:2 brings 2. For a result of 0:0, 1:1 brings 7. `predictedWinner`
  // plays no part.
  const [actual, guess] = [actualHomeScore - actualAwayScore, homeScore - awayScore];
  // Once the differences are equal, equal home scores mean equal away scores too, so one
  // comparison is enough.
  if (actual === guess) return actualHomeScore === homeScore ? 10 : 7;
  return Math.sign(actual) === Math.sign(guess) ? 5 : 2;
}

function sidePointsOf(state, competitionId, userId) {
  const bets = state.predictions.sideBets.find(isIn(competitionId));
  const { champion, semiFinal = [] } = picksOf(state, competitionId, userId);
  // Order doesn't matter and each right team counts by itself. In the seeded wrestling, emp-sara
  // has three of four right for 9 points, and 20 more for the champion.
  const right = semiFinal.filter((team) => bets?.semiFinalists.includes(team));
  return {
    champion: champion && champion === bets?.champion ? CHAMPION_POINTS : 0,
    semiFinal: right.length * POINTS_PER_TEAM,
  };
}

/** Everybody who has points, the most first; the same points share a rank. */
function standingsOf(state, competitionId) {
  const fixtures = fixturesOf(state, competitionId);
  // Starts from the employees, so guesses by anybody who isn't among them don't show.
  const rows = state.authentication.employees.map(({ _id: userId, name }) => {
    const side = sidePointsOf(state, competitionId, userId);
    const sidePoints = side.champion + side.semiFinal;
    const points = fixtures.map((fixture) => {
      const guess = state.predictions.predictions.find(isOf(userId, fixture._id));
      // Turns both a missing guess and an undecided match into 0, as undefined would spoil the
      // sum.
      return (guess && pointsOf(fixture, guess)) || 0;
    });
    // The sum begins with the side points. For emp-sara in the wrestling, 29 from side bets and 5
    // for guessing 5:4 on a 6:4 match make 34.
    const totalPoints = points.reduce((sum, one) => sum + one, sidePoints);
    return { userId, name, totalPoints, sidePoints };
  });
  const ranked = rows
    .filter(({ totalPoints }) => totalPoints > 0)
    .sort((a, b) => b.totalPoints - a.totalPoints);
  // The rank is one more than the number of people with strictly more points: totals of 14, 12, 12
  // and 7 get the ranks 1, 2, 2 and 4.
  return ranked.map((row) => ({
    ...row,
    rank: 1 + ranked.filter(({ totalPoints }) => totalPoints > row.totalPoints).length,
  }));
}
