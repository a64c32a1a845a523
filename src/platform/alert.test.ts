import { screen } from '@testing-library/dom';
import { showAlert } from './alert';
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
  screen.queryByRole('button', { name: 'OK' })?.click();
});
