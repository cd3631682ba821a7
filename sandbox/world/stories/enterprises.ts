/*
 * Fills the world with sample enterprises and what hangs on them: papers, carrier links, contacts,
 * staff and address books. The tables are joined by a plain number, which becomes the record id (1
 * is enterprise-1), so a number used in one table needs a row in the enterprise table.
 * addEnterprises runs the steps, and the enterprises go in first because later steps fetch them
 * from the world again. Places are mostly short keys that the places module turns into full
 * addresses.
 */
import dayjs from 'dayjs';
import { addAddress, addCarrier, addContact, addPerson, addUnit, PLATFORM_ORGCODE } from '../people';
import type { Enterprise } from '../Records';
import type { World } from '../World';
import { idNumber } from './idNumber';
import { addressAt, type Place, streetAt } from './places';

/**
 * The auth type is required and any other field of an enterprise may come along. addEnterprise
 * spreads this object last, so what it holds replaces the defaults there.
 */
type Certification = Pick<Enterprise, 'enterpriseAuthType'> & Partial<Enterprise>;

const shipper: Certification = { enterpriseAuthType: 'shipper', shipperState: 'audited' };
const carrier: Certification = { enterpriseAuthType: 'carrier', carrierState: 'audited' };

/**
 * The place is either a key for the places module or a full address. Text that contains 省 is used
 * as the address as it stands, and its papers get no area fields, so a key must not contain that
 * character.
 */
const enterprises: [
  id: number,
  name: string,
  contact: string,
  phone: string,
  at: Place | string,
  Certification,
][] = [
  [1, '青岛海源钢铁贸易有限公司', '王建国', '13800000001', '黄岛仓', shipper],
  [2, '济南顺达物流有限公司', '李志强', '13800000002', '济南蓝翔路', carrier],
  [
    3,
    '山东鲁通供应链管理有限公司',
    '张伟',
    '13800000003',
    '潍坊寒亭',
    { enterpriseAuthType: 'shipperAndCarrier', shipperState: 'audited', carrierState: 'audited' },
  ],
  [
    4,
    '陈晓梅',
    '陈晓梅',
    '13800000004',
    '烟台福山',
    { enterpriseAuthType: 'shipperInNaturalPerson', shipperState: 'audited' },
  ],
  [
    6,
    '临沂恒达建材有限公司',
    '刘洋',
    '13800000006',
    '临沂兰山',
    {
      enterpriseAuthType: 'shipper',
      shipperState: 'auditReject',
      refuseInfo: '法人身份证已过期，请更新后重新提交',
    },
  ],
  [
    8,
    '齐鲁货运运营中心',
    '孙丽',
    '13800000008',
    '山东省济南市历下区经十路 9999 号',
    { ...shipper, orgcode: 'O1P008', shippers: ['enterprise-1', 'enterprise-3', 'enterprise-9'] },
  ],
  [9, '潍坊润丰粮油有限公司', '赵敏', '13800000009', '潍坊坊子', shipper],
  [10, '日照恒通物流有限公司', '孟凡军', '13906330128', '日照钢铁', carrier],
  [11, '临沂远航运输有限公司', '邵长海', '13905390517', '临沂兰山', carrier],
  [
    12,
    '烟台海运达物流有限公司',
    '曲文博',
    '13906450863',
    '烟台饲料厂',
    { ...carrier, carrierState: 'auditing' },
  ],
  [13, '东营众联物流有限公司', '盖永强', '13905460239', '山东省东营市东营区南二路 228 号', carrier],
];

/**
 * Picks out the four area fields, so that the rest of the address doesn't end up in the papers.
 */
function areaOf(at: Place) {
  const { provinceID, cityID, districtID, areaName } = addressAt(at);
  return { provinceID, cityID, districtID, areaName };
}

/** The papers of an enterprise. */
const papersOf = (id: number, at: Place | string): Enterprise['papers'] => ({
  socialCreditCode: `91370${200 + id}MA3C${String(id).padStart(2, '0')}K7XQ`,
  registerDate: `20${String(8 + (id % 9)).padStart(2, '0')}-0${1 + (id % 9)}-16`,
  businesslicenseEndTime: '2038-12-31',
  legalpersonIdCardEndTime: '2036-08-20',
  transportationlicenseNo: `3701${String(20800 + id * 37)}`,
  verification: `3700161880805000${1000 + id * 7}`,
  bankOutlets: '中国建设银行济南天桥支行',
  businesslicenseURL: 'paper:legal_entrty_cer',
  transportationlicenseURL: 'paper:road_permit_enterprise',
  idCardPositive: 'paper:idcard_front',
  idCardSide: 'paper:idcard_back',
  ...(at.includes('省') ? {} : areaOf(at as Place)),
});

/**
 * Stores one row: id 1 becomes enterprise-1 with orgcode O1E001. The last element of the row
 * overrides the defaults, so row 8 gets orgcode O1P008 and three shippers, while a pure carrier
 * keeps shipperState none.
 */
function addEnterprise(
  world: World,
  [id, name, contact, contactPhone, at, rest]: (typeof enterprises)[number],
) {
  const number = String(id).padStart(3, '0');
  world.enterprises.add({
    id: `enterprise-${id}`,
    orgcode: `O1E${number}`,
    parentId: 'operator-2',
    name,
    contact,
    contactPhone,
    address: at.includes('省') ? at : streetAt(at as Place),
    legalpersonName: contact,
    legalpersonIDNo: idNumber(200 + id),
    shipperState: 'none',
    carrierState: 'none',
    papers: papersOf(id, at),
    carriers: [],
    linkMen: [],
    shippers: [],
    ...rest,
  });
}

/** The carriers of each shipper. */
const carriers: Record<number, number[]> = { 1: [2, 3, 10, 11], 3: [2, 10], 4: [2, 3], 8: [2, 3], 9: [3, 2] };

/**
 * Each name must also be a key under the carrier's number in linkMen, since the mobile number is
 * looked up there.
 */
const contacts: [shipper: number, carrier: number, contacts: string][] = [
  [1, 2, '韩冬梅'],
  [1, 2, '杜建平'],
  [1, 10, '时培林'],
  [3, 2, '韩冬梅'],
  [9, 3, '栾玉洁'],
];

/** More contact persons of an enterprise. */
const linkMen: Record<number, Record<string, string>> = {
  1: { 于海霞: '15865312098' },
  2: { 韩冬梅: '15865310246', 杜建平: '13953168802' },
  3: { 栾玉洁: '15763601928', 宫树森: '15865312293' },
  10: { 时培林: '13863390715' },
};

type Unit = [name: string, at: Place, person: string, mobileNo: string];

/** The address book of each shipper. */
const parties: Record<number, { delivery: Unit[]; receivor: Unit[] }> = {
  1: {
    delivery: [
      ['青岛港前湾三期', '前湾港', '宋立民', '13964206317'],
      ['日照钢铁物流园', '日照钢铁', '贺新春', '13863352904'],
    ],
    receivor: [
      ['临沂兰山钢材市场', '临沂兰山', '胡广才', '13953940218'],
      ['济南天桥钢材市场', '济南天桥', '田桂芳', '13964081735'],
    ],
  },
  3: {
    delivery: [['潍坊寒亭粮库', '潍坊寒亭', '栾玉洁', '15763601928']],
    receivor: [
      ['烟台福山饲料厂', '烟台饲料厂', '初明远', '13964580316'],
      ['淄博张店物流园', '淄博张店', '司志刚', '13964301157'],
    ],
  },
  4: {
    delivery: [['福山果品冷库', '烟台福山', '陈晓梅', '13800000004']],
    receivor: [['济南堤口果品市场', '济南水果市场', '卜祥瑞', '13853107729']],
  },
  8: {
    delivery: [
      ['坊子粮油库', '潍坊坊子', '赵敏', '13800000009'],
      ['青岛港前湾三期', '前湾港', '宋立民', '13964206317'],
    ],
    receivor: [
      ['淄博张店物流园', '淄博张店', '司志刚', '13964301157'],
      ['临沂兰山钢材市场', '临沂兰山', '胡广才', '13953940218'],
    ],
  },
  9: {
    delivery: [['坊子粮油库', '潍坊坊子', '赵敏', '13800000009']],
    receivor: [['淄博张店物流园', '淄博张店', '司志刚', '13964301157']],
  },
};

/**
 * The assertion holds only for numbers with a row in the enterprise table; 5 and 7 have none.
 */
const enterprise = (world: World, id: number) => world.enterprises.get(`enterprise-${id}`)!;

/**
 * Delivery units go in before receivor units, each in table order. loadForm picks a unit by its
 * position among those of its type, so reordering a list changes the routes of sample loads.
 */
function addParties(world: World, id: number) {
  for (const type of ['delivery', 'receivor'] as const)
    for (const [name, at, person, mobileNo] of parties[id][type]) {
      // The district and the last six digits of the mobile number go into the unit's code:
      // 13964206317 contributes 206317. The same person at the same place gets the same code in
      // every address book.
      const place = addressAt(at);
      addUnit(world, enterprise(world, id), {
        ...place,
        name,
        type,
        idCardNo: `91${place.districtID}MA3C${mobileNo.slice(-6)}`,
        isEnable: true,
        person: [{ name: person, mobileNo, isDefault: true }],
        address: [{ ...place, isEnableFence: true, isDefault: true }],
      });
    }
}

/** Adds the platform's contact unit, which is in all address books. */
function addPlatformParty(world: World) {
  const place = addressAt('济南蓝翔路');
  const unit = world.contactUnits.add({
    enterpriseId: '',
    orgCode: PLATFORM_ORGCODE,
    name: '青桐行济南分拨中心',
    idCardNo: '91370105MA3CQTX01K',
    type: 'deliveryAndReceivor',
    areaName: place.areaName,
    persons: [],
    addresses: [],
  });
  addPerson(unit, { name: '韩雪', mobileNo: '13905310002' });
  addAddress(unit, place);
}

export function addEnterprises(world: World) {
  for (const each of enterprises) addEnterprise(world, each);
  // An expired identity card, so that the app shows its daily reminder.
  enterprise(world, 6).papers.legalpersonIdCardEndTime = dayjs().subtract(12, 'day').format('YYYY-MM-DD');
  for (const [id, others] of Object.entries(carriers))
    for (const other of others) addCarrier(world, enterprise(world, Number(id)), `enterprise-${other}`);
  // The contact is added to the shipper but describes a person of the carrier. For [1, 2, '杜建平']
  // the number comes from linkMen[2] and is 13953168802.
  for (const [id, carrierId, name] of contacts)
    addContact(enterprise(world, id), {
      enterpriseId: `enterprise-${carrierId}`,
      enterpriseName: '',
      contacts: name,
      mobileNo: linkMen[carrierId][name],
      contactAddress: '',
    });
  // The record's own list is called known here, so that linkMen still means the table above.
  for (const { id, contact, contactPhone, linkMen: known } of world.enterprises.all()) {
    // Undefined for an enterprise without further staff. Spreading undefined adds nothing, which
    // leaves just the main contact.
    const others = linkMen[Number(id.split('-')[1])];
    // The main contact comes first: 王建国 becomes enterprise-1-staff-1 and 于海霞 enterprise-1-staff-2.
    // The list grows with each push, so its length supplies the next number.
    for (const [name, mobileNo] of Object.entries({ [contact]: contactPhone, ...others }))
      known.push({ id: `${id}-staff-${known.length + 1}`, name, mobileNo });
  }
  for (const id of Object.keys(parties)) addParties(world, Number(id));
  addPlatformParty(world);
}
