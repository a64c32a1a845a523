/** The clips in `assets/sounds/tableSoccer`, by the names of their files. */
export type SoundClip = 'tap' | 'kick' | 'whistle' | 'goal1' | 'goal2';
