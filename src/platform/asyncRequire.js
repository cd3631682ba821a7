const asyncRequire = require('expo/internal/async-require-module');

let running;

/** Loads a script once. After a failure, the next call tries again. */
function run(address) {
  running ??= new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = address;
    script.onload = resolve;
    script.onerror = () => {
      running = undefined;
      reject(new Error(`${address} could not be loaded`));
    };
    document.head.append(script);
  });
  return running;
}

/** Milliseconds before each retry: just after "online", requests may still fail. */
const PAUSES = [100, 400, 2500];

const pause = time => new Promise(resolve => setTimeout(resolve, time));
const backOnline = () => new Promise(resolve => addEventListener('online', resolve, { once: true }));

/**
 * The browser's `import()`. It loads modules from the server and retries after failures. Modules that several scenes
 * use are in one shared script. The login screen does not need it, so it is loaded here, before the first module.
 */
async function importOverNetwork(...module) {
  const shared = document.getElementById('shared-scripts');
  for (let failures = 0; ; ) {
    try {
      if (shared) await run(shared.content);
      return await asyncRequire(...module);
    } catch (error) {
      if (!navigator.onLine) {
        await backOnline();
        failures = 0;
      } else if (failures < PAUSES.length) await pause(PAUSES[failures++]);
      else throw error;
    }
  }
}

module.exports = typeof document === 'object' ? Object.assign(importOverNetwork, asyncRequire) : asyncRequire;
