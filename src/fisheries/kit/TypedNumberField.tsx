import { useEffect, useRef, useState, type ComponentProps } from 'react';
import { useTranslation } from '../../core/i18n';
import { NumberField } from '../../core/NumberField';
import type { NumberRule } from '../domain/numbers';
import { numberProblem } from './numberProblem';

type TypedNumberFieldProps = Omit<ComponentProps<typeof NumberField>, 'decimals'> & NumberRule;

/** The button whose press leaves the field must not move away before the press has ended. */
const PRESS_MS = 250;

/**
 * A number of a fisheries form. Its text is ready for the payloads of `domain`; one that doesn't
 * read is said once the field is left, and stops the save where the form asks `numberProblem`.
 */
export function TypedNumberField({
  error,
  whole = false,
  stored,
  onFocus,
  onBlur,
  ...field
}: TypedNumberFieldProps) {
  const { t } = useTranslation();
  const [typing, setTyping] = useState(false);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);
  const problem = !typing && numberProblem(field.value, field.label, { whole, stored });
  return (
    <NumberField
      {...field}
      decimals={!whole}
      error={error ?? (problem ? problem(t) : undefined)}
      onFocus={(event) => {
        clearTimeout(leaving.current);
        setTyping(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        leaving.current = setTimeout(() => setTyping(false), PRESS_MS);
        onBlur?.(event);
      }}
    />
  );
}
