/*
 * Keeps the state of one assistant visit in a closure and hands out the functions that change it.
 * A change replaces the state object and then tells the listeners, so a reader takes a snapshot
 * with state() and hears of the next one through subscribe(). A streamed answer finds its line by
 * key, while opening and confirming share one helper that turns a failure into state. Two
 * counters, one for the chat and one for the session list, let late results be recognised and
 * dropped.
 */
import { i18n } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { removed } from '../../core/proofs';
import { writeOnce } from '../../core/writeOnce';
import { isSameId } from '../../core/idOf';
import { api } from '../../gateway/api';
import type {
  ChatMode,
  DataAssistantCapabilities,
  DataAssistantChatSession,
} from '../../gateway/endpoints/dataAssistant';
import { recordOf } from '../../gateway/failures';
import { isAbortError } from '../../platform/httpFailures';
import {
  answeredLine,
  endedLine,
  lineAfter,
  newLine,
  storedLines,
  waitingLine,
  type ChatLine,
} from './chatLines';
import { ALL_DOMAINS } from './domains';
import { draftOf, type Draft } from './draft';

interface OpenDraft extends Draft {
  cancelling?: boolean;
}

export interface ChatState {
  capabilities: DataAssistantCapabilities;
  /** Why these aren't known: the chat offers less than it could. */
  capabilitiesFailure?: unknown;
  mode: ChatMode;
  domainScope: string;
  /** Undefined until they have come. */
  sessions?: readonly DataAssistantChatSession[];
  /** Why they haven't. */
  sessionsFailure?: unknown;
  conversationId?: string;
  lines: readonly ChatLine[];
  draft?: OpenDraft;
  /** One thing at a time: an answer streams in, a conversation opens, or a draft is confirmed. */
  busy?: 'answering' | 'opening' | 'confirming';
  failure?: unknown;
}

/** Where the chat was opened from. */
interface ChatOrigin {
  from?: string;
  dataset?: string;
}

/**
 * Without the right to write, 'create' falls back to 'query', and so does a missing or unknown
 * mode: toMode('create') gives 'query', toMode('create', true) gives 'create'.
 */
const toMode = (mode: string | undefined, canWrite = false): ChatMode =>
  mode === 'analysis' || (mode === 'create' && canWrite) ? mode : 'query';

const readSessions = async () => listOf((await api.daListChatSessions()).data);

/** Whether the draft still waits, which is all that the gateway tells of it. */
function waitingOf(conversationId: string, { id }: Draft) {
  // Each read fetches the session afresh and compares draft ids, so another draft in the same
  // conversation means that this one no longer waits.
  return {
    data: true,
    newest: async () => true,
    read: async () => {
      const { data } = await api.daGetChatSession(conversationId);
      const now = draftOf(data?.resume);
      return now !== undefined && now.id === id;
    },
  };
}

/** One visit to the assistant: what its screen shows, and all that can be done there. */
export function createAssistantChat(startMode?: string) {
  let state: ChatState = {
    capabilities: {},
    mode: toMode(startMode),
    domainScope: ALL_DOMAINS,
    lines: [],
  };
  const listeners = new Set<() => void>();
  /** Raised by every question and every new chat: what was begun before is no longer looked at. */
  let turn = 0;
  let listTurn = 0;
  let stream: AbortController | undefined;

  function change(part: Partial<ChatState>) {
    // The state is replaced before the listeners run, so a listener that calls state() sees the
    // new one. A key given as undefined overwrites the old value, which is how failures, drafts
    // and busy are cleared.
    state = { ...state, ...part };
    listeners.forEach((tell) => tell());
  }

  async function loadSessions() {
    // Answers, confirmations and cancellations all reload the list, so loads can overlap; only the
    // one begun last may write. Sessions read earlier stay in the state while a reload runs and
    // after it fails.
    const own = ++listTurn;
    change({ sessionsFailure: undefined });
    const outcome = await readSessions().then(
      (sessions) => ({ sessions }),
      (sessionsFailure: unknown) => ({ sessionsFailure }),
    );
    if (own === listTurn) change(outcome);
  }

  async function loadCapabilities() {
    change({ capabilitiesFailure: undefined });
    try {
      const capabilities = (await api.daGetCapabilities()).data ?? {};
      // The mode is read after the wait, so a choice made meanwhile counts. 'create' becomes
      // 'query' here if writing turns out not to be enabled.
      change({ capabilities, mode: toMode(state.mode, capabilities.aiWriteEnabled) });
    } catch (capabilitiesFailure) {
      change({ capabilitiesFailure });
    }
  }

  /** True when it went well and the user hasn't moved on to a new chat meanwhile. */
  async function work(busy: ChatState['busy'], job: () => Promise<Partial<ChatState>>) {
    // Remembers the turn without raising it. If it has moved by the time the job ends, neither the
    // outcome nor busy is touched, because both now belong to whatever came after. A rejected job
    // never throws out of here: it becomes the failure in the state and the result is false.
    const own = turn;
    change({ busy, failure: undefined });
    const outcome = await job().catch((failure: unknown) => ({ failure }));
    if (own === turn) change({ ...outcome, busy: undefined });
    return own === turn && !('failure' in outcome);
  }

  async function send(typed: string, { from, dataset }: ChatOrigin = {}) {
    const message = typed.trim();
    if (!message || state.busy) return;
    const own = ++turn;
    // A controller that has been aborted stays so, hence each question gets its own.
    stream = new AbortController();
    const { signal } = stream;
    const answer = waitingLine();
    // The empty answer line joins the list before the request starts, so the first stream event
    // already finds it by its key.
    const lines = [...state.lines, newLine('user', message), answer];
    change({ lines, busy: 'answering', failure: undefined });

    // Changes only the line of this answer and ignores events of an earlier turn. What comes in
    // `more` goes into the same change, so no listener sees a finished line with the chat still
    // busy.
    const update = (next: (line: ChatLine) => ChatLine, more?: Partial<ChatState>) => {
      if (own !== turn) return;
      const now = state.lines.map((line) => (line.key === answer.key ? next(line) : line));
      change({ lines: now, ...more });
    };
    try {
      // The first question of a conversation goes out with a null id; the id that comes back is
      // kept and sent with the next one.
      const { data } = await api.daChatMessageStream(
        {
          message,
          conversationId: state.conversationId ?? null,
          chatMode: state.mode,
          pageContext: {
            from: from || undefined,
            datasetKey: dataset || undefined,
            domainScope: state.domainScope,
          },
          datasetKey: dataset || undefined,
        },
        { signal, onEvent: (event) => update((line) => lineAfter(line, event)) },
      );
      const reply = data?.reply;
      // A reply without a draft leaves the earlier one in place, since it may still be waiting for
      // the user.
      update((line) => answeredLine(line, reply), {
        conversationId: data?.conversationId || state.conversationId,
        draft: draftOf(reply) ?? state.draft,
        busy: undefined,
      });
      if (own === turn) void loadSessions();
    } catch (failure) {
      // Stopping isn't a failure: the line keeps the text that has come, or says that it was
      // stopped, and state.failure stays unset.
      const stopped = isAbortError(failure);
      const nothing = i18n.t(stopped ? 'dataAssistant.stopped' : 'dataAssistant.streamError');
      update((line) => endedLine(line, nothing), {
        busy: undefined,
        ...(stopped ? {} : { failure }),
      });
    }
  }

  async function open(id: string) {
    if (state.busy) return false;
    return work('opening', async () => {
      const { _id, chatMode, pageContext, messages, resume } = await recordOf(
        api.daGetChatSession(id),
      );
      return {
        conversationId: _id,
        mode: toMode(chatMode, state.capabilities.aiWriteEnabled),
        domainScope: pageContext?.domainScope || state.domainScope,
        lines: storedLines(messages),
        // A draft belongs to its conversation, which may be the one that is open already.
        draft: !resume && isSameId(_id, state.conversationId) ? state.draft : draftOf(resume),
      };
    });
  }

  async function confirm() {
    const { draft, conversationId, busy } = state;
    // The request names the draft by its id, so one without an id can't be confirmed.
    if (!draft?.id || !conversationId || busy || draft.cancelling) return;
    const request = { conversationId, draftId: draft.id };
    await work('confirming', async () => {
      const { answer } = await writeOnce(`confirm ${draft.id}`, waitingOf(conversationId, draft), {
        request: () => api.daChatConfirm(request),
        // Gone, it may have been cancelled on another device as well.
        proof: { judge: (isWaiting) => (isWaiting ? 'notDone' : 'untold') },
      });
      const code = answer?.data?.trackingCode || '—';
      const line = newLine('assistant', i18n.t('dataAssistant.saved', { code }));
      return { draft: undefined, lines: [...state.lines, line] };
    });
    // Also read again after a failure, as that may leave open whether the record was written.
    void loadSessions();
  }

  /** Doesn't hold up the chat: the user may ask on meanwhile. */
  async function cancel() {
    const { draft, conversationId, busy } = state;
    if (!draft || !conversationId || busy || draft.cancelling) return;
    const own = turn;
    // This copy also serves as a token: as long as state.draft is this very object, no newer draft
    // has replaced it and no new chat has cleared it.
    const cancelling = { ...draft, cancelling: true };
    change({ draft: cancelling, failure: undefined });
    const { isCancelled, failure } = await writeOnce(
      `cancel ${conversationId} ${draft.id}`,
      waitingOf(conversationId, draft),
      {
        request: () => api.daChatCancel({ conversationId }),
        proof: removed((isWaiting) => isWaiting || undefined),
      },
    ).then(
      () => ({ isCancelled: true, failure: undefined }),
      (reason: unknown) => ({ isCancelled: false, failure: reason }),
    );
    if (isCancelled) void loadSessions();
    if (state.draft !== cancelling) return;
    // A failed cancellation puts back the original draft, without the mark, so it can be confirmed
    // or cancelled again. If the turn has moved on, the draft goes without a word, since a line
    // added now would land below a newer question.
    if (!isCancelled) change({ draft, failure });
    else if (own !== turn) change({ draft: undefined });
    else {
      const line = newLine('assistant', i18n.t('dataAssistant.cancelled'));
      change({ draft: undefined, lines: [...state.lines, line] });
    }
  }

  function leave() {
    // With the turn raised, the failure that the abort causes is ignored by send. stop() aborts
    // without raising it, so there the line is properly ended.
    turn += 1;
    stream?.abort();
  }

  return {
    state: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    load() {
      void loadCapabilities();
      void loadSessions();
    },
    loadCapabilities,
    loadSessions,
    chooseMode: (mode: ChatMode) => change({ mode }),
    chooseDomain: (domainScope: string) => change({ domainScope }),
    send,
    stop: () => stream?.abort(),
    open,
    confirm,
    cancel,
    newChat() {
      // Leaving comes first so that nothing still under way can write into the emptied chat. busy
      // has to be cleared here, because the dropped work no longer does it. Mode and domain are
      // kept.
      leave();
      change({
        conversationId: undefined,
        lines: [],
        draft: undefined,
        failure: undefined,
        busy: undefined,
      });
    },
    leave,
  };
}
