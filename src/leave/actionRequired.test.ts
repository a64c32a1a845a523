/*
 * Checks whose turn a request is and which failures reach the caller of fetchLeaveActionRequired.
 * The api is mocked as one empty object that answer() fills with both calls the function may make.
 * That object is shared by the tests, so each must set its answers before it asks.
 */
import { api } from '../gateway/api';
import type { LeaveRequest } from '../gateway/endpoints/leave';
import { fetchLeaveActionRequired } from './actionRequired';

jest.mock('../gateway/api', () => ({ api: {} }));

const request = (_id: string, status: string, people: Partial<LeaveRequest> = {}) => ({
  _id,
  status,
  ...people,
});
/**
 * People appear both as a bare id and as an object with _id, and one status is in mixed case, so
 * both forms must be understood.
 */
const PENDING = [
  request('successor', 'pending_successor', { successorId: 'me', managerId: 'other' }),
  request('manager', 'Pending_Manager', { managerId: { _id: 'me', name: 'Me' } }),
  request('old', 'pending', { managerId: 'other', successorId: 'me' }),
  request('hr', 'pending_hr', { managerId: 'me' }),
  request('done', 'approved', { managerId: 'me' }),
];

const answer = (named: () => Promise<unknown>, pending: unknown = PENDING) =>
  Object.assign(api, {
    getLeaveActionRequiredRequests: named,
    getLeaveAdminRequests: async () => ({ data: pending }),
  });
const found = async (user: Parameters<typeof fetchLeaveActionRequired>[0]) =>
  (await fetchLeaveActionRequired(user)).map(({ _id }) => _id);

// The third user shows that roleSlug wins over role: as HR and not admin, 'old' is lost, because
// its manager is somebody else.
test.each([
  [{ id: 'me', role: 'user' }, ['successor', 'manager']],
  [{ id: 'boss', role: 'admin' }, ['successor', 'manager', 'old', 'hr']],
  [{ id: 'me', role: 'admin', roleSlug: 'HR' }, ['successor', 'manager', 'hr']],
  [{}, []],
  [null, []],
])('%o decides %o of all that are pending', async (user, ids) => {
  answer(async () => ({ data: [] }));
  expect(await found(user)).toEqual(ids);
});

test('the gateway’s own list is taken as it is', async () => {
  answer(async () => ({ data: [request('mine', 'approved')] }));
  expect(await found({ id: 'boss', role: 'admin' })).toEqual(['mine']);
});

// 'offline' surfaces when the second list is empty, but is swallowed when that list has requests.
// A 403 counts as having none.
test('a failure is no empty list, unless the other one has something', async () => {
  answer(() => Promise.reject(new Error('offline')), null);
  await expect(found({ id: 'me' })).rejects.toThrow('offline');
  answer(() => Promise.reject(new Error('offline')));
  expect(await found({ id: 'me' })).toEqual(['successor', 'manager']);
  answer(async () => ({ data: [] }));
  Object.assign(api, { getLeaveAdminRequests: () => Promise.reject(new Error('slow')) });
  await expect(found({ id: 'me' })).rejects.toThrow('slow');
  answer(() => Promise.reject(Object.assign(new Error('Forbidden'), { status: 403 })), null);
  expect(await found({ id: 'me' })).toEqual([]);
});
