import { memo, useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, LinearGradient, Polygon, Stop } from 'react-native-svg';
import { aimShape, type ShownAim } from './aimShape';
import type { BoardView } from './landscape';

export interface LiveAimControl {
  show: (aim: ShownAim | null) => void;
  hide: () => void;
}

interface TableSoccerLiveAimProps extends BoardView {
  /** Moves the arrow without the screen around it being drawn again. */
  controlRef?: Ref<LiveAimControl>;
}

/** The slingshot while it is pulled: an arrow with the shot, dots towards the finger. */
export const TableSoccerLiveAim = memo(function TableSoccerLiveAim({
  controlRef,
  landscape,
  physW,
  physH,
  flipPov,
  viewScale,
}: TableSoccerLiveAimProps) {
  const [shape, setShape] = useState<ReturnType<typeof aimShape> | null>(null);
  useImperativeHandle(controlRef, () => {
    const view = { landscape, physW, physH, flipPov, viewScale };
    return {
      show: (aim) => setShape(aim && aimShape(aim, view)),
      hide: () => setShape(null),
    };
  }, [landscape, physW, physH, flipPov, viewScale]);

  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {shape ? <Aim {...shape} /> : null}
    </View>
  );
});

function Aim({ arrow, from, tip, dots }: ReturnType<typeof aimShape>) {
  const corners = arrow.map(({ x, y }) => `${x},${y}`).join(' ');
  return (
    <Svg width="100%" height="100%">
      <Defs>
        <LinearGradient
          id="shot"
          gradientUnits="userSpaceOnUse"
          x1={from.x}
          y1={from.y}
          x2={tip.x}
          y2={tip.y}
        >
          <Stop offset={0} stopColor="#E04A12" stopOpacity={0.95} />
          <Stop offset={0.55} stopColor="#FF9F1C" stopOpacity={0.95} />
          <Stop offset={1} stopColor="#FFE566" stopOpacity={0.98} />
        </LinearGradient>
      </Defs>
      {dots.map(({ x, y }, index) => (
        <Circle key={index} cx={x} cy={y} r={2.4} fill="rgba(35,35,40,0.78)" opacity={0.72} />
      ))}
      <Polygon
        points={arrow.map(({ x, y }) => `${x + 1.2},${y + 1.8}`).join(' ')}
        fill="rgba(0,0,0,0.45)"
        opacity={0.28}
      />
      <Polygon
        points={corners}
        fill="url(#shot)"
        stroke="rgba(40,20,10,0.55)"
        strokeWidth={1.25}
        strokeLinejoin="round"
        opacity={0.92}
      />
    </Svg>
  );
}
