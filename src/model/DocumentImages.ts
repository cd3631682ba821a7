import { pictureTable } from 'qmt-app-basic-module/src/pictureTable';

/** Sample pictures of documents. An upload slot shows one until the user chooses a picture. */
export const DocumentImages = pictureTable({
  idcard_front: require('../assets/mine/idcard_front.png'),
  idcard_back: require('../assets/mine/idcard_back.png'),
  legal_entrty_cer: require('../assets/mine/legal_entrty_cer.png'),
  road_permit_enterprise: require('../assets/mine/road_permit_enterprise.png'),
  drive_license: require('../assets/mine/drive_license.png'),
  driveLicenseBack: require('../assets/mine/driveLicenseBack.png'),
  driveLicense_deputy_back: require('../assets/mine/driveLicenseDeputyBack.png'),
  road_permit_car: require('../assets/mine/road_permit_car.png'),
  road_transport_main: require('../assets/mine/road_transport_main.png'),
  agent_card: require('../assets/mine/agent_card.png'),
  verification_technology_card: require('../assets/mine/verification_technology_card.png'),
  ic_card_transport: require('../assets/mine/ic_card_transport.png'),
  ic_card_transport_back: require('../assets/mine/ic_card_transport_back.png'),
  ic_certificate: require('../assets/mine/ic_certificate.png'),
  ic_driver_card: require('../assets/mine/ic_driver_card.png'),
  ic_driver_card_back: require('../assets/mine/ic_driver_card_back.png'),
  ben_crad_basic_information: require('../assets/mine/ben_crad_basic_information.png'),
  ben_crad_register_record: require('../assets/mine/ben_crad_basic_information.png'),
  ben_crad_continuing_education: require('../assets/mine/ben_crad_basic_information.png'),
  ben_crad_reputation_record: require('../assets/mine/ben_crad_basic_information.png'),
  ben_crad_violation_scoring: require('../assets/mine/ben_crad_basic_information.png'),
  ic_crad_occupational_requirements: require('../assets/mine/ic_crad_occupational_requirements.png'),
  ic_crad_occupational_requirements_back: require('../assets/mine/ic_card_transport_back.png'),
});
