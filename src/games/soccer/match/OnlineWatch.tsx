/*
 * Lets someone enter a room code to look on at a match. `RoomCodeField` keeps the typed text and
 * hands the finished code straight to `online.play.joinSpectate`, and `online.state.busy` stops a
 * second code from being sent meanwhile.
 */
import { StyleSheet } from 'react-native';
import { AppText } from '../../../core/AppText';
import { useTranslation } from '../../../core/i18n';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../../core/theme';
import { OnlineProblemLine } from './onlineLines';
import { RoomCodeField } from './RoomCodeField';
import type { OnlineTable } from './useOnlinePlay';

interface OnlineWatchProps {
  online: OnlineTable;
  onBack: () => void;
}

export function OnlineWatch({ online, onBack }: OnlineWatchProps) {
  const { t } = useTranslation();
  const padding = useContentPadding();
  // With "handled", a tap on the button counts at once while the keyboard is open, where it would
  // otherwise only close the keyboard. `joinSpectate` is passed on by itself, so it must work
  // without being called on `play`.
  return (
    <ScreenScrollLayout
      lead={{
        title: t('tableSoccer.watchMatch'),
        subtitle: t('tableSoccer.watchMatchSub'),
        icon: 'eye',
        onBackPress: onBack,
      }}
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, padding]}
    >
      <OnlineProblemLine online={online} />
      <AppText style={styles.hint}>{t('tableSoccer.watchMatchHint')}</AppText>
      <RoomCodeField
        action={t('tableSoccer.watch')}
        disabled={online.state.busy}
        onCode={online.play.joinSpectate}
      />
    </ScreenScrollLayout>
  );
}

const styles = StyleSheet.create({
  content: { gap: spacing.sm },
  hint: { ...typography.subhead, paddingTop: spacing.xs, color: colors.secondaryLabel },
});
