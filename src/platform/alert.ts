import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  /** Whether a press beside the dialog or the back button closes it; true when absent. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** The system's own dialog, above everything the app draws. */
export function showAlert(
  title: string,
  message?: string,
  buttons?: AlertButton[],
  options: AlertOptions = {},
): void {
  Alert.alert(title, message, buttons, { cancelable: true, ...options });
}
