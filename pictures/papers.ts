import encodeQR from 'qr';
import type { PaperSample } from '../sandbox/samples/PaperSamples';
import { chip, emblem, portrait, roundSeal, squareSeal, truck } from './certificates';

/**
 * Sample documents to upload, as large as a phone's photo. The sandbox does not read the text, but the QR code in the
 * corner.
 */

const looks: Record<string, { paper: string; ornament: string }> = {
  营业执照: { paper: '#FFFDF7', ornament: emblem(26, 21, 0.7) + roundSeal(168, 60) },
  道路运输经营许可证: { paper: '#FFFDF7', ornament: roundSeal(168, 60) },
  身份证人像面: { paper: '#EDF4F9', ornament: portrait(148, 28) },
  身份证国徽面: { paper: '#EDF4F9', ornament: emblem(26, 21, 0.7) },
  驾驶证: { paper: '#F7FAFC', ornament: squareSeal(156, 44) },
  驾驶证副页: { paper: '#F7FAFC', ornament: squareSeal(156, 44) },
  道路运输从业资格证: { paper: '#F4F9F4', ornament: portrait(148, 28) },
  本证基础信息页: { paper: '#F4F9F4', ornament: roundSeal(168, 60) },
  行驶证: { paper: '#F7FAFC', ornament: '' },
  行驶证副页: { paper: '#F7FAFC', ornament: '' },
  道路运输证: { paper: '#F4F9F4', ornament: truck(140, 12, 0.7) },
  车辆审验及技术等记录: { paper: '#F4F9F4', ornament: roundSeal(168, 60) },
  车辆照片: { paper: '#DCE8F0', ornament: truck(20, 48, 2) },
  银行卡: { paper: '#E6EDF9', ornament: chip(18, 30) },
};

const text = (x: number, y: number, size: number, words: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" ${more}>${words}</text>`;

function code(id: string) {
  const rows = encodeQR(id, 'raw', { ecc: 'quartile', border: 2 });
  const dots = rows.flatMap((row, y) => row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : [])));
  return `<g transform="translate(160 85) scale(${32 / rows.length})"><path fill="#fff" d="M0 0h${rows.length}v${rows.length}H0z"/>
  <path fill="#000" shape-rendering="crispEdges" d="${dots.join('')}"/></g>`;
}

function cardLines([[bank], [, number], [, owner]]: PaperSample['lines']) {
  return text(18, 22, 9, bank, 'font-weight="700"') + text(18, 72, 11, number) + text(18, 92, 7, owner);
}

function printedLines(lines: PaperSample['lines']) {
  const widest = Math.max(...lines.map(([label]) => label.length));
  return lines
    .filter(([, words]) => words)
    .map(([label, words], at) => {
      const y = 40 + at * 11.5;
      return text(16, y, 5.4, label, 'fill="#7D97AB"') + text(20 + widest * 5.4, y, 6, words);
    })
    .join('');
}

export function drawPaper({ id, name, lines }: PaperSample) {
  const { paper, ornament } = looks[name];
  const isCard = name === '银行卡';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="125" viewBox="0 0 200 125" font-family="Noto Sans CJK SC" fill="#333">
  <rect width="200" height="125" fill="#8E9AA3"/><rect x="4" y="4" width="192" height="117" rx="6" fill="${paper}"/>
  ${ornament}${isCard ? cardLines(lines) : text(100, 24, 11, name, 'text-anchor="middle" font-weight="700"') + printedLines(lines)}
  ${code(id)}</svg>`;
}
