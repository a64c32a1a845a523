import type { RouteRow } from '../core/navigation/routeRow';
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Food: undefined;
    FoodOrder: { date: string; orderId?: string | null };
    Sport: undefined;
    MeetingRoom: undefined;
    CEOMeeting: undefined;
    Evaluation: undefined;
    EvaluationFill: {
      campaignId: string;
      sectionKey: string;
      subjectUserId: string;
      groupId?: string;
    };
    AiDataChat: { mode?: string; from?: string; dataset?: string } | undefined;
  }
}

export const servicesRoutes: readonly RouteRow[] = [];
