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

export const search = [
  optional('Condition.SortBy'),
  nonNull('Condition.SortWay'),
  optional('Condition.FieldName'),
  nonNull('Condition.SearchType'),
  optional('Condition.QueryVal1'),
  optional('Condition.QueryVal2'),
  ...page,
] as const;
