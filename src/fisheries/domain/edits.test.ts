/*
 * Checks how a user's edits are merged into a record that colleagues have changed since it was
 * opened, and which differences count as changes.
 */
import { isSame, withEdits } from './edits';

// Both sides changed `notes`, and there the user's text wins.
test("a save carries the user's own changes, and leaves a colleague's where they are", () => {
  const opened = { result: 'pending', notes: '', photos: ['a'], tons: 2 as number | undefined };
  const edited = { ...opened, notes: 'ice melted', tons: undefined };
  const now = { ...opened, result: 'pass', notes: 'late', photos: ['a', 'b'] };
  expect(withEdits(opened, edited, now)).toEqual({ ...now, notes: 'ice melted', tons: undefined });
});

// `tons` is undefined before and after, so only its absence from the opened values marks it as a
// change.
test('a number that was emptied goes out empty, where only what nobody touched is known', () => {
  const edited: { notes: string; tons?: number } = { notes: '', tons: undefined };
  expect(withEdits({ notes: '' }, edited, { notes: 'late', tons: 2 })).toEqual({
    notes: 'late',
    tons: undefined,
  });
});

// Only `id` was changed, but its group takes Sara along, or id 2 would carry Reza's name.
test('what belongs together is never half a colleague’s', () => {
  const opened = { id: '1', name: 'Sara', notes: '' };
  const edited = { ...opened, id: '2' };
  const now = { id: '3', name: 'Reza', notes: 'late' };
  expect(withEdits(opened, edited, now, [['id', 'name']])).toEqual({ ...edited, notes: 'late' });
});

test('a blank that the keyboard left behind is no change', () => {
  expect(isSame(['by phone ', 2], ['by phone', 2])).toBe(true);
  expect(isSame(['by phone', 2], ['byphone', 2])).toBe(false);
});
