import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { AmountField } from './NumberField';

test.each([
  ['5000000', '۵٬۰۰۰٬۰۰۰', '5000000'],
  ['۵٬۰۰۰٬۰۰۰', '۵٬۰۰۰٬۰۰۰', '5000000'],
  ['12,345.000', '۱۲٬۳۴۵٬۰۰۰', '12345000'],
])('an amount typed key by key as %s is read as it was meant', (keys, shown, amount) => {
  const onChange = jest.fn();
  function Amount() {
    const [value, setValue] = useState('');
    onChange.mockImplementation(setValue);
    return <AmountField label="Amount" value={value} onChange={onChange} />;
  }
  render(<Amount />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  for (const key of keys) fireEvent.change(field, { target: { value: field.value + key } });
  expect(field.value).toBe(shown);
  expect(onChange).toHaveBeenLastCalledWith(amount);
  fireEvent.change(field, { target: { value: shown.slice(0, -1) } });
  expect(onChange).toHaveBeenLastCalledWith(amount.slice(0, -1));
});
