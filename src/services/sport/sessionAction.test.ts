import type { SportSession } from '../../gateway/endpoints/sport';
import { sessionAction } from './sessionAction';

test.each<[label: string, session: Partial<SportSession>]>([
  ['sport.cancelMine', { iAmRegistered: true, canCancel: true, isFull: true }],
  ['sport.cancelClosed', { iAmRegistered: true, registrationOpen: true }],
  ['sport.register', { registrationOpen: true, isFull: true }],
  ['sport.full', { isFull: true }],
  ['sport.notOpen', { canCancel: true }],
])('%s', (label, session) => {
  expect(sessionAction({ _id: 'session', ...session }).label).toBe(label);
});
