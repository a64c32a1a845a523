/** Keyboards leave a blank behind the last word, which the service may cut off. */
const withoutBlanks = (_name: string, value: unknown) =>
  typeof value === 'string' ? value.trim() : value;

export const isSame = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one, withoutBlanks) === JSON.stringify(other, withoutBlanks);

/**
 * What the user changed since a record was opened, put upon the record as colleagues have left it
 * meanwhile. The fields of a group belong together: half of each would make a third thing.
 */
export function withEdits<Values extends object>(
  opened: Partial<Values>,
  edited: Values,
  now: Values,
  groups: readonly (readonly (keyof Values)[])[] = [],
): Values {
  const changed = (Object.keys(edited) as (keyof Values)[])
    // An emptied number is undefined, like all that `opened` leaves out.
    .filter((name) => !(name in opened) || !isSame(edited[name], opened[name]))
    .flatMap((name) => groups.find((group) => group.includes(name)) ?? [name]);
  return Object.assign({ ...now }, ...changed.map((name) => ({ [name]: edited[name] }))) as Values;
}

/** Whether a record says all that was sent; what is missing counts as empty. */
export const holds = (record: unknown, sent: unknown): boolean =>
  typeof sent === 'object' && sent
    ? Object.entries(sent).every(([name, value]) =>
        holds((record as Record<string, unknown> | null | undefined)?.[name], value),
      )
    : String(record ?? '') === String(sent ?? '');
