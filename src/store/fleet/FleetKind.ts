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
export interface FleetKind<Row extends { id: string }, Detail> {
  name: '车辆' | '司机';
  /** The id by which a member is removed. */
  idOf: (row: Row) => string;
  getList: (query: Pick<ListQuery, 'search' | 'skip' | 'take'>) => Promise<Items<Row>>;
  getDetail: (row: { id: string }) => Promise<Detail>;
  /** The member with this plate or phone number. */
  find: (plateOrPhone: string) => Promise<Detail | undefined>;
  remove: (ids: string[]) => Promise<unknown>;
  /** The toasts of the form: while it is being saved, once it is, and once the member is removed. */
  texts: { saving: string; saved?: string; removed: string };
  openForm: (params: FormParams<Detail>) => void;
  openAdding: (updateList: () => void) => void;
}

/** Looks a member up in its fleet by what the list shows of it. */
export async function findMember<Row extends { id: string }, Detail>(
  { getList, getDetail }: FleetKind<Row, Detail>,
  field: keyof Row,
  text: string,
) {
  const { items } = await getList({ search: text, skip: 0, take: 20 });
  const row = items.find(each => each[field] === text);
  return row && getDetail(row);
}

/** Those whom the platform knows and the fleet has not. */
export interface Outsiders<Row> {
  name: '车辆' | '司机';
  getOutside: (query: ListQuery) => Promise<Items<Row>>;
  add: (row: Row) => Promise<unknown>;
}
