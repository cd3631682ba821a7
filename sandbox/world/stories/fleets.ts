/*
 * Fills the world with drivers, trucks and trailers, their papers, their bank and oil cards, and
 * the bindings between driver and car. Most generated values come from one running number that
 * drivers and cars share, so the order of the calls decides who gets which name, plate and phone.
 * Records are added in state none and then moved on by auditMember. The enterprises must be in the
 * world before addFleets runs, because a car's papers carry the name of its enterprise.
 */
import dayjs from 'dayjs';
import type { AuditState } from '../../../src/enums/AuthEnums';
import { sampleDictionaries } from '../../samples/Dictionaries';
import { auditMember } from '../certification';
import { openOilCard } from '../oilCards';
import type { Car, Driver } from '../Records';
import type { World } from '../World';
import { addCard } from '../wallet';
import { blankCar, blankDriver } from './blankPapers';
import { idNumber } from './idNumber';

// 31 surnames and 30 given names: no two drivers get the same full name.
const surnames = [...'王李张刘陈杨赵黄周吴徐孙马朱胡郭何林高罗郑梁谢宋唐许韩冯邓曹彭'];
const givenNames =
  `建军 海涛 志刚 永强 德胜 春雷 振华 国栋 光明 玉林 庆国 立新 传亮 广军 兆林 守信 文涛 秀山 宝柱 洪波
  长江 学武 福来 世杰 新民 敬业 兴旺 孝忠 树林 家旺`.split(/\s+/);

/**
 * Counted from today, so that papers meant to be valid are valid whenever the world is built.
 */
const until = (years: number) => dayjs().add(years, 'year').format('YYYY-MM-DD');
const since = (years: number) => dayjs().subtract(years, 'year').format('YYYY-MM-DD');

const dictionaries = sampleDictionaries();

/** The two fields for a choice from a dictionary: its name and its id. */
const chosen = <Field extends string>(kind: string, name: string, field: Field) =>
  ({ [field]: name, [`${field}ID`]: `${kind}-${dictionaries[kind].indexOf(name) + 1}` }) as Record<
    Field | `${Field}ID`,
    string
  >;

const letters = 'ABCDEFGHJKLMNPQRSTUVWXYZ';

/**
 * The factor 3671 shares no divisor with 9000, so the four digits, from 1000 to 9999, don't repeat
 * within 9000 numbers. For number 1 and city A, a head gets 鲁AF4671 and a trailer 鲁A4671挂.
 */
const plateOf = (city: string, at: number, isHead: boolean) => {
  const number = String(1000 + ((at * 3671) % 9000));
  return `鲁${city}${isHead ? letters[(at * 5) % letters.length] + number : `${number}挂`}`;
};

/**
 * Every fifth number brings two qualification pictures and the idCardAudit mark in place of the
 * basic information picture, so both kinds of papers occur. The licence and work qualification
 * numbers repeat the identity card number.
 */
function driverPapers(at: number, name: string, phone: string): Driver['papers'] {
  const idNo = idNumber(at);
  return {
    ...blankDriver,
    // A2 is the class for trucks with a trailer.
    ...chosen('drivingLicenseType', 'A2', 'drivinglicenceType'),
    name,
    loginAccountName: phone,
    idNo,
    address: `山东省${at % 2 ? '潍坊市寒亭区民主街' : '济南市天桥区济洛路'} ${12 + at * 3} 号`,
    idNoFaceURL: 'paper:idcard_front',
    reverseOfIDCard: 'paper:idcard_back',
    drivinglicenceURL: 'paper:ic_driver_card',
    drivingBacklicenceURL: 'paper:ic_driver_card_back',
    workQualificationURL: 'paper:ic_certificate',
    driverLicenseNumber: idNo,
    fileNumber: `3701${10240000 + at * 1973}`,
    certificationAuthority: `山东省${at % 2 ? '潍坊' : '济南'}市公安局交通警察支队`,
    driverRegDate: since(9 + (at % 14)),
    driverLicenseStrTime: since(3),
    driverLicenseEndTime: until(7),
    idCardStrTime: since(6),
    idCardEndTime: until(14),
    workQualificationNo: idNo,
    workQualificationeEndTime: until(3),
    qualificationType: 'jyxdlhwys',
    driverExtInput: {
      ...blankDriver.driverExtInput,
      ...(at % 5
        ? { basicInformationUrl: 'paper:ben_crad_basic_information' }
        : {
            icQualificationUrl: 'paper:ic_crad_occupational_requirements',
            icQualificationBackUrl: 'paper:ic_card_transport_back',
            driverBzOrIdCardAudit: 'idCardAudit',
          }),
    },
  };
}

const brands = ['解放 J6P', '东风天龙 KL', '重汽豪沃 TH7', '陕汽德龙 X3000', '福田欧曼 EST'];

/** Weights are in kilograms, sizes in millimetres. */
function carPapers(at: number, plateNumber: string, isHead: boolean, belonger: string): Car['papers'] {
  // A trailer sets no energy type and no carryCapacity; those stay as blankCar has them. Its total
  // mass is curb weight plus approved load: 6500 + 33500 = 40000.
  const own = isHead
    ? {
        ...chosen('carType', '重型半挂牵引车', 'carType'),
        ...chosen('carNoType', '大型汽车', 'plateType'),
        carBrand: brands[at % brands.length],
        curbWeight: '8800',
        totalMass: '25000',
        carryCapacity: '40000',
        approvedLoadCapacity: '40000',
        carLength: '7130',
        carHeight: '3850',
        energyTypeName: '柴油',
        energyTypeId: 'carEnergySourceType-1',
      }
    : {
        ...chosen('carType', '重型栏板半挂车', 'carType'),
        ...chosen('carNoType', '挂车', 'plateType'),
        carBrand: '梁山通亚',
        curbWeight: '6500',
        totalMass: '40000',
        approvedLoadCapacity: '33500',
        carLength: '13000',
        carHeight: '2960',
      };
  // blankCar has to be spread first, or its blanks would overwrite the values that follow.
  return {
    ...blankCar,
    ...own,
    ...chosen('carNoColor', '黄色', 'color'),
    drivinglicenseURL: 'paper:drive_license',
    drivingBacklicenseUrl: 'paper:driveLicenseBack',
    roadTransportCertificateURL: 'paper:road_permit_car',
    carUrl: 'photo:truck',
    plateNumber,
    isHead,
    belonger,
    carWidth: '2550',
    natureOfUsage: '货运',
    certificationAuthority: '山东省潍坊市公安局交通警察支队',
    registrationDate: since(1 + (at % 7)),
    dateOfIssue: since(1 + (at % 7)),
    vin: `LFWSRXSJ${at % 10}M1E${String(20461 + at * 83)}`,
    engineNo: `WP12${52180000 + at * 619}`,
    fileNumber: `3707${20310000 + at * 457}`,
    transportationlicenseNo: `3707${32105000 + at * 29}`,
    operationlicenseNo: `37070${21000 + at * 13}`,
    houserName: belonger,
    registerLocal: '山东省潍坊市寒亭区',
    carExtInput: {
      ...blankCar.carExtInput,
      verificationAndTechnologyUrl: 'paper:verification_technology_card',
    },
    drivinglicenseEndTime: until(1),
    transportationlicenseEndTime: until(2),
  };
}

const banks = [
  ['中国工商银行', 'ICBC', '622202'],
  ['中国农业银行', 'ABC', '622848'],
  ['中国建设银行', 'CCB', '621700'],
];

/** Each fleet has one driver and one car in each of these states. The others are certified. */
const openStates: AuditState[] = ['auditing', 'auditReject', 'auditRepulse', 'none'];
const reasons: Partial<Record<AuditState, string>> = {
  auditReject: '证件照片模糊，请重新上传',
  auditRepulse: '证件信息已变更，请重新提交',
};

/**
 * Counts drivers and cars together. addFleets sets it back to 0, so a second world built in the
 * same process gets the same names and plates as the first.
 */
let born = 0;

/**
 * Values in known replace the generated ones, and a name or phone given there also goes into the
 * generated papers. Its papers are merged field by field instead of replacing the whole object.
 * With an empty enterpriseId the driver joins no fleet.
 */
function addDriver(
  world: World,
  enterpriseId: string,
  known: Partial<Driver> = {},
  state: AuditState = 'audited',
) {
  const at = ++born;
  // 31 and 30 have no common divisor, so a full name comes back after 930 numbers at the earliest.
  // Number 1 gives 黄 from index 7 and 立新 from index 11.
  const name = known.name ?? surnames[(at * 7) % 31] + givenNames[(at * 11) % 30];
  // Number 1 takes 395 and 3108461 + 13907 = 3122368, which makes 13953122368.
  const phone = known.phone ?? `1${['586', '395', '896', '506'][at % 4]}${String(3108461 + at * 13907)}`;
  const papers = driverPapers(at, name, phone);
  const driver = world.drivers.add({
    enterpriseId,
    name,
    phone,
    score: 100 - ((at * 3) % 17),
    auditState: 'none',
    isStart: true,
    timestamp: '1',
    ...known,
    papers: { ...papers, ...known.papers },
  });
  if (state !== 'none') auditMember(world, driver, state, reasons[state]);
  if (enterpriseId) world.fleet.add({ enterpriseId, memberId: driver.id });
  return driver;
}

/** Gives a driver a bank card and an oil card. */
function equip(world: World, { id, name, phone }: Driver, at: number, hasOilCard = true) {
  // Here at is an index chosen by the caller, not the running number. Index 1 gives ABC and the
  // card number 622848160258047129.
  const [bankName, bankCode, prefix] = banks[at % banks.length];
  addCard(world, id, {
    cardType: 'personal',
    cardNumber: `${prefix}${String(160258010000 + at * 37129)}`,
    bankName,
    bankCode,
    holderName: name,
    phoneNumber: phone,
    openedBankNodeName: `${bankName}${at % 2 ? '潍坊寒亭' : '济南天桥'}支行`,
  });
  if (hasOilCard) openOilCard(world, id);
}

function addCar(
  world: World,
  enterpriseId: string,
  { isHead, plateNumber = '' }: { isHead: boolean; plateNumber?: string },
  state: AuditState = 'audited',
) {
  const at = ++born;
  // A given plate wins over a generated one. Generated plates carry the letter A for enterprise-2
  // and G otherwise.
  const plate = plateNumber || plateOf(enterpriseId === 'enterprise-2' ? 'A' : 'G', at, isHead);
  const belonger = world.enterprises.get(enterpriseId)?.name ?? '个人';
  const car = world.cars.add({
    enterpriseId,
    plateNumber: plate,
    isHead,
    papers: carPapers(at, plate, isHead, belonger),
    auditState: 'none',
    isStart: true,
    timestamp: '1',
  });
  if (state !== 'none') auditMember(world, car, state, reasons[state]);
  if (enterpriseId) world.fleet.add({ enterpriseId, memberId: car.id });
  return car;
}

/**
 * The only driver who can log in (13800000007), with his own truck and trailer. He is in the fleets of two carriers.
 */
function addMaster(world: World) {
  // He is added without an enterprise, so addDriver makes no fleet entry. addFleets uses the
  // returned array to put him and both cars into two fleets.
  const driver = addDriver(world, '', { name: '马师傅', phone: '13800000007', score: 96 });
  equip(world, driver, 7);
  const head = addCar(world, '', { isHead: true, plateNumber: '鲁B6K783' });
  const trailer = addCar(world, '', { isHead: false, plateNumber: '鲁B3T62挂' });
  for (const car of [head, trailer]) world.bindings.add({ carId: car.id, driverId: driver.id });
  return [driver, head, trailer];
}

function addFleet(world: World, enterpriseId: string, drivers: number, heads: number, trailers: number) {
  // The first four places take the open states and the rest are audited: 29 drivers give 25
  // certified ones, and 5 trailers give one.
  const spread = (count: number) =>
    Array.from({ length: count }, (_, at) => (at < openStates.length ? openStates[at] : 'audited'));
  const people = spread(drivers).map(state => addDriver(world, enterpriseId, {}, state));
  const able = people.filter(({ auditState }) => auditState === 'audited');
  // Five certified drivers get a special role, so a fleet needs at least nine drivers. With fewer,
  // one of these names is undefined and a line below throws.
  const [expired, poor, dry, led, captain] = able;
  expired.papers.driverLicenseEndTime = since(1);
  world.wallets.delete(world.wallets.of('ownerId', poor.id)[0]);
  led.captainId = captain.id;
  // Everyone certified gets a bank card; dry is the one left without an oil card.
  for (const [at, driver] of able.entries()) equip(world, driver, at, driver !== dry);

  const cars = [
    ...spread(heads).map(state => addCar(world, enterpriseId, { isHead: true }, state)),
    ...spread(trailers).map(state => addCar(world, enterpriseId, { isHead: false }, state)),
  ].filter(({ auditState }) => auditState === 'audited');
  // Heads and trailers are counted separately, so the first certified driver gets one of each. In
  // enterprise-2, 17 heads and one trailer meet 25 drivers, which leaves eight drivers without a
  // car. A car beyond the last driver would stay unbound.
  for (const isHead of [true, false])
    for (const [at, car] of cars.filter(each => each.isHead === isHead).entries())
      if (able[at]) world.bindings.add({ carId: car.id, driverId: able[at].id });
}

export function addFleets(world: World) {
  born = 0;
  addFleet(world, 'enterprise-2', 29, 21, 5);
  addFleet(world, 'enterprise-3', 44, 38, 5);
  const master = addMaster(world);
  for (const enterpriseId of ['enterprise-2', 'enterprise-3'])
    for (const { id } of master) world.fleet.add({ enterpriseId, memberId: id });
  for (const enterpriseId of ['enterprise-10', 'enterprise-11'])
    for (let at = 0; at < 2; at++) {
      equip(world, addDriver(world, enterpriseId), 60 + at);
      addCar(world, enterpriseId, { isHead: true });
    }
  for (let at = 0; at < 6; at++) {
    equip(world, addDriver(world, ''), 70 + at);
    // Numbers 0 and 3 become trailers, the other four heads. None of them is bound to a driver.
    addCar(world, '', { isHead: at % 3 > 0 });
  }
  // Independent drivers with their own trucks, who reserve loads.
  for (let at = 0; at < 20; at++) {
    const driver = addDriver(world, '');
    equip(world, driver, 80 + at);
    world.bindings.add({ carId: addCar(world, '', { isHead: true }).id, driverId: driver.id });
  }
}
