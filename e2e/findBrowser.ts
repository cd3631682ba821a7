import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const onPath = () =>
  String(process.env.PATH)
    .split(delimiter)
    .flatMap(folder => names.map(name => join(folder, name)))
    .find(path => existsSync(path));

/** Debian's own package, where this machine has such packages and we may install them. */
function install() {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return;
  console.log('Installing Chromium …');
  execSync('apt-get update -qq && apt-get install -y -qq chromium fonts-noto-cjk', { stdio: 'ignore' });
}

/** The browser that CHROME_PATH names, the one on the PATH, or a fresh one. */
export function findBrowser() {
  if (process.env.CHROME_PATH) return process.env.CHROME_PATH;
  if (!onPath()) install();
  const found = onPath();
  if (found) return found;
  console.error(
    'No browser was found. Install Chrome or Chromium, or name yours in CHROME_PATH, and try again.',
  );
  process.exit(1);
}
