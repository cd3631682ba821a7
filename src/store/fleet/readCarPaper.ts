import type { DictionaryEntry } from '../../api/auth/DataDictionaryServiceProxy';
import { OcrTyle } from '../../enums/AppEnums';
import { OcrFieldFilter } from '../../model/checks/OcrFieldFilter';
import { difference, product } from '../../model/format/arithmetic';
import { DateUtil } from '../../model/format/DateUtil';
import type { KeptFields } from '../../model/pictures/FormPictures';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import type { CarValues } from './CarValues';
import { type CarChoices, carRules } from './carRows';

const { filterOcrData } = OcrFieldFilter;

/** A document does not replace the saved values of these fields either, see `KeptFields`. */
export const keptCarFields: KeptFields<CarValues> = {
  plateNumber: true,
  carType: true,
  carTypeID: true,
  energyTypeName: true,
  energyTypeId: true,
  carryCapacity: true,
  approvedLoadCapacity: true,
  curbWeight: true,
  carLength: true,
  carWidth: true,
  carHeight: true,
  totalMass: carRules.totalMass,
  fileNumber: carRules.fileNumber,
  transportationlicenseNo: carRules.transportationlicenseNo,
  operationlicenseNo: carRules.operationlicenseNo,
  houserName: carRules.houserName,
  registerLocal: carRules.registerLocal,
};

/** Documents use tons and metres, the form uses kilograms and millimetres. */
function unitConversion(value: string) {
  const converted = product(value, 1000);
  return converted > 0 ? String(converted) : '';
}

const named = <Entry extends DictionaryEntry>(list: readonly Entry[], name: string) =>
  list.findLast(entry => entry.name === name);

/** The form values from a document of a car. Undefined values leave the form unchanged. */
export function readCarPaper(
  choices: CarChoices,
  [kind, fields]: ReadDocument,
): Partial<CarValues> | undefined {
  switch (kind) {
    case OcrTyle.DrivingLicense: {
      const type = named(choices.carTypeList, fields.vehicle_type);
      return {
        belonger: filterOcrData(fields.name, '所有人'),
        natureOfUsage: filterOcrData(fields.use_character, '使用性质'),
        certificationAuthority: filterOcrData(fields.issuing_authority, '行驶证发证机关'),
        carBrand: fields.model ?? '',
        dateOfIssue: DateUtil.dateIsValid(fields.issue_date),
        registrationDate: DateUtil.dateIsValid(fields.register_date),
        vin: filterOcrData(fields.vin, '车辆识别代码'),
        engineNo: filterOcrData(fields.engine_no, '发动机号'),
        carTypeID: type?.id,
        carType: type?.name,
        plateNumber: fields.number || undefined,
      };
    }
    case OcrTyle.DrivingLicenseDeputy: {
      const energy = named(choices.carEnergySourceTypeList, fields.fuelType);
      const totalMass = filterOcrData(unitConversion(fields.totalMass), '总质量');
      const approvedLoadCapacity = filterOcrData(unitConversion(fields.tractionCapacity), '核定载质量');
      // Negative for a tractor: it can pull more than its total mass.
      const rest = totalMass && approvedLoadCapacity ? difference(totalMass, approvedLoadCapacity) : 0;
      const curbWeight = filterOcrData(unitConversion(fields.curbWeight), '总质量');
      return {
        totalMass: totalMass || undefined,
        approvedLoadCapacity: approvedLoadCapacity || undefined,
        curbWeight: curbWeight || (rest > 0 ? String(rest) : undefined),
        fileNumber: filterOcrData(fields.fileNumber, '行驶证档案编号') || undefined,
        drivinglicenseEndTime: DateUtil.dateIsValid(fields.drivinglicenseEndTime),
        energyTypeId: energy?.id,
        energyTypeName: energy?.name,
        carLength: filterOcrData(unitConversion(fields.carLength), '车长') || undefined,
        carWidth: filterOcrData(unitConversion(fields.carWidth), '车宽') || undefined,
        carHeight: filterOcrData(unitConversion(fields.carHeight), '车高') || undefined,
        carryCapacity: unitConversion(filterOcrData(fields.carryCapacity, '车辆载重')) || undefined,
      };
    }
    case OcrTyle.RoadLicense: {
      const color = named(choices.curColorTypeList, fields.vehicleColor);
      return {
        transportationlicenseNo: filterOcrData(fields.transportationlicenseNo, '道路运输证号') || undefined,
        operationlicenseNo: filterOcrData(fields.licenseNumber, '道路经营许可证号') || undefined,
        houserName: filterOcrData(fields.houserName, '道路运输证业户名称') || undefined,
        registerLocal: filterOcrData(fields.address, '注册地') || undefined,
        transportationlicenseEndTime: DateUtil.dateIsValid(fields.endTime),
        ...(color && choices.colored(color)),
      };
    }
  }
}
