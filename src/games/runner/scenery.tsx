/*
 * Draws the parts of the runner's stage that play no role in collisions: the city behind, the
 * streaks that tell of speed and the marks on the ground. Everything is computed from the stage's
 * size and the score during rendering, with no state or timers. The pieces are positioned
 * absolutely, so the parent supplies the area they are laid out in.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GROUND_HEIGHT, type Stage } from './world';

/** In parts of the stage: the left edge, the width and the height of each house. */
const SKYLINE = [
  [0.04, 0.12, 0.24],
  [0.18, 0.16, 0.32],
  [0.38, 0.1, 0.2],
  [0.54, 0.18, 0.29],
  [0.78, 0.12, 0.23],
] as const;

export const CityBackdrop = memo(function CityBackdrop({ stage }: { stage: Stage }) {
  const { width, height } = stage;
  // The band starts 120 above the ground line; at a height of 540 that is 348. A house's bottom
  // edge is always horizon + 40, whatever its height, because the height subtracted for its top is
  // added again as its size.
  const horizon = height - GROUND_HEIGHT - 120;
  return (
    <View style={styles.sky}>
      <View style={styles.glow} />
      <View style={[styles.sun, { right: 0.13 * width, top: 0.12 * height }]} />
      <View style={[styles.horizon, { top: horizon }]} />
      {SKYLINE.map(([x, houseWidth, houseHeight]) => (
        <View
          key={x}
          style={[
            styles.house,
            {
              left: x * width,
              top: horizon - houseHeight * height + 40,
              width: houseWidth * width,
              height: houseHeight * height,
            },
          ]}
        >
          <View style={styles.windows} />
          <View style={styles.windows} />
        </View>
      ))}
    </View>
  );
});

export function SpeedLines({ stage, score }: { stage: Stage; score: number }) {
  // Three lines at score 0, one more per 80 points, and nine from 480 on.
  const count = Math.min(9, 3 + Math.floor(score / 80));
  // Rises from 0.12 and stays at 0.4 from score 168 on.
  const opacity = 0.12 + Math.min(score / 600, 0.28);
  // Each line moves right as the score grows and wraps within 0.18 to 0.92 of the width, once per
  // 185 points.
  return Array.from({ length: count }, (_, line) => (
    <View
      key={line}
      style={[
        styles.speedLine,
        {
          left: stage.width * (0.18 + ((0.19 * line + 0.004 * score) % 0.74)),
          top: stage.height * (0.18 + ((0.13 * line) % 0.54)),
          opacity,
        },
      ]}
    />
  ));
}

/**
 * Nine marks span eight gaps, so the last one starts at the right edge. At a width of 360 they
 * begin 45 apart though each is 56 wide; the alternating bottom keeps neighbours from covering
 * each other.
 */
export const TrackMarkings = ({ width }: { width: number }) =>
  Array.from({ length: 9 }, (_, mark) => (
    <View
      key={mark}
      style={[styles.marking, { left: (mark * width) / 8, bottom: mark % 2 ? 38 : 28 }]}
    />
  ));

const styles = StyleSheet.create({
  sky: { ...StyleSheet.absoluteFill, backgroundColor: '#0B1033' },
  glow: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    height: '54%',
    backgroundColor: '#1A2058',
  },
  sun: {
    position: 'absolute',
    width: 62,
    height: 62,
    borderRadius: 31,
    backgroundColor: '#FFD166',
  },
  horizon: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 130,
    backgroundColor: '#2A1E5C',
  },
  house: {
    position: 'absolute',
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    paddingVertical: 14,
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    backgroundColor: '#121A42',
  },
  windows: { width: 4, borderRadius: 2, backgroundColor: 'rgba(110, 231, 249, 0.45)' },
  speedLine: {
    position: 'absolute',
    width: 78,
    height: 3,
    borderRadius: 2,
    backgroundColor: '#6EE7F9',
    transform: [{ rotate: '-8deg' }],
  },
  marking: {
    position: 'absolute',
    width: 56,
    height: 5,
    borderRadius: 2,
    backgroundColor: 'rgba(110, 231, 249, 0.3)',
    transform: [{ skewX: '-24deg' }],
  },
});
