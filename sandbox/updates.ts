import { createHash } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { build } from '../app.config';
import type { VersionAnswer, VersionRequest } from '../src/api/UpdateApi';
import type { Platform } from './Platform';

const PACKAGE_PATH = '/api/Apk/freight.apk';

/** Replaces the Android package, which the sandbox does not build. */
const samplePackage = Buffer.alloc(6_000_000, '青桐行安装包 ');

/** The last script of the page is the app's own. Without a browser build, any file will do. */
async function startScript(app: FastifyInstance) {
  const page = await app.inject('/index.html');
  const scripts = [...page.body.matchAll(/<script src="([^"]+)"/g)].map(([, src]) => src);
  const url = scripts.at(-1) ?? PACKAGE_PATH;
  const script = await app.inject(url);
  return { url, size: script.rawPayload.length };
}

export function serveUpdates(app: FastifyInstance, { releases }: Platform) {
  app.post<{ Body: VersionRequest }>('/api/Apk/GetVersion', async ({ body }): Promise<VersionAnswer> => {
    if (releases.app && releases.app.appVersion !== body.currentVersion) return releases.app;
    return {
      code: 1,
      forceUpdate: false,
      isCanUpdate: false,
      downloadUrl: '',
      updateInfo: '',
      md5Sum: '',
      appVersion: body.currentVersion,
    };
  });
  app.get(PACKAGE_PATH, async (_request, reply) =>
    reply.type('application/vnd.android.package-archive').send(samplePackage),
  );
  app.get('/api/Script/GetPackage', async (_request, reply) =>
    releases.script ? { ...releases.script, ...(await startScript(app)) } : reply.code(204).send(),
  );
}

/** Offers a newer app package. `given` can replace any field of the answer. */
export function releaseApp(platform: Platform, given: Partial<VersionAnswer>) {
  platform.releases.app = {
    code: 1,
    forceUpdate: false,
    isCanUpdate: true,
    downloadUrl: PACKAGE_PATH,
    updateInfo: '1. 单据列表打开更快\n2. 修复已知问题',
    md5Sum: createHash('md5').update(samplePackage).digest('hex'),
    appVersion: '1.1.0',
    ...given,
  };
  platform.push('System.Version.Push');
}

/** Offers a newer script, by default to all apps. */
export function releaseScript(
  platform: Platform,
  { label = 'v2', isMandatory = false, ...data }: { label?: string; isMandatory?: boolean },
) {
  const meant = { role: build.role, isAllUpdate: true, des: '1. 找货更准\n2. 修复已知问题', ...data };
  platform.releases.script = { label, isMandatory, description: JSON.stringify({ data: meant }) };
  platform.push('System.Version.Push');
}
