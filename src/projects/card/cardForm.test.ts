/*
 * Checks which title stays when an answer refills a form: the stored one, unless the user typed on
 * or only outer blanks differ.
 */
import { refilled } from './cardForm';

const asked = { title: 'Trout', description: 'Frozen ', priority: 'low' };

test.each([
  ['what was sent by what was stored', asked, { ...asked, title: 'Trout, Oman' }, 'Trout, Oman'],
  ['nothing that was typed since', { ...asked, title: 'Tr' }, asked, 'Tr'],
  ['no blank after a word', { ...asked, title: 'Trout ' }, asked, 'Trout '],
])('an answer replaces %s', (_what, now, held, title) => {
  expect(refilled(now, asked, held).title).toBe(title);
});
