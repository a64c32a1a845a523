import type { AlertButton, AlertOptions } from './alertTypes';
import { openSystemDialog } from './systemDialog';

export type { AlertButton, AlertOptions };

const open = new Set<() => void>();

/**
 * The system's own dialog, above everything the app draws. Answers with what closes it: a phone may
 * go on showing it then, but its buttons do nothing any more.
 */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  options: AlertOptions = {},
): () => void {
  const once = (act?: () => void) => () => {
    if (open.delete(close)) act?.();
  };
  const dismiss = once(options.onDismiss);
  const takeDown = openSystemDialog(
    title,
    message,
    buttons.map((button) => ({ ...button, onPress: once(button.onPress) })),
    { cancelable: true, ...options, onDismiss: dismiss },
  );
  const close = () => {
    takeDown();
    dismiss();
  };
  open.add(close);
  return close;
}

/** Nobody may answer for the employee who was asked. */
export const closeAlerts = (): void => open.forEach((close) => close());
