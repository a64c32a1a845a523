const listeners = new Set<() => void>();

/** Calls back when somebody asks for the screen in front, as by the notification of a change. */
export function onAskedAgain(look: () => void): () => void {
  listeners.add(look);
  return () => void listeners.delete(look);
}

export const askAgain = (): void => [...listeners].forEach((look) => look());
