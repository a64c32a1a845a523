/*
 * Checks that outgoingLetter neither makes a second draft nor sends twice when tries fail, and
 * that a change of session stops the sending. startGateway replaces four calls of `api` with mocks
 * that share `state` and `sent`; the tests switch `state.offline` and `state.losesAnswer` between
 * tries.
 */
import { api } from '../gateway/api';
import { beginSession } from '../gateway/currentSession';
import { outgoingLetter } from './outgoingLetter';

/** A gateway that keeps one letter, and loses answers where it is told to. */
function startGateway() {
  const sent: string[] = [];
  const state = { drafts: 0, body: '', offline: false, losesAnswer: false };
  // Called first in each mock, so an offline call fails without changing anything.
  const reach = () => {
    if (state.offline) throw new Error('offline');
  };
  jest.spyOn(api, 'createCorrespondenceLetter').mockImplementation(async ({ body }) => {
    reach();
    Object.assign(state, { drafts: state.drafts + 1, body });
    return { data: { _id: 'letter' } };
  });
  jest.spyOn(api, 'updateCorrespondenceLetter').mockImplementation(async (_id, { body }) => {
    reach();
    // A sent letter can't be edited, so a retry that saved before asking for the status would fail
    // here.
    if (sent.length) throw new Error('sent before');
    state.body = body;
    return {};
  });
  jest.spyOn(api, 'sendCorrespondenceLetter').mockImplementation(async () => {
    reach();
    sent.push(state.body);
    if (!state.losesAnswer) return {};
    // The letter is already in `sent`; going offline as well keeps the sender from learning that
    // by a status check.
    state.offline = true;
    throw new Error('lost');
  });
  jest.spyOn(api, 'getCorrespondenceLetter').mockImplementation(async () => {
    reach();
    return { data: { _id: 'letter', status: sent.length ? 'sent' : 'draft' } };
  });
  return { state, sent };
}

test('a letter whose sending failed goes out from the same draft', async () => {
  const { state, sent } = startGateway();
  const letter = outgoingLetter();
  await letter.save({ body: 'a' });
  state.offline = true;
  // Fails while updating the draft, so 'b' is neither stored nor sent.
  await expect(letter.send({ body: 'b' })).rejects.toThrow('offline');
  state.offline = false;
  // The draft from the first save is updated to 'c' and sent, hence one draft in all.
  await expect(letter.send({ body: 'c' })).resolves.toBe('letter');
  expect([state.drafts, sent]).toEqual([1, ['c']]);
});

test('a letter that arrived without an answer counts as sent, other words do not', async () => {
  const { state, sent } = startGateway();
  state.losesAnswer = true;
  const letter = outgoingLetter();
  await expect(letter.send({ body: 'a' })).rejects.toThrow('lost');
  state.offline = false;
  // The status now says sent, but the words tried were 'a', so the changed letter is refused.
  await expect(letter.send({ body: 'changed' })).rejects.toThrow(/پیش‌تر فرستاده شده/);
  // Same words as the try that was lost: it resolves without sending again.
  await expect(letter.send({ body: 'a' })).resolves.toBe('letter');
  expect(sent).toEqual(['a']);
});

test('a letter whose draft arrives after a sign-out is not sent by the next employee', async () => {
  const { state, sent } = startGateway();
  // Not awaited: send has already noted its session when the next line begins another.
  const sending = outgoingLetter().send({ body: 'a' });
  beginSession();
  await expect(sending).rejects.toThrow();
  expect([state.drafts, sent]).toEqual([1, []]);
});
