import type { FocusTarget } from './focusTarget';

/** Words can have the focus only where they say so. */
export function takeFocus(target: FocusTarget | null): void {
  const element = target as unknown as HTMLElement | null;
  if (element && element.tabIndex < 0) element.tabIndex = -1;
  element?.focus({ preventScroll: true });
}
