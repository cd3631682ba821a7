import { readdir, readFile, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import fastifyStatic from '@fastify/static';
import type { FastifyInstance } from 'fastify';

const COMPRESSIBLE = /\.(js|css|html|json|svg|ttf)$/;

/** The names of such files contain a hash of their content, so the browser can keep them for ever. */
const HASHED = /[.-][0-9a-f]{32}\./;

const changed = (path: string) =>
  stat(path).then(
    ({ mtimeMs }) => mtimeMs,
    () => 0,
  );

/** Compresses the files of the build, if no earlier start has done it. */
async function compressFiles(root: string) {
  const names = await readdir(root, { recursive: true });
  const paths = names.filter(name => COMPRESSIBLE.test(name)).map(name => join(root, name));
  await Promise.all(
    paths.map(async path => {
      if ((await changed(`${path}.gz`)) > (await changed(path))) return;
      await writeFile(`${path}.gz`, await promisify(gzip)(await readFile(path), { level: 9 }));
    }),
  );
}

/** Serves the web build of the app. */
export async function serveWeb(app: FastifyInstance, root: string) {
  await compressFiles(root);
  app.register(fastifyStatic, {
    root,
    preCompressed: true,
    cacheControl: false,
    setHeaders: (reply, path) => {
      reply.header('cache-control', HASHED.test(path) ? 'max-age=31536000, immutable' : 'no-cache');
      // Web pages inside the app must not be able to load the app itself, as it is logged in.
      reply.header('content-security-policy', "frame-ancestors 'none'");
    },
  });
}
