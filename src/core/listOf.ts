/** The list itself, or an empty one for anything else that the gateway may send in its place. */
export function listOf<Entry>(value: readonly Entry[] | null | undefined): readonly Entry[] {
  return Array.isArray(value) ? (value as readonly Entry[]) : [];
}
