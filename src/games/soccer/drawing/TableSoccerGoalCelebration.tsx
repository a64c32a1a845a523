/*
 * Plays a short celebration over an area of the given size: a flash of colour, a banner that
 * springs in and confetti falling from above. The inner component is mounted only while visible is
 * true, so each showing begins with fresh animated values and new random places. Effects start the
 * animations on mounting and stop them on unmounting. Touches pass through to whatever lies
 * beneath.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { useNavigationDirection } from '../../../core/direction';
import { colors, typography } from '../../../core/theme';
import { TEAM_COLORS, type Team } from '../rules/geometry';

interface TableSoccerGoalCelebrationProps {
  visible: boolean;
  /**
   * Without a team the flash, ring and banner take the system green.
   */
  team?: Team | null;
  label: string;
  width: number;
  height: number;
}

const CONFETTI_COLORS = ['#FFD166', '#FF6B6B', '#4ECDC4', '#95E1D3', '#FFFFFF', '#FF9AA8'];
/**
 * The number of a piece decides its delay, drift, speed, size and colour, so neighbours differ
 * without more random values. The last one, 27, sets off after 18 * 27 = 486 ms.
 */
const PIECES = Array.from({ length: 28 }, (_, index) => index);
const easeInOut = Easing.inOut(Easing.quad);
// The views around it aren't drawn again while it runs.
const timing = (value: Animated.Value, toValue: number, duration: number, easing = easeInOut) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: true });

export function TableSoccerGoalCelebration({
  visible,
  ...celebration
}: TableSoccerGoalCelebrationProps) {
  return visible ? <Celebration {...celebration} /> : null;
}

function Celebration({
  team,
  label,
  width,
  height,
}: Omit<TableSoccerGoalCelebrationProps, 'visible'>) {
  const { isRtl } = useNavigationDirection();
  const color = team ? TEAM_COLORS[team] : colors.systemGreen;
  // State with an initialiser keeps one value for the component's whole life. A value created on
  // each render would cut the view off from the running animation.
  const [flash] = useState(() => new Animated.Value(0));
  const [opacity] = useState(() => new Animated.Value(0));
  const [scale] = useState(() => new Animated.Value(0.3));
  useEffect(() => {
    // All three run at once. The flash rises in 80 ms and fades in 220, and since it is multiplied
    // by 0.35 when drawn, its peak opacity is about 0.19. The spring is damped lightly enough to
    // carry the banner a little beyond full size before it settles.
    const show = Animated.parallel([
      Animated.sequence([timing(flash, 0.55, 80), timing(flash, 0, 220)]),
      timing(opacity, 1, 180),
      Animated.spring(scale, {
        toValue: 1,
        stiffness: 140,
        damping: 9,
        mass: 1,
        useNativeDriver: true,
      }),
    ]);
    show.start();
    return () => show.stop();
  }, [flash, opacity, scale]);

  // The radius follows the shorter side so that the ring fits: an area of 400 by 200 gives 76, a
  // ring 152 across.
  const ring = 0.38 * Math.min(width, height);
  // The confetti keys contain the size. When the area changes, the pieces are mounted anew and
  // start from places that suit the new width.
  return (
    <View pointerEvents="none" style={[styles.area, { width, height }]}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: color, opacity: Animated.multiply(flash, 0.35) },
        ]}
      />
      {PIECES.map((index) => (
        <ConfettiPiece key={`${index} ${width} ${height}`} {...{ index, width, height }} />
      ))}
      <View style={styles.middle}>
        <View
          style={[
            styles.ring,
            { width: 2 * ring, height: 2 * ring, borderRadius: ring, borderColor: color },
          ]}
        />
        <Animated.View
          style={[styles.banner, { borderColor: color, opacity, transform: [{ scale }] }]}
        >
          <AppText
            accessibilityLiveRegion="polite"
            style={[styles.label, !isRtl && styles.spaced, { color }]}
          >
            {label}
          </AppText>
        </Animated.View>
      </View>
    </View>
  );
}

function ConfettiPiece({ index, width, height }: { index: number; width: number; height: number }) {
  const even = index % 2 === 0;
  // Pieces begin 20 to 80 above the upper edge, where the area clips them. The starting x is also
  // kept as a plain number, because the drift is reckoned from it.
  const [{ x, y, turn, startX }] = useState(() => {
    const from = Math.random() * width;
    return {
      startX: from,
      x: new Animated.Value(from),
      y: new Animated.Value(-20 - 60 * Math.random()),
      turn: new Animated.Value(0),
    };
  });
  useEffect(() => {
    // Between 30 and 90 sideways, even pieces to the right and odd ones to the left. Piece 4 goes
    // 78 right, piece 5 goes 90 left.
    const drift = 30 + 12 * (index % 6);
    // Piece 7 waits 126 ms and then falls for 900 + 120 * 2 = 1140 ms. The target lies 30 below
    // the lower edge, so pieces end out of sight and need no fading.
    const fall = Animated.sequence([
      Animated.delay(18 * index),
      Animated.parallel([
        timing(y, height + 30, 900 + 120 * (index % 5), Easing.out(Easing.quad)),
        timing(x, startX + (even ? drift : -drift), 1000, Easing.inOut(Easing.sin)),
        timing(turn, 1, 1000),
      ]),
    ]);
    fall.start();
    return () => fall.stop();
  }, [index, even, height, startX, x, y, turn]);

  // From 5 to 8 wide and 1.6 times as high: piece 3 measures 8 by 12.8.
  const size = 5 + (index % 4);
  // The animated value is a plain number from 0 to 1, while a rotation needs degrees. Each piece
  // makes one full turn, clockwise when it drifts right.
  const rotate = turn.interpolate({
    inputRange: [0, 1],
    outputRange: ['0deg', even ? '360deg' : '-360deg'],
  });
  return (
    <Animated.View
      style={[
        styles.confetti,
        {
          width: size,
          height: 1.6 * size,
          backgroundColor: CONFETTI_COLORS[index % CONFETTI_COLORS.length],
          transform: [{ translateX: x }, { translateY: y }, { rotate }],
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  area: { position: 'absolute', left: 0, top: 0, zIndex: 20, overflow: 'hidden', borderRadius: 14 },
  confetti: { position: 'absolute', left: 0, top: 0, borderRadius: 2, opacity: 0.92 },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  ring: { position: 'absolute', borderWidth: 3, opacity: 0.15 },
  banner: {
    paddingHorizontal: 28,
    paddingVertical: 14,
    borderRadius: 16,
    borderWidth: 2,
    backgroundColor: 'rgba(10,20,30,0.82)',
    boxShadow: `0px 8px 20px ${colors.shadowStrong}`,
  },
  label: { ...typography.largeTitle, fontWeight: '900', textAlign: 'center' },
  // Persian letters join, and would be torn apart.
  spaced: { letterSpacing: 4 },
});
