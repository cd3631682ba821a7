import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import type { Items } from '../../api/ServiceProxyBase';

export interface FormParams<Detail> {
  /** The record to show or correct. Undefined for a new member. */
  data?: Detail;
  /** The form is read-only. */
  isDetails?: boolean;
  /** Called after a change of the fleet. */
  refreshCallback?: (now?: 'gone') => void;
}

/** The differences between cars and drivers. Both are members of the fleet. */
export interface FleetKind<Row extends { id: string }, Detail> {
  name: '车辆' | '司机';
  /** The id for the request that removes the member. */
  idOf: (row: Row) => string;
  getList: (query: Pick<ListQuery, 'search' | 'skip' | 'take'>) => Promise<Items<Row>>;
  getDetail: (row: { id: string }) => Promise<Detail>;
  remove: (ids: string[]) => Promise<unknown>;
  /** The toasts: while saving, after saving, and after removing. */
  texts: { saving: string; saved?: string; removed: string };
  openForm: (params: FormParams<Detail>) => void;
  openAdding: (updateList: () => void) => void;
}

/** Cars or drivers that the platform knows, but that are not in this fleet. */
export interface Outsiders<Row> {
  name: '车辆' | '司机';
  getOutside: (query: ListQuery) => Promise<Items<Row>>;
  add: (row: Row) => Promise<unknown>;
}
