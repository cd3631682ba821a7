import sharp from 'sharp';
import { camera, certificates, truck } from '../../pictures/certificates';
import type { StoredFile } from '../PlatformData';

const poundSlip = (tons: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="260" viewBox="0 0 200 260" font-family="Noto Sans CJK SC" fill="#4A4A4A">
  <rect width="200" height="260" fill="#FBFAF5"/><text x="100" y="42" font-size="20" font-weight="700" text-anchor="middle">过磅单</text>
  <path stroke="#C9CDD1" stroke-width="4" d="M24 70h90M24 92h120M24 114h76M24 200h110M24 222h64"/>
  <text x="24" y="165" font-size="28" font-weight="700">${tons} t</text>
  <circle cx="152" cy="210" r="24" fill="none" stroke="#D9604F" stroke-width="3" opacity=".7"/></svg>`;

const truckPhoto = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="125" viewBox="0 0 200 125">
  <rect width="200" height="125" fill="#DCE8F0"/><path fill="#8F9AA3" d="M0 92h200v33H0z"/>
  <path stroke="#fff" stroke-width="3" stroke-dasharray="18 12" d="M0 110h200"/>${truck(38, 34, 2.5)}</svg>`;

function drawing(id: string) {
  const [kind, what = ''] = id.split(/:(.*)/);
  if (id === 'photo:truck') return truckPhoto;
  if (kind === 'pound' && /^\d+(\.\d+)?$/.test(what)) return poundSlip(what);
  return kind === 'paper' ? certificates[`src/assets/mine/${what}`]?.replace(camera, '') : undefined;
}

/**
 * The pictures in the sample records, with ids such as "paper:idcard_front", "photo:truck" or "pound:32.4". They are
 * drawn on request and are not among the stored files, so that users cannot delete them: several records share them.
 */
export async function sampleDocument(id: string): Promise<StoredFile | undefined> {
  const svg = drawing(id);
  if (!svg) return undefined;
  const content = await sharp(Buffer.from(svg), { density: 288 }).png().toBuffer();
  return { id, accountId: '', scope: '', name: 'document.png', type: 'image/png', content };
}
