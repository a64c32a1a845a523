import { useCallback, useState } from 'react';
import { useTranslation, type TextKey, type Translate } from './i18n';
import { ownText } from './ownText';

/** What is wrong with a field; a text with values is made by a function. */
export type Problem = TextKey | ((t: Translate) => string);

/** For what is still empty, where the feature has no words of its own for it. */
export const notFilledIn: Problem = () => ownText(['این مورد را کامل کنید.', 'Fill this in.']);

export const notANumber: Problem = () => ownText(['یک عدد وارد کنید.', 'Enter a number.']);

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
 * Shows what is wrong from the first `check` on, until it is mended; for forms whose values live
 * elsewhere than in `useDraft`. `problemsOf` reads them as they are now.
 */
export function useProblems<Draft extends object>(problemsOf: () => Problems<Draft>) {
  const { t } = useTranslation();
  const [checked, setChecked] = useState<Check<Draft>>();
  const problems: Problems<Draft> = checked ? problemsOf() : {};
  const isChecked = (name: keyof Draft) => !checked?.names || checked.names.includes(name);

  const problemAt = (name: keyof Draft) => {
    const problem: Problem | false | undefined = isChecked(name) && problems[name];
    return {
      error: problem ? (typeof problem === 'string' ? t(problem) : problem(t)) : undefined,
      reveal: checked?.first === name ? checked.attempt : undefined,
    };
  };

  /**
   * True when all is right; else shows what isn't, with the first such field in view and in focus.
   * A form in steps names the fields of the step.
   */
  const check = (names?: readonly (keyof Draft)[]): boolean => {
    const found = problemsOf();
    const first = (names ?? (Object.keys(found) as (keyof Draft)[])).find((name) => found[name]);
    setChecked({ attempt: (checked?.attempt ?? 0) + 1, first, names });
    return first === undefined;
  };

  return { problemAt, check, forget: () => setChecked(undefined) };
}

const asItIs = <Draft>(draft: Draft): Draft => draft;

/**
 * A form's values, with their problems as `useProblems` shows them:
 * `<FormField label={…} {...form.field('title')} />`. `tidy`, always the same function, sets what
 * follows from other fields.
 */
export function useDraft<Draft extends object>(
  initial: Draft,
  problemsOf: (draft: Draft) => Problems<Draft> = () => ({}),
  tidy: (draft: Draft) => Draft = asItIs,
) {
  const [draft, setDraft] = useState(initial);
  const { problemAt, check, forget } = useProblems(() => problemsOf(draft));

  /** The same one in every render, for rows that draw themselves only when they change. */
  const change = useCallback(
    (values: Partial<Draft> | ((before: Draft) => Partial<Draft>)) =>
      setDraft((before) =>
        tidy({ ...before, ...(typeof values === 'function' ? values(before) : values) }),
      ),
    [tidy],
  );

  const field = <Name extends keyof Draft>(name: Name): DraftField<Draft[Name]> => ({
    value: draft[name],
    onChange: (value) => change({ [name]: value } as unknown as Partial<Draft>),
    ...problemAt(name),
  });

  const reset = (values: Draft = initial) => {
    setDraft(values);
    forget();
  };

  return { draft, change, field, check, reset };
}

/** What `useDraft` gives, for a component that draws the fields. */
export type DraftForm<Draft extends object> = ReturnType<typeof useDraft<Draft>>;
