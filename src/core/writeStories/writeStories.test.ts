/**
 * Every short story of presses on a bad line, played through the app's own hooks against a small
 * gateway. `-t toggle` plays those of one kind.
 *
 * Left out, as no app can get them right without the gateway's help: a request that arrives after a
 * later one or after "done", and somebody else filing the very same record.
 *
 * @jest-environment node
 */
import { KINDS, type Kind } from './kindsFixture';
import { beginStory, type Step } from './storyFixture';

jest.mock('react', () => ({
  ...jest.requireActual<object>('react'),
  ...jest.requireActual<typeof import('./screenFixture')>('./screenFixture').react,
}));
jest.mock(
  '@react-navigation/native',
  () => jest.requireActual<typeof import('./screenFixture')>('./screenFixture').navigation,
);

const LONGEST = 5;

// Most stories meet failures, and nobody reads where those were made.
Error.stackTraceLimit = 0;

/** A and B are alike until one of them has been pressed. */
function isTwin(steps: readonly Step[]): boolean {
  const pressed = steps.find((step) => 'press' in step);
  return pressed?.press === 'B';
}

/** Neither an event nor a reload tells the employee anything before the next press. */
const canEnd = (step: Step) => 'press' in step && !(step.on.answers && step.on.reads);

/**
 * Gives the first story of each fault, which is a shortest one. Stories that end in the same state
 * go on as one.
 */
async function findFaults(kind: Kind): Promise<string[]> {
  const faults = new Map<string, string>();
  const seen = new Set<string>();
  let stories = [{ steps: [] as Step[], next: (await beginStory(kind)).nextSteps() }];
  for (let length = 1; length <= LONGEST; length += 1) {
    const isLast = length === LONGEST;
    const longer: typeof stories = [];
    for (const steps of stories.flatMap((one) => one.next.map((step) => [...one.steps, step]))) {
      if (!kind.first && isTwin(steps)) continue;
      if (isLast && !canEnd(steps.at(-1)!)) continue;
      const story = await beginStory(kind);
      const words: string[] = [];
      for (const step of steps) words.push(await story.take(step));
      const fault = story.fault();
      if (fault) {
        if (!faults.has(fault)) faults.set(fault, words.join('; '));
      } else if (!isLast) {
        const next = story.nextSteps();
        const state = await story.state();
        if (!seen.has(state)) longer.push({ steps, next });
        seen.add(state);
      }
    }
    stories = longer;
  }
  return [...faults].map(([fault, story]) => `${fault}: ${story}`);
}

test.each(Object.entries(KINDS))(
  '%s is done once and told truly, whatever the line does',
  async (_name, variants) => {
    const faults: string[] = [];
    for (const [where, kind] of Object.entries(variants)) {
      faults.push(...(await findFaults(kind)).map((fault) => `${where}: ${fault}`));
    }
    expect(faults).toEqual([]);
  },
);
