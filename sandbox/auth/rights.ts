import type { Account, Rights } from '../Records';

const all = ['shipper', 'carrier', 'shipperAndCarrier'];
const shipping = ['shipper', 'shipperAndCarrier'];
const carrying = ['carrier', 'shipperAndCarrier'];
const bidding = [...carrying, 'shipperWithoutSources'];

/** Every page and action of the app, with the kinds of work that it is granted to. */
const pages: Record<string, { granted: string[]; points?: Record<string, string[]> }> = {
  SourceOrderIndexForShipper: {
    granted: shipping,
    points: {
      'SourceOrderLimit.Create': shipping,
      'SourceOrderLimit.Edit': shipping,
      'SourceOrderLimit.Assign': shipping,
      'SourceOrderLimit.Dispatch': shipping,
      'SourceOrderLimit.Scrabmle': shipping,
      'SourceOrderLimit.Bidding': shipping,
      'SourceOrderLimit.CloseScrabmle': shipping,
      'SourceOrderLimit.CloseBidding': shipping,
    },
  },
  TransportOrderIndexForOrder: {
    granted: carrying,
    points: {
      'CarrierOrderLimit.AcceptCarrierOrder': carrying,
      'CarrierOrderLimit.DisallowCarrierOrder': carrying,
      'CarrierOrderLimit.AssignConsignments': carrying,
      'CarrierOrderLimit.UpdateStatusToEnd': carrying,
      'CarrierOrderLimit.PublicOrder': carrying,
      'CarrierOrderLimit.ClosePublicOrder': carrying,
      'BiddingLimit.Bidding': bidding,
    },
  },
  ReceiptIndexForOrder: {
    granted: all,
    points: {
      'ReceiptLimit.UpdateStatusToCarrierConfirm': carrying,
      'ReceiptLimit.UpdateStatusToCarrierRefusing': carrying,
      'ReceiptLimit.UpdateStatusToShipperConfirm': shipping,
      'ReceiptLimit.UpdateStatusToShipperRefusing': shipping,
    },
  },
  ExceptionIndex: {
    granted: all,
    points: {
      'AbnormalLimit.DriverExceptionList': all,
      'AbnormalLimit.CarrierOrderList': carrying,
      'AbnormalLimit.ConsignmentList': carrying,
      'AbnormalLimit.UpdateExceptionToIgnore': carrying,
      'AbnormalLimit.UpdateExceptionToRebilling': carrying,
      'AbnormalLimit.UpdateExceptionToNoGoods': carrying,
      'AbnormalLimit.UpdateExceptionToShipperConfirm': shipping,
      'AbnormalLimit.UpdateStatusToBackout': carrying,
      'AbnormalLimit.AddCarrierAcceptance': carrying,
      'AbnormalLimit.UpdateConsignmentToCarrierBackout': carrying,
    },
  },
  ConsignmentIndexForOrder: { granted: all },
  RefusedIsCar: { granted: carrying },
  RefusedIsCarDetails: { granted: carrying },
};

const isHad = (granted: string[], rights: Rights) => granted.includes(rights);

/** Names what is refused too: the app keeps the old value of a right that is not mentioned. */
export const rightsOf = ({ rights }: Account) =>
  Object.entries(pages).map(([pageKey, { granted, points = {} }]) => ({
    pageKey,
    isHad: isHad(granted, rights),
    limitPoints: Object.entries(points).map(([key, granted]) => ({ key, isHad: isHad(granted, rights) })),
  }));
