/*
 * Decides which letters a person may see, read and change, and shapes them for the app. A letter
 * is found by id in the shared state and passes `maySee` before `readable` returns it; `draftOf`
 * adds the stricter checks for writing. Folders, threads and unread marks rest on the same small
 * tests of writer, recipient and sent status. The functions return the stored letters themselves,
 * except `viewOf` and `referenceOf`, which build new objects.
 */
import { refuse } from '../http.mjs';

export const isManager = ({ role, permissions }) =>
  role === 'super_admin' || permissions.includes('correspondence.manage');

const isOwn = (letter, user) => letter.fromUserId === user._id;
const isSent = ({ status }) => status === 'sent';
/**
 * Takes the first match, so someone listed under both `to` and `cc` has only the part that comes
 * first.
 */
const partOf = (letter, user) => letter.recipients.find(({ userId }) => userId === user._id);
const hasPart = (type) => (letter, user) => isSent(letter) && partOf(letter, user)?.type === type;

const FOLDERS = {
  inbox: hasPart('to'),
  cc: hasPart('cc'),
  sent: (letter, user) => isSent(letter) && isOwn(letter, user),
  drafts: (letter, user) => !isSent(letter) && isOwn(letter, user),
  // Empty for anyone but a manager, and a draft isn't listed before it is sent.
  pending_numbering: (letter, user) => isManager(user) && isSent(letter) && !letter.letterNumber,
};

/**
 * A draft has no `sentAt`, so its last change dates it. Each letter needs one of the two, because
 * the sorting calls a string method on the result.
 */
const dateOf = ({ sentAt, updatedAt }) => sentAt ?? updatedAt;

/** The newest first. */
export function lettersIn(state, user, folder) {
  const belongs = FOLDERS[folder] ?? refuse(400, 'Unknown folder');
  // `filter` makes a new array, so sorting it leaves the stored order as it is.
  return state.correspondence.letters
    .filter((letter) => belongs(letter, user))
    .sort((a, b) => dateOf(b).localeCompare(dateOf(a)));
}

export const isUnread = (letter, user) =>
  isSent(letter) && partOf(letter, user) !== undefined && !partOf(letter, user).readAt;

/**
 * A draft is visible to its writer alone; even a manager or a named recipient sees it only once it
 * is sent.
 */
export const maySee = (letter, user) =>
  isOwn(letter, user) || (isSent(letter) && (isManager(user) || !!partOf(letter, user)));

export function markRead(letter, user) {
  // The first reading time stays, since a letter that is already read is skipped.
  if (isUnread(letter, user)) partOf(letter, user).readAt = new Date().toISOString();
}

/** The letter that may be read, or 404. */
export function readable({ state, user, params }) {
  const letter = state.correspondence.letters.find(({ _id }) => _id === params.id);
  // A hidden letter gets the same answer as a missing one, so the reply doesn't tell that it
  // exists.
  return letter && maySee(letter, user) ? letter : refuse(404, 'Letter not found');
}

/** The caller's own draft, to change or to send. */
export function draftOf(call) {
  const letter = readable(call);
  if (!isOwn(letter, call.user)) refuse(403, 'Only the writer can do this');
  if (isSent(letter)) {
    refuse(409, 'This letter has already been sent', { messageFa: 'این نامه ارسال شده است.' });
  }
  return letter;
}

/** The letters that answer one another, the oldest first. */
export function threadOf(state, user, letter) {
  const { letters } = state.correspondence;
  // Climbs to the letter whose parent is absent or can't be found. Parent links must not form a
  // loop, or this would never end.
  const rootOf = (one) => {
    const parent = letters.find(({ _id }) => _id === one.parentLetterId);
    return parent ? rootOf(parent) : one._id;
  };
  const root = rootOf(letter);
  // The root is found among all letters and visibility is checked afterwards, so a reader's thread
  // can have gaps.
  return letters
    .filter((other) => rootOf(other) === root && maySee(other, user))
    .sort((a, b) => dateOf(a).localeCompare(dateOf(b)));
}

export function personOf(state, id) {
  const person = state.authentication.employees.find(({ _id }) => _id === id);
  // An unknown id comes back as the bare string, which is why `viewOf` reads the sender's
  // organizations with `?.`.
  if (!person) return id;
  const { _id, name, email, phone, organizations } = person;
  return { _id, name, email, phone, organizationIds: organizations };
}

/** A letter as the app gets it, with the people and letters that it names. */
export function viewOf(state, user, letter) {
  const sender = personOf(state, letter.fromUserId);
  const referenced = state.correspondence.letters.find(
    ({ _id }) => _id === letter.referencedLetterId,
  );
  return {
    ...letter,
    fromUserId: sender,
    fromOrganizationId: sender.organizationIds?.[0],
    recipients: letter.recipients.map((recipient) => ({
      ...recipient,
      userId: personOf(state, recipient.userId),
    })),
    referencedLetterId: referenced ? referenceOf(referenced) : null,
    unread: isUnread(letter, user),
  };
}

export const referenceOf = ({ _id, letterNumber, subject, sentAt }) => ({
  _id,
  letterNumber,
  subject,
  sentAt,
});
