/*
 * Passes the dialog to the page's own drawing and returns the function that showDialog gives back.
 */
import type { AlertButton, AlertOptions } from './alertTypes';
import { showDialog } from './browser/systemUi/dialog';

export const openSystemDialog = (
  title: string,
  message: string | undefined,
  buttons: AlertButton[],
  options: AlertOptions,
): (() => void) => showDialog({ title, message, buttons, ...options });
