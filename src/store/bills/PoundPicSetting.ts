import { BillReview } from '../../api/BillReview';
import type { PoundPicRequireSetting, ProcessSettingItem } from '../../api/bill/ConsignmentServiceProxy';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import type { TransportNode, TransportStep } from './TransportNode';

/** The limits for the number of pictures at a step of the transport. */
interface PictureRule {
  isRequired: boolean;
  min: number;
  /** 0 if the platform sets no limit. */
  max: number;
  /** The limits as a text, such as "1-3". */
  limitText: string;
}

export type PictureRules = Record<TransportStep, PictureRule>;

export function getPicMaxNum({ picMaxNum }: Partial<ProcessSettingItem>) {
  if (!picMaxNum) return { min: 0, max: 0, limitText: '0' };
  const [min, max] = picMaxNum.split(',').map(Number);
  return { min, max: max || 0, limitText: picMaxNum.replace(',', '-') };
}

/** The limits for steps at which the goods are not weighed. */
const one = { min: 1, max: 2, limitText: '1' };

export class PoundPicSetting {
  static async getPicConfig(): Promise<PictureRules> {
    const [answer] = await Promise.all([
      BillReview.getConsignmentService().getPoundPicRequireSetting(),
      LogisticsSettingStore.getProcessSetting(),
    ]);
    const isRequired = (key: keyof PoundPicRequireSetting) => answer?.[key] === 1;
    return {
      loadable: { ...one, isRequired: isRequired('requireGoingLoadPoundPic') },
      onRoad: {
        ...getPicMaxNum(LogisticsSettingStore.loadable),
        isRequired: isRequired('requireLoadPoundPic'),
      },
      arrived: { ...one, isRequired: isRequired('requireArrivedPoundPic') },
      acceptance: {
        ...getPicMaxNum(LogisticsSettingStore.acceptance),
        isRequired: isRequired('requireUnLoadPoundPic'),
      },
    };
  }

  static lacksPictures({ node, images }: TransportNode, rules: PictureRules) {
    return rules[node].isRequired && images.length < rules[node].min;
  }
}
