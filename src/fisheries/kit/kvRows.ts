export interface KvItem {
  label: string;
  value: string | number | null | undefined;
  /** Takes a row of its own, however short. */
  wide?: boolean;
  /** For what can be acted upon, such as a phone number. */
  onPress?: () => void;
}

type KvRow = readonly [KvItem] | readonly [KvItem, KvItem];

const SHORT = 28;

const isShort = ({ value, wide }: KvItem): boolean =>
  !wide && String(value).length <= SHORT && !String(value).includes('\n');

/** Pairs each short value with the next one, if that is short too. */
export function kvRows(items: readonly (KvItem | null | undefined)[]): KvRow[] {
  const known = items.filter((item) => String(item?.value ?? '') !== '') as KvItem[];
  const rows: KvRow[] = [];
  for (let at = 0; at < known.length; at += rows.at(-1)!.length) {
    const [item, next] = known.slice(at, at + 2) as [KvItem, KvItem?];
    rows.push(next && isShort(item) && isShort(next) ? [item, next] : [item]);
  }
  return rows;
}
