// For developers: starts the sandbox and the app with live reload. The login survives a reload.
import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { createServer } from 'node:net';
import { require } from 'tsx/cjs/api';
import { tellFailure } from './tellFailure.mjs';

const port = Number(process.env.PORT || 4000);
const webPort = port + 2;

/** Throws if the port is taken. Otherwise Expo would ask for another one in the terminal. */
const checkFree = wanted =>
  new Promise((resolve, reject) => {
    const probe = createServer().once('error', reject);
    probe.listen(wanted, 'localhost', () => probe.close(resolve));
  });

async function start() {
  await checkFree(webPort);
  const { startSandbox } = require('./server.ts', import.meta.url);
  return startSandbox({ port });
}

const { url } = await start().catch(error => tellFailure(error, port, 'npm run dev'));

const expo = createRequire(import.meta.url).resolve('expo/bin/cli');
const web = ['start', '--web', '--localhost', '--port', String(webPort)];
const app = spawn(process.execPath, [expo, ...web], {
  stdio: 'inherit',
  env: {
    ...process.env,
    APP_API: url,
    WEB_API: url,
    UPDATE_API: url,
    BROWSER: process.env.BROWSER ?? 'none',
    EXPO_NO_TELEMETRY: '1',
    EXPO_OFFLINE: '1',
  },
});
app.on('exit', code => process.exit(code ?? 0));
// Stopping this process also stops the app's.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => app.kill(signal));
