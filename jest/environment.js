const ReactNativeEnvironment = require(require('jest-expo/jest-preset').testEnvironment);

// The toolkit's preset replaces the HTTP client by a mock; tests talk to a real server.
module.exports = class extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.global.nodeHttp = { fetch, FormData, Blob, File, Headers, Request, Response };
  }
};
