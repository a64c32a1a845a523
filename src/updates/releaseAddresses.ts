import { GATEWAY_BASE } from '../gateway/config';
import type { DownloadChannel } from './appInfo';

export const ATTENDANCE_BASE = `${GATEWAY_BASE.replace(/\/$/, '')}/attendance/api/v1`;

const DEVELOPER_HOSTS = ['localhost', '127.0.0.1', '0.0.0.0'];
const PRIVATE_NETWORKS = ['192.168.', '10.'];

/**
 * The address when code may be fetched from there: over a secured line, and not on a developer's
 * machine, whose address a release carries when it was published from there.
 */
function usableAddress(given: unknown): URL | null {
  try {
    const url = new URL(String(given ?? '').trim());
    const host = url.hostname.toLowerCase();
    const reachable =
      host !== '' &&
      !DEVELOPER_HOSTS.includes(host) &&
      !PRIVATE_NETWORKS.some((start) => host.startsWith(start));
    return url.protocol === 'https:' && reachable ? url : null;
  } catch {
    return null;
  }
}

export function bundleAddress(given: unknown): string {
  return usableAddress(given)?.href ?? `${ATTENDANCE_BASE}/public/app-ota/bundle`;
}

export function apkAddress(given: unknown, channel: DownloadChannel): string {
  return usableAddress(given)
    ? String(given).trim()
    : `${ATTENDANCE_BASE}/public/app-release/apk?channel=${channel}`;
}
