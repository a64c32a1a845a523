import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { useTranslation } from '../../core/i18n';
import { ownText } from '../../core/ownText';
import { ProblemText } from '../../core/readOut';
import { colors, spacing, tinted, typography } from '../../core/theme';
import { Outcome } from '../../core/writeOnce';
import { Icon, type IconName } from '../../platform/Icon';
import type { RunnerState } from './RunnerGame';

interface CardProps extends Pick<RunnerState, 'best' | 'rank'> {
  openBoard: () => void;
}

export function ReadyCard({ start, openBoard, ...standing }: CardProps & { start: () => void }) {
  const { t } = useTranslation();
  return (
    <Card icon="flash" title={t('game.title')}>
      <AppText style={styles.detail}>{t('game.arcadeSubtitle')}</AppText>
      <AppText style={styles.hint}>{t('game.tapToJump')}</AppText>
      <Standing {...standing} />
      {/* Starts under the finger; a screen reader only presses. */}
      <Button label={t('game.start')} onPressIn={start} onPress={start} />
      <Button kind="plain" label={t('game.leaderboard')} onPress={openBoard} />
    </Card>
  );
}

type OverCardProps = CardProps &
  Pick<RunnerState, 'score' | 'saving' | 'saveFailure' | 'isNewBest'> & { playAgain: () => void };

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
    <Card icon="trophy" title={t('game.gameOver')}>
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
      <Button label={t('game.playAgain')} onPress={playAgain} />
      <Button kind="plain" label={t('game.leaderboard')} onPress={openBoard} />
    </Card>
  );
}

/** There is no second press here that could find out. */
const unknownWhetherSaved = () =>
  ownText([
    'پاسخی نرسید و معلوم نیست امتیاز شما ثبت شده یا نه.',
    'No answer came, so it isn’t known whether your score was saved.',
  ]);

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

function Card({ icon, title, children }: { icon: IconName; title: string; children: ReactNode }) {
  return (
    <ScrollView
      style={styles.card}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
    >
      <View style={styles.ring}>
        <Icon name={icon} size={28} color={colors.systemOrange} />
      </View>
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {children}
    </ScrollView>
  );
}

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
  content: { gap: spacing.xs, padding: spacing.screenPadding },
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
