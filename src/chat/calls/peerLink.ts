import { i18n } from '../../core/i18n';
import { retryTransient } from '../../core/retry';
import { unawaited } from '../../core/unawaited';
import type {
  IceCandidate,
  IceServer,
  MediaStream,
  SessionDescription,
  WebRtc,
} from '../../platform/webrtc';

const REFUSED = ['NotAllowedError', 'SecurityError'];

export async function captureMicrophone({ mediaDevices }: WebRtc): Promise<MediaStream> {
  try {
    return await mediaDevices.getUserMedia({ audio: true, video: false });
  } catch (error) {
    if (!REFUSED.includes((error as Error).name)) throw error;
    throw new Error(i18n.t('call.microphoneNeeded'));
  }
}

export const releaseMicrophone = (microphone: MediaStream): void =>
  microphone.getTracks().forEach((track) => track.stop());

interface PeerLinkOptions {
  iceServers: readonly IceServer[];
  microphone: MediaStream;
  /** Takes a signal to the other phone; done again when the network fails. */
  send: (signalType: 'offer' | 'answer' | 'ice', payload: object) => Promise<unknown>;
  /** Whether this side takes its own offer back when both have made one. */
  yields: boolean;
  /** Hears of every change; a connection that was lost may come back. */
  onConnected?: (connected: boolean) => void;
}

export interface PeerLink {
  /** Begins the connection, unless the other phone has been quicker. */
  offer(): Promise<void>;
  /** Looks for a new way to the other phone, after a change of network. */
  reconnect(): Promise<void>;
  /** Takes what the other phone has sent. */
  apply(signalType: string, payload: unknown): Promise<void>;
  /** The other phone can't be reached, at least for the moment. */
  isLost(): boolean;
  close(): void;
}

const CONNECTED = ['connected', 'completed'];
const LOST = ['disconnected', 'failed'];

/** Sound to and from one other phone. */
export function openPeerLink(
  { RTCPeerConnection }: WebRtc,
  { iceServers, microphone, send, yields, onConnected }: PeerLinkOptions,
): PeerLink {
  const connection = new RTCPeerConnection({ iceServers: [...iceServers] });
  // One that is lost would leave both in silence; one that arrives twice does no harm.
  const deliver: typeof send = (signalType, payload) =>
    retryTransient(() => send(signalType, payload));
  /** Those that have overtaken the description which they belong to. */
  let early: IceCandidate[] = [];
  let isAnswering = false;

  microphone.getTracks().forEach((track) => connection.addTrack(track, microphone));
  connection.addEventListener('icecandidate', ({ candidate }) => {
    if (candidate?.candidate) unawaited(() => deliver('ice', candidate.toJSON()));
  });
  const state = () => connection.connectionState || connection.iceConnectionState;
  const tellState = () => {
    if (CONNECTED.includes(state())) onConnected?.(true);
    else if (LOST.includes(state())) onConnected?.(false);
  };
  connection.addEventListener('connectionstatechange', tellState);
  connection.addEventListener('iceconnectionstatechange', tellState);

  const describe = async (type: 'offer' | 'answer', iceRestart?: boolean) => {
    const made = await (type === 'offer'
      ? connection.createOffer({ iceRestart })
      : connection.createAnswer());
    const description = { type, sdp: made.sdp };
    await connection.setLocalDescription(description);
    return () => deliver(type, description);
  };

  const hear = async (description: SessionDescription) => {
    await connection.setRemoteDescription(description);
    const waiting = early;
    early = [];
    for (const candidate of waiting) await connection.addIceCandidate(candidate).catch(() => {});
  };

  return {
    async offer() {
      if (isAnswering) return;
      const tell = await describe('offer').catch((failure: unknown) => {
        if (!isAnswering) throw failure;
      });
      await tell?.();
    },
    async reconnect() {
      const tell = await describe('offer', true);
      await tell();
    },
    async apply(signalType, payload) {
      if (signalType === 'offer') {
        if (connection.signalingState === 'have-local-offer') {
          if (!yields) return;
          await connection.setLocalDescription({ type: 'rollback', sdp: '' });
        }
        isAnswering = true;
        await hear(payload as SessionDescription);
        // What comes after the offer, such as the end of the call, doesn't wait for a slow network.
        unawaited(await describe('answer'));
      } else if (signalType === 'answer') {
        await hear(payload as SessionDescription);
      } else if (signalType === 'ice') {
        const candidate = payload as IceCandidate | null;
        if (!candidate?.candidate) return;
        if (connection.remoteDescription) await connection.addIceCandidate(candidate);
        else early.push(candidate);
      }
    },
    isLost: () => LOST.includes(state()),
    close: () => connection.close(),
  };
}
