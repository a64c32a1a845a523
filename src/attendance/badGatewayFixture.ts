import type { AttendanceCheck } from '../gateway/endpoints/attendance';
import type { Scripted, SentRequest } from '../gateway/scriptedHttp';
import { abortError } from '../platform/httpFailures';
import { newTestGateway } from './trackingFixture';

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const COOLDOWN = 2 * MINUTE;

/** Rolls the same for the same seed. */
export function createDice(seed: number) {
  let state = seed;
  const roll = () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
  return {
    between: (from: number, to: number) => from + Math.floor(roll() * (to - from)),
    pick: <Face>(faces: readonly Face[]) => faces[Math.floor(roll() * faces.length)]!,
    happens: (share: number) => roll() < share,
  };
}
type Dice = ReturnType<typeof createDice>;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const CONNECTION_LOST = new Error('Network request failed');

/** What may become of one request; `work` is what the gateway does about it. */
const FAILURES: ((work: () => Scripted, dice: Dice) => Scripted | Promise<Scripted>)[] = [
  () => CONNECTION_LOST,
  (work) => (work(), CONNECTION_LOST),
  () => wait(MINUTE).then(abortError),
  (work) => (work(), wait(MINUTE).then(abortError)),
  (work, dice) => wait(dice.between(SECOND, 40 * SECOND)).then(work),
  (_work, dice) => ({ status: dice.pick([500, 502, 503]), text: '<html>Bad Gateway</html>' }),
  (work) => (work(), { status: 504, text: '<html>Gateway Time-out</html>' }),
  () => ({ status: 200, text: '<html>Sign in to the network</html>' }),
  (_work, dice) => ({ status: dice.pick([400, 403, 404, 413, 429]), text: 'No' }),
];

/** A gateway that keeps Sara's punches and positions, as far as the way to it allows. */
export function newBadGateway(seed: number, clock: () => number) {
  const gateway = newTestGateway();
  const checks: AttendanceCheck[] = [];
  const luck = new Map<string, Dice>();
  const state = {
    online: true,
    /** How many of the requests go wrong. */
    trouble: 0,
    /** Nobody hears the answers to an app that has died. */
    process: 0,
    token: 'token 0',
    tokenHolds: true,
    checks,
    /** Punches that weren't taken. */
    refused: [] as string[],
    /** What it answers for good to the requests that hold a text. */
    odd: new Map<string, Scripted>(),
  };

  const workingDays = [0, 1, 2, 3, 4, 5, 6];
  const office = { _id: 'office', lat: 35, lng: 51 };
  Object.assign(gateway.answers, {
    'user-settings/me': {
      data: { workingDays, workingHoursStart: '06:00', workingHoursEnd: '20:00' },
    },
    'system-settings': { data: { nonMissionLocationTrackingEnabled: true } },
    'work-places': { data: [office] },
    'leave/api/v1/my-active': { data: null },
    'missions/my-active': { data: null },
  });

  function punch(request: string): Scripted {
    const stated = Date.parse((JSON.parse(request) as { occurredAt?: string }).occurredAt ?? '');
    const at = stated <= clock() ? stated : clock();
    const timeOf = ({ timestamp }: AttendanceCheck) => Date.parse(timestamp!);
    if (checks.some((check) => Math.abs(timeOf(check) - at) < COOLDOWN)) {
      state.refused.push(request);
      return { status: 429, body: { error: 'Wait', reason: 'punch_cooldown' } };
    }
    const check = {
      _id: `check ${checks.length}`,
      type: checks.filter((other) => timeOf(other) < at).length % 2 ? 'exit' : 'enter',
      timestamp: new Date(at).toISOString(),
      receivedAt: new Date(clock()).toISOString(),
      source: 'nfc',
    };
    checks.push(check);
    return { body: { data: check } };
  }

  function work({ path, body, headers }: SentRequest, handle: () => Scripted): Scripted {
    if (path.endsWith('/refresh')) {
      state.token = `${state.token}+`;
      state.tokenHolds = true;
      return { body: { token: state.token, refreshToken: 'refresh' } };
    }
    if (!state.tokenHolds || headers?.Authorization !== `Bearer ${state.token}`) {
      return { status: 401, body: { error: 'Unauthorized' } };
    }
    const odd = [...state.odd].find(([text]) => String(body).includes(text));
    if (odd) return odd[1];
    if (path.endsWith('/location-checks/nfc')) return punch(String(body));
    if (path.includes('/location-checks/me')) return { body: { data: { checks } } };
    // Whichever token it is, it is hers.
    headers.Authorization = 'Bearer sara';
    return handle();
  }

  gateway.intercept = async (request, handle) => {
    const { process } = state;
    const path = request.path.split('?')[0]!;
    // Each operation has its own luck, whatever else is under way.
    const letters = [...path].map((letter) => letter.charCodeAt(0));
    const dice = luck.get(path) ?? createDice(letters.reduce((sum, code) => sum * 31 + code, seed));
    luck.set(path, dice);
    const doWork = () => work(request, handle);
    const failure = dice.happens(state.trouble) ? dice.pick(FAILURES) : doWork;
    if (dice.happens(state.trouble / 10)) state.tokenHolds = false;
    const answer = state.online ? await failure(doWork, dice) : CONNECTION_LOST;
    if (process !== state.process) return new Promise<Scripted>(() => {});
    return answer instanceof Error ? answer : { ...answer, date: new Date(clock()) };
  };

  return Object.assign(state, { gateway });
}
