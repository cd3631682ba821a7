import type { OrderSide, SourceOrderInput } from '../../api/bill/SourceOrderServiceProxy';
import type { SourceOrderPattern } from '../../enums/SharedEnums';
import { LoginStore } from '../account/LoginStore';
import type { CreateSourceStore } from './CreateSourceStore';
import type { SourceSide } from './SourceSide';

const sideInput = ({ unit, person, address }: SourceSide): OrderSide => ({
  contactUnitId: unit?.id ?? '',
  name: unit?.name ?? '',
  contactAddressId: address?.id ?? '',
  areaName: address?.areaName ?? '',
  provinceID: address?.provinceID ?? '',
  cityID: address?.cityID ?? '',
  districtID: address?.districtID ?? '',
  address: address?.address ?? '',
  contactId: person?.id ?? '',
  contacts: person?.name ?? '',
  mobileNo: person?.mobileNo ?? '',
  longitude: address?.longitude ?? '',
  latitude: address?.latitude ?? '',
  idCardNo: unit?.idCardNo ?? '',
  shortArea: unit?.addressAbbreviation ?? '',
});

/** The form as the server stores it. Amounts are sent as the user typed them. */
export function sourceOrderInput(form: CreateSourceStore): SourceOrderInput {
  const { goods, unit, shipper, project, distance, carType, drivingAge, vehicleAge } = form;
  const owner = LoginStore.userInfo.isBusiness ? shipper : undefined;
  const proportion = unit?.proportion ?? '';
  return {
    assignMode: form.mode?.value ?? '',
    sourceOrderTrend: form.target?.value ?? '',
    orderPattern: form.pattern.value as SourceOrderPattern,
    projectId: project?.id ?? '',
    projectName: project?.name ?? '',
    taxValueMode: !form.isTaxFree && form.tax === '含服务费' ? 'haveTax' : 'noTax',
    comment: form.remarks,
    receivingDistance: distance.value?.thruway || distance.value?.routine || '',
    receivingDistanceMetre: distance.value?.metres || '',
    summary: 'appcreate',
    agreementStatus: form.agreeMent ? 'used' : 'unuse',
    agEnclosureID: form.file.id,
    isTransportPriceShow: form.isTransportPriceShow,
    shipperId: owner?.id ?? '',
    shipperName: owner?.enterPriseName ?? '',
    orderDelivery: sideInput(form.delivery),
    orderReceiving: sideInput(form.receiving),
    orderDetails: {
      goodsCategoryId: goods?.goodsCategoryId ?? '',
      goodsCategoryName: goods?.goodsCategoryName ?? '',
      goodsId: goods?.id ?? '',
      goodsName: goods?.name ?? '',
      planQty: form.planNumber || null,
      unitType: unit?.unitCompany ?? '',
      price: form.price || null,
      lossRate: form.lossRate || 0,
      typeCode: form.typeCode,
      lossUnit: form.lossUnit === '‰' ? 'milli' : 'kg',
      density: proportion,
      goodsUnitId: unit?.id ?? '',
      unitName: unit?.unitName ?? '',
      proportion,
    },
    orderRequire: {
      carType: carType?.id ?? '',
      carTypeName: carType?.name ?? '',
      carLength: form.carLength || null,
      axisNumber: form.axisNumber,
      capacity: form.capacity || null,
      deliveryTime: form.deliverDate,
      transitDay: form.transitDay,
      payWay: form.payWay || 'None',
      driveAge: drivingAge || null,
      carAge: vehicleAge || null,
    },
  };
}
