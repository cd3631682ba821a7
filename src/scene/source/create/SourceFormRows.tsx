import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { TestIds } from '../../../components/TestIds';
import { Validator } from '../../../model/checks/Validator';
import { DateUtil } from '../../../model/format/DateUtil';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { quantityField } from '../../../model/format/quantityField';
import { showProportionUnitText } from '../../../model/format/UnitTexts';
import { AuthFieldSettingStore } from '../../../model/settings/AuthFieldSettingStore';
import { BusinessSettings } from '../../../model/settings/BusinessSettings';
import { LogisticsSettingStore } from '../../../model/settings/LogisticsSettingStore';
import { Router } from '../../../platform/Router';
import { LoginStore } from '../../../store/account/LoginStore';
import type { CreateSourceStore } from '../../../store/source/CreateSourceStore';
import { lossFilter } from '../../../store/source/lossRate';
import { patternsOffered } from '../../../store/source/publishTargets';
import { LossUnitPicker } from '../LossUnitPicker';
import { ContractTick } from './ContractTick';
import { DistanceButton } from './DistanceButton';
import { sideRows } from './sideRows';

type Row = RowConfig<CreateSourceStore>;

const { TestSource } = TestIds;

const header = (label: string): Row => ({ rowType: 'createGoodsHeader', label });
const number = { rowType: 'input', keyboardType: 'numeric' } as const;
const wholeNumber = { rowType: 'input', keyboardType: 'number-pad' } as const;
const needed = { isStar: true, isRequired: true } as const;
const NOTHING = '暂无选项';

const drivingAges = Array.from({ length: 10 }, (_, at) => `${at + 1}年及以上`);
const vehicleAges = Array.from({ length: 14 }, (_, at) => `${at + 1}年及以下`);
const prices = ['显示', '隐藏'];

const unitText = ({ proportion, unitName }: NonNullable<CreateSourceStore['unit']>) =>
  showProportionUnitText(proportion, unitName);

function goodsRows(form: CreateSourceStore): Row[] {
  const { goods, unit, goodsUnits, chooseBack } = form;
  return [
    header('货品信息'),
    {
      ...needed,
      rowType: 'picker',
      label: '货品',
      serverName: 'orderDetails.goodsName',
      placeholder: '请选择货品',
      testID: TestSource.goodsType,
      select: goods?.name ?? '',
      callBack: () => Router.push('SelectGoods', { chooseBack }),
      addTestID: `${TestSource.addReceiveUnit}goodsType`,
      onAdd: () => Router.push('AddGoods', { chooseBack }),
    },
    {
      ...needed,
      rowType: 'picker',
      label: '货物单位',
      serverName: 'orderDetails.unitType',
      placeholder: '请选择单位',
      editable: !!goods && goodsUnits.value?.length !== 0,
      select: unit ? unitText(unit) : '',
      selectItem: goodsUnits.value?.map(unitText),
      loadItems: async () => (await goodsUnits.get()).map(unitText),
      onChange: (_, position) => form.chooseUnit(goodsUnits.value?.[position]),
    },
  ];
}

function modeRows(form: CreateSourceStore): Row[] {
  const { planUnit, shipper, pattern, target, mode, targets, modes, project, projects, contract } = form;
  const patterns = patternsOffered();
  return [
    header('货源发布模式'),
    {
      rowType: 'picker',
      label: '货主名称',
      serverName: 'shipperName',
      testID: TestSource.goodsType,
      hideRow: !LoginStore.userInfo.isBusiness,
      select: shipper?.enterPriseName ?? '',
      callBack: () => Router.push('ShipperList', { chooseBack: form.chooseShipperBack }),
      onRemove: form.clearShipper,
    },
    {
      ...needed,
      rowType: 'picker',
      label: '业务模式',
      serverName: 'businessModel',
      select: pattern.name,
      selectItem: patterns,
      emptyShow: NOTHING,
      onChange: (_, position) => {
        form.pattern = patterns[position];
      },
    },
    {
      ...needed,
      rowType: 'picker',
      label: '发布对象',
      serverName: 'sourceOrderTrend',
      select: target?.name ?? '',
      selectItem: targets,
      emptyShow: NOTHING,
      onChange: (_, position) => form.chooseTarget(form.targets[position]),
    },
    {
      ...needed,
      rowType: 'picker',
      label: '发布模式',
      serverName: 'assignMode',
      hideRow: target?.value === 'platformAppoint',
      select: mode?.name ?? '',
      selectItem: modes,
      emptyShow: NOTHING,
      onChange: (_, position) => {
        form.mode = modes[position];
      },
    },
    {
      rowType: 'picker',
      label: '项目名称',
      serverName: 'projectName',
      hideRow: !BusinessSettings.isOn('ProjectManager'),
      select: project?.name ?? '',
      selectItem: projects.value,
      loadItems: projects.get,
      emptyShow: NOTHING,
      onChange: (_, position) => {
        form.project = projects.value?.[position];
      },
      onRemove: () => {
        form.project = undefined;
      },
    },
    {
      ...needed,
      rowType: 'picker',
      name: 'taxType',
      label: '是否含服务费',
      serverName: 'taxValueMode',
      hideRow: form.isTaxFree,
      editable: !form.isTaxFixed,
      select: form.tax,
      selectItem: LogisticsSettingStore.haveTaxList,
    },
    {
      ...quantityField(planUnit.unitCompany),
      rowType: 'input',
      name: 'planNumber',
      label: '预估货源',
      serverName: 'orderDetails.planQty',
      hideRow: form.hidePlanNumber,
      maxLength: 12,
      unit: planUnit.unitName,
      submitReg: text => planUnit.unitName !== '吨' || Number(text) <= 9999999,
      submitTip: '预估重量不能超过9999999',
    },
    {
      ...needed,
      rowType: 'picker',
      label: '运输单价',
      serverName: 'showPrice',
      select: prices[form.isTransportPriceShow ? 0 : 1],
      selectItem: prices,
      onChange: text => {
        form.isTransportPriceShow = text === prices[0];
      },
    },
    {
      rowType: 'none',
      name: 'agreeMent',
      serverName: 'agreementStatus',
      hideRow: !contract,
      endView: <ContractTick form={form} />,
    },
  ];
}

function otherRows(form: CreateSourceStore): Row[] {
  const { carTypes, lossUnit } = form;
  return [
    header('其他信息'),
    {
      rowType: 'comTime',
      label: '提货截止',
      serverName: 'orderRequire.deliveryTime',
      timeType: 'h',
      startTime: DateUtil.getNowTimeForArr,
      length: 30,
      format: 'YY-MM-DD HH',
      select: form.deliverDate,
      onChange: time => {
        form.deliverDate = `${time}:00:00`;
      },
      onRemove: () => {
        form.deliverDate = '';
      },
    },
    {
      ...wholeNumber,
      name: 'transitDay',
      label: '在途时间',
      serverName: 'orderRequire.transitDay',
      maxLength: 12,
      unit: '天',
    },
    {
      rowType: 'picker',
      label: '驾龄要求',
      testID: TestSource.goodsType,
      serverName: 'orderDetails.drivingAge',
      select: drivingAges[form.drivingAge - 1] ?? '',
      selectItem: drivingAges,
      onChange: (_, position) => {
        form.drivingAge = position + 1;
      },
      onRemove: () => {
        form.drivingAge = 0;
      },
    },
    {
      rowType: 'picker',
      label: '车龄要求',
      testID: TestSource.goodsType,
      serverName: 'orderDetails.vehicleAge',
      select: vehicleAges[form.vehicleAge - 1] ?? '',
      selectItem: vehicleAges,
      onChange: (_, position) => {
        form.vehicleAge = position + 1;
      },
      onRemove: () => {
        form.vehicleAge = 0;
      },
    },
    {
      rowType: 'picker',
      label: '车型要求',
      serverName: 'orderRequire.carTypeName',
      select: form.carType?.name ?? '',
      selectItem: carTypes.value,
      loadItems: carTypes.get,
      onChange: (_, position) => {
        form.carType = carTypes.value?.[position];
      },
      onRemove: () => {
        form.carType = undefined;
      },
    },
    {
      ...number,
      name: 'carLength',
      label: '车长要求',
      serverName: 'orderRequire.carLength',
      maxLength: 6,
      unit: '米',
      regular: Validator.numTwoMax99,
    },
    {
      ...number,
      name: 'capacity',
      label: '车辆载重',
      serverName: 'orderRequire.capacity',
      maxLength: 6,
      unit: '吨',
      regular: NumberFormatRules.weightNumber,
      limitFactor: NumberFormatRules.weightFactor,
    },
    {
      ...wholeNumber,
      name: 'axisNumber',
      label: '车辆轴数',
      serverName: 'orderRequire.axisNumber',
      maxLength: 4,
      unit: '轴',
    },
    {
      ...number,
      name: 'lossRate',
      label: '允许损耗',
      serverName: 'orderDetails.lossRate',
      maxLength: 10,
      regular: lossFilter(lossUnit),
      endView: <LossUnitPicker form={form} />,
    },
    {
      ...number,
      name: 'price',
      label: '货品价值',
      serverName: 'orderDetails.price',
      maxLength: 8,
      unit: '元/吨',
      regular: Validator.numTwo,
    },
    {
      rowType: 'input',
      name: 'remarks',
      label: '备注信息',
      serverName: 'comment',
      placeholder: '请填写备注信息（200字内）',
      maxLength: 200,
      isChineseInput: true,
      multiline: true,
    },
  ];
}

/** The rows of the form. Some depend on earlier choices. */
export const sourceFormRows = (form: CreateSourceStore): Row[] => [
  ...goodsRows(form),
  ...sideRows(form.delivery),
  ...sideRows(form.receiving),
  {
    rowType: 'view',
    hideRow: !AuthFieldSettingStore.AreaName.isRequired || !form.delivery.unit || !form.receiving.unit,
    view: <DistanceButton form={form} />,
  },
  ...modeRows(form),
  ...otherRows(form),
];
