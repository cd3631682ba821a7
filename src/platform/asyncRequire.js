const asyncRequire = require('expo/internal/async-require-module');

let running;

/** Runs a script once; one that failed to load may be tried again. */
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

/** Milliseconds before each new try: a line that has just come back still loses requests. */
const PAUSES = [100, 400, 2500];

const pause = time => new Promise(resolve => setTimeout(resolve, time));
const backOnline = () => new Promise(resolve => addEventListener('online', resolve, { once: true }));

/**
 * What `import()` becomes in the browser, where a module may still have to come from the server. The build puts
 * everything that several scenes share into one script, which the page only names, so that the login screen does not
 * wait for it: it runs before the first `import()`.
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
