import { listOf } from '../../core/listOf';
import { unawaited } from '../../core/unawaited';

interface Signal {
  signalType: string;
  fromUserId?: unknown;
  createdAt?: string;
}

interface MailboxOptions<Kind extends Signal> {
  /** Asks for what came after an instant, or for everything. */
  read: (after: string | undefined) => Promise<{ data?: readonly Kind[] }>;
  /** One signal after the other; one that fails is passed over. */
  apply: (signal: Kind) => unknown;
  everyMs: number;
  /** What came up to this moment was dealt with before. */
  heardUntil?: number;
}

export interface Mailbox {
  /** When the newest signal was sent that has been dealt with. */
  heardUntil(): number;
  close(): void;
}

/** Reads what the others in a call send to this phone, from the start of the call on. */
export function openMailbox<Kind extends Signal>({
  read,
  apply,
  everyMs,
  heardUntil = 0,
}: MailboxOptions<Kind>): Mailbox {
  let cursor: string | undefined;
  let isOpen = true;
  let applying = Promise.resolve();

  const applyAll = async (signals: readonly Kind[]) => {
    // Slow answers tell the same signals twice.
    const known = heardUntil;
    for (const [index, signal] of signals.entries()) {
      const at = Date.parse(signal.createdAt ?? '');
      if (at <= known) continue;
      if (!isOutdated(signal, signals.slice(index + 1)))
        await (async () => apply(signal))().catch(() => {});
      if (!isOpen) return;
      if (!signal.createdAt) continue;
      cursor = signal.createdAt;
      heardUntil = Math.max(heardUntil, at);
    }
  };
  const look = () =>
    unawaited(async () => {
      const { data } = await read(cursor);
      applying = applying.then(() => (isOpen ? applyAll(listOf(data)) : undefined));
    });
  const timer = setInterval(look, everyMs);
  look();

  return {
    heardUntil: () => heardUntil,
    close() {
      isOpen = false;
      clearInterval(timer);
    },
  };
}

/** Somebody who came back has offered again: an answer to the offer before would be taken for this one's. */
const isOutdated = ({ signalType, fromUserId }: Signal, later: readonly Signal[]): boolean =>
  signalType === 'offer' &&
  later.some((signal) => signal.signalType === 'offer' && signal.fromUserId === fromUserId);
