import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { AppEvent, onAppEvent } from './events';

interface LoadOptions<Data> {
  /** Events after which the data is loaded again, also while another screen covers this one. */
  events?: readonly AppEvent[];
  /** What the data belongs to, such as a record's id; a new key starts from nothing. */
  key?: string | number;
  /** Loads when the screen opens, not on each return to it. */
  once?: boolean;
  /** A failure takes the data off the screen: what people decide by has to be true now. */
  forgetOnFailure?: boolean;
  /** Reads the next page and joins it to the data so far; undefined when that was the last one. */
  more?: (data: Data) => Promise<Data> | undefined;
}

interface LoadState<Data> {
  key: LoadOptions<Data>['key'];
  data?: Data;
  loaded: boolean;
  error?: unknown;
  refreshing: boolean;
  nextPage?: NextPage;
}

/** What became of one reading. */
type Reading<Data> = { data: Data } | { error: unknown };

/** How it stands with the next page while one is under way, or after it failed. */
type NextPage = 'loading' | 'failed';

/** What the kit's screens show. */
export interface LoadStatus<Data> {
  /** The last good answer; it stays while a newer one is awaited and when that one fails. */
  data: Data | undefined;
  /** Why the newest load failed: what is there may be out of date. */
  error: unknown;
  /** False where a failure left nothing that could be out of date. */
  isOld?: boolean;
  /** Nothing to show yet: neither data nor a failure. */
  loading: boolean;
  /** For the pull-to-refresh control. */
  refreshing: boolean;
  /** Loads for the user: a pull, or "Retry" after a failure. */
  refresh: () => Promise<void>;
  /** Loads after a change, for `newest` to know that the data may lack it. */
  reload: () => Promise<void>;
  /** Loads the next page, where there is one. */
  loadMore: () => Promise<void>;
  nextPage: NextPage | undefined;
}

export interface Loaded<Data> extends LoadStatus<Data> {
  /** `reload` for who goes on with what it brings; fails where that does. */
  read: () => Promise<Data>;
  /** The data on the screen, read anew where a change may have left them behind. */
  newest: () => Promise<Data>;
  /** Looks whether anything is new, unseen unless that fails. */
  recheck: () => Promise<void>;
  /** Changes the data on the screen, for instance by the answer to an action. */
  setData: (update: (data: Data) => Data) => void;
}

/**
 * Loads whenever the screen gains the focus or is asked for, on pull-to-refresh and on app events.
 * Only the newest request's answer counts, however late an older one comes. `load` may be an inline
 * function.
 */
export function useLoad<Data>(
  load: () => Promise<Data>,
  { events = [], key, once = false, forgetOnFailure = false, more }: LoadOptions<Data> = {},
): Loaded<Data> {
  const [stored, setState] = useState<LoadState<Data>>(() => initialState(key));
  const state = stored.key === key ? stored : initialState<Data>(key);
  const newest = useRef(0);
  const newestRun = useRef<Promise<Reading<Data>>>(undefined);
  const readingOn = useRef<number>(undefined);
  /** Since the last good answer. */
  const changed = useRef(false);
  const latest = useRef({ load, key, more, state });
  useEffect(() => {
    latest.current = { load, key, more, state };
  });

  const update = useCallback(
    (change: (state: LoadState<Data>) => Partial<LoadState<Data>>) => {
      if (latest.current.key !== key) return;
      setState((before) => {
        const own = before.key === key ? before : initialState<Data>(key);
        return { ...own, ...change(own) };
      });
    },
    [key],
  );

  const readAnew = useCallback(
    async (byUser: boolean): Promise<Reading<Data>> => {
      const turn = ++newest.current;
      update(({ loaded, error, refreshing }) => ({
        refreshing: refreshing || (byUser && loaded),
        error: loaded ? error : undefined,
        nextPage: undefined,
      }));
      let outcome: (now: LoadState<Data>) => Partial<LoadState<Data>>;
      let reading: Reading<Data>;
      try {
        const data = await latest.current.load();
        reading = { data };
        if (turn === newest.current) changed.current = false;
        outcome = () => ({ data, loaded: true, error: undefined });
      } catch (error) {
        reading = { error };
        outcome = ({ data }) => {
          // "There is nothing" is no news to go by once it can't be read anew.
          const saysNothing = Array.isArray(data) && data.length === 0;
          return forgetOnFailure || saysNothing
            ? { error, data: undefined, loaded: false }
            : { error };
        };
      }
      // Whoever waits for this wants to see its outcome on the screen.
      if (turn !== newest.current) return newestRun.current ?? reading;
      // A page asked for meanwhile would join the former data.
      newest.current += 1;
      update((now) => ({ ...outcome(now), refreshing: false, nextPage: undefined }));
      return reading;
    },
    [update, forgetOnFailure],
  );
  const run = useCallback(
    async (byUser: boolean): Promise<Reading<Data> | undefined> => {
      // A change to the former record may end only now.
      if (latest.current.key !== key) return undefined;
      newestRun.current = readAnew(byUser);
      return newestRun.current;
    },
    [readAnew, key],
  );
  const loadMore = useCallback(async () => {
    const { state: shown, more: readOn } = latest.current;
    if (!shown.loaded || readingOn.current === newest.current) return;
    const page = readOn?.(shown.data as Data);
    if (!page) return;
    const turn = newest.current;
    readingOn.current = turn;
    update(() => ({ nextPage: 'loading' }));
    const outcome = await page.then(
      (data) => ({ data, nextPage: undefined }),
      () => ({ nextPage: 'failed' as const }),
    );
    if (turn !== newest.current) return;
    readingOn.current = undefined;
    update(() => outcome);
  }, [update]);
  const recheck = useCallback(async () => void (await run(false)), [run]);
  const read = useCallback(async () => {
    changed.current = true;
    const reading = (await run(false)) ?? { error: new Error('Another record is shown.') };
    if ('error' in reading) throw reading.error;
    return reading.data;
  }, [run]);
  const reload = useCallback(() => read().then(nothing, nothing), [read]);
  const newestData = useCallback(async () => {
    const { state: shown } = latest.current;
    return shown.loaded && !changed.current ? (shown.data as Data) : read();
  }, [read]);
  const refresh = useCallback(async () => void (await run(true)), [run]);

  const opened = useRef<typeof recheck>(undefined);
  useFocusEffect(
    useCallback(() => {
      // A new key brings another `recheck`.
      if (once && opened.current === recheck) return undefined;
      opened.current = recheck;
      void recheck();
      return once ? undefined : onAppEvent(AppEvent.ASKED_AGAIN, () => void recheck());
    }, [once, recheck]),
  );

  const eventNames = events.join(' ');
  useEffect(() => {
    const names = eventNames.split(' ') as (AppEvent | '')[];
    const removals = names.map((name) => onAppEvent(name, () => void reload()));
    return () => removals.forEach((remove) => remove());
  }, [eventNames, reload]);

  const setData = useCallback(
    (change: (data: Data) => Data) =>
      update(({ loaded, data }) => (loaded ? { data: change(data as Data) } : {})),
    [update],
  );

  return {
    data: state.data,
    error: state.error,
    loading: !state.loaded && state.error === undefined,
    refreshing: state.refreshing,
    refresh,
    reload,
    read,
    newest: newestData,
    recheck,
    setData,
    loadMore,
    nextPage: state.nextPage,
  };
}

const nothing = () => {};

function initialState<Data>(key: LoadOptions<Data>['key']): LoadState<Data> {
  return { key, loaded: false, refreshing: false };
}
