/*
 * Plays clips through one audio element per clip, made at first use and kept, so that a stop
 * reaches the same player that was started.
 */
import { recorded } from './browser/modules/nativeLog';
import type { SoundClip } from './soundTypes';

const clips = new Map<SoundClip, HTMLAudioElement>();

function load(clip: SoundClip): HTMLAudioElement {
  const player = clips.get(clip) ?? new Audio(`/sounds/${clip}.wav`);
  clips.set(clip, player);
  return player;
}

const sounds = recorded('Sound', {
  play(clip: SoundClip) {
    const player = load(clip);
    // Playing an element that already runs has no effect, so a repeated clip must be rewound to be
    // heard anew.
    player.currentTime = 0;
    // Browsers stay silent until the page was first touched.
    player.play().catch(() => {});
  },
  // Pausing is enough, since the next play rewinds.
  stop: (clip: SoundClip) => load(clip).pause(),
});

export const playSound = (clip: SoundClip): void => sounds.play(clip);
export const stopSound = (clip: SoundClip): void => sounds.stop(clip);
