/*
 * Plays a data assistant with prepared answers: it chats, drafts records and hands out a tracking
 * code once a draft is confirmed. A message is answered at once or as a stream of events, and both
 * ways end in answer, which stores the exchange. In create mode the reply is a draft, kept as the
 * conversation's resume until it is confirmed, cancelled or replaced by a newer one. Conversations
 * are found through conversationOf, which lets only their owner in.
 */
import { randomUUID } from 'node:crypto';
import { Readable } from 'node:stream';
import { Reply, findById, refuse } from '../http.mjs';

/**
 * One letter in this range is enough, so a mixed message counts as Persian. Persian digits lie
 * outside it: a message of digits alone is answered in English.
 */
const PERSIAN = /[آ-ی]/;

/**
 * The examples differ in shape: a domain is an object with id and label, one with key and name, or
 * a plain string, and only one conversation has an open draft. Code that reads this state can't
 * count on a single form.
 */
export function initialState() {
  return {
    /** @type {Stored<'daGetCapabilities'>} */
    capabilities: {
      canChat: true,
      aiWriteEnabled: true,
      domains: [
        { id: 'payment', label: 'پرداخت‌ها' },
        { key: 'harvest', name: 'برداشت‌ها' },
        'warehouse',
      ],
    },
    /** What the assistant streams to everybody, `{event, data, delayMs}`, in place of its own answer. */
    events: [],
    wordDelayMs: 60,
    /** By the id of the draft. */
    trackingCodes: {},
    /** @type {(Stored<'daGetChatSession'> & { title: string })[]} */
    conversations: [
      {
        _id: 'data-chat-payment',
        userId: 'emp-sara',
        title: 'اصلاح مبلغ پرداخت مزرعهٔ انزلی',
        chatMode: 'create',
        pageContext: { domainScope: 'payment' },
        messages: [
          { role: 'user', content: 'مبلغ پرداخت مزرعهٔ انزلی را ۱۲ میلیون کن' },
          { role: 'assistant', content: 'تغییر زیر آماده است. آن را تأیید می‌کنید؟' },
        ],
        resume: {
          type: 'confirmation',
          draftId: 'data-draft-payment',
          confirmation: {
            action: 'update',
            datasetName: 'پرداخت‌ها',
            fields: { مبلغ: 12_000_000, شرح: 'قسط دوم', _rowVersion: 3 },
            before: { مبلغ: 10_000_000, شرح: 'قسط دوم' },
          },
        },
      },
      {
        _id: 'data-chat-harvest',
        userId: 'emp-sara',
        title: 'Harvest of last month',
        messages: [
          { role: 'user', content: 'How much did we harvest last month?' },
          {
            role: 'assistant',
            content: 'The farms harvested 48.5 tons last month.',
            meta: { dataset: 'harvest', recordsUsed: 31, engineLabel: 'Velm Data' },
          },
        ],
      },
    ],
  };
}

const dataOf = ({ state }) => state['data-assistant'];

function conversationOf(call, id) {
  const conversation = findById(dataOf(call).conversations, id, 'Conversation');
  // The same 404 whoever owns it, so an id can't be used to find out about other people's
  // conversations.
  if (conversation.userId !== call.user._id) refuse(404, 'Conversation not found');
  return conversation;
}

export const routes = {
  /** @type {Answers<'daGetCapabilities'>} */
  'GET /capabilities': (call) => ({ data: dataOf(call).capabilities }),

  /** @type {Answers<'daListChatSessions'>} */
  'GET /ai-chat/sessions': (call) => ({
    data: dataOf(call)
      .conversations.filter(({ userId }) => userId === call.user._id)
      .map(({ _id, title, chatMode, resume }) => ({
        _id,
        title,
        chatMode,
        hasPendingDraft: Boolean(resume),
      })),
  }),

  /** @type {Answers<'daGetChatSession'>} */
  'GET /ai-chat/sessions/:id': (call) => ({ data: conversationOf(call, call.params.id) }),

  /** @type {Answers<'daChatMessage'>} */
  'POST /ai-chat/message': answer,

  'POST /ai-chat/message/stream': (call) =>
    new Reply({
      headers: { 'content-type': 'text/event-stream; charset=utf-8' },
      body: Readable.from(streamed(call), { highWaterMark: 1 }),
    }),

  /** @type {Answers<'daChatConfirm'>} */
  'POST /ai-chat/confirm': (call) => {
    const { conversationId, draftId } = call.body;
    const { trackingCodes } = dataOf(call);
    const conversation = conversationOf(call, conversationId);
    // Confirming twice is harmless: a draft that has a code skips this block and gets the same
    // code again. Without a code, only the draft now open in the conversation is accepted.
    if (!trackingCodes[draftId]) {
      if (conversation.resume?.draftId !== draftId) refuse(409, 'The draft is no longer open');
      // The length is read before the new entry is added, so the first draft gets DA-1001 and the
      // next DA-1002.
      trackingCodes[draftId] = `DA-${1001 + Object.keys(trackingCodes).length}`;
      conversation.resume = null;
    }
    return { data: { trackingCode: trackingCodes[draftId] } };
  },

  /** @type {Answers<'daChatCancel'>} */
  'POST /ai-chat/cancel': (call) => {
    // Works with no draft open as well. A draft cancelled before its confirmation is refused with
    // a 409 afterwards; a code already given out stays.
    conversationOf(call, call.body.conversationId).resume = null;
    return { success: true };
  },
};

/**
 * Turns the steps into server-sent events, each ended by a blank line. The stream that reads this
 * has a highWaterMark of 1, so events are made about as fast as they are taken and hardly any wait
 * in a buffer.
 */
async function* streamed(call) {
  const { events, wordDelayMs } = dataOf(call);
  const steps = events.length > 0 ? events : ownEvents(call.body, wordDelayMs);
  for (const { event, data = {}, delayMs = 0 } of steps) {
    // The pause comes before the event, and the connection is checked after it, since the client
    // may have left meanwhile.
    await new Promise((resolve) => setTimeout(resolve, delayMs));
    // Whoever stops an answer leaves nothing of it in the conversation.
    if (call.response.destroyed) return;
    yield `event: ${event}\ndata: ${JSON.stringify(data)}\n\n`;
  }
  // Prepared events are the whole stream: no done event is added and nothing is stored in the
  // conversation.
  if (events.length > 0) return;
  // answer runs only here, after the last word, and it is what writes to the conversation. Calling
  // it earlier would store answers that were stopped halfway.
  yield `event: done\ndata: ${JSON.stringify({ success: true, ...answer(call) })}\n\n`;
}

function ownEvents({ message, chatMode }, delayMs) {
  const isPersian = PERSIAN.test(message);
  // replyTo runs again in answer. The text is the same, as it depends on message and chatMode
  // alone, but a draft gets a new id; the one from here is dropped and only the later one reaches
  // the client.
  const { text: answerText = '' } = replyTo(message, chatMode);
  // Splits behind each space and keeps it: 'In the last' becomes 'In ', 'the ' and 'last'. Joined
  // again, the pieces give the exact text.
  const words = answerText.split(/(?<= )/);
  // With a delay of 60 the heartbeat goes out at once, thinking after 60 ms, the tool 240 ms
  // later, and then a word every 60 ms.
  return [
    { event: 'heartbeat' },
    {
      event: 'thinking',
      data: { label: isPersian ? 'خواندن پرسش' : 'Reading the question' },
      delayMs,
    },
    { event: 'tool', data: { tool: 'search_records', ok: true }, delayMs: delayMs * 4 },
    ...words.map((text) => ({ event: 'answer_delta', data: { text }, delayMs })),
  ];
}

/** @type {Answers<'daChatMessage'>} */
function answer(call) {
  const { message, chatMode, conversationId, pageContext } = call.body;
  const { conversations } = dataOf(call);
  const reply = replyTo(message, chatMode);
  // An id that isn't the user's own is refused here, before anything is changed. A new
  // conversation takes its first message as the title.
  const conversation = conversationId
    ? conversationOf(call, conversationId)
    : { _id: `data-chat-${randomUUID()}`, userId: call.user._id, title: message, messages: [] };
  if (!conversationId) conversations.unshift(conversation);
  // Mode and page context follow the latest message, so leaving them out clears the former ones.
  Object.assign(conversation, { chatMode, pageContext });
  conversation.messages.push(
    { role: 'user', content: message },
    { role: 'assistant', content: reply.text, meta: reply.meta, evidence: reply.evidence },
  );
  // Only drafts have a type. A plain answer leaves an open draft waiting, while a new draft
  // replaces it, and the older id can't be confirmed any more.
  if (reply.type) conversation.resume = reply;
  return { data: { conversationId: conversation._id, reply } };
}

/** @returns {NonNullable<NonNullable<Awaited<ReturnType<Answers<'daChatMessage'>>>['data']>['reply']>} */
function replyTo(message, chatMode) {
  const isPersian = PERSIAN.test(message);
  if (chatMode === 'create') {
    return {
      type: 'confirmation',
      text: isPersian
        ? 'رکورد زیر را آماده کردم. آن را تأیید می‌کنید؟'
        : 'I have drafted the record below. Do you confirm it?',
      draftId: `data-draft-${randomUUID()}`,
      extractedData: { شرح: message, مبلغ: 2_500_000, اقلام: ['خوراک', 'حمل'] },
    };
  }
  // The figures are fixed and only the text follows the language. The 42 in the text, recordsUsed,
  // matchedCount and the source file's matchedRows belong together, so they have to change
  // together.
  return {
    text: isPersian
      ? 'در سه ماه گذشته ۴۲ پرداخت به جمع ۳۸۶ میلیون تومان ثبت شده است. بیشترین پرداخت به مزرعهٔ انزلی بوده است.'
      : 'In the last three months 42 payments were recorded, 386 million tomans in all. The largest went to the Anzali farm.',
    meta: { dataset: 'payment', recordsUsed: 42, dataDate: '1405/09/30', engineLabel: 'Velm Data' },
    evidence: {
      matchedCount: 42,
      totalActive: 12_345,
      sourceFiles: [
        { sourceFileId: 'file-1', originalName: 'پرداخت‌های پاییز.xlsx', matchedRows: 42 },
      ],
      matchedRows: [
        {
          recordId: 'payment-00000017',
          excelRowNumber: 17,
          sourceFileName: 'پرداخت‌های پاییز.xlsx',
          value: 96_000_000,
        },
        { recordId: 'payment-00000031', value: 'مزرعهٔ انزلی' },
      ],
    },
  };
}
