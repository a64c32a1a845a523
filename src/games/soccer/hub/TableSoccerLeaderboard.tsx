/*
 * Shows two rankings, the global one and the department's, behind a pair of tabs. The active tab
 * picks a reader from readBoard, and each reader turns its own kind of answer into the same Board.
 * The screen therefore tells the two apart only for the details of a row and the words for an
 * empty list. The player's own rank and the department's name stand above the rows when they are
 * known.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { ListScreen } from '../../../core/ListScreen';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { SegmentTabs } from '../../../core/SegmentTabs';
import { colors, spacing, typography } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type { TableSoccerRankRow } from '../../../gateway/endpoints/games';

type BoardId = 'global' | 'department';

/**
 * The shape both readers agree on. own is partial because the department's answer brings no more
 * than a rank, and department stays undefined on the global board.
 */
interface Board {
  rows: readonly TableSoccerRankRow[];
  own?: Partial<TableSoccerRankRow> | null;
  department?: string;
}

/**
 * Keyed by BoardId, so a new board without a reader doesn't compile.
 */
const readBoard: Record<BoardId, () => Promise<Board>> = {
  global: async () => {
    const { data, myStats } = await api.getTableSoccerLeaderboard(50);
    return { rows: listOf(data), own: myStats };
  },
  department: async () => {
    const { data, department, myRank } = await api.getTableSoccerDepartmentLeaderboard(30);
    // With only a rank in own, OwnRank shows the bare number here and leaves out the name and the
    // results.
    return { rows: listOf(data), own: { rank: myRank }, department: department?.name };
  },
};

export function TableSoccerLeaderboard({ onBack }: { onBack: () => void }) {
  const { t } = useTranslation();
  const [active, setActive] = useState<BoardId>('global');
  // The active tab goes in twice: it chooses the reader and, as the key, says which board the
  // loaded data belongs to.
  const board = useLoad(readBoard[active], { key: active, once: true });
  // Until there is data all three are undefined, so nothing stands above the list and the list
  // gets no rows.
  const { rows, department, own } = board.data ?? {};
  const isGlobal = active === 'global';

  return (
    <ListScreen
      lead={{
        title: t('tableSoccer.leaderboard'),
        icon: 'podium',
        accent: colors.systemOrange,
        onBackPress: onBack,
      }}
      fixed={
        <SegmentTabs
          tabs={[
            { id: 'global', label: t('tableSoccer.globalRank') },
            { id: 'department', label: t('tableSoccer.deptRank') },
          ]}
          active={active}
          onChange={setActive}
          accent={colors.systemGreen}
        />
      }
      top={
        department || own?.rank ? (
          <>
            {department ? (
              <AppText style={styles.department}>{ownWords(department)}</AppText>
            ) : null}
            {own?.rank ? <OwnRank {...own} /> : null}
          </>
        ) : null
      }
      list={{ ...board, data: rows }}
      keyOf={({ userId }) => userId}
      row={(player) => (
        <RankRow player={player} detail={isGlobal ? careerOf(player) : seasonOf(player)} />
      )}
      empty={{
        label: t(isGlobal ? 'tableSoccer.leaderboardEmpty' : 'tableSoccer.deptLeaderboardEmpty'),
      }}
      gap={spacing.xs}
    />
  );
}

/**
 * Zero and above get a plus, while a negative number brings its own minus: 4 reads 'GD +4', 0
 * reads 'GD +0' and -3 reads 'GD -3'. Counts that are absent read as 0, so a row without any gives
 * '0W · 0L · 0pt · GD +0'.
 */
function careerOf({ wins = 0, losses = 0, points = 0, goalDiff = 0 }: TableSoccerRankRow): string {
  return `${wins}W · ${losses}L · ${points}pt · GD ${goalDiff >= 0 ? '+' : ''}${goalDiff}`;
}

/**
 * The department's rows go by the season, unlike the global ones, which show the whole career.
 */
const seasonOf = ({ seasonPoints = 0, seasonWins = 0 }: TableSoccerRankRow) =>
  `${seasonPoints} season pts · ${seasonWins}W`;

/**
 * Must be given a rank, though its type allows none: the screen tests own?.rank first, and without
 * that test the card would read '#undefined'. The results depend on the name, so a rank alone
 * isn't followed by a line of zeros.
 */
function OwnRank({ rank, name, wins = 0, losses = 0, points = 0 }: Partial<TableSoccerRankRow>) {
  const { t } = useTranslation();
  return (
    <FCard>
      <Row style={styles.own}>
        <AppText style={styles.ownRank}>{fromLeft(`#${rank}`)}</AppText>
        {name ? (
          <View style={styles.texts}>
            <AppText style={styles.name}>{ownWords(name)}</AppText>
            <AppText style={styles.detail}>
              {t('tableSoccer.statsLine', { wins, losses, points })}
            </AppText>
          </View>
        ) : null}
      </Row>
    </FCard>
  );
}

/**
 * The rank has a fixed width in the styles, so the names start at the same place whether the rank
 * is 1 or 50. A long name is cut to one line.
 */
const RankRow = ({ player, detail }: { player: TableSoccerRankRow; detail: string }) => (
  <Row style={styles.row}>
    <AppText style={styles.rank}>{player.rank}</AppText>
    <View style={styles.texts}>
      <AppText numberOfLines={1} style={styles.name}>
        {ownWords(player.name)}
      </AppText>
      <AppText style={styles.detail}>{fromLeft(detail)}</AppText>
    </View>
  </Row>
);

const styles = StyleSheet.create({
  department: { ...typography.headline, fontWeight: '700', color: colors.systemOrange },
  own: { gap: spacing.md },
  ownRank: { ...typography.title1, color: colors.systemGreen },
  row: {
    gap: spacing.sm,
    padding: spacing.sm,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  rank: { ...typography.headline, width: 36, color: colors.tertiaryLabel, textAlign: 'center' },
  texts: { flex: 1 },
  name: { ...typography.subhead, fontWeight: '600' },
  detail: { ...typography.footnote, color: colors.secondaryLabel },
});
