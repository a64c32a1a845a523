import { i18n } from '../../core/i18n';
import { idOf } from '../../core/idOf';
import { listOf } from '../../core/listOf';
import { retryTransient } from '../../core/retry';
import { unawaited } from '../../core/unawaited';
import { api } from '../../gateway/api';
import type { GroupCallSignal } from '../../gateway/endpoints/messaging';
import { answered, isRefusal } from '../../gateway/failures';
import { loadWebRtc, type MediaStream } from '../../platform/webrtc';
import { readIceServers } from './iceServers';
import {
  captureMicrophone,
  muteMicrophone,
  openPeerLink,
  releaseMicrophone,
  type PeerLink,
} from './peerLink';
import { showOngoingCall } from './ongoingCall';
import { openMailbox, type Mailbox } from './signalMailbox';

/** Everybody talks to everybody else: more would be too much for a phone. */
export const MAX_GROUP_CALL_PARTICIPANTS = 6;

export type GroupCallStatus = 'connecting' | 'active' | 'error' | 'ended';

const SIGNAL_POLL_MS = 1000;

/** By person and call: what this phone had heard when it left one that may still go on. */
const heardBefore = new Map<string, number>();

/** A group that the user talks with. */
export interface GroupCall {
  /** Tells nobody. */
  leave(): void;
  setMuted(muted: boolean): void;
}

export function joinGroupCall(
  callId: string,
  ownId: string,
  /** Hears why as well, where it can't take part. */
  onStatus: (status: GroupCallStatus, failure?: unknown) => void,
): GroupCall {
  let isOver = false;
  let microphone: MediaStream | undefined;
  let isMuted = false;
  let mailbox: Mailbox | undefined;
  const links = new Map<string, PeerLink>();
  const visit = `${ownId} ${callId}`;
  const heardUntil = heardBefore.get(visit);

  function leave() {
    isOver = true;
    mailbox?.close();
    if (mailbox) heardBefore.set(visit, mailbox.heardUntil());
    links.forEach((link) => link.close());
    links.clear();
    if (!microphone) return;
    releaseMicrophone(microphone);
    microphone = undefined;
    showOngoingCall('groupCall', undefined);
  }

  async function readOthers() {
    const { data } = await retryTransient(() => api.messagingGetGroupCall(callId));
    return listOf(data?.memberIds)
      .map(String)
      .filter((id) => id !== ownId);
  }

  async function join() {
    const iceServers = await retryTransient(readIceServers);
    if (isOver) return;
    await retryTransient(async () => isOver || answered(api.messagingAcceptGroupCall(callId)));
    if (isOver) return;
    const webRtc = await loadWebRtc();
    const opened = await captureMicrophone(webRtc);
    if (isOver) return releaseMicrophone(opened);
    microphone = opened;
    muteMicrophone(microphone, isMuted);
    showOngoingCall('groupCall', i18n.t('chat.groupCall'));
    onStatus('active');

    let others = readOthers();
    const strangers = new Set<string>();
    /** Nobody but the group's members may hear the microphone; one may have joined it just now. */
    const isMember = async (id: string) => {
      const known = await others.catch((): string[] => []);
      if (known.includes(id)) return true;
      if (strangers.has(id)) return false;
      const now = await readOthers();
      others = Promise.resolve(now);
      if (!now.includes(id)) strangers.add(id);
      return now.includes(id);
    };

    const linkTo = (toUserId: string) => {
      const link: PeerLink =
        links.get(toUserId) ??
        openPeerLink(webRtc, {
          iceServers,
          microphone: opened,
          send: (signalType, payload) =>
            api.messagingPostGroupCallSignal(callId, { toUserId, signalType, payload }),
          yields: ownId > toUserId,
          onConnected: (connected) => {
            // Gone, or only on another network.
            if (!connected && ownId < toUserId && !isOver) unawaited(link.reconnect);
          },
        });
      links.set(toUserId, link);
      return link;
    };
    mailbox = openMailbox({
      read: (since) => api.messagingGroupCallSignals(callId, since),
      async apply({ fromUserId, signalType, payload }: GroupCallSignal) {
        if (signalType === 'hangup') {
          leave();
          onStatus('ended');
          return;
        }
        const sender = idOf(fromUserId);
        if ((await isMember(sender)) && !isOver) await linkTo(sender).apply(signalType, payload);
      },
      everyMs: SIGNAL_POLL_MS,
      heardUntil,
    });

    const offerTo = async (id: string) => {
      const link = linkTo(id);
      // Of each two, one offers and the other answers; nobody offers again to those who come back.
      if (ownId > id && heardUntil === undefined) return;
      try {
        await link.offer();
      } catch (failure) {
        // One who has been taken out of the group doesn't keep the others from talking.
        if (isOver || isRefusal(failure)) return;
        onStatus('error', failure);
        // Nobody else begins this connection.
        await retryTransient(link.reconnect);
        if (!isOver) onStatus('active');
      }
    };
    const ids = await others;
    if (!isOver) await Promise.all(ids.map(offerTo));
  }

  join().catch((failure: unknown) => {
    if (!isOver) onStatus('error', failure);
  });
  return {
    leave,
    setMuted(muted) {
      isMuted = muted;
      muteMicrophone(microphone, muted);
    },
  };
}
