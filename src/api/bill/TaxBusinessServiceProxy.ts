/*
 * Gives access to the tax upload calls for waybills, their traces and receipt images. The uploads
 * take `unknown`, so the compiler does not check their bodies. The two matching reads share one
 * pair of arguments: the waybill's id and `belong`.
 */
import type { TaxMsgEnum } from '../../enums/SharedEnums';
import { nonNull, optional, ServiceProxyBase } from '../ServiceProxyBase';

export class TaxBusinessServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/TaxBusiness';

  addDriverUploadRouteResult = this.post<unknown>('AddDriverUploadRouteResult');
  threeTaxUploadConsignment = this.post<unknown>('ThreeTaxUploadConsignment');
  threeTaxUploadConsignmentTrace = this.post<unknown>('ThreeTaxUploadConsignmentTrace');
  threeTaxUploadReceiptImage = this.post<unknown>('ThreeTaxUploadReceiptImage');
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
  /**
   * Built with `get`, so the message travels as query parameters. `msg` may be null, but `msgEnum`
   * may only be left undefined.
   */
  sendAlctTaxMsg = this.get<[consignmentId?: string, msgEnum?: TaxMsgEnum, msg?: string | null]>(
    'SendAlctTaxMsg',
    nonNull('ConsignmentId'),
    nonNull('MsgEnum'),
    optional('Msg'),
  );
}
