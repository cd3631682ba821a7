import { nonNull, optional, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class TaxBusinessServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/TaxBusiness';

  addDriverUploadRouteResult = this.post<Untyped>('AddDriverUploadRouteResult');
  threeTaxUploadConsignment = this.post<Untyped>('ThreeTaxUploadConsignment');
  threeTaxUploadConsignmentTrace = this.post<Untyped>('ThreeTaxUploadConsignmentTrace');
  threeTaxUploadReceiptImage = this.post<Untyped>('ThreeTaxUploadReceiptImage');
  getThreeTaxUploadConsignmentData = this.get<[consignmentId?: string, belong?: string | null]>(
    'GetThreeTaxUploadConsignmentData',
    nonNull('ConsignmentId'),
    optional('Belong'),
  );
  getThreeTaxUploadReceiptImageData = this.get<[consignmentId?: string, belong?: string | null]>(
    'GetThreeTaxUploadReceiptImageData',
    nonNull('ConsignmentId'),
    optional('Belong'),
  );
  sendAlctTaxMsg = this.get<[consignmentId?: string, msgEnum?: string, msg?: string | null]>(
    'SendAlctTaxMsg',
    nonNull('ConsignmentId'),
    nonNull('MsgEnum'),
    optional('Msg'),
  );
}
