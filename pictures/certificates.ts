/**
 * The example pictures in the fields for document photos. Large text tells the user which side of the document to
 * photograph.
 */

const INK = '#4A4A4A';
const PRINT = '#D3D8DD';
const RED = '#D9604F';
const ORANGE = '#FFA632';

const text = (x: number, y: number, size: number, words: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" ${more}>${words}</text>`;

const title = (y: number, size: number, words: string, x = 100) =>
  text(x, y, size, words, 'text-anchor="middle" font-weight="700"');

/** Grey lines in place of text. */
const print = (...lines: [x: number, y: number, width: number][]) =>
  lines.map(([x, y, width]) => `<path stroke="${PRINT}" stroke-width="4" d="M${x} ${y}h${width}"/>`).join('');

export const portrait = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})"><rect width="38" height="46" rx="3" fill="#E3E8ED"/>
  <circle cx="19" cy="17" r="8" fill="#A9B2BB"/><path fill="#A9B2BB" d="M4.5 46c.8-12 6.3-17 14.5-17s13.7 5 14.5 17z"/></g>`;

export const truck = (x: number, y: number, size = 1) =>
  `<g transform="translate(${x} ${y}) scale(${size})" fill="#A9B2BB"><rect width="32" height="20" rx="2"/>
  <path d="M34 6h8.5a2 2 0 0 1 1.7 1l4.5 7a2 2 0 0 1 .3 1V20H34z"/>
  <g stroke="#fff" stroke-width="2"><circle cx="10" cy="21" r="5"/><circle cx="40" cy="21" r="5"/></g></g>`;

const STAR = 'm0-1 .25.65.7.04-.54.45.18.67L0 .44l-.59.37.18-.67-.54-.45.7-.04z';

const star = (x: number, y: number, size: number, colour: string) =>
  `<path transform="translate(${x} ${y}) scale(${size})" fill="${colour}" d="${STAR}"/>`;

export const emblem = (x: number, y: number, size: number) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><circle r="14" fill="#F3C659"/><circle r="11.5" fill="${RED}"/>
  ${star(0, -4.5, 4, '#F3C659')}${[-7, -3.6, 3.6, 7].map(at => star(at, Math.abs(at) > 5 ? -2.5 : 1, 1.7, '#F3C659')).join('')}
  <path fill="#F3C659" d="M-6.5 4h13l-1.5 2v2.5H-5V6z"/></g>`;

export const roundSeal = (x: number, y: number) =>
  `<g opacity=".75"><circle cx="${x}" cy="${y}" r="12" fill="none" stroke="${RED}" stroke-width="2"/>${star(x, y, 6, RED)}</g>`;

export const squareSeal = (x: number, y: number) =>
  `<g opacity=".75" fill="none" stroke="${RED}" stroke-width="2"><rect x="${x}" y="${y}" width="24" height="24" rx="2"/>
  <path d="M${x + 7} ${y + 6}v12M${x + 12} ${y + 6}v5M${x + 12} ${y + 15}v3M${x + 17} ${y + 6}v12"/></g>`;

export const chip = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})" fill="#F3D08A" stroke="#C9A04E"><rect width="26" height="20" rx="4"/>
  <path fill="none" d="M0 7h8v6H0M26 7h-8v6h8M8 7V0M18 7V0M8 13v7M18 13v7"/></g>`;

const barcode = (x: number, y: number) =>
  `<path stroke="#8B9299" stroke-linecap="butt" stroke-width="11" stroke-dasharray="2 1.5 1 2 3 1.5 1 1.5" d="M${x} ${y}h62"/>`;

/** The camera icon that asks for a photo. Pictures of uploaded documents leave it out. */
export const camera = `<circle cx="178" cy="103" r="16" fill="${ORANGE}" stroke="#fff" stroke-width="2"/>
  <g fill="none" stroke="#fff" stroke-width="1.8"><path d="M170.5 98.5h3l1.7-2.5h5.6l1.7 2.5h3a1 1 0 0 1 1 1v8.5a1 1 0 0 1-1 1h-15a1 1 0 0 1-1-1v-8.5a1 1 0 0 1 1-1z"/>
  <circle cx="178" cy="103.3" r="2.8"/></g>`;

const sheet = (paper: string, content: string, edge = '#DADFE3') =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="125" viewBox="0 0 200 125" stroke-linecap="round" stroke-linejoin="round" font-family="Noto Sans CJK SC" fill="${INK}">
  <rect x="9" y="8" width="182" height="109" rx="8" fill="${paper}" stroke="${edge}"/>
  ${content}
  ${camera}</svg>`;

/** A page of a driving or vehicle licence. */
const licence = (name: string, content: string) => sheet('#F7FAFC', title(30, 14, name) + content);

/** A certificate with an ornamental frame, such as a business licence. */
const diploma = (name: string, content: string) =>
  sheet(
    '#FFFDF7',
    `<rect x="14.5" y="13.5" width="171" height="98" rx="4" fill="none" stroke="#E5C78A" stroke-width="1.5"/>${name}${content}`,
    '#E9DFC8',
  );

const chipCard = (name: string, content: string) =>
  sheet('#EFF5F1', title(32, 14, name) + content, '#D5DFD8');

const small = 'fill="#7D97AB"';

export const certificates: Record<string, string> = {
  'src/assets/mine/idcard_front': sheet(
    '#EDF4F9',
    [
      ...['姓名', '性别', '出生', '住址'].map((label, row) => text(20, 30 + row * 16, 9, label, small)),
      print([46, 27, 32], [46, 43, 14], [46, 59, 50], [46, 75, 62], [86, 101, 66]),
      text(20, 104, 9, '公民身份号码', small),
      portrait(136, 24),
    ].join(''),
    '#CFDDE7',
  ),
  'src/assets/mine/idcard_back': sheet(
    '#EDF4F9',
    [
      emblem(38, 39, 1.25),
      title(34, 12, '中华人民共和国', 122),
      title(55, 17, '居民身份证', 122),
      text(32, 86, 9, '签发机关', small),
      text(32, 103, 9, '有效期限', small),
      print([76, 83, 60], [76, 100, 72]),
    ].join(''),
    '#CFDDE7',
  ),
  'src/assets/mine/legal_entrty_cer': diploma(
    emblem(100, 27, 0.65) + title(56, 18, '营业执照'),
    print([26, 70, 56], [26, 81, 44], [26, 92, 52], [102, 70, 62], [102, 81, 36]) + roundSeal(134, 93),
  ),
  'src/assets/mine/road_permit_enterprise': diploma(
    title(36, 15, '道路运输经营许可证'),
    print([26, 52, 96], [26, 65, 76], [26, 78, 88], [26, 91, 50]) + roundSeal(134, 82),
  ),

  'src/assets/mine/ic_driver_card': licence(
    '机动车驾驶证',
    print([22, 46, 84], [22, 58, 60], [56, 74, 56], [56, 86, 44], [56, 98, 52]) +
      squareSeal(22, 74) +
      portrait(122, 42),
  ),
  'src/assets/mine/ic_driver_card_back': licence(
    '机动车驾驶证副页',
    print([22, 46, 60], [98, 46, 76], [22, 59, 152], [22, 72, 152], [22, 85, 70]) + barcode(22, 102),
  ),
  'src/assets/mine/drive_license': licence(
    '机动车行驶证',
    print([22, 46, 62], [22, 58, 78], [56, 74, 42], [56, 86, 50], [56, 98, 38]) +
      squareSeal(22, 74) +
      truck(122, 48),
  ),
  'src/assets/mine/driveLicenseBack': licence(
    '机动车行驶证副页',
    print(
      [22, 46, 66],
      [104, 46, 70],
      [22, 59, 66],
      [104, 59, 70],
      [22, 72, 66],
      [104, 72, 48],
      [22, 85, 100],
    ) + barcode(22, 102),
  ),

  'src/assets/mine/road_permit_car': licence(
    '道路运输证',
    print([22, 48, 74], [22, 61, 60], [22, 74, 70], [22, 87, 44], [22, 100, 56]) +
      `<rect x="112" y="42" width="62" height="40" rx="3" fill="#E3E8ED"/>${truck(120, 50, 0.92)}`,
  ),
  'src/assets/mine/road_transport_main': licence(
    '道路运输证 · 主证',
    print([22, 48, 74], [22, 61, 60], [22, 74, 70], [22, 87, 44]) + roundSeal(34, 100) + truck(116, 50),
  ),
  'src/assets/mine/agent_card': licence(
    '代理证 · 副证',
    print([22, 48, 152], [22, 61, 130], [22, 74, 152], [22, 87, 60]) + roundSeal(126, 95),
  ),
  'src/assets/mine/verification_technology_card': licence(
    '审验及技术记录',
    `<path fill="none" stroke="${PRINT}" stroke-width="1.5" d="M22 42h156v64H22zM22 63.3h156M22 84.6h156M74 42v64M126 42v64"/>
    ${print([32, 53, 30], [84, 53, 30], [136, 53, 30], [32, 74, 30])}${roundSeal(100, 74)}`,
  ),

  'src/assets/mine/ic_certificate': licence(
    '道路运输从业资格证',
    portrait(24, 44) + print([74, 48, 66], [74, 61, 96], [74, 74, 78], [74, 87, 58], [24, 102, 90]),
  ),
  'src/assets/mine/ben_crad_basic_information': sheet(
    '#F7FAFC',
    `<path stroke="#DADFE3" d="M100 8v109"/>${title(30, 12, '从业资格证', 54)}${title(30, 12, '本证内页', 146)}` +
      print(
        [22, 46, 64],
        [22, 59, 50],
        [22, 72, 64],
        [22, 85, 40],
        [114, 46, 64],
        [114, 59, 64],
        [114, 72, 46],
      ) +
      roundSeal(74, 97),
  ),
  'src/assets/mine/ic_crad_occupational_requirements': chipCard(
    '从业资格证 · IC卡',
    chip(22, 50) + print([62, 54, 54], [62, 67, 44], [22, 88, 90], [22, 101, 70]) + portrait(132, 42),
  ),
  'src/assets/mine/ic_card_transport': chipCard(
    '道路运输证 · IC卡',
    chip(22, 50) + print([62, 54, 40], [62, 67, 34], [22, 88, 90], [22, 101, 70]) + truck(122, 50),
  ),
  'src/assets/mine/ic_card_transport_back': sheet(
    '#EFF5F1',
    `<path fill="#A9B5AD" d="M9 26h182v18H9z"/>${title(68, 14, 'IC卡 · 反面')}` +
      print([22, 82, 120], [22, 94, 104], [22, 106, 84]),
    '#D5DFD8',
  ),

  'src/assets/mine/bank_tilt_bg': sheet(
    '#F2F4F8',
    title(34, 14, '银行卡', 46) +
      chip(24, 50) +
      ['0000', '0000', '0000', '0000']
        .map((digits, at) => text(24 + at * 36, 92, 13, digits, 'fill="#8B9299"'))
        .join('') +
      print([24, 105, 44]),
    '#D5DAE3',
  ),
};
