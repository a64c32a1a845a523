/*
 * Shows the wait for an online opponent, drawn from `online.state` with no state of its own. As
 * long as no problem is set, a spinner and the searching text stand above the opponent line; once
 * there is one, both go and the problem line is left to explain. The back arrow and the cancel
 * button both call `onCancel`, so the caller has to end the search itself.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { useTranslation } from '../../../core/i18n';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../../core/theme';
import { OnlineProblemLine, OpponentLine } from './onlineLines';
import type { OnlineTable } from './useOnlinePlay';

interface OnlineSearchProps {
  online: OnlineTable;
  onCancel: () => void;
}

export function OnlineSearch({ online, onCancel }: OnlineSearchProps) {
  const { t } = useTranslation();
  const padding = useContentPadding();
  // An appointment comes from a challenge or from a tournament, and only the latter carries
  // `bracketMatch`, hence the `in` check below. The extra line names that opponent, or shows "…"
  // while the name is null or undefined.
  const { appointment, problem } = online.state;
  // Once refused, a search finds nobody.
  const isOver = problem !== null;
  return (
    <ScreenScrollLayout
      lead={{
        title: t('tableSoccer.findOpponent'),
        subtitle: isOver ? undefined : t('tableSoccer.searchingHint'),
        icon: 'globe',
        onBackPress: onCancel,
      }}
      contentContainerStyle={[styles.content, padding]}
    >
      {isOver ? null : (
        <>
          <ActivityIndicator size="large" color={colors.systemGreen} />
          <AppText accessibilityLiveRegion="polite" style={styles.title}>
            {t('tableSoccer.searchingOpponent')}
          </AppText>
          {appointment && 'bracketMatch' in appointment ? (
            <AppText style={styles.detail}>
              {t('tableSoccer.waitingTournamentOpponent', {
                name: appointment.bracketMatch.opponentName ?? '…',
              })}
            </AppText>
          ) : null}
        </>
      )}
      <OpponentLine online={online} />
      <OnlineProblemLine online={online} />
      <Button kind="tinted" label={t('tableSoccer.cancelSearch')} onPress={onCancel} />
    </ScreenScrollLayout>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', gap: spacing.md },
  title: { ...typography.title3, textAlign: 'center' },
  detail: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
});
