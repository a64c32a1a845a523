/*
 * Draws the endless runner and connects it to the phone. RunnerGame holds the rules and state; the
 * screen subscribes to it, tells it the size of the stage and whether the app is in front, and
 * passes on taps. The phase decides what lies over the stage: a ready card, a countdown, nothing
 * while running, or the card after a run. The top bar and the leaderboard work from the same
 * state.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { Fresh } from '../../core/Fresh';
import { useTranslation } from '../../core/i18n';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { currentAppState, onAppStateChange } from '../../platform/appState';
import { Icon, type IconName } from '../../platform/Icon';
import { useGameplaySession } from '../../session/useGameplaySession';
import { OverCard, ReadyCard } from './RunnerCards';
import { RunnerGame, type RunnerState } from './RunnerGame';
import { RunnerLeaderboard } from './RunnerLeaderboard';
import { RunnerMetrics } from './RunnerMetrics';
import { RunnerStage } from './RunnerStage';
import type { Stage } from './world';

/**
 * Both are taken off the stage's height in useStage and used again in the bar's style, so the two
 * places must go on sharing them.
 */
const BAR_HEIGHT = 72;
const BAR_GAP = 12;

/** The endless runner, with the phone held upright. */
export function GameScreen() {
  const { t } = useTranslation();
  const stage = useStage();
  // The function form builds one game on the first render and keeps it. Later sizes reach it
  // through resize, not through a new game, which would lose the run.
  const [game] = useState(() => new RunnerGame(stage));
  // Both methods are passed without their object, so they have to work unbound, and state must
  // return the same object until something changes, or React would render without end.
  const state = useSyncExternalStore(game.subscribe, game.state);
  const [boardOpen, setBoardOpen] = useState(false);
  const openBoard = () => setBoardOpen(true);
  const running = state.phase === 'running';
  useGameplaySession(running);

  useEffect(() => game.resize(stage), [game, stage]);
  // Follow is called once by hand because the listener only reports later changes. Leaving the
  // screen drops the listener first and then stops the game, so no change of app state reaches a
  // stopped game.
  useEffect(() => {
    game.readStanding();
    const follow = () => game.setInFront(currentAppState() === 'active');
    follow();
    const stopFollowing = onAppStateChange(follow);
    return () => {
      stopFollowing();
      game.stop();
    };
  }, [game]);

  // Later children lie on top: the jump layer covers the drawing, and the overlay covers the jump
  // layer, so a card's buttons get their presses. The jump layer is offered to screen readers only
  // during a run, when no card is up.
  return (
    <View style={styles.screen}>
      <TopBar {...state} openBoard={openBoard} />
      <View style={stage}>
        <RunnerStage game={game} stage={stage} score={state.score} running={running} />
        {/* Jumps as the finger comes down, not when it leaves. */}
        <View
          accessible={running}
          accessibilityRole="button"
          accessibilityLabel={t('game.tapToJump')}
          onStartShouldSetResponder={() => true}
          onResponderGrant={game.jump}
          style={StyleSheet.absoluteFill}
        />
        <Overlay game={game} state={state} openBoard={openBoard} />
        <RunnerMetrics score={state.score} />
      </View>
      <RunnerLeaderboard
        game={game}
        rank={state.rank}
        visible={boardOpen}
        onClose={() => setBoardOpen(false)}
      />
    </View>
  );
}

/**
 * Takes the insets, bar and gap off the window: 800 high with insets of 47 and 34 leaves 800 - 47
 * - 34 - 72 - 12 = 635, provided spacing.md is no more than 34. The height never falls under 220.
 * The memo keeps the same object while the numbers hold, so a new score doesn't set off the resize
 * effect.
 */
function useStage(): Stage {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const rest = height - top - Math.max(bottom, spacing.md) - BAR_HEIGHT - BAR_GAP;
  return useMemo(() => ({ width, height: Math.max(220, rest) }), [width, rest]);
}

interface OverlayProps {
  game: RunnerGame;
  state: RunnerState;
  openBoard: () => void;
}

/**
 * A countdown of 0 is falsy and so shows the "go" text. That layer lets touches through, while the
 * cards take them.
 */
function Overlay({ game, state, openBoard }: OverlayProps) {
  const { t } = useTranslation();
  if (state.phase === 'running') return null;
  if (state.phase === 'countdown') {
    return (
      <View pointerEvents="none" style={styles.overlay}>
        <AppText accessibilityLiveRegion="polite" style={styles.countdown}>
          {state.countdown || t('game.go')}
        </AppText>
      </View>
    );
  }
  return (
    // A double press, or a last jump, must not press what has just come up there.
    <Fresh key={state.phase} style={StyleSheet.absoluteFill}>
      <View style={styles.overlay}>
        {state.phase === 'ready' ? (
          <ReadyCard {...state} start={game.start} openBoard={openBoard} />
        ) : (
          <OverCard {...state} playAgain={game.reset} openBoard={openBoard} />
        )}
      </View>
    </Fresh>
  );
}

function TopBar({ phase, score, best, openBoard }: RunnerState & { openBoard: () => void }) {
  const { t } = useTranslation();
  const { isRtl } = useNavigationDirection();
  const navigation = useNavigation();
  // The best score shows only before a run, and is compared with undefined so that a best of 0
  // still appears.
  const isWaiting = phase === 'ready' || phase === 'countdown';
  return (
    <Row style={styles.bar}>
      <RoundButton
        icon={isRtl ? 'chevron-forward' : 'chevron-back'}
        label={t('common.back')}
        onPress={() => navigation.goBack()}
      />
      <View style={styles.scores}>
        <AppText maxFontSizeMultiplier={1.3} style={styles.score}>
          {score}
        </AppText>
        {isWaiting && best !== undefined ? (
          <AppText numberOfLines={1} style={styles.best}>
            {t('game.myBest', { score: best })}
          </AppText>
        ) : null}
      </View>
      <RoundButton icon="trophy-outline" label={t('game.leaderboard')} onPress={openBoard} />
    </Row>
  );
}

interface RoundButtonProps {
  icon: IconName;
  label: string;
  onPress: () => void;
}

const RoundButton = ({ icon, label, onPress }: RoundButtonProps) => (
  <Pressable {...buttonA11y(label)} onPress={onPress} style={styles.round}>
    <Icon name={icon} size={22} color={colors.label} />
  </Pressable>
);

/**
 * The round buttons are 46 square with a radius of 23, half of that, so changing one means
 * changing the other.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  bar: { height: BAR_HEIGHT, paddingHorizontal: spacing.md, marginBottom: BAR_GAP },
  round: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  scores: { flex: 1 },
  score: { ...typography.title1, textAlign: 'center' },
  best: {
    ...typography.caption1,
    marginTop: -6,
    color: colors.secondaryLabel,
    textAlign: 'center',
  },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.md,
    paddingTop: 76,
    backgroundColor: 'rgba(7, 17, 24, 0.55)',
  },
  countdown: { ...typography.largeTitle, fontSize: 88, lineHeight: 120, textAlign: 'center' },
});
