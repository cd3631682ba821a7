/*
 * Serves the three lists of troubled transports. Each endpoint reads the filter from the request,
 * lets the world select the records for the caller, and passes them with a matching describe
 * function to itemsOf.
 */
import type { ConsignmentAbnormalSearchStatus } from '../../../src/enums/SharedEnums';
import type { Call, Service } from '../../Service';
import { troubledOrdersOf, troubledWaybillsOf, troublesOf } from '../../world/lists';
import { filterOf, itemsOf, type Query } from '../answers/listQuery';
import { describeTrouble, describeTroubledOrder, describeTroubledWaybill } from '../answers/trouble';

export const Abnormal: Service = {
  get: {
    /** Always the problems that the user still has to answer. The state in the request is ignored. */
    GetDriverExceptionList(call: Call<Query>) {
      const { from, to, text } = filterOf(call.input);
      return itemsOf(call, troublesOf(call.world, call.caller, { from, to, text }), describeTrouble);
    },
    CarrierOrderAbnormalList: (call: Call<Query>) =>
      itemsOf(call, troubledOrdersOf(call.world, call.caller, filterOf(call.input)), describeTroubledOrder),
    // The status is set after the spread, so it replaces whatever filterOf returned for it.
    // Without Condition.Status in the request it becomes undefined.
    ConsignmentAbnormalList: (call: Call<Query>) =>
      itemsOf(
        call,
        troubledWaybillsOf(call.world, call.caller, {
          ...filterOf(call.input),
          status: call.input['Condition.Status'] as ConsignmentAbnormalSearchStatus | undefined,
        }),
        describeTroubledWaybill,
      ),
  },
};
