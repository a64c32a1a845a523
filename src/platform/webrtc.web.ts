import { deviceState } from './browser/device';
import type { WebRtc } from './webrtcTypes';

export type * from './webrtcTypes';

let loading: Promise<WebRtc> | undefined;

export function loadWebRtc(): Promise<WebRtc> {
  loading ??= (async () => createStack())();
  return loading;
}

function createStack(): WebRtc {
  /** A phone plays by itself what a connection hears; a page has to be told. */
  class PlayingConnection extends RTCPeerConnection {
    readonly #players = new Set<HTMLAudioElement>();

    constructor(configuration: RTCConfiguration) {
      super(configuration);
      this.addEventListener('track', ({ track }) => {
        const player = new Audio();
        player.srcObject = new MediaStream([track]);
        this.#players.add(player);
        player.play().catch(() => {});
      });
    }

    override close() {
      super.close();
      for (const player of this.#players) player.srcObject = null;
      this.#players.clear();
    }
  }
  return {
    RTCPeerConnection: PlayingConnection as unknown as WebRtc['RTCPeerConnection'],
    mediaDevices: { getUserMedia: openMicrophone },
  };
}

async function openMicrophone(): Promise<MediaStream> {
  if (deviceState().permissions.microphone !== 'granted')
    throw new DOMException('Velm may not use the microphone', 'NotAllowedError');
  if (!navigator.mediaDevices) return silence();
  try {
    return await navigator.mediaDevices.getUserMedia({ audio: true });
  } catch (error) {
    if ((error as Error).name === 'NotFoundError') return silence();
    throw error;
  }
}

/** What a computer without a microphone says. */
const silence = () => new AudioContext().createMediaStreamDestination().stream;
