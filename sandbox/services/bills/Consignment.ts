/*
 * Answers the requests about waybills: lists, details, counts, addresses and the actions on them.
 * Reading endpoints for a single waybill first fetch it through visibleWaybill with the caller,
 * then pass it to a describe function or pick fields from it. Lists and counts share waybillsOf,
 * so a waybill is selected by the same rules in both. The actions hold no rules of their own: they
 * hand the world, the caller and the input to the waybill and trouble modules, which do the work.
 */
import type {
  AddCarrierAcceptanceInput,
  ConsignmentAddress,
  ConsignmentStatistics,
  TransportNodeRecord,
  UpdateReceiveAddressInput,
} from '../../../src/api/bill/ConsignmentServiceProxy';
import type { Call, Service } from '../../Service';
import { visibleOrder } from '../../world/carrierOrder';
import { troublesOf, waybillsOf } from '../../world/lists';
import { ownSource } from '../../world/source';
import { sourceOf } from '../../world/state';
import * as trouble from '../../world/trouble';
import * as waybill from '../../world/waybill';
import { filterOf, itemsOf, type Query } from '../answers/listQuery';
import { describeProgress, describeWaybill, describeWaybillDetail } from '../answers/waybill';

/**
 * Shared by the endpoints that name the waybill by id. GetConsignmentAddress can't use it, as its
 * input calls the field Cid.
 */
const visible = ({ world, caller, input }: Call<{ id: string }>) =>
  waybill.visibleWaybill(world, caller, input.id);

export const Consignment: Service = {
  get: {
    // The settings hold a map from state to number of pictures, but the app expects a list. An
    // entry such as onRoad: 3 becomes { currentStatus: 'onRoad', picMaxNum: 3 }.
    GetProcessSetting: ({ platform }: Call) => ({
      items: Object.entries(platform.settings.process).map(([currentStatus, picMaxNum]) => ({
        currentStatus,
        picMaxNum,
      })),
    }),
    GetPoundPicRequireSetting: ({ platform }: Call) => platform.settings.poundPictures,
    GetConsignmentListApp: (call: Call<Query>) =>
      itemsOf(call, waybillsOf(call.world, call.caller, filterOf(call.input)), describeWaybill),
    /** The waybills of a carrier order, or of a goods source that was sent without a carrier. */
    GetListForCarrierOrderDetail(call: Call<Query>) {
      const { world, caller, input } = call;
      const orderId = input['Condition.CarrierOrderId'];
      // Fetching the parent with the caller comes before any waybill is listed. A carrier order id
      // takes precedence if the request has both.
      const parent = orderId
        ? visibleOrder(world, caller, orderId)
        : ownSource(world, caller, input['Condition.SourceOrderId'] ?? '');
      // Built by hand from the raw request keys, unlike the other list, which leaves this to
      // filterOf. A new filter must therefore be added here too.
      const asked = {
        status: input['Condition.Status'],
        from: input['Condition.OrderDateStart'],
        to: input['Condition.OrderDateEnd'],
        text: input['Condition.QueryContent'],
      };
      // The parent's id narrows the list to its own waybills; without this argument, as in
      // GetConsignmentListApp, the list isn't limited to one parent.
      return itemsOf(call, waybillsOf(world, caller, asked, parent.id), describeWaybill);
    },
    GetDetail: (call: Call<{ id: string }>) => describeWaybillDetail(call, visible(call)),
    GetConsignmentProgress: (call: Call<{ id: string }>) => describeProgress(call, visible(call)),
    // Sends the nodes as the waybill holds them, without a describe function, so a field added to
    // a node reaches the app too.
    GetTransportInfo: (call: Call<{ id: string }>): TransportNodeRecord[] => visible(call).nodes,
    GetAppConsignmentStatistics({
      world,
      caller,
      input: { TimeStart: from, TimeEnd: to },
    }: Call<{ TimeStart: string; TimeEnd: string }>): ConsignmentStatistics {
      // Selects the whole list once per state and takes its length. The numbers thus follow the
      // same period and the same caller as the list itself. The problems are counted separately,
      // as they are records of their own and not a state of the waybill.
      const count = (status: string) => waybillsOf(world, caller, { status, from, to }).length;
      return {
        waitAccept: count('waitAccept'),
        goingLoad: count('goingLoad'),
        loadable: count('loadable'),
        onRoad: count('onRoad'),
        refused: count('refused'),
        acceptance: count('acceptance'),
        consignmentExceptionVisibleConfirmableCount: troublesOf(world, caller, { from, to }).length,
      };
    },
    GetTrackAddress: ({ platform }: Call) => `${platform.pagesUrl}/track`,
    GetConsignmentAddress({ world, caller, input }: Call<{ Cid: string }>): ConsignmentAddress {
      const record = waybill.visibleWaybill(world, caller, input.Cid);
      // A waybill that was redirected has its own receiving address. It replaces the address of
      // the source as a whole, so the area and the coordinates below come from the same place.
      const place = record.receiving ?? sourceOf(world, record).form.orderReceiving;
      const { provinceID, cityID, districtID, longitude, latitude } = place;
      // The app expects numbers under these plural names, while the address is converted from its
      // stored coordinates with Number.
      const point = { longitudes: Number(longitude), latitudes: Number(latitude) };
      return { recAddress: { provinceID, cityID, districtID, ...point } };
    },
  },
  post: {
    AddCarrierAcceptance: ({ world, caller, input }: Call<AddCarrierAcceptanceInput>) =>
      waybill.sign(world, caller, input),
    // Unpacks the input because revoke takes the id and the reason as separate arguments, whereas
    // sign and redirect take the input whole.
    UpdateStatusToCarrierBackout: ({
      world,
      caller,
      input,
    }: Call<{ consignmentId: string; reason: string }>) =>
      waybill.revoke(world, caller, input.consignmentId, input.reason),
    UpdateReceiveAddress: ({ world, caller, input }: Call<UpdateReceiveAddressInput>) =>
      waybill.redirect(world, caller, input),
    // The three answers to a reported problem identify it by exceptionId, not by the waybill. Only
    // this one passes on a written reply.
    UpdateExceptionToIgnore: ({
      world,
      caller,
      input,
    }: Call<{ exceptionId: string; exceptionReply: string }>) =>
      trouble.ignore(world, caller, input.exceptionId, input.exceptionReply),
    UpdateExceptionToNoGoods: ({ world, caller, input }: Call<{ exceptionId: string }>) =>
      trouble.giveUp(world, caller, input.exceptionId),
    UpdateExceptionToShipperConfirm: ({ world, caller, input }: Call<{ exceptionId: string }>) =>
      trouble.confirm(world, caller, input.exceptionId),
  },
};
