export type CallState = 'idle' | 'incoming' | 'outgoing' | 'active' | 'away';

export interface CurrentCall {
  callId: string;
  remoteUserId: string;
  /** Empty when nothing is known of the other one. */
  remoteName: string;
  isCaller: boolean;
}

export interface CallView {
  callState: CallState;
  currentCall: CurrentCall | null;
  /** A call of the user's own is about to ring. */
  inviting: boolean;
  /** Why the last step failed, in words for the user. */
  error: string | null;
  connected: boolean;
  /** The other one has left for the moment. */
  peerAway: boolean;
  /** The other one asks to end the call, and waits for an answer. */
  endPending: boolean;
  muted: boolean;
  speakerOn: boolean;
}

/** What a call without sound shows. */
export const SILENT = {
  connected: false,
  peerAway: false,
  muted: false,
  speakerOn: false,
} satisfies Partial<CallView>;
export const IDLE = {
  ...SILENT,
  callState: 'idle',
  currentCall: null,
  endPending: false,
} satisfies Partial<CallView>;
