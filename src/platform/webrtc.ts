import type { WebRtc } from './webrtcTypes';

export type * from './webrtcTypes';

let loading: Promise<WebRtc> | undefined;

/** The calls' media stack; big, so it loads with the first call. */
export function loadWebRtc(): Promise<WebRtc> {
  loading ??= (async () => require('react-native-webrtc') as unknown as WebRtc)();
  return loading;
}
