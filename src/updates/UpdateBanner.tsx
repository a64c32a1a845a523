import { useEffect, useState, useSyncExternalStore } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '../core/IconButton';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { useReadOut } from '../core/readOut';
import { colors, spacing, tint, typography } from '../core/theme';
import { Icon } from '../platform/Icon';
import { setBannerRoom } from './BannerRoom';
import { createUpdateGate } from './updateGate';
import { offerNotes, updateTexts } from './updateMessage';

const EDGE = 12;

/** The card that offers an update above whatever screen is open. */
export function UpdateBanner() {
  const [gate] = useState(createUpdateGate);
  const view = useSyncExternalStore(gate.subscribe, gate.getView);
  const { t } = useTranslation();
  const { isRtl } = useNavigationDirection();
  const { bottom } = useSafeAreaInsets();
  const typing = useKeyboardShown();
  useEffect(() => gate.start(), [gate]);

  const lift = Math.max(bottom, EDGE) + EDGE;
  const shown = view.state !== 'idle' && !typing;
  useReadOut(shown && updateTexts(view.state, view.offer, t).title);
  useEffect(() => {
    if (shown) return () => setBannerRoom(0);
  }, [shown]);

  if (!shown) return null;
  const { state, offer } = view;
  const { title, message } = updateTexts(state, offer, t);
  const notes = state === 'available' ? offerNotes(offer, isRtl) : '';

  return (
    <View
      style={[styles.card, { bottom: lift }]}
      onLayout={({ nativeEvent }) => setBannerRoom(nativeEvent.layout.height + lift)}
    >
      <Row style={styles.row}>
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
          <IconButton
            icon="close"
            label={t('settings.autoUpdateLater')}
            onPress={gate.decline}
            style={styles.close}
          />
        )}
      </Row>
      {state === 'downloading' ? null : (
        <Row style={styles.buttons}>
          <View style={styles.mainButton}>
            {state === 'need_permission' ? (
              <Button label={t('settings.openInstallSettings')} onPress={gate.openSettings} />
            ) : (
              <Button
                label={t(offer.kind === 'ota' ? 'settings.otaUpdateNow' : 'settings.updateNow')}
                onPress={gate.install}
              />
            )}
          </View>
          <Button kind="plain" label={t('settings.autoUpdateLater')} onPress={gate.decline} />
        </Row>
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

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    left: 16,
    right: 16,
    padding: spacing.sm,
    gap: spacing.sm,
    borderRadius: 24,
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
    backgroundColor: tint(colors.systemGreen),
  },
  texts: { flex: 1, gap: 2 },
  title: { ...typography.subhead, fontWeight: '600' },
  body: { ...typography.footnote, color: colors.secondaryLabel },
  close: { margin: -spacing.xs },
  buttons: { gap: spacing.xs },
  mainButton: { flex: 1 },
});
