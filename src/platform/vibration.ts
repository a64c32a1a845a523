import { Vibration } from 'react-native';

/** Milliseconds, or a pattern that starts with a pause; `repeat` goes on until `stopVibration`. */
export function vibrate(pattern: number | number[], repeat = false): void {
  Vibration.vibrate(pattern, repeat);
}

export function stopVibration(): void {
  Vibration.cancel();
}
