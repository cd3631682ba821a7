/*
 * Serves a page of sample documents, grouped by purpose, and the picture behind each one. The page
 * and the picture routes are both built from paperSamples, so a new sample needs an entry there
 * and a PNG named after its id.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { type PaperSample, paperSamples } from '../samples/PaperSamples';
import { layout } from './layout';

/**
 * Relative to this module, so the directory from which the process starts does not matter.
 */
const PICTURES = join(__dirname, '../samples/papers');

const paper = ({ id, name, owner }: PaperSample) =>
  `<a href="/papers/${id}.png" download="${name}-${owner}.png"><img src="/papers/${id}.png" alt="">${name}<br><small>${owner}</small></a>`;

const papersPage = () =>
  layout(
    '证件样本',
    `<h1>证件样本</h1>
<p class="date">点击图片即可下载。在应用中拍摄或选择这些图片，沙盒能读出其中的内容；其他图片都无法识别。</p>
${Object.entries(paperSamples)
  .map(([purpose, samples]) => `<h2>${purpose}</h2><div class="papers">${samples.map(paper).join('')}</div>`)
  .join('\n')}
<style>
  .papers { display: grid; grid-template-columns: repeat(auto-fill, minmax(150px, 1fr)); gap: 12px; }
  .papers a { color: #333; font-size: 13px; line-height: 1.5; text-align: center; text-decoration: none; }
  .papers img { display: block; width: 100%; margin-bottom: 4px; border-radius: 4px; }
  small { color: #666; }
</style>`,
  );

/** Serves the sample documents. The sandbox can read them when they are uploaded in the app. */
export function servePapers(app: FastifyInstance) {
  app.get('/papers', (_request, reply) => reply.type('text/html; charset=utf-8').send(papersPage()));
  // Registers one route per sample, so the ids must be unique: Fastify throws on a duplicate
  // route. The file is read at each request, so a missing picture shows up only then.
  for (const { id } of Object.values(paperSamples).flat())
    app.get(`/papers/${id}.png`, async (_request, reply) =>
      reply.type('image/png').send(await readFile(join(PICTURES, `${id}.png`))),
    );
}
