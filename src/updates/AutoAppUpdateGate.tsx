import { useEffect, useState, type ComponentType } from 'react';

const LOAD_DELAY_MS = 600;

/** Offers updates from the start on, signed in or not; its code loads once the app stands. */
export function AutoAppUpdateGate() {
  const [Banner, setBanner] = useState<ComponentType>();

  useEffect(() => {
    const timer = setTimeout(() => {
      const { UpdateBanner } = require('./UpdateBanner') as typeof import('./UpdateBanner');
      setBanner(() => UpdateBanner);
    }, LOAD_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);

  return Banner ? <Banner /> : null;
}
