import { useEffect } from 'react';
import { useLeaveScreen } from '../../core/navigation/useLeaveScreen';
import { toastError } from '../../core/toast';

/** Stands in place of what the user may not see or do, says why, and leaves the screen. */
export function Refused({ reason }: { reason?: string }) {
  const { goBack } = useLeaveScreen();
  useEffect(() => {
    if (reason) toastError(reason);
    goBack();
  }, [reason, goBack]);
  return null;
}
