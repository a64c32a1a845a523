import { unawaited } from '../../core/unawaited';
import { nativeModule } from '../../platform/nativeModules';

const audio = () => nativeModule('CallAudioModule');

/** The phone's own side of a call's sound; a shell without it leaves the sound as it is. */
export const startCallAudio = (): void => unawaited(() => audio()?.startCallAudio?.());
export const stopCallAudio = (): void => unawaited(() => audio()?.stopCallAudio?.());
export const setSpeakerphoneOn = (on: boolean): void =>
  unawaited(() => audio()?.setSpeakerphoneOn?.(on));
export const setMicrophoneMute = (muted: boolean): void =>
  unawaited(() => audio()?.setMicrophoneMute?.(muted));
