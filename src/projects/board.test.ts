/*
 * Checks the functions behind a board: its month grid, the paging between months, the list that
 * holds a card, the lists beside it and the boards for exports. Each test hands over small data
 * and compares what comes back, with nothing rendered. The list tests share one constant, which
 * works because withCardIn returns new lists and leaves the given ones as they were.
 */
import type { PmCard, PmList } from '../gateway/endpoints/projectManagement';
import { neighboursOf, withCardIn } from './boardLists';
import { collectExportBoards } from './exportBoards';
import { monthGrid, shiftMonth } from './monthGrid';

// The empty cells count from Sunday: 1 August 2026 is a Saturday, hence 6, and 1 February 2026 a
// Sunday, hence 0. 2028 is a leap year.
test.each([
  ['2026-02-10', 0, 28],
  ['2028-02-10', 2, 29],
  ['2026-08-31', 6, 31],
])('the month of %s begins after %i empty cells and has %i days', (day, emptyBefore, length) => {
  // Without a zone this is local noon; a bare date would be read as UTC and fall on the day before
  // west of Greenwich.
  const grid = monthGrid([], new Date(`${day}T12:00:00`));
  expect([grid.emptyBefore, grid.days.length]).toEqual([emptyBefore, length]);
});

test('cards stand on the days on which they are due, in the order of the board', () => {
  const december = new Date(2026, 11, 3);
  const due = (_id: string, dueDate?: string): PmCard => ({ _id, dueDate });
  const { days } = monthGrid(
    [
      due('noon', '2026-12-17T12:00:00.000Z'),
      due('next month', '2027-01-17T12:00:00.000Z'),
      due('none'),
      due('unreadable', 'soon'),
      due('day', '2026-12-17'),
    ],
    december,
    december,
  );
  const busy = days.filter(({ cards }) => cards.length > 0);
  expect(busy.map(({ day, cards }) => [day, ...cards.map(({ _id }) => _id)])).toEqual([
    [17, 'noon', 'day'],
  ]);
  expect(days.find(({ isToday }) => isToday)?.day).toBe(3);
});

test('months are paged over the turn of the year, also from a long one', () => {
  const next = shiftMonth(new Date(2026, 11, 31), 1);
  expect([next.getFullYear(), next.getMonth(), next.getDate()]).toEqual([2027, 0, 1]);
  expect(shiftMonth(next, -1).getMonth()).toBe(11);
});

/**
 * Number and text ids are mixed, and the second list has no cards at all.
 */
const LISTS: PmList[] = [
  { _id: 1, cards: [{ _id: 'a' }, { _id: 7 }] },
  { _id: '2' },
  { _id: 3, cards: [{ _id: 'c' }] },
];

test('a card is in one list, at its end, whether ids come as numbers or as texts', () => {
  const idsOf = (lists: PmList[]) =>
    lists.map(({ cards = [] }) => cards.map(({ _id }) => _id).join(' '));
  expect(idsOf(withCardIn(LISTS, '3', { _id: '7' }))).toEqual(['a', '', 'c 7']);
  expect(idsOf(withCardIn(LISTS, 2, { _id: 'new' }))).toEqual(['a 7', 'new', 'c']);
  // The answer to an addition may come after a load that knew the card already.
  expect(idsOf(withCardIn(LISTS, 3, { _id: 'c' }))).toEqual(['a 7', '', 'c']);
});

test('the first list has none before it, the last one none after it', () => {
  const steps = (id: string) => {
    const { previous, next } = neighboursOf(LISTS, id);
    return [previous?._id, next?._id];
  };
  // '4' is in no list: findIndex gives -1, and without the guard in neighboursOf the next one
  // would be the first list.
  expect([steps('1'), steps('2'), steps('3'), steps('4')]).toEqual([
    [undefined, '2'],
    [1, 3],
    ['2', undefined],
    [undefined, undefined],
  ]);
});

test('export boards come from all workspaces, each with the name of its own', () => {
  const boards = collectExportBoards([
    { _id: 1, name: 'Office', boards: [{ _id: 1, boardType: 'kanban' }] },
    { _id: 2, name: 'Sales', boards: [{ _id: 2, boardType: 'export' }] },
    { _id: 3 },
  ]);
  expect(boards).toEqual([{ _id: 2, boardType: 'export', workspaceName: 'Sales' }]);
});
