let isClosing = false;

/** Whether all screens go at once, as for the face check: nobody has left the one that asks. */
export const isAppClosing = (): boolean => isClosing;

/** For the signed-in app, as a layout effect: its end is told before those of its screens. */
export function noteAppOpen(): () => void {
  isClosing = false;
  return () => {
    isClosing = true;
  };
}
