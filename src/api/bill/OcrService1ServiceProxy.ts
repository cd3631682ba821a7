import { nonNull, optional, ServiceProxyBase } from '../ServiceProxyBase';

export class OcrService1ServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/OcrService1';

  driverOcr = this.postQuery<[baseImg?: string | null, type?: 0 | 1]>(
    'DriverOcr',
    optional('baseImg'),
    nonNull('type'),
  );
  idCardOcr = this.postQuery<[baseImg?: string | null, type?: 0 | 1]>(
    'IdCardOcr',
    optional('baseImg'),
    nonNull('type'),
  );
  roadTransportLicenseOcr = this.postQuery<[baseImg?: string | null]>(
    'RoadTransportLicenseOcr',
    optional('baseImg'),
  );
  enterPriseRoadTransportLicenseOcr = this.postQuery<[baseImg?: string | null]>(
    'EnterPriseRoadTransportLicenseOcr',
    optional('baseImg'),
  );
  reverseOfDrivingLicenseOcr = this.postQuery<[baseImg?: string | null]>(
    'ReverseOfDrivingLicenseOcr',
    optional('baseImg'),
  );
  reverseOfDriverLicenseOcr = this.postQuery<[baseImg?: string | null]>(
    'ReverseOfDriverLicenseOcr',
    optional('baseImg'),
  );
  qualificationByUrl = this.postQuery<[baseImg?: string | null]>('QualificationByUrl', optional('baseImg'));
  bankCardNoByUrl = this.postQuery<[baseImg?: string | null]>('BankCardNoByUrl', optional('baseImg'));
}
