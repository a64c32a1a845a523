/*
 * Draws the runner and the obstacles from plain views, without images. Neither component knows its
 * place: the parent moves them, and they get only what changes their look. Being memoised on such
 * plain values, they aren't drawn again for mere movement.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { RUNNER_SIZE, type RunnerObstacle } from './world';

/**
 * Changes its look only on leaving the ground and on landing. The shadow lies outside the body, so
 * it doesn't tilt with it, and in the air it is hidden.
 */
export const RunnerAvatar = memo(function RunnerAvatar({ inAir }: { inAir: boolean }) {
  return (
    <View style={styles.runner}>
      <View style={[styles.shadow, inAir && styles.farShadow]} />
      <View style={[styles.body, inAir && styles.tilted]}>
        <View style={styles.helmet}>
          <View style={styles.visor} />
        </View>
        <View style={styles.torso} />
        <View style={[styles.leg, styles.backLeg]} />
        <View style={[styles.leg, styles.frontLeg]} />
      </View>
    </View>
  );
});

/**
 * The keys are the obstacle variants, by which Hazard looks up its colours; a new variant needs an
 * entry here.
 */
const HAZARDS = {
  block: { edge: '#FF5668', fill: '#B81F36' },
  spike: { edge: '#FFD166', fill: '#DB7C26' },
  gate: { edge: '#6EE7F9', fill: '#2563EB' },
} as const;

/**
 * Box and stripe are common to the variants. A spike adds a point on top and a gate a dark opening
 * at the bottom, while a block stays plain. The point reaches above the height given, so a spike
 * looks taller than its box.
 */
export const Hazard = memo(function Hazard({
  width,
  height,
  variant,
}: Pick<RunnerObstacle, 'width' | 'height' | 'variant'>) {
  const { edge, fill } = HAZARDS[variant];
  return (
    <View style={[styles.hazard, { width, height, borderColor: edge, backgroundColor: fill }]}>
      <View style={[styles.stripe, { backgroundColor: edge }]} />
      {variant === 'spike' ? <View style={[styles.spike, { borderBottomColor: edge }]} /> : null}
      {variant === 'gate' ? <View style={styles.opening} /> : null}
    </View>
  );
});

/**
 * The spike is a triangle made of borders: a view without a size of its own, whose clear side
 * borders of 15 leave the lower one as a point 30 wide and 18 high. Its top of -20 puts the base
 * at -2, which makes up for the hazard's border of 2 and sets it on the outer edge. The runner's
 * parts have fixed places, so they don't scale with RUNNER_SIZE.
 */
const styles = StyleSheet.create({
  runner: { width: RUNNER_SIZE, height: RUNNER_SIZE },
  shadow: {
    position: 'absolute',
    left: 6,
    bottom: -5,
    width: 32,
    height: 6,
    borderRadius: 3,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  farShadow: { opacity: 0 },
  body: StyleSheet.absoluteFill,
  tilted: { transform: [{ rotate: '-7deg' }] },
  helmet: {
    position: 'absolute',
    left: 12,
    top: 0,
    width: 22,
    height: 18,
    borderRadius: 9,
    backgroundColor: '#F5FAFC',
  },
  visor: {
    position: 'absolute',
    right: 1,
    top: 6,
    width: 13,
    height: 7,
    borderRadius: 4,
    backgroundColor: '#21C4B7',
  },
  torso: {
    position: 'absolute',
    left: 11,
    top: 17,
    width: 20,
    height: 16,
    borderRadius: 6,
    backgroundColor: '#FFAA45',
  },
  leg: {
    position: 'absolute',
    top: 30,
    width: 7,
    height: 14,
    borderRadius: 3,
    backgroundColor: '#45A9FF',
  },
  backLeg: { left: 11, transform: [{ rotate: '22deg' }] },
  frontLeg: { left: 25, transform: [{ rotate: '-22deg' }] },
  hazard: { borderRadius: 7, borderWidth: 2 },
  stripe: { height: 4, margin: 3, borderRadius: 2, opacity: 0.7 },
  spike: {
    position: 'absolute',
    left: 0,
    top: -20,
    borderLeftWidth: 15,
    borderRightWidth: 15,
    borderBottomWidth: 18,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  opening: {
    position: 'absolute',
    left: 6,
    right: 6,
    bottom: 0,
    height: '42%',
    borderTopLeftRadius: 6,
    borderTopRightRadius: 6,
    backgroundColor: '#0E2A6B',
  },
});
