const CONTROL = 'button, a, input, select, textarea, [role], [tabindex]';

/**
 * The second press of a double one is meant for what the first one met. What has opened there
 * meanwhile, or come to light behind something that closed, doesn't get it.
 */
export function keepDoublePressesTogether(screen: HTMLElement): void {
  let pressed: Element | null = null;
  const guard = (press: MouseEvent) => {
    const target = press.target as Element;
    const control = target.closest(CONTROL) ?? target;
    if (press.detail > 1 && control !== pressed) press.stopPropagation();
    else pressed = control;
  };
  screen.addEventListener('click', guard, true);
}
