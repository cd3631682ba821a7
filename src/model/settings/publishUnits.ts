import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { Toast } from '../../platform/Toast';
import { CommonRequest } from './CommonRequest';
import { getEnumsByType } from './getEnumsByType';

export interface PublishUnit {
  name: string;
  value?: GoodsUnitTypeEnum;
}

const readUnits = () => getEnumsByType('GoodsUnitTypeEnum');

/** In what a load can be offered, where there is a choice: what is weighed or measured can go by the car instead. */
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
