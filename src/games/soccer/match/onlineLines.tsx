import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { useTranslation } from '../../../core/i18n';
import { colors, spacing, typography } from '../../../core/theme';
import type { OnlineTable } from './useOnlinePlay';

export function OnlineProblemLine({ online: { problemText } }: { online: OnlineTable }) {
  return problemText ? (
    <AppText accessibilityRole="alert" style={styles.problem}>
      {problemText}
    </AppText>
  ) : null;
}

export function OpponentLine({ online: { opponentName } }: { online: OnlineTable }) {
  const { t } = useTranslation();
  return opponentName ? (
    <AppText style={styles.opponent}>{t('tableSoccer.vs', { name: opponentName })}</AppText>
  ) : null;
}

const styles = StyleSheet.create({
  problem: {
    ...typography.subhead,
    paddingTop: spacing.xs,
    color: colors.systemRed,
    textAlign: 'center',
  },
  opponent: { ...typography.headline, textAlign: 'center' },
});
