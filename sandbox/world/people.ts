/*
 * Keeps what an enterprise stores about its partners: the carriers of a shipper with their contact
 * persons, an address book of contact units, and goods. The carrier functions work on the
 * `carriers` list inside the shipper's own record, and an entry must exist there before contacts
 * can join it. Contact units live in `world.contactUnits` and hold their persons and addresses as
 * nested lists. Reading can include the platform's units, while adding and renaming search only
 * those under the given enterprise. Lookups and duplicate checks run before anything is written.
 */
import type { AddContactAddressInput } from '../../src/api/auth/ContactAddressServiceProxy';
import type { ContactUnitBatchSaveInput } from '../../src/api/auth/ContactUnitServiceProxy';
import type { AddGoodsInput } from '../../src/api/auth/GoodsServiceProxy';
import type { AddOurContactInput } from '../../src/api/auth/OurContactServiceServiceProxy';
import type { ContactUnitTypeEnum } from '../../src/enums/AuthEnums';
import type { ContactUnit, Enterprise } from './Records';
import { found, Refusal } from './Refusal';
import type { World } from './World';

/** The `orgCode` of contact units that the platform provides for all users. Users cannot edit them. */
export const PLATFORM_ORGCODE = 'O1';

/** The carriers to whom a shipper can give its loads. */
export const carriersOf = (world: World, shipper: Enterprise) =>
  shipper.carriers.flatMap(({ enterpriseId }) => {
    const carrier = world.enterprises.get(enterpriseId);
    // The state is tested on each call, so a carrier that is no longer audited drops out here
    // while its entry and contacts stay in `shipper.carriers`.
    return carrier?.carrierState === 'audited' && carrier !== shipper ? [carrier] : [];
  });

/** All carriers that a shipper can add, including those that it has already added. */
export const addableCarriers = (world: World, shipper: Enterprise) =>
  world.enterprises.all().filter(other => other.carrierState === 'audited' && other !== shipper);

export function addCarrier(world: World, shipper: Enterprise, carrierId: string) {
  const carrier = found(world.enterprises.get(carrierId));
  if (carrier.carrierState !== 'audited' || carrier === shipper) throw new Refusal('该企业不能作为承运方');
  // One entry per carrier is a rule that `contactsAt` and `addContact` rely on: both use `find`,
  // so they would never see the contacts of a second entry.
  if (shipper.carriers.some(each => each.enterpriseId === carrierId)) throw new Refusal('该承运方已添加');
  // The carrier's own contact becomes the first contact person, so a new entry does not start with
  // an empty list.
  const { contact: contacts, contactPhone: mobileNo } = carrier;
  shipper.carriers.push({ enterpriseId: carrierId, contacts: [{ contacts, mobileNo }] });
}

/** The contact persons of a shipper at a carrier. */
export const contactsAt = (shipper: Enterprise, carrierId: string) =>
  shipper.carriers.find(each => each.enterpriseId === carrierId)?.contacts ?? [];

export function addContact(shipper: Enterprise, { enterpriseId, contacts, mobileNo }: AddOurContactInput) {
  const known = found(shipper.carriers.find(each => each.enterpriseId === enterpriseId)).contacts;
  // Only the phone number decides: the same name with another number is accepted, another name
  // with a known number is not.
  if (known.some(each => each.mobileNo === mobileNo)) throw new Refusal('该联系人已存在');
  known.push({ contacts, mobileNo });
}

/** The shippers for whom an enterprise publishes. */
export const agentShippers = (world: World, { shippers }: Enterprise) =>
  shippers.map(id => found(world.enterprises.get(id)));

/** The address book of an enterprise, with the contact units that the platform provides. */
export const unitsOf = (world: World, enterpriseId: string, side: ContactUnitTypeEnum) =>
  [
    ...world.contactUnits.of('enterpriseId', enterpriseId),
    ...world.contactUnits.of('enterpriseId', ''),
  ].filter(({ type }) => side === 'none' || type === side || type === 'deliveryAndReceivor');

/** A contact unit from the enterprise's address book. With `isRead`, also one of the platform's. */
export function unitOf(world: World, enterpriseId: string, id: string, isRead = false) {
  const unit = found(world.contactUnits.get(id));
  // A unit of another enterprise goes through `found(undefined)`, just like an unknown id, so both
  // give the caller the same result.
  if (unit.enterpriseId !== enterpriseId && !(isRead && !unit.enterpriseId))
    return found<ContactUnit>(undefined);
  return unit;
}

export function addUnit(
  world: World,
  { id: enterpriseId, orgcode }: Enterprise,
  { name, idCardNo, type, areaName, person, address }: ContactUnitBatchSaveInput,
) {
  // Name and type together must be new within the enterprise. The same name with a different type
  // is a separate unit.
  if (
    world.contactUnits.of('enterpriseId', enterpriseId).some(each => each.name === name && each.type === type)
  )
    throw new Refusal('该单位已存在');
  // The unit is added with empty lists first, because the ids of its persons and addresses are
  // built from `unit.id`.
  const unit = world.contactUnits.add({
    enterpriseId,
    orgCode: orgcode,
    name,
    idCardNo,
    type,
    areaName,
    persons: [],
    addresses: [],
  });
  // The order of the input matters: the first person and the first address become the defaults.
  for (const each of person) addPerson(unit, each);
  for (const { isEnableFence, ...each } of address) addAddress(unit, each);
  return unit;
}

export function addPerson(unit: ContactUnit, { name, mobileNo }: { name: string; mobileNo: string }) {
  const { persons, orgCode } = unit;
  // Counts from the current length, before the push: a unit `u` with two persons gives
  // `u-person-3`. The ids stay unique only as long as persons are not removed from the list.
  const id = `${unit.id}-person-${persons.length + 1}`;
  persons.push({ id, name, mobileNo, orgCode, isDefault: !persons.length });
  return id;
}

export function addAddress(
  unit: ContactUnit,
  address: Omit<AddContactAddressInput, 'contactUnitID' | 'shortArea'>,
) {
  const { addresses, orgCode } = unit;
  const id = `${unit.id}-address-${addresses.length + 1}`;
  const { addressAbbreviation, areaName, provinceID, cityID, districtID, longitude, latitude } = address;
  addresses.push({
    id,
    address: address.address,
    addressAbbreviation,
    areaName,
    provinceID,
    cityID,
    districtID,
    longitude,
    latitude,
    orgCode,
    isDefault: !addresses.length,
  });
  return id;
}

export function nameAddress(world: World, enterpriseId: string, id: string, addressAbbreviation: string) {
  // Searches just the units stored under this enterprise, so an address id from another address
  // book ends like an unknown one.
  const own = world.contactUnits.of('enterpriseId', enterpriseId).flatMap(unit => unit.addresses);
  found(own.find(address => address.id === id)).addressAbbreviation = addressAbbreviation;
}

export function addGoods(
  world: World,
  enterpriseId: string,
  { goodsCategoryId, goodsName: name, lossRate, lossUnit, typeCode }: AddGoodsInput,
) {
  const category = found(world.categories.get(goodsCategoryId));
  if (world.goods.of('enterpriseId', enterpriseId).some(each => each.name === name))
    throw new Refusal('该货品已存在');
  // The category's name is stored as text beside its id. The unit is '‰' for 'milli' and 'kg' for
  // every other value.
  return world.goods.add({
    enterpriseId,
    name,
    goodsCategoryId,
    goodsCategoryName: category.name,
    lossRate,
    lossUnit_Text: lossUnit === 'milli' ? '‰' : 'kg',
    typeCode,
  });
}
