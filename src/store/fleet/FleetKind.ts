import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import type { Items } from '../../api/ServiceProxyBase';

export interface FormParams<Detail> {
  /** What is to be shown or corrected; nothing for a new member. */
  data?: Detail;
  /** The form cannot be edited. */
  isDetails?: boolean;
  /** Called when the fleet has changed. */
  refreshCallback?: () => void;
}

/** What cars and drivers have in common as members of a fleet. */
export interface FleetKind<Row, Detail> {
  name: '车辆' | '司机';
  /** The id by which a member is removed. */
  idOf: (row: Row) => string;
  getList: (query: ListQuery) => Promise<Items<Row>>;
  getDetail: (row: Row) => Promise<Detail>;
  remove: (ids: string[]) => Promise<unknown>;
  /** The toasts of the form: while it is being saved, once it is, and once the member is removed. */
  texts: { saving: string; saved?: string; removed: string };
  form: 'CreateEnterpriseCar' | 'CreateEnterpriseDriver';
  openForm: (params: FormParams<Detail>) => void;
  openAdding: (updateList: () => void) => void;
}

/** Those whom the platform knows and the fleet has not. */
export interface Outsiders<Row> {
  name: '车辆' | '司机';
  getOutside: (query: ListQuery) => Promise<Items<Row>>;
  add: (row: Row) => Promise<unknown>;
}
