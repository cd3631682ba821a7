import { BillReview } from '../api/BillReview';

/** The address of the electronic contract behind an order or a waybill, empty where there is none; nothing when it could not be looked up. */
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
