import type { AskedPicture } from '../../components/pictures/DocumentSlot';
import { TestIds } from '../../components/TestIds';
import { CameraMantleType, OcrTyle } from '../../enums/AppEnums';
import { DocumentImages } from '../../model/DocumentImages';
import type { AuthFieldName } from '../../model/settings/AuthFieldSettingStore';
import type { CertificationKind } from './Certification';
import type { CertificationValues } from './CertificationValues';

type Paper = AskedPicture<CertificationValues>;

const idCard = (
  rules: [front: AuthFieldName, back: AuthFieldName],
  owner: string,
  [front, back]: [front: string, back: string],
): Paper[] => [
  {
    rule: rules[0],
    missing: `请上传${owner}身份证正面照`,
    slot: {
      name: 'idCardPositive',
      ocrType: OcrTyle.IdcardFront,
      bottomTitle: front,
      placeHolderImage: DocumentImages.idcard_front,
      cameraMantleType: CameraMantleType.IDCardFront,
    },
  },
  {
    rule: rules[1],
    missing: `请上传${owner}身份证反面照`,
    slot: {
      name: 'idCardSide',
      ocrType: OcrTyle.IdcardBack,
      bottomTitle: back,
      placeHolderImage: DocumentImages.idcard_back,
      cameraMantleType: CameraMantleType.IDCardBack,
    },
  },
];

const licence = (bottomTitle: string, missing: string): Paper => ({
  rule: 'businessLicense',
  missing,
  slot: {
    name: 'businesslicenseURL',
    ocrType: OcrTyle.BusinessLicense,
    bottomTitle,
    placeHolderImage: DocumentImages.legal_entrty_cer,
  },
});

const permit: Paper = {
  rule: 'roadCertificatePhotoForEnterprise',
  missing: '请上传道路运输证图片',
  slot: {
    name: 'transportationlicenseURL',
    ocrType: OcrTyle.RoadLicenseEnterprise,
    bottomTitle: '道路运输许可证',
    placeHolderImage: DocumentImages.road_permit_enterprise,
    cameraMantleType: CameraMantleType.Transport,
  },
};

const ofLegalPerson: [AuthFieldName, AuthFieldName] = [
  'legalPersonIDCardFrontPhoto',
  'legalPersonIDCardBackPhoto',
];
const { businessLicenseImage, idCardFrontImage, idCardBackImage } = TestIds.TestOwnerSendAuth;
const shipperTestIds = [businessLicenseImage, idCardFrontImage, idCardBackImage];

const carrier = [
  licence('营业执照(三合一)', '请上传营业执照图片'),
  permit,
  ...idCard(ofLegalPerson, '法人', ['法人身份证正面照', '法人身份证反面照']),
];

/** The pictures for each kind of certification. The platform's rules decide which ones are required. */
export const certificationPapers: Record<CertificationKind, Paper[]> = {
  shipper: [
    licence('营业执照', '请上传营业执照'),
    ...idCard(ofLegalPerson, '法人', ['法人身份证正面', '法人身份证反面']),
  ].map((paper, at) => ({ ...paper, slot: { ...paper.slot, testID: shipperTestIds[at] } })),
  carrier,
  shipperAndCarrier: carrier,
  shipperInNaturalPerson: idCard(['naturalPersonIdCardPhotoA', 'naturalPersonIdCardPhotoB'], '', [
    '身份证正面',
    '身份证反面',
  ]),
};
