/*
 * Draws a view for each body and afterwards moves those views directly. Rendering fills a map from
 * id to view through refs; a layout effect then puts the pieces in place before they are shown and
 * subscribes to later movement. A body with a new id has no view until the next render, and is
 * skipped until then.
 */
import { useLayoutEffect, useMemo, useRef, type Ref } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { moveView } from '../../../platform/livePicture';
import type { TableSoccerBody } from '../rules/engine';
import { boardPoint, type BoardView } from './landscape';
import { TableSoccerDisc } from './TableSoccerDisc';

/** Bodies that change in place, or are replaced by others of the same ids, while they roll. */
export interface MovingBodies {
  readonly bodies: readonly TableSoccerBody[];
  subscribe: (onMove: () => void) => () => void;
}

interface TableSoccerLivePiecesProps extends BoardView {
  moving: MovingBodies;
  selectedId?: string | null;
  discSkinId?: string;
}

const PAD = 8;

/** The discs and the ball. They are moved, not drawn again, so that slow phones keep up as well. */
export function TableSoccerLivePieces({
  moving,
  selectedId,
  discSkinId,
  ...view
}: TableSoccerLivePiecesProps) {
  const { viewScale = 1 } = view;
  const pad = PAD * viewScale;
  const pieces = useRef(new Map<string, View>());

  // Has no dependency list on purpose of its logic: after each render it subscribes again and
  // starts with no remembered places, so a new scale, orientation or radius reaches even the
  // pieces at rest.
  useLayoutEffect(() => {
    const places = new Map<string, string>();
    const follow = () => {
      // The list is read afresh on each call, because it may have been replaced since the last
      // one.
      for (const { id, x, y, r } of moving.bodies) {
        const piece = pieces.current.get(id);
        // Bodies can change in place, so comparing the objects would show nothing. The text of the
        // coordinates does, and pieces at rest are left alone.
        const place = `${x} ${y}`;
        if (!piece || places.get(id) === place) continue;
        places.set(id, place);
        const centre = boardPoint(x, y, view);
        // From the centre to the corner of the padded view: radius 20 at scale 0.5 gives 10 + 4 =
        // 14.
        const half = r * viewScale + pad;
        moveView(piece, centre.x - half, centre.y - half);
      }
    };
    follow();
    return moving.subscribe(follow);
  });

  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {moving.bodies.map(({ id, type, team, r }) => (
        <LivePiece
          key={id}
          ref={(piece: View | null) => {
            // React passes null when a piece goes away, and its id then leaves the map.
            if (piece) pieces.current.set(id, piece);
            else pieces.current.delete(id);
          }}
          type={type}
          team={team}
          r={r * viewScale}
          pad={pad}
          selected={id === selectedId}
          discSkinId={discSkinId}
        />
      ))}
    </View>
  );
}

interface LivePieceProps extends Pick<TableSoccerBody, 'type' | 'team' | 'r'> {
  ref: Ref<View>;
  pad: number;
  selected: boolean;
  discSkinId?: string;
}

function LivePiece({ ref, type, team, r, pad, selected, discSkinId }: LivePieceProps) {
  // Keeps the same object for the disc until one of these three values changes.
  const body = useMemo(() => ({ type, team, r }), [type, team, r]);
  // The selected piece lies above the ball, and the ball above the other discs.
  return (
    <View ref={ref} style={[styles.piece, { zIndex: selected ? 20 : type === 'ball' ? 15 : 10 }]}>
      <TableSoccerDisc body={body} selected={selected} discSkinId={discSkinId} anchorPad={pad} />
    </View>
  );
}

/** A layer of its own: a browser then moves the finished picture. */
const layer = { willChange: 'transform' } as ViewStyle;

const styles = StyleSheet.create({ piece: { position: 'absolute', left: 0, top: 0, ...layer } });
