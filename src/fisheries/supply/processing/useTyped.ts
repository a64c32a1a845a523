import { useDraft, type Problems } from '../../../core/useDraft';

/**
 * `useDraft` for a record that is loaded again and again: only the fields in which something was
 * typed keep their text, the others follow the record.
 */
export function useTyped<Draft extends Record<keyof Draft, string>>(
  stored: Draft,
  problemsOf: (draft: Draft) => Problems<Draft>,
) {
  const over = (typed: Partial<Draft>): Draft => {
    const draft = { ...stored };
    for (const name of Object.keys(stored) as (keyof Draft)[])
      draft[name] = typed[name] ?? draft[name];
    return draft;
  };
  const typed = useDraft<Partial<Draft>>({}, (values) => problemsOf(over(values)));
  const draft = over(typed.draft);
  return {
    draft,
    check: typed.check,
    field: <Name extends keyof Draft>(name: Name) => ({ ...typed.field(name), value: draft[name] }),
    /** Called by the save that these values went out with; what was typed since then stays. */
    forget: () =>
      typed.change((now) =>
        now === typed.draft
          ? (Object.fromEntries(
              Object.keys(now).map((name) => [name, undefined]),
            ) as Partial<Draft>)
          : {},
      ),
  };
}
