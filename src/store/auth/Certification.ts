import type { EnterpriseAuthTypeEnum } from '../../enums/AuthEnums';
import type { FormPictures } from '../../model/pictures/FormPictures';
import type { CertificationValues } from './CertificationValues';

/** The kinds of certification: shipper, carrier, both, or a person. */
export type CertificationKind = Exclude<EnterpriseAuthTypeEnum, 'none'>;

/** The data of the form, for its rows and its request. */
export interface Certification {
  kind: CertificationKind;
  isCarrier: boolean;
  values: CertificationValues;
  pictures: FormPictures<CertificationValues>;
  /** The id of the enterprise, if it corrects an earlier certification. Otherwise empty. */
  enterpriseId: string;
  /** The operator of the platform that the enterprise belongs to. */
  operator: Pick<CertificationValues, 'parentName' | 'parentOrgcode' | 'parentId'>;
  setOperator: (position: number) => void;
  /** The code of the user's promoter. */
  recommendCode: string;
}
