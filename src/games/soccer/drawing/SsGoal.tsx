/*
 * Draws one goal seen from above as SVG shapes, to be placed inside a parent's Svg. The goal line
 * is the fixed edge: the box extends from it by the depth, upwards or downwards, and the posts and
 * bar are placed against it. Later shapes cover earlier ones, so the net lies over the box and
 * under the posts.
 */
import { G, Path, Rect } from 'react-native-svg';

interface SsGoalProps {
  /** The left post, and how far the right one is. */
  x: number;
  width: number;
  depth: number;
  /** The goal line's height on the drawing. */
  line: number;
  opens: 'up' | 'down';
}

interface NetProps {
  x: number;
  y: number;
  width: number;
  height: number;
}

const COLUMNS = 8;
const ROWS = 5;
const POST = '#F5F7FA';

/** A goal that opens away from the pitch. */
export function SsGoal({ x, width, depth, line, opens }: SsGoalProps) {
  const up = opens === 'up';
  const right = x + width;
  const top = up ? line - depth : line;
  return (
    <G>
      <Rect
        x={x - 4}
        y={up ? top - 2 : line - 1}
        width={width + 8}
        height={depth + 6}
        rx={3}
        fill="rgba(0,0,0,0.22)"
      />
      <Rect
        x={x}
        y={top}
        width={width}
        height={depth}
        fill="rgba(240,248,255,0.16)"
        stroke="rgba(255,255,255,0.85)"
        strokeWidth={2}
      />
      <GoalNet x={x + 1} y={top + 1} width={width - 2} height={depth - 2} />
      {[x, right].map((post) => (
        <Rect
          key={post}
          x={post - 1.6}
          y={up ? line - 3.2 : line}
          width={3.2}
          height={5.2}
          fill={POST}
        />
      ))}
      <Rect x={x} y={up ? line - 3.2 : line} width={width} height={3.2} fill="#FFFFFF" />
      <Rect
        x={x + 3}
        y={up ? line - 2 : line + 1}
        width={width - 6}
        height={3}
        fill="rgba(10,20,16,0.55)"
      />
    </G>
  );
}

/**
 * The caller passes the box less 1 on each side, which keeps the net inside the inner half of the
 * outline's stroke.
 */
function GoalNet({ x, y, width, height }: NetProps) {
  const right = x + width;
  const bottom = y + height;
  const column = (index: number) => x + (index * width) / COLUMNS;
  const upright = indices(COLUMNS + 1).map((index) => `M ${column(index)} ${y} V ${bottom}`);
  const across = indices(ROWS + 1).map(
    (index) => `M ${x} ${y + (index * height) / ROWS} H ${right}`,
  );
  // Two crossing lines per column, each running the full height.
  const diagonals = indices(COLUMNS).map((index) => {
    const [from, to] = [column(index), column(index + 1)];
    return `M ${from} ${y} L ${to} ${bottom} M ${to} ${y} L ${from} ${bottom}`;
  });
  // Joining the lines by kind needs three paths instead of 31 and lets each kind have its own
  // opacity.
  return (
    <G fill="none" stroke="#FFFFFF">
      <Path d={upright.join(' ')} strokeOpacity={0.55} strokeWidth={1.1} />
      <Path d={across.join(' ')} strokeOpacity={0.5} strokeWidth={1.1} />
      <Path d={diagonals.join(' ')} strokeOpacity={0.22} strokeWidth={0.8} />
    </G>
  );
}

const indices = (count: number) => Array.from({ length: count }, (_, index) => index);
