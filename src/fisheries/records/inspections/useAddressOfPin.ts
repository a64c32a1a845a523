import { useEffect, useRef, useState } from 'react';
import { api } from '../../../gateway/api';
import type { GeoPoint } from '../../../gateway/endpoints/fisheryRecords';

/** Finds the address of a picked place, for a form that has none yet when the answer comes. */
export function useAddressOfPin(address: string, onFound: (address: string) => void) {
  const [isFinding, setFinding] = useState(false);
  const latest = useRef({ address, onFound });
  useEffect(() => {
    latest.current = { address, onFound };
  });

  const find = async ({ lat, lng }: GeoPoint) => {
    setFinding(true);
    try {
      const { data } = await api.reverseFisheriesGeocode(lat, lng);
      const found = data?.preciseAddress || data?.address || data?.formattedAddress || '';
      if (found.trim() && !latest.current.address) latest.current.onFound(found.trim());
    } catch {
      // The address can be typed.
    } finally {
      setFinding(false);
    }
  };
  return { isFinding, find };
}
