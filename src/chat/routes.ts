import type { RouteRow } from '../core/navigation/routeRow';
declare module '../core/navigation/MainRoutes' {
  interface RouteParameters {
    Chats: undefined;
    ChatRoom: { conversationId: string; title?: string };
    NewChat: undefined;
    CreateGroup: undefined;
    GroupCall: { groupCallId: string; title?: string };
    Call: undefined;
    OutgoingCall: { callId: string; mediaType?: string };
    IncomingCall: undefined;
    ActiveCall: undefined;
  }
}

export const chatRoutes: readonly RouteRow[] = [];
