/*
 * Keeps the address book of an enterprise: its contact units, and the persons and addresses inside
 * each unit. Every handler starts from the caller's enterprise id, so that the functions of
 * `world/people` search in that enterprise's book. Persons and addresses are reached through their
 * unit, which `readable` finds for the lists and `unitOf` for the additions. The three lists share
 * `isNamed` for the typed filter.
 */
import type { AddContactAddressInput } from '../../../src/api/auth/ContactAddressServiceProxy';
import type {
  ContactUnitBatchSaveInput,
  ContactUnit as UnitAnswer,
} from '../../../src/api/auth/ContactUnitServiceProxy';
import type { ContactUnitTypeEnum } from '../../../src/enums/AuthEnums';
import { pageOf } from '../../Lists';
import type { Call, Service } from '../../Service';
import { matches } from '../../world/matches';
import { addAddress, addPerson, addUnit, nameAddress, unitOf, unitsOf } from '../../world/people';
import type { ContactUnit as Unit } from '../../world/Records';
import { found } from '../../world/Refusal';
import { itemsOf, type Query } from '../answers/listQuery';

/**
 * Has the unused first parameter because `itemsOf` takes a function of call and item.
 */
const describeUnit = (_call: Call<unknown>, unit: Unit): UnitAnswer => {
  const { id, name, idCardNo, areaName, orgCode, addresses } = unit;
  // Only the first address is shown with the unit. A unit without addresses gets empty texts
  // instead of undefined.
  const { id: addressId = '', addressAbbreviation = '' } = addresses[0] ?? {};
  return { id, name, idCardNo, areaName, orgCode, addressId, addressAbbreviation };
};

/**
 * Passes `true` as the last argument of `unitOf`, which the handlers that write leave out. Keep
 * the two apart: don't use this one to find a unit that will be changed.
 */
const readable = ({ world, caller, input }: Call<Query>) =>
  unitOf(world, caller.enterpriseId, input['Condition.ContactUnitId'] ?? '', true);

/**
 * The callers choose the texts to compare: the name of a unit, the name and number of a person, or
 * the address and its area.
 */
const isNamed = (input: Query, ...texts: string[]) => matches(input['Condition.FilterKey'], ...texts);

export const ContactUnit: Service = {
  get: {
    GetCombox(call: Call<Query>) {
      const { world, caller, input } = call;
      // Without a type, the units are asked for as `none`.
      const side = (input['Condition.Type'] ?? 'none') as ContactUnitTypeEnum;
      const units = unitsOf(world, caller.enterpriseId, side).filter(unit => isNamed(input, unit.name));
      return itemsOf(call, units, describeUnit);
    },
  },
  post: {
    BatchSave: ({ world, caller, input }: Call<ContactUnitBatchSaveInput>) =>
      addUnit(world, found(world.enterprises.get(caller.enterpriseId)), input).id,
    SaveIdCarNo({ world, caller, input: { id, idCarNo } }: Call<{ id: string; idCarNo: string }>) {
      // Writes to the object that `unitOf` returns, so it must be the stored record and not a
      // copy.
      unitOf(world, caller.enterpriseId, id).idCardNo = idCarNo;
    },
  },
};

export const ContactPerson: Service = {
  get: {
    GetCombox(call: Call<Query>) {
      // Filters before paging, so that the pages are cut from the matches and not from the whole
      // list.
      const persons = readable(call).persons.filter(each => isNamed(call.input, each.name, each.mobileNo));
      return { items: pageOf(persons, call.input) };
    },
  },
  post: {
    AddContactPerson: ({
      world,
      caller,
      input,
    }: Call<{ contactUnitID: string; name: string; mobileNo: string }>) =>
      addPerson(unitOf(world, caller.enterpriseId, input.contactUnitID), input),
  },
};

export const ContactAddress: Service = {
  get: {
    GetCombox(call: Call<Query>) {
      const addresses = readable(call).addresses.filter(each =>
        isNamed(call.input, each.address, each.areaName),
      );
      return { items: pageOf(addresses, call.input) };
    },
  },
  post: {
    Add: ({ world, caller, input }: Call<AddContactAddressInput>) =>
      addAddress(unitOf(world, caller.enterpriseId, input.contactUnitID), input),
    // Gets the id of an address, not of a unit, so the lookup is left to `nameAddress` with the
    // enterprise id.
    SaveAddressAbbreviation: ({ world, caller, input }: Call<{ id: string; addressAbbreviation: string }>) =>
      nameAddress(world, caller.enterpriseId, input.id, input.addressAbbreviation),
  },
};
