import { useState } from 'react';
import { i18n, type TextKey } from '../../core/i18n';
import type { Problem } from '../../core/useDraft';
import type { NumberRule, TypedNumbers } from '../domain/numbers';
import { numberProblem } from './numberProblem';

/** The first thing that is wrong in a list of rows, and where it is. */
export interface RowProblem {
  /** Of the row. */
  key: string;
  field: string;
  text: Problem;
}

/** A number that each row holds as typed. */
export interface RowNumber<Name extends string> extends NumberRule {
  name: Name;
  label: TextKey;
}

/** The first number in the rows that doesn't read. */
export function unreadNumber<Name extends string>(
  rows: readonly ({ key: string } & TypedNumbers<Name>)[],
  numbers: readonly RowNumber<Name>[],
): RowProblem | undefined {
  for (const row of rows) {
    for (const { name, label, ...rule } of numbers) {
      const text = numberProblem(row[name], i18n.t(label), {
        ...rule,
        stored: row.stored?.[name],
      });
      if (text) return { key: row.key, field: name, text };
    }
  }
  return undefined;
}

/** What a row is given of the list's problem: plain values, for rows that are drawn only on a change. */
export interface RowFlaw {
  wrongField?: string;
  error?: string;
  revealedField?: string;
  reveal?: number;
}

/** Of a list that `useDraft` holds as one field; gives what each row shows. */
export function useRowProblem(
  { error, reveal }: { error: string | undefined; reveal: number | undefined },
  problem: RowProblem | undefined,
): (key: string) => RowFlaw {
  // Where the save was refused: the next problem must not move the page under what is being typed.
  const [refused, setRefused] = useState<{ reveal?: number; at?: RowProblem }>({});
  if (reveal !== refused.reveal) setRefused({ reveal, at: problem });
  return (key) => ({
    ...(error !== undefined && problem?.key === key && { wrongField: problem.field, error }),
    ...(refused.at?.key === key && { revealedField: refused.at.field, reveal: refused.reveal }),
  });
}

/** For the field of the row. */
export const flawAt = (field: string, { wrongField, error, revealedField, reveal }: RowFlaw) => ({
  error: field === wrongField ? error : undefined,
  reveal: field === revealedField ? reveal : undefined,
});
