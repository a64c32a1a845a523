/*
 * Plays one employee's story against a small gateway and notes the first thing that goes wrong.
 * `beginStory` opens a screen that runs the app's own `useLoad` and `useWrite`; each `take` then
 * presses a button or lets an event happen, and waits for the screen to settle. A press is judged
 * by the toast it leaves, which has to agree with the gateway's records and with the number of
 * requests sent. Stories share the toast and the set of remembered maps at module level, so they
 * have to run one after another.
 */
import { beginSession, currentSession } from '../../gateway/currentSession';
import { registerAppToast } from '../toast';
import { useLoad } from '../useLoad';
import { useWrite } from '../useWrite';
import type { Source } from '../writeOnce';
import { LINES, OFFLINE, SmallGateway, type Kept, type Line } from './gatewayFixture';
import type { Kind } from './kindsFixture';
import { openScreen } from './screenFixture';

const EVENTS = [
  'reopen',
  'refresh',
  'it arrives',
  'colleague changes it',
  'colleague deletes it',
] as const;
type Event = (typeof EVENTS)[number];
export type Step = { press: string; on: Line } | { event: Event };

/**
 * Searched in this order, and the first pattern that fits names the outcome. A toast that fits
 * none makes `press` throw, so a new message needs its entry here.
 */
const TOLD = {
  done: /^Done$/,
  refused: /Refused/,
  'network error': /اینترنت در دسترس نیست/,
  'not known': /معلوم نیست/,
  'changed meanwhile': /در این فاصله تغییر کرده/,
  'earlier one arrived': /مورد قبلی ثبت شده/,
};
type Told = keyof typeof TOLD;
/**
 * Outcomes that explain why nothing was done; they don't count as a press in vain.
 */
const REASONS: readonly Told[] = ['refused', 'changed meanwhile', 'earlier one arrived'];

let toast = '';
registerAppToast((message) => {
  toast = message;
});

/** What the app remembers for the running session. It keeps that to itself, in weak maps. */
const remembered = new Set<Map<unknown, unknown>>();
/**
 * Taken before the replacement below, which would otherwise call itself without end.
 */
const { set } = WeakMap.prototype;
// Stands in for every weak map in the process, so it passes each call on unchanged and only notes
// maps filed under the running session.
WeakMap.prototype.set = function setSeen(key, kept) {
  if (key === currentSession() && kept instanceof Map) remembered.add(kept);
  return set.call(this, key, kept);
};

function useForm({ read }: SmallGateway) {
  return { list: undefined, ...useWrite('it', read) };
}
function useList({ read }: SmallGateway, isListed: Kind['lists'] = () => true) {
  const list = useLoad<readonly Kept[]>(async () => (await read()).filter(isListed));
  return { list, ...useWrite('it', list) };
}

/** What a form has read, which it keeps to itself too. */
const isSource = (held: unknown): held is Source<unknown> =>
  held instanceof Object && 'newest' in held;

/**
 * A status goes before a value, so a record with both is compared by its status alone.
 */
const standing = (one: Kept | undefined) => (one ? (one.status ?? one.value) : 'gone');

/** Gives false where there is no such record. */
function tell(row: { isTold: boolean } | undefined): boolean {
  if (row) row.isTold = true;
  return row !== undefined;
}

/** An employee at one screen, and what has to hold whatever they press. */
export async function beginStory(kind: Kind) {
  // Clearing has to come before the screen opens; maps of an earlier story would otherwise show up
  // in this one's `state`.
  beginSession();
  remembered.clear();
  let fault: string | undefined;
  const report = (found: string) => {
    // Keeps the first fault, as later ones may merely follow from it.
    fault ??= found;
  };
  const isNew = !kind.first;
  const gateway = new SmallGateway(kind.first ? [kind.first] : [], report);
  let wasGoodAllAlong = true;
  /** What was pressed last, on a good line and without a reason why it wasn't done. */
  let inVain = '';

  const component = kind.isForm ? useForm : useList;
  // Each call starts with blank hooks but the same gateway, so reopening forgets refs and states
  // while the records stay.
  const open = () => openScreen(() => component(gateway, kind.lists));
  let screen = open();
  const shownRecords = () => screen.shown().list?.data;

  async function press(want: string, line: Line): Promise<Told> {
    if (line.arrives || line.isLate) gateway.arrive();
    // One press on a bad line turns this off for the rest of the story.
    wasGoodAllAlong &&= Boolean(line.isGood);
    // Both are taken before the write, which may change them: "changed meanwhile" is true if the
    // screen and the gateway already differed at the press.
    const shown = shownRecords();
    const stood = standing(gateway.records[0]);
    if (isNew) gateway.fillIn(want);
    const write = kind.write(want, gateway);
    toast = '';
    // What is remembered of a write is told from the next by what it wanted.
    Object.assign(write.proof, { want });
    await screen.shown().write({ ...write, done: 'Done' });
    const told = (Object.keys(TOLD) as Told[]).find((one) => TOLD[one].test(toast));
    if (!told) throw new Error(`Nobody expects to be told "${toast}".`);

    // Functions, as `tell` marks a record: only the check of the outcome that was told may run.
    const isTrue: Record<Told, () => boolean> = {
      done: () => (isNew ? tell(gateway.untoldLike(want)) : standing(gateway.records[0]) === want),
      refused: () => true,
      'network error': () => !gateway.hasWorked,
      'not known': () => true,
      'changed meanwhile': () =>
        !isNew && (stood === 'gone' || !shown || standing(shown[0]) !== stood),
      'earlier one arrived': () => tell(gateway.untoldOfForm()),
    };
    if (!isTrue[told]()) report(`"${told}" isn’t true`);
    if (told === 'done') {
      gateway.dropLate();
      gateway.leaveForm();
    }

    const hasReason = REASONS.includes(told);
    // Pressing A twice in a row on a good line, with "not known" both times, is a fault. A press
    // on a bad line in between clears `inVain`.
    const isInVain = line.isGood && told !== 'done' && !hasReason;
    if (isInVain && inVain === want) report('two presses on a good line get nowhere');
    inVain = isInVain ? want : '';
    // A new record needs exactly one request. An existing one may do with none if it already stood
    // as wanted or a reason was told; two are a fault either way.
    const needsNone = !isNew && (stood === want || hasReason);
    if (wasGoodAllAlong && gateway.sent !== 1 && !(gateway.sent === 0 && needsNone)) {
      report(`${gateway.sent} requests on a good line`);
    }
    return told;
  }

  const events: Record<Event, { isPossible: () => boolean; happen: () => unknown }> = {
    reopen: {
      isPossible: () => !kind.isBlind,
      happen() {
        gateway.leaveForm();
        screen = open();
      },
    },
    refresh: {
      isPossible: () => !kind.isForm,
      happen: () => void screen.shown().list?.refresh(),
    },
    'it arrives': {
      isPossible: () => gateway.isAwaitingLateOne,
      happen: () => gateway.arrive(),
    },
    'colleague changes it': {
      isPossible: () => !isNew && gateway.records.length > 0,
      happen: () => gateway.change(kind.colleague ?? {}),
    },
    'colleague deletes it': {
      isPossible: () => gateway.records.length > 0,
      happen: () => gateway.deleteLast(),
    },
  };

  // The first load has to end before `nextSteps` looks at the records shown.
  await screen.settle();
  return {
    fault: () => fault,
    nextSteps: (): Step[] => [
      ...kind
        .offers(shownRecords()?.[0])
        .flatMap((want) => LINES.map((line) => ({ press: want, on: line }))),
      ...EVENTS.filter((event) => events[event].isPossible()).map((event) => ({ event })),
    ],
    /** Gives the step in words. A slow reload ends after the step that follows it. */
    async take(step: Step): Promise<string> {
      const isPress = 'press' in step;
      const endSlowReads = gateway.nextStep(isPress ? step.on : undefined);
      const told = isPress ? await press(step.press, step.on) : events[step.event].happen();
      endSlowReads();
      await screen.settle();
      return isPress ? `${step.press} [${step.on.name}] → ${String(told)}` : step.event;
    },
    /** Ends the story: all that its future depends on, but for the counters of useLoad. */
    async state(): Promise<string> {
      gateway.line = OFFLINE;
      // Counters of 3 and 4 both become 0, or stories alike in all else would never count as the
      // same state.
      const held = screen.held().map((one) => (typeof one === 'number' ? 0 : one));
      const hasRead = kind.isForm && (await held.find(isSource)?.newest().catch(String));
      // Spread into entries, since `JSON.stringify` writes a map as `{}` whatever it holds.
      const memory = [...remembered].map((kept) => [...kept]);
      return JSON.stringify([gateway.state(), wasGoodAllAlong, inVain, held, hasRead, memory]);
    },
  };
}
