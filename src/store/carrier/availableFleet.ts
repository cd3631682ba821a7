import { AuthApi } from '../../api/AuthApi';

interface Question {
  search?: string;
  /** True: cars. False: trailers. */
  isHeader: boolean;
  /** The shipper for whom the truck is sent, if it is not the user's own enterprise. */
  shipperId?: string;
  skip?: number;
  take?: number;
}

interface DriverQuestion extends Question {
  /** The drivers of this car come first. */
  plateNumber?: string;
  /** The order's minimum of driving experience, in years. */
  driveAge?: number;
}

interface CarQuestion extends Question {
  /** The cars of this driver come first. */
  driverId?: string;
  carAge?: number;
  carTypeName?: string;
}

const FIRST = { search: '', skip: 0, take: 20 };

export async function availableDrivers(question: DriverQuestion) {
  const { search, plateNumber, isHeader, driveAge, shipperId, skip, take } = { ...FIRST, ...question };
  const answer = await AuthApi.getDriverServiceProxyService().getAvailableDriverByOrgCode(
    search,
    plateNumber,
    plateNumber ? isHeader : true,
    driveAge || 0,
    /* isDai */ !!shipperId,
    shipperId || undefined,
    skip,
    take,
  );
  return answer.listAvailableDriverOutput ?? [];
}

export function availableCars(question: CarQuestion) {
  const { search, driverId, isHeader, carAge, carTypeName, shipperId, skip, take } = {
    ...FIRST,
    ...question,
  };
  return AuthApi.getCarService().getAvailableCarByOrgCode(
    search,
    driverId || undefined,
    isHeader,
    /* availableCarAscriptionType */ 'none',
    carAge || 0,
    carTypeName || undefined,
    /* isDai */ !!shipperId,
    shipperId || undefined,
    skip,
    take,
  );
}
