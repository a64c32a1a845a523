import { useEffect, useRef, useState } from 'react';
import { isRefusal } from '../gateway/failures';
import { failureText } from './failureText';
import { useTranslation } from './i18n';
import { Outcome, StillUnclear } from './outcomes';
import type { Loaded } from './useLoad';
import { useSend } from './useSend';
import {
  writeOnce,
  type FormTries,
  type GatewayWrite,
  type Source,
  type Written,
} from './writeOnce';

type WriteOptions<Data, Answer> = GatewayWrite<Data, Answer> & {
  /** The row or the button that writes, where a screen has several: `busyKey` names it meanwhile. */
  key?: string;
  /** Shown when it is done. */
  done?: string | ((written: Written<Answer>) => string);
  /** Shown when it has failed for a reason that says nothing itself; a function's text always. */
  failed?: string | ((failure: unknown) => string);
  /** What the screen shows until the data have been read anew. */
  show?: (data: Data, answer: Answer | undefined) => Data;
  /** Reads what became of it, where the screen lists only what is still open. */
  read?: () => Promise<Data>;
  /** Of a `useLastingDraft`. */
  tries?: FormTries;
};

type ShownSource<Data> = Source<Data> & Partial<Pick<Loaded<Data>, 'reload' | 'setData'>>;

/**
 * For every button that writes. It sends one thing at a time, once however often it is pressed, and
 * tells what became of it, also where the answer got lost; gives undefined when it wasn't done.
 *
 * `about` names what is written to, with the record's id: what is unclear is remembered by it until
 * the employee signs out. `source` is what the screen has loaded, or reads what a form adds to.
 */
export function useWrite<Data = undefined>(
  about: string,
  source: ShownSource<Data> | (() => Promise<Data>) = nothing as () => Promise<Data>,
) {
  const { t } = useTranslation();
  const { send, ...state } = useSend();
  const [form] = useState<FormTries>({});
  const known = useKnown(typeof source === 'function' ? source : undefined);
  const shown: ShownSource<Data> = typeof source === 'function' ? known : source;

  const write = async <Answer extends object>({
    key = '',
    done,
    failed = t('common.error'),
    show,
    read,
    tries = form,
    ...one
  }: WriteOptions<Data, Answer>): Promise<Written<Answer> | undefined> => {
    let written: Written<Answer> | undefined;
    const told = read ? { ...shown, read } : shown;
    const attempt = async () => {
      try {
        written = await writeOnce(`${about} ${key}`, told, one, tries);
        return written;
      } catch (failure) {
        // It was refused, or went another way, for what the screen doesn't show yet. While it is
        // unclear its button stays, to be pressed again.
        if (isRefusal(failure) || (read && !(failure instanceof StillUnclear))) {
          void shown.reload?.();
        }
        throw failure;
      }
    };
    const tellFailure = (failure: unknown) => {
      if (failure instanceof Outcome) return failure.message;
      return typeof failed === 'function' ? failed(failure) : failureText(failure, failed);
    };
    if (!(await send(attempt, { key, done, failed: tellFailure }))) return undefined;
    if (show) shown.setData?.((data) => show(data, written?.answer));
    void shown.reload?.();
    return written;
  };

  return { ...state, write };
}

const nothing = async () => undefined;

/** What a form adds to: read while it is filled in, and again after each change. */
function useKnown<Data>(readNow: (() => Promise<Data>) | undefined): ShownSource<Data> {
  const latest = useRef(readNow);
  useEffect(() => {
    latest.current = readNow;
  });
  const [known] = useState(() => {
    let reading: Promise<Data> | undefined;
    const read = () => {
      const mine = latest.current!();
      reading = mine;
      mine.catch(() => {
        if (reading === mine) reading = undefined;
      });
      return mine;
    };
    return {
      data: undefined,
      read,
      newest: () => reading ?? read(),
      reload: async () => {
        reading = undefined;
      },
    };
  });
  const isForm = readNow !== undefined;
  useEffect(() => {
    if (isForm) known.newest().catch(() => {});
  }, [known, isForm]);
  return known;
}
