/** Lets what runs now, such as the start of an animation, go first. */
export function runAfterInteractions(task: unknown): void {
  if (typeof task === 'function') setTimeout(() => task(), 0);
}
