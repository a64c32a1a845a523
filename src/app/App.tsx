import { NavigationContainer, type Theme } from '@react-navigation/native';
import { StatusBar, StyleSheet } from 'react-native';
import { AppSettingsProvider } from '../attendance/AppSettingsProvider';
import { HomeLayoutProvider } from '../home/HomeLayoutProvider';
import { AutoAppUpdateGate } from '../updates/AutoAppUpdateGate';
import { BannerRoom } from '../updates/BannerRoom';
import { GestureRoot } from '../platform/gestureRoot';
import { SafeAreaProvider } from '../platform/safeArea';
import { AuthProvider, useAuth } from '../session/AuthProvider';
import { CountdownDeleteHost } from '../core/confirm';
import { ErrorBoundary } from '../core/ErrorBoundary';
import { useTranslation } from '../core/i18n';
import { useNotificationShade } from './notificationPresses';
import { RootNavigator } from './RootNavigator';
import { useNfcAndSchedule } from './sessionWork';
import { colors, fontFamily } from '../core/theme';
import { ToastProvider } from '../core/toast';

const NAVIGATION_THEME: Theme = {
  dark: true,
  colors: {
    primary: colors.systemGreen,
    background: colors.background,
    card: colors.background,
    text: colors.label,
    border: colors.separator,
    notification: colors.systemGreen,
  },
  fonts: {
    regular: { fontFamily, fontWeight: '400' },
    medium: { fontFamily, fontWeight: '500' },
    bold: { fontFamily, fontWeight: '600' },
    heavy: { fontFamily, fontWeight: '700' },
  },
};

export function App() {
  return (
    <GestureRoot style={styles.root}>
      <SafeAreaProvider>
        <ErrorBoundary>
          <AuthProvider>
            <AppSettingsProvider>
              <HomeLayoutProvider>
                <ToastProvider>
                  <BannerRoom>
                    <AppContent />
                  </BannerRoom>
                  <Questions />
                  <AutoAppUpdateGate />
                </ToastProvider>
              </HomeLayoutProvider>
            </AppSettingsProvider>
          </AuthProvider>
        </ErrorBoundary>
      </SafeAreaProvider>
    </GestureRoot>
  );
}

function AppContent() {
  const { user, loading, faceVerified, bumpFaceSessionActivity } = useAuth();
  const { i18n } = useTranslation();
  const unlocked = Boolean(user) && faceVerified;
  useNfcAndSchedule(user);
  useNotificationShade(!loading && !user);

  return (
    <>
      <StatusBar barStyle="light-content" backgroundColor={colors.background} />
      {/* A new language builds every screen anew. */}
      <NavigationContainer
        key={i18n.language}
        theme={NAVIGATION_THEME}
        onStateChange={() => unlocked && void bumpFaceSessionActivity()}
      >
        <RootNavigator />
      </NavigationContainer>
    </>
  );
}

/** Begun anew with each lock: nobody else may answer for the employee who was asked. */
function Questions() {
  const { faceVerified } = useAuth();
  return <CountdownDeleteHost key={String(faceVerified)} />;
}

const styles = StyleSheet.create({ root: { flex: 1 } });
