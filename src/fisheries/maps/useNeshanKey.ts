import { useEffect, useState } from 'react';
import { api } from '../../gateway/api';

let knownKey = '';

/** The web key of the Neshan maps: null while it loads, empty when there is none. */
export function useNeshanKey(): string | null {
  const [key, setKey] = useState(knownKey || null);
  useEffect(() => {
    if (knownKey) {
      setKey(knownKey);
      return;
    }
    let shown = true;
    const take = (found: string) => {
      knownKey ||= found;
      if (shown) setKey(found);
    };
    api.getFisheriesConfig().then(
      ({ data }) => take(String(data?.neshanWebKey ?? '').trim()),
      () => take(''),
    );
    return () => {
      shown = false;
    };
  }, []);
  return key;
}
