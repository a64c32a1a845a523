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
  daChatMessage: <T = AssistantReply>(message: object) =>
    assistant.post<T>(path`/ai-chat/message`, message, THINKING_TIMEOUT_MS),
  daChatMessageStream: async <T = AssistantReply>(message: object, options?: StreamOptions) =>
    streamAnswer<T>(
      {
        url: serviceUrl('data-assistant', path`/ai-chat/message/stream`),
        headers: getHeaders(true, { Accept: 'text/event-stream' }),
        body: JSON.stringify(message),
        timeoutMs: THINKING_TIMEOUT_MS,
      },
      options,
    ),
  daChatConfirm: <T>(confirmation: object) =>
    assistant.post<T>(path`/ai-chat/confirm`, confirmation, THINKING_TIMEOUT_MS),
  daChatCancel: <T>(cancel: object) =>
    assistant.post<T>(path`/ai-chat/cancel`, cancel, THINKING_TIMEOUT_MS),
  daListChatSessions: <T>() => assistant.get<T>(path`/ai-chat/sessions`, '', THINKING_TIMEOUT_MS),
  daGetChatSession: <T>(id: Id) =>
    assistant.get<T>(path`/ai-chat/sessions/${id}`, '', THINKING_TIMEOUT_MS),
  daGetCapabilities: <T>() => assistant.get<T>(path`/capabilities`, '', THINKING_TIMEOUT_MS),
};
