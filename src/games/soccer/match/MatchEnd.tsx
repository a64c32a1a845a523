/*
 * Covers a finished match with its result and the ways out. A spectator gets the winner's line and
 * a button to the menu. Everyone else gets the summary with the score, read from the match still
 * held by the feed, and with the offer of another game. Both branches share the same result text
 * and the same way back.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { useTranslation } from '../../../core/i18n';
import { colors, spacing, typography } from '../../../core/theme';
import { TableSoccerMatchSummary } from '../drawing/TableSoccerMatchSummary';
import type { Team } from '../rules/geometry';
import { sideNames, winnerText } from './matchTexts';
import type { PlayedMatch } from './PlayedMatch';

interface MatchEndProps {
  played: PlayedMatch;
  /**
   * Worded by `winnerText`, which also gets `played`, since the text may depend on the kind of
   * match.
   */
  winner: Team | null;
  onMenu: () => void;
}

/** Lies over the whole board, and takes all touches. */
export function MatchEnd({ played, winner, onMenu }: MatchEndProps) {
  const { t } = useTranslation();
  const names = sideNames(t, played);
  const result = winnerText(t, played, winner);
  return (
    <View accessibilityViewIsModal style={styles.overlay}>
      {played.kind === 'spectator' ? (
        <View style={styles.watched}>
          <AppText style={styles.result}>{result}</AppText>
          <Button label={t('tableSoccer.backToMenu')} onPress={onMenu} />
        </View>
      ) : (
        <TableSoccerMatchSummary
          state={played.feed.match}
          homeLabel={names.home}
          awayLabel={names.away}
          winnerLabel={result}
          rematchHint={played.rematchHint}
          onRematch={played.playAgain}
          onMenu={onMenu}
        />
      )}
    </View>
  );
}

/**
 * The backdrop is two thirds opaque, so the final position stays faintly visible behind the
 * result.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 30,
    alignItems: 'center',
    justifyContent: 'center',
    padding: spacing.xs,
    backgroundColor: 'rgba(0,0,0,0.66)',
  },
  watched: { gap: spacing.md },
  result: { ...typography.title1, color: colors.label, textAlign: 'center' },
});
