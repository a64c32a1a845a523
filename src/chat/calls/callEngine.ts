import { failureText } from '../../core/failureText';
import { i18n } from '../../core/i18n';
import { idOf, isSameId } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { retryTransient } from '../../core/retry';
import { toastError } from '../../core/toast';
import { unawaited } from '../../core/unawaited';
import { api } from '../../gateway/api';
import { currentSession } from '../../gateway/currentSession';
import type { CallSignal, IncomingCallRecord } from '../../gateway/endpoints/calls';
import { answered, failureKindOf, fullAnswer } from '../../gateway/failures';
import { loadWebRtc, type MediaStream } from '../../platform/webrtc';
import { WordlessFailure } from '../../platform/wordlessFailure';
import { setMicrophoneMute, setSpeakerphoneOn, startCallAudio, stopCallAudio } from './callAudio';
import { IDLE, SILENT, type CallState, type CallView, type CurrentCall } from './callView';
import { callerName, callIdOf } from './incomingCall';
import { DEFAULT_ICE_SERVERS, readIceServers } from './iceServers';
import {
  captureMicrophone,
  muteMicrophone,
  openPeerLink,
  releaseMicrophone,
  type PeerLink,
} from './peerLink';
import { showOngoingCall } from './ongoingCall';
import { openMailbox, type Mailbox } from './signalMailbox';

/** What a call in progress holds of the phone. */
interface Media {
  microphone: MediaStream;
  link?: PeerLink;
  mailbox?: Mailbox;
  watch?: ReturnType<typeof setInterval>;
}

const SIGNAL_POLL_MS = 800;
const SOUND_CHECK_MS = 8000;
/** After so many checks in silence, nobody is on the line any more. */
const MOST_SILENT_CHECKS = 6;
/** For a lift ride: who isn't told sees a lost phone, and soon gives the call up. */
const LEAVE_TRIES = 12;
const FROM_THE_START = new Date(0).toISOString();
/** Given words, the same in both languages. */
const CALL_CLOSED = 'مکالمه بسته است؛ منتظر پایان از طرف مقابل';
const REJOIN_FAILED = 'بازگشت به تماس ناموفق بود';

/** The phone's one call between two. */
export function createCallEngine() {
  let view: CallView = { ...IDLE, inviting: false, error: null };
  const listeners = new Set<() => void>();
  let iceServers = DEFAULT_ICE_SERVERS;
  const session = currentSession();
  let media: Media | undefined;
  /** Moves on whenever a call begins, is left or ends: what still waits for the former one stops. */
  let turn = 0;
  /** When the newest signal was sent that this call's former connections have dealt with. */
  let heardUntil = 0;
  let leaving: Promise<unknown> = Promise.resolve();
  /** Two presses in one frame see the same state. */
  let accepted: CurrentCall | undefined;

  function update(change: Partial<CallView>) {
    view = { ...view, ...change };
    listeners.forEach((listener) => listener());
    const { callState, currentCall } = view;
    // One's own call goes on from its first ring: people may lock the phone while they wait.
    const rests = callState === 'away' || (callState === 'incoming' && currentCall !== accepted);
    showOngoingCall(
      'call',
      currentCall && (media || !rests) ? currentCall.remoteName || i18n.t('call.user') : undefined,
    );
  }

  function cleanup() {
    turn += 1;
    if (media) {
      heardUntil = media.mailbox?.heardUntil() ?? heardUntil;
      clearInterval(media.watch);
      media.mailbox?.close();
      media.link?.close();
      releaseMicrophone(media.microphone);
      media = undefined;
      stopCallAudio();
    }
    if (view.muted) setMicrophoneMute(false);
    if (view.speakerOn) setSpeakerphoneOn(false);
    update(SILENT);
  }

  function finish() {
    cleanup();
    update(IDLE);
  }

  function begin(callState: CallState, currentCall: CurrentCall) {
    cleanup();
    heardUntil = 0;
    update({ callState, currentCall, endPending: false });
  }

  /** Undefined when the call was over before the microphone opened. */
  async function connect({ callId, isCaller }: CurrentCall): Promise<PeerLink | undefined> {
    const mine = turn;
    const webRtc = await loadWebRtc();
    const microphone = await captureMicrophone(webRtc);
    if (mine !== turn) {
      releaseMicrophone(microphone);
      return undefined;
    }
    const opened: Media = { microphone };
    media = opened;
    // The user may have muted a call that was still being set up.
    if (view.muted) muteMicrophone(microphone, true);
    startCallAudio();
    const link = openPeerLink(webRtc, {
      iceServers,
      microphone,
      send: (signalType, payload) => api.callSignal(callId, signalType, payload),
      yields: !isCaller,
      onConnected: (connected) => media === opened && update({ connected }),
    });
    opened.link = link;
    opened.watch = watchSound(link, isCaller);
    opened.mailbox = openMailbox({
      read: (after = FROM_THE_START) => api.callSignals(callId, after),
      apply: (signal: CallSignal) => applySignal(signal, link),
      everyMs: SIGNAL_POLL_MS,
      // A new connection reads the call from its start, with the signals of the one before.
      heardUntil,
    });
    return link;
  }

  /** Brings the sound back after a change of network, and ends a call that stays silent. */
  function watchSound(link: PeerLink, isCaller: boolean) {
    let silentChecks = 0;
    return setInterval(() => {
      silentChecks = view.connected || view.peerAway ? 0 : silentChecks + 1;
      if (silentChecks > MOST_SILENT_CHECKS) {
        toastError(i18n.t('call.lost'));
        unawaited(endCall);
      } else if (silentChecks) {
        unawaited(forgetEndedCall);
        if (isCaller) unawaited(link.reconnect);
      }
    }, SOUND_CHECK_MS);
  }

  async function applySignal({ signalType, payload }: CallSignal, link: PeerLink) {
    if (signalType === 'hangup') finish();
    else if (signalType === 'peer_left') update({ peerAway: true });
    else if (signalType === 'peer_rejoined') update({ peerAway: false });
    else if (signalType === 'end_requested') update({ endPending: true });
    else {
      await link
        .apply(signalType, payload)
        .catch((failure) => console.warn('[Call] applySignal error', signalType, failure));
    }
  }

  /** Nobody is left talking to a phone that can't take part. */
  function breakOff(failure: unknown, fallback: string) {
    unawaited(endCall);
    update({ error: failureText(failure, fallback) });
  }

  async function hangUp(callId: string) {
    if (!session.stillMine()) return;
    await sayGoodbye(callId).catch(() => {});
    if (!session.stillMine()) return;
    await retryTransient(() => api.callEnd(callId)).catch(() => {});
  }

  /** Lets go of the call at once; a slow network must not keep the microphone open. */
  async function endCall() {
    const call = view.currentCall;
    finish();
    update({ error: null });
    if (call) await hangUp(call.callId);
  }

  /** For an app that closes over its call. One that rings stays for when the app is open again. */
  function abandon() {
    const { callState, currentCall } = view;
    finish();
    if (!currentCall || callState === 'incoming') return;
    // At once and side by side: a sign-out leaves no time for a second request.
    unawaited(() => sayGoodbye(currentCall.callId));
    unawaited(() => api.callEnd(currentCall.callId));
  }

  /** Gives the id of the call that rings now. */
  async function startCall(
    { userId, name }: { userId: string; name: string },
    conversationId?: string,
  ): Promise<string> {
    update({ error: null, inviting: true });
    const mine = turn;
    try {
      // Where only the answer was lost, the other phone rings already: the new ring takes its place.
      const answer = await retryTransient(
        () => fullAnswer(api.callInvite(userId, { mediaType: 'audio', conversationId })),
        { attempts: 2 },
      );
      const callId = callIdOf(answer.data ?? answer);
      if (!callId) throw new WordlessFailure();
      if (mine !== turn) {
        // Another call has begun meanwhile, or the app was locked.
        unawaited(() => hangUp(callId));
        throw new Error('The call is over');
      }
      begin('outgoing', { callId, remoteUserId: userId, remoteName: name, isCaller: true });
      return callId;
    } catch (failure) {
      if (mine === turn) update({ error: failureText(failure, i18n.t('call.failed')) });
      throw failure;
    } finally {
      update({ inviting: false });
    }
  }

  function setIncomingCall(record: IncomingCallRecord | null) {
    if (record) {
      const remoteUserId = idOf(record.fromUserId);
      const remoteName = typeof record.fromUserId === 'string' ? remoteUserId : callerName(record);
      begin('incoming', { callId: callIdOf(record), remoteUserId, remoteName, isCaller: false });
    } else if (view.callState === 'incoming') finish();
  }

  async function acceptCall() {
    const call = view.currentCall;
    if (!call || call === accepted) return;
    accepted = call;
    update({ error: null });
    const mine = turn;
    try {
      await accept(call.callId);
      if (mine !== turn) return void hangUp(call.callId);
      update({ callState: 'active' });
      await connect(call);
    } catch (failure) {
      if (view.currentCall !== call) return;
      if (view.callState === 'active') breakOff(failure, i18n.t('common.error'));
      else update({ error: failureText(failure, i18n.t('common.error')) });
      throw failure;
    }
  }

  /** Two who have rung each other at the same moment talk in the call with the smaller id. */
  async function answerEachOther() {
    const call = view.currentCall;
    if (!call) return;
    const { data } = await api.callIncoming();
    const theirs = listOf(data).find(
      (record) => isSameId(record.fromUserId, call.remoteUserId) && callIdOf(record) < call.callId,
    );
    if (!theirs || view.currentCall !== call || view.callState !== 'outgoing') return;
    unawaited(() => hangUp(call.callId));
    setIncomingCall(theirs);
    await acceptCall().catch(() => setIncomingCall(null));
  }

  async function rejectCall() {
    const call = view.currentCall;
    if (!call) return;
    update({ error: null });
    // Not before the gateway knows: it would be found ringing again.
    const failure = await api.callReject(call.callId).then(
      () => null,
      async (error: unknown) =>
        (await isOver(call.callId)) ? null : failureText(error, i18n.t('common.error')),
    );
    if (view.currentCall !== call) return;
    finish();
    update({ error: failure });
  }

  /** Begins to talk after the other one has answered. */
  async function establishCallerPeer() {
    const call = view.currentCall;
    if (!call) return;
    try {
      const link = await connect(call);
      await link?.offer();
      if (link && view.currentCall === call) update({ callState: 'active' });
    } catch (failure) {
      if (view.currentCall === call) breakOff(failure, i18n.t('call.failed'));
      throw failure;
    }
  }

  /** Goes out of the call without ending it; `rejoinCall` comes back. */
  function leaveCall() {
    const call = view.currentCall;
    if (!call) return;
    sayAway(call);
    update({ callState: 'away', error: null });
  }

  /** Lets the other one wait instead of looking for a lost phone; until the user comes back. */
  function sayAway({ callId }: CurrentCall) {
    cleanup();
    const mine = turn;
    leaving = retryTransient(async () => mine === turn && api.callLeave(callId), {
      attempts: LEAVE_TRIES,
    }).catch(() => {});
  }

  async function rejoinCall() {
    const call = view.currentCall;
    if (!call) return;
    update({ error: null });
    turn += 1;
    try {
      await leaving;
      if (view.currentCall !== call) return;
      const { data } = await answered(api.callRejoin(call.callId));
      if (view.currentCall !== call) return;
      if (data?.status === 'ended') {
        finish();
        update({ error: CALL_CLOSED });
        return;
      }
      const link = await connect(call);
      await link?.offer();
      if (link && view.currentCall === call) update({ callState: 'active' });
    } catch (failure) {
      if (view.currentCall !== call) return;
      sayAway(call);
      update({ error: failureText(failure, REJOIN_FAILED) });
      throw failure;
    }
  }

  /** True when the call is over now; otherwise it goes on until the other one agrees. */
  async function requestEndCall(): Promise<boolean> {
    const call = view.currentCall;
    if (!call) return false;
    try {
      // Asked once more, the gateway still knows who has agreed.
      const { data } = await retryTransient(() => fullAnswer(api.callRequestEnd(call.callId)), {
        attempts: 3,
      });
      if (!data?.ended) {
        // A phone that has switched off can't agree; one that left the call for a while still may.
        const isAlone = view.currentCall === call && !view.peerAway && media?.link?.isLost();
        if (isAlone) unawaited(endCall);
        return Boolean(isAlone);
      }
      if (view.currentCall === call) finish();
      unawaited(() => sayGoodbye(call.callId));
      return true;
    } catch (failure) {
      if (view.currentCall === call)
        update({ error: failureText(failure, i18n.t('common.error')) });
      throw failure;
    }
  }

  /** Nobody tells a phone that has left a call of its end, and until then no other call rings. */
  async function forgetEndedCall() {
    const call = view.currentCall;
    if (!call) return;
    const { data } = await api.callStatus(call.callId);
    if (data?.status === 'ended' && view.currentCall === call) finish();
  }

  return {
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    getView: () => view,
    /** Until the returned function is called or the user signs out, which end the call. */
    open() {
      unawaited(async () => {
        iceServers = await readIceServers();
      });
      const stopListening = session.onEnd(abandon);
      return () => {
        stopListening();
        abandon();
      };
    },
    startCall,
    setIncomingCall,
    acceptCall,
    answerEachOther,
    rejectCall,
    establishCallerPeer,
    endCall,
    leaveCall,
    rejoinCall,
    forgetEndedCall,
    requestEndCall,
    setError: (error: string | null) => update({ error }),
    /** The user talks on although the other one asked to end the call. */
    keepTalking: () => update({ endPending: false }),
    setMuted(muted: boolean) {
      muteMicrophone(media?.microphone, muted);
      setMicrophoneMute(muted);
      update({ muted });
    },
    setSpeaker(speakerOn: boolean) {
      setSpeakerphoneOn(speakerOn);
      update({ speakerOn });
    },
  };
}

/** Closes the other one's microphone too. */
const sayGoodbye = (callId: string) => retryTransient(() => api.callSignal(callId, 'hangup', {}));

/** For a decline whose answer was lost. */
async function isOver(callId: string): Promise<boolean> {
  const { data } = await api.callStatus(callId).catch(() => ({ data: undefined }));
  return data?.status === 'rejected' || data?.status === 'ended';
}

/** Also knows of an acceptance that has arrived while only its answer was lost. */
async function accept(callId: string) {
  let mayHaveArrived = false;
  await retryTransient(async () => {
    try {
      await answered(api.callAccept(callId));
    } catch (failure) {
      if (failureKindOf(failure) === 'refused' && !mayHaveArrived) throw failure;
      mayHaveArrived = true;
      const { data } = await api.callStatus(callId);
      if (data?.status !== 'accepted') throw failure;
    }
  });
}
