import type { IceCandidate, SessionDescription } from '../../platform/webrtc';

/** The phone's media stack without media: it tells what was opened and said, and never connects. */
export function fakeWebRtc() {
  const microphones: { open: boolean }[] = [];
  const connections: FakeConnection[] = [];

  class FakeConnection {
    connectionState = 'new';
    iceConnectionState = 'new';
    signalingState = 'stable';
    localDescription: SessionDescription | null = null;
    remoteDescription: SessionDescription | null = null;
    readonly heard: string[] = [];

    constructor() {
      connections.push(this);
    }
    addTrack() {}
    addEventListener() {}
    createOffer = async () => ({ type: 'offer', sdp: `offer ${connections.indexOf(this)}` });
    createAnswer = async () => ({ type: 'answer', sdp: `to ${this.remoteDescription?.sdp}` });
    async setLocalDescription(description: SessionDescription) {
      this.localDescription = description;
      this.signalingState = description.type === 'offer' ? 'have-local-offer' : 'stable';
    }
    async setRemoteDescription(description: SessionDescription) {
      this.remoteDescription = description;
      this.signalingState = description.type === 'offer' ? 'have-remote-offer' : 'stable';
      this.heard.push(description.sdp);
    }
    async addIceCandidate({ candidate }: IceCandidate) {
      if (!this.remoteDescription) throw new Error('The remote description was null');
      this.heard.push(candidate ?? '');
    }
    close() {
      this.connectionState = 'closed';
    }
  }

  const getUserMedia = jest.fn(async () => {
    const microphone = { open: true };
    microphones.push(microphone);
    const track = { kind: 'audio', enabled: true, stop: () => (microphone.open = false) };
    return { getTracks: () => [track], getAudioTracks: () => [track] };
  });
  return {
    stack: { RTCPeerConnection: FakeConnection, mediaDevices: { getUserMedia } },
    getUserMedia,
    connections,
    openMicrophones: () => microphones.filter(({ open }) => open).length,
  };
}
