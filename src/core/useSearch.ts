import { useEffect, useState } from 'react';
import { useLoad } from './useLoad';

const PAUSE_MS = 300;

/** A search by the gateway, made whenever the typing pauses. */
export function useSearch<Found>(find: (query: string) => Promise<Found>) {
  const [query, setQuery] = useState('');
  const [asked, setAsked] = useState(query);
  useEffect(() => {
    const timer = setTimeout(() => setAsked(query), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query]);
  const found = useLoad(() => find(asked), { key: asked, once: true });
  return { query, setQuery, found };
}
