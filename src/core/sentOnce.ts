import { currentSession } from '../gateway/currentSession';
import { failureKindOf } from '../gateway/failures';
import { ownText } from './ownText';

interface Sending<Content, Arrived> {
  send: (content: Content) => Promise<Arrived>;
  /** Looks for what an earlier try has sent; undefined when it never arrived. */
  find: (content: Content) => Promise<Arrived | undefined>;
}

/**
 * Sends one thing, however many tries that takes: a connection may drop after the gateway has done
 * its work. Where no answer came, `find` tells whether it arrived, at once and before another try.
 */
export function sentOnce<Content, Arrived>({ send, find }: Sending<Content, Arrived>) {
  let tried: { content: Content; words: string } | undefined;

  return async (content: Content): Promise<Arrived> => {
    const session = currentSession();
    const words = JSON.stringify(content);
    if (tried) {
      const arrived = await find(tried.content);
      if (arrived !== undefined) {
        if (tried.words !== words) throw new Error(ownText(SENT_BEFORE));
        tried = undefined;
        return arrived;
      }
      if (!session.stillMine()) throw new Error('The session is over.');
    }
    tried = { content, words };
    let arrived: Arrived | undefined;
    try {
      arrived = await send(content);
    } catch (failure) {
      if (!session.stillMine()) throw failure;
      if (!isRefusal(failure)) arrived = await find(content).catch(() => undefined);
      else tried = undefined;
      if (arrived === undefined) throw failure;
    }
    tried = undefined;
    return arrived;
  };
}

/** A server that broke down, or one on the way to it, can't tell what was done. */
const isRefusal = (failure: unknown): boolean =>
  failureKindOf(failure) === 'refused' && !(Number((failure as { status?: number }).status) >= 500);

const SENT_BEFORE = [
  'این مورد پیش‌تر ثبت شده است، بدون تغییرهای تازهٔ شما. برگردید و آن را در فهرست ببینید.',
  'This was filed before, without your latest changes. Go back and look at it in the list.',
] as const;
