const ReactNativeEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

// A worker needs a long time to free its memory at the end. Jest waits only half a second, and then warns about a leak.
if (process.send) process.once('beforeExit', () => process.exit());

// The preset replaces `fetch` by a mock. The tests need the real one, as they send requests to the sandbox.
module.exports = class extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.global.nodeHttp = { fetch, FormData, Blob, File, Headers, Request, Response };
  }
};
