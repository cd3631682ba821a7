import type { Call, Service } from '../../Service';
import { orderOf } from '../../world/state';

/** Contracts stand behind accepted orders that were made with one, and behind their waybills. */
function hasAgreement({ world, caller }: Call<unknown>, code = '') {
  const waybill = world.waybills.all().find(({ billCode }) => billCode === code);
  const order = waybill
    ? orderOf(world, waybill)
    : world.orders.all().find(({ billCode }) => billCode === code);
  if (!order || !['accepted', 'finish'].includes(order.answer)) return false;
  const { ownerId, makerId } = world.sources.get(order.sourceId)!;
  return (
    order.agreementStatus === 'used' && [order.carrierId, ownerId, makerId].includes(caller.enterpriseId)
  );
}

export const AgreementInfoService: Service = {
  get: {
    FileShowBySysCode: (call: Call<{ SysCode?: string }>) => ({
      urls: hasAgreement(call, call.input.SysCode)
        ? [`${call.platform.pagesUrl}/help?TypeId=shipperPlatformtoCarrierAgreement`]
        : [],
    }),
  },
  post: {
    HasAgreement: (call: Call<{ billcode?: string }>) => ({
      hasAgreement: hasAgreement(call, call.input.billcode),
    }),
  },
};
