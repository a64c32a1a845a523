import type { RouteRow } from '../core/navigation/routeRow';
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Finance: undefined;
    FinanceRequests: { mode?: string } | undefined;
    FinanceCreate: undefined;
    FinanceApproverDesk: undefined;
    FinanceApproverPerson: { userId: string; userName?: string; highlightId?: string };
    FinancePrint: { advanceId: string };
    Telecom: undefined;
    TelecomRequests: undefined;
    TelecomCreate: undefined;
    PettyCash: undefined;
    PettyCashDetail: { accountId: string; receiptBase64?: string };
    Budget: undefined;
  }
}

export const financeRoutes: readonly RouteRow[] = [];
