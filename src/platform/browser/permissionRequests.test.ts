/*
 * Plays permission requests through the dialogs on screen, pressing buttons by name, to check how
 * the answers change with repeated refusals and that simultaneous requests wait their turn. The
 * tests share the module's memory of refusals, so they use different permissions.
 */
import { screen } from '@testing-library/dom';
import { hasPermission, requestPermission } from '../permissions';
import { pressBack } from './backStack';
import { setPermission } from './permissionRequests';

/**
 * A zero timeout lets pending promise steps run, so that a dialog can open or an answer be passed
 * on.
 */
const turn = () => new Promise((resolve) => setTimeout(resolve, 0));

async function press(name: string): Promise<void> {
  await turn();
  screen.getByRole('button', { name }).click();
  await turn();
}

test('asks twice, explains before the second time, then leaves it to the settings', async () => {
  const rationale = { title: 'Why', message: 'For faces', buttonPositive: 'Go on' };
  const first = requestPermission('camera', rationale);
  await turn();
  // The request isn't cancelable, so back must leave it open for the Deny that follows.
  pressBack();
  await press('Deny');
  expect(await first).toBe('denied');

  const second = requestPermission('camera', rationale);
  await press('Go on');
  await press('Deny');
  expect(await second).toBe('never_ask_again');
  expect(await requestPermission('camera')).toBe('never_ask_again');

  // Without this the stored denial would answer again with no dialog.
  setPermission('camera', 'granted');
  expect(await requestPermission('camera')).toBe('granted');
});

test('asks one thing at a time', async () => {
  const answers = Promise.all([requestPermission('location'), requestPermission('microphone')]);
  await turn();
  expect(screen.getAllByRole('alertdialog')).toHaveLength(1);
  await press('Allow');
  await press('Deny');
  expect(await answers).toEqual(['granted', 'denied']);
  expect(await hasPermission('location')).toBe(true);
  expect(await hasPermission('microphone')).toBe(false);
});
