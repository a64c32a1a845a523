import { editsOf, withEdits } from './edits';

test("a save carries the user's own changes, and leaves a colleague's where they are", () => {
  const opened = { result: 'pending', notes: '', photos: ['a'], tons: 2 as number | undefined };
  const edited = { ...opened, notes: 'ice melted', tons: undefined };
  const now = { ...opened, result: 'pass', notes: 'late', photos: ['a', 'b'] };
  expect(withEdits(opened, edited, now)).toEqual({ ...now, notes: 'ice melted', tons: undefined });
});

test('what was put back after a lost answer goes out again', () => {
  const record = { glaze: 3, loss: 1 };
  const bodyOf = (kept: typeof record) => ({ ...kept });
  const arrived = editsOf(record, bodyOf, { glaze: 4, loss: 1 }).upon({ glaze: 3, loss: 2 });
  expect(arrived).toEqual({ glaze: 4, loss: 2 });
  const putBack = editsOf(record, bodyOf, { glaze: 3, loss: 1 });
  expect(putBack.standIn(arrived)).toBe(false);
  expect(putBack.upon(arrived)).toEqual({ glaze: 3, loss: 2 });
});
