/*
 * Shows the aim during a pull by changing views that are already mounted. The parent calls show
 * and hide through controlRef; show converts both ends of the shot into points of the view, gets
 * the outlines from aimShape, then moves, turns and reshapes the arrow and its shadow. Only the
 * visibility is React state. The layers stay mounted while hidden, since show needs their refs to
 * be filled at the very first call.
 */
import { memo, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { moveView, reshapePath } from '../../../platform/livePicture';
import { DISC_RADIUS } from '../rules/geometry';
import type { AimArrow } from '../rules/slingshot';
import { aimShape } from './aimShape';
import { boardPoint, type BoardView } from './landscape';

export type ShownAim = Pick<AimArrow, 'fromX' | 'fromY' | 'toX' | 'toY' | 'power' | 'discR'>;

export interface LiveAimControl {
  /**
   * Null hides the arrow just as hide does.
   */
  show: (aim: ShownAim | null) => void;
  hide: () => void;
}

interface TableSoccerLiveAimProps extends BoardView {
  /** Moves the arrow without the screen around it being drawn again. */
  controlRef?: Ref<LiveAimControl>;
}

/** As far as the dots of the strongest pull reach, in units of the frame. */
const REACH = 100;
/**
 * Added to the position and not to the outline, and not multiplied by viewScale.
 */
const SHADOW = { x: 1.2, y: 1.8 };

/** The slingshot while it is pulled: an arrow with the shot, dots towards the finger. */
export const TableSoccerLiveAim = memo(function TableSoccerLiveAim({
  controlRef,
  landscape,
  physW,
  physH,
  flipPov,
  viewScale = 1,
}: TableSoccerLiveAimProps) {
  // React skips a state that is set to the value it already has, so repeated calls of show during
  // one pull don't draw the component again each time.
  const [visible, setVisible] = useState(false);
  const shadow = useRef<Moved>({ view: null, shape: null });
  const arrow = useRef<Moved>({ view: null, shape: null });
  const dots = useRef<Path>(null);
  // Half the side of the square canvas, with the disc at its middle. It has room for the reach in
  // any direction, however the canvas is turned.
  const half = (DISC_RADIUS + REACH) * viewScale;

  // The handle is rebuilt when the view changes, so show reckons with the current scale and
  // orientation. An arrow already on display stays as it was until the next call.
  useImperativeHandle(controlRef, () => {
    const view = { landscape, physW, physH, flipPov, viewScale };
    return {
      show: (aim) => {
        setVisible(aim !== null);
        if (!aim) return;
        const from = boardPoint(aim.fromX, aim.fromY, view);
        const to = boardPoint(aim.toX, aim.toY, view);
        // The direction is carried by this turn alone, and aimShape is told just the length. With
        // y growing downwards, a shot straight down gives a quarter turn clockwise.
        const turn = Math.atan2(to.y - from.y, to.x - from.x);
        const shape = aimShape({
          length: Math.hypot(to.x - from.x, to.y - from.y),
          radius: aim.discR * viewScale,
          power: aim.power,
          scale: viewScale,
        });
        // Views are placed by their upper left corner. Taking off half puts the middle of the
        // canvas on the disc: with half at 60 and the disc at x 200, the view goes to 140.
        place(arrow.current, from.x - half, from.y - half, turn, shape.arrow);
        place(
          shadow.current,
          from.x - half + SHADOW.x,
          from.y - half + SHADOW.y,
          turn,
          shape.arrow,
        );
        // The dots lie on the arrow's canvas, so they have already been moved and turned with it.
        if (dots.current) reshapePath(dots.current, shape.dots);
      },
      hide: () => setVisible(false),
    };
  }, [landscape, physW, physH, flipPov, viewScale, half]);

  // The origin is in the middle, and one unit of the drawing equals one of the layout. The
  // outlines must therefore arrive already scaled.
  const canvas = {
    width: 2 * half,
    height: 2 * half,
    viewBox: `${-half} ${-half} ${2 * half} ${2 * half}`,
  };
  return (
    <View pointerEvents="none" style={[StyleSheet.absoluteFill, !visible && styles.hidden]}>
      <View ref={(view) => void (shadow.current.view = view)} style={styles.moved}>
        <Svg {...canvas}>
          <Path
            ref={(path) => void (shadow.current.shape = path)}
            fill="rgba(0,0,0,0.45)"
            opacity={0.28}
          />
        </Svg>
      </View>
      <View ref={(view) => void (arrow.current.view = view)} style={styles.moved}>
        <Svg {...canvas}>
          {SHOT_COLORS}
          <Path
            ref={dots}
            stroke="rgba(35,35,40,0.78)"
            strokeWidth={4.8}
            strokeLinecap="round"
            opacity={0.72}
          />
          <Path
            ref={(path) => void (arrow.current.shape = path)}
            fill="url(#shot)"
            stroke="rgba(40,20,10,0.55)"
            strokeWidth={1.25}
            strokeLinejoin="round"
            opacity={0.92}
          />
        </Svg>
      </View>
    </View>
  );
});

/**
 * Filled by the ref callbacks, and null while nothing is mounted.
 */
interface Moved {
  view: View | null;
  shape: Path | null;
}

/**
 * A part that isn't mounted is passed over without an error.
 */
function place({ view, shape }: Moved, x: number, y: number, turn: number, d: string) {
  if (view) moveView(view, x, y, turn);
  if (shape) reshapePath(shape, d);
}

/**
 * Created once, outside the component. The gradient runs along the arrow's own box before the
 * turn, so its colours follow the shot. The id must match the url in the arrow's fill.
 */
const SHOT_COLORS = (
  <Defs>
    <LinearGradient id="shot" x1="0" y1="0" x2="1" y2="0">
      <Stop offset={0} stopColor="#E04A12" stopOpacity={0.95} />
      <Stop offset={0.55} stopColor="#FF9F1C" stopOpacity={0.95} />
      <Stop offset={1} stopColor="#FFE566" stopOpacity={0.98} />
    </LinearGradient>
  </Defs>
);

const layer = { willChange: 'transform' } as ViewStyle;

const styles = StyleSheet.create({
  hidden: { opacity: 0 },
  moved: { position: 'absolute', left: 0, top: 0, ...layer },
});
