/** The clips in `assets/sounds/tableSoccer`, by the names of their files. */
export type SoundClip = 'whistle';
