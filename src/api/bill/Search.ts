import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import type { SearchType, SortWay } from '../../enums/SharedEnums';
import { nonNull, optional, type Page, page } from '../ServiceProxyBase';

/** The end of the lists that people search: the order of the rows, the field and the texts to look for, the page. */
export type Search = [
  sortBy?: string | null,
  sortWay?: SortWay,
  fieldName?: string | null,
  searchType?: SearchType,
  queryVal1?: string | null,
  queryVal2?: string | null,
  ...Page,
];

/** What a list's own search field asks for, its rows in the server's order. */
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
