/*
 * Holds the state of a print preview and the steps that change it. Each fetch goes through `load`,
 * which stores the page and also returns its HTML, but rejects on failure. The callers decide
 * where a failure shows: `show` and `retry` put it in `error`, choosePaper in a toast, and
 * handOver leaves it to `send`.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { cleanFileName } from '../../gateway/downloads';
import type { PaperSize } from '../../platform/documentShare';
import { failureText } from '../failureText';
import { i18n } from '../i18n';
import { toastError } from '../toast';
import { useSend } from '../useSend';
import type { PrintJob } from './printJob';
import type { PrintKind } from './printKind';
import { withoutScripts } from './withoutScripts';

interface Page {
  html: string;
  paper: PaperSize;
}

const textOf = (error: unknown) => failureText(error, i18n.t('common.error'));

/** Shows one document, and hands a fresh copy of it to the printer or to other apps. */
export function usePrintFlow(kind: PrintKind, id: string | undefined) {
  const [page, setPage] = useState<Page | null>(null);
  const [loading, setLoading] = useState(true);
  const [error, setError] = useState('');
  const { busy, send } = useSend();
  // A ref, because handOver has to read the present value after its fetch, not the one from when
  // it was called.
  const open = useRef(true);

  const load = useCallback(
    async (asked?: PaperSize): Promise<string> => {
      if (!id) return '';
      setLoading(true);
      setError('');
      try {
        const { data } = await kind.fetch(id, kind.onlyA4 ? undefined : asked);
        // An answer without HTML counts as a failure, so an empty page is neither shown nor
        // printed.
        if (!data?.html) throw new Error(i18n.t('common.error'));
        // An answer that names no size is taken to have the one asked for: a request for a5 gives
        // a5, and a request without a size gives a4.
        const isA5 = !kind.onlyA4 && [data.pageSize, asked].includes('a5');
        const html = withoutScripts(data.html);
        setPage({ html, paper: isA5 ? 'a5' : 'a4' });
        return html;
      } finally {
        setLoading(false);
      }
    },
    [kind, id],
  );

  const show = useCallback(
    (asked?: PaperSize) => load(asked).catch((failure) => setError(textOf(failure))),
    [load],
  );

  useEffect(() => {
    // Set again on each run, because the cleanup also runs when the kind or the id changes, and
    // handOver would then give up for good.
    open.current = true;
    void show();
    return () => {
      open.current = false;
    };
  }, [show]);

  /** The paper of before stays on the screen when the other one can't be had. */
  const choosePaper = (paper: PaperSize) => {
    if (paper !== page?.paper) load(paper).catch((failure) => toastError(textOf(failure)));
  };

  const handOver = (give: (job: PrintJob) => Promise<void>) =>
    send(async () => {
      if (!page) return;
      const { paper } = page;
      // The returned HTML is used because `page` in this closure is still the one from before the
      // fetch.
      const html = await load(paper);
      // Whoever left meanwhile wants no print or share sheet over another screen.
      if (!html || !open.current) return;
      await give({
        html,
        name: `${kind.filePrefix}${cleanFileName(String(id))}-${paper}`,
        title: `${i18n.t(kind.documentTitle)} (${paper.toUpperCase()})`,
        paper,
      });
    });

  const fail = (description: string) => setError(textOf({ message: description }));

  // Asks for the paper last shown; before any page has loaded, that is undefined and the service
  // chooses.
  const retry = () => void show(page?.paper);

  return { page, loading, busy, error, choosePaper, handOver, fail, retry };
}
