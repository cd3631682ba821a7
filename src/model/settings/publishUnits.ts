import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { Toast } from '../../platform/Toast';
import { CommonRequest } from './CommonRequest';
import { getEnumsByType } from './getEnumsByType';

export interface PublishUnit {
  name: string;
  value?: GoodsUnitTypeEnum;
}

const readUnits = () => getEnumsByType('GoodsUnitTypeEnum');

/**
 * The units in which a load can be offered. Loads in tons or cubic metres can also be offered by the car. Empty if
 * there is no choice.
 */
export async function publishUnits({
  unitType,
  unitType_Text,
}: {
  unitType?: GoodsUnitTypeEnum;
  unitType_Text?: string;
}) {
  if (unitType !== 'ton' && unitType !== 'square') return [];
  const units = (await readUnits()) ?? (await CommonRequest.getEnums().then(readUnits));
  if (!units) Toast.fail('获取货物单位失败！');
  return (units ?? []).filter(
    ({ name, value }) => name === unitType_Text || value === 'cube',
  ) as PublishUnit[];
}
