import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TableSoccerBody } from '../rules/engine';
import { boardPoint, type BoardView } from './landscape';
import { TableSoccerDisc } from './TableSoccerDisc';

interface TableSoccerLivePiecesProps extends BoardView {
  bodies: readonly TableSoccerBody[];
  selectedId?: string | null;
  discSkinId?: string;
}

const PAD = 8;

/** The discs and the ball. Bodies change in place, so each is drawn by where it is now. */
export function TableSoccerLivePieces({
  bodies,
  selectedId,
  discSkinId,
  ...view
}: TableSoccerLivePiecesProps) {
  const { viewScale = 1 } = view;
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {bodies.map(({ id, type, team, x, y, r }) => {
        const centre = boardPoint(x, y, view);
        return (
          <LivePiece
            key={id}
            type={type}
            team={team}
            x={centre.x}
            y={centre.y}
            r={r * viewScale}
            pad={PAD * viewScale}
            selected={id === selectedId}
            discSkinId={discSkinId}
          />
        );
      })}
    </View>
  );
}

interface LivePieceProps extends Pick<TableSoccerBody, 'type' | 'team' | 'x' | 'y' | 'r'> {
  pad: number;
  selected: boolean;
  discSkinId?: string;
}

const LivePiece = memo(function LivePiece({
  type,
  team,
  x,
  y,
  r,
  pad,
  selected,
  discSkinId,
}: LivePieceProps) {
  const body = useMemo(() => ({ type, team, r }), [type, team, r]);
  const half = r + pad;
  return (
    <View
      style={[
        styles.piece,
        {
          width: 2 * half,
          height: 2 * half,
          zIndex: selected ? 20 : type === 'ball' ? 15 : 10,
          // Moved, not laid out anew: the drawing stays as it is.
          transform: [{ translateX: x - half }, { translateY: y - half }],
        },
      ]}
    >
      <TableSoccerDisc body={body} selected={selected} discSkinId={discSkinId} anchorPad={pad} />
    </View>
  );
});

const styles = StyleSheet.create({ piece: { position: 'absolute', left: 0, top: 0 } });
