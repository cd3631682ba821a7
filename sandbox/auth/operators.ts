import { build } from '../../app.config';

const platform = { id: 'operator-1', name: '青桐行物流平台', orgcode: build.orgCode, parentID: '' };

const branch = (id: number, name: string, address: string, contact: string) => ({
  id: `operator-${id}`,
  name,
  orgcode: `O1P00${id}`,
  parentID: platform.id,
  address,
  contact,
  contactPhone: `1390531000${id}`,
  childrens: [],
});

const branches = [
  branch(2, '济南运营中心', '山东省济南市天桥区济洛路 86 号', '韩雪'),
  branch(3, '青岛运营中心', '山东省青岛市黄岛区长江中路 230 号', '高磊'),
  branch(4, '临沂运营中心', '山东省临沂市兰山区解放路 158 号', '徐静'),
];

/** The organisations that run the platform; every enterprise belongs to one. */
export const operatorTree = { nodes: [{ ...platform, childrens: branches }] };

export const operator = (id: string) => branches.find(each => each.id === id) ?? platform;
