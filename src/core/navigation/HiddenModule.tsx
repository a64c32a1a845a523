import { useEffect } from 'react';
import { useLeaveScreen } from './useLeaveScreen';

/** Stands in for the screen of a module that this build hides. */
export function HiddenModule() {
  const { replaceWith } = useLeaveScreen();
  useEffect(() => replaceWith('Home'), [replaceWith]);
  return null;
}
