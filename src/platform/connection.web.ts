import { onDeviceChange } from './browser/device';

/** The simulated phone's connection ends under requests that the browser would still answer. */
export function onConnectionLost(handler: () => void): () => void {
  return onDeviceChange((now, before) => {
    if (before.online && !now.online) handler();
  });
}
