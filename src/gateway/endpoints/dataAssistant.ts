import { streamAnswer, type StreamOptions } from '../answerStream';
import { service, serviceUrl, THINKING_TIMEOUT_MS } from '../service';
import { getHeaders } from '../transport';
import { path, type Id } from '../url';

const assistant = service('data-assistant');

export type ChatMode = 'query' | 'create' | 'analysis';

interface DataDomain {
  id?: string;
  key?: string;
  domain?: string;
  label?: string;
  name?: string;
}

export interface DataAssistantCapabilities {
  canChat?: boolean;
  /** The assistant may draft records. */
  aiWriteEnabled?: boolean;
  domains?: (string | DataDomain)[];
}

export interface DataAssistantChatRequest {
  message: string;
  /** Null begins a conversation. */
  conversationId: string | null;
  chatMode: ChatMode;
  pageContext: { from?: string; datasetKey?: string; domainScope: string };
  datasetKey?: string;
}

export type DataRecord = Readonly<Record<string, unknown>>;

/** What a draft would write. */
export interface DraftConfirmation {
  /** "update" or "create". */
  action?: string;
  fields?: DataRecord;
  before?: DataRecord;
  after?: DataRecord;
  datasetName?: string;
  datasetKey?: string;
}

/** Where an answer comes from. A flag may come under either of its two names. */
export interface DataAnswerMeta {
  dataset?: string;
  recordsUsed?: number;
  dataDate?: string;
  engineLabel?: string;
  engine?: string;
  empty?: boolean;
  companyEmpty?: boolean;
  forbidden?: boolean;
  companyForbidden?: boolean;
  unauthorized?: boolean;
  companyUnauthorized?: boolean;
}

export interface EvidenceFile {
  sourceFileId?: string;
  originalName?: string;
  name?: string;
  matchedRows?: number;
  rows?: number;
}

export interface EvidenceRow {
  recordId?: string;
  excelRowNumber?: number;
  sourceFileName?: string;
  value?: unknown;
}

export interface AnswerEvidence {
  matchedCount?: number;
  totalActive?: number;
  sourceFiles?: EvidenceFile[];
  matchedRows?: EvidenceRow[];
  excludedRows?: unknown[];
}

/** A draft that waits for the user, as an answer brings it or a conversation holds it. */
export interface DraftRecord {
  /** "confirmation" for a draft. */
  type?: string;
  draftId?: string;
  confirmation?: DraftConfirmation;
  /** In place of a confirmation. */
  afterData?: DataRecord;
  extractedData?: DataRecord;
  beforeData?: DataRecord;
}

export interface DataAssistantReply extends DraftRecord {
  text?: string;
  meta?: DataAnswerMeta;
  evidence?: AnswerEvidence;
}

export interface DataAssistantAnswer {
  conversationId?: string;
  reply?: DataAssistantReply;
}

/** A conversation in the list. */
export interface DataAssistantChatSession {
  _id: string;
  title?: string;
  /** "query" when absent. */
  chatMode?: string;
  hasPendingDraft?: boolean;
}

export interface StoredChatMessage {
  role?: string;
  content?: string;
  meta?: DataAnswerMeta & { evidence?: AnswerEvidence };
  evidence?: AnswerEvidence;
}

export interface DataAssistantConversation {
  _id: string;
  chatMode?: string;
  pageContext?: { domainScope?: string };
  messages?: StoredChatMessage[];
  /** What the conversation was left with. */
  resume?: DraftRecord | null;
}

export const dataAssistantEndpoints = {
  daChatMessage: (message: DataAssistantChatRequest) =>
    assistant.post<DataAssistantAnswer>(path`/ai-chat/message`, message, THINKING_TIMEOUT_MS),
  daChatMessageStream: async (message: DataAssistantChatRequest, options?: StreamOptions) =>
    streamAnswer<DataAssistantAnswer>(
      {
        url: serviceUrl('data-assistant', path`/ai-chat/message/stream`),
        headers: getHeaders(true, { Accept: 'text/event-stream' }),
        body: JSON.stringify(message),
        timeoutMs: THINKING_TIMEOUT_MS,
      },
      options,
    ),
  daChatConfirm: (draft: { conversationId: string; draftId: string }) =>
    assistant.post<{ trackingCode?: string }>(path`/ai-chat/confirm`, draft, THINKING_TIMEOUT_MS),
  daChatCancel: (draft: { conversationId: string }) =>
    assistant.post(path`/ai-chat/cancel`, draft, THINKING_TIMEOUT_MS),
  daListChatSessions: () =>
    assistant.get<DataAssistantChatSession[]>(path`/ai-chat/sessions`, '', THINKING_TIMEOUT_MS),
  daGetChatSession: (id: Id) =>
    assistant.get<DataAssistantConversation>(
      path`/ai-chat/sessions/${id}`,
      '',
      THINKING_TIMEOUT_MS,
    ),
  daGetCapabilities: () =>
    assistant.get<DataAssistantCapabilities>(path`/capabilities`, '', THINKING_TIMEOUT_MS),
};
