import { AccessibilityInfo } from 'react-native';
import type { FocusTarget } from './focusTarget';

/** A text field gets the keyboard, anything else the screen reader. */
export function takeFocus(target: FocusTarget | null): void {
  if (!target) return;
  if ('isFocused' in target) target.focus();
  else AccessibilityInfo.sendAccessibilityEvent(target, 'focus');
}
