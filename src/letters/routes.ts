import type { RouteRow } from '../core/navigation/routeRow';
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Correspondence: undefined;
    CorrespondenceBucket: { folder?: string } | undefined;
    CorrespondenceDetail: { letterId: string; folder?: string };
    CorrespondenceCompose: { letterId?: string; replyMode?: boolean } | undefined;
    CorrespondencePrint: { letterId: string };
  }
}

export const lettersRoutes: readonly RouteRow[] = [];
