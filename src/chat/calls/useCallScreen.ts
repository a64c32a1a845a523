import { useEffect, useRef, useState } from 'react';
import { useTranslation } from '../../core/i18n';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { useCall } from './CallProvider';

/**
 * The call behind its screen, which closes as soon as the call is over or the user has left it.
 * `onLeft` hears that the screen goes, also by the system's back button; not when the whole app
 * locks.
 */
export function useCallScreen(onLeft?: () => void) {
  const { t } = useTranslation();
  const call = useCall();
  // It stays while the screen of a call that is over slides away.
  const [remoteName] = useState(() => call.currentCall?.remoteName || t('call.user'));
  const leave = useLeaveScreen();
  const navigation = useMainNavigation();
  const latest = useRef(onLeft);
  useEffect(() => {
    latest.current = onLeft;
  });
  useEffect(() => navigation.addListener('beforeRemove', () => latest.current?.()), [navigation]);

  const isOut = call.callState === 'idle' || call.callState === 'away';
  useEffect(() => {
    if (isOut) leave.goBack();
  }, [isOut, leave]);
  return { ...call, ...leave, remoteName };
}
