import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import { currentSession, type Session } from '../gateway/currentSession';
import { isAppClosing } from './appClosing';
import { useDraft, type Problems } from './useDraft';
import { isBeingSent, keptFor, type FormTries } from './writeOnce';

interface Unfinished {
  draft: object;
  /** What it was begun from. */
  initial: object;
  tries: FormTries;
  /** The key of its screen. */
  screen: string | undefined;
  closedAt: number;
}

/** Whoever comes back later expects an empty form. */
const KEPT_MS = 3_600_000;

/** By form, and in memory alone. */
const unfinished = new WeakMap<Session, Map<string, Unfinished>>();

const unfinishedNow = () => keptFor(currentSession(), unfinished);

/** What is still being sent comes back only if that fails. */
const isWaiting = ({ closedAt, tries }: Unfinished) =>
  Date.now() - closedAt < KEPT_MS && !isBeingSent(tries);

/** Whether a form waits to be gone on with. */
export const hasUnfinishedDraft = (): boolean => [...unfinishedNow().values()].some(isWaiting);

/** For a screen that was done with after the app had closed over it: what it sent has arrived. */
export function forgetDraftsOf(screen: string): void {
  const drafts = unfinishedNow();
  drafts.forEach((one, about) => one.screen === screen && drafts.delete(about));
}

/** Rows get new keys each time. */
const contentOf = (values: object) =>
  JSON.stringify(values, (name, value: unknown) => (name === 'key' ? undefined : value));

/**
 * `useDraft` for what takes long to fill in: when the app closes over it, as for the face check,
 * the employee finds it again in the same form, unless its record has been changed meanwhile.
 * `about` names the form, with the record's id where it has one.
 */
export function useLastingDraft<Draft extends object>(
  about: string,
  initial: Draft,
  problemsOf?: (draft: Draft) => Problems<Draft>,
  tidy?: (draft: Draft) => Draft,
) {
  const screen = useContext(NavigationRouteContext)?.key;
  const [drafts] = useState(unfinishedNow);
  const [untouched] = useState(initial);
  const [kept] = useState(() => {
    const one = drafts.get(about);
    const isSame = one && isWaiting(one) && contentOf(one.initial) === contentOf(initial);
    return isSame ? one : undefined;
  });
  const [tries] = useState<FormTries>(kept?.tries ?? {});
  const form = useDraft((kept?.draft as Draft | undefined) ?? untouched, problemsOf, tidy);

  const latest = useRef(form.draft);
  useEffect(() => {
    latest.current = form.draft;
  });
  useEffect(() => {
    if (kept) drafts.delete(about);
    return () => {
      const draft = latest.current;
      const isNew = contentOf(draft) === contentOf(untouched) && Object.keys(tries).length === 0;
      if (!isAppClosing() || isNew) return;
      drafts.set(about, { draft, initial: untouched, tries, screen, closedAt: Date.now() });
    };
  }, [about, drafts, kept, screen, tries, untouched]);

  return {
    ...form,
    reset: (values = untouched) => {
      // Also when it has arrived only after the app had closed.
      drafts.delete(about);
      form.reset(values);
    },
    /** For `write`: what went out before the app closed is the same record. */
    tries,
  };
}
