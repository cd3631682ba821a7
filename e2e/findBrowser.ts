import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

const onPath = () =>
  String(process.env.PATH)
    .split(delimiter)
    .flatMap(folder => names.map(name => join(folder, name)))
    .find(path => existsSync(path));

/** Installs Debian's package, if this is possible. */
function install() {
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return;
  console.log('Installing Chromium …');
  execSync('apt-get update -qq && apt-get install -y -qq chromium fonts-noto-cjk', { stdio: 'ignore' });
}

/** Uses the browser from `CHROME_PATH` or `PATH`, or installs one. */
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
