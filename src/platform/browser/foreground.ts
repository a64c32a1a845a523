import { deviceState, updateDevice } from './device';

/** What lies over the app, like a settings page: while anything does, the app is in the background. */
const covers = new Set<() => void>();
let pageHidden = false;

function settle(): void {
  const appState = covers.size > 0 || pageHidden ? 'background' : 'active';
  if (deviceState().appState !== appState) updateDevice({ appState });
}

/** Takes what removes the cover again; answers with what uncovers the app. */
export function coverApp(remove: () => void): () => void {
  covers.add(remove);
  settle();
  return () => {
    if (!covers.delete(remove)) return;
    remove();
    settle();
  };
}

export function bringAppToFront(): void {
  pageHidden = false;
  const removals = [...covers];
  covers.clear();
  for (const remove of removals) remove();
  settle();
}

export function followPageVisibility(): void {
  document.addEventListener('visibilitychange', () => {
    pageHidden = document.visibilityState === 'hidden';
    settle();
  });
}
