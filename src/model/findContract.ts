import { BillReview } from '../api/BillReview';

/**
 * The address of the electronic contract for an order or a waybill. Empty if there is none, undefined if the request
 * has failed.
 */
export async function findContract(billCode?: string) {
  if (!billCode) return '';
  const agreements = BillReview.getAgreementInfoService();
  try {
    const answer = await agreements.hasAgreement(billCode);
    if (!answer?.hasAgreement) return '';
    return (await agreements.fileShowBySysCode(billCode, '')).urls?.[0] ?? '';
  } catch {
    return undefined;
  }
}
