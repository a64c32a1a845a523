/*
 * Draws a still picture of a formation from its slots, in the team's colour. The props are plain
 * strings and a boolean, so memo skips the drawing until one of them really changes.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Rect } from 'react-native-svg';
import { colors } from '../../../core/theme';
import { FORMATIONS, knownFormationId } from '../rules/geometry';

interface FormationPreviewProps {
  formationId: string;
  teamColor: string;
  selected: boolean;
}

const WIDTH = 72;
const HEIGHT = 110;

/** The five of a lineup on a small pitch, attacking upwards. */
export const FormationPreview = memo(function FormationPreview({
  formationId,
  teamColor,
  selected,
}: FormationPreviewProps) {
  // Slots hold fractions of the pitch, with cy counted from the bottom: 0 is drawn at 102 and 1 at
  // 8. With a radius of 5 a piece at either end still lies within the height of 110.
  const { slots } = FORMATIONS[knownFormationId(formationId)];
  return (
    <View style={[styles.frame, selected && styles.selected]}>
      <View style={styles.drawing}>
        <Svg width={WIDTH} height={HEIGHT}>
          <Rect width={WIDTH} height={HEIGHT} rx={8} fill="#1a6b38" />
          <Rect x={4} y={54} width={64} height={2} fill="rgba(255,255,255,0.25)" />
          {slots.map(({ cx, cy }, index) => (
            <Circle
              key={index}
              cx={WIDTH * cx}
              cy={102 - 94 * cy}
              r={5}
              fill={teamColor}
              stroke="rgba(255,255,255,0.5)"
              strokeWidth={1}
            />
          ))}
        </Svg>
      </View>
    </View>
  );
});

/**
 * The border keeps its width of 2 when not selected and is merely transparent, so selecting a
 * formation doesn't shift its neighbours.
 */
const styles = StyleSheet.create({
  frame: {
    width: WIDTH,
    height: HEIGHT,
    overflow: 'hidden',
    borderRadius: 10,
    borderWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: colors.systemGreen },
  // The frame's edge lies over the drawing, not around it.
  drawing: { position: 'absolute', left: -2, top: -2 },
});
