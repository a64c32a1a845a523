import type { RouteRow } from '../core/navigation/routeRow';
import { CreateGroupScreen } from './begin/CreateGroupScreen';
import { NewChatScreen } from './begin/NewChatScreen';
import { ChatsListScreen } from './list/ChatsListScreen';
import { ChatRoomScreen } from './room/ChatRoomScreen';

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

export const chatRoutes: readonly RouteRow[] = [
  { name: 'Chats', title: 'chat.title', screen: () => ChatsListScreen },
  { name: 'ChatRoom', title: 'chat.title', titleParameter: 'title', screen: () => ChatRoomScreen },
  { name: 'NewChat', title: 'chat.newChat', screen: () => NewChatScreen },
  { name: 'CreateGroup', title: 'chat.newGroup', screen: () => CreateGroupScreen },
];
