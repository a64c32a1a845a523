/*
 * Puts the session effects and banner inside the provider, since `useCall` throws outside it,
 * around the app's content.
 */
import type { ReactNode } from 'react';
import { CallBanner } from './CallBanner';
import { CallProvider } from './CallProvider';
import { CallSessionEffects } from './CallSessionEffects';

export function CallsHost({ children }: { children: ReactNode }) {
  return (
    <CallProvider>
      <CallSessionEffects />
      <CallBanner>{children}</CallBanner>
    </CallProvider>
  );
}
