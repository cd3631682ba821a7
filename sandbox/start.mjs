// Starts the whole system on this machine: the app for the browser, and the sandbox platform behind it.
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`需要 Node.js 20.19 或更高版本，当前为 ${process.versions.node}。请升级后重试。`);
  process.exit(1);
}

const port = Number(process.env.PORT || 4000);

try {
  const { buildApp } = await import('./buildApp.mjs');
  const webRoot = await buildApp();
  const { require } = await import('tsx/cjs/api');
  const { startSandbox } = require('./server.ts', import.meta.url);
  const { url } = await startSandbox({ port, webRoot });
  console.log(`\n已启动，请在浏览器打开 ${url}\n样例账号见 README，密码均为 Test1234。按 Ctrl+C 停止。`);
} catch (error) {
  console.error(
    error.code === 'EADDRINUSE'
      ? `端口 ${error.port ?? port} 已被占用。请换一个端口，例如：PORT=4100 npm start`
      : error.message,
  );
  process.exit(1);
}
