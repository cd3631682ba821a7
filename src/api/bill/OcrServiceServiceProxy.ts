import { nonNull, optional, ServiceProxyBase, type Untyped } from '../ServiceProxyBase';

export class OcrServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/OcrService';

  roadTransportLicenseOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>(
    'RoadTransportLicenseOcrByUrl',
    optional('baseImg'),
  );
  drivinglicenseOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>(
    'DrivinglicenseOcrByUrl',
    optional('baseImg'),
  );
  reverseOfDrivingLicenseOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>(
    'ReverseOfDrivingLicenseOcrByUrl',
    optional('baseImg'),
  );
  idCardOcrByUrl = this.postQuery<[baseImg?: string | null, type?: string], Untyped>(
    'IdCardOcrByUrl',
    optional('baseImg'),
    nonNull('type'),
  );
  driverOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>('DriverOcrByUrl', optional('baseImg'));
  reverseOfDriverLicenseOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>(
    'ReverseOfDriverLicenseOcrByUrl',
    optional('baseImg'),
  );
  bankCardOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>(
    'BankCardOcrByUrl',
    optional('baseImg'),
  );
  businessLicenseOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>(
    'BusinessLicenseOcrByUrl',
    optional('baseImg'),
  );
  enterPriseRoadTransportLicenseOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>(
    'EnterPriseRoadTransportLicenseOcrByUrl',
    optional('baseImg'),
  );
  receiptOcrByUrl = this.postQuery<[baseImg?: string | null]>('ReceiptOcrByUrl', optional('baseImg'));
  qualificationOcrByUrl = this.postQuery<[baseImg?: string | null], Untyped>(
    'QualificationOcrByUrl',
    optional('baseImg'),
  );
}
