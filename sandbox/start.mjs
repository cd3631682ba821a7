// Builds the app for the browser and starts it together with the sandbox.
import { tellFailure } from './tellFailure.mjs';

const [major, minor] = process.versions.node.split('.').map(Number);
// Node 20.18 stops here, while 20.19 and 21.0 pass. The check comes before the dynamic imports, so
// an older Node never loads those modules.
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Node.js 20.19 or newer is needed; this is ${process.versions.node}.`);
  process.exit(1);
}

/**
 * An empty PORT counts as unset and gives 4000.
 */
const port = Number(process.env.PORT || 4000);

try {
  const { buildApp } = await import('./buildApp.mjs');
  const webRoot = await buildApp();
  // tsx provides a require that can load the TypeScript server from this plain JavaScript.
  const { require } = await import('tsx/cjs/api');
  const { startSandbox } = require('./server.ts', import.meta.url);
  const { url } = await startSandbox({ port, webRoot });
  console.log(
    `\nOpen ${url} in a browser and log in, for example as 13800000003 with Test1234.\n${url}/papers has the documents that it can read. Ctrl+C stops it.`,
  );
} catch (error) {
  tellFailure(error, port, 'npm start');
}
