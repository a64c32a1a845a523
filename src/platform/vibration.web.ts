export function vibrate(pattern: number | number[]): void {
  // A phone's pattern starts with a pause, the browser's with a pulse.
  navigator.vibrate?.(Array.isArray(pattern) ? pattern.slice(1) : pattern);
}
