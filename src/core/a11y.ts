/** Accessibility properties to spread onto pressable rows, tabs and text fields. */
type Part = string | number | false | null | undefined;
/** Its parts are read one after the other: all that the row shows. */
export type Label = Part | readonly Part[];

interface ButtonState {
  disabled?: boolean | null;
  selected?: boolean | null;
}

/** Each part with one stop at its end, without the letters that only direct the drawing. */
function labelText(label: Label): string {
  const parts = Array.isArray(label) ? (label as readonly Part[]) : [label as Part];
  const told = parts.filter((part) => part || part === 0);
  return told
    .join('. ')
    .replace(/([.!?؟…])\. /g, '$1 ')
    .replace(/[\u2066-\u2069]/g, '');
}

export function buttonA11y(label?: Label, { disabled, selected }: ButtonState = {}) {
  return {
    accessibilityRole: 'button' as const,
    accessibilityLabel: labelText(label),
    accessibilityState: {
      disabled: Boolean(disabled),
      ...(selected == null ? undefined : { selected }),
    },
  };
}

export function tabA11y(label?: Label, selected?: boolean | null) {
  return {
    accessibilityRole: 'tab' as const,
    accessibilityLabel: labelText(label),
    accessibilityState: { selected: Boolean(selected) },
  };
}

export function checkBoxA11y(label: Label, checked: boolean) {
  return {
    accessibilityRole: 'checkbox' as const,
    accessibilityLabel: labelText(label),
    accessibilityState: { checked },
  };
}

export function textFieldA11y(label?: Label) {
  return { accessibilityLabel: labelText(label) };
}
