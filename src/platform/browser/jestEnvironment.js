const { TestEnvironment } = require('jest-environment-jsdom');
const { ModernFakeTimers } = require('@jest/fake-timers');
const { setImmediate, structuredClone, TextEncoder, TextDecoder } = globalThis;

/** A page as browsers offer it: jsdom leaves these out, and Node has them. */
module.exports = class BrowserEnvironment extends TestEnvironment {
  constructor(config, context) {
    super(config, context);
    // Fake timers let the real ones run at each step. A page has none quicker than a millisecond,
    // which makes minutes of a test that lives through days.
    this.global.setImmediate = setImmediate;
    this.fakeTimersModern = new ModernFakeTimers({
      config: config.projectConfig,
      global: this.global,
    });
    delete this.global.setImmediate;
  }

  async setup() {
    await super.setup();
    Object.assign(this.global, { structuredClone, TextEncoder, TextDecoder });
    Object.defineProperty(this.global, 'crypto', { value: crypto, configurable: true });
  }
};
