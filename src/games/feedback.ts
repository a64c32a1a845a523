import { vibrate } from '../platform/vibration';

export const feedbackSelectDisc = (): void => vibrate(8);

export const feedbackShot = (power = 8): void => vibrate(Math.min(28, 10 + 1.2 * power));

export const feedbackGoal = (): void => vibrate([0, 35, 50, 45, 40, 70]);
