import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { AmountField } from './NumberField';

const AmountForm = ({ onChange }: { onChange: (amount: string) => void }) => {
  const [value, setValue] = useState('');
  const change = (amount: string) => {
    setValue(amount);
    onChange(amount);
  };
  return <AmountField label="Amount" value={value} onChange={change} />;
};

function openAmount() {
  const onChange = jest.fn();
  render(<AmountForm onChange={onChange} />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  return {
    field,
    onChange,
    put: (value: string) => fireEvent.change(field, { target: { value } }),
  };
}

test.each([
  ['5000000', '۵٬۰۰۰٬۰۰۰', '5000000'],
  ['۵٬۰۰۰٬۰۰۰', '۵٬۰۰۰٬۰۰۰', '5000000'],
  ['12,345.000', '۱۲٬۳۴۵٬۰۰۰', '12345000'],
])('an amount typed key by key as %s is read as it was meant', (keys, shown, amount) => {
  const { field, onChange, put } = openAmount();
  for (const key of keys) put(field.value + key);
  expect(field.value).toBe(shown);
  expect(onChange).toHaveBeenLastCalledWith(amount);
  put(shown.slice(0, -1));
  expect(onChange).toHaveBeenLastCalledWith(amount.slice(0, -1));
});

/** The keystroke that deletes the digit, and the one that types another in its place. */
test.each([
  ['۵٬۰۰۰٬۰۰۰', '٬۰۰۰٬۰۰۰', '۰۰۰٬۰۰۰', '3۰۰۰٬۰۰۰', '3000000'],
  ['۱٬۰۵۰٬۰۰۰', '٬۰۵۰٬۰۰۰', '۰۵۰٬۰۰۰', '2۰۵۰٬۰۰۰', '2050000'],
  ['۱٬۰۵۰٬۰۰۰', '۱٬۰۰٬۰۰۰', '۱۰۰٬۰۰۰', '۱۰7۰٬۰۰۰', '1070000'],
  ['۱٬۰۵۰٬۰۰۰', '۱٬۰۵۰٬۰۰', '۱۰۵٬۰۰۰', '۱۰۵٬۰۰۰9', '1050009'],
])(
  '%s keeps its other digits when one is corrected',
  (typed, deleted, shown, corrected, amount) => {
    const { field, onChange, put } = openAmount();
    put(typed);
    put(deleted);
    expect(field.value).toBe(shown);
    put(corrected);
    expect(onChange).toHaveBeenLastCalledWith(amount);
  },
);
