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
  onConnected?: () => void;
}

export interface PeerLink {
  offer(): Promise<void>;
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

  microphone.getTracks().forEach((track) => connection.addTrack(track, microphone));
  connection.addEventListener('icecandidate', ({ candidate }) => {
    if (candidate?.candidate) unawaited(() => deliver('ice', candidate.toJSON()));
  });
  const state = () => connection.connectionState || connection.iceConnectionState;
  const tellState = () => {
    if (CONNECTED.includes(state())) onConnected?.();
  };
  connection.addEventListener('connectionstatechange', tellState);
  connection.addEventListener('iceconnectionstatechange', tellState);

  const describe = async (type: 'offer' | 'answer') => {
    const made = await (type === 'offer' ? connection.createOffer() : connection.createAnswer());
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
      const tell = await describe('offer');
      await tell();
    },
    async apply(signalType, payload) {
      if (signalType === 'offer') {
        if (connection.signalingState === 'have-local-offer') {
          if (!yields) return;
          await connection.setLocalDescription({ type: 'rollback', sdp: '' });
        }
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
