import { streamAnswer, type StreamOptions } from '../answerStream';
import { service, serviceUrl, THINKING_TIMEOUT_MS } from '../service';
import { getHeaders } from '../transport';
import { path, type Id } from '../url';

const assistant = service('data-assistant');

interface AssistantReply {
  conversationId?: string;
  reply?: string;
}

export const dataAssistantEndpoints = {
  daChatMessage: (message: object) =>
    assistant.post<AssistantReply>(path`/ai-chat/message`, message, THINKING_TIMEOUT_MS),
  daChatMessageStream: async (message: object, options?: StreamOptions) =>
    streamAnswer<AssistantReply>(
      {
        url: serviceUrl('data-assistant', path`/ai-chat/message/stream`),
        headers: getHeaders(true, { Accept: 'text/event-stream' }),
        body: JSON.stringify(message),
        timeoutMs: THINKING_TIMEOUT_MS,
      },
      options,
    ),
  daChatConfirm: (confirmation: object) =>
    assistant.post(path`/ai-chat/confirm`, confirmation, THINKING_TIMEOUT_MS),
  daChatCancel: (cancel: object) =>
    assistant.post(path`/ai-chat/cancel`, cancel, THINKING_TIMEOUT_MS),
  daListChatSessions: () => assistant.get(path`/ai-chat/sessions`, '', THINKING_TIMEOUT_MS),
  daGetChatSession: (id: Id) =>
    assistant.get(path`/ai-chat/sessions/${id}`, '', THINKING_TIMEOUT_MS),
  daGetCapabilities: () =>
    assistant.get<{ canChat?: boolean }>(path`/capabilities`, '', THINKING_TIMEOUT_MS),
};
