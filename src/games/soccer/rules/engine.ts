// A match must come out the same, to the last bit, on every phone and at the gateway. So only + − × ÷
// and Math.sqrt stand here: the other functions of Math may differ between two engines.
import {
  BALL_RADIUS,
  DISC_BOUNCE,
  DISC_RADIUS,
  FRICTION,
  GOAL_SCORE_DEPTH,
  PHASE,
  STOP_THRESHOLD,
  TEAM,
  WALL_BOUNCE,
  WIN_SCORE,
  getTeamFormation,
  knownFormationId,
  type FieldLayout,
  type Phase,
  type Team,
} from './geometry';

export interface TableSoccerBody {
  id: string;
  type: 'disc' | 'ball';
  team: Team | null;
  x: number;
  y: number;
  vx: number;
  vy: number;
  r: number;
}

export interface TableSoccerGoalEntry {
  team: Team;
  /** The score after this goal. */
  home: number;
  away: number;
  golden: boolean;
}

export interface TableSoccerMatchState {
  field: FieldLayout;
  /** The home discs, the away discs, the ball: every step handles them in this order. */
  bodies: TableSoccerBody[];
  ballId: string;
  turn: Team;
  phase: Phase;
  score: Record<Team, number>;
  selectedId: string | null;
  winner: Team | null;
  /** Who scored the goal that now waits for its kick-off. */
  lastGoal: Team | null;
  homeFormationId: string;
  awayFormationId: string;
  goldenGoal: boolean;
  stats: { shots: Record<Team, number>; goals: TableSoccerGoalEntry[] };
}

export interface PhysicsStepResult {
  goal: Team | null;
  stopped: boolean;
}

export interface MatchOptions {
  homeFormationId?: string | null;
  awayFormationId?: string | null;
}

const FIRST_BODY = 2;
const DISC_BY_DISC_BOUNCE = 0.95 * DISC_BOUNCE;
/** From here on, beyond an end line, no disc can push a resting ball on into the goal. */
const STRANDED_DEPTH = 8;

export const otherTeam = (team: Team): Team => (team === TEAM.HOME ? TEAM.AWAY : TEAM.HOME);

export const ballOf = (state: TableSoccerMatchState): TableSoccerBody | undefined =>
  state.bodies.find(({ type }) => type === 'ball');

export function createMatch(field: FieldLayout, options: MatchOptions = {}): TableSoccerMatchState {
  const homeFormationId = knownFormationId(options.homeFormationId);
  const awayFormationId = knownFormationId(options.awayFormationId);
  const discs = [
    ...getTeamFormation(field, TEAM.HOME, homeFormationId).map((at) => ({
      ...at,
      team: TEAM.HOME,
    })),
    ...getTeamFormation(field, TEAM.AWAY, awayFormationId).map((at) => ({
      ...at,
      team: TEAM.AWAY,
    })),
  ];
  const ballId = `ball-${FIRST_BODY + discs.length}`;
  return {
    field,
    bodies: [
      ...discs.map(({ team, x, y }, index) => ({
        id: `disc-${FIRST_BODY + index}`,
        type: 'disc' as const,
        team,
        x,
        y,
        vx: 0,
        vy: 0,
        r: DISC_RADIUS,
      })),
      {
        id: ballId,
        type: 'ball',
        team: null,
        x: field.centerX,
        y: field.centerY,
        vx: 0,
        vy: 0,
        r: BALL_RADIUS,
      },
    ],
    ballId,
    turn: TEAM.HOME,
    phase: PHASE.READY,
    score: { home: 0, away: 0 },
    selectedId: null,
    winner: null,
    lastGoal: null,
    homeFormationId,
    awayFormationId,
    goldenGoal: false,
    stats: { shots: { home: 0, away: 0 }, goals: [] },
  };
}

export function startMatch(state: TableSoccerMatchState) {
  aim(state, TEAM.HOME);
}

function aim(state: TableSoccerMatchState, turn: Team) {
  state.turn = turn;
  state.phase = PHASE.AIMING;
  state.selectedId = null;
}

/** Flicks the selected disc with `power` towards (dx, dy); false when that isn't allowed now. */
export function applyShot(
  state: TableSoccerMatchState,
  dx: number,
  dy: number,
  power: number,
): boolean {
  if (state.phase !== PHASE.AIMING || !state.selectedId) return false;
  const disc = state.bodies.find(({ id }) => id === state.selectedId);
  if (disc?.team !== state.turn) return false;

  const length = Math.sqrt(dx * dx + dy * dy) || 1;
  disc.vx = (dx / length) * power;
  disc.vy = (dy / length) * power;
  state.stats.shots[state.turn] += 1;
  state.selectedId = null;
  state.phase = PHASE.SIMULATING;
  return true;
}

export function applyShotToDisc(
  state: TableSoccerMatchState,
  discId: string,
  dx: number,
  dy: number,
  power: number,
): boolean {
  state.selectedId = discId;
  return applyShot(state, dx, dy, power);
}

/** Moves the pieces on by 1/60 s. The caller registers the goal or passes the turn. */
export function stepPhysics(state: TableSoccerMatchState): PhysicsStepResult {
  if (state.phase !== PHASE.SIMULATING) return { goal: null, stopped: false };
  const { bodies, field } = state;

  for (const body of bodies) {
    body.x += body.vx;
    body.y += body.vy;
    bounceOffWalls(body, field);
    slowDown(body);
  }

  const ball = ballOf(state);
  for (let first = 0; first < bodies.length; first += 1) {
    const disc = bodies[first]!;
    if (disc === ball) continue;
    for (let second = first + 1; second < bodies.length; second += 1) {
      const other = bodies[second]!;
      if (other !== ball) collide(disc, other, DISC_BY_DISC_BOUNCE);
    }
  }
  if (ball) {
    for (const disc of bodies) if (disc !== ball) collide(ball, disc, DISC_BOUNCE);
  }

  const goal = ball ? goalOf(ball, field) : null;
  return { goal, stopped: goal !== null || bodies.every(({ vx, vy }) => vx === 0 && vy === 0) };
}

const isInMouth = (ball: TableSoccerBody, { centerX, goalWidth }: FieldLayout) =>
  ball.x >= centerX - goalWidth / 2 && ball.x <= centerX + goalWidth / 2;

function bounceOffWalls(body: TableSoccerBody, field: FieldLayout) {
  const { r } = body;
  const left = field.x + r;
  const right = field.x + field.width - r;
  const top = field.y + r;
  const bottom = field.y + field.height - r;
  const passesEndLines = body.type === 'ball' && isInMouth(body, field);

  if (body.x < left) {
    body.x = left;
    body.vx = size(body.vx) * WALL_BOUNCE;
  } else if (body.x > right) {
    body.x = right;
    body.vx = -size(body.vx) * WALL_BOUNCE;
  }
  if (passesEndLines) return;
  if (body.y < top) {
    body.y = top;
    body.vy = size(body.vy) * WALL_BOUNCE;
  } else if (body.y > bottom) {
    body.y = bottom;
    body.vy = -size(body.vy) * WALL_BOUNCE;
  }
}

const size = (value: number) => (value < 0 ? -value : value);

function slowDown(body: TableSoccerBody) {
  body.vx *= FRICTION;
  body.vy *= FRICTION;
  if (Math.sqrt(body.vx * body.vx + body.vy * body.vy) < STOP_THRESHOLD) {
    body.vx = 0;
    body.vy = 0;
  }
}

function collide(a: TableSoccerBody, b: TableSoccerBody, bounce: number) {
  const reach = a.r + b.r;
  const dx = b.x - a.x;
  const dy = b.y - a.y;
  // Most pairs are far apart, and a root is dear.
  if (dx >= reach || dx <= -reach || dy >= reach || dy <= -reach) return;
  const distance = Math.sqrt(dx * dx + dy * dy);
  if (distance >= reach || distance === 0) return;

  const nx = dx / distance;
  const ny = dy / distance;
  const half = (reach - distance) / 2;
  a.x -= nx * half;
  a.y -= ny * half;
  b.x += nx * half;
  b.y += ny * half;

  const approach = (a.vx - b.vx) * nx + (a.vy - b.vy) * ny;
  if (approach <= 0) return;
  const exchanged = approach * bounce;
  a.vx -= nx * exchanged;
  a.vy -= ny * exchanged;
  b.vx += nx * exchanged;
  b.vy += ny * exchanged;
}

function goalOf(ball: TableSoccerBody, field: FieldLayout): Team | null {
  if (!isInMouth(ball, field)) return null;
  if (ball.y + ball.r <= field.y - GOAL_SCORE_DEPTH) return TEAM.HOME;
  if (ball.y - ball.r >= field.y + field.height + GOAL_SCORE_DEPTH) return TEAM.AWAY;
  return null;
}

export function registerGoal(state: TableSoccerMatchState, team: Team) {
  const { score, stats } = state;
  const golden = isMatchPointForBoth(state);
  score[team] += 1;
  stats.goals.push({ team, home: score.home, away: score.away, golden });
  state.lastGoal = team;
  for (const body of state.bodies) rest(body);
  state.goldenGoal = isMatchPointForBoth(state);
  if (score[team] >= WIN_SCORE) {
    state.winner = team;
    state.phase = PHASE.FINISHED;
  } else {
    state.phase = PHASE.GOAL;
  }
}

const isMatchPointForBoth = ({ score }: TableSoccerMatchState) =>
  score.home === WIN_SCORE - 1 && score.away === WIN_SCORE - 1;

function rest(body: TableSoccerBody) {
  body.vx = 0;
  body.vy = 0;
}

/** The kick-off after a goal, by the side that conceded. */
export function completeGoalRestart(state: TableSoccerMatchState) {
  if (state.phase !== PHASE.GOAL || !state.lastGoal) return;
  const { bodies, field } = state;
  for (const team of [TEAM.HOME, TEAM.AWAY]) {
    const formationId = team === TEAM.HOME ? state.homeFormationId : state.awayFormationId;
    const places = getTeamFormation(field, team, formationId);
    const discs = bodies.filter((body) => body.team === team);
    discs.forEach((disc, index) => Object.assign(disc, places[index]));
  }
  const ball = ballOf(state);
  if (ball) Object.assign(ball, { x: field.centerX, y: field.centerY });
  bodies.forEach(rest);
  aim(state, otherTeam(state.lastGoal));
  state.lastGoal = null;
}

/** Passes the turn after a shot that came to rest without a goal. */
export function finishSimulationTurn(state: TableSoccerMatchState) {
  if (state.phase === PHASE.SIMULATING) aim(state, otherTeam(state.turn));
}

/**
 * Puts a ball back on the field that came to rest beyond an end line, where no disc reaches it: the
 * match could never end. Whoever runs a match calls it before the turn passes. True when it did.
 */
export function returnStrandedBall(state: TableSoccerMatchState): boolean {
  const ball = ballOf(state);
  if (!ball) return false;
  const top = state.field.y;
  const bottom = top + state.field.height;
  if (ball.y <= top - STRANDED_DEPTH) ball.y = top + ball.r;
  else if (ball.y >= bottom + STRANDED_DEPTH) ball.y = bottom - ball.r;
  else return false;
  return true;
}
