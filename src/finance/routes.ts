import { SHOW_BUDGET_IN_APP, SHOW_PETTY_CASH_IN_APP } from '../core/moduleChannels';
import type { RouteRow } from '../core/navigation/routeRow';
import { FinanceApproverDeskScreen } from './advances/FinanceApproverDeskScreen';
import { FinanceApproverPersonScreen } from './advances/FinanceApproverPersonScreen';
import { FinanceCreateScreen } from './advances/FinanceCreateScreen';
import { FinancePrintScreen } from './advances/FinancePrintScreen';
import { FinanceRequestsScreen } from './advances/FinanceRequestsScreen';
import { BudgetScreen } from './budget/BudgetScreen';
import { FinanceScreen } from './FinanceScreen';
import { PettyCashDetailScreen } from './pettyCash/PettyCashDetailScreen';
import { PettyCashScreen } from './pettyCash/PettyCashScreen';
import { TelecomCreateScreen } from './telecom/TelecomCreateScreen';
import { TelecomRequestsScreen } from './telecom/TelecomRequestsScreen';
import { TelecomScreen } from './telecom/TelecomScreen';

declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Finance: undefined;
    /** `mode` "action" shows what waits for the user's decision. */
    FinanceRequests: { mode?: string; kind?: string } | undefined;
    FinanceCreate: undefined;
    FinanceApproverDesk: undefined;
    FinanceApproverPerson: { userId?: string; userName?: string; highlightId?: string };
    FinancePrint: { advanceId: string };
    Telecom: undefined;
    TelecomRequests: { mode?: string } | undefined;
    TelecomCreate: undefined;
    PettyCash: undefined;
    PettyCashDetail: { accountId: string; receiptBase64?: string };
    Budget: undefined;
  }
}

const PETTY_CASH: readonly RouteRow[] = [
  { name: 'PettyCash', title: 'nav.pettyCash', screen: () => PettyCashScreen },
  { name: 'PettyCashDetail', title: 'nav.pettyCash', screen: () => PettyCashDetailScreen },
];

const BUDGET: RouteRow = { name: 'Budget', title: 'nav.budget', screen: () => BudgetScreen };

export const financeRoutes: readonly RouteRow[] = [
  { name: 'Finance', title: 'nav.finance', screen: () => FinanceScreen },
  { name: 'FinanceRequests', title: 'nav.finance', screen: () => FinanceRequestsScreen },
  { name: 'FinanceCreate', title: 'finance.newRequestTitle', screen: () => FinanceCreateScreen },
  {
    name: 'FinanceApproverDesk',
    title: 'finance.deskTitle',
    screen: () => FinanceApproverDeskScreen,
  },
  {
    name: 'FinanceApproverPerson',
    title: 'finance.deskTitle',
    screen: () => FinanceApproverPersonScreen,
  },
  { name: 'FinancePrint', title: 'finance.printPreviewTitle', screen: () => FinancePrintScreen },
  { name: 'Telecom', title: 'nav.telecom', screen: () => TelecomScreen },
  { name: 'TelecomRequests', title: 'nav.telecom', screen: () => TelecomRequestsScreen },
  { name: 'TelecomCreate', title: 'telecom.newRequestTitle', screen: () => TelecomCreateScreen },
  ...(SHOW_PETTY_CASH_IN_APP ? PETTY_CASH : []),
  ...(SHOW_BUDGET_IN_APP ? [BUDGET] : []),
];
