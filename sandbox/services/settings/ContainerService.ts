/*
 * Answers a fixed list of container types with ids counted from 1, such as `container-1`.
 */
import type { Service } from '../../Service';

const kinds = ['20 英尺普柜', '40 英尺普柜', '40 英尺高柜', '45 英尺高柜', '20 英尺开顶柜', '40 英尺冷藏柜'];

export const ContainerService: Service = {
  get: {
    GetDropDownBoxList: () =>
      kinds.map((containerType, at) => ({ id: `container-${at + 1}`, containerType })),
  },
};
