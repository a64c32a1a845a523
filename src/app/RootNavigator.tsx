import { useEffect, useState, type ReactNode } from 'react';
import { onAppReturn } from '../platform/appState';
import { AccountLockedScreen } from '../session/AccountLockedScreen';
import { useAuth } from '../session/AuthProvider';
import { checkMandatoryEmployeeSetup } from '../session/deviceSetup';
import { LoginScreen } from '../session/LoginScreen';
import { ErrorBoundary } from '../core/ErrorBoundary';
import { FullScreenSpinner } from '../core/FullScreenSpinner';
import { preloadMainApp } from './mainAppLoading';
import { MainAppLoader } from './MainAppLoader';
import { createGateStack } from './GateStack';

const Gate = createGateStack();

/** One gate at a time, from signed out to the app; there is no way back between them. */
export function RootNavigator() {
  const { user, loading, login, logout, faceVerified, onFaceVerified, locked } = useAuth();
  const [setupDone, setSetupDone] = useSetupCheck(user, locked);

  const atFaceGate = Boolean(user) && setupDone && !faceVerified;
  useEffect(() => {
    if (atFaceGate) preloadMainApp();
  }, [atFaceGate]);

  if (loading) return <FullScreenSpinner />;
  if (!user) {
    return gate('Login', () => <LoginScreen onLogin={login} loading={loading} />);
  }
  if (locked) return gate('AccountLocked', () => <AccountLockedScreen onLogout={logout} />);
  if (!setupDone) {
    const { EmployeeOnboardingGate } =
      require('../session/EmployeeOnboardingGate') as typeof import('../session/EmployeeOnboardingGate');
    return gate('EmployeeOnboarding', () => (
      <EmployeeOnboardingGate onReady={() => setSetupDone(true)} />
    ));
  }
  if (faceVerified) {
    return (
      <ErrorBoundary key="app">
        <MainAppLoader />
      </ErrorBoundary>
    );
  }
  const { FaceVerifyGate } =
    require('../session/FaceVerifyGate') as typeof import('../session/FaceVerifyGate');
  return (
    <ErrorBoundary key="face">
      {gate('FaceVerify', () => (
        <FaceVerifyGate onUnlock={onFaceVerified} />
      ))}
    </ErrorBoundary>
  );
}

function gate(name: string, render: () => ReactNode) {
  return (
    <Gate.Navigator key={name}>
      {/* Between two gates the container knows no route that it could take the title from. */}
      <Gate.Screen name={name} options={{ title: name }}>
        {render}
      </Gate.Screen>
    </Gate.Navigator>
  );
}

/**
 * Whether the phone is set up as the organisation demands: looked at for every new user record and
 * on every return to the foreground, since the settings can be changed behind the app's back. The
 * last answer stands while a new look is under way, or the running app would be torn down for it.
 */
function useSetupCheck(user: unknown, locked: boolean) {
  const [done, setDone] = useState(false);
  const needed = Boolean(user) && !locked;

  useEffect(() => {
    if (!needed) {
      setDone(false);
      return;
    }
    let current = true;
    const report = (answer: boolean) => {
      if (current) setDone(answer);
    };
    const check = () => void checkMandatoryEmployeeSetup().then(report, () => report(false));
    check();
    const stopListening = onAppReturn(check);
    return () => {
      current = false;
      stopListening();
    };
  }, [needed, user]);

  return [done && needed, setDone] as const;
}
