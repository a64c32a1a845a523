/*
 * Carries official letters from draft to sent, and on to an archive number and a printed form. New
 * letters and replies both start in addDraft and take their content through write; sending fixes
 * the time and notifies the recipients. Only a sent letter can be answered or numbered. The
 * letters module decides who may read or edit a letter and how it is shown, while this code
 * changes the shared list in state.correspondence.
 */
import { randomUUID } from 'node:crypto';
import { jalaliOf, tehranDay } from '../dates.mjs';
import { refuse } from '../http.mjs';
import { initialLetters, SUBJECTS } from '../letters/examples.mjs';
import {
  draftOf,
  isManager,
  isUnread,
  lettersIn,
  markRead,
  maySee,
  personOf,
  readable,
  referenceOf,
  threadOf,
  viewOf,
} from '../letters/letters.mjs';
import { publicPerson } from '../organisation.mjs';
import { date, drawForm } from '../printedForm.mjs';
import { notify } from './notifications.mjs';

export const initialState = () => ({ letters: initialLetters() });

/**
 * What a client may set. Status, sender, number and times aren't among them, so a body that
 * carries them changes nothing there.
 */
const FIELDS = [
  'body',
  'recipients',
  'hasAttachment',
  'referencedLetterId',
  'subjectTemplateId',
  'urgency',
];

/** Takes over the given fields alone: a reply sends only its text. */
function write(letter, body) {
  // Tests for presence and not for a value: an empty body text or a null is taken over, while a
  // field left out keeps what it had.
  for (const field of FIELDS) if (field in body) letter[field] = body[field];
  // Looks at the template of this request, not the stored one. An unknown or missing id leaves the
  // subject as it was.
  const template = SUBJECTS.find(({ _id }) => _id === body.subjectTemplateId);
  if (template) letter.subject = template.title;
  letter.updatedAt = new Date().toISOString();
}

/**
 * The empty recipients are there because sending and replying call array methods on them; write
 * replaces them if the body brings its own.
 */
function addDraft({ state, user }, body) {
  const letter = { _id: randomUUID(), fromUserId: user._id, status: 'draft', recipients: [] };
  write(letter, body);
  state.correspondence.letters.push(letter);
  return letter;
}

/**
 * A blank query matches any text that exists. A missing text doesn't match, so someone with
 * neither name nor email isn't found. Upper and lower case count as different.
 */
const holds = (query, ...texts) => texts.some((text) => text?.includes(query.trim()));

export const routes = {
  /** @type {Answers<'getCorrespondenceLetters'>} */
  'GET /letters': ({ user, state, query }) => {
    const letters = lettersIn(state, user, query.folder);
    // A missing, zero or unreadable pageSize becomes 20. The total is counted before the cut: with
    // 45 letters and a pageSize of 10, ten come back and the total says 45.
    const page = letters.slice(0, Number(query.pageSize) || 20);
    return {
      data: page.map((letter) => viewOf(state, user, letter)),
      pagination: { total: letters.length },
    };
  },

  /** @type {Answers<'getCorrespondenceUnreadCounts'>} */
  'GET /letters/unread-counts': ({ user, state }) => {
    const count = (folder) =>
      lettersIn(state, user, folder).filter((letter) => isUnread(letter, user)).length;
    return { data: { inbox: count('inbox'), cc: count('cc') } };
  },

  /** @type {Answers<'getCorrespondenceRecipients'>} */
  'GET /letters/recipients': ({ user, state, query }) => ({
    data: state.authentication.employees
      .filter(({ _id, name, email }) => _id !== user._id && holds(query.q ?? '', name, email))
      .slice(0, Number(query.pageSize) || 20)
      .map(({ _id }) => personOf(state, _id)),
  }),

  /** @type {Answers<'searchCorrespondenceReferences'>} */
  'GET /letters/references/search': ({ user, state, query }) => ({
    data: state.correspondence.letters
      .filter((letter) => letter.letterNumber && maySee(letter, user))
      .filter(({ letterNumber, subject }) => holds(query.q ?? '', letterNumber, subject))
      .map(referenceOf),
  }),

  /** @type {Answers<'getCorrespondenceLetter'>} */
  'GET /letters/:id': (call) => {
    const { user, state } = call;
    const letter = readable(call);
    // Opening a letter counts as reading it. It is marked before the views are built, so they are
    // made from the updated letter.
    markRead(letter, user);
    return {
      data: {
        ...viewOf(state, user, letter),
        thread: threadOf(state, user, letter).map((one) => viewOf(state, user, one)),
        senderSignatureDataUrl: state.correspondence.signatures[letter.fromUserId] ?? '',
      },
    };
  },

  /** @type {Answers<'createCorrespondenceLetter'>} */
  'POST /letters': (call) => ({
    data: viewOf(call.state, call.user, addDraft(call, call.body)),
  }),

  /** @type {Answers<'updateCorrespondenceLetter'>} */
  'PUT /letters/:id': (call) => {
    write(draftOf(call), call.body);
    return { success: true };
  },

  /** @type {Answers<'replyCorrespondenceLetter'>} */
  'POST /letters/:id/reply': (call) => {
    const { user, state } = call;
    const letter = readable(call);
    if (letter.status !== 'sent') refuse(409, 'This letter has not been sent yet');
    // Whoever writes after their own letter writes to the same people again.
    const others = letter.recipients.filter(({ userId }) => userId !== user._id);
    const isOwn = letter.fromUserId === user._id;
    // Suppose A wrote to B and D with a copy to C. When B replies, the letter goes to A with a
    // copy to C, and D drops out. When A writes again, B and D are addressed and C gets a copy, as
    // before. The last step keeps only userId and type, so nothing else stored with a recipient
    // passes into the new letter.
    const recipients = [
      ...(isOwn ? [] : [{ userId: letter.fromUserId, type: 'to' }]),
      ...others.filter(({ type }) => isOwn || type === 'cc'),
    ].map(({ userId, type }) => ({ userId, type }));
    const draft = addDraft(call, { body: '', recipients });
    // Set directly because write passes over both: the subject and the parent letter aren't in
    // FIELDS.
    Object.assign(draft, { subject: letter.subject, parentLetterId: letter._id });
    return { data: viewOf(state, user, draft) };
  },

  /** @type {Answers<'sendCorrespondenceLetter'>} */
  'POST /letters/:id/send': (call) => {
    const { user, state } = call;
    const letter = draftOf(call);
    // Both checks come before the change of status, so a refused letter stays a draft and nobody
    // is notified.
    if (!letter.body?.trim()) refuse(400, 'The letter has no text');
    if (!letter.recipients.some(({ type }) => type === 'to')) refuse(400, 'Nobody is addressed');
    Object.assign(letter, { status: 'sent', sentAt: new Date().toISOString() });
    for (const { userId, type } of letter.recipients) {
      // The copy flag decides the kind of notification and the folder it opens. Any type other
      // than cc counts as addressed directly.
      const isCopy = type === 'cc';
      notify(state, userId, {
        type: isCopy ? 'letter_cc' : 'letter',
        data: {
          route: 'CorrespondenceDetail',
          letterId: letter._id,
          folder: isCopy ? 'cc' : 'inbox',
          senderName: user.name,
          subject: letter.subject ?? '',
        },
      });
    }
    return { success: true };
  },

  /** @type {Answers<'assignCorrespondenceLetterNumber'>} */
  'POST /letters/:id/assign-number': (call) => {
    const { user, state } = call;
    if (!isManager(user)) refuse(403, 'Only the archive gives numbers');
    const letter = readable(call);
    if (letter.letterNumber || letter.status !== 'sent') {
      refuse(409, 'This letter has a number', { messageFa: 'این نامه شمارهٔ بایگانی دارد.' });
    }
    const numbered = state.correspondence.letters.filter(({ letterNumber }) => letterNumber);
    // The number is the Jalali year and a running count from 101: with four numbered letters the
    // next ends in 105. The count covers letters of earlier years too, so it doesn't start again
    // with a new year. Removing a numbered letter would make a number come up twice.
    letter.letterNumber = `${jalaliOf(tehranDay()).year}/${101 + numbered.length}`;
    return { success: true };
  },

  /** @type {Answers<'getCorrespondenceLetterPrint'>} */
  'GET /letters/:id/print': (call) => {
    // Any size other than a5 prints as a4, and the reply names the size that was used.
    const pageSize = call.query.pageSize === 'a5' ? 'a5' : 'a4';
    return { data: { html: drawLetter(call.state, readable(call), pageSize), pageSize } };
  },

  /** @type {Answers<'getCorrespondenceSubjects'>} */
  'GET /settings/subjects': () => ({ data: SUBJECTS }),
};

/**
 * Works for unsent letters too: without sentAt the date is that of the last change, and a text
 * stands in for the missing number.
 */
function drawLetter(state, letter, pageSize) {
  const sender = personOf(state, letter.fromUserId);
  const names = (type) =>
    letter.recipients
      .filter((recipient) => recipient.type === type)
      .map(({ userId }) => publicPerson(state, userId)?.name)
      .join('، ');
  return drawForm({
    title: letter.subject || 'نامهٔ رسمی',
    company: sender.organizationIds?.[0]?.name,
    reference: letter.letterNumber ?? 'در انتظار شماره',
    rows: [
      ['تاریخ', date(letter.sentAt ?? letter.updatedAt)],
      ['فرستنده', sender.name],
      ['گیرنده', names('to')],
      ['رونوشت', names('cc')],
    ],
    text: letter.body,
    signatures: [
      { label: sender.name, picture: state.correspondence.signatures[letter.fromUserId] },
    ],
    pageSize,
  });
}
