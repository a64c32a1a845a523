import { useRef } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import type { Point, Team } from '../rules/geometry';
import { touchRadius } from '../rules/slingshot';
import { boardPoint, framePoint, type BoardView } from './landscape';
import type { MovingBodies } from './TableSoccerLivePieces';

export interface DiscDragHandlers {
  onDragStart: (discId: string) => void;
  /** The point is the disc's centre moved by as much as the finger, in units of the frame. */
  onDragMove: (discId: string, x: number, y: number) => void;
  onDragEnd: (discId: string, x: number, y: number) => void;
  onDragCancel: (discId: string) => void;
}

interface TableSoccerDiscHitLayerProps extends BoardView, DiscDragHandlers {
  /** Asked at every touch. */
  moving: MovingBodies;
  /** Whose discs may be dragged; all when absent. */
  team?: Team | null;
  enabled: boolean;
}

interface Drag {
  discId: string;
  finger: string | number;
  from: Point;
  moved: Point;
  last: Point | null;
}

const MIN_REACH = 44;
const STILL: Point = { x: 0, y: 0 };

/**
 * Takes the fingers on the discs that may be dragged and lets all others through. One layer asks
 * the bodies where they are, so that nothing has to follow them while they roll.
 */
export function TableSoccerDiscHitLayer({
  enabled,
  moving,
  team,
  onDragStart,
  onDragMove,
  onDragEnd,
  onDragCancel,
  ...view
}: TableSoccerDiscHitLayerProps) {
  const drag = useRef<Drag | null>(null);
  const { viewScale = 1 } = view;
  const placeOf = ({ x, y }: Point) => boardPoint(x, y, view);

  const discAt = ({ nativeEvent }: GestureResponderEvent) => {
    const at = { x: nativeEvent.locationX, y: nativeEvent.locationY };
    const near = moving.bodies
      .filter((body) => body.type === 'disc' && (!team || body.team === team))
      .map((disc) => ({ disc, distance: distanceOf(placeOf(disc), at) / viewScale }))
      .filter(({ disc, distance }) => distance <= Math.max(touchRadius(disc.r), MIN_REACH))
      .reverse();
    // Where the reach of two discs overlaps, a finger right on one of them means that one.
    return (near.find(({ disc, distance }) => distance <= disc.r) ?? near[0])?.disc;
  };

  const dragPoint = ({ discId, moved, last }: Drag): Point | null => {
    const disc = moving.bodies.find(({ id }) => id === discId);
    if (!disc) return last;
    const { x, y } = placeOf(disc);
    return framePoint(x + moved.x, y + moved.y, view);
  };

  const start = (event: GestureResponderEvent) => {
    const disc = enabled ? discAt(event) : undefined;
    if (!disc) return;
    const { identifier, pageX, pageY } = event.nativeEvent;
    drag.current = {
      discId: disc.id,
      finger: identifier,
      from: { x: pageX, y: pageY },
      moved: STILL,
      last: null,
    };
    onDragStart(disc.id);
  };

  /** Other fingers may rest on the board as well. */
  const follow = ({ nativeEvent }: GestureResponderEvent, lifted = false): Drag | null => {
    const current = drag.current;
    const touch = nativeEvent.changedTouches.find(
      ({ identifier }) => identifier === current?.finger,
    );
    if (!current || !touch) return null;
    const moved = { x: touch.pageX - current.from.x, y: touch.pageY - current.from.y };
    // Some phones report a lifted finger where it first touched.
    if (!lifted || distanceOf(moved, STILL) >= 1) current.moved = moved;
    return current;
  };

  const move = (event: GestureResponderEvent) => {
    const current = follow(event);
    const point = current && dragPoint(current);
    if (!point) return;
    current.last = point;
    onDragMove(current.discId, point.x, point.y);
  };

  const finish = (current: Drag | null, point: Point | null) => {
    if (!current) return;
    drag.current = null;
    if (point) onDragEnd(current.discId, point.x, point.y);
    else onDragCancel(current.discId);
  };

  const end = (event: GestureResponderEvent) => {
    const current = follow(event, true);
    finish(current, current && dragPoint(current));
  };
  const takenAway = () => finish(drag.current, drag.current?.last ?? null);

  return (
    <View
      pointerEvents={enabled ? 'auto' : 'none'}
      style={styles.layer}
      onStartShouldSetResponder={(event) => discAt(event) !== undefined}
      onResponderTerminationRequest={() => false}
      onResponderGrant={start}
      onResponderMove={move}
      onResponderEnd={end}
      onResponderTerminate={takenAway}
    />
  );
}

const distanceOf = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** Keeps a browser from scrolling or selecting texts while the finger pulls. */
const pulledOn = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, ...pulledOn } });
