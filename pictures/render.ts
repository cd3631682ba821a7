import { mkdir, readdir, readFile } from 'node:fs/promises';
import { dirname, join, resolve } from 'node:path';
import sharp from 'sharp';
import { paperSamples } from '../sandbox/samples/PaperSamples';
import { certificates } from './certificates';
import { drawPaper } from './papers';

/**
 * Turns the SVG files of this folder into PNG files for the app. `pictures/src/scene/pay/images/x.svg` becomes
 * `src/scene/pay/images/x.png`, `x@2x.png` and `x@3x.png`. The width and height of the SVG are the size on the screen.
 */
const root = resolve(__dirname, '..');
const DENSITIES = [1, 2, 3];

/** Pictures that are needed in several folders. */
const copies: Record<string, string[]> = {
  'src/assets/cement/right_arrow': [
    'src/assets/cement/waybill_right_arrow',
    'src/assets/common/icon_right_arrow',
    'src/components/forms/CommonRow/img/right_arrow',
    'qmt-app-basic-module/src/assets/right_arrow',
  ],
  'src/assets/cement/icon_clear': [
    'qmt-app-basic-module/src/assets/icon_clear',
    'qmt-app-basic-module/src/assets/clear',
  ],
  'src/assets/cement/icon_search_new': ['qmt-app-basic-module/src/assets/icon_search_new'],
  'src/assets/common/newbank': ['src/assets/bills/left_Arrow'],
  'src/assets/common/openaim': ['src/scene/account/assets/openaim'],
  'src/assets/common/closeaim': ['src/scene/account/assets/closeaim'],
  'src/assets/common/reedselect': ['qmt-app-basic-module/src/assets/reedselect'],
  'src/assets/common/reednormal': ['qmt-app-basic-module/src/assets/reednormal'],
  'src/assets/default/no_data': ['qmt-app-basic-module/src/assets/no_data'],
  'src/assets/default/no_network': ['qmt-app-basic-module/src/assets/no_network'],
};

async function render(name: string, svg: string) {
  // The build itself creates all sizes of the app's icon and splash screen.
  const densities = name.startsWith('src/assets/app/') ? [1] : DENSITIES;
  for (const density of densities) {
    const png = sharp(Buffer.from(svg), { density: 72 * density }).png({
      palette: true,
      effort: 10,
      dither: 0,
    });
    for (const place of [name, ...(copies[name] ?? [])]) {
      const file = join(root, `${place}${density === 1 ? '' : `@${density}x`}.png`);
      await mkdir(dirname(file), { recursive: true });
      await png.toFile(file);
    }
  }
}

/** Renders the sample documents in the size of photos. */
async function renderPapers() {
  const folder = join(root, 'sandbox/samples/papers');
  await mkdir(folder, { recursive: true });
  for (const sample of Object.values(paperSamples).flat())
    await sharp(Buffer.from(drawPaper(sample)), { density: 72 * 6.4 })
      .png({ palette: true, colours: 48, effort: 10, dither: 0 })
      .toFile(join(folder, `${sample.id}.png`));
}

async function main() {
  for (const file of await readdir(__dirname, { recursive: true })) {
    if (file.endsWith('.svg'))
      await render(file.slice(0, -'.svg'.length), await readFile(join(__dirname, file), 'utf8'));
  }
  for (const [name, svg] of Object.entries(certificates)) await render(name, svg);
  await renderPapers();
}

main();
