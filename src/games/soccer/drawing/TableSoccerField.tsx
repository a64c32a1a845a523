/*
 * Draws the whole pitch as one SVG in the fixed coordinates of the canonical field; the viewBox
 * scales it to the parent. Sizes derive from the layout passed in, colours from the theme.
 * Painting goes from the ground up: frame, turf, stripes, lines, then the two goals, which lie
 * outside the pitch beyond its short ends. It holds no state, and memo compares the layout by
 * identity, so a changed layout has to be a new object.
 */
import { memo } from 'react';
import Svg, { Circle, Defs, Line, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { CANONICAL_FIELD_H, CANONICAL_FIELD_W, type FieldLayout } from '../rules/geometry';
import { fieldThemeOf } from './looks';
import { SsGoal } from './SsGoal';

interface TableSoccerFieldProps {
  field: FieldLayout;
  fieldThemeId?: string;
}

const STRIPES = Array.from({ length: 16 }, (_, index) => index);
const white = (opacity: number) => `rgba(255,255,255,${opacity})`;

/** The pitch, upright, over the whole area of its parent. */
export const TableSoccerField = memo(function TableSoccerField({
  field,
  fieldThemeId,
}: TableSoccerFieldProps) {
  const { x, y, width, height, centerX, centerY, goalWidth } = field;
  const { pitch, frame, stripeA, stripeB } = fieldThemeOf(fieldThemeId);
  // The name is built from the colours, so pitches with different turf on one page don't share a
  // gradient. The # is removed because the name is used inside url(#…).
  const turf = `turf-${pitch.join('').replaceAll('#', '')}`;
  const bottom = y + height;
  const stripe = height / STRIPES.length;
  const box = { width: 0.62 * width, height: 0.16 * height };
  // Kept between 22 and 36: a height of 600 gives 27, and from 800 on the depth no longer grows.
  const goalDepth = Math.min(36, Math.max(22, 0.045 * height));
  // Both goals share these values and differ only in their line and the side they open to.
  const goal = { x: centerX - goalWidth / 2, width: goalWidth, depth: goalDepth };

  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${CANONICAL_FIELD_W} ${CANONICAL_FIELD_H}`}>
      <Defs>
        <LinearGradient id={turf} x1="0" y1="0" x2="0" y2="1">
          {pitch.map((color, index) => (
            <Stop key={index} offset={index / 2} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect x={x - 4} y={y - 4} width={width + 8} height={height + 8} rx={4} fill={frame} />
      <Rect x={x} y={y} width={width} height={height} rx={2} fill={`url(#${turf})`} />
      {STRIPES.map((index) => (
        <Rect
          key={index}
          x={x}
          y={y + index * stripe}
          width={width}
          height={stripe}
          fill={index % 2 ? stripeB : stripeA}
        />
      ))}
      <Rect
        x={x + 2}
        y={y + 2}
        width={width - 4}
        height={height - 4}
        rx={1}
        fill="none"
        stroke={white(0.75)}
        strokeWidth={2.5}
      />
      <Line
        x1={x + 6}
        y1={centerY}
        x2={x + width - 6}
        y2={centerY}
        stroke={white(0.5)}
        strokeWidth={2.5}
      />
      <Circle
        cx={centerX}
        cy={centerY}
        r={0.14 * width}
        fill={white(0.04)}
        stroke={white(0.5)}
        strokeWidth={2.5}
      />
      <Circle cx={centerX} cy={centerY} r={4} fill={white(0.75)} />
      <Circle
        cx={centerX}
        cy={centerY}
        r={0.055 * width}
        fill="rgba(0,0,0,0.14)"
        stroke={white(0.25)}
        strokeWidth={1.5}
      />
      {[y + 4, bottom - 4 - box.height].map((top) => (
        <Rect
          key={top}
          {...box}
          x={centerX - box.width / 2}
          y={top}
          rx={2}
          fill={white(0.03)}
          stroke={white(0.4)}
          strokeWidth={2}
        />
      ))}
      <Path d={cornerArcs(field)} fill="none" stroke={white(0.35)} strokeWidth={2} />
      <SsGoal {...goal} line={y} opens="up" />
      <SsGoal {...goal} line={bottom} opens="down" />
    </Svg>
  );
});

/** Each arc bulges towards the middle of the pitch. */
function cornerArcs({ x, y, width, height }: FieldLayout): string {
  const right = x + width;
  const bottom = y + height;
  // The ends are about 11 apart, well under the diameter of 28, so the radius of 14 fits as it is
  // and the short arc is drawn.
  const arc = (fromX: number, fromY: number, toX: number, toY: number, sweep: 0 | 1) =>
    `M ${fromX} ${fromY} A 14 14 0 0 ${sweep} ${toX} ${toY}`;
  // The sweep flag reverses with each mirroring: 1 at the top left, 0 at the two corners mirrored
  // once, 1 again at the bottom right. The wrong flag would make an arc bulge into its corner.
  return [
    arc(x + 14, y + 6, x + 6, y + 14, 1),
    arc(right - 14, y + 6, right - 6, y + 14, 0),
    arc(x + 14, bottom - 6, x + 6, bottom - 14, 0),
    arc(right - 14, bottom - 6, right - 6, bottom - 14, 1),
  ].join(' ');
}
