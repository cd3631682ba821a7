/*
 * Tells whether an order has a contract that the caller may see, and builds the link to its page.
 * Both handlers rely on the same lookup, so the post answers true exactly when the get finds a
 * link to give.
 */
import type { Call, Service } from '../../Service';
import { orderOf } from '../../world/state';

/** Finds the carrier order with a contract, by the number of the order or of one of its waybills. */
function orderWithContract({ world, caller }: Call<unknown>, code = '') {
  // A waybill number wins over an order number: the orders are searched only if no waybill has
  // this code.
  const waybill = world.waybills.all().find(({ billCode }) => billCode === code);
  const order = waybill
    ? orderOf(world, waybill)
    : world.orders.all().find(({ billCode }) => billCode === code);
  // An order that was not found stops here too, because its status reads as undefined, which is
  // not 'used'.
  if (order?.agreementStatus !== 'used' || !['accepted', 'finish'].includes(order.answer)) return;
  const { ownerId, makerId } = world.sources.get(order.sourceId)!;
  // The carrier, the owner of the source and its maker may see the contract. For others the result
  // is the same as for no contract.
  return [order.carrierId, ownerId, makerId].includes(caller.enterpriseId) ? order : undefined;
}

export const AgreementInfoService: Service = {
  get: {
    FileShowBySysCode(call: Call<{ SysCode?: string }>) {
      const { platform, world, input } = call;
      const order = orderWithContract(call, input.SysCode);
      if (!order) return { urls: [] };
      const { form } = world.sources.get(order.sourceId)!;
      const contract = new URLSearchParams({
        TypeId:
          form.assignMode === 'delegate' ? 'platformCarrierAgreement' : 'shipperPlatformtoCarrierAgreement',
        number: order.billCode,
        shipper: order.assignor,
        carrier: world.enterprises.get(order.carrierId)!.name,
      });
      return { urls: [`${platform.pagesUrl}/help?${contract}`] };
    },
  },
  post: {
    HasAgreement: (call: Call<{ billcode?: string }>) => ({
      hasAgreement: orderWithContract(call, call.input.billcode) !== undefined,
    }),
  },
};
