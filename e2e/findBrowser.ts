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
  console.log('正在安装浏览器 Chromium……');
  execSync('apt-get update -qq && apt-get install -y -qq chromium fonts-noto-cjk', { stdio: 'ignore' });
}

/** The browser that CHROME_PATH names, the one on the PATH, or a fresh one. */
export function findBrowser() {
  if (process.env.CHROME_PATH) return process.env.CHROME_PATH;
  if (!onPath()) install();
  const found = onPath();
  if (found) return found;
  console.error('没有找到浏览器。请安装 Chrome 或 Chromium，或用 CHROME_PATH 指明它的位置，然后重试。');
  process.exit(1);
}
