/*
 * Gives shots, goals and disc selection their vibration and sound, each tried separately so that
 * one failing doesn't stop the other.
 */
import { playSound } from '../platform/sounds';
import type { SoundClip } from '../platform/soundTypes';
import { vibrate } from '../platform/vibration';

const GOAL_PATTERN = [0, 35, 50, 45, 40, 70];

export function feedbackSelectDisc(): void {
  pulse(8);
  play('tap');
}

/**
 * The default power of 8 gives 19.6; from 15 upwards the pulse stays at 28.
 */
export function feedbackShot(power = 8): void {
  pulse(Math.min(28, 10 + 1.2 * power));
  play('kick');
}

export function feedbackGoal(): void {
  pulse(GOAL_PATTERN);
  play('whistle');
  setTimeout(() => play('goal1'), 120);
  setTimeout(() => play('goal2'), 280);
}

const pulse = (pattern: number | number[]) => ignoringFailure(() => vibrate(pattern));
const play = (clip: SoundClip) => ignoringFailure(() => playSound(clip));

/** A phone that can't shake or sound still plays. */
function ignoringFailure(act: () => void) {
  try {
    act();
  } catch {
    // Nothing is lost but the effect.
  }
}
