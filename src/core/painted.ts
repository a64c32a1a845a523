import { pause } from '../gateway/waiting';

/** An app in the background draws nothing. */
const LONGEST_WAIT_MS = 250;

const frame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Resolves once what was just drawn is to be seen: then the frame after its own begins. */
export async function painted(): Promise<void> {
  // Screens are drawn in the same turn as the change that they show.
  await pause(0);
  await Promise.race([frame().then(frame), pause(LONGEST_WAIT_MS)]);
}
