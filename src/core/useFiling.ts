import { useEffect, useState } from 'react';
import { currentSession } from '../gateway/currentSession';
import { answered, failureKindOf } from '../gateway/failures';
import type { Answer } from '../gateway/service';
import { delivery, sentUnchanged } from './delivery';
import { listOf } from './listOf';

interface Filing<Content, Filed> {
  file: (content: Content) => Promise<Answer<unknown>>;
  /** Where the record stands once it is filed. */
  list: () => Promise<Answer<readonly Filed[]>>;
  isSame: (filed: Filed, content: Content) => boolean;
}

/**
 * Files new records, each of them once even when an answer is lost; gives the record's id where the
 * gateway tells it. A lost one is known by its content, and by not being listed before.
 */
export function useFiling<Content, Filed extends { _id?: string }>(
  filing: Filing<Content, Filed>,
): (content: Content) => Promise<string> {
  const [{ prepare, file }] = useState(() => createFiling(filing));
  useEffect(() => {
    // Read while the form is filled in; sending reads it again if need be.
    prepare().catch(() => {});
  }, [prepare]);
  return file;
}

export function createFiling<Content, Filed extends { _id?: string }>({
  file,
  list,
  isSame,
}: Filing<Content, Filed>) {
  const deliver = delivery();
  let known: ReadonlySet<string> | undefined;
  let tried: Content | undefined;
  const read = async () => listOf((await answered(list())).data);

  const prepare = async () => {
    if (known) return;
    const ids = new Set((await read()).map(idOf));
    known ??= ids;
  };
  const findTried = async (): Promise<Filed | undefined> => {
    if (!known || tried === undefined) return undefined;
    return (await read()).find((one) => !known?.has(idOf(one)) && isSame(one, tried!));
  };

  return {
    prepare,
    file: async (content: Content): Promise<string> => {
      const session = currentSession();
      await prepare().catch((failure) => {
        // A gateway that can't list may still take the record.
        if (failureKindOf(failure) !== 'refused') throw failure;
      });
      session.assertMine();
      let id = '';
      await deliver(
        async () => {
          tried = content;
          id = idOf((await answered(file(content))).data);
        },
        async () => {
          const filed = await findTried();
          if (!filed) return false;
          if (JSON.stringify(tried) !== JSON.stringify(content)) throw sentUnchanged();
          id = idOf(filed);
          return true;
        },
      );
      known = undefined;
      return id;
    },
  };
}

const idOf = (record: unknown): string =>
  String((record as { _id?: unknown } | null | undefined)?._id ?? '');
