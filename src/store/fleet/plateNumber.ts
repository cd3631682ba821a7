import { Toast } from '../../platform/Toast';

const place = '[京津沪渝冀豫云辽黑湘皖鲁新苏浙赣鄂桂甘晋蒙陕吉闽贵粤青藏川宁琼使领][A-Z]';
const letter = '[A-HJ-NP-Z0-9]';

const ordinary = new RegExp(`^${place}${letter}{4}[A-HJ-NP-Z0-9挂学警港澳]$`);
const largeNewEnergy = new RegExp(`^${place}[0-9]{5}[DF]$`);
const smallNewEnergy = new RegExp(`^${place}[ABDF]${letter}[0-9]{4}$`);

export const isNewEnergy = (energyType: string) => energyType.includes('新能源');

/** Checks a plate. If it is invalid, a toast says so. */
export function checkPlateNumber(plate: string, energyType: string, isTrailer: boolean) {
  if (isNewEnergy(energyType)) {
    if (isTrailer || largeNewEnergy.test(plate) || smallNewEnergy.test(plate)) return true;
    Toast.fail('新能源车牌号输入错误!');
    return false;
  }
  if (ordinary.test(plate)) return true;
  Toast.fail('普通车牌号输入错误!');
  return false;
}
