import dayjs from 'dayjs';
import type { CreateOrderInput, OrderSide } from '../../src/api/bill/SourceOrderServiceProxy';

const place = (
  at: number,
  name: string,
  [city, district]: [code: string, code: string],
  areaName: string,
  address: string,
  [longitude, latitude]: [number, number],
  contacts: string,
): OrderSide => ({
  contactUnitId: `unit-${at}`,
  name,
  idCardNo: `913${district}MA3C${1000 + at}X`,
  shortArea: address,
  contactAddressId: `address-${at}`,
  areaName: `山东省-${areaName}`,
  provinceID: '370000',
  cityID: `${city}00`,
  districtID: district,
  address,
  longitude,
  latitude,
  contactId: `person-${at}`,
  contacts,
  mobileNo: `1396421${String(1000 + at * 37)}`,
});

/** Where the sample loads come from and go to. */
export const places = {
  青岛港: place(
    1,
    '青岛港前湾三期',
    ['3702', '370211'],
    '青岛市-黄岛区',
    '前湾港路 88 号',
    [120.2, 36.02],
    '宋海波',
  ),
  日照钢铁: place(
    2,
    '日照钢铁物流园',
    ['3711', '371103'],
    '日照市-岚山区',
    '沿海路 600 号',
    [119.36, 35.15],
    '丁磊',
  ),
  临沂兰山: place(
    3,
    '临沂兰山钢材市场',
    ['3713', '371302'],
    '临沂市-兰山区',
    '工业大道 112 号',
    [118.33, 35.07],
    '徐勇',
  ),
  济南天桥: place(
    4,
    '济南天桥仓储中心',
    ['3701', '370105'],
    '济南市-天桥区',
    '济洛路 206 号',
    [116.99, 36.71],
    '韩冰',
  ),
  潍坊寒亭: place(
    5,
    '潍坊寒亭粮库',
    ['3707', '370703'],
    '潍坊市-寒亭区',
    '民主街 3799 号',
    [119.21, 36.77],
    '孟凡军',
  ),
  烟台福山: place(
    6,
    '烟台福山物流园',
    ['3706', '370611'],
    '烟台市-福山区',
    '永达街 66 号',
    [121.26, 37.5],
    '于洋',
  ),
  淄博张店: place(
    7,
    '淄博张店饲料厂',
    ['3703', '370303'],
    '淄博市-张店区',
    '昌国西路 19 号',
    [118.02, 36.81],
    '孙志远',
  ),
};

/** What is carried, in which unit; the last number tells how many tonnes one unit weighs. */
const goods = {
  螺纹钢: ['ton', '吨', 1, '钢材'],
  热轧卷板: ['ton', '吨', 1, '钢材'],
  玉米: ['ton', '吨', 1, '粮食'],
  豆粕: ['ton', '吨', 1, '粮食'],
  板材: ['square', '方', 0.65, '木材'],
  集装箱: ['cube', '车', 30, '集装箱'],
  苹果: ['cube', '车', 30, '水果'],
  饲料: ['other', '袋', 0.05, '饲料'],
} as const;

export interface SampleLoad {
  goods: keyof typeof goods;
  quantity?: number;
  from: keyof typeof places;
  to: keyof typeof places;
  mode: 'assign' | 'bidding' | 'scramble' | 'delegate' | 'driver';
}

const trends = {
  assign: 'carrierOrder',
  bidding: 'carrierOrder',
  scramble: 'consignment',
  driver: 'consignment',
  delegate: 'platformAppoint',
};

const distances: Record<string, number> = { 青岛港: 252, 日照钢铁: 96, 潍坊寒亭: 218 };

/** The form of a load as the app sends it. */
export function loadForm(
  { goods: name, quantity, from, to, mode }: SampleLoad,
  rest: Partial<CreateOrderInput> = {},
): CreateOrderInput {
  const [unitType, unitName, proportion, category] = goods[name];
  const kilometres = distances[from] ?? 180;
  return {
    assignMode: mode,
    sourceOrderTrend: trends[mode],
    orderPattern: 'normal',
    projectId: '',
    projectName: '',
    taxValueMode: 'noTax',
    comment: '',
    receivingDistance: `${kilometres}公里`,
    receivingDistanceMetre: kilometres * 1000,
    summary: '',
    agreementStatus: 'unuse',
    agEnclosureID: '',
    isTransportPriceShow: true,
    shipperId: '',
    shipperName: '',
    orderDelivery: places[from],
    orderReceiving: places[to],
    orderDetails: {
      goodsCategoryId: `category-${category}`,
      goodsCategoryName: category,
      goodsId: `goods-${name}`,
      goodsName: name,
      planQty: quantity ? String(quantity) : null,
      unitType,
      price: null,
      lossRate: 3,
      typeCode: '',
      lossUnit: 'milli',
      density: '',
      goodsUnitId: `unit-${unitName}`,
      unitName,
      proportion,
    },
    orderRequire: {
      carType: '',
      carTypeName: '',
      carLength: null,
      axisNumber: '',
      capacity: null,
      deliveryTime: dayjs().add(1, 'day').format('YYYY-MM-DD 08:00:00'),
      transitDay: '1',
      payWay: 'None',
      driveAge: null,
      carAge: null,
    },
    ...rest,
  };
}
