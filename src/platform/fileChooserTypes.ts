import type { ReactNode } from 'react';
import type { PickedItem } from './photoTypes';

export interface FileChooserProps {
  /** On the button that opens the system's file chooser. */
  label: string;
  /** Stands in the button's place until it can be pressed. */
  opening: ReactNode;
  /** Stands there while the chosen files are read. */
  reading: ReactNode;
  /** Copies in the cache; none when the user chose nothing. */
  onChosen: (files: PickedItem[]) => void;
  onFailed: (reason: 'too_large' | 'read_failed') => void;
}

/** What a phone can hold in its memory as text, several times over. */
export const MOST_BYTES = 50 * 1024 ** 2;
