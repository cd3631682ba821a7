import type { PictureSlot } from '../../components/pictures/DocumentSlot';
import { CameraMantleType, OcrTyle } from '../../enums/AppEnums';
import { QMTScope } from '../../enums/SharedEnums';
import { DocumentImages } from '../../model/DocumentImages';
import type { AuthFieldName } from '../../model/settings/AuthFieldSettingStore';
import type { CarValues } from './CarValues';
import type { MemberPaper } from './MemberForm';

type Slot = PictureSlot<CarValues>;

const paper = (
  name: Slot['name'],
  rule: AuthFieldName,
  [bottomTitle, missing]: [title: string, missing: string],
  placeHolderImage: Slot['placeHolderImage'],
  more?: Partial<Slot>,
): MemberPaper<CarValues> => ({
  rule,
  missing,
  slot: { name, bottomTitle, placeHolderImage, scope: QMTScope.CarManage, ...more },
});

const images = DocumentImages;

/** The pictures for the certification of a car. The platform's rules decide which ones are required. */
export const carPapers: MemberPaper<CarValues>[] = [
  paper(
    'drivinglicenseURL',
    'carDriveLicensePhoto',
    ['上传行驶证', '请上传行驶证照片'],
    images.drive_license,
    { ocrType: OcrTyle.DrivingLicense, cameraMantleType: CameraMantleType.ChapterJust },
  ),
  paper(
    'drivingBacklicenseUrl',
    'carDriveLicensePhotoDeputy',
    ['上传行驶证副页正面', '请上传行驶证副页正面照片'],
    images.driveLicenseBack,
    { ocrType: OcrTyle.DrivingLicenseDeputy, cameraMantleType: CameraMantleType.ChapterBack },
  ),
  paper(
    'drivingBacklicenseAttachUrl',
    'carDriveLicensePhotoDeputyBack',
    ['上传行驶证副页反面', '请上传行驶证副页反面照片'],
    images.driveLicense_deputy_back,
    { cameraMantleType: CameraMantleType.ChapterBack },
  ),
  paper(
    'roadTransportCertificateURL',
    'roadCertificatePhotoForCar',
    ['上传道路运输证', '请上传道路运输证照片'],
    images.road_permit_car,
    { ocrType: OcrTyle.RoadLicense, cameraMantleType: CameraMantleType.Transport },
  ),
  paper('carUrl', 'CarUrl', ['车辆照片', '请上传车辆照片'], images.driveLicense_deputy_back),
  paper(
    'registrationCertificate',
    'RegistrationCertificate',
    ['机动车登记证书', '请上传机动车登记证书'],
    images.driveLicense_deputy_back,
  ),
  {
    only: 'paper',
    ...paper(
      'carRoadTransportCertificateBackUrl',
      'CarRoadTransportCertificateBackUrl',
      ['车辆道路运输证（主证）', '请上传车辆道路运输证（主证）'],
      images.road_transport_main,
    ),
  },
  {
    only: 'paper',
    ...paper('agentCardUrl', 'AgentCardUrl', ['代理证(副证)', '请上传代理证(副证)'], images.agent_card),
  },
  {
    only: 'paper',
    ...paper(
      'verificationAndTechnologyUrl',
      'VerificationAndTechnologyUrl',
      ['车辆审验及技术等记录', '请上传车辆审验及技术等记录'],
      images.verification_technology_card,
    ),
  },
  {
    only: 'card',
    ...paper(
      'icRoadTransportCertificateUrl',
      'ICRoadTransportCertificateUrl',
      ['IC卡道路运输证（正面）', 'IC卡道路运输证（正面）'],
      images.ic_card_transport,
    ),
  },
  {
    only: 'card',
    ...paper(
      'icRoadTransportCertificateBackUrl',
      'ICRoadTransportCertificateBackUrl',
      ['IC卡道路运输证（反面）', '请上传IC卡道路运输证（反面）'],
      images.ic_card_transport_back,
    ),
  },
];
