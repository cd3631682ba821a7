import { BillReview } from '../../api/BillReview';
import type { ConfirmReceiptInput, RefuseReceiptInput } from '../../api/bill/ReceiptServiceProxy';
import type { OrderIdentityEnum, ReceiptStatusEnum, SourceOrderPattern } from '../../enums/SharedEnums';
import { GetUserAppLimitStore } from '../account/GetUserAppLimitStore';

const receipts = () => BillReview.getReceiptService();

const carrier = {
  /** The states in which a return bill waits for this side. */
  answers: ['driverSended', 'shipperRefused'] as ReceiptStatusEnum[],
  mayConfirm: () => GetUserAppLimitStore.ReceiptLimitUpdateStatusToCarrierConfirm,
  mayRefuse: () => GetUserAppLimitStore.ReceiptLimitUpdateStatusToCarrierRefusing,
  confirm: (input: ConfirmReceiptInput) => receipts().updateStatusToCarrierConfirm(input),
  refuse: (input: RefuseReceiptInput) => receipts().updateStatusToCarrierRefusing(input),
  /** Said when it has confirmed. */
  confirmed: '已确认，待货主确认',
  /** What this side cannot do with the return bill of a load of sand or gravel. */
  refusal: (pattern: SourceOrderPattern) => (pattern === 'dinas' ? '回单无法打回' : ''),
  correction: (_pattern: SourceOrderPattern) => '',
};

const shipper: typeof carrier = {
  answers: ['driverSended', 'carrierSended'],
  mayConfirm: () => GetUserAppLimitStore.ReceiptLimitUpdateStatusToShipperConfirm,
  mayRefuse: () => GetUserAppLimitStore.ReceiptLimitUpdateStatusToShipperRefusing,
  confirm: input => receipts().updateStatusToShipperConfirm(input),
  refuse: input => receipts().updateStatusToShipperRefusing(input),
  confirmed: '回单已确认',
  refusal: () => '',
  correction: pattern => (pattern === 'dinas' ? '回单无法编辑' : ''),
};

export type ReturnBillSide = Exclude<OrderIdentityEnum, 'none'>;

/** What the two sides of a return bill may do with it. */
export const returnBillSides = { carrier, shipper };
