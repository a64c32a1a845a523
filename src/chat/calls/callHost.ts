/*
 * Declares types alone: the shape of a ringing call and the contract between calls and their host.
 * The record that the poll hands to `onIncoming` has the type that `setIncomingCall` takes, so it
 * can pass straight on.
 */
import type { ComponentType, ReactNode } from 'react';

export type CallState = 'idle' | 'incoming' | 'outgoing' | 'active' | 'away';

export interface IncomingCallRecord {
  _id?: string;
  callId?: string;
  /**
   * Either a bare id or a record of the caller; check which before reading a name.
   */
  fromUserId?: string | { _id?: string; name?: string; phone?: string; email?: string };
  toUserId?: string | null;
  mediaType?: string;
}

/** What the signed-in host needs of calls. */
export interface CallFeature {
  CallProvider: ComponentType<{ children: ReactNode }>;
  CallBanner: ComponentType;
  useCall(): {
    callState: CallState;
    currentCall?: IncomingCallRecord | null;
    setIncomingCall(call: IncomingCallRecord): void;
  };
  startIncomingCallPoll(options: {
    onIncoming(call: IncomingCallRecord): void;
    isActive(): boolean;
  }): void;
  stopIncomingCallPoll(): void;
  /** Lets a call that was not announced be reported again. */
  resetIncomingCallPoll(): void;
  startCallRing(): void;
  showIncomingCallNotification(callId: string, fromName: string): Promise<unknown>;
  requestIncomingCallNotificationPermission(): Promise<boolean>;
}
