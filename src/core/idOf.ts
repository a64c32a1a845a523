/** The id of what the gateway gives whole or only by its id; empty when it gives neither. */
export const idOf = (reference: string | number | { _id?: unknown } | null | undefined): string =>
  String((typeof reference === 'object' ? reference?._id : reference) ?? '');
