import { DesktopPairingScreen } from './DesktopPairingScreen';
import type { RouteRow } from '../core/navigation/routeRow';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    DesktopPairing: { pairingId?: string; code?: string; deviceName?: string } | undefined;
  }
}

export const pairingRoutes: readonly RouteRow[] = [
  { name: 'DesktopPairing', title: 'desktopPairing.title', screen: () => DesktopPairingScreen },
];
