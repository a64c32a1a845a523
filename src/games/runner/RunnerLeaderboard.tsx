/*
 * Shows the runner leaderboard in a bottom sheet, with the player's own rank as its hint. The list
 * loads through the game and not straight from the gateway, so opening it also refreshes the best
 * score and rank in the game's state. What stands in for an empty list depends on whether anything
 * has been loaded.
 */
import { FlatList, StyleSheet } from 'react-native';
import { AppText } from '../../core/AppText';
import { SheetFrame } from '../../core/BottomSheet';
import { FEmpty } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { NotLoaded, NotRefreshed } from '../../core/LoadedPart';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { useLoad } from '../../core/useLoad';
import type { RunnerRankRow } from '../../gateway/endpoints/games';
import type { RunnerGame } from './RunnerGame';

/**
 * The rank comes from the parent and not from the loaded rows, so it can be shown before the list
 * is there.
 */
interface RunnerLeaderboardProps {
  game: RunnerGame;
  rank: number | undefined;
  visible: boolean;
  onClose: () => void;
}

export function RunnerLeaderboard({ game, rank, visible, onClose }: RunnerLeaderboardProps) {
  const { t } = useTranslation();
  return (
    <SheetFrame
      visible={visible}
      onClose={onClose}
      title={t('game.leaderboard')}
      hint={rank === undefined ? undefined : t('game.myRank', { rank })}
      withClose
      keepOpen
    >
      <Board game={game} />
    </SheetFrame>
  );
}

/** Built anew, and so loaded again, each time the sheet opens. */
function Board({ game }: { game: RunnerGame }) {
  const { t } = useTranslation();
  // readBoard passes best and rank to the game on the way and returns just the rows, which listOf
  // prepares for the list.
  const board = useLoad(async () => listOf(await game.readBoard()), { once: true });
  return (
    <FlatList
      data={board.data}
      ListHeaderComponent={<NotRefreshed loaded={board} />}
      keyExtractor={({ userId }) => userId}
      renderItem={({ item }) => <BoardRow {...item} />}
      ListEmptyComponent={
        board.data ? (
          <FEmpty
            icon="trophy-outline"
            accent={colors.systemGreen}
            label={t('game.leaderboardEmpty')}
          />
        ) : (
          <NotLoaded loaded={board} />
        )
      }
      showsVerticalScrollIndicator={false}
      style={styles.list}
    />
  );
}

/**
 * The name takes the width left over and is cut to one line, so a long one can't push the score
 * out of the row.
 */
const BoardRow = ({ rank, name, bestScore }: RunnerRankRow) => (
  <Row style={styles.row}>
    <AppText style={styles.rank}>{rank}</AppText>
    <AppText numberOfLines={1} style={styles.name}>
      {ownWords(name)}
    </AppText>
    <AppText style={styles.score}>{bestScore}</AppText>
  </Row>
);

/**
 * The list is as high as its rows but may shrink, so a long one scrolls within the sheet instead
 * of outgrowing it.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  row: {
    gap: spacing.sm,
    minHeight: spacing.minTouchTarget,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.separator,
  },
  rank: { ...typography.subhead, width: 32, color: colors.tertiaryLabel, textAlign: 'center' },
  name: { ...typography.subhead, flex: 1, fontWeight: '600' },
  score: { ...typography.headline, fontWeight: '700', color: colors.systemGreen },
});
