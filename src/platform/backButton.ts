import { BackHandler } from 'react-native';

/** The newest handler hears the system's back button first; true keeps the press from the others. */
export function onSystemBack(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
