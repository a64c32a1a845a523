import { InteractionManager } from 'react-native';

/** Runs a function once running animations have ended, where the platform can tell. */
export const afterInteractions: ((task: () => void) => void) | undefined =
  InteractionManager?.runAfterInteractions &&
  ((task) => void InteractionManager.runAfterInteractions(task));
