/*
 * Draws one match as a card: its teams, its kickoff, the user's own prediction and, while it is
 * open, a button to make or edit one. `FixtureCard` works out the state from the fixture and
 * `now`, then hands it down as `withResult` and `muted`, so the smaller parts needn't ask again.
 * Nothing is kept here: a press passes the fixture to `onPredict`, and the card changes when its
 * owner hands in a new fixture or time.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FCard } from '../core/cards';
import { formatDateTimeJalali } from '../core/dates';
import { useTranslation } from '../core/i18n';
import { Row } from '../core/Row';
import { SideBySide } from '../core/SideBySide';
import { colors, spacing, typography } from '../core/theme';
import { fromLeft } from '../core/twoScripts';
import type { PredictionFixtureRecord } from '../gateway/endpoints/predictions';
import {
  canPredictFixture,
  isFixtureFinished,
  isKnockout,
  pointsTone,
  predictedWinner,
} from './fixtures';

interface FixtureCardProps {
  fixture: PredictionFixtureRecord;
  /**
   * The time that both state checks go by; a card turns from open to finished only when its owner
   * passes a later one.
   */
  now: number;
  /**
   * Serves the first prediction and later edits alike; the button differs only in look and label.
   */
  onPredict: (fixture: PredictionFixtureRecord) => void;
}

export function FixtureCard({ fixture, now, onPredict }: FixtureCardProps) {
  const { t } = useTranslation();
  const { myPrediction } = fixture;
  // This and `isOpen` are asked separately. When both are false, the card has neither result
  // badges nor a button, but still shows a prediction that was made.
  const isFinished = isFixtureFinished(fixture, now);
  const isOpen = canPredictFixture(fixture, now);
  // Without a finished match and a prediction there is no tone, and with it go both the coloured
  // border and the points badge. The border adds two hex digits of opacity to `tone.color`, so
  // that colour has to be written as six hex digits. Points that are missing or no number show as
  // 0 in the badge.
  const tone = isFinished && myPrediction ? pointsTone(myPrediction.points) : undefined;
  return (
    <FCard
      style={[
        styles.card,
        isFinished && styles.finished,
        tone && { borderColor: `${tone.color}55` },
      ]}
    >
      <MatchTeamsRow fixture={fixture} withResult={isFinished} />
      <AppText style={styles.kickoff}>{formatDateTimeJalali(fixture.kickoffAt)}</AppText>
      {isFinished ? (
        <Row style={styles.badges}>
          <AppText style={styles.badge}>{t('predictions.result')}</AppText>
          {tone ? (
            <AppText
              style={[styles.badge, { color: tone.color, backgroundColor: tone.background }]}
            >
              {t('predictions.yourPoints', { n: Number(myPrediction?.points) || 0 })}
            </AppText>
          ) : null}
        </Row>
      ) : null}
      {myPrediction ? <MyPrediction fixture={fixture} muted={isFinished} /> : null}
      {isOpen && isKnockout(fixture) ? (
        <AppText style={styles.hint}>
          {/* The sign stays before its number. */}
          {t('predictions.knockoutHint').replace(/\+\S+/, fromLeft)}
        </AppText>
      ) : null}
      {isOpen ? (
        <Button
          kind={myPrediction ? 'tinted' : 'filled'}
          label={t(myPrediction ? 'predictions.editPrediction' : 'predictions.predict')}
          onPress={() => onPredict(fixture)}
        />
      ) : null}
    </FCard>
  );
}

interface MatchTeamsRowProps {
  fixture: PredictionFixtureRecord;
  withResult: boolean;
}

function MatchTeamsRow({ fixture, withResult }: MatchTeamsRowProps) {
  const { homeTeam, awayTeam, actualHomeScore, actualAwayScore } = fixture;
  // A plain function and not a component, so it must not use hooks. The test against null lets a
  // score of 0 through: a 0-2 result shows both numbers, while a missing score leaves just the
  // name.
  const team = (name = '', score: number | null | undefined) => (
    <View style={styles.team}>
      <AppText style={styles.teamName}>{name}</AppText>
      {withResult && score != null ? <AppText style={styles.result}>{score}</AppText> : null}
    </View>
  );
  return (
    <SideBySide style={styles.teams}>
      {team(homeTeam, actualHomeScore)}
      <AppText style={styles.versus}>vs</AppText>
      {team(awayTeam, actualAwayScore)}
    </SideBySide>
  );
}

/**
 * Rendered only when `myPrediction` exists; the optional chaining below is there for the types.
 */
function MyPrediction({ fixture, muted }: { fixture: PredictionFixtureRecord; muted: boolean }) {
  const { t } = useTranslation();
  const { myPrediction, homeTeam, awayTeam } = fixture;
  // False for a match that isn't a knockout, and then the line about the winner is left out.
  const winner = isKnockout(fixture) && predictedWinner(fixture);
  // For a winner of "away" this is the name in `awayTeam`. If that name is missing it becomes an
  // empty text, which hides the line and keeps a sentence without a team off the card.
  const team = winner && ((winner === 'home' ? homeTeam : awayTeam) ?? '');
  const color = muted && { color: colors.secondaryLabel };
  return (
    <View>
      <AppText style={[styles.predictionText, color]}>
        {`${t('predictions.yourPrediction')}:`}
      </AppText>
      <ScorePair home={myPrediction?.homeScore} away={myPrediction?.awayScore} />
      {team ? (
        <AppText style={[styles.predictionText, color]}>
          {t('predictions.predictedWinner', { team })}
        </AppText>
      ) : null}
    </View>
  );
}

/** Each score below the name of its team, as in `MatchTeamsRow`. */
function ScorePair({ home, away }: { home?: number; away?: number }) {
  // The outer scores share `styles.team`, whose flex of 1 gives them equal widths and keeps the
  // dash in the middle.
  return (
    <Row style={styles.scores}>
      <AppText style={[styles.team, styles.score]}>{home}</AppText>
      <AppText style={styles.score}>-</AppText>
      <AppText style={[styles.team, styles.score]}>{away}</AppText>
    </Row>
  );
}

/**
 * `team` serves both the names and the predicted scores, so a change to its flex has to suit both
 * rows. `overflow` on the badge makes its background follow the rounded corners.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  finished: { backgroundColor: colors.cardElevated },
  teams: { alignItems: 'flex-start', gap: spacing.xs },
  team: { flex: 1, gap: 2 },
  teamName: { ...typography.headline, fontWeight: '700', textAlign: 'center' },
  result: { ...typography.title2, textAlign: 'center' },
  versus: {
    ...typography.subhead,
    lineHeight: 28,
    color: colors.tertiaryLabel,
    textAlign: 'center',
  },
  kickoff: { ...typography.footnote, color: colors.secondaryLabel, textAlign: 'center' },
  badges: { justifyContent: 'center', gap: spacing.xs },
  badge: {
    ...typography.footnote,
    fontWeight: '700',
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 11,
    overflow: 'hidden',
    color: colors.secondaryLabel,
    backgroundColor: colors.fill,
  },
  predictionText: { ...typography.subhead, textAlign: 'center' },
  scores: { gap: spacing.xs },
  score: { ...typography.headline, fontWeight: '700', textAlign: 'center' },
  hint: { ...typography.footnote, color: colors.secondaryLabel, textAlign: 'center' },
});
