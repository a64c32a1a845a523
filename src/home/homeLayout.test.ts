import { keyValueStore } from '../platform/keyValueStore';
import {
  canAccessBudget,
  filterAccessibleGroups,
  HOME_MODULE_GROUPS,
  type HomeModuleGroup,
} from './catalogue';
import {
  applyHomeLayout,
  buildDefaultHomeLayout,
  HOME_LAYOUT_KEY,
  loadHomeLayout,
  mergeLayoutWithCatalog,
  moveEntry,
  type HomeLayout,
} from './homeLayout';

const USER = { _id: 'sara', role: 'employee' };
const groups = filterAccessibleGroups(HOME_MODULE_GROUPS, { user: USER, daCanChat: true });
const shape = (list: readonly HomeModuleGroup[]) =>
  list.map(({ key, items }) => [key, ...items.map((item) => item.screen)].join(' '));

test('the phone offers its own modules in catalogue order', () => {
  expect(shape(groups)).toEqual([
    'myWork Mission Leave',
    'requests Finance Telecom Evaluation Food Sport Legal',
    'comms MainChats Call Page Correspondence',
    'play Game Predictions',
    'resources MeetingRoom CEOMeeting Fisheries',
  ]);
});

test('a layout orders and hides; what it doesn’t name keeps its place behind', () => {
  const layout: Partial<HomeLayout> = {
    groupOrder: ['play', 'unknown', 'resources'],
    itemOrder: { resources: ['Fisheries'] },
    hiddenGroups: ['requests'],
    hiddenItems: ['Mission', 'Leave', 'Page'],
  };
  expect(shape(applyHomeLayout(groups, layout))).toEqual([
    'play Game Predictions',
    'resources Fisheries MeetingRoom CEOMeeting',
    'comms MainChats Call Correspondence',
  ]);
  expect(applyHomeLayout(groups, null)).toBe(groups);
  expect(shape(applyHomeLayout(groups, {}))).toEqual(shape(groups));
});

test('a stored layout is fitted to what the user may see now', () => {
  const merged = mergeLayoutWithCatalog(
    {
      version: 1,
      groupOrder: ['smart', 'play', 'play', 'comms'],
      itemOrder: { play: ['Leave', 'Predictions'], smart: ['AiDataChat'] },
      hiddenGroups: ['smart', 'play'],
      hiddenItems: ['Budget', 'Call'],
    },
    USER,
    true,
  );
  expect(merged.groupOrder).toEqual(['play', 'comms', 'myWork', 'requests', 'resources']);
  expect(merged.itemOrder.play).toEqual(['Predictions', 'Game']);
  expect(Object.keys(merged.itemOrder)).not.toContain('smart');
  expect(merged.hiddenGroups).toEqual(['play']);
  expect(merged.hiddenItems).toEqual(['Call']);
  expect(mergeLayoutWithCatalog(null, USER, true)).toEqual(buildDefaultHomeLayout(groups));
});

test.each([
  '',
  'not json',
  'null',
  '{"version":"1"}',
  '{"version":2}',
  '{"version":1,"groupOrder":"play"}',
  '{"version":1,"itemOrder":{"play":7}}',
])('a stored value %j counts as none', async (text) => {
  await keyValueStore.setItem(HOME_LAYOUT_KEY, text);
  expect(await loadHomeLayout()).toBeNull();
});

test('an entry moves by one place and stays at the edges', () => {
  expect(moveEntry(['a', 'b', 'c'], 'b', -1)).toEqual(['b', 'a', 'c']);
  expect(moveEntry(['a', 'b', 'c'], 'c', 1)).toEqual(['a', 'b', 'c']);
  expect(moveEntry(['a', 'b', 'c'], 'a', -1)).toEqual(['a', 'b', 'c']);
  expect(moveEntry(['a', 'b', 'c'], 'd', 1)).toEqual(['a', 'b', 'c']);
});

test.each([
  [null, false],
  [{ role: 'employee', organizations: [] }, false],
  [{ role: 'employee', organizations: [{ _id: 'karaneh' }] }, true],
  [{ role: 'employee', missionJobSlugs: ['direct_manager'] }, true],
  [{ role: 'ceo' }, true],
])('budget access of %j is %s', (user, allowed) => {
  expect(canAccessBudget(user)).toBe(allowed);
});
