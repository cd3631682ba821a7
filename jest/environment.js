const ReactNativeEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

// A worker with nothing left to do would take its memory apart piece by piece. The runner waits half a second for its
// end, and then suspects a leak.
if (process.send) process.once('beforeExit', () => process.exit());

// The toolkit's preset replaces the HTTP client by a mock; tests talk to a real server.
module.exports = class extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.global.nodeHttp = { fetch, FormData, Blob, File, Headers, Request, Response };
  }
};
