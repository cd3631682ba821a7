import { spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');

/** What the browser build is made from. */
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

/** The settings that the build takes from the environment are part of it. */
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
 * Arranges the page's scripts for the login screen: the small runtime stands in the page itself, and what only later
 * scenes share is named there for the app to run when the first of them is opened.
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
 * The browser build names only the smallest size of each picture, which is blurred on every phone and newer screen: the
 * double size takes its name.
 */
function sharpenPictures(folder) {
  for (const path of files(folder)) if (path.endsWith('@2x.png')) renameSync(path, path.replace('@2x', ''));
}

/** Builds the app for the browser unless the last build was made from the same sources; answers its folder. */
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
