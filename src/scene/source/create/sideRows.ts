import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { TestIds } from '../../../components/TestIds';
import { AuthFieldSettingStore } from '../../../model/settings/AuthFieldSettingStore';
import { Router } from '../../../platform/Router';
import type { CreateSourceStore } from '../../../store/source/CreateSourceStore';
import type { SourceSide } from '../../../store/source/SourceSide';

const words = {
  delivery: { name: 'deliver', server: 'orderDelivery', party: '提货' },
  receivor: { name: 'receive', server: 'orderReceiving', party: '收货' },
} as const;

const needed = { isStar: true, isRequired: true } as const;

const positionOf = (items: { id: string }[] | undefined, chosen?: { id: string }) =>
  items?.findIndex(({ id }) => id === chosen?.id);

/** The rows for pickup or delivery: company, contact person and address. */
export function sideRows(side: SourceSide): RowConfig<CreateSourceStore>[] {
  const { name, server, party } = words[side.type];
  const { unit, person, address, units, persons, addresses } = side;
  const { AreaName, PhoneNumber } = AuthFieldSettingStore;
  const add = (row: string, addType?: 1 | 2) => ({
    addTestID: `${TestIds.TestSource.addReceiveUnit}${name}${row}`,
    onAdd: () => Router.push('AddCompany', { side, addType }),
  });
  const people = persons.value?.map(({ name, mobileNo: contactPhone }) => ({ name, contactPhone }));
  const lacksPhone = !!PhoneNumber.isRequired && !person?.mobileNo;
  return [
    { rowType: 'createGoodsHeader', label: `${party}信息` },
    {
      ...needed,
      rowType: 'picker',
      ...add('Unit'),
      label: `${party}单位`,
      serverName: `${server}.name`,
      testID: TestIds.TestSource[`${name}Unit`],
      placeholder: `请选择${party}单位`,
      emptyShow: `尚不存在${party}单位，请添加`,
      select: unit?.name ?? '',
      selectItem: units.value?.map(({ name }) => name),
      loadItems: side.loadUnits,
      chosenAt: positionOf(units.value, unit),
      onChange: (_, position) => side.choose(units.value?.[position]),
    },
    {
      ...needed,
      rowType: 'picker',
      ...(side.mayAdd('person') && add('Contacts', 1)),
      label: '联系人',
      serverName: `${server}.contacts`,
      placeholder: '',
      emptyShow: '暂无联系人，请添加',
      isTwo: true,
      editable: !!unit,
      select: person?.name ?? '',
      select_a: person?.mobileNo ?? '',
      selectItem: people,
      loadItems: async () =>
        (await persons.get()).map(({ name, mobileNo: contactPhone }) => ({ name, contactPhone })),
      chosenAt: positionOf(persons.value, person),
      onChange: (_, position) => side.setPerson(persons.value?.[position]),
      submitReg: !lacksPhone,
      submitTip: lacksPhone ? '无联系人电话' : '无联系人',
    },
    {
      ...needed,
      rowType: 'picker',
      ...(side.mayAdd('address') && add('Addr', 2)),
      label: '地址',
      serverName: `${server}.contactAddressId`,
      placeholder: '',
      emptyShow: `暂无${party}地址，请添加`,
      submitTip: `暂无${party}地址，请添加`,
      hideRow: !AreaName.isRequired,
      editable: !!unit,
      select: address?.address ?? '',
      selectItem: addresses.value?.map(({ address }) => address),
      loadItems: async () => (await addresses.get()).map(({ address }) => address),
      chosenAt: positionOf(addresses.value, address),
      onChange: (_, position) => side.setAddress(addresses.value?.[position]),
    },
  ];
}
