/*
 * Draws the running world as plain views: backdrop, halo, speed lines and, on top, the things that
 * move. The outer part is drawn again when its props change, such as the score, while the moving
 * part subscribes to the game's frames by itself. This keeps the backdrop out of the work done for
 * each frame. Places come from the game's world, which is only read here. The whole stage takes no
 * touches and is hidden from screen readers.
 */
import { memo, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { CityBackdrop, SpeedLines, TrackMarkings } from './scenery';
import { Hazard, RunnerAvatar } from './pieces';
import type { RunnerGame } from './RunnerGame';
import { GROUND_HEIGHT, restingTop, runnerLeft, type Cloud, type Stage, type Tree } from './world';

/**
 * The score only sets the strength of halo and speed lines; the obstacles come from the game
 * itself.
 */
interface RunnerStageProps {
  game: RunnerGame;
  stage: Stage;
  score: number;
  running: boolean;
}

/** The drawn world, back to front. */
export function RunnerStage({ game, stage, score, running }: RunnerStageProps) {
  return (
    <View aria-hidden pointerEvents="none" style={styles.stage}>
      <CityBackdrop stage={stage} />
      <SunHalo stage={stage} score={score} />
      {running ? <SpeedLines stage={stage} score={score} /> : null}
      <MovingThings game={game} />
    </View>
  );
}

/**
 * The halo grows stronger with the score, from 0.32 at the start to 0.54 at 350, and stays there.
 * At 175 it is 0.43.
 */
const SunHalo = ({ stage: { width, height }, score }: { stage: Stage; score: number }) => (
  <View
    style={[
      styles.halo,
      {
        right: 0.07 * width,
        top: 0.07 * height,
        opacity: 0.32 + 0.22 * Math.min(1, score / 350),
      },
    ]}
  />
);

/** The only part that is drawn anew with each frame. */
function MovingThings({ game }: { game: RunnerGame }) {
  // The frame count is the snapshot because the world is changed in place: its reference could
  // stay the same and no new drawing would follow.
  useSyncExternalStore(game.subscribeToFrames, game.frameCount);
  // Read from the game at each drawing, since reset puts a new world in its place.
  const { stage, top, clouds, trees, obstacles } = game.world;
  // The runner counts as in the air once more than 10 above its resting place, so the very start
  // and end of a jump still show it on the ground.
  const inAir = top < restingTop(stage) - 10;
  return (
    <>
      {clouds.map((cloud) => (
        <At key={cloud.id} x={cloud.x} y={cloud.y}>
          <CloudShape {...cloud} />
        </At>
      ))}
      {trees.map(({ id, x, size }) => (
        <At key={id} x={x} y={stage.height - GROUND_HEIGHT - size}>
          <TreeShape size={size} />
        </At>
      ))}
      <Ground stage={stage} />
      <At x={runnerLeft(stage)} y={top}>
        <RunnerAvatar inAir={inAir} />
      </At>
      {obstacles.map(({ id, x, y, width, height, variant }) => (
        <At key={id} x={x} y={y}>
          <Hazard width={width} height={height} variant={variant} />
        </At>
      ))}
    </>
  );
}

interface AtProps {
  x: number;
  y: number;
  children: React.ReactNode;
}

/** Moving by a transform spares the phone a new layout for each frame. */
const At = ({ x, y, children }: AtProps) => (
  <View style={[styles.at, { transform: [{ translateX: x }, { translateY: y }] }]}>{children}</View>
);

/**
 * Comes after the trees and before the runner, so it covers whatever of a tree reaches below the
 * ground line. The memo skips it as long as the stage is the same object.
 */
const Ground = memo(function Ground({ stage }: { stage: Stage }) {
  return (
    <View style={styles.ground}>
      <TrackMarkings width={stage.width} />
    </View>
  );
});

const CloudShape = memo(function CloudShape({
  width,
  height,
  opacity,
}: Pick<Cloud, 'width' | 'height' | 'opacity'>) {
  // Left, top and size are shares of the cloud, and each puff reaches down to its lower edge. In a
  // cloud of 100 by 40, the first puff starts 16 down and is 24 high, and the last ends at 45 + 55
  // = 100, the right edge.
  const puff = (left: number, top: number, size: number) => (
    <View
      style={[
        styles.puff,
        { left: left * width, top: top * height, width: size * width, height: (1 - top) * height },
      ]}
    />
  );
  return (
    <View style={{ width, height, opacity }}>
      {puff(0, 0.4, 0.55)}
      {puff(0.22, 0, 0.5)}
      {puff(0.45, 0.3, 0.55)}
    </View>
  );
});

/**
 * All measures are shares of the size. For a size of 100 the trunk's middle is at 25.5 + 7 = 32.5,
 * half the width of 65. It is 38 high and the crown begins at 32, so they overlap by 6 and show no
 * gap.
 */
const TreeShape = memo(function TreeShape({ size }: Pick<Tree, 'size'>) {
  return (
    <View style={{ width: 0.65 * size, height: size }}>
      <View
        style={[styles.trunk, { left: 0.255 * size, width: 0.14 * size, height: 0.38 * size }]}
      />
      <View
        style={[
          styles.crown,
          { bottom: 0.32 * size, width: 0.65 * size, height: 0.55 * size, borderRadius: size / 4 },
        ]}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  // Cut off here and not around the buttons: a browser could scroll those away with what waits outside.
  stage: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  at: { position: 'absolute', left: 0, top: 0 },
  halo: {
    position: 'absolute',
    width: 132,
    height: 132,
    borderRadius: 66,
    backgroundColor: '#FF7A9C',
  },
  ground: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: GROUND_HEIGHT,
    borderTopWidth: 3,
    borderTopColor: '#21C4B7',
    backgroundColor: '#0C1A2C',
  },
  puff: { position: 'absolute', borderRadius: 40, backgroundColor: '#DCE8FF' },
  trunk: { position: 'absolute', bottom: 0, backgroundColor: '#4A3557' },
  crown: { position: 'absolute', left: 0, backgroundColor: '#1F7A6C' },
});
