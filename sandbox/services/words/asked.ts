import type { OrderIdentityEnum } from '../../../src/enums/SharedEnums';
import { type Page, pageOf } from '../../Lists';
import type { Call } from '../../Service';
import type { Filter } from '../../world/lists';

/** The query parameters of a list. */
export type Query = Page & { [condition: string]: string | undefined };

export const filterOf = (input: Query): Filter => ({
  identity: input['Condition.OrderIdentity'] as OrderIdentityEnum | undefined,
  status: input['Condition.Status'],
  from: input['Condition.TimeStart'],
  to: input['Condition.TimeEnd'],
  text: input['Condition.QueryVal1'],
});

/** One page of a list. `word` converts each record to the answer for this user. */
export const itemsOf = <Row, Words>(
  call: Call<Page>,
  rows: Row[],
  word: (call: Call<unknown>, row: Row) => Words,
) => ({ items: pageOf(rows, call.input).map(row => word(call, row)) });
