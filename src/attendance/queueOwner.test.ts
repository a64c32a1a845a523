import { claimQueuesFor, keepQueuesFor } from './queueOwner';

const PUNCHES = 'velm_pending_nfc_qr_punches';
const LOGS = 'pending_location_logs';

beforeEach(() => localStorage.clear());

it('keeps the queues of each employee apart, and gives them back', async () => {
  await claimQueuesFor('sara');
  localStorage.setItem(PUNCHES, '["sara 1"]');
  // What the phone's services still held belongs to the one who leaves.
  await claimQueuesFor('amir', async () => localStorage.setItem(LOGS, '["sara 2"]'));
  expect([localStorage.getItem(PUNCHES), localStorage.getItem(LOGS)]).toEqual(['[]', '[]']);

  localStorage.setItem(PUNCHES, '["amir 1"]');
  await claimQueuesFor('sara');
  expect(localStorage.getItem(PUNCHES)).toBe('["sara 1"]');
  expect(localStorage.getItem(LOGS)).toBe('["sara 2"]');

  await claimQueuesFor('amir');
  expect(localStorage.getItem(PUNCHES)).toBe('["amir 1"]');
});

it('leaves the queues where they are for the same employee, and for the first one known', async () => {
  localStorage.setItem(PUNCHES, '["sara 1"]');
  await claimQueuesFor('sara');
  await claimQueuesFor('sara');
  await keepQueuesFor('sara');
  expect(localStorage.getItem(PUNCHES)).toBe('["sara 1"]');
});
