/*
 * Fetches the kinds of container as a plain, unpaged array; a null or missing `containerType`
 * sends no filter.
 */
import { optional, ServiceProxyBase } from '../ServiceProxyBase';

export interface ContainerKind {
  id: string;
  /** The name that is shown. */
  containerType: string;
}

export class ContainerServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/ContainerService';

  getDropDownBoxList = this.get<[containerType?: string | null], ContainerKind[]>(
    'GetDropDownBoxList',
    optional('containerType'),
  );
}
