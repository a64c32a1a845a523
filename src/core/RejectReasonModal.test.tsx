import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from '../platform/safeArea';
import { RejectReasonModal } from './RejectReasonModal';

const field = () => screen.getByRole<HTMLTextAreaElement>('textbox');
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));

test('the reason goes out trimmed, outlives a failed request and not the sheet', () => {
  const onConfirm = jest.fn();
  const onClose = jest.fn();
  const sheet = (visible: boolean, busy = false) => (
    <RejectReasonModal visible={visible} busy={busy} onConfirm={onConfirm} onClose={onClose} />
  );
  const { rerender } = render(sheet(true), { wrapper: SafeAreaProvider });
  press('رد');
  fireEvent.change(field(), { target: { value: ' دیر شد\nو دور \n' } });
  press('رد');
  expect(onConfirm.mock.calls).toEqual([[''], ['دیر شد\nو دور']]);

  rerender(sheet(true, true));
  press('رد');
  expect(onConfirm).toHaveBeenCalledTimes(2);
  rerender(sheet(true));
  fireEvent.click(screen.getByTestId('sheet-backdrop'));
  expect(onClose).not.toHaveBeenCalled();
  expect(field().value).toContain('دیر شد');

  rerender(sheet(false));
  rerender(sheet(true));
  expect(field().value).toBe('');
});
