import type { PictureSlot } from '../../components/pictures/DocumentSlot';
import { OcrTyle } from '../../enums/AppEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { DocumentImages } from '../../model/DocumentImages';
import type { AuthFieldName } from '../../model/settings/AuthFieldSettingStore';
import type { DriverValues } from './DriverValues';
import type { MemberPaper } from './MemberForm';

type Slot = PictureSlot<DriverValues>;

const paper = (
  name: Slot['name'],
  rule: AuthFieldName,
  bottomTitle: string,
  placeHolderImage: Slot['placeHolderImage'],
  { ocrType, only }: { ocrType?: OcrTyle; only?: 'card' | 'paper' } = {},
): MemberPaper<DriverValues> => ({
  rule,
  only,
  missing: `请上传${bottomTitle}${ocrType ? '照片' : ''}`,
  slot: { name, bottomTitle, placeHolderImage, ocrType, scope: QMTScope.DriverManage },
});

const images = DocumentImages;
const ofPaper = { only: 'paper' } as const;
const ofCard = { only: 'card' } as const;

/** The pictures for the certification of a driver. The platform's rules decide which ones are required. */
export const driverPapers: MemberPaper<DriverValues>[] = [
  paper('idNoFaceURL', 'driverIDCardPhoto', '身份证正面', images.idcard_front, {
    ocrType: OcrTyle.IdcardFront,
  }),
  paper('reverseOfIDCard', 'driverIDCardPhotoBack', '身份证反面', images.idcard_back, {
    ocrType: OcrTyle.IdcardBack,
  }),
  paper('drivinglicenceURL', 'driverDriveLicensePhoto', '驾驶证', images.ic_driver_card, {
    ocrType: OcrTyle.DriverLicense,
  }),
  paper('drivingBacklicenceURL', 'driverDriveLicensePhotoBack', '驾驶证副页', images.ic_driver_card_back, {
    ocrType: OcrTyle.DriverLicenseBack,
  }),
  paper('workQualificationURL', 'driverCertificatePhoto', '从业资格证', images.ic_certificate, {
    ocrType: OcrTyle.Certificate,
  }),
  paper('idNoAndDriverURL', 'holdIdCardPhoto', '手持身份证照（上半身）', images.ic_driver_card_back),
  paper('driverPhotoURL', 'driverPhotoImg', '司机照片', images.driveLicense_deputy_back),
  paper('bankUrl', 'BankUrl', '银行卡正面', images.driveLicense_deputy_back),
  paper(
    'basicInformationUrl',
    'BasicInformationUrl',
    '本证基础信息页',
    images.ben_crad_basic_information,
    ofPaper,
  ),
  paper(
    'bzRegistrationUrl',
    'BzRegistrationUrl',
    '本证注册(登记)记录',
    images.ben_crad_register_record,
    ofPaper,
  ),
  paper(
    'continuingEducationUrl',
    'ContinuingEducationUrl',
    '本证继续教育记录页',
    images.ben_crad_continuing_education,
    ofPaper,
  ),
  paper(
    'sincerityUrl',
    'SincerityUrl',
    '本证诚信(信誉)考核记录页',
    images.ben_crad_reputation_record,
    ofPaper,
  ),
  paper('violationUrl', 'ViolationUrl', '本证违章和记分页', images.ben_crad_violation_scoring, ofPaper),
  paper(
    'icQualificationUrl',
    'ICQualificationUrl',
    'IC卡从业资格证(正面)',
    images.ic_crad_occupational_requirements,
    ofCard,
  ),
  paper(
    'icQualificationBackUrl',
    'ICQualificationBackUrl',
    'IC卡从业资格证(反面)',
    images.ic_crad_occupational_requirements_back,
    ofCard,
  ),
];
