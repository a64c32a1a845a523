import type { SessionUser } from '../gateway/endpoints/authentication';
import { keyValueStore } from '../platform/keyValueStore';
import { filterAccessibleGroups, HOME_MODULE_GROUPS, type HomeModuleGroup } from './catalogue';

/** Which groups and tiles the home screen shows, and in which order. */
export interface HomeLayout {
  version: 1;
  /** Group keys. */
  groupOrder: string[];
  /** The routes of each group's tiles. */
  itemOrder: Record<string, string[]>;
  hiddenGroups: string[];
  hiddenItems: string[];
}

/** As an earlier release may have stored it. */
export type StoredHomeLayout = Pick<HomeLayout, 'version'> & Partial<HomeLayout>;

/** One layout for the phone: the next employee finds it as it was left. */
export const HOME_LAYOUT_KEY = '@velm_home_layout';

const UNLISTED = 9999;

export async function loadHomeLayout(): Promise<StoredHomeLayout | null> {
  try {
    const text = await keyValueStore.getItem(HOME_LAYOUT_KEY);
    const stored: unknown = text ? JSON.parse(text) : null;
    return isStoredLayout(stored) ? stored : null;
  } catch {
    return null;
  }
}

/** A damaged layout would leave the customise screen without its rows, so its shape counts too. */
function isStoredLayout(stored: unknown): stored is StoredHomeLayout {
  const { version, groupOrder, itemOrder, hiddenGroups, hiddenItems } = (stored ??
    {}) as Partial<HomeLayout>;
  const lists = [groupOrder, hiddenGroups, hiddenItems, ...Object.values(itemOrder ?? {})];
  return version === 1 && lists.every((list) => list === undefined || Array.isArray(list));
}

export async function saveHomeLayout(layout: HomeLayout): Promise<void> {
  await keyValueStore.setItem(HOME_LAYOUT_KEY, JSON.stringify(layout));
}

export async function clearHomeLayout(): Promise<void> {
  await keyValueStore.removeItem(HOME_LAYOUT_KEY);
}

const routesOf = (group: HomeModuleGroup): string[] => group.items.map((item) => item.screen);

export function buildDefaultHomeLayout(groups: readonly HomeModuleGroup[]): HomeLayout {
  return {
    version: 1,
    groupOrder: groups.map((group) => group.key),
    itemOrder: Object.fromEntries(groups.map((group) => [group.key, routesOf(group)])),
    hiddenGroups: [],
    hiddenItems: [],
  };
}

/** Sorts by the place in `order`; what it doesn't list follows in the given order. */
function sortByOrder<Entry>(
  entries: readonly Entry[],
  order: readonly string[] = [],
  nameOf: (entry: Entry) => string,
): Entry[] {
  const places = new Map(order.map((name, index) => [name, index]));
  const placeOf = (entry: Entry) => places.get(nameOf(entry)) ?? UNLISTED;
  return [...entries].sort((a, b) => placeOf(a) - placeOf(b));
}

export function applyHomeLayout(
  groups: readonly HomeModuleGroup[],
  layout: Partial<HomeLayout> | null | undefined,
): readonly HomeModuleGroup[] {
  if (!layout) return groups;
  const hiddenGroups = new Set(layout.hiddenGroups);
  const hiddenItems = new Set(layout.hiddenItems);
  const shown = groups.filter((group) => !hiddenGroups.has(group.key));
  return sortByOrder(shown, layout.groupOrder, (group) => group.key)
    .map((group) => ({
      ...group,
      items: sortByOrder(group.items, layout.itemOrder?.[group.key], (item) => item.screen).filter(
        (item) => !hiddenItems.has(item.screen),
      ),
    }))
    .filter((group) => group.items.length > 0);
}

type User = SessionUser | null | undefined;

export function defaultLayoutForUser(user: User, daCanChat: boolean): HomeLayout {
  return buildDefaultHomeLayout(filterAccessibleGroups(HOME_MODULE_GROUPS, { user, daCanChat }));
}

/** Fits a stored layout to what the user may see now; what is new comes last in its place. */
export function mergeLayoutWithCatalog(
  stored: StoredHomeLayout | null | undefined,
  user: User,
  daCanChat: boolean,
): HomeLayout {
  const catalogue = defaultLayoutForUser(user, daCanChat);
  if (!stored) return catalogue;
  const { groupOrder, itemOrder } = catalogue;
  const routes = Object.values(itemOrder).flat();
  return {
    version: 1,
    groupOrder: reconcile(stored.groupOrder, groupOrder),
    itemOrder: Object.fromEntries(
      groupOrder.map((key) => [key, reconcile(stored.itemOrder?.[key], itemOrder[key] ?? [])]),
    ),
    hiddenGroups: keepKnown(stored.hiddenGroups, groupOrder),
    hiddenItems: keepKnown(stored.hiddenItems, routes),
  };
}

function keepKnown(names: readonly string[] = [], known: readonly string[]): string[] {
  return names.filter((name) => known.includes(name));
}

/** A name stored twice is kept once, or the customise screen would show its row twice. */
function reconcile(stored: readonly string[] | undefined, known: readonly string[]): string[] {
  return [...new Set([...keepKnown(stored, known), ...known])];
}

/** A copy with the entry one place further up (-1) or down (1), if there is such a place. */
export function moveEntry(names: readonly string[], name: string, step: -1 | 1): string[] {
  const moved = [...names];
  const index = moved.indexOf(name);
  const neighbour = moved[index + step];
  if (index >= 0 && neighbour !== undefined) {
    moved[index] = neighbour;
    moved[index + step] = name;
  }
  return moved;
}

/** Moves a tile within its group. */
export function moveItem(layout: HomeLayout, screen: string, step: -1 | 1): HomeLayout {
  const lists = Object.entries(layout.itemOrder);
  const itemOrder = Object.fromEntries(
    lists.map(([group, screens]) => [group, moveEntry(screens, screen, step)]),
  );
  return { ...layout, itemOrder };
}

export function toggleEntry(names: readonly string[], name: string): string[] {
  return names.includes(name) ? names.filter((other) => other !== name) : [...names, name];
}
