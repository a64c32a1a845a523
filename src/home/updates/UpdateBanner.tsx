import { useEffect, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { colors, spacing, typography } from '../../core/theme';
import { Icon } from '../../platform/Icon';
import { setBannerRoom } from './BannerRoom';
import { createUpdateGate } from './updateGate';
import { offerNotes, updateTexts } from './updateMessage';

const EDGE = 12;

/** The card that offers an update above whatever screen is open. */
export function UpdateBanner() {
  const [gate] = useState(createUpdateGate);
  const view = useSyncExternalStore(gate.subscribe, gate.getView);
  const { t } = useTranslation();
  const { isRtl, rowDirection } = useNavigationDirection();
  const { bottom } = useSafeAreaInsets();
  const typing = useKeyboardShown();
  useEffect(() => gate.start(), [gate]);

  const lift = Math.max(bottom, EDGE) + EDGE;
  const shown = view.state !== 'idle' && !typing;
  useEffect(() => {
    if (shown) return () => setBannerRoom(0);
  }, [shown]);

  if (!shown) return null;
  const { state, offer } = view;
  const { title, message } = updateTexts(state, offer, t);
  const notes = state === 'available' ? offerNotes(offer, isRtl) : '';

  return (
    <View
      accessibilityLiveRegion="polite"
      style={[styles.card, { bottom: lift }]}
      onLayout={({ nativeEvent }) => setBannerRoom(nativeEvent.layout.height + lift)}
    >
      <View style={[styles.row, { flexDirection: rowDirection }]}>
        <View style={styles.mark}>
          {state === 'downloading' ? (
            <ActivityIndicator color={colors.systemGreen} />
          ) : (
            <Icon
              name={offer.kind === 'ota' ? 'flash-outline' : 'cloud-download-outline'}
              size={22}
              color={colors.systemGreen}
            />
          )}
        </View>
        <View style={styles.texts}>
          <AppText style={styles.title}>{title}</AppText>
          <AppText style={styles.body} numberOfLines={notes ? 8 : 3}>
            {notes ? `${message}\n${notes}` : message}
          </AppText>
        </View>
        {state === 'downloading' ? null : (
          <Pressable
            {...buttonA11y(t('settings.autoUpdateLater'))}
            style={styles.close}
            onPress={gate.decline}
          >
            <Icon name="close" size={20} color={colors.secondaryLabel} />
          </Pressable>
        )}
      </View>
      {state === 'downloading' ? null : (
        <View style={[styles.buttons, { flexDirection: rowDirection }]}>
          {state === 'need_permission' ? (
            <BannerButton
              primary
              label={t('settings.openInstallSettings')}
              onPress={gate.openSettings}
            />
          ) : (
            <BannerButton
              primary
              label={t(offer.kind === 'ota' ? 'settings.otaUpdateNow' : 'settings.updateNow')}
              onPress={gate.install}
            />
          )}
          <BannerButton label={t('settings.autoUpdateLater')} onPress={gate.decline} />
        </View>
      )}
    </View>
  );
}

/** With the keyboard open the card would lie on the very field that is being filled in. */
function useKeyboardShown(): boolean {
  const [shown, setShown] = useState(false);
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setShown(true)),
      Keyboard.addListener('keyboardDidHide', () => setShown(false)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);
  return shown;
}

interface BannerButtonProps {
  label: string;
  onPress: () => void;
  primary?: boolean;
}

function BannerButton({ label, onPress, primary = false }: BannerButtonProps) {
  return (
    <Pressable
      {...buttonA11y(label)}
      style={({ pressed }) => [styles.button, primary && styles.primary, pressed && styles.pressed]}
      onPress={onPress}
    >
      <AppText style={[styles.buttonText, primary && styles.primaryText]}>{label}</AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: 16,
    right: 16,
    padding: spacing.sm,
    gap: spacing.sm,
    borderRadius: spacing.insetGroupRadius,
    borderWidth: 1,
    borderColor: colors.borderLight,
    backgroundColor: colors.cardElevated,
    boxShadow: `0px 8px 24px ${colors.shadowStrong}`,
  },
  row: { alignItems: 'flex-start', gap: spacing.sm },
  mark: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: `${colors.systemGreen}1F`,
  },
  texts: { flex: 1, gap: 2 },
  title: { ...typography.subhead, fontWeight: '600', lineHeight: 22 },
  body: { ...typography.footnote, lineHeight: 20, color: colors.secondaryLabel },
  close: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    margin: -spacing.xs,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttons: { gap: spacing.xs },
  button: {
    minHeight: spacing.minTouchTarget,
    justifyContent: 'center',
    paddingHorizontal: spacing.md,
    borderRadius: 14,
  },
  primary: { flex: 1, alignItems: 'center', backgroundColor: colors.systemGreen },
  pressed: { opacity: 0.7 },
  buttonText: { ...typography.subhead, fontWeight: '600', color: colors.secondaryLabel },
  primaryText: { color: colors.background, textAlign: 'center' },
});
