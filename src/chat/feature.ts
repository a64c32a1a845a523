import type { Feature } from '../core/feature';
import { CallsHost } from './calls/CallsHost';
import { chatRoutes } from './routes';
import { chatTexts } from './texts/chat';
import { callTexts } from './texts/call';

export const chat: Feature = {
  texts: { chat: () => chatTexts, call: () => callTexts },
  routes: chatRoutes,
  host: () => CallsHost,
  pressedNotifications: {
    ChatRoom: ({ conversationId }) =>
      conversationId ? { name: 'ChatRoom', params: { conversationId } } : undefined,
  },
};
