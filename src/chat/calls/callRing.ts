/*
 * Rings by sound and vibration until stopped. The interval's handle also marks that it rings, so a
 * second start or stop does nothing.
 */
import { playSound, stopSound } from '../../platform/sounds';
import { stopVibration, vibrate } from '../../platform/vibration';

const CLIP = 'whistle';
const REPEAT_MS = 2200;
/** Pauses and pulses in turn, beginning with a pause. */
const PATTERN_MS = [0, 900, 500, 900, 500];

let repetition: ReturnType<typeof setInterval> | undefined;

export function startCallRing(): void {
  if (repetition) return;
  repetition = setInterval(() => playSound(CLIP), REPEAT_MS);
  // The interval first fires after 2200 ms, so the first sound can't wait for it.
  playSound(CLIP);
  vibrate(PATTERN_MS, true);
}

export function stopCallRing(): void {
  if (!repetition) return;
  clearInterval(repetition);
  repetition = undefined;
  stopVibration();
  stopSound(CLIP);
}
