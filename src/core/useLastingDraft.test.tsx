import { act, renderHook } from '@testing-library/react';
import { beginSession } from '../gateway/currentSession';
import { RequestFailure } from '../gateway/failures';
import { noteAppOpen } from './appClosing';
import { added } from './proofs';
import { useLastingDraft } from './useLastingDraft';
import { useWrite } from './useWrite';

const open = (stored = '') => renderHook(() => useLastingDraft('record 1', { notes: stored }));

/** Fills the form in on an open app, and gives what closes both. */
function fillIn(notes: string) {
  const closeApp = noteAppOpen();
  const { result, unmount } = open();
  act(() => result.current.change({ notes }));
  return { result, unmount, closeApp };
}

const close = ({ unmount, closeApp }: ReturnType<typeof fillIn>) => {
  closeApp();
  unmount();
};

test('a form that the app closes over is taken up again, once and by the same employee', () => {
  close(fillIn('Half of it'));
  expect(open('Changed by a colleague').result.current.draft.notes).toBe('Changed by a colleague');
  const { result } = open();
  expect(result.current.draft.notes).toBe('Half of it');
  act(() => result.current.reset());
  expect(result.current.draft.notes).toBe('');
  expect(open().result.current.draft.notes).toBe('');

  close(fillIn('For her eyes only'));
  beginSession();
  expect(open().result.current.draft.notes).toBe('');

  close(fillIn('Yesterday'));
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 86_400_000);
  expect(open().result.current.draft.notes).toBe('');
  now.mockRestore();
});

test('one that was left, or sent after all, begins anew', () => {
  fillIn('Left').unmount();
  expect(open().result.current.draft.notes).toBe('');

  const sending = fillIn('Sent');
  close(sending);
  sending.result.current.reset();
  expect(open().result.current.draft.notes).toBe('');
});

test('what is on its way, or may have arrived, is not filed again by the form that comes back', async () => {
  const filed: object[] = [];
  let isCut = false;
  let loseAnswer = () => {};
  const readFiled = async () => {
    if (isCut) throw new RequestFailure('offline', 'Network error.');
    return [...filed];
  };
  const useForm = () => {
    const { draft, change, tries } = useLastingDraft('advance', { amount: '' });
    const { write } = useWrite('advances', readFiled);
    const file = () => {
      filed.push(draft);
      return new Promise<object>((_resolve, reject) => {
        loseAnswer = () => reject(new RequestFailure('offline', 'Network error.'));
      });
    };
    const isAlike = (kept: object, sent: object) => JSON.stringify(kept) === JSON.stringify(sent);
    const send = () => write({ tries, request: file, proof: added((now) => now, draft, isAlike) });
    return { draft, change, send };
  };
  const fill = (amount: string, form: { current: ReturnType<typeof useForm> }) =>
    act(() => form.current.change({ amount }));

  const closeApp = noteAppOpen();
  const { result, unmount } = renderHook(useForm);
  fill('8', result);
  await act(async () => void result.current.send());
  closeApp();
  unmount();
  noteAppOpen();
  const early = renderHook(useForm);
  expect(early.result.current.draft.amount).toBe('');
  early.unmount();

  isCut = true;
  await act(async () => loseAnswer());
  isCut = false;
  const { result: back } = renderHook(useForm);
  expect(back.current.draft.amount).toBe('8');
  fill('9', back);
  await act(async () => void (await back.current.send()));
  expect(filed).toEqual([{ amount: '8' }]);
});
