import { useEffect, useState } from 'react';
import { currentSession } from '../gateway/currentSession';
import { answered, failureKindOf } from '../gateway/failures';
import type { Answer } from '../gateway/service';
import { listOf } from './listOf';
import { sentOnce } from './sentOnce';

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
  let known: ReadonlySet<string> | undefined;
  const read = async () => listOf((await answered(list())).data);

  const prepare = async () => {
    if (known) return;
    const ids = new Set((await read()).map(idOf));
    known ??= ids;
  };
  const send = sentOnce({
    send: async (content: Content) => idOf((await answered(file(content))).data),
    find: async (content) => {
      const filed =
        known && (await read()).find((one) => !known?.has(idOf(one)) && isSame(one, content));
      return filed && idOf(filed);
    },
  });

  return {
    prepare,
    file: async (content: Content): Promise<string> => {
      const session = currentSession();
      await prepare().catch((failure) => {
        // A gateway that can't list may still take the record.
        if (failureKindOf(failure) !== 'refused') throw failure;
      });
      if (!session.stillMine()) throw new Error('The session is over.');
      const id = await send(content);
      known = undefined;
      return id;
    },
  };
}

const idOf = (record: unknown): string =>
  String((record as { _id?: unknown } | null | undefined)?._id ?? '');
