import { nonNull, optional, ServiceProxyBase } from '../ServiceProxyBase';

/** `ret` is 0 if the picture shows the expected document. */
interface Recognition {
  ret: number;
}

interface DrivingLicenseOcr extends Recognition {
  number: string;
  name: string;
  engine_no: string;
  register_date: string;
  use_character: string;
  issuing_authority: string;
  issue_date: string;
  vin: string;
  vehicle_type: string;
  model: string;
}

/** Weights are in tonnes, sizes in metres. */
interface DrivingLicenseBackOcr extends Recognition {
  totalMass: string;
  tractionCapacity: string;
  curbWeight: string;
  carryCapacity: string;
  fileNumber: string;
  drivinglicenseEndTime: string;
  fuelType: string;
  carLength: string;
  carWidth: string;
  carHeight: string;
}

export interface RoadTransportLicenseOcr extends Recognition {
  transportationlicenseNo: string;
  licenseNumber: string;
  endTime: string;
  vehicleColor: string;
  houserName: string;
  address: string;
}

/** The front has the person's data, the back the dates of validity. */
export interface IdCardOcr extends Recognition {
  data?: {
    name?: string;
    id?: string;
    address?: string;
    idCardAddress?: string;
    valid_from?: string;
    valid_to?: string;
  };
}

interface DriverLicenseOcr extends Recognition {
  classType: string;
  issuing_authority: string;
  valid_from: string;
  valid_to: string;
  issue_date: string;
}

interface BusinessLicenseOcr extends Recognition {
  registration_number: string;
  legal_representative: string;
  name: string;
  address: string;
  found_date: string;
  business_term_end: string;
}

export class OcrServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/OcrService';

  roadTransportLicenseOcrByUrl = this.postQuery<[baseImg?: string | null], RoadTransportLicenseOcr>(
    'RoadTransportLicenseOcrByUrl',
    optional('baseImg'),
  );
  drivinglicenseOcrByUrl = this.postQuery<[baseImg?: string | null], DrivingLicenseOcr>(
    'DrivinglicenseOcrByUrl',
    optional('baseImg'),
  );
  reverseOfDrivingLicenseOcrByUrl = this.postQuery<[baseImg?: string | null], DrivingLicenseBackOcr>(
    'ReverseOfDrivingLicenseOcrByUrl',
    optional('baseImg'),
  );
  idCardOcrByUrl = this.postQuery<[baseImg?: string | null, type?: 0 | 1], IdCardOcr>(
    'IdCardOcrByUrl',
    optional('baseImg'),
    nonNull('type'),
  );
  driverOcrByUrl = this.postQuery<[baseImg?: string | null], DriverLicenseOcr>(
    'DriverOcrByUrl',
    optional('baseImg'),
  );
  reverseOfDriverLicenseOcrByUrl = this.postQuery<
    [baseImg?: string | null],
    Recognition & { fileNumber: string }
  >('ReverseOfDriverLicenseOcrByUrl', optional('baseImg'));
  bankCardOcrByUrl = this.postQuery<[baseImg?: string | null], Recognition & { card_number: string }>(
    'BankCardOcrByUrl',
    optional('baseImg'),
  );
  businessLicenseOcrByUrl = this.postQuery<[baseImg?: string | null], BusinessLicenseOcr>(
    'BusinessLicenseOcrByUrl',
    optional('baseImg'),
  );
  enterPriseRoadTransportLicenseOcrByUrl = this.postQuery<
    [baseImg?: string | null],
    Recognition & { transportationlicenseNo: string }
  >('EnterPriseRoadTransportLicenseOcrByUrl', optional('baseImg'));
  receiptOcrByUrl = this.postQuery<[baseImg?: string | null]>('ReceiptOcrByUrl', optional('baseImg'));
  qualificationOcrByUrl = this.postQuery<[baseImg?: string | null], Recognition>(
    'QualificationOcrByUrl',
    optional('baseImg'),
  );
}
