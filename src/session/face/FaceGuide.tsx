import type { ReactNode } from 'react';
import { View } from 'react-native';

import { styles } from './styles';
import type { FaceFrameTone } from './useFaceVerifyGate';

const CORNERS = [
  styles.cornerTopLeft,
  styles.cornerTopRight,
  styles.cornerBottomLeft,
  styles.cornerBottomRight,
];

const TONES = {
  neutral: undefined,
  busy: styles.guideBusy,
  danger: styles.guideDanger,
};

/** Photos are cut to this oval, so its place must agree with the mapping in `guide.ts`. */
export function FaceGuide({ tone, children }: { tone: FaceFrameTone; children: ReactNode }) {
  return (
    <View style={styles.guideLayer}>
      <View testID="face-guide" style={[styles.guide, TONES[tone]]}>
        <View style={styles.guideInner} />
        <View style={styles.guideVertical} />
        <View style={styles.guideHorizontal} />
        <View style={[styles.guideMarker, styles.guideMarkerTop]} />
        <View style={[styles.guideMarker, styles.guideMarkerBottom]} />
        {children}
      </View>
      {CORNERS.map((corner, i) => (
        <View key={i} style={[styles.corner, corner]} />
      ))}
    </View>
  );
}
