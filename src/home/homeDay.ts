import { todayGregorianTehran } from '../core/dates';
import { AppEvent, onAppEvent } from '../core/events';
import { features } from '../core/feature';
import type { HomeLine, HomeRead, Known } from '../core/homeLine';
import { currentSession } from '../gateway/currentSession';
import { trackingStatus } from './trackingStatus';

interface Answer {
  /** The last good one; it stays when a newer read fails. */
  value?: unknown;
  /** When that came, in epoch ms. */
  at?: number;
  failed?: boolean;
  /** The newest request while it is under way. */
  request?: Promise<unknown>;
}

/** How the newest reads went. */
export type Outcome = 'complete' | 'partial' | 'failed';

const FRESH_MS = 45_000;

const listeners = new Set<() => void>();
/** A new object for each change, as two can come at the same time. */
let lastChange = { at: 0 };

export function onHomeChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export const lastHomeChange = () => lastChange;

function announceChange(): void {
  lastChange = { at: Date.now() };
  listeners.forEach((listener) => listener());
}

let lines: readonly HomeLine[] | undefined;

/** What the features say on home. */
export const homeLines = () =>
  (lines ??= features().flatMap((feature) => feature.homeLines?.() ?? []));

/** What home knows of one employee's day. */
function startDay(day: string) {
  const session = currentSession();
  const answers = new Map<HomeRead, Answer>();
  const reads = [...new Set(homeLines().flatMap((line) => line.reads))];
  let outcome: Outcome = 'complete';

  function answerTo(read: HomeRead): Answer {
    const answer = answers.get(read) ?? {};
    answers.set(read, answer);
    return answer;
  }

  async function send(read: HomeRead): Promise<void> {
    const answer = answerTo(read);
    const request = read.load();
    answer.request = request;
    const news = await request.then(
      (value): Answer => ({ value, at: Date.now(), failed: false }),
      (): Answer => ({ failed: true }),
    );
    if (answer.request !== request) return;
    Object.assign(answer, news, { request: undefined });
    takeStock();
    announceChange();
  }

  /** Only once all have answered, or the notices would come and go meanwhile. */
  function takeStock(): void {
    const newest = reads.map(answerTo);
    if (newest.some(({ request }) => request !== undefined)) return;
    const failures = newest.filter(({ failed }) => failed).length;
    outcome = failures === 0 ? 'complete' : failures < reads.length ? 'partial' : 'failed';
  }

  const load = async (wanted: readonly HomeRead[]) => {
    await Promise.all(wanted.map(send));
  };

  return {
    isNow: (today: string) => day === today && session.stillMine(),
    known: (<Value>(read: HomeRead<Value>) => answers.get(read)?.value) as Known,
    hasFailed: (read: HomeRead) => answers.get(read)?.failed === true,
    outcome: () => outcome,
    /** Whether something has neither come nor failed yet. */
    isIncomplete: () => reads.map(answerTo).some(({ at, failed }) => at === undefined && !failed),
    loadLines: () => load(reads),
    loadAll: () => load([trackingStatus, ...reads]),
    loadAfter: (event: AppEvent) => {
      const all = [trackingStatus, ...reads];
      // A punch can end a leave or a mission, and much hangs on these.
      const isChanged = (read: HomeRead) =>
        event === AppEvent.ATTENDANCE || read.events?.includes(event);
      return load(all.filter(isChanged));
    },
    /** Loads what isn't fresh and isn't on its way. */
    warmUp: () => {
      const isStale = ({ at = 0, request }: Answer) => !request && Date.now() - at > FRESH_MS;
      return load([trackingStatus, ...reads].filter((read) => isStale(answerTo(read))));
    },
  };
}

export type HomeDay = ReturnType<typeof startDay>;

let current: HomeDay | undefined;

/** The next day and the next employee start from nothing. */
export function homeToday(): HomeDay {
  const today = todayGregorianTehran();
  if (!current?.isNow(today)) current = startDay(today);
  return current!;
}

// Also while the face check covers home: a punch that waited may be recorded by then.
for (const event of Object.values(AppEvent)) {
  onAppEvent(event, () => {
    if (current?.isNow(todayGregorianTehran())) void current.loadAfter(event);
  });
}

/** Reads what home will show while the employee is still at the face check. */
export const prefetchHomeSnapshot = () => homeToday().warmUp();
