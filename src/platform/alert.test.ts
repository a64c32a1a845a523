/*
 * Shows alerts in a page and answers them as a user would, through their buttons or the phone's
 * back button. The callbacks report into an array, so a second answer, or a dismissal that follows
 * an answer, shows up as an extra entry.
 */
import { screen } from '@testing-library/dom';
import { closeAlerts, showAlert } from './alert';
import { pressBack } from './browser/backStack';

test('answers through the pressed button alone', () => {
  const answers: string[] = [];
  const button = (text: string) => ({ text, onPress: () => answers.push(text) });
  showAlert('Sign out?', '<b>Sure</b>', [button('Later'), button('No'), button('Yes')], {
    onDismiss: () => answers.push('dismissed'),
  });
  const dialog = screen.getByRole('alertdialog', { name: 'Sign out?' });
  expect(dialog.textContent).toContain('<b>Sure</b>');
  screen.getByRole('button', { name: 'No' }).click();
  // A pressed button is the whole answer: neither the other buttons nor onDismiss may add to it.
  expect(answers).toEqual(['No']);
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test.each([
  [true, ['dismissed'], 0],
  [false, [], 1],
])('the back button closes it when it is cancelable: %s', (cancelable, answers, left) => {
  const heard: string[] = [];
  showAlert('Notice', undefined, undefined, {
    cancelable,
    onDismiss: () => heard.push('dismissed'),
  });
  pressBack();
  expect(heard).toEqual(answers);
  expect(screen.queryAllByRole('alertdialog')).toHaveLength(left);
  // The dialog that refused the back button is closed here, so that it isn't still open in the
  // next test.
  screen.queryByRole('button', { name: 'OK' })?.click();
});

test('a sign-out leaves no question behind, and none that was answered is heard of again', () => {
  const heard: string[] = [];
  const ask = (title: string) =>
    showAlert(title, undefined, [{ text: 'Yes', onPress: () => heard.push(title) }], {
      onDismiss: () => heard.push(`${title} dismissed`),
    });
  ask('First');
  screen.getByRole('button', { name: 'Yes' }).click();
  ask('Second');
  // First is answered already, so only Second may hear of a dismissal.
  closeAlerts();
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(heard).toEqual(['First', 'Second dismissed']);
});
