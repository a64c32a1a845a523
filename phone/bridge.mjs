// Between the app's scripts and the native modules, as strict as Android's own bridge.
/** @typedef {import('./signatures.mjs').Signatures} Signatures */

/** What engines and tools ask of any object, whatever it is. */
const ASKED_OF_ALL = /^(then|toJSON|\$\$typeof|__esModule|prototype|constructor)$/;

/**
 * Makes the native modules that the app sees from what they do here, and their `constants`. A call that their signatures
 * don't allow is reported and fails, and so does one that would have to answer and that nobody has
 * written down here.
 *
 * @param {{
 *   scope: any,
 *   signatures: Record<string, Signatures>,
 *   report: (fault: string) => void,
 *   onCall: (name: string, values: any[]) => void,
 *   later: (work: () => void) => void,
 * }} setup `scope` is the global object of the app's scripts
 */
export function createBridge({ scope, signatures, report, onCall, later }) {
  /** What crosses the bridge is a copy: no `undefined`, no functions, none of the other side's classes. */
  const intoApp = (value) =>
    value === undefined ? undefined : scope.JSON.parse(JSON.stringify(value));
  const outOfApp = (value) => {
    // An answer never comes before the call has ended.
    if (typeof value === 'function')
      return (...answer) => later(() => value(...answer.map(intoApp)));
    return value === undefined ? undefined : JSON.parse(JSON.stringify(value));
  };

  function toAppError(failure) {
    const { message, code = 'EUNSPECIFIED' } = failure;
    return Object.assign(new scope.Error(message), { code, userInfo: null });
  }

  function refuse(text) {
    report(text);
    return new scope.Error(text);
  }

  function nativeMethod(name, { params, answers }, work) {
    return (...given) => {
      const wrong = wrongArgument(params, given);
      if (wrong) throw refuse(`${name} ${wrong}`);
      const values = given.map(outOfApp);
      onCall(name, values);
      if (!work && answers !== 'nothing') throw refuse(`Nobody plays the native call ${name}`);
      if (answers === 'value') return intoApp(work(...values));
      if (answers === 'promise') {
        return new scope.Promise((resolve, reject) => {
          Promise.resolve()
            .then(() => work(...values))
            .then(intoApp)
            .then(resolve, (failure) => reject(toAppError(failure)));
        });
      }
      try {
        work?.(...values);
      } catch (failure) {
        // Android has nobody to tell: it closes the app.
        report(`${name} closes the app: ${failure.message}`);
      }
    };
  }

  return function nativeModule(moduleName, { constants = {}, ...parts } = {}) {
    const methods = signatures[moduleName];
    if (!methods) throw new Error(`No signatures for the native module ${moduleName}`);
    const module = { ...constants, getConstants: () => intoApp(constants) };
    for (const [name, signature] of Object.entries(methods)) {
      if (name === 'getConstants') continue;
      module[name] = nativeMethod(`${moduleName}.${name}`, signature, parts[name]);
    }
    for (const name of Object.keys(parts)) {
      if (!methods[name]) throw new Error(`Android has no ${moduleName}.${name}`);
    }
    return new Proxy(module, {
      get(target, name) {
        if (!(name in target) && typeof name === 'string' && !ASKED_OF_ALL.test(name)) {
          report(`Android has no ${moduleName}.${name}`);
        }
        return target[name];
      },
    });
  };
}

/** @param {import('./signatures.mjs').Param[]} params */
function wrongArgument(params, given) {
  if (given.length !== params.length) {
    return `was called with ${given.length} arguments in place of ${params.length}`;
  }
  const index = params.findIndex(({ kind, nullable }, place) => {
    const value = given[place];
    if (value === null || value === undefined) return !nullable && kind !== 'any';
    return kind !== 'any' && kind !== kindOf(value);
  });
  if (index < 0) return undefined;
  return `wants a ${params[index].kind} as argument ${index}, not ${JSON.stringify(given[index])}`;
}

const kindOf = (value) => (Array.isArray(value) ? 'array' : typeof value);
