import { NavigationContainerRefContext } from '@react-navigation/native';
import {
  useCallback,
  useContext,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { useTranslation } from '../../core/i18n';
import { useGoTo } from '../../core/navigation/useGoTo';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { toastError } from '../../core/toast';
import { Icon } from '../../platform/Icon';
import { useCall } from './CallProvider';

/** Not the call of a group: a colleague who rang meanwhile would be out of reach there. */
const OWN_SCREENS = ['ActiveCall', 'IncomingCall', 'OutgoingCall'];

/** Keeps a call within reach on every other screen, which makes room for the strip at its top. */
export function CallBanner({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const { callState } = useCall();
  const isOnCallScreen = useIsOnCallScreen();
  const [height, setHeight] = useState(0);
  const isShown = (callState === 'active' || callState === 'away') && !isOnCallScreen;
  const covered = isShown ? height : 0;
  const room = useMemo(
    () => ({ ...insets, top: Math.max(insets.top, covered) }),
    [insets, covered],
  );
  return (
    <>
      <SafeAreaInsetsContext value={room}>{children}</SafeAreaInsetsContext>
      {isShown ? (
        <View
          style={styles.strip}
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        >
          <Strip top={insets.top} />
        </View>
      ) : null}
    </>
  );
}

function Strip({ top }: { top: number }) {
  const { t } = useTranslation();
  const goTo = useGoTo();
  const { callState, currentCall, rejoinCall, getView } = useCall();
  const [rejoining, setRejoining] = useState(false);
  const isRejoining = useRef(false);
  const isAway = callState === 'away';

  const comeBack = async () => {
    if (isRejoining.current) return;
    isRejoining.current = true;
    setRejoining(true);
    await rejoinCall().catch(() => {});
    isRejoining.current = false;
    setRejoining(false);
    const { error } = getView();
    if (error) toastError(error);
    else goTo({ name: 'ActiveCall' });
  };

  const name = ownWords(currentCall?.remoteName) || t('call.user');
  const hint = t(isAway ? 'call.tapToRejoin' : 'call.tapToReturn');
  return (
    <Pressable
      {...buttonA11y(hint)}
      onPress={() => (isAway ? void comeBack() : goTo({ name: 'ActiveCall' }))}
      style={[
        { paddingTop: top, backgroundColor: isAway ? colors.systemOrange : colors.systemGreen },
      ]}
    >
      <Row style={styles.row}>
        <Icon name={isAway ? 'enter-outline' : 'call'} size={22} color={colors.background} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={styles.title}>
            {`${t(isAway ? 'call.leftBanner' : 'call.ongoing')} · ${name}`}
          </AppText>
          <AppText numberOfLines={1} style={styles.hint}>
            {rejoining ? t('call.rejoining') : hint}
          </AppText>
        </View>
        <Icon name="chevron-up" size={20} color={colors.background} />
      </Row>
    </Pressable>
  );
}

function useIsOnCallScreen(): boolean {
  const container = useContext(NavigationContainerRefContext);
  const subscribe = useCallback(
    (listener: () => void) => container?.addListener('state', listener) ?? (() => {}),
    [container],
  );
  return useSyncExternalStore(subscribe, () =>
    OWN_SCREENS.includes(container?.getCurrentRoute()?.name ?? ''),
  );
}

const styles = StyleSheet.create({
  strip: { position: 'absolute', top: 0, left: 0, right: 0 },
  row: { gap: spacing.sm, minHeight: 56, paddingHorizontal: spacing.md, paddingVertical: 6 },
  texts: { flex: 1 },
  title: { ...typography.subhead, fontWeight: '700', color: colors.background },
  hint: { ...typography.caption1, color: colors.background },
});
