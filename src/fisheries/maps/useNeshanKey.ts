import { useEffect, useState } from 'react';
import { api } from '../../gateway/api';

let knownKey = '';

/**
 * The web key of the Neshan maps: null while it loads, empty when there is none, and undefined when
 * that couldn't be read.
 */
export function useNeshanKey(): string | null | undefined {
  const [key, setKey] = useState<string | null | undefined>(knownKey || null);
  useEffect(() => {
    if (knownKey) {
      setKey(knownKey);
      return;
    }
    let shown = true;
    const take = (found?: string) => {
      knownKey ||= found ?? '';
      if (shown) setKey(found);
    };
    api.getFisheriesConfig().then(
      ({ data }) => take(String(data?.neshanWebKey ?? '').trim()),
      () => take(),
    );
    return () => {
      shown = false;
    };
  }, []);
  return key;
}
