import type { EnterpriseAuthTypeEnum } from '../../enums/AuthEnums';
import type { FormPictures } from '../../model/pictures/FormPictures';
import type { CertificationValues } from './CertificationValues';

/** What an enterprise or a person can be certified as. */
export type CertificationKind = Exclude<EnterpriseAuthTypeEnum, 'none'>;

/** A certification that is asked for, as far as its rows and its request know it. */
export interface Certification {
  kind: CertificationKind;
  isCarrier: boolean;
  values: CertificationValues;
  pictures: FormPictures<CertificationValues>;
  /** The enterprise, when it mends what it has asked for before; else empty. */
  enterpriseId: string;
  /** The operating organisation. */
  operator: Pick<CertificationValues, 'parentName' | 'parentOrgcode' | 'parentId'>;
  setOperator: (position: number) => void;
  /** The promoter who brought the user. */
  recommendCode: string;
}
