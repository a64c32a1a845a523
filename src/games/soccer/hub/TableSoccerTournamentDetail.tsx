/*
 * Loads one tournament and draws its bracket, round by round, with the matches of a round in one
 * card. The bar at the top is drawn from the same load and makes do with general words until the
 * title is known. A tournament without rounds gets a card saying that the bracket is empty.
 * Nothing here changes the tournament; the only way on is back.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FCard, FEmpty, FSection } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { listOf } from '../../../core/listOf';
import { LoadedScreen } from '../../../core/LoadedScreen';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { RowCard } from '../../../core/RowCard';
import { colors, spacing, typography } from '../../../core/theme';
import { useLoad } from '../../../core/useLoad';
import { api } from '../../../gateway/api';
import type { TableSoccerRoundMatch } from '../../../gateway/endpoints/games';
import { recordOf } from '../../../gateway/failures';

interface TableSoccerTournamentDetailProps {
  tournamentId: string;
  onBack: () => void;
}

export function TableSoccerTournamentDetail({
  tournamentId,
  onBack,
}: TableSoccerTournamentDetailProps) {
  const { t } = useTranslation();
  // The reader is a new function at each render, so the key is what tells the load which
  // tournament is meant. It must be the same id the reader asks for.
  const tournament = useLoad(() => recordOf(api.getTableSoccerTournament(tournamentId)), {
    key: tournamentId,
    once: true,
  });
  // The bar is drawn before the tournament has arrived, hence the empty object: title then gives
  // way to the general one, and without a champion there is no subtitle.
  const { title, championName } = tournament.data ?? {};
  return (
    <LoadedScreen
      lead={{
        title: ownWords(title) || t('tableSoccer.tournaments'),
        subtitle: championName && t('tableSoccer.champion', { name: championName }),
        icon: 'trophy',
        accent: colors.systemOrange,
        onBackPress: onBack,
      }}
      loaded={tournament}
    >
      {({ rounds }) =>
        listOf(rounds).length ? (
          listOf(rounds).map(({ roundNumber, label, matches }) => (
            <View key={roundNumber}>
              <FSection title={ownWords(label)} accent={colors.systemOrange} />
              <RowCard>
                {listOf(matches).map((match, index) => (
                  <MatchRow key={match.matchKey} match={match} divided={index > 0} />
                ))}
              </RowCard>
            </View>
          ))
        ) : (
          <FCard style={styles.empty}>
            <FEmpty
              icon="trophy"
              accent={colors.systemOrange}
              label={t('tableSoccer.bracketEmpty')}
            />
          </FCard>
        )
      }
    </LoadedScreen>
  );
}

/**
 * Draws the two players and, at the end of the row, the goals of a completed match or else its
 * status. The caller sets divided from the second match on, so the lines fall between rows and not
 * above the first: three matches have two lines.
 */
function MatchRow({ match, divided }: { match: TableSoccerRoundMatch; divided: boolean }) {
  // Names and goals may be absent: a missing name shows as a dash and a missing count as 0, so a
  // completed match with only player1 at 2 reads '2 - 0'.
  const { player1Name, player2Name, status, score } = match;
  return (
    <Row style={[styles.row, divided && styles.divided]}>
      <AppText numberOfLines={2} style={styles.players}>
        {/* In parts, so that two Latin names run from the screen's side too, like their goals. */}
        {ownWords(player1Name) || '—'} vs {ownWords(player2Name) || '—'}
      </AppText>
      {status === 'completed' ? (
        // Not isolated: the goals stand in the order of the players.
        <AppText style={styles.score}>{`${score?.player1 ?? 0} - ${score?.player2 ?? 0}`}</AppText>
      ) : (
        <AppText style={styles.status}>{ownWords(status)}</AppText>
      )}
    </Row>
  );
}

/**
 * players takes the width left over, which keeps the score or the status at the end of the row.
 */
const styles = StyleSheet.create({
  empty: { marginTop: spacing.md },
  row: {
    gap: spacing.sm,
    paddingHorizontal: spacing.cellPaddingHorizontal,
    paddingVertical: spacing.cellPaddingVertical,
  },
  divided: { borderTopWidth: 1, borderTopColor: colors.separator },
  players: { ...typography.subhead, flex: 1 },
  score: { ...typography.headline, fontWeight: '700', color: colors.systemGreen },
  status: { ...typography.caption1, color: colors.tertiaryLabel },
});
