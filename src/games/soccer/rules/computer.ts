/*
 * Chooses a shot for one side and can play it. `thinkOfShot` gathers the ball, that side's discs
 * and a target in the goal, rates up to three shots per disc by geometry alone, and lets the level
 * decide between the best of them. Only the hard level tries shots out, on copies of the match,
 * and only it pauses. `pickAiShot` runs the same thinking in one go; `applyAiShot` is the step
 * that changes the real match.
 */
import {
  AI_DIFFICULTY,
  BALL_RADIUS,
  DISC_RADIUS,
  GOAL_DEPTH,
  MAX_SHOT_POWER,
  MIN_SHOT_POWER,
  PHASE,
  TEAM,
  type AiDifficulty,
  type FieldLayout,
  type Point,
  type Team,
} from './geometry';
import {
  applyShotToDisc,
  ballOf,
  stepPhysics,
  type TableSoccerBody,
  type TableSoccerMatchState,
} from './engine';
import { powerFromPull } from './slingshot';

export interface AiShot {
  discId: string;
  /** The direction; its length means nothing. */
  dx: number;
  dy: number;
  power: number;
}

export interface AiShotCandidate extends AiShot {
  score: number;
}

/**
 * The score is seen from the side that shoots, while `goal` names the side that scored: after an
 * own goal that is the opponent.
 */
export interface ShotOutcome {
  score: number;
  goal: Team | null;
}

/**
 * Seven seconds of play. Friction stops even a shot of power 14 after 315 steps, so such a shot
 * comes to rest within the limit.
 */
const LOOK_AHEAD_STEPS = 420;
/**
 * Lies below the -2500 of an own goal, so a shot that can't be played loses to one that can.
 */
const IMPOSSIBLE: ShotOutcome = { score: -9999, goal: null };

const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));
const clampPower = (power: number) => clamp(power, MIN_SHOT_POWER, MAX_SHOT_POWER);
/**
 * The pull is 85% of the way, but at least 14: 100 units give a pull of 85, 10 units give 14
 * instead of 8.5.
 */
const powerForDistance = (distance: number) =>
  clampPower(powerFromPull(Math.max(GOAL_DEPTH, 0.85 * distance)));

const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });
const lengthOf = ({ x, y }: Point) => Math.sqrt(x * x + y * y);
const dot = (a: Point, b: Point) => a.x * b.x + a.y * b.y;

/**
 * A vector of length zero stays zero instead of turning into NaN, and `cosine` then gives 0.
 */
function unit(vector: Point): Point {
  const length = lengthOf(vector) || 1;
  return { x: vector.x / length, y: vector.y / length };
}

const cosine = (a: Point, b: Point) => dot(unit(a), unit(b));

/** What one side sees when it thinks about its next shot. */
interface Situation {
  team: Team;
  field: FieldLayout;
  ball: TableSoccerBody;
  discs: TableSoccerBody[];
  goal: Point;
}

function situationOf(state: TableSoccerMatchState, team: Team): Situation | null {
  const { bodies, field } = state;
  const ball = ballOf(state);
  if (!ball) return null;
  const discs = bodies.filter((body) => body.type === 'disc' && body.team === team);
  return { team, field, ball, discs, goal: goalTarget(field, team, ball) };
}

/** Follows the ball across the mouth, but stays well inside the posts. */
function goalTarget(field: FieldLayout, team: Team, ball: Point): Point {
  // On the 360 × 620 frame the reach is about 40.9 of the 63.84 to a post: a ball 40 off centre
  // moves the target by 26, one 100 off by 40.9 instead of 65.
  const reach = 0.32 * field.goalWidth;
  return {
    x: field.centerX + clamp((ball.x - field.centerX) * 0.65, -reach, reach),
    y: team === TEAM.AWAY ? field.y + field.height - GOAL_DEPTH / 2 : field.y + GOAL_DEPTH / 2,
  };
}

/**
 * Away plays towards larger y, so behind means a smaller y. The slack of 10 still accepts a disc
 * slightly ahead: with the ball at y 300, an away disc at 310 passes and one at 311 doesn't.
 */
function isBehindBall(disc: Point, { team, ball }: Situation) {
  const slack = DISC_RADIUS / 2;
  return team === TEAM.AWAY ? disc.y <= ball.y + slack : disc.y >= ball.y - slack;
}

/** The point on the far side of the ball from the goal, `distance` away from it. */
function pointBehindBall({ ball, goal }: Situation, distance: number): Point {
  const towardsGoal = unit(minus(goal, ball));
  return { x: ball.x - towardsGoal.x * distance, y: ball.y - towardsGoal.y * distance };
}

/**
 * The radii add up to 31; the extra 2 keep a disc that stands here just clear of the ball.
 */
const contactPoint = (situation: Situation) =>
  pointBehindBall(situation, DISC_RADIUS + BALL_RADIUS + 2);

const candidate = (
  disc: TableSoccerBody,
  path: Point,
  distance: number,
  score: number,
): AiShotCandidate => ({
  discId: disc.id,
  dx: path.x,
  dy: path.y,
  power: powerForDistance(distance),
  score,
});

/** Straight at the ball. */
function directShot(disc: TableSoccerBody, situation: Situation): AiShotCandidate | null {
  const { ball, goal } = situation;
  const path = minus(ball, disc);
  const distance = lengthOf(path);
  if (distance < 14 || distance > 240 || !isBehindBall(disc, situation)) return null;
  const aim = cosine(minus(goal, ball), path);
  if (aim < 0.45) return null;
  // Aim outweighs nearness: a perfect line from 88 away scores 11 + 280 = 291, while an aim of 0.5
  // from there scores only 151.
  return candidate(disc, path, distance, 1100 / (distance + 12) + 280 * aim);
}

/** To the point from which the disc drives the ball at the goal. */
function billiardsShot(disc: TableSoccerBody, situation: Situation): AiShotCandidate | null {
  const { ball, goal, field } = situation;
  const contact = contactPoint(situation);
  const path = minus(contact, disc);
  const travel = lengthOf(path);
  const toBall = minus(ball, disc);
  const distance = lengthOf(toBall);
  if (travel < 12 || distance > 0.62 * Math.max(field.width, field.height)) return null;
  if (isBlocked(disc, contact, situation.discs)) return null;
  // Being on the wrong side of the ball costs 280 points in all, far more than a long way does:
  // 100 units of travel take off 8.
  const score =
    820 / (distance + 18) +
    140 * cosine(minus(goal, ball), path) +
    90 * cosine(toBall, path) +
    (isBehindBall(disc, situation) ? 160 : -120) -
    0.08 * travel;
  const isCentral = Math.abs(ball.x - field.centerX) < 0.55 * field.goalWidth;
  return candidate(disc, path, travel, isCentral ? score + 70 : score);
}

/** Just behind the ball, to push it towards the goal. */
function pushTowardsGoal(disc: TableSoccerBody, situation: Situation): AiShotCandidate | null {
  const { ball, goal } = situation;
  const distance = lengthOf(minus(ball, disc));
  if (distance < 10 || distance > 300) return null;
  const path = minus(pointBehindBall(situation, DISC_RADIUS + BALL_RADIUS + 4), disc);
  const travel = lengthOf(path);
  // The disc is already about where it would go, so the short way left gives no useful direction.
  if (travel < 10) return null;
  const aim = cosine(minus(goal, ball), path);
  if (aim < 0.25) return null;
  const score = 640 / (distance + 20) + 200 * aim + (isBehindBall(disc, situation) ? 90 : -60);
  return candidate(disc, path, travel, score);
}

/** Whether another disc of the same side lies on the way; the ends of the way don't count. */
function isBlocked(disc: TableSoccerBody, target: Point, discs: TableSoccerBody[]) {
  const path = minus(target, disc);
  const direction = unit(path);
  const length = lengthOf(path) || 1;
  return discs.some((other) => {
    if (other === disc) return false;
    const offset = minus(other, disc);
    // Splits the offset into a part along the way and a part across it. On a way of 100, a disc
    // blocks between 20 and 80 along and less than 42 across; a way of 40 or less can't be
    // blocked.
    const along = dot(offset, direction);
    const across = Math.abs(offset.x * direction.y - offset.y * direction.x);
    return along > DISC_RADIUS && along < length - DISC_RADIUS && across < other.r + disc.r + 2;
  });
}

/** All shots worth a thought, the most promising first. */
function listCandidates(situation: Situation): AiShotCandidate[] {
  return situation.discs
    .flatMap((disc) => [
      directShot(disc, situation),
      billiardsShot(disc, situation),
      pushTowardsGoal(disc, situation),
    ])
    .filter((shot) => shot !== null)
    .sort((a, b) => b.score - a.score);
}

/** The shot of the computer for `team`; none when it isn't that side's turn to aim. */
export function pickAiShot(
  state: TableSoccerMatchState,
  team: Team = TEAM.AWAY,
  level: AiDifficulty = AI_DIFFICULTY.MEDIUM,
): AiShot | null {
  const thinking = thinkOfShot(state, team, level);
  let thought = thinking.next();
  while (!thought.done) thought = thinking.next();
  return thought.value;
}

/** The same with a pause after each shot that is tried out: a phone has to draw meanwhile. */
export function* thinkOfShot(
  state: TableSoccerMatchState,
  team: Team,
  level: AiDifficulty,
): Generator<undefined, AiShot | null> {
  // Runs at the first `next()`, not at the call. The match must then stay as it is until the end,
  // because each trial copies its current state while the candidates come from the first look.
  if (state.phase !== PHASE.AIMING || state.turn !== team) return null;
  const situation = situationOf(state, team);
  if (!situation) return null;
  const candidates = listCandidates(situation);
  const [best] = candidates;
  if (!best) return lastResort(situation);
  const { discId, dx, dy, power } = yield* pickByLevel(state, candidates, best, level);
  return { discId, dx, dy, power };
}

function* pickByLevel(
  state: TableSoccerMatchState,
  candidates: AiShotCandidate[],
  best: AiShotCandidate,
  level: AiDifficulty,
): Generator<undefined, AiShot> {
  if (level === AI_DIFFICULTY.HARD) {
    return yield* bestByLookAhead(state, candidates.slice(0, 6), best);
  }
  if (level === AI_DIFFICULTY.EASY) {
    // One of the four best at random, turned by up to 0.175 radians, about 10 degrees.
    const drawn = Math.floor(Math.random() * Math.min(4, candidates.length));
    return jitter(candidates[drawn] ?? best, 0.35);
  }
  return Math.random() < 0.15 ? jitter(best, 0.12) : best;
}

function* bestByLookAhead(
  state: TableSoccerMatchState,
  candidates: AiShotCandidate[],
  first: AiShot,
): Generator<undefined, AiShot> {
  let best = first;
  let bestValue = -Infinity;
  for (const shot of candidates) {
    // Six candidates with three powers make at most 18 trials. At full power the factor 1.08 is
    // clamped back to 14 and repeats the trial before it.
    for (const factor of [0.92, 1, 1.08]) {
      const power = clampPower(shot.power * factor);
      const outcome = simulateShot(state, shot.discId, shot.dx, shot.dy, power);
      // The geometric score only tips the balance: 300 points add 24, as much as about 11 units of
      // ground won by the ball.
      const value = outcome.score + 0.08 * shot.score;
      // A tie keeps the earlier shot, which is the one ranked higher.
      if (value > bestValue) {
        best = { ...shot, power };
        bestValue = value;
      }
      yield;
    }
  }
  return best;
}

/** Aims off by at most half the spread (in radians), and never harder than meant. */
function jitter(shot: AiShot, spread: number): AiShot {
  const angle = (Math.random() - 0.5) * spread;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  // Turning keeps the length of the direction. The power drops to between 78% and 92%: 10 becomes
  // 7.8 to 9.2.
  return {
    discId: shot.discId,
    dx: shot.dx * cos - shot.dy * sin,
    dy: shot.dx * sin + shot.dy * cos,
    power: clampPower(shot.power * (0.78 + 0.14 * Math.random())),
  };
}

/** With no good shot at all, the nearest disc goes behind the ball. */
function lastResort(situation: Situation): AiShot | null {
  const { ball, discs } = situation;
  const distanceTo = (disc: TableSoccerBody) => lengthOf(minus(ball, disc));
  const [nearest] = [...discs].sort((a, b) => distanceTo(a) - distanceTo(b));
  if (!nearest) return null;
  const path = minus(contactPoint(situation), nearest);
  return {
    discId: nearest.id,
    dx: path.x,
    dy: path.y,
    power: powerForDistance(lengthOf(path)),
  };
}

export function applyAiShot(
  state: TableSoccerMatchState,
  shot: AiShot | null,
  team: Team = TEAM.AWAY,
): boolean {
  if (!shot || state.turn !== team) return false;
  // An unknown disc fails here too. Both checks come first because `applyShotToDisc` sets
  // `selectedId` before it decides whether the shot is allowed.
  if (state.bodies.find(({ id }) => id === shot.discId)?.team !== team) return false;
  return applyShotToDisc(state, shot.discId, shot.dx, shot.dy, shot.power);
}

/** Plays a shot on a copy of the match and values where it leads, for the side that shoots. */
export function simulateShot(
  state: TableSoccerMatchState,
  discId: string,
  dx: number,
  dy: number,
  power: number,
  stepLimit = LOOK_AHEAD_STEPS,
): ShotOutcome {
  const copy = copyOf(state);
  const team = state.turn;
  if (!applyShotToDisc(copy, discId, dx, dy, power)) return IMPOSSIBLE;

  for (let step = 0; step < stepLimit; step += 1) {
    const { goal, stopped } = stepPhysics(copy);
    // An own goal costs more than a goal earns, and both outweigh what a ball's position can bring
    // on the usual field.
    if (goal) return { score: goal === team ? 2000 : -2500, goal };
    if (stopped) break;
  }

  const ball = ballOf(copy);
  if (!ball) return IMPOSSIBLE;
  const { field } = copy;
  const isAway = team === TEAM.AWAY;
  // Ground won, counted from the shooter's own end. A ball on the centre spot at y 310 gives 266
  // to either side, worth about 585 points.
  const gained = isAway
    ? ball.y - (field.y + GOAL_DEPTH)
    : field.y + field.height - GOAL_DEPTH - ball.y;
  // Counts only when the step limit ends the trial early; once everything has stopped it is 0.
  const speed = isAway ? ball.vy : -ball.vy;
  return {
    score: 2.2 * gained - 0.35 * Math.abs(ball.x - field.centerX) + 1.5 * speed,
    goal: null,
  };
}

/**
 * Copies whatever a shot or a step writes to: the bodies and the shot counts. The field stays
 * shared, since the physics only reads it.
 */
const copyOf = (state: TableSoccerMatchState): TableSoccerMatchState => ({
  ...state,
  score: { ...state.score },
  stats: { shots: { ...state.stats.shots }, goals: [...state.stats.goals] },
  bodies: state.bodies.map((body) => ({ ...body })),
});
