/*
 * Two small lines of text for the online table, one for its problem and one for the opponent's
 * name. Both read the table that they are handed and hold no state.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { useTranslation } from '../../../core/i18n';
import { ProblemText } from '../../../core/readOut';
import { colors, spacing, typography } from '../../../core/theme';
import type { OnlineTable } from './useOnlinePlay';

export function OnlineProblemLine({ online: { problemText } }: { online: OnlineTable }) {
  return <ProblemText style={styles.problem}>{problemText}</ProblemText>;
}

export function OpponentLine({ online: { opponentName } }: { online: OnlineTable }) {
  const { t } = useTranslation();
  // An empty name must also give null, since React Native doesn't take a bare string outside a
  // text element.
  return opponentName ? (
    <AppText style={styles.opponent}>{t('tableSoccer.vs', { name: opponentName })}</AppText>
  ) : null;
}

const styles = StyleSheet.create({
  problem: {
    ...typography.subhead,
    paddingVertical: spacing.xs,
    color: colors.systemRed,
    textAlign: 'center',
  },
  opponent: { ...typography.headline, textAlign: 'center' },
});
