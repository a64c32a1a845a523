/*
 * Vibrates through the browser's API where there is one, and repeats by a timer. That timer is
 * shared: a new vibration or a stop clears it first, so at most one repetition runs.
 */
import { recorded } from './browser/modules/nativeLog';

let repetition: ReturnType<typeof setInterval> | undefined;

const vibrator = recorded('Vibration', {
  vibrate(pattern: number | number[], repeat: boolean) {
    clearInterval(repetition);
    // A phone's pattern starts with a pause, the browser's with a pulse.
    const pulses = Array.isArray(pattern) ? pattern.slice(1) : [pattern];
    const start = () => navigator.vibrate?.(pulses);
    start();
    // For [500, 200, 300] the pulses are [200, 300] and the interval is 1000 ms, so the dropped
    // pause returns between rounds.
    if (repeat)
      repetition = setInterval(
        start,
        [pattern].flat().reduce((sum, ms) => sum + ms),
      );
  },
  cancel() {
    clearInterval(repetition);
    navigator.vibrate?.(0);
  },
});

export function vibrate(pattern: number | number[], repeat = false): void {
  vibrator.vibrate(pattern, repeat);
}

export const stopVibration = (): void => vibrator.cancel();
