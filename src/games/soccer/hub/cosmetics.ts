import type { TextKey } from '../../../core/i18n';

interface Cosmetic {
  id: string;
  label: TextKey;
  /** How the games service unlocks it: by so many wins, or by the daily challenge. */
  unlockWins?: number;
  unlockDaily?: true;
}

export const COSMETICS = {
  discs: [
    { id: 'disc_classic', label: 'tableSoccer.cosmetic.disc_classic', unlockWins: 0 },
    { id: 'disc_gold', label: 'tableSoccer.cosmetic.disc_gold', unlockDaily: true },
    { id: 'disc_fire', label: 'tableSoccer.cosmetic.disc_fire', unlockWins: 5 },
  ],
  fields: [
    { id: 'field_classic', label: 'tableSoccer.cosmetic.field_classic', unlockWins: 0 },
    { id: 'field_night', label: 'tableSoccer.cosmetic.field_night', unlockWins: 3 },
  ],
} as const satisfies Record<string, readonly Cosmetic[]>;
