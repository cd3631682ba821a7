import dayjs from 'dayjs';
import { OcrTyle } from '../../enums/AppEnums';
import { OcrFieldFilter } from '../../model/checks/OcrFieldFilter';
import { DateUtil } from '../../model/format/DateUtil';
import type { KeptFields } from '../../model/pictures/FormPictures';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import { Toast } from '../../platform/Toast';
import type { DriverValues } from './DriverValues';
import { driverRules } from './driverRows';

const { filterOcrData } = OcrFieldFilter;

/** A document does not replace the saved values of these fields either, see `KeptFields`. */
export const keptDriverFields: KeptFields<DriverValues> = {
  name: true,
  idNo: true,
  drivinglicenceType: true,
  drivinglicenceTypeID: true,
  driverLicenseNumber: driverRules.driverLicenseNumber,
};

/** The end date of a licence. Some licences give the number of years instead. */
function getDriverLicenseEndTime(from?: string, to?: string) {
  const [, years] = /^(\d+)年$/.exec(to ?? '') ?? [];
  if (!years) return DateUtil.dateIsValid(to);
  const start = DateUtil.dateIsValid(from);
  return start && dayjs(start).add(Number(years), 'year').format('YYYY-MM-DD');
}

/** The form values from a document of a driver. Undefined values leave the form unchanged. */
export function readDriverPaper(
  values: DriverValues,
  [kind, fields]: ReadDocument,
  isNew: boolean,
): Partial<DriverValues> | undefined {
  switch (kind) {
    case OcrTyle.IdcardFront: {
      const idNo = filterOcrData(fields.id, '身份证号') || undefined;
      return {
        name: filterOcrData(fields.name, '司机姓名') || undefined,
        idNo,
        driverLicenseNumber: idNo,
        // Newer certificates have the ID number of the person. Older ones have their own, which may be saved already.
        workQualificationNo: (isNew && filterOcrData(fields.id, '从业资格证号')) || undefined,
        address: filterOcrData(fields.address, '身份证住址'),
      };
    }
    case OcrTyle.IdcardBack:
      return {
        idCardStrTime: DateUtil.dateIsValid(fields.valid_from),
        idCardEndTime: DateUtil.dateIsValid(fields.valid_to),
      };
    case OcrTyle.DriverLicense: {
      const { classType, issuing_authority, issue_date, valid_from, valid_to } = fields;
      const type = PickerDataStore.drivingLicenseTypeList.findLast(({ name }) => name === classType);
      if (!classType && !values.drivinglicenceType) Toast.fail('驾照类型异常!');
      return {
        certificationAuthority: filterOcrData(issuing_authority, '驾驶证发证机关'),
        driverLicenseStrTime: DateUtil.dateIsValid(valid_from),
        driverLicenseEndTime: getDriverLicenseEndTime(valid_from, valid_to),
        driverRegDate: DateUtil.dateIsValid(issue_date),
        drivinglicenceType: type?.name,
        drivinglicenceTypeID: type?.id,
      };
    }
    case OcrTyle.DriverLicenseBack:
      return { fileNumber: filterOcrData(fields.fileNumber, '驾驶证档案编号') };
  }
}
