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
