const { TestEnvironment } = require('jest-environment-jsdom');
const { structuredClone, TextEncoder, TextDecoder } = globalThis;

/** A page as browsers offer it: jsdom leaves these out, and Node has them. */
module.exports = class BrowserEnvironment extends TestEnvironment {
  async setup() {
    await super.setup();
    Object.assign(this.global, { structuredClone, TextEncoder, TextDecoder });
    Object.defineProperty(this.global, 'crypto', { value: crypto, configurable: true });
  }
};
