import { Vibration } from 'react-native';

/** Milliseconds, or a pattern that starts with a pause. */
export function vibrate(pattern: number | number[]): void {
  Vibration.vibrate(pattern);
}
