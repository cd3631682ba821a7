import { AbnormalServiceProxy } from './bill/AbnormalServiceProxy';
import { AgreementInfoServiceServiceProxy } from './bill/AgreementInfoServiceServiceProxy';
import { AgreementServiceProxy } from './bill/AgreementServiceProxy';
import { BankCardServiceProxy } from './bill/BankCardServiceProxy';
import { BillReviewServiceProxy } from './bill/BillReviewServiceProxy';
import { CarrierOrderServiceProxy } from './bill/CarrierOrderServiceProxy';
import { ConsignmentServiceProxy } from './bill/ConsignmentServiceProxy';
import { EvaluateServiceServiceProxy } from './bill/EvaluateServiceServiceProxy';
import { MessageServiceServiceProxy } from './bill/MessageServiceServiceProxy';
import { OcrServiceServiceProxy } from './bill/OcrServiceServiceProxy';
import { OilCardServiceProxy } from './bill/OilCardServiceProxy';
import { PatternSetServiceProxy } from './bill/PatternSetServiceProxy';
import { PayArouseServiceProxy } from './bill/PayArouseServiceProxy';
import { PayServiceProxy } from './bill/PayServiceProxy';
import { ReceiptServiceProxy } from './bill/ReceiptServiceProxy';
import { ScrambleServiceProxy } from './bill/ScrambleServiceProxy';
import { SettingServiceProxy } from './bill/SettingServiceProxy';
import { SettleAccountServiceProxy } from './bill/SettleAccountServiceProxy';
import { SourceOrderBiddingServiceProxy } from './bill/SourceOrderBiddingServiceProxy';
import { SourceOrderServiceProxy } from './bill/SourceOrderServiceProxy';
import { TaxBusinessServiceProxy } from './bill/TaxBusinessServiceProxy';
import { getServiceProxy } from './getServiceProxy';

export const BillReview = {
  getSettleAccountService: getServiceProxy(SettleAccountServiceProxy),
  getPayServiceProxy: getServiceProxy(PayServiceProxy),
  getOcrService: getServiceProxy(OcrServiceServiceProxy),
  getBillReviewService: getServiceProxy(BillReviewServiceProxy),
  getMessageService: getServiceProxy(MessageServiceServiceProxy),
  getCarrierOrderService: getServiceProxy(CarrierOrderServiceProxy),
  getSourceOrderService: getServiceProxy(SourceOrderServiceProxy),
  getConsignmentService: getServiceProxy(ConsignmentServiceProxy),
  getReceiptService: getServiceProxy(ReceiptServiceProxy),
  getScrambleService: getServiceProxy(ScrambleServiceProxy),
  getEvaluateService: getServiceProxy(EvaluateServiceServiceProxy),
  getPatternSetService: getServiceProxy(PatternSetServiceProxy),
  getSourceOrderBiddingService: getServiceProxy(SourceOrderBiddingServiceProxy),
  getBankCardService: getServiceProxy(BankCardServiceProxy),
  getAgreementService: getServiceProxy(AgreementServiceProxy),
  getSettingService: getServiceProxy(SettingServiceProxy),
  getAbnormalService: getServiceProxy(AbnormalServiceProxy),
  getPayArouseService: getServiceProxy(PayArouseServiceProxy),
  getOilCardService: getServiceProxy(OilCardServiceProxy),
  getAgreementInfoService: getServiceProxy(AgreementInfoServiceServiceProxy),
  getTaxBusinessService: getServiceProxy(TaxBusinessServiceProxy),
};
