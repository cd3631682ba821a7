import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');

/** The files on which the browser build depends. */
const sources = [
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'public',
  'src',
  'qmt-app-basic-module',
];

/** The names of the environment variables on which the build depends. */
const settings = () => readFileSync(join(root, 'app.config.ts'), 'utf8').match(/(?<=env\.)[A-Z_]+/g);

function* files(path) {
  if (!statSync(path).isDirectory()) yield path;
  else
    for (const name of readdirSync(path).sort()) if (name !== 'node_modules') yield* files(join(path, name));
}

function fingerprint() {
  const hash = createHash('sha256');
  for (const source of sources)
    for (const file of files(join(root, source))) hash.update(file).update(readFileSync(file));
  for (const name of settings()) hash.update(`${name}=${process.env[name] ?? ''}\n`);
  return hash.digest('hex');
}

function run(command, args) {
  return new Promise((resolve, reject) => {
    const child = spawn(process.execPath, [command, ...args], {
      cwd: root,
      env: { ...process.env, CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let said = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', text => (said += text));
    child.on('close', code => (code ? reject(new Error(said)) : resolve()));
  });
}

/**
 * Changes the scripts of the page, so that the login screen opens faster. The small runtime becomes part of the page.
 * The script for later scenes is not loaded at the start, but by `asyncRequire.js`.
 */
function arrangeScripts(folder) {
  const page = join(folder, 'index.html');
  const scriptOf = name => new RegExp(`<script src="([^"]*${name}[^"]*)" defer></script>`);
  const html = readFileSync(page, 'utf8')
    .replace(
      scriptOf('__expo-metro-runtime'),
      (_, path) => `<script>${readFileSync(join(folder, path), 'utf8')}</script>`,
    )
    .replace(scriptOf('__common'), '<meta id="shared-scripts" content="$1">');
  writeFileSync(page, html);
}

/**
 * The browser build only uses the smallest size of each picture, which is blurred on most screens. So the double size
 * gets its name.
 */
function sharpenPictures(folder) {
  for (const path of files(folder)) if (path.endsWith('@2x.png')) renameSync(path, path.replace('@2x', ''));
}

/** Builds the app for the browser, if its sources have changed since the last build. Answers the folder. */
export async function buildApp() {
  const folder = join(root, 'dist');
  const stamp = join(folder, '.sources');
  const wanted = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) return folder;

  console.log('Building the app for the browser; the first time takes half a minute …');
  const fresh = `${folder}.new`;
  rmSync(fresh, { recursive: true, force: true });
  await run(join(root, 'node_modules/expo/bin/cli'), ['export', '-p', 'web', '--output-dir', fresh]);
  arrangeScripts(fresh);
  sharpenPictures(join(fresh, 'assets'));
  writeFileSync(join(fresh, '.sources'), wanted);
  rmSync(folder, { recursive: true, force: true });
  renameSync(fresh, folder);
  return folder;
}
