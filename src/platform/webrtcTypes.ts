/**
 * Gives the shapes that the app's calls use of WebRTC, so that the native module and the browser's
 * own classes stand behind the same types. Both loaders reach `WebRtc` through a cast, so the
 * compiler doesn't check that either stack really fits. A `PeerConnection` made from it takes
 * tracks, trades descriptions and candidates, and reports back through the events in `PeerEvents`.
 */
export interface IceServer {
  urls: string | string[];
  username?: string;
  credential?: string;
}

export interface SessionDescription {
  type: 'offer' | 'answer' | 'pranswer' | 'rollback';
  sdp: string;
}

export interface IceCandidate {
  candidate?: string;
  sdpMid?: string | null;
  sdpMLineIndex?: number | null;
}

export interface MediaTrack {
  kind: string;
  enabled: boolean;
  stop(): void;
}

export interface MediaStream {
  getTracks(): MediaTrack[];
  getAudioTracks(): MediaTrack[];
}

interface PeerEvents {
  track: { streams: readonly MediaStream[] };
  /**
   * Null marks the end of gathering, so a handler has to test `candidate` before it calls
   * `toJSON`.
   */
  icecandidate: { candidate: (IceCandidate & { toJSON(): IceCandidate }) | null };
  connectionstatechange: unknown;
  iceconnectionstatechange: unknown;
}

/** A connection to another phone. What it hears is played by itself until it closes. */
export interface PeerConnection {
  readonly connectionState: string;
  readonly iceConnectionState: string;
  readonly signalingState: string;
  readonly localDescription: SessionDescription | null;
  readonly remoteDescription: SessionDescription | null;
  addTrack(track: MediaTrack, stream: MediaStream): unknown;
  createOffer(options?: { iceRestart?: boolean }): Promise<SessionDescription>;
  createAnswer(): Promise<SessionDescription>;
  setLocalDescription(description: SessionDescription): Promise<void>;
  setRemoteDescription(description: SessionDescription): Promise<void>;
  addIceCandidate(candidate: IceCandidate): Promise<void>;
  close(): void;
  /**
   * The name picks the event's type from `PeerEvents`: a handler for "track" gets `streams`.
   */
  addEventListener<Name extends keyof PeerEvents>(
    name: Name,
    handler: (event: PeerEvents[Name]) => void,
  ): void;
  /**
   * Takes the very function that was added; an equal one written anew removes nothing.
   */
  removeEventListener<Name extends keyof PeerEvents>(
    name: Name,
    handler: (event: PeerEvents[Name]) => void,
  ): void;
}

export interface WebRtc {
  RTCPeerConnection: new (configuration: { iceServers: IceServer[] }) => PeerConnection;
  mediaDevices: {
    /** Rejects with "NotAllowedError" where the app may not use the microphone. */
    getUserMedia(kinds: { audio: boolean; video: boolean }): Promise<MediaStream>;
  };
}
