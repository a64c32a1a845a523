import { act, renderHook } from '@testing-library/react';
import { api } from '../gateway/api';
import { beginSession } from '../gateway/currentSession';
import { useOutgoingLetter } from './useOutgoingLetter';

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
