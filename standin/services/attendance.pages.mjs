/*
 * Lets employees who are at work page each other, and serves the inboxes for pages and
 * notifications. Presence comes from presentAt, so it follows the punches and is not stored with
 * the pages. A come_to_me page is stored and the colleague notified; a where_are_you question is
 * answered at once and leaves no record.
 */
import { randomUUID } from 'node:crypto';
import { findById, refuse } from '../http.mjs';
import { publicPerson } from '../organisation.mjs';
import { presentAt } from './attendance.punches.mjs';
import { notify } from './notifications.mjs';

export function initialState() {
  return { pages: [] };
}

export const routes = {
  /** @type {Answers<'getPagePresentUsers'>} */
  'GET /page-requests/present-users': ({ state }) => ({
    data: state.authentication.employees.flatMap(({ _id, name }) => {
      const place = presentAt(state, _id);
      return place ? [{ userId: _id, name, workPlaceName: place.name }] : [];
    }),
  }),

  /** @type {Answers<'createPageRequest'>} */
  'POST /page-requests': ({ user, state, body }) => {
    if (!['come_to_me', 'where_are_you'].includes(body.mode)) refuse(400, 'Unknown mode');
    const place = presentAt(state, user._id);
    // The sender has to be present for both modes, so this comes before they part.
    if (!place) refuse(403, 'Only users present at an allowed work location can page others');
    const colleague = findById(state.authentication.employees, body.toUserId, 'Employee');
    const theirs = presentAt(state, colleague._id);
    // Answered ahead of the refusal below, because absence is a valid answer to this question: the
    // area is then unknown.
    if (body.mode === 'where_are_you') {
      const location = theirs
        ? { workPlaceName: theirs.name, campusLabel: theirs.campusLabel }
        : { area: 'unknown' };
      return { data: { location } };
    }
    if (!theirs)
      refuse(409, 'This colleague has left', { messageFa: 'این همکار الان سر کار نیست.' });
    const page = {
      _id: randomUUID(),
      fromUserId: user._id,
      toUserId: colleague._id,
      mode: body.mode,
      createdAt: new Date().toISOString(),
      readAt: null,
    };
    state.attendance.pages.unshift(page);
    notify(state, colleague._id, {
      type: 'page',
      priority: 'high',
      data: { fromName: user.name, route: 'Page' },
    });
    return { data: page };
  },

  /** @type {Answers<'getPageInbox'>} */
  'GET /page-requests/inbox': ({ user, state }) => ({
    data: state.attendance.pages
      .filter(({ toUserId }) => toUserId === user._id)
      .map((page) => ({ ...page, fromUserId: publicPerson(state, page.fromUserId) })),
  }),

  /** @type {Answers<'markPageRequestRead'>} */
  'PATCH /page-requests/:id/read': ({ user, state, params }) => {
    const page = findById(state.attendance.pages, params.id, 'Page');
    // A page addressed to someone else is answered as not found, which does not tell the caller
    // that it exists.
    if (page.toUserId !== user._id) refuse(404, 'Page not found');
    // Keeps the time of the first reading when the call is repeated.
    page.readAt ??= new Date().toISOString();
    return { data: page };
  },

  /** @type {Answers<'getUnifiedInbox'>} */
  'GET /inbox/pending': ({ user, state, query }) => {
    // A missing or unreadable since becomes 0, so all of the user's notifications are returned.
    const since = Date.parse(query.since) || 0;
    const now = new Date().toISOString();
    const data = state.notifications.items.filter(
      ({ userId, createdAt }) => userId === user._id && Date.parse(createdAt) > since,
    );
    // The next cursor is the createdAt of the last match in stored order. Without a match the
    // caller's own since comes back, or the present time if none was sent.
    return { data, meta: { nextSince: data.at(-1)?.createdAt ?? query.since ?? now } };
  },
};
