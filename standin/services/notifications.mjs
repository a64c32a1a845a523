/*
 * Stores notifications and hands them out by long polling. A client sends back the cursor of its
 * last answer, and its request is held until an item with a higher position is there for that
 * user, time runs out, the connection closes or the state is reset. `notify` and `onReset` wake
 * all requests held for a state, and each then checks for itself whether it can answer.
 */
import { randomUUID } from 'node:crypto';

const HOLD = 25_000;
/**
 * Held requests by state, kept outside it. The weak keys let an entry go together with its state.
 */
const waiting = new WeakMap();

export function initialState() {
  return { items: [] };
}

/**
 * The woken requests answer if `state.notifications` has been replaced by the time they go on.
 */
export function onReset({ state }) {
  for (const release of waitersOf(state)) release();
}

/**
 * Gives a user a notification; a phone that waits gets it at once. Positions follow the clock, so
 * that a phone which stored one before a restart of the server still gets what comes later.
 */
export function notify(state, userId, item) {
  const { items } = state.notifications;
  // `item` may replace the defaults above it but not the fields below. Positions strictly rise:
  // two items in millisecond 1000 get 1000 and 1001.
  const notification = {
    _id: randomUUID(),
    priority: 'normal',
    createdAt: new Date().toISOString(),
    data: {},
    ...item,
    userId,
    position: Math.max(Date.now(), (items.at(-1)?.position ?? 0) + 1),
    delivered: false,
    read: false,
  };
  items.push(notification);
  // Each release removes itself from the set during this loop, which a Set allows.
  for (const release of waitersOf(state)) release();
  return notification;
}

export const routes = {
  /** @type {Answers<'getNotifications'>} */
  'GET /me': ({ user, state, query }) => {
    const items = itemsOf(state, user);
    const limit = Number(query.limit) || 100;
    return answer(state, items.slice(-limit).reverse());
  },

  /** @type {Answers<'waitForNotifications'>} */
  'GET /wait': (call) => waitForNews(call),

  /** @type {Answers<'markNotificationsDelivered'>} */
  'POST /delivered': ({ user, state, body }) => mark(state, user, body.ids, 'delivered'),
  /** @type {Answers<'markNotificationsRead'>} */
  'POST /read': ({ user, state, body }) => mark(state, user, body.ids, 'read'),
};

/** @param {Call} call */
async function waitForNews({ user, state, query, response, standin }) {
  const asked = Number(query.cursor);
  // Without a usable cursor, the wait is for what comes from now on.
  const cursor = query.cursor && Number.isFinite(asked) ? asked : lastPosition(state);
  const until = Date.now() + (standin.holdMs ?? HOLD);
  // Remembered to tell a reset, which puts another object in its place.
  const run = state.notifications;
  for (;;) {
    // Looked up anew in each round, since a wake-up may be for another user's item.
    const items = itemsOf(state, user).filter((item) => item.position > cursor);
    const over = Date.now() >= until || response.destroyed || run !== state.notifications;
    if (items.length > 0 || over) return answer(state, items, cursor);
    await nextChange(state, response, until - Date.now());
  }
}

function waitersOf(state) {
  if (!waiting.has(state)) waiting.set(state, new Set());
  return waiting.get(state);
}

/** @returns {Promise<void>} */
function nextChange(state, response, milliseconds) {
  const waiters = waitersOf(state);
  return new Promise((resolve) => {
    // Runs for whichever comes first of timer, news and close, and undoes the other two, so that
    // rounds leave no listeners behind.
    const release = () => {
      clearTimeout(timer);
      waiters.delete(release);
      response.off('close', release);
      resolve();
    };
    const timer = setTimeout(release, Math.max(milliseconds, 1));
    waiters.add(release);
    response.on('close', release);
  });
}

function itemsOf(state, user) {
  return state.notifications.items.filter((item) => item.userId === user._id);
}

function lastPosition(state) {
  // One less than the clock, so that an item stored in this same millisecond still lies after the
  // cursor.
  return state.notifications.items.at(-1)?.position ?? Date.now() - 1;
}

function answer(state, items, cursor = 0) {
  // The cursor moves past other users' items too, and never back behind the one that was sent.
  return { data: items, meta: { nextCursor: String(Math.max(cursor, lastPosition(state))) } };
}

function mark(state, user, ids, field) {
  // Anything but an array marks nothing. The count includes items that were marked before.
  const wanted = new Set(Array.isArray(ids) ? ids.map(String) : []);
  const items = itemsOf(state, user).filter((item) => wanted.has(item._id));
  for (const item of items) item[field] = true;
  return { success: true, count: items.length };
}
