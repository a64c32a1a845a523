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
    const { result, unmount } = renderHook(() => useOutgoingLetter({}, draftId, 'answer to asked'));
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
  const tries = {};
  const { result } = renderHook(() => useOutgoingLetter(tries));
  await act(async () => void (await result.current.send({ body: 'a' })));
  expect(create).toHaveBeenCalledTimes(1);
  expect(send).not.toHaveBeenCalled();
});

test('a letter goes out while its folder can’t be listed, and no step of it twice', async () => {
  beginSession();
  const kept: LetterRecord[] = [];
  const offline = new RequestFailure('offline', 'Network error.');
  const failing = (status: number) =>
    Object.assign(new RequestFailure('refused', 'Out of order'), { status });
  const list = jest.spyOn(api, 'getCorrespondenceLetters').mockRejectedValue(failing(500));
  const create = jest.spyOn(api, 'createCorrespondenceLetter').mockImplementation(async () => {
    kept.push({ _id: 'new', status: 'draft', body: 'a' });
    return { data: { _id: 'new' } };
  });
  const update = jest.spyOn(api, 'updateCorrespondenceLetter').mockResolvedValue({ success: true });
  const send = jest.spyOn(api, 'sendCorrespondenceLetter');
  const tries = {};
  const { result } = renderHook(() => useOutgoingLetter(tries));
  const press = async (button: 'send' | 'save' = 'send', body = 'a') => {
    let sent: unknown;
    await act(async () => void (sent = await result.current[button]({ body })));
    return sent;
  };
  send.mockRejectedValueOnce(failing(400));
  expect(await press()).toBeUndefined();
  send.mockImplementationOnce(async () => {
    kept[0]!.status = 'sent';
    throw offline;
  });
  expect(await press()).toBeUndefined();
  expect(await press()).toBeUndefined();
  list.mockImplementation(async (filter) => ({
    data: filter?.folder === 'sent' ? kept : [],
  }));
  expect(await press()).toMatchObject({ id: 'new' });
  expect([create, update, send].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 2]);

  // The next one may have been stored, so saving it must not make another.
  list.mockRejectedValue(failing(500));
  create.mockRejectedValueOnce(offline);
  expect(await press('send', 'b')).toBeUndefined();
  expect(await press('save', 'b')).toBeUndefined();
  expect(create).toHaveBeenCalledTimes(2);
});
