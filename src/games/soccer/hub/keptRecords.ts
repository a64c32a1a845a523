/*
 * Keeps the chosen looks and the last goal as JSON in the key-value store. Loading never fails: a
 * bad record reads as none. Saving passes the store's failure on to the caller.
 */
import { keyValueStore } from '../../../platform/keyValueStore';

/** The looks that the player chose; ids of `DISC_SKINS` and `FIELD_THEMES`. */
export interface TableSoccerCosmeticChoice {
  discId: string;
  fieldId: string;
}

/** The last goal of a match played on this phone, of either side. */
export interface TableSoccerLastGoal {
  team: 'home' | 'away';
  score: { home: number; away: number };
  at: number;
}

const COSMETICS_KEY = '@table_soccer_cosmetics';
const LAST_GOAL_KEY = '@table_soccer_last_goal';

export const CLASSIC_LOOKS: TableSoccerCosmeticChoice = {
  discId: 'disc_classic',
  fieldId: 'field_classic',
};

async function read<Kept extends object>(key: string): Promise<Kept | null> {
  try {
    const kept: unknown = JSON.parse((await keyValueStore.getItem(key)) ?? 'null');
    // `typeof null` is 'object' as well, so a missing record comes through as null. The fields are
    // not checked.
    return typeof kept === 'object' ? (kept as Kept | null) : null;
  } catch {
    return null;
  }
}

/**
 * Stored fields win over the classic ones, and spreading null adds nothing: a record with just a
 * `discId` still gets 'field_classic'.
 */
export const loadCosmetics = async (): Promise<TableSoccerCosmeticChoice> => ({
  ...CLASSIC_LOOKS,
  ...(await read<Partial<TableSoccerCosmeticChoice>>(COSMETICS_KEY)),
});

export const saveCosmetics = (choice: TableSoccerCosmeticChoice): Promise<void> =>
  keyValueStore.setItem(COSMETICS_KEY, JSON.stringify(choice));

export const loadReplay = (): Promise<TableSoccerLastGoal | null> => read(LAST_GOAL_KEY);

export const saveReplay = (goal: TableSoccerLastGoal): Promise<void> =>
  keyValueStore.setItem(LAST_GOAL_KEY, JSON.stringify(goal));
