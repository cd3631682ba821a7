import { readdir, readFile, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const COMPRESSIBLE = /\.(js|css|html|json|svg|ttf)$/;

const changed = (path: string) =>
  stat(path).then(
    ({ mtimeMs }) => mtimeMs,
    () => 0,
  );

/** Puts a compressed copy beside every file that gains by it, unless an earlier start has done so. */
export async function compressFiles(root: string) {
  const names = await readdir(root, { recursive: true });
  const paths = names.filter(name => COMPRESSIBLE.test(name)).map(name => join(root, name));
  await Promise.all(
    paths.map(async path => {
      if ((await changed(`${path}.gz`)) > (await changed(path))) return;
      await writeFile(`${path}.gz`, await promisify(gzip)(await readFile(path), { level: 9 }));
    }),
  );
}
