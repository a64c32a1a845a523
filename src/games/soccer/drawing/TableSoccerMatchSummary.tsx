/*
 * Shows the result of a match: score, shots and a list of goals, with buttons for a rematch and
 * for the menu. Whatever the state lacks is replaced by zeros or left out, so even a missing state
 * gives a complete card. The two columns stand side by side where there is room and wrap where
 * there isn't. ScoreBox and GoalLine draw the parts that repeat.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { colors, typography } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import type { TableSoccerGoalEntry, TableSoccerMatchState } from '../rules/engine';
import { TEAM, TEAM_COLORS, type Team } from '../rules/geometry';

/** The games service may leave out what it has nothing to say about. */
type SummedMatch = Partial<Pick<TableSoccerMatchState, 'score'>> & {
  /**
   * Each single figure inside the stats may be absent too, hence the fallbacks at every step
   * below.
   */
  stats?: Partial<TableSoccerMatchState['stats']>;
};

interface TableSoccerMatchSummaryProps {
  state?: SummedMatch | null;
  homeLabel: string;
  awayLabel: string;
  /**
   * When this is missing or empty its line is left out, and the same goes for rematchHint.
   */
  winnerLabel?: string;
  onRematch: () => void;
  onMenu: () => void;
  rematchHint?: string;
}

export function TableSoccerMatchSummary({
  state,
  homeLabel,
  awayLabel,
  winnerLabel,
  onRematch,
  onMenu,
  rematchHint,
}: TableSoccerMatchSummaryProps) {
  const { t } = useTranslation();
  const shots = state?.stats?.shots;
  // An empty list leaves out the log altogether, so the buttons move to the top of their column.
  const goals = state?.stats?.goals ?? [];
  const names: Record<Team, string> = { home: homeLabel, away: awayLabel };
  // The log has its own scrolling inside the scrolling card, so a long list of goals doesn't push
  // the buttons far down. Its lines are keyed by position, which suits a list that only grows at
  // its end.
  return (
    <ScrollView style={styles.card} contentContainerStyle={styles.content}>
      <Row style={styles.columns}>
        <View style={styles.column}>
          <AppText accessibilityRole="header" style={styles.title}>
            {t('tableSoccer.matchSummary')}
          </AppText>
          {winnerLabel ? <AppText style={styles.winner}>{winnerLabel}</AppText> : null}
          <View style={styles.scores}>
            <ScoreBox team={TEAM.HOME} name={homeLabel} score={state?.score?.home} />
            <AppText style={styles.dash}>-</AppText>
            <ScoreBox team={TEAM.AWAY} name={awayLabel} score={state?.score?.away} />
          </View>
          <AppText style={styles.detail}>
            {t('tableSoccer.summaryShots', { home: shots?.home ?? 0, away: shots?.away ?? 0 })}
          </AppText>
        </View>
        <View style={styles.column}>
          {goals.length > 0 ? (
            <ScrollView nestedScrollEnabled style={styles.log}>
              {goals.map((goal, index) => (
                <GoalLine key={index} goal={goal} names={names} />
              ))}
            </ScrollView>
          ) : null}
          <Button label={t('tableSoccer.playAgain')} onPress={onRematch} />
          {rematchHint ? <AppText style={styles.detail}>{rematchHint}</AppText> : null}
          <Button kind="plain" label={t('tableSoccer.backToMenu')} onPress={onMenu} />
        </View>
      </Row>
    </ScrollView>
  );
}

/**
 * The default turns a missing score into 0. If state is null, the optional chain yields undefined,
 * and the box shows 0.
 */
function ScoreBox({ team, name, score = 0 }: { team: Team; name: string; score?: number }) {
  const color = TEAM_COLORS[team];
  return (
    <View style={[styles.box, { borderColor: color }]}>
      <AppText numberOfLines={1} style={[styles.team, { color }]}>
        {name}
      </AppText>
      <AppText style={styles.score}>{score}</AppText>
    </View>
  );
}

/**
 * The figures come from the goal's own entry, not from the final score: home 2 and away 1 read
 * 2-1. Any team other than home is given the away name. A golden goal gets a lightning sign in
 * front of the same sentence.
 */
function GoalLine({ goal, names }: { goal: TableSoccerGoalEntry; names: Record<Team, string> }) {
  const { t } = useTranslation();
  const { team, home, away, golden } = goal;
  const told = t('tableSoccer.summaryGoal', {
    team: team === TEAM.HOME ? names.home : names.away,
    // Home stands at the left here as in the boxes above.
    score: fromLeft(`${home}-${away}`),
  });
  return <AppText style={styles.goal}>{golden ? `⚡ ${told}` : told}</AppText>;
}

/**
 * The card is as high as its content until it fills its parent, and scrolls from then on. Two
 * columns need 220 + 16 + 220 = 456 within the padding; with less width the second one wraps below
 * the first.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 0,
    width: '100%',
    maxWidth: 620,
    maxHeight: '100%',
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  content: { padding: 16 },
  // The phone lies on its side here, with less height than one column would need.
  columns: { flexWrap: 'wrap', gap: 16 },
  column: { flexGrow: 1, flexBasis: 220, gap: 8 },
  title: { ...typography.headline, textAlign: 'center' },
  winner: {
    ...typography.title2,
    color: colors.systemGreen,
    textAlign: 'center',
  },
  scores: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  box: { flex: 1, alignItems: 'center', padding: 6, borderRadius: 16, borderWidth: 2 },
  team: { ...typography.footnote, fontWeight: '700', textAlign: 'center' },
  score: { ...typography.largeTitle, textAlign: 'center' },
  dash: typography.title2,
  detail: { ...typography.footnote, color: colors.secondaryLabel, textAlign: 'center' },
  log: { maxHeight: 120, paddingHorizontal: 12, borderRadius: 12, backgroundColor: colors.fill },
  goal: { ...typography.footnote, paddingVertical: 2 },
});
