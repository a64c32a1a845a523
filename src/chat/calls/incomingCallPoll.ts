import { listOf } from '../../core/listOf';
import { unawaited } from '../../core/unawaited';
import { api } from '../../gateway/api';
import type { IncomingCallRecord } from '../../gateway/endpoints/calls';
import { onAppReturn } from '../../platform/appState';
import { callIdOf } from './incomingCall';

interface PollOptions {
  onIncoming: (call: IncomingCallRecord) => void;
  /** Asked before each look. */
  isActive: () => boolean;
}

export const INCOMING_POLL_MS = 12_000;

let announcedId = '';
let stop = () => {};
let lookNow = async () => {};

/** Looks for a ringing call now, again and again, and whenever the user comes back to the app. */
export function startIncomingCallPoll({ onIncoming, isActive }: PollOptions): void {
  stop();
  lookNow = async () => {
    if (!isActive()) return;
    const [call] = listOf((await api.callIncoming()).data);
    const id = call && callIdOf(call);
    if (!id || id === announcedId) return;
    announcedId = id;
    onIncoming(call);
  };
  const look = () => unawaited(lookNow);
  const timer = setInterval(look, INCOMING_POLL_MS);
  const stopListening = onAppReturn(look);
  stop = () => {
    clearInterval(timer);
    stopListening();
  };
  look();
}

/** For a moment that can't wait for the next look. */
export const lookForIncomingCall = (): Promise<void> => lookNow().catch(() => {});

export const stopIncomingCallPoll = (): void => stop();

/** Lets the last call be announced once more when it still rings. */
export function resetIncomingCallPoll(): void {
  announcedId = '';
}
