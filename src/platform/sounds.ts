import { TurboModuleRegistry } from 'react-native';
import Sound from 'react-native-sound';
import type { SoundClip } from './soundTypes';

const clips = new Map<SoundClip, Promise<Sound>>();

/** The shell carries the clips, so that a quick update of the scripts finds them as well. */
function load(clip: SoundClip): Promise<Sound> {
  const known = clips.get(clip);
  if (known) return known;
  const loading = new Promise<Sound>((resolve, reject) => {
    // Without its native side the library ends the app as soon as it is loaded.
    if (!TurboModuleRegistry.get('RNSound')) throw new Error('This phone has no sound player');
    const sound: Sound = new Sound(`${clip}.wav`, undefined, (error: unknown) =>
      error ? reject(error) : resolve(sound),
    );
  });
  clips.set(clip, loading);
  return loading;
}

/** Plays the clip from its start; a phone that can't stays silent. */
export function playSound(clip: SoundClip): void {
  load(clip).then(
    (sound) => sound.setCurrentTime(0).play(),
    () => {},
  );
}

export function stopSound(clip: SoundClip): void {
  load(clip).then(
    (sound) => sound.stop(),
    () => {},
  );
}
