import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { AmountField } from './NumberField';

test('an amount stays grouped while it is typed key by key', () => {
  const held = jest.fn();
  function Form() {
    const [amount, setAmount] = useState('');
    held(amount);
    return <AmountField label="مبلغ" value={amount} onChange={setAmount} />;
  }
  render(<Form />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  const type = (value: string) => fireEvent.change(field, { target: { value } });
  for (const key of '50۰0000') type(field.value + key);
  expect(field.value).toBe('۵٬۰۰۰٬۰۰۰');
  expect(held).toHaveBeenLastCalledWith('5000000');
  type(field.value.slice(0, -1));
  expect(field.value).toBe('۵۰۰٬۰۰۰');
});
