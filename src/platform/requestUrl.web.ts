import { GATEWAY_BASE } from '../gateway/config';
import { deviceState } from './browser/device';

const GATEWAY_ORIGIN = new URL(GATEWAY_BASE).origin;

/** In the browser the page's own server stands in for the gateway. */
export const standinUrl = (url: string): string =>
  url === GATEWAY_ORIGIN || url.startsWith(`${GATEWAY_ORIGIN}/`)
    ? window.location.origin + url.slice(GATEWAY_ORIGIN.length)
    : url;

/** Nothing leaves a simulated phone without a connection. */
export function requestUrl(url: string): string {
  if (!deviceState().online) throw new Error('Network request failed');
  return standinUrl(url);
}
