import { useCallback, useState } from 'react';
import { useTranslation, type TextKey, type Translate } from './i18n';

/** What is wrong with a field; a text with values is made by a function. */
export type Problem = TextKey | ((t: Translate) => string);

/** By field and in the order of the form, since the first one is shown to the user. */
export type Problems<Draft> = { [Field in keyof Draft]?: Problem | false };

interface DraftField<Value> {
  value: Value;
  onChange: (value: Value) => void;
  error: string | undefined;
  reveal: number | undefined;
}

interface Check<Draft> {
  attempt: number;
  first?: keyof Draft;
  /** All when absent. */
  names?: readonly (keyof Draft)[];
}

/**
 * A form's values. Problems show from the first `check` on, and go as soon as they are mended:
 * `<FormField label={…} {...form.field('title')} />`.
 */
export function useDraft<Draft extends object>(
  initial: Draft,
  problemsOf: (draft: Draft) => Problems<Draft> = () => ({}),
) {
  const { t } = useTranslation();
  const [draft, setDraft] = useState(initial);
  const [checked, setChecked] = useState<Check<Draft>>();
  const problems: Problems<Draft> = checked ? problemsOf(draft) : {};
  const isChecked = (name: keyof Draft) => !checked?.names || checked.names.includes(name);

  /** The same one in every render, for rows that draw themselves only when they change. */
  const change = useCallback(
    (values: Partial<Draft> | ((before: Draft) => Partial<Draft>)) =>
      setDraft((before) => ({
        ...before,
        ...(typeof values === 'function' ? values(before) : values),
      })),
    [],
  );

  const textOf = (problem: Problem) => (typeof problem === 'string' ? t(problem) : problem(t));

  const field = <Name extends keyof Draft>(name: Name): DraftField<Draft[Name]> => {
    const problem: Problem | false | undefined = isChecked(name) && problems[name];
    return {
      value: draft[name],
      onChange: (value) => setDraft((before) => ({ ...before, [name]: value })),
      error: problem ? textOf(problem) : undefined,
      reveal: checked?.first === name ? checked.attempt : undefined,
    };
  };

  /**
   * True when all is right; else shows what isn't, with the first such field in view. A form in
   * steps names the fields of the step.
   */
  const check = (names?: readonly (keyof Draft)[]): boolean => {
    const found = problemsOf(draft);
    const first = (names ?? (Object.keys(found) as (keyof Draft)[])).find((name) => found[name]);
    setChecked({ attempt: (checked?.attempt ?? 0) + 1, first, names });
    return first === undefined;
  };

  const reset = (values: Draft = initial) => {
    setDraft(values);
    setChecked(undefined);
  };

  return { draft, change, field, check, reset };
}

/** What `useDraft` gives, for a component that draws the fields. */
export type DraftForm<Draft extends object> = ReturnType<typeof useDraft<Draft>>;
