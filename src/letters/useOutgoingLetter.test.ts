import { act, renderHook } from '@testing-library/react';
import { api } from '../gateway/api';
import { beginSession } from '../gateway/currentSession';
import type { LetterRecord } from '../gateway/endpoints/correspondence';
import { RequestFailure } from '../gateway/failures';
import { useOutgoingLetter } from './useOutgoingLetter';

afterEach(() => jest.restoreAllMocks());

test('who closes a reply that went out unanswered, and writes it once more, sends it once', async () => {
  beginSession();
  const draft = { parentLetterId: 'asked', fromUserId: 'me', status: 'draft' };
  const letters: LetterRecord[] = ['first', 'second'].map((_id) => ({ _id, ...draft }));
  let isCut = false;
  const offline = () => new RequestFailure('offline', 'Network error.');
  jest.spyOn(api, 'getCorrespondenceLetter').mockImplementation(async (id) => {
    if (isCut) throw offline();
    return { data: { ...letters.find(({ _id }) => _id === id)!, thread: letters } };
  });
  jest.spyOn(api, 'updateCorrespondenceLetter').mockResolvedValue({ success: true });
  const send = jest.spyOn(api, 'sendCorrespondenceLetter').mockImplementation(async () => {
    letters[0] = { ...letters[0]!, status: 'sent', body: 'Yes' };
    isCut = true;
    throw offline();
  });
  const reply = async (draftId: string) => {
    const { result, unmount } = renderHook(() => useOutgoingLetter(draftId, 'answer to asked'));
    let sent: unknown;
    await act(async () => void (sent = await result.current.send({ body: 'Yes' })));
    unmount();
    return sent;
  };
  expect(await reply('first')).toBeUndefined();
  isCut = false;
  expect(await reply('second')).toMatchObject({ id: 'first' });
  expect(send).toHaveBeenCalledTimes(1);
});

test('a letter whose draft arrives after a sign-out is not sent by the next employee', async () => {
  beginSession();
  jest.spyOn(api, 'getCorrespondenceLetters').mockResolvedValue({ data: [] });
  const create = jest.spyOn(api, 'createCorrespondenceLetter').mockImplementation(async () => {
    beginSession();
    return { data: { _id: 'letter' } };
  });
  const send = jest.spyOn(api, 'sendCorrespondenceLetter').mockResolvedValue({ success: true });
  const { result } = renderHook(() => useOutgoingLetter());
  await act(async () => void (await result.current.send({ body: 'a' })));
  expect(create).toHaveBeenCalledTimes(1);
  expect(send).not.toHaveBeenCalled();
});
