import { GATEWAY_BASE } from '../gateway/config';

const GATEWAY_ORIGIN = new URL(GATEWAY_BASE).origin;

/** In the browser the page's own server stands in for the gateway. */
export function requestUrl(url: string): string {
  return url === GATEWAY_ORIGIN || url.startsWith(`${GATEWAY_ORIGIN}/`)
    ? window.location.origin + url.slice(GATEWAY_ORIGIN.length)
    : url;
}
