import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import type { SearchType, SortWay } from '../../enums/SharedEnums';
import { nonNull, optional, type Page, page } from '../ServiceProxyBase';

/** The last parameters of every list with a search: sort order, searched field and texts, page. */
export type Search = [
  sortBy?: string | null,
  sortWay?: SortWay,
  fieldName?: string | null,
  searchType?: SearchType,
  queryVal1?: string | null,
  queryVal2?: string | null,
  ...Page,
];

/** The parameters for the text in a list's search field. The server chooses the sort order. */
export const searchOf = ({ search, skip, take }: ListQuery): Search => [
  '',
  'none',
  '',
  'none',
  search || undefined,
  '',
  skip,
  take,
];

export const search = [
  optional('Condition.SortBy'),
  nonNull('Condition.SortWay'),
  optional('Condition.FieldName'),
  nonNull('Condition.SearchType'),
  optional('Condition.QueryVal1'),
  optional('Condition.QueryVal2'),
  ...page,
] as const;
