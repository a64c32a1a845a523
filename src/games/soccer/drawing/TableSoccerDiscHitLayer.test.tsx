/*
 * Fires touch events at the layer and compares the drag calls it makes with the expected ones. The
 * helper renders the layer over the bodies of a real match and returns two discs of the chosen
 * team. Tests then move these discs in place without rendering again, which works because the
 * layer reads the positions at each touch. Expected points are in units of the frame, while
 * touches are given on the board.
 */
import { fireEvent, render } from '@testing-library/react';
import { createMatch, startMatch } from '../rules/engine';
import { CANONICAL_FIELD, type Team } from '../rules/geometry';
import { TableSoccerDiscHitLayer } from './TableSoccerDiscHitLayer';

/** `scale` 1: the disc of the frame's (x, y) lies at (y, 360 − x) on the board. */
function layer({ team = 'home' as Team, scale = 1, flipPov = false } = {}) {
  const match = createMatch(CANONICAL_FIELD);
  startMatch(match);
  const events: unknown[][] = [];
  // Start and cancel carry no point, so they are recorded as name and id alone.
  const heard = (name: string) => (id: string, x?: number, y?: number) =>
    void events.push([name, id, ...(x === undefined ? [] : [Math.round(x), Math.round(y!)])]);
  const { container } = render(
    <TableSoccerDiscHitLayer
      moving={{ bodies: match.bodies, subscribe: () => () => {} }}
      team={team}
      enabled
      landscape
      viewScale={scale}
      flipPov={flipPov}
      onDragStart={heard('start')}
      onDragMove={heard('move')}
      onDragEnd={heard('end')}
      onDragCancel={heard('cancel')}
    />,
  );
  const board = container.firstElementChild!;
  const touches = new Map<number, object>();
  const touch = (
    type: 'Start' | 'Move' | 'End' | 'Cancel',
    x: number,
    y: number,
    identifier = 0,
  ) => {
    const point = { identifier, target: board, pageX: x, pageY: y, clientX: x, clientY: y };
    // A lifted finger must be gone from touches and appear in changedTouches only, as in a
    // browser.
    if (type === 'End' || type === 'Cancel') touches.delete(identifier);
    else touches.set(identifier, point);
    fireEvent[`touch${type}`](board, { touches: [...touches.values()], changedTouches: [point] });
  };
  const [first, second] = match.bodies.filter((body) => body.team === team);
  return { touch, events, first: first!, second: second! };
}

// The finger travels (30, 10) on the board. At scale 1 the centre goes from (500, 180) to (530,
// 190), which is (170, 530) in the frame; at scale 2 the way counts half.
test.each([
  [1, false, [170, 530]],
  [2, false, [175, 515]],
  [1, true, [170, 470]],
])(
  'a finger at scale %s, flipped: %s, moves the drag point from the centre',
  (scale, flipPov, to) => {
    const { touch, events, first } = layer({ scale, flipPov });
    Object.assign(first, { x: 180, y: 500 });
    const x = (flipPov ? 120 : 500) * scale;
    const y = 180 * scale;
    // Starts off the centre on purpose: a drag point taken from the finger itself would be wrong
    // by this offset.
    touch('Start', x - 6, y + 6);
    touch('Move', x + 24, y + 16);
    touch('End', x + 24, y + 16);
    expect(events).toEqual([
      ['start', first.id],
      ['move', first.id, ...to],
      ['end', first.id, ...to],
    ]);
  },
);

test('a finger right on a disc means that one, and the later one where only their reach overlaps', () => {
  const { touch, events, first, second } = layer();
  Object.assign(first, { x: 180, y: 400 });
  Object.assign(second, { x: 180, y: 441 });
  // At 405 both discs are in reach, 5 and 36 away, and the one under the finger wins although it
  // comes earlier in the list.
  for (const x of [405, 375]) {
    touch('Start', x, 180);
    touch('End', x, 180);
  }
  expect(events.map(([name, id]) => [name, id])).toEqual([
    ['start', first.id],
    ['end', first.id],
    ['start', first.id],
    ['end', first.id],
  ]);
  events.length = 0;
  // About 33 from the first and 32 from the second, both within the smallest reach of 44.
  touch('Start', 421, 205);
  touch('End', 421, 205);
  expect(events[0]).toEqual(['start', second.id]);
});

test('another finger changes nothing, and the ball and the other side are not taken', () => {
  const { touch, events, first } = layer();
  Object.assign(first, { x: 180, y: 500 });
  touch('Start', 310, 180, 1);
  touch('End', 310, 180, 1);
  expect(events).toEqual([]);
  touch('Start', 500, 180, 0);
  // Finger 0 holds the drag, so nothing finger 1 does may move or end it.
  touch('Start', 420, 220, 1);
  touch('Move', 400, 100, 1);
  touch('End', 400, 100, 1);
  touch('Move', 540, 180, 0);
  touch('End', 540, 180, 0);
  expect(events).toEqual([
    ['start', first.id],
    ['move', first.id, 180, 540],
    ['end', first.id, 180, 540],
  ]);
});
