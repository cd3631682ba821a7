import type { OcrServiceServiceProxy } from '../../src/api/bill/OcrServiceServiceProxy';
import { withLastPlace } from '../world/stories/idNumber';

type Reading<Method extends keyof OcrServiceServiceProxy> = Omit<
  Awaited<ReturnType<Extract<OcrServiceServiceProxy[Method], (address?: string) => unknown>>>,
  'ret'
>;

/** A sample document. Its picture can be uploaded in the app, and the sandbox can read it. */
export interface PaperSample {
  /** The content of its QR code, and the name of its picture file. */
  id: string;
  /** The title on the document. */
  name: string;
  owner: string;
  lines: [label: string, text: string][];
  /** The data that the sandbox reads from it. */
  reading: object;
}

const company = (
  id: string,
  name: string,
  legal_representative: string,
  registration_number: string,
  address: string,
  found_date: string,
  business_term_end: string,
): PaperSample => {
  const reading: Reading<'businessLicenseOcrByUrl'> = {
    registration_number,
    legal_representative,
    name,
    address,
    found_date,
    business_term_end,
  };
  return {
    id: `licence-${id}`,
    name: '营业执照',
    owner: name,
    lines: [
      ['统一社会信用代码', registration_number],
      ['名称', name],
      ['法定代表人', legal_representative],
      ['成立日期', found_date],
      ['营业期限至', business_term_end],
      ['住所', address],
    ],
    reading,
  };
};

const permit = (id: string, owner: string, transportationlicenseNo: string): PaperSample => ({
  id: `permit-${id}`,
  name: '道路运输经营许可证',
  owner,
  lines: [
    ['业户名称', owner],
    ['许可证号', transportationlicenseNo],
    ['经营范围', '道路普通货物运输'],
    ['有效期至', '2041-06-30'],
  ],
  reading: { transportationlicenseNo } satisfies Reading<'enterPriseRoadTransportLicenseOcrByUrl'>,
});

function idCard(
  person: string,
  name: string,
  id: string,
  address: string,
  valid_to = '2043-04-18',
): PaperSample[] {
  const valid_from = '2023-04-18';
  return [
    {
      id: `id-${person}-front`,
      name: '身份证人像面',
      owner: name,
      lines: [
        ['姓名', name],
        ['出生', `${id.slice(6, 10)}年${Number(id.slice(10, 12))}月${Number(id.slice(12, 14))}日`],
        ['住址', address],
        ['公民身份号码', id],
      ],
      reading: { data: { name, id, address, idCardAddress: address } },
    },
    {
      id: `id-${person}-back`,
      name: '身份证国徽面',
      owner: name,
      lines: [
        ['签发机关', `${/市(.+?[区县])/.exec(address)?.[1]}公安局`],
        ['有效期限', `${valid_from} 至 ${valid_to}`],
      ],
      reading: { data: { valid_from, valid_to } },
    },
  ];
}

function driver(
  person: string,
  name: string,
  id: string,
  address: string,
  fileNumber: string,
): PaperSample[] {
  const licence: Reading<'driverOcrByUrl'> = {
    classType: 'A2',
    issuing_authority: '山东省济宁市公安局交通警察支队',
    valid_from: '2024-03-11',
    valid_to: '2034-03-11',
    issue_date: '2008-03-11',
  };
  return [
    ...idCard(person, name, id, address),
    {
      id: `driver-${person}`,
      name: '驾驶证',
      owner: name,
      lines: [
        ['证号', id],
        ['姓名', name],
        ['初次领证日期', licence.issue_date],
        ['准驾车型', licence.classType],
        ['有效期限', `${licence.valid_from} 至 ${licence.valid_to}`],
        ['发证机关', licence.issuing_authority],
      ],
      reading: licence,
    },
    {
      id: `driver-${person}-back`,
      name: '驾驶证副页',
      owner: name,
      lines: [
        ['证号', id],
        ['姓名', name],
        ['档案编号', fileNumber],
      ],
      reading: { fileNumber } satisfies Reading<'reverseOfDriverLicenseOcrByUrl'>,
    },
    {
      id: `qualification-${person}`,
      name: '道路运输从业资格证',
      owner: name,
      lines: [
        ['姓名', name],
        ['从业资格类别', '经营性道路货物运输驾驶员'],
        ['资格证号', id],
        ['有效期至', '2032-05-20'],
      ],
      reading: {},
    },
    {
      id: `basics-${person}`,
      name: '本证基础信息页',
      owner: name,
      lines: [
        ['姓名', name],
        ['住址', address],
        ['资格证号', id],
        ['初次领证日期', '2014-05-21'],
      ],
      reading: {},
    },
  ];
}

function car(
  id: string,
  houserName: string,
  main: Pick<Reading<'drivinglicenseOcrByUrl'>, 'engine_no' | 'model' | 'number' | 'vehicle_type' | 'vin'>,
  back: Omit<Reading<'reverseOfDrivingLicenseOcrByUrl'>, 'drivinglicenseEndTime'>,
  road: Pick<Reading<'roadTransportLicenseOcrByUrl'>, 'licenseNumber' | 'transportationlicenseNo'>,
): PaperSample[] {
  const { number } = main;
  const date = '2025-08-21';
  const licence: Reading<'drivinglicenseOcrByUrl'> = {
    ...main,
    name: houserName,
    register_date: date,
    issue_date: date,
    use_character: '货运',
    issuing_authority: '山东省济宁市公安局交通警察支队',
  };
  const transport: Reading<'roadTransportLicenseOcrByUrl'> = {
    ...road,
    houserName,
    endTime: '2035-08-31',
    vehicleColor: '黄色',
    address: '山东省济宁市任城区机场路33号',
  };
  const deputy: Reading<'reverseOfDrivingLicenseOcrByUrl'> = { ...back, drivinglicenseEndTime: '2035-08-31' };
  return [
    {
      id: `car-${id}`,
      name: '行驶证',
      owner: number,
      lines: [
        ['号牌号码', `${number}　${main.vehicle_type}`],
        ['所有人', houserName],
        ['使用性质', `${licence.use_character}　品牌型号 ${main.model}`],
        ['车辆识别代号', main.vin],
        ['发动机号码', main.engine_no],
        ['注册日期', `${date}　发证日期 ${date}`],
        ['发证机关', licence.issuing_authority],
      ],
      reading: licence,
    },
    {
      id: `car-${id}-back`,
      name: '行驶证副页',
      owner: number,
      lines: [
        ['号牌号码', `${number}　档案编号 ${back.fileNumber}`],
        ['总质量', `${Number(back.totalMass) * 1000}kg　整备质量 ${Number(back.curbWeight) * 1000}kg`],
        [
          back.carryCapacity ? '核定载质量' : '准牵引总质量',
          `${Number(back.carryCapacity || back.tractionCapacity) * 1000}kg`,
        ],
        [
          '外廓尺寸',
          `${[back.carLength, back.carWidth, back.carHeight].map(size => Number(size) * 1000).join('×')}mm`,
        ],
        ['能源种类', back.fuelType],
        ['检验有效期至', deputy.drivinglicenseEndTime],
      ],
      reading: deputy,
    },
    {
      id: `transport-${id}`,
      name: '道路运输证',
      owner: number,
      lines: [
        ['运输证号', road.transportationlicenseNo],
        ['业户名称', houserName],
        ['地址', transport.address],
        ['车辆号牌', `${number}（${transport.vehicleColor}）`],
        ['经营许可证号', road.licenseNumber],
        ['有效期至', transport.endTime],
      ],
      reading: transport,
    },
    {
      id: `inspection-${id}`,
      name: '车辆审验及技术等记录',
      owner: number,
      lines: [
        ['车辆号牌', number],
        ['审验日期', date],
        ['审验结论', '合格'],
        ['技术等级', '一级'],
      ],
      reading: {},
    },
    { id: `photo-${id}`, name: '车辆照片', owner: number, lines: [['', number]], reading: {} },
  ];
}

const bankCard = (id: string, owner: string, bank: string, card_number: string): PaperSample => ({
  id: `bank-${id}`,
  name: '银行卡',
  owner,
  lines: [
    [bank, ''],
    ['', card_number.replace(/(\d{4})(?=\d)/g, '$1 ')],
    ['', owner],
  ],
  reading: { card_number } satisfies Reading<'bankCardOcrByUrl'>,
});

const SHIPPER = '烟台福临果品有限公司';
const CARRIER = '济宁鲁运物流有限公司';

/** The documents by purpose. */
export const paperSamples: Record<string, PaperSample[]> = {
  '企业认证（货主）': [
    company(
      'shipper',
      SHIPPER,
      '邹志远',
      '91370611MA3F27LK5X',
      '山东省烟台市福山区永达街986号',
      '2018-05-16',
      '2048-05-15',
    ),
    ...idCard('shipper', '邹志远', withLastPlace('37061119790926031'), '山东省烟台市福山区河滨路57号'),
  ],
  '企业认证（承运）': [
    company(
      'carrier',
      CARRIER,
      '孔祥瑞',
      '91370811MA3D81TQ2H',
      '山东省济宁市任城区机场路33号',
      '2016-09-08',
      '长期',
    ),
    permit('carrier', CARRIER, '370811208816'),
    ...idCard(
      'carrier',
      '孔祥瑞',
      withLastPlace('37081119820317053'),
      '山东省济宁市任城区太白楼路12号',
      '长期',
    ),
  ],
  自然人认证: idCard('person', '薛晓燕', withLastPlace('37061119880412042'), '山东省烟台市福山区松霞路208号'),
  司机认证: [
    ...driver(
      'hao',
      '郝建业',
      withLastPlace('37081219850609017'),
      '山东省济宁市兖州区建设路41号',
      '370811264507',
    ),
    ...driver(
      'lu',
      '鲁大海',
      withLastPlace('37081119901124035'),
      '山东省济宁市任城区洸河路75号',
      '370811318846',
    ),
  ],
  车辆认证: [
    ...car(
      'head',
      CARRIER,
      {
        number: '鲁H8K216',
        vehicle_type: '重型半挂牵引车',
        model: '解放J6P',
        vin: 'LFWSRXSJ7S1E30418',
        engine_no: 'WP1252318846',
      },
      {
        totalMass: '25',
        curbWeight: '8.8',
        tractionCapacity: '40',
        carryCapacity: '',
        fileNumber: '370820318846',
        fuelType: '柴油',
        carLength: '7.13',
        carWidth: '2.55',
        carHeight: '3.85',
      },
      { transportationlicenseNo: '370811321188', licenseNumber: '370811208816' },
    ),
    ...car(
      'trailer',
      CARRIER,
      {
        number: '鲁H3R57挂',
        vehicle_type: '重型栏板半挂车',
        model: '梁山通亚',
        vin: 'LA993RBC5S0CTY264',
        engine_no: '',
      },
      {
        totalMass: '40',
        curbWeight: '6.5',
        tractionCapacity: '33.5',
        carryCapacity: '33.5',
        fileNumber: '370820318847',
        fuelType: '',
        carLength: '13',
        carWidth: '2.55',
        carHeight: '2.96',
      },
      { transportationlicenseNo: '370811321189', licenseNumber: '370811208816' },
    ),
  ],
  银行卡: [
    bankCard('company', CARRIER, '中国建设银行', '6217002390001234668'),
    bankCard('person', '薛晓燕', '中国农业银行', '6228480258160258011'),
  ],
};
