import { useState } from 'react';

/**
 * What was typed over a record that is loaded again and again: only those fields keep their text,
 * the others follow the record.
 */
export function useTyped<Draft extends object>(stored: Draft) {
  const [typed, setTyped] = useState<Partial<Draft>>({});
  return {
    draft: { ...stored, ...typed },
    change: (values: Partial<Draft>) => setTyped((before) => ({ ...before, ...values })),
    /** Called by the save that these values went out with; what was typed since then stays. */
    forget: () => setTyped((now) => (now === typed ? {} : now)),
  };
}
