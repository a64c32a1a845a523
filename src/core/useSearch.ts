import { useEffect, useState } from 'react';
import { useLoad } from './useLoad';

const PAUSE_MS = 300;

/** The value, once it has stayed the same for a moment. */
export function useSettled<Value>(value: Value, pauseMs = PAUSE_MS): Value {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), pauseMs);
    return () => clearTimeout(timer);
  }, [value, pauseMs]);
  return settled;
}

/** A search by the gateway, made whenever the typing pauses. */
export function useSearch<Found>(find: (query: string) => Promise<Found>) {
  const [query, setQuery] = useState('');
  // Who empties the field wants everybody back at once.
  const asked = useSettled(query, query.trim() ? PAUSE_MS : 0);
  const found = useLoad(() => find(asked), { key: asked, once: true });
  return { query, setQuery, found };
}
