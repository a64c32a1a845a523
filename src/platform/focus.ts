import { AccessibilityInfo, type HostInstance, type TextInput } from 'react-native';

export type FocusTarget = HostInstance | TextInput;

/** A text field gets the keyboard, anything else the screen reader. */
export function takeFocus(target: FocusTarget | null): void {
  if (!target) return;
  if ('isFocused' in target) target.focus();
  else AccessibilityInfo.sendAccessibilityEvent(target, 'focus');
}
