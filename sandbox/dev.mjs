// For developers: the sandbox, and beside it the app with live reload. The login stays through an edit.
import { spawn } from 'node:child_process';
import { createRequire } from 'node:module';
import { require } from 'tsx/cjs/api';

const port = Number(process.env.PORT || 4000);
const { startSandbox } = require('./server.ts', import.meta.url);
const { url } = await startSandbox({ port });

const expo = createRequire(import.meta.url).resolve('expo/bin/cli');
const web = ['start', '--web', '--port', process.env.WEB_PORT || String(port + 2)];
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
// Whoever stops this one stops both.
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => app.kill(signal));
