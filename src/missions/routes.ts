/*
 * Registers the seven mission screens with the app's navigation. Each row pairs a route name with
 * a title key and a function returning the screen component, while the merged RouteParameters
 * interface types what that route accepts. The names in both places must match letter for letter.
 */
import type { RouteRow } from '../core/navigation/routeRow';
import { MissionAccountingScreen } from './accounting/MissionAccountingScreen';
import { MissionDetailScreen } from './detail/MissionDetailScreen';
import { MissionTicketScreen } from './ticket/MissionTicketScreen';
import type { PlainRecord } from '../core/navigation/MainRoutes';
import { MissionPrintScreen } from './print/MissionPrintScreen';
import { MissionBucketScreen } from './lists/MissionBucketScreen';
import { MissionScreen } from './lists/MissionScreen';
import { MissionCreateScreen } from './request/MissionCreateScreen';

/**
 * Its four fields are all required, so a navigation to MissionDetail passes the whole upload or
 * leaves receiptUpload out.
 */
export type ReceiptUpload = {
  rowIndex: number;
  url: string;
  field: string;
  draftRows: PlainRecord[];
};

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Mission: undefined;
    /**
     * The union with undefined lets this route be opened with no parameters.
     */
    MissionBucket: { bucket?: string; title?: string } | undefined;
    MissionCreate: { missionId?: string; resubmitFromId?: string } | undefined;
    MissionDetail: { missionId: string; receiptUpload?: ReceiptUpload };
    MissionAccounting: { employeeId?: string; employeeName?: string } | undefined;
    MissionPrint: { missionId: string };
    MissionTicket: { missionId: string };
  }
}

export const missionsRoutes: readonly RouteRow[] = [
  { name: 'Mission', title: 'nav.missions', screen: () => MissionScreen },
  {
    name: 'MissionBucket',
    title: 'nav.missions',
    titleParameter: 'title',
    // Being wrapped in a function, the imported component is read when called, not while this
    // table is built, which tolerates import cycles.
    screen: () => MissionBucketScreen,
  },
  {
    name: 'MissionAccounting',
    title: 'nav.missionAccounting',
    screen: () => MissionAccountingScreen,
  },
  { name: 'MissionDetail', title: 'nav.missionDetail', screen: () => MissionDetailScreen },
  { name: 'MissionCreate', title: 'nav.missionCreate', screen: () => MissionCreateScreen },
  { name: 'MissionTicket', title: 'nav.missionTicket', screen: () => MissionTicketScreen },
  {
    name: 'MissionPrint',
    title: 'nav.missionDetail',
    screen: () => MissionPrintScreen,
  },
];
