/*
 * Checks the toasts from the outside: plain functions are called as any module would call them,
 * and the tests look at what the mounted provider draws. Time is faked, so a toast's life is
 * stepped through in exact milliseconds. The system alert is a stub, which lets the tests see when
 * a message goes there because no provider is mounted. The cases cover replacement, early removal,
 * open dialogs, toasts during mounting and the hook's error.
 */
import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { Modal } from 'react-native';
import { SafeAreaProvider } from '../platform/safeArea';
import { showAlert } from '../platform/alert';
import {
  ModalToastLayer,
  toast,
  toastError,
  ToastProvider,
  toastSuccess,
  useAppToast,
} from './toast';

// Jest moves this call above the imports, so the toast module also receives the stub when it
// loads.
jest.mock('../platform/alert', () => ({ showAlert: jest.fn() }));

/**
 * Timers that fire here change React state; act applies those updates before the next expectation
 * looks at the screen.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * The toast functions are called outside React's own events, so act is needed for the toast to be
 * drawn before the next line.
 */
const show = (action: () => void) => act(action);
/**
 * Children sit inside the provider, so a test can add a dialog or a component that reports while
 * it mounts.
 */
const host = (children?: React.ReactNode) => (
  <SafeAreaProvider>
    <ToastProvider>{children}</ToastProvider>
  </SafeAreaProvider>
);

beforeEach(() => {
  // Has to come before a test renders or shows anything, since a timer started on the real clock
  // would not move with pass.
  jest.useFakeTimers();
  // The stub is shared by all tests, and calls left over from one would spoil the check that an
  // empty message raises no alert.
  jest.mocked(showAlert).mockClear();
});
afterEach(() => jest.useRealTimers());

test('a toast stays for its own time, whatever it replaces', () => {
  render(host());
  show(() => toastSuccess('first'));
  pass(1000);
  show(() => toastError('second'));
  expect(screen.queryByText('first')).toBeNull();
  // The second toast is now 2700 ms old, but 3700 ms have passed since the first. A timer left
  // over from the first must not have removed it.
  pass(2700);
  expect(screen.getByText('second')).toBeTruthy();
  pass(200); // fading out by now
  // Arrives 2900 ms into the life of the second toast. The end of that fade must not take the new
  // toast with it.
  show(() => toast('third', 'info', 5000));
  pass(4900);
  expect(screen.getByText('third')).toBeTruthy();
  // Brings the third toast to 5400 ms, 400 more than its own 5000, which leaves time for the fade
  // to finish.
  pass(500);
  expect(screen.queryByText('third')).toBeNull();
});

test('a toast is taken down before its time, but not the one after it', () => {
  render(host());
  // The empty function gives the variable a type and a value, as the real one is assigned inside a
  // callback.
  let takeDown = () => {};
  // toastError returns a function that takes down the toast it has just shown.
  show(() => (takeDown = toastError('Not deleted')));
  show(takeDown);
  expect(screen.queryByText('Not deleted')).toBeNull();
  show(() => toastSuccess('Saved'));
  // The same function is called again after its toast has gone. It belongs to that one toast, so
  // the newer one must stay.
  show(takeDown);
  expect(screen.getByText('Saved')).toBeTruthy();
});

test('an open dialog draws the toast, and only once', () => {
  const dialog = (
    <Modal>
      <ModalToastLayer />
    </Modal>
  );
  const { rerender } = render(host(dialog));
  show(() => toastError('Not sent'));
  // getByText throws if it finds more than one match, so this line proves both that the toast is
  // inside the dialog and that it is not drawn a second time behind it.
  expect(screen.getByRole('dialog').contains(screen.getByText('Not sent'))).toBe(true);
  // Only the dialog goes; the provider stays mounted with its state, so the same toast must now
  // appear outside the dialog.
  rerender(host());
  expect(screen.getByText('Not sent')).toBeTruthy();
});

test('a toast on mount reaches the host; without a host the system shows it', () => {
  function Reporter() {
    // React runs a child's effects before those of its parents, so this toast is requested before
    // any effect of ToastProvider has run. It must still be shown.
    useEffect(() => toast('on mount'), []);
    return null;
  }
  const { unmount } = render(host(<Reporter />));
  expect(screen.getByText('on mount')).toBeTruthy();
  // Takes the provider away, so the calls below have nowhere to draw a toast.
  unmount();
  // An empty message is dropped even without a host, instead of raising a blank alert.
  toastError('');
  expect(showAlert).not.toHaveBeenCalled();
  toastError('late');
  // The alert gets an empty title, and the toast's message becomes its text.
  expect(showAlert).toHaveBeenCalledWith('', 'late');
});

test('the hook needs a provider', () => {
  // React logs an error thrown while rendering; the stub keeps the expected one out of the test
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // void discards what the hook returns, so the component has nothing to render if the hook does
  // not throw.
  const Caller = () => void useAppToast();
  expect(() => render(<Caller />)).toThrow('useAppToast must be used within ToastProvider');
  jest.mocked(console.error).mockRestore();
});
