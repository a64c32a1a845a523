/*
 * Checks the field's measures, the kick-off places and the choice of formations against figures
 * worked out for the 360 × 620 frame.
 */
import {
  CANONICAL_FIELD,
  FORMATION_LIST,
  fieldLayout,
  getTeamFormation,
  randomFormationIdExcept,
} from './geometry';

const places = (team: 'home' | 'away', id?: string) =>
  getTeamFormation(CANONICAL_FIELD, team, id).map(({ x, y }) => [
    Math.round(x * 100) / 100,
    Math.round(y * 100) / 100,
  ]);

test('the field lies inside the frame, with the mouths around its centre line', () => {
  expect(fieldLayout(360, 620)).toEqual({
    x: 12,
    y: 30,
    width: 336,
    height: 560,
    goalWidth: 127.68,
    centerX: 180,
    centerY: 310,
  });
});

// Mirrored places add up to 620: the home keeper's 545.39 and the away keeper's 74.61.
test('each side lines up before its own goal, as the other side mirrored at the half-way line', () => {
  expect(places('home', 'offensive')).toEqual([
    [180, 545.39],
    [180, 514.48],
    [112.8, 478.42],
    [247.2, 478.42],
    [180, 447.5],
  ]);
  expect(places('away', 'balanced').slice(0, 2)).toEqual([
    [180, 74.61],
    [106.08, 115.82],
  ]);
});

// Every plain object inherits `constructor`, so a lookup that isn't limited to own keys would find
// it.
test.each(['', 'unheard-of', 'constructor'])('the formation "%s" plays as balanced', (id) => {
  expect(places('home', id)).toEqual(places('home', 'balanced'));
});

test('a drawn formation is none of those taken, unless all are', () => {
  const ids = FORMATION_LIST.map(({ id }) => id);
  // Leaves out the first id, `balanced`, so the draw has one choice left.
  const [, ...taken] = ids;
  expect(randomFormationIdExcept(...taken, undefined, '')).toBe('balanced');
  expect(ids).toContain(randomFormationIdExcept(...ids));
});
