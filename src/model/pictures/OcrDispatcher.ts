import { BillReview } from '../../api/BillReview';
import { getImageUrl, ImageFileType } from '../../api/Files';
import { OcrTyle } from '../../enums/AppEnums';

const ocr = BillReview.getOcrService;

async function readIdCard(address: string, side: 0 | 1) {
  const { ret, data } = await ocr().idCardOcrByUrl(address, side);
  return data && { ...data, ret };
}

/** The documents that the platform can read. Pictures of other documents are only stored. */
const readers = {
  [OcrTyle.BusinessLicense]: (address: string) => ocr().businessLicenseOcrByUrl(address),
  [OcrTyle.RoadLicenseEnterprise]: (address: string) => ocr().enterPriseRoadTransportLicenseOcrByUrl(address),
  [OcrTyle.IdcardFront]: (address: string) => readIdCard(address, 0),
  [OcrTyle.IdcardBack]: (address: string) => readIdCard(address, 1),
  [OcrTyle.DriverLicense]: (address: string) => ocr().driverOcrByUrl(address),
  [OcrTyle.DriverLicenseBack]: (address: string) => ocr().reverseOfDriverLicenseOcrByUrl(address),
  [OcrTyle.Certificate]: (address: string) => ocr().qualificationOcrByUrl(address),
  [OcrTyle.DrivingLicense]: (address: string) => ocr().drivinglicenseOcrByUrl(address),
  [OcrTyle.DrivingLicenseDeputy]: (address: string) => ocr().reverseOfDrivingLicenseOcrByUrl(address),
  [OcrTyle.RoadLicense]: (address: string) => ocr().roadTransportLicenseOcrByUrl(address),
  [OcrTyle.Bank]: (address: string) => ocr().bankCardOcrByUrl(address),
};

type Readers = typeof readers;

/** The answers for these documents have no `ret`, so any answer counts as a success. */
const silent: OcrTyle[] = [OcrTyle.Certificate, OcrTyle.Bank];

/** The fields of a document that was read. They depend on its kind. */
export type ReadDocument = {
  [Kind in keyof Readers]: [kind: Kind, fields: NonNullable<Awaited<ReturnType<Readers[Kind]>>>];
}[keyof Readers];

export const OcrDispatcher = {
  canRead: (kind: OcrTyle | undefined): kind is keyof Readers => !!kind && kind in readers,

  /** Answers undefined if the picture does not show such a document. */
  async ocr(kind: keyof Readers, fileId: string): Promise<ReadDocument | undefined> {
    const fields = await readers[kind](getImageUrl(ImageFileType.Normal, fileId));
    const isRead = fields && (fields.ret === 0 || silent.includes(kind));
    return isRead ? ([kind, fields] as ReadDocument) : undefined;
  },
};
