type Reference = string | number | { _id?: unknown } | null | undefined;

/** The id of what the gateway gives whole or only by its id; empty when it gives neither. */
export const idOf = (reference: Reference): string =>
  String((typeof reference === 'object' ? reference?._id : reference) ?? '');

/** Ids come as numbers and as texts; none is the same as another that is missing too. */
export const isSameId = (one: Reference, other: Reference): boolean =>
  idOf(one) !== '' && idOf(one) === idOf(other);
