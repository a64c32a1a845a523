/*
 * Draws a single piece around the centre of its own square canvas; where the piece lies on the
 * board is left to the parent. The body's type decides between ball and disc, and both paint from
 * the shadow upwards. The comparison given to memo looks at the body's fields rather than its
 * identity, so a new body object with equal values causes no redraw.
 */
import { memo } from 'react';
import Svg, { Circle, Defs, Ellipse, Path, RadialGradient, Stop } from 'react-native-svg';
import type { TableSoccerBody } from '../rules/engine';
import { TEAM, TEAM_COLORS } from '../rules/geometry';
import { DEFAULT_DISC_SKIN, discShades } from './looks';

/**
 * A prop added here must also enter the comparison given to memo, or its change alone won't redraw
 * the piece.
 */
interface TableSoccerDiscProps {
  /** Its radius is taken in points of the screen. */
  body: Pick<TableSoccerBody, 'type' | 'team' | 'r'>;
  selected: boolean;
  discSkinId?: string;
  /** The room around the piece, for its shadow and halo. */
  anchorPad: number;
}

type PieceProps = Omit<TableSoccerDiscProps, 'anchorPad'> & { centre: number };

/** A disc or the ball on a small canvas of its own. */
export const TableSoccerDisc = memo(
  function TableSoccerDisc({ anchorPad, ...piece }: TableSoccerDiscProps) {
    // A radius of 20 and a pad of 12 give a centre of 32 and a canvas of 64. To hold the whole
    // halo the pad must be at least 7, and at least 0.35 of the radius for its wide ellipse.
    const centre = piece.body.r + anchorPad;
    return (
      <Svg width={2 * centre} height={2 * centre}>
        {piece.body.type === 'ball' ? (
          <Ball r={piece.body.r} centre={centre} />
        ) : (
          <Disc {...piece} centre={centre} />
        )}
      </Svg>
    );
  },
  (before, after) =>
    before.body.type === after.body.type &&
    before.body.team === after.body.team &&
    before.body.r === after.body.r &&
    before.selected === after.selected &&
    before.discSkinId === after.discSkinId &&
    before.anchorPad === after.anchorPad,
);

function Disc({ body, selected, discSkinId = DEFAULT_DISC_SKIN, centre: c }: PieceProps) {
  const { r, team } = body;
  // A body without a team gets the home shades, and likewise the home colour for its middle dot.
  const shades = discShades(discSkinId, team ?? TEAM.HOME);
  // Equal faces share a name: what it stands for is the same on every canvas.
  const face = `face-${shades.join('').replaceAll('#', '')}`;
  // The order matters: the halo comes before the opaque dark circle, so it shows only around the
  // disc. That circle reaches r + 1 and the face with its stroke r + 0.25, which leaves a thin
  // dark rim.
  return (
    <>
      <Defs>
        <RadialGradient id={face} cx="38%" cy="32%" rx="70%" ry="70%" fx="38%" fy="32%">
          <Stop offset={0} stopColor={shades[0]} />
          <Stop offset={0.55} stopColor={shades[1]} />
          <Stop offset={1} stopColor={shades[2]} />
        </RadialGradient>
      </Defs>
      <Ellipse cx={c} cy={c + 2} rx={0.9 * r} ry={0.38 * r} fill="rgba(0,0,0,0.35)" />
      {selected ? <Halo r={r} centre={c} /> : null}
      <Circle cx={c} cy={c} r={r + 1} fill="#1a1a1a" />
      <Circle
        cx={c}
        cy={c}
        r={r - 0.5}
        fill={`url(#${face})`}
        stroke="rgba(255,255,255,0.25)"
        strokeWidth={1.5}
      />
      <Circle
        cx={c}
        cy={c}
        r={0.62 * r}
        fill="none"
        stroke="rgba(255,255,255,0.35)"
        strokeWidth={1.5}
      />
      <Path
        d={`M ${c - 0.45 * r} ${c + 0.24 * r} Q ${c} ${c + 0.5 * r} ${c + 0.45 * r} ${c + 0.24 * r}`}
        fill="none"
        stroke="rgba(0,0,0,0.28)"
        strokeWidth={2}
        strokeLinecap="round"
      />
      <Circle cx={c - 0.28 * r} cy={c - 0.28 * r} r={0.22 * r} fill="rgba(255,255,255,0.45)" />
      <Circle cx={c} cy={c} r={0.18 * r} fill={TEAM_COLORS[team ?? TEAM.HOME]} fillOpacity={0.9} />
    </>
  );
}

/**
 * The glow reaches r + 7 in all directions, the ellipse 1.35 r to the sides; beyond a radius of 20
 * the ellipse is the wider one.
 */
function Halo({ r, centre: c }: { r: number; centre: number }) {
  return (
    <>
      <Ellipse cx={c} cy={c + 3} rx={1.35 * r} ry={0.55 * r} fill="rgba(160,230,255,0.35)" />
      <Circle cx={c} cy={c} r={r + 7} fill="rgba(140,220,255,0.14)" />
      <Circle
        cx={c}
        cy={c}
        r={r + 4}
        fill="none"
        stroke="rgba(210,245,255,0.85)"
        strokeWidth={2.5}
        strokeOpacity={0.9}
      />
    </>
  );
}

/**
 * Selection and skin have no effect on the ball. Its gradient can keep one fixed name because its
 * colours never vary. The stroke is centred on r - 0.5, so the outer edge lies exactly at r.
 */
function Ball({ r, centre: c }: { r: number; centre: number }) {
  return (
    <>
      <Defs>
        <RadialGradient id="ball" cx="35%" cy="30%" rx="65%" ry="65%" fx="35%" fy="30%">
          <Stop offset={0} stopColor="#FFFFFF" />
          <Stop offset={0.7} stopColor="#E8EDF0" />
          <Stop offset={1} stopColor="#B8C4CC" />
        </RadialGradient>
      </Defs>
      <Ellipse cx={c} cy={c + 2} rx={0.85 * r} ry={0.35 * r} fill="rgba(0,0,0,0.28)" />
      <Circle
        cx={c}
        cy={c}
        r={r - 0.5}
        fill="url(#ball)"
        stroke="rgba(0,0,0,0.15)"
        strokeWidth={1}
      />
      <Circle cx={c - 0.25 * r} cy={c - 0.15 * r} r={0.12 * r} fill="rgba(255,255,255,0.85)" />
    </>
  );
}
