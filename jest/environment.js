const ReactNativeEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

// At its end, a worker needs a long time to free its memory. Jest waits only half a second, and then warns about a leak.
// The system frees the memory of a killed process at once. When Jest no longer listens to messages, the worker is done.
if (process.send)
  process.on('removeListener', event => event === 'message' && process.kill(process.pid, 'SIGKILL'));

// The preset replaces `fetch` by a mock. The tests need the real one, as they send requests to the sandbox.
module.exports = class extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.global.nodeHttp = { fetch, FormData, Blob, File, Headers, Request, Response };
  }
};
