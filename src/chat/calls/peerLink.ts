import { i18n } from '../../core/i18n';
import { retryTransient } from '../../core/retry';
import { unawaited } from '../../core/unawaited';
import { createTaskQueue } from '../../gateway/taskQueue';
import type {
  IceCandidate,
  IceServer,
  MediaStream,
  PeerConnection,
  SessionDescription,
  WebRtc,
} from '../../platform/webrtc';

/** For as long as a lift ride. */
const SEND_TRIES = 12;
/** Enough for quick returns; two phones of one person would answer each new offer for ever. */
const MOST_NEW_OFFERS = 4;

const REFUSED = ['NotAllowedError', 'SecurityError'];

export async function captureMicrophone({ mediaDevices }: WebRtc): Promise<MediaStream> {
  try {
    return await mediaDevices.getUserMedia({ audio: true, video: false });
  } catch (error) {
    if (!REFUSED.includes((error as Error).name)) throw error;
    throw new Error(i18n.t('call.microphoneNeeded'));
  }
}

export const muteMicrophone = (microphone: MediaStream | undefined, muted: boolean): void =>
  microphone?.getAudioTracks().forEach((track) => (track.enabled = !muted));

export const releaseMicrophone = (microphone: MediaStream): void =>
  microphone.getTracks().forEach((track) => track.stop());

interface PeerLinkOptions {
  iceServers: readonly IceServer[];
  microphone: MediaStream;
  /** Takes a signal to the other phone; done again when the network fails. */
  send: (signalType: 'offer' | 'answer' | 'ice', payload: object) => Promise<unknown>;
  /** Whether this side gives its own offer up when both have made one. */
  yields: boolean;
  /** Hears of every change; a connection that was lost may come back. */
  onConnected?: (connected: boolean) => void;
}

export interface PeerLink {
  /** Begins the connection, unless the other phone has been quicker. */
  offer(): Promise<void>;
  /** Says an unanswered offer again, or looks for a new way to a phone that is lost. */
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
  let isOpen = true;
  // One that is lost would leave both in silence; one that arrives twice does no harm, unless its
  // connection was closed in between.
  const sendSurely: typeof send = (signalType, payload) => {
    const from = connection;
    const sendOnce = async () => isOpen && connection === from && send(signalType, payload);
    return retryTransient(sendOnce, { attempts: SEND_TRIES });
  };
  /** Those since the last description: they may have overtaken the one which they belong to. */
  let early: IceCandidate[] = [];
  let hasHeardOffer = false;
  let newOffers = 0;
  let connection = connect();
  // An offer that arrives while one's own is being made would be taken for no crossing at all.
  const inTurn = createTaskQueue();

  function connect(): PeerConnection {
    const made = new RTCPeerConnection({ iceServers: [...iceServers] });
    microphone.getTracks().forEach((track) => made.addTrack(track, microphone));
    made.addEventListener('icecandidate', ({ candidate }) => {
      if (candidate?.candidate) unawaited(() => sendSurely('ice', candidate.toJSON()));
    });
    made.addEventListener('connectionstatechange', tellState);
    made.addEventListener('iceconnectionstatechange', tellState);
    return made;
  }
  const state = () => connection.connectionState || connection.iceConnectionState;
  const isLost = () => LOST.includes(state());
  function tellState() {
    if (CONNECTED.includes(state())) onConnected?.(true);
    else if (isLost()) onConnected?.(false);
  }

  const isUnanswered = () => connection.signalingState === 'have-local-offer';
  const makeOffer = async (iceRestart?: boolean) =>
    connection.setLocalDescription(await connection.createOffer({ iceRestart }));
  const tell = async (type: 'offer' | 'answer') => {
    const { sdp } = connection.localDescription ?? {};
    if (sdp) await sendSurely(type, { type, sdp });
  };

  const hear = async (description: SessionDescription) => {
    await connection.setRemoteDescription(description);
    const waiting = early;
    early = [];
    for (const candidate of waiting) await connection.addIceCandidate(candidate).catch(() => {});
  };

  const isFromNewConnection = (description: SessionDescription) => {
    const before = connection.remoteDescription;
    return before !== null && certificateOf(before) !== certificateOf(description);
  };
  const renew = () => {
    connection.close();
    connection = connect();
  };

  const hearOffer = async (offer: SessionDescription) => {
    // The other one gives way as soon as it knows of this side's offer, which it may have missed.
    if (isUnanswered() && !yields) return unawaited(() => tell('offer'));
    // A connection that has taken its offer back finds no way to the other phone any more, and one
    // whose other end was closed may stay silent with the next.
    if (isUnanswered() || isFromNewConnection(offer)) renew();
    hasHeardOffer = true;
    await hear(offer);
    await connection.setLocalDescription(await connection.createAnswer());
    // What comes after the offer, such as the end of the call, doesn't wait for a slow network.
    unawaited(() => tell('answer'));
  };

  const hearAnswer = async (answer: SessionDescription) => {
    if (isUnanswered()) return hear(answer);
    if (!isFromNewConnection(answer) || newOffers === MOST_NEW_OFFERS) return;
    newOffers += 1;
    // The one heard before answered an earlier offer, from before the user left and came back.
    renew();
    await makeOffer();
    unawaited(() => tell('offer'));
  };

  return {
    async offer() {
      await inTurn(async () => {
        if (!hasHeardOffer) await makeOffer();
      });
      if (isUnanswered()) await tell('offer');
    },
    async reconnect() {
      await inTurn(async () => {
        // The answer to an offer before would be taken for the answer to a new one.
        if (isLost() && !isUnanswered()) await makeOffer(true);
      });
      if (isUnanswered()) await tell('offer');
    },
    apply: (signalType, payload) =>
      inTurn(async () => {
        if (!isOpen) return;
        if (signalType === 'offer') {
          await hearOffer(unwrapped<SessionDescription>(payload, 'sdp'));
        } else if (signalType === 'answer') {
          await hearAnswer(unwrapped<SessionDescription>(payload, 'sdp'));
        } else if (signalType === 'ice') {
          const candidate = unwrapped<IceCandidate>(payload, 'candidate');
          if (!candidate.candidate) return;
          early.push(candidate);
          if (connection.remoteDescription) await connection.addIceCandidate(candidate);
        }
      }),
    isLost,
    close() {
      isOpen = false;
      connection.close();
    },
  };
}

/** Every connection has a certificate of its own. */
const certificateOf = ({ sdp }: SessionDescription) => /a=fingerprint:(.+)/.exec(sdp)?.[1];

/** Some gateways hand on what a phone has sent inside of a field. */
function unwrapped<Kind extends object>(payload: unknown, field: keyof Kind & string): Kind {
  const inner = (payload as Record<string, unknown> | null | undefined)?.[field];
  return (inner && typeof inner === 'object' ? inner : (payload ?? {})) as Kind;
}
