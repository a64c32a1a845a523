/*
 * Draws the two cards of the runner game, one before a run and one after it, in a shared frame.
 * Each card gets its values and callbacks as props and keeps no state, so what it shows follows
 * the RunnerState fields handed down to it. The cards put their own texts and main button into the
 * frame, which adds the leaderboard button and settles the layout by the window's shape. The
 * standing lines are shared too, and drop out one by one while their values are unknown.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { useTranslation } from '../../core/i18n';
import { ownText } from '../../core/ownText';
import { ProblemText } from '../../core/readOut';
import { Row } from '../../core/Row';
import { colors, spacing, tinted, typography } from '../../core/theme';
import { Outcome } from '../../core/outcomes';
import { Icon, type IconName } from '../../platform/Icon';
import type { RunnerState } from './RunnerGame';

/**
 * Both values may be undefined, so a card has to make sense without them.
 */
interface CardProps extends Pick<RunnerState, 'best' | 'rank'> {
  openBoard: () => void;
}

/**
 * One touch can fire both handlers, so start has to bear a second call. RunnerGame.start does: it
 * returns at once unless the phase is 'ready'.
 */
export function ReadyCard({ start, openBoard, ...standing }: CardProps & { start: () => void }) {
  const { t } = useTranslation();
  return (
    <Card
      icon="flash"
      title={t('game.title')}
      // Starts under the finger; a screen reader only presses.
      button={<Button label={t('game.start')} onPressIn={start} onPress={start} />}
      openBoard={openBoard}
    >
      <AppText style={styles.detail}>{t('game.arcadeSubtitle')}</AppText>
      <AppText style={styles.hint}>{t('game.tapToJump')}</AppText>
      <Standing {...standing} />
    </Card>
  );
}

type OverCardProps = CardProps &
  Pick<RunnerState, 'score' | 'saving' | 'saveFailure' | 'isNewBest'> & { playAgain: () => void };

/**
 * The save shows in stages: a hint while it is under way, then either a problem text or, for a new
 * best, praise. A saveFailure that is an Outcome means the result is unknown, anything else but
 * undefined means the save failed, and undefined leaves no problem text. What remains in the props
 * after the named ones is best and rank, passed on as they are.
 */
export function OverCard({
  score,
  saving,
  saveFailure,
  isNewBest,
  playAgain,
  openBoard,
  ...standing
}: OverCardProps) {
  const { t } = useTranslation();
  return (
    <Card
      icon="trophy"
      title={t('game.gameOver')}
      button={<Button label={t('game.playAgain')} onPress={playAgain} />}
      openBoard={openBoard}
    >
      <AppText style={styles.score}>{`${t('game.score')}: ${score}`}</AppText>
      {saving ? <AppText style={styles.hint}>{t('game.savingScore')}</AppText> : null}
      <ProblemText style={[styles.detail, styles.failed]}>
        {saveFailure instanceof Outcome
          ? unknownWhetherSaved()
          : saveFailure !== undefined && t('game.saveFailed')}
      </ProblemText>
      {isNewBest ? (
        <AppText style={[styles.detail, styles.newBest]}>{t('game.newBest')}</AppText>
      ) : null}
      <Standing {...standing} />
    </Card>
  );
}

/** There is no second press here that could find out. */
const unknownWhetherSaved = () =>
  ownText([
    'پاسخی نرسید و معلوم نیست امتیاز شما ثبت شده یا نه.',
    'No answer came, so it isn’t known whether your score was saved.',
  ]);

/**
 * Compares with undefined and not for truth, so a best score of 0 still gets its line. Each line
 * stands alone: a known best with an unknown rank shows just the first.
 */
function Standing({ best, rank }: Pick<RunnerState, 'best' | 'rank'>) {
  const { t } = useTranslation();
  return (
    <>
      {best === undefined ? null : (
        <AppText style={styles.detail}>{t('game.myBest', { score: best })}</AppText>
      )}
      {rank === undefined ? null : (
        <AppText style={styles.detail}>{t('game.myRank', { rank })}</AppText>
      )}
    </>
  );
}

/**
 * The frame takes finished nodes for the main button and the texts, so it needs to know nothing of
 * a run's phase.
 */
interface CardFrameProps extends Pick<CardProps, 'openBoard'> {
  icon: IconName;
  title: string;
  button: ReactNode;
  children: ReactNode;
}

/** Its buttons stand beside its texts where the screen is too low for both. */
function Card({ icon, title, button, openBoard, children }: CardFrameProps) {
  const { t } = useTranslation();
  // Read through the hook, so turning the device draws the card again. At 320 wide, two columns of
  // 220 can't share a line and the buttons wrap below the texts. In a window wider than high the
  // card may grow to 560, where both fit once padding and gap leave 440.
  const { width, height } = useWindowDimensions();
  return (
    <ScrollView
      style={[styles.card, width > height && styles.wide]}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
    >
      <Row style={styles.columns}>
        <View style={styles.column}>
          <View style={styles.ring}>
            <Icon name={icon} size={28} color={colors.systemOrange} />
          </View>
          <AppText accessibilityRole="header" style={styles.title}>
            {title}
          </AppText>
          {children}
        </View>
        <View style={styles.column}>
          {button}
          <Button kind="plain" label={t('game.leaderboard')} onPress={openBoard} />
        </View>
      </Row>
    </ScrollView>
  );
}

/**
 * flexGrow 0 keeps the scroll view from stretching beyond its content, which it would otherwise do
 * in a taller parent. The ring is round because its radius of 30 is half its side of 60.
 */
const styles = StyleSheet.create({
  card: {
    flexGrow: 0,
    width: '100%',
    maxWidth: 320,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.card,
  },
  wide: { maxWidth: 560 },
  content: { padding: spacing.screenPadding },
  columns: { flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.xs },
  column: { flexGrow: 1, flexBasis: 220, gap: spacing.xs },
  ring: {
    alignSelf: 'center',
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 30,
    borderWidth: 2,
    ...tinted(colors.systemOrange),
  },
  title: { ...typography.title2, textAlign: 'center' },
  detail: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
  hint: { ...typography.footnote, color: colors.tertiaryLabel, textAlign: 'center' },
  score: { ...typography.title3, textAlign: 'center' },
  failed: { color: colors.systemRed },
  newBest: { color: colors.systemGreen, fontWeight: '700' },
});
