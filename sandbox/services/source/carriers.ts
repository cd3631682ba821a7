/*
 * Answers the calls about the carriers a shipper works with: finding them, adding them and keeping
 * contacts at them. An enterprise may also act for other shippers, so a handler first settles
 * whose list is meant. `shipperFor` does this from a shipper's id, and `knowing` from a carrier's
 * id, by searching the lists. The shipper found is then passed to the functions of `world/people`,
 * which read or change its list.
 */
import type { AgentShipper, OutsideEnterprise } from '../../../src/api/auth/EnterpriseServiceProxy';
import type { AddOurContactInput, OurContact } from '../../../src/api/auth/OurContactServiceServiceProxy';
import type { LinkMan } from '../../../src/api/auth/StaffServiceProxy';
import type { Call, Service } from '../../Service';
import { textOf } from '../../Texts';
import { matches } from '../../world/matches';
import {
  addableCarriers,
  addCarrier,
  addContact,
  agentShippers,
  carriersOf,
  contactsAt,
} from '../../world/people';
import { found } from '../../world/Refusal';
import { itemsOf, type Query } from '../answers/listQuery';

/** The user's enterprise, or a shipper for whom it publishes. */
export function shipperFor({ world, caller }: Call<unknown>, id = '') {
  const own = found(world.enterprises.get(caller.enterpriseId));
  // An empty id and the user's own id both mean the user's own enterprise, so the callers can pass
  // an optional field as it is.
  if (!id || id === own.id) return own;
  // Searches only the shippers for whom the own enterprise acts. Any other id gives undefined to
  // `found`, even if such an enterprise exists.
  return found(agentShippers(world, own).find(shipper => shipper.id === id));
}

export const Enterprise: Service = {
  get: {
    GetAgentShipper(call: Call<Query>) {
      const wanted = call.input['Condition.name'];
      // Without an id, `shipperFor` gives the user's own enterprise, whose shippers are listed
      // here.
      const shippers = agentShippers(call.world, shipperFor(call)).filter(({ name }) =>
        matches(wanted, name),
      );
      return itemsOf(
        call,
        shippers,
        (_call, { id, name, enterpriseAuthType, shipperState, carrierState }): AgentShipper => ({
          id,
          enterPriseName: name,
          certificationRole: textOf('enterpriseAuthType', enterpriseAuthType),
          shipperState,
          carrierState,
          isPlatformCarrier: false,
          isAgentCarrier: false,
        }),
      );
    },
    GetTaxRateByPlatform: ({ world }: Call) => world.settings.tax.rate,
    GetNoUseEnterpriseList(call: Call<Query>) {
      const { world, input } = call;
      const shipper = shipperFor(call, input['Condition.EnterpriseId']);
      // Used below for `status`, which tells whether the shipper has the carrier already.
      // `includes` compares objects, not ids, so `carriersOf` and `addableCarriers` must return
      // the same records; with copies, `status` would be false throughout.
      const known = carriersOf(world, shipper);
      const around = addableCarriers(world, shipper).filter(({ name }) =>
        matches(input['Condition.Name'], name),
      );
      return itemsOf(
        call,
        around,
        (_call, carrier): OutsideEnterprise => ({
          id: carrier.id,
          name: carrier.name,
          areaName: carrier.papers.areaName ?? '',
          address: carrier.address,
          contact: carrier.contact,
          contactPhone: carrier.contactPhone,
          status: known.includes(carrier),
        }),
      );
    },
  },
  post: {
    CreateAvailableCarrier(call: Call<{ enterpriseID: string; belongEnterpriseId?: string }>) {
      // The carrier goes into the list of the chosen shipper, which is the user's own enterprise
      // if `belongEnterpriseId` is not sent.
      addCarrier(call.world, shipperFor(call, call.input.belongEnterpriseId), call.input.enterpriseID);
    },
  },
};

/** The enterprise that has this carrier in its list: the user's, or a shipper for whom it publishes. */
function knowing(call: Call<unknown>, carrierId: string) {
  const own = shipperFor(call);
  // The own enterprise stands first, so it wins if a shipper has the same carrier in its list. The
  // result is undefined if none of them has it.
  return [own, ...agentShippers(call.world, own)].find(each =>
    each.carriers.some(({ enterpriseId }) => enterpriseId === carrierId),
  );
}

export const OurContactService: Service = {
  get: {
    GetList(call: Call<Query>) {
      const { input } = call;
      const carrierId = input['Condition.EnterpriseId'] ?? '';
      const shipper = knowing(call, carrierId);
      // A carrier that no list contains gives an empty answer, not an error. A contact must match
      // both the name and the number filter.
      const contacts = (shipper ? contactsAt(shipper, carrierId) : []).filter(
        ({ contacts, mobileNo }) =>
          matches(input['Condition.Contacts'], contacts) && matches(input['Condition.MobileNo'], mobileNo),
      );
      // The number is answered twice, as `mobileNo` and as `mobileNoA`.
      return itemsOf(call, contacts, (_call, each): OurContact => ({ ...each, mobileNoA: each.mobileNo }));
    },
  },
  post: {
    // Unlike the list above, adding needs a shipper that has the carrier, so a missing one goes to
    // `found`. The contact is stored with that shipper, which may be another enterprise than the
    // user's.
    AddOurContact: (call: Call<AddOurContactInput>) =>
      addContact(found(knowing(call, call.input.enterpriseId)), call.input),
  },
};

/**
 * Answers the `linkMen` of the user's own enterprise, since `shipperFor` is called without an id.
 */
export const Staff: Service = {
  get: {
    /** The contact persons for bids. */
    GetIsLinkMan: (call: Call): { items: LinkMan[] } => ({ items: shipperFor(call).linkMen }),
  },
};
