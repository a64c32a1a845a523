/*
 * Chooses the servers that help two phones find a route to each other: the gateway's list if it
 * has entries, otherwise the default. A failed request rejects.
 */
import { api } from '../../gateway/api';
import { STUN_HOST } from '../../gateway/config';
import type { IceServer } from '../../platform/webrtc';

/** For as long as the gateway names no others. */
export const DEFAULT_ICE_SERVERS: readonly IceServer[] = [{ urls: `stun:${STUN_HOST}:3478` }];

export async function readIceServers(): Promise<readonly IceServer[]> {
  const { data } = await api.callIceServers();
  const named = data?.iceServers;
  return Array.isArray(named) && named.length > 0 ? named : DEFAULT_ICE_SERVERS;
}
