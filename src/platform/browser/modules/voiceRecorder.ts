/*
 * Records the microphone, one recording at a time, and returns the sound as base64. A start, a
 * stop and a cancel share one clean-up, which also raises a counter; a start compares it to notice
 * that it was overtaken while waiting.
 */
import { dataAddress } from '../../files';
import type { FarmVoiceRecorder } from '../../nativeModuleTypes';
import { deviceState } from '../device';

interface Recording {
  recorder: MediaRecorder;
  /** Comes when the recorder stops, whoever stops it. */
  sound: Promise<Blob>;
}

let recording: Recording | null = null;
let newest = 0;

const release = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

export const voiceRecorder: FarmVoiceRecorder = {
  async start() {
    discard();
    const turn = newest;
    if (deviceState().permissions.microphone !== 'granted')
      throw new Error('Velm may not use the microphone');
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    // If the start began at 1 and a cancel made it 2, this stream came too late and must be
    // released here, since nothing else holds it.
    if (turn !== newest) {
      release(stream);
      throw new Error('The recording was cancelled');
    }
    const recorder = new MediaRecorder(stream);
    const sound = new Promise<Blob>((resolve) => {
      // Started without a time slice, the recorder delivers its data in one piece when it stops.
      recorder.ondataavailable = ({ data }) => resolve(data);
    });
    recorder.start();
    recording = { recorder, sound };
  },
  async stop() {
    if (!recording) throw new Error('Nothing is being recorded');
    const { recorder, sound } = recording;
    // Stopping the recorder is what delivers the sound, so this comes before the wait.
    discard();
    // The base64 text follows the comma; a type of 'audio/webm;codecs=opus' becomes 'webm'.
    const address = await dataAddress(await sound);
    return {
      base64: address.slice(address.indexOf(',') + 1),
      format: recorder.mimeType.replace(/^audio\/|;.*$/g, ''),
    };
  },
  async cancel() {
    discard();
  },
};

function discard(): void {
  newest += 1;
  if (recording) {
    // A recorder whose tracks have ended is already inactive.
    if (recording.recorder.state !== 'inactive') recording.recorder.stop();
    release(recording.recorder.stream);
  }
  recording = null;
}
