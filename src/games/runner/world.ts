/** A run counts its way in steps of this length, so that a faster display has no advantage. */
export const STEP_MS = 1000 / 60;

export const GROUND_HEIGHT = 72;
export const RUNNER_SIZE = 44;
export const SKY_MARGIN = 80;

const OBSTACLE_WIDTH = 34;
const JUMP_VELOCITY = -19;
const GRAVITY = 0.92;
const MAX_FALL = 14;
/** A touch this near to the ground jumps already. */
const LANDING = 8;
const BASE_SPEED = 4.2;
const CLOUD_SPEED = 0.2;
const TREE_SPEED = 0.35;
/** How much of its box a body may lose before a touch counts. */
const TOLERANCE = 4;
/** The part of the stage's width that lies between two obstacles at least. */
const GAP = 0.55;

export interface Stage {
  width: number;
  height: number;
}

interface Thing {
  id: number;
  /** The left edge. */
  x: number;
}

export interface RunnerObstacle extends Thing {
  y: number;
  width: number;
  height: number;
  variant: 'block' | 'spike' | 'gate';
}

export interface Cloud extends Thing {
  y: number;
  width: number;
  height: number;
  opacity: number;
}

export interface Tree extends Thing {
  size: number;
}

/** Changed in place with every step. */
export interface World {
  stage: Stage;
  /** Of the runner. */
  top: number;
  velocity: number;
  obstacles: RunnerObstacle[];
  clouds: Cloud[];
  trees: Tree[];
  /** The smallest position of an obstacle since the last one came in. */
  marker: number;
  lastId: number;
}

export const speedForScore = (score: number) => BASE_SPEED + Math.min(score * 0.008, 4.5);
export const spawnChanceForScore = (score: number) => 0.007 + Math.min(score * 0.000025, 0.008);
export const maxObstaclesForScore = (score: number) => (score > 120 ? 3 : 2);

export const restingTop = ({ height }: Stage) => height - GROUND_HEIGHT - RUNNER_SIZE;
export const runnerLeft = ({ width }: Stage) => width / 4;

export function newWorld(stage: Stage): World {
  return {
    stage,
    top: restingTop(stage),
    velocity: 0,
    obstacles: [],
    clouds: [],
    trees: [],
    marker: stage.width,
    lastId: 0,
  };
}

/** The run goes on where the obstacles are, with the runner on the new ground. */
export function resize(world: World, stage: Stage): void {
  Object.assign(world, {
    stage,
    top: restingTop(stage),
    velocity: 0,
    marker: stage.width,
    obstacles: world.obstacles.map((one) => ({ ...one, y: groundLine(stage) - one.height })),
  });
}

/** False in the air. */
export function jump(world: World): boolean {
  if (world.top < restingTop(world.stage) - LANDING) return false;
  world.velocity = JUMP_VELOCITY;
  return true;
}

/** Moves everything on by one step; true when the runner has hit an obstacle. */
export function step(world: World, score: number, random: () => number = Math.random): boolean {
  const speed = speedForScore(score);
  moveRunner(world);
  moveObstacles(world, speed);
  moveScenery(world, speed, random);
  if (mayFollow(world) && random() < spawnChanceForScore(score)) {
    if (world.obstacles.length < maxObstaclesForScore(score)) addObstacle(world, random);
  }
  return world.obstacles.some((obstacle) => touches(world, obstacle));
}

function moveRunner(world: World) {
  const ground = restingTop(world.stage);
  world.velocity = Math.min(world.velocity + GRAVITY, MAX_FALL);
  world.top += world.velocity;
  if (world.top < ground) return;
  world.top = ground;
  world.velocity = 0;
}

function moveObstacles(world: World, speed: number) {
  for (const obstacle of world.obstacles) {
    obstacle.x -= speed;
    world.marker = Math.min(world.marker, obstacle.x);
  }
  world.obstacles = world.obstacles.filter(({ x, width }) => x + width >= 0);
  if (world.obstacles.length === 0) world.marker = world.stage.width;
}

function moveScenery(world: World, speed: number, random: () => number) {
  const { width, height } = world.stage;
  for (const cloud of world.clouds) cloud.x -= CLOUD_SPEED * speed;
  world.clouds = world.clouds.filter((cloud) => cloud.x + cloud.width >= -SKY_MARGIN);
  if (random() < 0.0025 && world.clouds.length < 3) {
    const cloudWidth = 60 + random() * 50;
    world.clouds.push({
      id: ++world.lastId,
      x: width + 30,
      y: 40 + random() * 0.35 * height,
      width: cloudWidth,
      height: 0.4 * cloudWidth,
      opacity: 0.18 + random() * 0.14,
    });
  }
  for (const tree of world.trees) tree.x -= TREE_SPEED * speed;
  world.trees = world.trees.filter(({ x }) => x + 50 >= -SKY_MARGIN);
  if (random() < 0.006 && world.trees.length < 2) {
    world.trees.push({ id: ++world.lastId, x: width + 20, size: 42 + random() * 28 });
  }
}

const mayFollow = ({ obstacles, marker, stage: { width } }: World) =>
  obstacles.length === 0 || width - marker >= GAP * width;

function addObstacle(world: World, random: () => number) {
  const { width } = world.stage;
  const height = 40 + random() * 14;
  const kind = random();
  world.obstacles.push({
    id: ++world.lastId,
    x: width,
    y: groundLine(world.stage) - height,
    width: OBSTACLE_WIDTH,
    height,
    variant: kind > 0.72 ? 'gate' : kind > 0.42 ? 'spike' : 'block',
  });
  world.marker = width;
}

const groundLine = ({ height }: Stage) => height - GROUND_HEIGHT;

function touches({ stage, top }: World, { x, y, width, height }: RunnerObstacle): boolean {
  const left = runnerLeft(stage);
  const reach = RUNNER_SIZE - TOLERANCE;
  return (
    left + reach > x + TOLERANCE &&
    left + TOLERANCE < x + width - TOLERANCE &&
    top + reach > y + TOLERANCE &&
    top + TOLERANCE < y + height - TOLERANCE
  );
}
