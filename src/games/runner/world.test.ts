/*
 * Checks the rules of the run by stepping worlds without a display or a clock. Each test that
 * needs a world makes its own, since jump, step and resize change it in place. The random source
 * is passed in, which makes the arrival of obstacles predictable.
 */
import {
  jump,
  maxObstaclesForScore,
  newWorld,
  resize,
  restingTop,
  spawnChanceForScore,
  speedForScore,
  step,
  type World,
} from './world';

const STAGE = { width: 360, height: 540 };
const GROUND = restingTop(STAGE);
/**
 * Above every spawn chance in step, so no obstacle, cloud or tree comes in.
 */
const never = () => 0.999;

const blockAt = (x: number) => ({
  id: 1,
  x,
  y: STAGE.height - 72 - 40,
  width: 34,
  height: 40,
  variant: 'block' as const,
});

// The rows sit at the limits: a third obstacle from 121, the chance capped at 320, the speed
// capped from 562.5.
test.each([
  [0, 4.2, 0.007, 2],
  [120, 5.16, 0.01, 2],
  [121, 5.168, 0.010025, 3],
  [320, 6.76, 0.015, 3],
  [563, 8.7, 0.015, 3],
])('at score %d: speed, chance and number of obstacles', (score, speed, chance, most) => {
  expect(speedForScore(score)).toBeCloseTo(speed);
  // Six digits are needed to tell 0.01 from 0.010025.
  expect(spawnChanceForScore(score)).toBeCloseTo(chance, 6);
  expect(maxObstaclesForScore(score)).toBe(most);
});

test('a jump takes 42 steps, and another one can begin only just above the ground', () => {
  const world = newWorld(STAGE);
  expect(jump(world)).toBe(true);
  let steps = 0;
  let highest = 0;
  const heightsOfJumps: number[] = [];
  do {
    step(world, 0, never);
    steps += 1;
    const height = GROUND - world.top;
    highest = Math.max(highest, height);
    // Tries the jump on a copy, as a successful one would reset the real runner's velocity.
    if (height > 0 && jump({ ...world })) heightsOfJumps.push(height);
  } while (world.top < GROUND);
  expect(steps).toBe(42);
  expect(highest).toBeCloseTo(186.8, 0);
  expect(Math.max(0, ...heightsOfJumps)).toBeLessThanOrEqual(8);
});

test('an obstacle ends the run of who stays on the ground, not of who is above it', () => {
  const runInto = (world: World) => {
    world.obstacles.push(blockAt(200));
    // At 4.2 a step the block can touch the runner from step 18 to 32; a jumper is then at least
    // 122 up.
    for (let steps = 0; steps < 60; steps += 1) if (step(world, 0, never)) return true;
    return false;
  };
  expect(runInto(newWorld(STAGE))).toBe(true);
  const jumping = newWorld(STAGE);
  jump(jumping);
  expect(runInto(jumping)).toBe(false);
});

test('the next obstacle keeps its distance from the last one', () => {
  const world = newWorld(STAGE);
  // Zero passes every chance, so only the gap holds the second obstacle back: 48 steps, or 201.6,
  // for a gap of 198.
  const always = () => 0;
  step(world, 0, always);
  const [first] = world.obstacles;
  while (world.obstacles.length < 2) step(world, 0, always);
  expect(world.obstacles[1]!.x - first!.x).toBeGreaterThanOrEqual(0.55 * STAGE.width);
  expect(world.obstacles[1]!.x - first!.x).toBeLessThan(0.55 * STAGE.width + 5);
});

test('on a stage of another height runner and obstacles stand on the new ground', () => {
  const world = newWorld(STAGE);
  world.obstacles.push(blockAt(300));
  resize(world, { width: 400, height: 400 });
  expect(world.top).toBe(400 - 72 - 44);
  expect(world.obstacles[0]).toMatchObject({ x: 300, y: 400 - 72 - 40 });
});
