import dayjs from 'dayjs';
import type {
  BusinessLicenseOcr,
  DriverLicenseOcr,
  DrivingLicenseBackOcr,
  DrivingLicenseOcr,
  IdCardOcr,
  RoadTransportLicenseOcr,
} from '../../../src/api/bill/OcrServiceServiceProxy';
import type { Call, Service } from '../../Service';
import { idNumber } from '../../world/stories/idNumber';

const inYears = (years: number) => dayjs().add(years, 'year').format('YYYY-MM-DD');

/** Reads every picture as the document that was asked for, each time one that nobody has handed in yet. */
export const OcrService: Service = {
  post: {
    BusinessLicenseOcrByUrl: ({ world }: Call): BusinessLicenseOcr => ({
      ret: 0,
      registration_number: `91370105MA3D${String(world.enterprises.born).padStart(4, '0')}X7`,
      legal_representative: '邹志远',
      name: '济南启程商贸有限公司',
      address: '山东省济南市历下区解放东路 66 号',
      found_date: '2018-05-16',
      business_term_end: inYears(12),
    }),
    EnterPriseRoadTransportLicenseOcrByUrl: () => ({ ret: 0, transportationlicenseNo: '370105208816' }),
    IdCardOcrByUrl: ({ world, input }: Call<{ type?: string }>): IdCardOcr => {
      const id = idNumber(300 + world.drivers.born);
      const address = '山东省济南市历下区解放东路 66 号';
      const isFront = input.type !== '1';
      const front = { name: '邹志远', id, address, idCardAddress: address };
      return { ret: 0, data: isFront ? front : { valid_from: inYears(-4), valid_to: inYears(16) } };
    },
    BankCardOcrByUrl: ({ world }: Call) => ({
      ret: 0,
      card_number: `6217 0023 9000 ${String(1000 + world.bankCards.born)} 668`,
    }),
    DrivinglicenseOcrByUrl: ({ world }: Call): DrivingLicenseOcr => ({
      ret: 0,
      number: `鲁A${String(20000 + world.cars.born)}`,
      name: '邹志远',
      engine_no: `WP12${52300000 + world.cars.born}`,
      register_date: inYears(-2),
      use_character: '货运',
      issuing_authority: '山东省济南市公安局交通警察支队',
      issue_date: inYears(-2),
      vin: `LFWSRXSJ6M1E${String(30000 + world.cars.born)}`,
      vehicle_type: '重型半挂牵引车',
      model: '解放 J6P',
    }),
    ReverseOfDrivingLicenseOcrByUrl: (): DrivingLicenseBackOcr => ({
      ret: 0,
      totalMass: '25',
      tractionCapacity: '40',
      curbWeight: '8.8',
      carryCapacity: '',
      fileNumber: '370120318846',
      drivinglicenseEndTime: inYears(1),
      fuelType: '柴油',
      carLength: '7.13',
      carWidth: '2.55',
      carHeight: '3.85',
    }),
    RoadTransportLicenseOcrByUrl: (): RoadTransportLicenseOcr => ({
      ret: 0,
      transportationlicenseNo: '370105321188',
      licenseNumber: '370105208816',
      endTime: inYears(2),
      vehicleColor: '黄色',
      houserName: '济南顺达物流有限公司',
      address: '山东省济南市天桥区蓝翔路 15 号',
    }),
    DriverOcrByUrl: (): DriverLicenseOcr => ({
      ret: 0,
      classType: 'A2',
      issuing_authority: '山东省济南市公安局交通警察支队',
      valid_from: inYears(-3),
      valid_to: inYears(7),
      issue_date: inYears(-11),
    }),
    ReverseOfDriverLicenseOcrByUrl: () => ({ ret: 0, fileNumber: '370110268817' }),
    QualificationOcrByUrl: () => ({ ret: 0 }),
  },
};
