/*
 * Ties each chat and call route name to its title key and screen, and gives the same names their
 * parameter types. The two halves work separately: the rows are read at run time, while the
 * parameter types only guide the type checker. A new route needs an entry in both.
 */
import type { RouteRow } from '../core/navigation/routeRow';
import { CreateGroupScreen } from './begin/CreateGroupScreen';
import { NewChatScreen } from './begin/NewChatScreen';
import { ActiveCallScreen } from './calls/ActiveCallScreen';
import { CallScreen } from './calls/CallScreen';
import { GroupCallScreen } from './calls/GroupCallScreen';
import { IncomingCallScreen } from './calls/IncomingCallScreen';
import { OutgoingCallScreen } from './calls/OutgoingCallScreen';
import { ChatsListScreen } from './list/ChatsListScreen';
import { ChatRoomScreen } from './room/ChatRoomScreen';

/**
 * Merges into the interface that `MainRoutes` exports and emits no code. `undefined` marks a route
 * that takes no parameters.
 */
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

/**
 * Each `screen` is a function, so the component is looked up when it is called, not while the rows
 * are built. `ChatRoom` alone has no title key.
 */
export const chatRoutes: readonly RouteRow[] = [
  { name: 'Chats', title: 'chat.title', screen: () => ChatsListScreen },
  { name: 'ChatRoom', screen: () => ChatRoomScreen },
  { name: 'NewChat', title: 'chat.newChat', screen: () => NewChatScreen },
  { name: 'CreateGroup', title: 'chat.newGroup', screen: () => CreateGroupScreen },
  { name: 'Call', title: 'nav.call', screen: () => CallScreen },
  {
    name: 'OutgoingCall',
    title: 'call.calling',
    screen: () => OutgoingCallScreen,
    fullScreen: true,
  },
  {
    name: 'IncomingCall',
    title: 'call.incoming',
    screen: () => IncomingCallScreen,
    fullScreen: true,
  },
  { name: 'ActiveCall', title: 'call.connected', screen: () => ActiveCallScreen, fullScreen: true },
  { name: 'GroupCall', title: 'chat.groupCall', screen: () => GroupCallScreen, fullScreen: true },
];
