/*
 * Runs press data through the route lookup; each row holds the data, the route name expected and
 * its params.
 */
import { routeOfPress } from './notificationRoutes';

// Empty strings count as absent: an empty board id is left out and an empty folder becomes the
// inbox, while a letter without an id leads Home, as does a screen that no feature knows.
it.each([
  [{ screen: 'Food', foodType: 'food_arrived' }, 'Food', undefined],
  [{ screen: 'Projects', cardId: '' }, 'Projects', undefined],
  [{ screen: 'Projects', cardId: 'c1', boardId: '' }, 'ProjectCard', { cardId: 'c1' }],
  [
    { screen: 'CorrespondenceDetail', letterId: 'l1', folder: '' },
    'CorrespondenceDetail',
    { letterId: 'l1', folder: 'inbox' },
  ],
  [{ screen: 'CorrespondenceDetail', letterId: '' }, 'Home', undefined],
  [{ screen: '', route: 'MissionDetail', missionId: '7' }, 'MissionDetail', { missionId: '7' }],
  [{ screen: 'DesktopPairing', code: 'AB', pairingId: '' }, 'DesktopPairing', { code: 'AB' }],
  [{ screen: 'SomethingNew' }, 'Home', undefined],
])('a press with %j opens %s', (data, name, params) => {
  const route = routeOfPress(data);
  expect(route.name).toBe(name);
  expect(route.params).toEqual(params);
});
