/*
 * Lays out a running match: pitch, pieces, aim and touch layer on the board, with score, status
 * line, corner buttons and the end screen above. Moving pieces follow the feed directly, while
 * this view works from the match facts, which decide what is shown in each phase. One `BoardView`
 * goes to the pieces, the aim and the touch layer, so that all three agree on scale and direction.
 * Goals are derived from the facts and set off the shake, the celebration and `onGoal`.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View, useWindowDimensions, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText } from '../../../core/AppText';
import { useTranslation } from '../../../core/i18n';
import { useReadOut } from '../../../core/readOut';
import { colors, typography } from '../../../core/theme';
import { canTurnScreen } from '../../../platform/turnedScreen';
import { useGameplaySession } from '../../../session/useGameplaySession';
import { StadiumBackdrop } from '../drawing/StadiumBackdrop';
import { TableSoccerField } from '../drawing/TableSoccerField';
import { TableSoccerDiscHitLayer } from '../drawing/TableSoccerDiscHitLayer';
import { TableSoccerGoalCelebration } from '../drawing/TableSoccerGoalCelebration';
import { TableSoccerLiveAim } from '../drawing/TableSoccerLiveAim';
import { TableSoccerLivePieces } from '../drawing/TableSoccerLivePieces';
import { TableSoccerSsCornerButtons } from '../drawing/TableSoccerSsCornerButtons';
import { BESIDE_BOARD, TableSoccerSsHud } from '../drawing/TableSoccerSsHud';
import type { BoardView } from '../drawing/landscape';
import {
  CANONICAL_FIELD,
  CANONICAL_FIELD_H,
  CANONICAL_FIELD_W,
  PHASE,
  TEAM,
} from '../rules/geometry';
import { boardSize, uprightBoardSize } from './boardSize';
import { MatchEnd } from './MatchEnd';
import type { MatchFacts, MatchFeed } from './MatchFeed';
import { isPlayersTurn, sideNames, statusText } from './matchTexts';
import type { PlayedMatch } from './PlayedMatch';
import { useTurnSeconds } from './turnClock';
import { useGoals, type Goal } from './useGoals';
import { useMatchFacts, useSelectedDisc } from './useMatch';

interface MatchPlayViewProps {
  played: PlayedMatch;
  looks: { discId: string; fieldId: string };
  onGoal: (goal: Goal) => void;
  onMenu: () => void;
}

/** A match over the whole screen, on its side where that turns. Give it the match's id as `key`. */
export function MatchPlayView({ played, looks, onGoal, onMenu }: MatchPlayViewProps) {
  const { t } = useTranslation();
  const insets = useSafeAreaInsets();
  const screen = useWindowDimensions();
  // Where the screen can be turned, the wide layout is used whatever the window measures at the
  // moment. Elsewhere the window decides: 390 by 844 is upright, 844 by 390 is landscape.
  const landscape = canTurnScreen() || screen.width > screen.height;
  // `top` may be undefined, and then the board is centred; with a value it is pinned that far from
  // the upper edge.
  const { width, height, scale, board, overlay, shrink, top } = landscape
    ? boardSize(screen)
    : uprightBoardSize(screen, insets);
  const { kind, feed, ownSide } = played;
  const facts = useMatchFacts(feed);
  // During the kick-off `useGoals` gets null instead of facts, so the score is not looked at then.
  // Spectators pass no callback, so goals they merely watch are not reported as played here.
  const goal = useGoals(played.isKickOff ? null : facts, kind === 'spectator' ? undefined : onGoal);
  const shake = useShake(goal);
  // True only when there are facts, which is why `facts.winner` needs no null check further down.
  const finished = facts?.phase === PHASE.FINISHED;
  // The celebration shows in the goal phase and also once the match is finished, since a deciding
  // goal may end it. It is keyed by the goal's time, so each goal mounts a fresh one.
  const celebrating = facts?.phase === PHASE.GOAL;
  // The session counts as active from the first facts until the match is finished.
  useGameplaySession(facts !== null && !finished);
  useReadOut(played.lineProblem);

  // Only the away player of an online match sees the board flipped. The pitch picture is mirrored
  // separately with `scaleY` and must follow the same flag, or it would no longer match the
  // pieces.
  const view: BoardView = {
    landscape,
    physW: CANONICAL_FIELD_W,
    physH: CANONICAL_FIELD_H,
    flipPov: kind === 'online' && ownSide === TEAM.AWAY,
    viewScale: scale,
  };
  // The size before turning. In landscape the pitch is centred and then rotated about its middle:
  // a 400 by 800 pitch on an 800 by 400 board gets left 200 and top -200, and the quarter turn
  // makes it fill the board exactly.
  const pitch = { width: CANONICAL_FIELD_W * scale, height: CANONICAL_FIELD_H * scale };

  // The touch layer lies outside the shaking view, so the touch areas stay put while the picture
  // moves. The overlay above is 'box-none' and its texts take no touches, so fingers reach the
  // discs through it.
  return (
    <View style={styles.screen}>
      <View style={{ width, height }}>
        {landscape ? <StadiumBackdrop width={width} height={height} /> : null}
        <View style={[styles.centre, top !== undefined && { top, justifyContent: 'flex-start' }]}>
          <View style={board}>
            <Animated.View
              style={[StyleSheet.absoluteFill, { transform: [{ translateX: shake }] }]}
            >
              <View
                style={[
                  pitch,
                  {
                    position: 'absolute',
                    left: (board.width - pitch.width) / 2,
                    top: (board.height - pitch.height) / 2,
                    ...layer,
                    transform: [
                      { rotate: landscape ? '-90deg' : '0deg' },
                      { scaleY: view.flipPov ? -1 : 1 },
                    ],
                  },
                ]}
              >
                <TableSoccerField field={CANONICAL_FIELD} fieldThemeId={looks.fieldId} />
              </View>
              <Pieces feed={feed} view={view} discSkinId={looks.discId} />
              <TableSoccerLiveAim controlRef={played.aim} {...view} />
              <TableSoccerGoalCelebration
                key={goal?.at}
                visible={goal !== null && (finished || celebrating)}
                team={goal?.team}
                label={t('tableSoccer.goalCelebration')}
                {...board}
              />
            </Animated.View>
            {finished ? null : (
              <TableSoccerDiscHitLayer
                {...view}
                {...played.drag}
                moving={feed}
                team={ownSide ?? facts?.turn}
                enabled={kind !== 'spectator' && facts !== null}
              />
            )}
          </View>
        </View>
        <View
          pointerEvents="box-none"
          style={[
            overlay,
            {
              position: 'absolute',
              left: (width - overlay.width) / 2,
              top: (height - overlay.height) / 2,
              transform: [{ scale: shrink }],
            },
          ]}
        >
          <View pointerEvents="none" style={[styles.top, { top: insets.top }]}>
            <ScoreBar played={played} facts={facts} />
          </View>
          {/* Nobody is to move until the kick-off, and the line would lie over the celebration. */}
          {finished || celebrating ? null : (
            <View
              pointerEvents="none"
              style={[
                styles.status,
                landscape ? styles.overBoard : { top: insets.top + 53 },
                played.lineProblem ? styles.offline : null,
              ]}
            >
              <AppText
                {...BESIDE_BOARD}
                numberOfLines={1}
                style={[styles.statusText, played.lineProblem ? styles.offlineText : null]}
              >
                {statusText(t, played, facts)}
              </AppText>
            </View>
          )}
          <TableSoccerSsCornerButtons
            onMenu={onMenu}
            bottom={Math.max(insets.bottom, 8)}
            left={Math.max(insets.left, 10)}
            right={Math.max(insets.right, 10)}
          />
          {finished ? <MatchEnd played={played} winner={facts.winner} onMenu={onMenu} /> : null}
        </View>
      </View>
    </View>
  );
}

interface PiecesProps {
  feed: MatchFeed;
  view: BoardView;
  discSkinId: string;
}

/**
 * A component of its own so that the hook for the selected disc runs here: choosing a disc redraws
 * the pieces and not the whole screen.
 */
function Pieces({ feed, view, discSkinId }: PiecesProps) {
  return (
    <TableSoccerLivePieces
      {...view}
      moving={feed}
      selectedId={useSelectedDisc(feed)}
      discSkinId={discSkinId}
    />
  );
}

/**
 * Apart from the main view for the same reason: updates of the turn clock stay within this bar.
 */
function ScoreBar({ played, facts }: { played: PlayedMatch; facts: MatchFacts | null }) {
  const { t } = useTranslation();
  const { kind, ownSide, turnStarts, spectatorCount = 0 } = played;
  const isTurn = isPlayersTurn(played, facts);
  const seconds = useTurnSeconds(isTurn, turnStarts);
  const names = sideNames(t, played);
  // Spectators count as online for the clock, which then shows during either side's turn; in other
  // matches it shows on the player's own turn alone. The swap of sides below leaves spectators
  // out.
  const online = kind === 'online' || kind === 'spectator';
  // The player's own name and score always come first.
  const [first, second] =
    kind === 'online' && ownSide === TEAM.AWAY
      ? ([TEAM.AWAY, TEAM.HOME] as const)
      : ([TEAM.HOME, TEAM.AWAY] as const);
  // The `home` props mean the first place, not the home team. For an online away player at 2 to 1
  // for home, `homeScore` is 1. Before there are facts, both scores are 0.
  return (
    <TableSoccerSsHud
      homeName={names[first]}
      awayName={names[second]}
      homeScore={facts?.[first] ?? 0}
      awayScore={facts?.[second] ?? 0}
      goldenGoal={facts?.goldenGoal}
      turnSeconds={isTurn || online ? seconds : undefined}
      subtitle={
        kind === 'spectator' ? t('tableSoccer.spectating', { count: spectatorCount }) : undefined
      }
    />
  );
}

/**
 * Sideways offsets, 45 ms each, so 225 ms in all. The last must be 0, or the board would come to
 * rest off its place.
 */
const SHAKES = [-9, 9, -6, 6, 0];

/** Moves the board from side to side at every goal. */
function useShake(goal: Goal | null): Animated.Value {
  // Kept in state so that one value lasts for the life of the view; a new one on each render would
  // cut the running animation off from the board.
  const [shake] = useState(() => new Animated.Value(0));
  // Runs when `goal` becomes another object, so other redraws do not shake the board again.
  useEffect(() => {
    if (!goal) return;
    const moves = SHAKES.map((toValue) =>
      Animated.timing(shake, { toValue, duration: 45, useNativeDriver: true }),
    );
    Animated.sequence(moves).start();
  }, [goal, shake]);
  return shake;
}

/** The pitch keeps its picture while the pieces roll over it. */
const layer = { willChange: 'transform' } as ViewStyle;

/**
 * Later entries in a style list win: `overBoard` narrows the status line from 98% to 70%.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#3a1a10' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  top: { position: 'absolute', left: 0, right: 0 },
  status: {
    position: 'absolute',
    alignSelf: 'center',
    maxWidth: '98%',
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderRadius: 999,
    backgroundColor: 'rgba(7,17,24,0.62)',
  },
  overBoard: { bottom: 58, maxWidth: '70%' },
  offline: { backgroundColor: colors.background },
  statusText: { ...typography.footnote, color: '#fff', textAlign: 'center' },
  offlineText: { fontWeight: '700', color: colors.systemRed },
});
