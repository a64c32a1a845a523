/*
 * Checks how outgoingRequest deals with failures on the way. startGateway replaces the two
 * contract calls of `api` with mocks over one shared list, and each call takes the next fate from
 * `state.next`: 'offline' fails before the list is touched, 'lost' fails after it, and no fate
 * means success. The tests therefore depend on the exact order in which listing and creating are
 * called.
 */
import { api } from '../../../gateway/api';
import type { LegalRequest } from '../../../gateway/endpoints/legal';
import { EMPTY_DRAFT, newLegalRequest } from './draft';
import { outgoingRequest } from './outgoingRequest';

const REQUEST = newLegalRequest({ ...EMPTY_DRAFT, title: 'Feed' });

/** A gateway that fails the next requests as it is told to. */
function startGateway() {
  // Shares the title of REQUEST, but its date of 2020 lies far before any try, so it must not be
  // taken for the request just sent.
  const older = { _id: 'older', title: 'Feed', contractType: 'other', createdAt: '2020-01-01' };
  const filed = [older as LegalRequest];
  const state: { next: ('lost' | 'offline')[] } = { next: [] };
  const answer = async <Data>(work: () => Data) => {
    const fate = state.next.shift();
    if (fate === 'offline') throw new Error('offline');
    const data = work();
    if (fate === 'lost') throw new Error('lost');
    return { data };
  };
  jest.spyOn(api, 'listLegalContracts').mockImplementation(() => answer(() => filed));
  jest.spyOn(api, 'createLegalContract').mockImplementation(({ title, contractType }) =>
    answer(() => {
      // Counted before the push: with `older` in the list, the first new id is 'new-1'.
      const _id = `new-${filed.length}`;
      filed.push({ _id, title, contractType, createdAt: new Date().toISOString() });
      return filed.at(-1)!;
    }),
  );
  return { state, filed };
}

test('a request that never arrived goes out again', async () => {
  const { state, filed } = startGateway();
  const send = outgoingRequest();
  state.next = ['offline'];
  // The fate is used up by the create call, so the list that is read afterwards answers, and shows
  // only `older`.
  await expect(send(REQUEST)).rejects.toThrow('offline');
  await expect(send(REQUEST)).resolves.toBe('new-1');
  expect(filed).toHaveLength(2);
});

test('a request whose answer was lost is filed once, however long that stays unknown', async () => {
  const { state, filed } = startGateway();
  state.next = ['lost'];
  // Filed, then lost: the list read after the failure already finds the entry, so the caller sees
  // no error.
  await expect(outgoingRequest()(REQUEST)).resolves.toBe('new-1');

  const send = outgoingRequest();
  // In order: the create call files but loses its answer, the check after it fails, and so does
  // the check that opens the second try.
  state.next = ['lost', 'offline', 'offline'];
  const changed = { ...REQUEST, title: 'Nets' };
  await expect(send(changed)).rejects.toThrow('lost');
  await expect(send(changed)).rejects.toThrow('offline');
  // The list answers again and shows 'Nets' as filed, but the brief differs from what was tried,
  // so this is refused instead of passing as sent.
  await expect(send({ ...changed, briefText: 'soon' })).rejects.toThrow(/تغییر/);
  await expect(send(changed)).resolves.toBe('new-2');
  expect(filed).toHaveLength(3);
});
