import { AuthApi } from '../../api/AuthApi';

interface Question {
  search?: string;
  /** Of cars or else of trailers. */
  isHeader: boolean;
  /** The enterprise for which a truck is sent, if it is not the user's own. */
  shipperId?: string;
  skip?: number;
  take?: number;
}

interface DriverQuestion extends Question {
  /** Those who belong to it come first. */
  plateNumber?: string;
  /** In years, as the order asks for it. */
  driveAge?: number;
}

interface CarQuestion extends Question {
  /** What belongs to him comes first. */
  driverId?: string;
  carAge?: number;
  carTypeName?: string;
}

const FIRST = { search: '', skip: 0, take: 20 };

/** The drivers who can be sent. */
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

/** The cars or trailers that can be sent. */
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
