import type { CallAudioModule } from '../../nativeModuleTypes';
import { keepValue } from './nativeLog';

/** The browser has one way for all sound: the phone's routes are only remembered. */
export const callAudio: CallAudioModule = {
  startCallAudio: async () => keepValue('callAudio', true),
  stopCallAudio: async () => keepValue('callAudio', false),
  setSpeakerphoneOn: async (on) => keepValue('speakerphone', on),
  setMicrophoneMute: async (muted) => keepValue('microphoneMuted', muted),
};
