import { BillReview } from '../../api/BillReview';
import type { ConfirmReceiptInput, RefuseReceiptInput } from '../../api/bill/ReceiptServiceProxy';
import type { OrderIdentityEnum, ReceiptStatusEnum, SourceOrderPattern } from '../../enums/SharedEnums';
import { GetUserAppLimitStore } from '../account/GetUserAppLimitStore';

const receipts = () => BillReview.getReceiptService();

const carrier = {
  /** In these states, the return bill waits for this side. */
  answers: ['driverSended', 'shipperRefused'] as ReceiptStatusEnum[],
  mayConfirm: () => GetUserAppLimitStore.ReceiptLimitUpdateStatusToCarrierConfirm,
  mayRefuse: () => GetUserAppLimitStore.ReceiptLimitUpdateStatusToCarrierRefusing,
  confirm: (input: ConfirmReceiptInput) => receipts().updateStatusToCarrierConfirm(input),
  refuse: (input: RefuseReceiptInput) => receipts().updateStatusToCarrierRefusing(input),
  /** The toast after this side has confirmed. */
  confirmed: '已确认，待货主确认',
  /** The reason why this side cannot refuse the return bill. Loads of sand and gravel ("dinas") have special rules. */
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

/** The rights, requests and texts of the two sides of a return bill. */
export const returnBillSides = { carrier, shipper };
