// The stand-in gateway plays online matches with this file and engine.ts: they import nothing else.

export const TEAM = { HOME: 'home', AWAY: 'away' } as const;
export type Team = (typeof TEAM)[keyof typeof TEAM];

export const PHASE = {
  READY: 'ready',
  AIMING: 'aiming',
  SIMULATING: 'simulating',
  GOAL: 'goal',
  FINISHED: 'finished',
} as const;
export type Phase = (typeof PHASE)[keyof typeof PHASE];

export const AI_DIFFICULTY = { EASY: 'easy', MEDIUM: 'medium', HARD: 'hard' } as const;
export type AiDifficulty = (typeof AI_DIFFICULTY)[keyof typeof AI_DIFFICULTY];

export const TEAM_COLORS = { home: '#45A9FF', away: '#FF6670' } as const;

// Lengths are units of the 360 × 620 frame, speeds units per physics step of 1/60 s.
export const DISC_RADIUS = 20;
export const BALL_RADIUS = 11;
export const PIECES_PER_TEAM = 5;
export const GOAL_WIDTH_RATIO = 0.38;
/** How far the whole ball must lie beyond an end line for a goal. */
export const GOAL_SCORE_DEPTH = 10;
/** Where the computer opponent aims and counts from, inside an end line. */
export const GOAL_DEPTH = 14;
export const GOAL_PAUSE_MS = 1400;
export const FRICTION = 0.985;
export const STOP_THRESHOLD = 0.12;
export const WALL_BOUNCE = 0.72;
export const DISC_BOUNCE = 0.88;
export const MIN_SHOT_POWER = 2;
export const MAX_SHOT_POWER = 14;
export const MIN_AIM_DRAG = 8;
export const WIN_SCORE = 5;

export const CANONICAL_FIELD_W = 360;
export const CANONICAL_FIELD_H = 620;

/** Where the games service lets the pieces roll: as wide as the phone's field, but taller. */
export const CANONICAL_PAD_X = 12;
export const CANONICAL_PAD_Y = 8;
export const CANONICAL_PLAYABLE_W = 336;
export const CANONICAL_PLAYABLE_H = 604;

const FIELD_MARGIN_X = 12;
const FIELD_MARGIN_Y = 30;

export interface Point {
  x: number;
  y: number;
}

/** The playing rectangle: two side walls, and two end lines with a goal mouth around `centerX`. */
export interface FieldLayout {
  x: number;
  y: number;
  width: number;
  height: number;
  goalWidth: number;
  centerX: number;
  centerY: number;
}

export function fieldLayout(frameWidth: number, frameHeight: number): FieldLayout {
  const width = frameWidth - 2 * FIELD_MARGIN_X;
  const height = frameHeight - 2 * FIELD_MARGIN_Y;
  return {
    x: FIELD_MARGIN_X,
    y: FIELD_MARGIN_Y,
    width,
    height,
    goalWidth: width * GOAL_WIDTH_RATIO,
    centerX: FIELD_MARGIN_X + width / 2,
    centerY: FIELD_MARGIN_Y + height / 2,
  };
}

export const CANONICAL_FIELD: FieldLayout = fieldLayout(CANONICAL_FIELD_W, CANONICAL_FIELD_H);

export type FormationId = 'balanced' | 'defensive' | 'offensive' | 'diamond' | 'wide' | 'flat';

/** `cx` goes across the field, `cy` from the side's own end towards the half-way line. */
export interface FormationSlot {
  cx: number;
  cy: number;
}

export interface Formation {
  id: FormationId;
  /** The rows from the back, as football people say them. */
  line: string;
  /** The keeper first. */
  slots: FormationSlot[];
}

const formation = (id: FormationId, line: string, outfield: [number, number][]): Formation => ({
  id,
  line,
  slots: [{ cx: 0.5, cy: 0.08 }, ...outfield.map(([cx, cy]) => ({ cx, cy }))],
});

// prettier-ignore
export const FORMATION_LIST: Formation[] = [
  formation('balanced', '2-2-1', [[0.28, 0.24], [0.72, 0.24], [0.38, 0.38], [0.62, 0.38]]),
  formation('defensive', '3-1-1', [[0.22, 0.22], [0.5, 0.22], [0.78, 0.22], [0.5, 0.36]]),
  formation('offensive', '1-2-2', [[0.5, 0.2], [0.3, 0.34], [0.7, 0.34], [0.5, 0.46]]),
  formation('diamond', '1-2-1-1', [[0.5, 0.2], [0.3, 0.3], [0.7, 0.3], [0.5, 0.42]]),
  formation('wide', '2-1-2', [[0.18, 0.26], [0.82, 0.26], [0.5, 0.3], [0.5, 0.44]]),
  formation('flat', '4-1', [[0.18, 0.24], [0.4, 0.24], [0.6, 0.24], [0.82, 0.24]]),
];

export const FORMATIONS = Object.fromEntries(
  FORMATION_LIST.map((item) => [item.id, item]),
) as Record<FormationId, Formation>;

export const DEFAULT_FORMATION: FormationId = 'balanced';

/** Ids come from other phones as well: one that isn't known plays as the default. */
export function knownFormationId(id?: string | null): FormationId {
  return id && Object.hasOwn(FORMATIONS, id) ? (id as FormationId) : DEFAULT_FORMATION;
}

/** Where the side's discs stand at a kick-off, in the order of its discs. */
export function getTeamFormation(
  field: FieldLayout,
  team: Team,
  formationId?: string | null,
): Point[] {
  const depth = 0.46 * field.height;
  const margin = DISC_RADIUS + 4;
  return FORMATIONS[knownFormationId(formationId)].slots.map(({ cx, cy }) => ({
    x: field.x + field.width * cx,
    y:
      team === TEAM.HOME
        ? field.y + field.height - margin - depth * cy
        : field.y + margin + depth * cy,
  }));
}

export function randomFormationIdExcept(...taken: (string | null | undefined)[]): FormationId {
  const free = FORMATION_LIST.filter(({ id }) => !taken.includes(id));
  const candidates = free.length > 0 ? free : FORMATION_LIST;
  return candidates[Math.floor(Math.random() * candidates.length)]?.id ?? DEFAULT_FORMATION;
}
