/*
 * Shows an alert in the page by merging title, message, buttons and options into one object for
 * showDialog.
 */
import type { AlertButton, AlertOptions } from './alertTypes';
import { showDialog } from './browser/systemUi/dialog';

export type { AlertButton, AlertOptions };

export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): void {
  showDialog({ title, message, buttons, ...options });
}
