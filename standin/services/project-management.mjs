/*
 * Answers requests about workspaces, boards, cards, comments, licences and notifications from one
 * part of the shared state, which initialState fills and the routes change in place. A card stores
 * only its list; its board, its workspace and who may see it are looked up from there on each
 * request, through cardFor, boardFor and workspaceFor. The weights of an export board aren't
 * stored as totals either: inventoryOf adds them up from licence entries and cards. Handlers check
 * first and change afterwards, and count on refuse not to return.
 */
import { addDays, tehranDay } from '../dates.mjs';
import { findById, refuse } from '../http.mjs';
import { publicPerson } from '../organisation.mjs';
import { notify } from './notifications.mjs';

const WEIGHTS = ['licenseQuotaKg', 'sampleCount', 'sampleWeightKg', 'approvedWeightKg'];
/** Where the kilograms of a card are counted, by the stage that it is in; the others in progress. */
const FIGURES = { logistics: 'logisticsKg', customs: 'customsKg', exported: 'exportedKg' };

export function initialState() {
  // Noon in UTC is 15:30 in Tehran, so the due time falls on the same calendar day in both.
  const noon = (days) => `${addDays(tehranDay(), days)}T12:00:00.000Z`;
  const list = (_id, boardId, title, stageKey = '') => ({ _id, boardId, title, stageKey });
  return {
    workspaces: [
      {
        _id: 'ws-office',
        name: 'دفتر مرکزی',
        ownerId: 'emp-hossein',
        memberIds: ['emp-sara', 'emp-kaveh', 'emp-leila'],
        listsBoards: true,
      },
      // Its boards are only told when it is asked for itself.
      {
        _id: 'ws-sales',
        name: 'بازرگانی',
        ownerId: 'emp-narges',
        memberIds: ['emp-sara', 'emp-reza'],
        listsBoards: false,
      },
    ],
    boards: [
      {
        _id: 'board-office',
        workspaceId: 'ws-office',
        name: 'کارهای دفتر',
        description: 'آنچه تا پایان ماه باید انجام شود',
        boardType: 'kanban',
        background: '#7D8CFF',
      },
      {
        _id: 'board-export',
        workspaceId: 'ws-office',
        name: 'صادرات قزل‌آلا',
        boardType: 'export',
        background: '#21C4B7',
      },
      {
        _id: 'board-sales',
        workspaceId: 'ws-sales',
        name: 'مشتریان تازه',
        boardType: 'kanban',
      },
    ],
    lists: [
      list('list-todo', 'board-office', 'برای انجام'),
      list('list-doing', 'board-office', 'در حال انجام'),
      list('list-done', 'board-office', 'انجام‌شده'),
      list('list-quota', 'board-export', 'سهمیه و مجوز', 'license_quota'),
      list('list-sample', 'board-export', 'نمونه‌برداری', 'lab_sample'),
      list('list-result', 'board-export', 'نتیجهٔ آزمایشگاه', 'lab_result'),
      list('list-checks', 'board-export', 'چک‌لیست‌ها', 'checklists'),
      list('list-logistics', 'board-export', 'حمل', 'logistics'),
      list('list-customs', 'board-export', 'گمرک', 'customs'),
      list('list-exported', 'board-export', 'صادرشده', 'exported'),
      list('list-leads', 'board-sales', 'تماس‌ها'),
    ],
    /** In the order of their lists. */
    cards: [
      {
        _id: 'card-report',
        listId: 'list-todo',
        title: 'گزارش فروش آذر',
        description: 'با نمودار ماه قبل',
        priority: 'high',
        dueDate: noon(2),
        assigneeIds: ['emp-sara'],
      },
      { _id: 'card-printer', listId: 'list-todo', title: 'تعمیر چاپگر طبقهٔ دوم', priority: 'low' },
      {
        _id: 'card-archive',
        listId: 'list-doing',
        title: 'مرتب کردن بایگانی',
        priority: 'medium',
        dueDate: noon(0),
        assigneeIds: ['emp-kaveh', 'emp-leila'],
      },
      {
        _id: 'card-trout',
        listId: 'list-sample',
        title: 'قزل‌آلای منجمد، روسیه',
        priority: 'high',
        dueDate: noon(6),
        assigneeIds: ['emp-sara'],
        export: { requestedKg: 1200, licenseQuotaKg: 1500 },
      },
      {
        _id: 'card-fillet',
        listId: 'list-customs',
        title: 'فیلهٔ سالمونی، عمان',
        export: { requestedKg: 800, labResult: 'accepted', approvedWeightKg: 790 },
      },
    ],
    comments: [
      {
        _id: 'comment-1',
        cardId: 'card-report',
        authorId: 'emp-hossein',
        body: 'لطفاً تا دوشنبه برسد.',
      },
    ],
    licenseEntries: [
      { boardId: 'board-export', licenseNumber: 'د-۱۴۰۵-۱۱', licensedAt: '', quantityKg: 5000 },
    ],
    /** @type {Stored<'getPmNotifications'>[]} */
    notifications: [
      {
        _id: 'pm-news-1',
        userId: 'emp-sara',
        type: 'assigned',
        title: 'گزارش فروش آذر',
        body: 'حسین احمدی این کار را به شما سپرد',
        readAt: null,
        data: { cardId: 'card-report', boardId: 'board-office', actorName: 'حسین احمدی' },
      },
    ],
  };
}

export const routes = {
  /** @type {Answers<'getPmWorkspaces'>} */
  'GET /workspaces': ({ user, state }) => ({
    data: own(state)
      .workspaces.filter((workspace) => peopleOf(workspace).includes(user._id))
      .map((workspace) => ({
        ...summary(workspace),
        ...(workspace.listsBoards ? { boards: boardsOf(state, workspace._id) } : {}),
      })),
  }),

  /** @type {Answers<'getPmWorkspace'>} */
  'GET /workspaces/:id': ({ state, user, params }) => {
    const workspace = workspaceFor(state, user, params.id);
    return { data: { ...summary(workspace), boards: boardsOf(state, workspace._id) } };
  },

  /** @type {Answers<'getPmWorkspaceMembers'>} */
  'GET /workspaces/:id/members': ({ state, user, params }) => {
    const { ownerId, memberIds } = workspaceFor(state, user, params.id);
    const member = (role) => (userId) => ({
      userId,
      role,
      user: { name: publicPerson(state, userId)?.name },
    });
    return { data: { owner: member('مدیر')(ownerId), members: memberIds.map(member('عضو')) } };
  },

  /** @type {Answers<'getPmBoard'>} */
  'GET /boards/:id': ({ state, user, params }) => {
    const board = boardFor(state, user, params.id);
    const lists = listsOf(state, board._id).map((list) => ({
      ...list,
      cards: own(state)
        .cards.filter(({ listId }) => listId === list._id)
        .map((card) => shown(state, card)),
    }));
    return { data: { board, lists, inventory: inventoryOf(state, board) } };
  },

  /** @type {Answers<'getPmBoardStats'>} */
  'GET /boards/:id/stats': ({ state, user, params }) => {
    const cards = cardsOf(state, boardFor(state, user, params.id)._id);
    const urgent = cards.filter(({ priority }) => priority === 'high');
    return { data: { totalCards: cards.length, highPriorityCards: urgent.length } };
  },

  /** @type {Answers<'getPmInventory'>} */
  'GET /boards/:id/inventory': ({ state, user, params }) => ({
    data: inventoryOf(state, boardFor(state, user, params.id)),
  }),

  /** @type {Answers<'createPmLicenseEntry'>} */
  'POST /boards/:id/license-entries': ({ state, user, params, body }) => {
    const board = boardFor(state, user, params.id);
    if (board.boardType !== 'export') refuse(400, 'Only export boards have licences');
    // Written as a negation so that a missing quantity is refused too: `undefined > 0` is false,
    // as is a comparison with NaN.
    if (!(body.quantityKg > 0)) refuse(400, 'The quantity is missing');
    // `boardId` comes after the spread, so the board that was checked wins over one named in the
    // body.
    own(state).licenseEntries.push({ ...body, boardId: board._id });
    return { success: true };
  },

  /** @type {Answers<'createPmCard'>} */
  'POST /lists/:id/cards': ({ state, user, params, body }) => {
    const list = findById(own(state).lists, params.id, 'List');
    const board = boardFor(state, user, list.boardId);
    const { title, requestedKg = 0 } = body;
    if (!title?.trim()) refuse(400, 'A title is missing');
    // The number comes from the count of cards, which works because no route takes a card away for
    // good: with the five of initialState the first new one is card-6.
    const card = { _id: `card-${own(state).cards.length + 1}`, listId: list._id, title };
    if (board.boardType === 'export') {
      if (!(requestedKg > 0)) refuse(400, 'The weight is missing');
      // The new card isn't stored yet, so its own weight isn't counted. With the first state 5000
      // kg are licensed and 1200 + 800 taken: 3000 kg may still be asked for, 3001 are refused.
      if (requestedKg > (inventoryOf(state, board)?.availableKg ?? 0)) {
        refuse(400, 'Not enough licensed weight', { messageFa: 'این مقدار از مجوزها نمانده است.' });
      }
      Object.assign(card, { export: { requestedKg } });
    }
    own(state).cards.push(card);
    return { data: shown(state, card) };
  },

  /** @type {Answers<'movePmCard'>} */
  'PATCH /cards/:id/move': ({ state, user, params, body }) => {
    const card = cardFor(state, user, params.id);
    const list = findById(own(state).lists, body.listId, 'List');
    // Compared while the card still has its old list; a move keeps a card on its board, since the
    // members and licences of another may differ.
    if (list.boardId !== boardIdOf(state, card)) refuse(400, 'That list is on another board');
    const cards = own(state).cards;
    // Takes the card out and puts it at the end, so that it comes last in its new list. A move
    // within one list also sends it to the bottom; the order of the other cards stays.
    cards.push(...cards.splice(cards.indexOf(card), 1));
    card.listId = list._id;
    return { success: true };
  },

  /** @type {Answers<'getPmCard'>} */
  'GET /cards/:id': ({ state, user, params }) => {
    const card = cardFor(state, user, params.id);
    const comments = own(state).comments.filter(({ cardId }) => cardId === card._id);
    return {
      data: { card: shown(state, card), comments: comments.map((one) => signed(state, one)) },
    };
  },

  /** @type {Answers<'updatePmCard'>} */
  'PUT /cards/:id': ({ state, user, params, body }) => {
    const card = cardFor(state, user, params.id);
    if (body.title !== undefined && !body.title.trim()) refuse(400, 'A title is missing');
    // Has to be read before the assignment below, which can replace the card's list of assignees.
    const before = card.assigneeIds ?? [];
    // withNumbers runs before Object.assign touches the card, so a weight that is refused leaves
    // the card as it was. Without an export block the last source is undefined, which
    // Object.assign skips; with one, the new block replaces the old one whole.
    Object.assign(card, body, body.export && { export: withNumbers(body.export) });
    // Only those who were added are told: from emp-sara to emp-sara and emp-kaveh, just emp-kaveh
    // hears of it. An update that leaves the assignees out tells nobody.
    for (const userId of card.assigneeIds ?? []) {
      if (!before.includes(userId)) tell(state, user, String(userId), card, { type: 'assigned' });
    }
    return { data: shown(state, card) };
  },

  /** @type {Answers<'createPmComment'>} */
  'POST /cards/:id/comments': ({ state, user, params, body }) => {
    const card = cardFor(state, user, params.id);
    if (!body.body?.trim()) refuse(400, 'The comment is empty');
    const comments = own(state).comments;
    const _id = `comment-${comments.length + 1}`;
    const comment = { _id, cardId: card._id, authorId: user._id, body: body.body };
    comments.push(comment);
    // Each assignee hears of the comment, whether or not its text names them; tell passes over the
    // one who wrote it.
    for (const userId of card.assigneeIds ?? []) {
      tell(state, user, userId, card, { type: 'mention', commentSnippet: body.body.slice(0, 80) });
    }
    return { data: signed(state, comment) };
  },

  /** @type {Answers<'getPmNotifications'>} */
  'GET /notifications/me': ({ state, user, query }) => {
    const mine = own(state).notifications.filter(({ userId }) => userId === user._id);
    // Counted apart from the query, so `unreadCount` is the same whether all or only the unread
    // are asked for.
    const unread = mine.filter(({ readAt }) => !readAt);
    // tell adds at the end, so the reversed copy has the newest first.
    return {
      data: (query.unread === '1' ? unread : mine).toReversed(),
      unreadCount: unread.length,
    };
  },

  /** @type {Answers<'markPmNotificationsRead'>} */
  'POST /notifications/read': ({ state, user, body }) => {
    for (const one of own(state).notifications) {
      // Without `ids` everything of the user is meant; an empty list means nothing at all.
      const isMeant = !body?.ids || body.ids.includes(one._id);
      // Ids of other users' entries are passed over without a refusal. `??=` keeps the time of the
      // first reading when one is marked again.
      if (one.userId === user._id && isMeant) one.readAt ??= new Date().toISOString();
    }
    return { success: true };
  },
};

const own = (state) => state['project-management'];
const peopleOf = ({ ownerId, memberIds }) => [ownerId, ...memberIds];
const summary = ({ _id, name }) => ({ _id, name });
const boardsOf = (state, id) => own(state).boards.filter(({ workspaceId }) => workspaceId === id);
const listsOf = (state, id) => own(state).lists.filter(({ boardId }) => boardId === id);

const boardIdOf = (state, { listId }) => findById(own(state).lists, listId, 'List').boardId;
const cardsOf = (state, boardId) =>
  own(state).cards.filter((card) => boardIdOf(state, card) === boardId);

/**
 * The one check of membership: boardFor and cardFor end up here, so a handler that gets its object
 * from any of the three needs no check of its own.
 */
function workspaceFor(state, user, id) {
  const workspace = findById(own(state).workspaces, id, 'Workspace');
  if (!peopleOf(workspace).includes(user._id)) refuse(403, 'You are not a member');
  return workspace;
}

function boardFor(state, user, id) {
  const board = findById(own(state).boards, id, 'Board');
  workspaceFor(state, user, board.workspaceId);
  return board;
}

function cardFor(state, user, id) {
  const card = findById(own(state).cards, id, 'Card');
  boardFor(state, user, boardIdOf(state, card));
  return card;
}

/**
 * Makes a copy for the answer and leaves the stored card alone. The derived fields come last and
 * win over any of the same name in the card; assignees for whom no person is found are dropped.
 */
function shown(state, card) {
  const boardId = boardIdOf(state, card);
  const { workspaceId } = findById(own(state).boards, boardId, 'Board');
  const assignees = (card.assigneeIds ?? []).map((id) => publicPerson(state, String(id)));
  return { ...card, boardId, workspaceId, assignees: assignees.filter(Boolean) };
}

const signed = (state, { _id, body, authorId }) => ({
  _id,
  body,
  user: { name: publicPerson(state, authorId)?.name },
});

/**
 * Each card's weight goes into exactly one figure and off the available weight, so
 * `totalLicensedKg` equals `availableKg` plus the four figures. With the first state: 5000
 * licensed, 1200 in progress for the card in `lab_sample`, 800 at customs, 3000 available.
 * Exported weight stays used up. Boards of another type have no inventory.
 */
function inventoryOf(state, board) {
  if (board.boardType !== 'export') return undefined;
  const entries = own(state).licenseEntries.filter(({ boardId }) => boardId === board._id);
  const totalLicensedKg = entries.reduce((sum, { quantityKg }) => sum + quantityKg, 0);
  const figures = { inProgressKg: 0, logisticsKg: 0, customsKg: 0, exportedKg: 0 };
  let availableKg = totalLicensedKg;
  for (const card of cardsOf(state, board._id)) {
    const { stageKey } = findById(own(state).lists, card.listId, 'List');
    const kg = card.export?.requestedKg ?? 0;
    // A stage that FIGURES doesn't name, such as `checklists`, counts as in progress.
    figures[FIGURES[stageKey] ?? 'inProgressKg'] += kg;
    availableKg -= kg;
  }
  return { totalLicensedKg, availableKg, ...figures };
}

/** Weights come as they were typed and are kept as numbers. */
function withNumbers(block) {
  // Blank fields are left as they came, since Number('') and Number(null) would make them 0. Zero
  // itself is kept as a weight.
  const weights = WEIGHTS.filter((field) => ![undefined, null, ''].includes(block[field]));
  const numbers = weights.map((field) => [field, Number(block[field])]);
  // '790' becomes 790, while '790 kg' gives NaN and is refused.
  if (numbers.some(([, number]) => Number.isNaN(number))) refuse(400, 'A weight is no number');
  return { ...block, ...Object.fromEntries(numbers) };
}

/** Tells somebody else, in the projects and on the phone. */
function tell(state, user, userId, card, { type, ...more }) {
  // Nobody is told of their own doing, so callers may pass every assignee.
  if (userId === user._id) return;
  const data = {
    cardId: card._id,
    boardId: boardIdOf(state, card),
    cardTitle: card.title,
    actorName: user.name,
    ...more,
  };
  // Runs first because its id is used again: the entry in the projects and the one from notify
  // share it.
  const { _id } = notify(state, userId, { type, data });
  own(state).notifications.push({ _id, userId, type, title: card.title, readAt: null, data });
}
