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

const backOnline = () => new Promise(resolve => addEventListener('online', resolve, { once: true }));

/**
 * What `import()` becomes in the browser, where a module may still have to come from the server. The build puts
 * everything that several scenes share into one script, which the page only names, so that the login screen does not
 * wait for it: it runs before the first `import()`.
 */
async function importOverNetwork(...module) {
  const shared = document.getElementById('shared-scripts');
  try {
    if (shared) await run(shared.content);
    return await asyncRequire(...module);
  } catch (error) {
    if (navigator.onLine) throw error;
    await backOnline();
    return importOverNetwork(...module);
  }
}

module.exports = typeof document === 'object' ? Object.assign(importOverNetwork, asyncRequire) : asyncRequire;
