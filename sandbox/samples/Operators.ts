import { build } from '../../app.config';
import type { OperatorNode } from '../../src/api/auth/EnterpriseServiceProxy';

const branch = (id: number, name: string, address: string, contact: string) => ({
  id: `operator-${id}`,
  name,
  orgcode: `O1P00${id}`,
  address,
  contact,
  contactPhone: `1390531000${id}`,
});

/** The operating organisations: first the platform, then its branches. */
export const sampleOperators = (): Omit<OperatorNode, 'parentID' | 'childrens'>[] => [
  { id: 'operator-1', name: '青桐行物流平台', orgcode: build.orgCode },
  branch(2, '济南运营中心', '山东省济南市天桥区济洛路 86 号', '韩雪'),
  branch(3, '青岛运营中心', '山东省青岛市黄岛区长江中路 230 号', '高磊'),
  branch(4, '临沂运营中心', '山东省临沂市兰山区解放路 158 号', '徐静'),
];
