// WebRTC: a connection to another phone that always comes about, and a microphone to watch.

const MICROPHONE = 'android.permission.RECORD_AUDIO';

/** @param {import('./phone.mjs').PhoneState} phone */
export function callModules(phone) {
  const { emit, later } = phone;
  let count = 0;
  const nextId = (kind) => `${kind}-${(count += 1)}`;

  function transceiver(connection) {
    const rtpParameters = { codecs: [], headerExtensions: [], rtcp: {} };
    const track = { id: nextId('track'), kind: 'audio', enabled: true, remote: true };
    return {
      id: nextId('transceiver'),
      peerConnectionId: connection,
      isStopped: false,
      direction: 'sendrecv',
      sender: {
        id: nextId('sender'),
        peerConnectionId: connection,
        rtpParameters: { ...rtpParameters, transactionId: '', encodings: [] },
      },
      receiver: {
        id: nextId('receiver'),
        peerConnectionId: connection,
        rtpParameters,
        track: { ...track, readyState: 'live', peerConnectionId: connection, settings: {} },
      },
    };
  }

  /** Both descriptions are known when an answer passes by, on either side. */
  const describe =
    (side) =>
    (connection, { type, sdp }) => {
      const signalingState = type === 'offer' ? `have-${side}-offer` : 'stable';
      emit('peerConnectionSignalingStateChanged', { pcId: connection, signalingState });
      if (type === 'answer') {
        const connected = { pcId: connection, connectionState: 'connected' };
        later(() => emit('peerConnectionStateChanged', connected));
      }
      return { sdpInfo: { type, sdp }, transceiversInfo: [] };
    };
  const written = (type) => () => ({
    sdpInfo: { type, sdp: 'v=0' },
    newTransceivers: [],
    transceiversInfo: [],
  });

  return {
    WebRTCModule: {
      peerConnectionInit: () => true,
      peerConnectionAddTrack(connection) {
        const made = transceiver(connection);
        return { transceiverOrder: 0, transceiver: made, sender: made.sender };
      },
      peerConnectionCreateOffer: written('offer'),
      peerConnectionCreateAnswer: written('answer'),
      peerConnectionSetLocalDescription: describe('local'),
      peerConnectionSetRemoteDescription: describe('remote'),
      peerConnectionAddICECandidate: () => ({}),
      peerConnectionClose: (connection) =>
        later(() =>
          emit('peerConnectionSignalingStateChanged', {
            pcId: connection,
            signalingState: 'closed',
          }),
        ),
      getUserMedia({ audio }, done, fail) {
        if (!audio) return fail('DOMException', 'AbortError');
        if (!phone.permissions.has(MICROPHONE)) {
          return fail('SecurityError', 'The microphone was never permitted');
        }
        const id = nextId('microphone');
        phone.microphones.add(id);
        const track = { id, kind: 'audio', enabled: true, remote: false, readyState: 'live' };
        done(nextId('stream'), [{ ...track, peerConnectionId: -1, constraints: {}, settings: {} }]);
      },
      mediaStreamTrackRelease: (id) => void phone.microphones.delete(id),
      mediaStreamTrackSetEnabled(_connection, id, enabled) {
        if (!enabled) phone.microphones.delete(id);
        else if (id.startsWith('microphone')) phone.microphones.add(id);
      },
    },
  };
}
