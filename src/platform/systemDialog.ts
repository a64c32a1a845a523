import { Alert } from 'react-native';
import type { AlertButton, AlertOptions } from './alertTypes';

/** Answers with what takes the dialog away; here only the user can. */
export function openSystemDialog(
  title: string,
  message: string | undefined,
  buttons: AlertButton[],
  options: AlertOptions,
): () => void {
  Alert.alert(title, message, buttons, options);
  return () => {};
}
