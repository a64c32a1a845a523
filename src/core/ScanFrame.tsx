import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, spacing } from './theme';

interface ScanFrameProps {
  children: ReactNode;
  /** Marks where to hold the code. */
  corners?: boolean;
}

/** The square that holds the camera picture, or what stands in its place. */
export function ScanFrame({ children, corners = true }: ScanFrameProps) {
  return (
    <View style={styles.frame}>
      {children}
      {corners && CORNERS.map((corner, index) => <View key={index} style={corner} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    maxWidth: 420,
    aspectRatio: 1,
    alignSelf: 'center',
    marginTop: spacing.md,
    overflow: 'hidden',
    borderRadius: 28,
    backgroundColor: colors.card,
  },
  corner: { position: 'absolute', width: 44, height: 44, borderColor: colors.systemGreen },
  top: { top: 28, borderTopWidth: 4 },
  bottom: { bottom: 28, borderBottomWidth: 4 },
  left: { left: 28, borderLeftWidth: 4 },
  right: { right: 28, borderRightWidth: 4 },
});

const CORNERS = [styles.top, styles.bottom].flatMap((edge) =>
  [styles.left, styles.right].map((side) => [styles.corner, edge, side]),
);
