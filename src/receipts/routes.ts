/*
 * Declares the receipt camera's route: its parameters, merged into the shared `RouteParameters` by
 * module augmentation, and the row that ties its name to a title and a screen.
 */
import type { RouteRow } from '../core/navigation/routeRow';
import { ReceiptCameraScreen } from './ReceiptCameraScreen';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    /** A mission's receipt goes to `MissionDetail`, an account's to `PettyCashDetail`. */
    ReceiptCamera:
      | {
          missionId?: string;
          category?: string;
          rowIndex?: number;
          field?: string;
          draftRows?: PlainRecord[];
          accountId?: string;
        }
      | undefined;
  }
}

export const receiptsRoutes: readonly RouteRow[] = [
  {
    name: 'ReceiptCamera',
    title: 'pettyCash.receiptPhoto',
    // The component is read when this is called, not while the module loads.
    screen: () => ReceiptCameraScreen,
    fullScreen: true,
  },
];
