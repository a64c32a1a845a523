/*
 * Keeps a log of calls to the simulated modules and the values those modules set, both shared by
 * the whole page. A wrapped module writes down each call before running it, with the listed
 * arguments and passwords inside JSON text reduced to whether they are set.
 */
import { deviceState } from '../device';

interface NativeCall {
  at: string;
  module: string;
  method: string;
  args: unknown[];
}

const CALL_LIMIT = 500;
// Which arguments are secrets, whatever their form.
const SECRET_ARGUMENTS: Record<string, number> = {
  setBackgroundAttendanceConfig: 1,
  setTrackingScheduleConfig: 1,
  connectCompanyWifi: 1,
};

const calls: NativeCall[] = [];
const values: Record<string, unknown> = {};

/** What the panel and the tests may know of a secret. */
export const presence = (secret: unknown): 'set' | 'empty' => (secret ? 'set' : 'empty');

export function keepValue(name: string, value: unknown): void {
  values[name] = value;
}

export const keptValues = (): Record<string, unknown> => ({ ...values });

export const recordedCalls = (): NativeCall[] => [...calls];

function withoutSecrets(method: string, args: unknown[]): unknown[] {
  return args.map((argument, index) => {
    if (SECRET_ARGUMENTS[method] === index) return presence(argument);
    if (typeof argument !== 'string' || !argument.includes('"password"')) return argument;
    // The callback sees keys at every depth, so nested passwords are replaced too:
    // {"password":"x"} becomes {"password":"set"}.
    return JSON.stringify(
      JSON.parse(argument, (key, value: unknown) => (key === 'password' ? presence(value) : value)),
    );
  });
}

export function record(module: string, method: string, args: unknown[]): void {
  const at = new Date().toISOString();
  calls.push({ at, module, method, args: withoutSecrets(method, args) });
  // Each call adds one entry, so dropping the oldest one is enough to hold the limit.
  if (calls.length > CALL_LIMIT) calls.shift();
}

/** The same module without what this phone lacks, and with each call written down. */
export function recorded<Module extends object>(name: string, module: Module): Module {
  const wrapped = new Map<string, unknown>();
  return new Proxy(module, {
    get(target, method: string) {
      // Read at each access, so a method can disappear or come back while the app runs.
      const missing: readonly string[] = deviceState().missingModules;
      if (missing.includes(`${name}.${method}`)) return undefined;
      const member: unknown = Reflect.get(target, method);
      if (typeof member !== 'function') return member;
      // One wrapper per method, so that reading it twice gives the same function.
      if (!wrapped.has(method)) {
        wrapped.set(method, (...args: unknown[]) => {
          record(name, method, args);
          // Runs on the plain module, not the proxy, so calls a module makes to itself through
          // this are not logged.
          return member.apply(target, args) as unknown;
        });
      }
      return wrapped.get(method);
    },
  });
}
