import { ToastAndroid } from 'react-native';

/** A short line of the system's own, which outlives the screen it came from. */
export function showSystemToast(text: string): void {
  ToastAndroid.show(text, ToastAndroid.SHORT);
}
