import type { Feature } from '../core/feature';
import { pairingRoutes } from './routes';
import { desktopPairingTexts } from './texts';

export const pairing: Feature = {
  texts: { desktopPairing: () => desktopPairingTexts },
  routes: pairingRoutes,
  pressedNotifications: {
    DesktopPairing: ({ pairingId, code, deviceName }) => ({
      name: 'DesktopPairing',
      params: {
        ...(pairingId ? { pairingId } : {}),
        ...(code ? { code } : {}),
        ...(deviceName ? { deviceName } : {}),
      },
    }),
  },
};
