import { listOf } from '../../core/listOf';
import type { DataAssistantStreamEvent } from '../../gateway/answerStream';
import type {
  AnswerEvidence,
  DataAnswerMeta,
  DataAssistantReply,
  StoredChatMessage,
} from '../../gateway/endpoints/dataAssistant';

/** An answer may take hundreds of steps. */
const KEPT_STEPS = 24;

export interface ThinkStep {
  key: string;
  kind: 'thinking' | 'status' | 'tool';
  label: string;
  failed: boolean;
}

export interface ChatLine {
  key: string;
  role: 'user' | 'assistant';
  content: string;
  /** The content says why there is no answer. */
  unanswered?: boolean;
  /** More may come. */
  streaming?: boolean;
  /** The assistant thinks; no text is under way. */
  pending?: boolean;
  steps?: readonly ThinkStep[];
  meta?: DataAnswerMeta;
  evidence?: AnswerEvidence;
}

let lastKey = 0;
const newKey = () => String(++lastKey);

export const newLine = (role: ChatLine['role'], content: string): ChatLine => ({
  key: newKey(),
  role,
  content,
});

export const waitingLine = (): ChatLine => ({
  ...newLine('assistant', ''),
  streaming: true,
  pending: true,
});

export const storedLines = (messages: readonly StoredChatMessage[] | undefined): ChatLine[] =>
  listOf(messages).map(({ role, content, meta, evidence }) => ({
    ...newLine(role === 'user' ? 'user' : 'assistant', content ?? ''),
    meta,
    evidence: evidence ?? meta?.evidence,
  }));

type EventData = Partial<Record<'label' | 'phase' | 'tool' | 'text', string>> & { ok?: boolean };

/** The line of an answer after one more event of its stream; the same one where that says nothing. */
export function lineAfter(line: ChatLine, { event, data }: DataAssistantStreamEvent): ChatLine {
  const { label, phase, tool, text, ok } = (data ?? {}) as EventData;
  const withStep = (kind: ThinkStep['kind'], words: string): ChatLine => ({
    ...line,
    pending: true,
    steps: [
      ...(line.steps ?? []).slice(1 - KEPT_STEPS),
      { key: newKey(), kind, label: words, failed: kind === 'tool' && ok === false },
    ],
  });
  const withText = (content: string): ChatLine => ({
    ...line,
    content,
    pending: false,
    streaming: true,
  });
  switch (event) {
    case 'thinking':
      return withStep('thinking', label || 'thinking');
    case 'status':
      return withStep('status', label || phase || 'working');
    case 'tool':
      return withStep('tool', label || tool || 'tool');
    case 'answer_reset':
      return withText('');
    case 'answer_delta':
      return text ? withText(line.content + text) : line;
    default:
      return line;
  }
}

export const answeredLine = (line: ChatLine, reply?: DataAssistantReply | null): ChatLine => ({
  ...line,
  content: reply?.text || line.content,
  pending: false,
  streaming: false,
  meta: reply?.meta,
  evidence: reply?.evidence,
});

/** Keeps what has come so far, or says why nothing has. */
export const endedLine = (line: ChatLine, otherwise: string): ChatLine => ({
  ...line,
  content: line.content || otherwise,
  unanswered: !line.content,
  pending: false,
  streaming: false,
});
