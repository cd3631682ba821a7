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

/** One page of a list. `describe` converts each record to the answer for this user. */
export const itemsOf = <Row, Answer>(
  call: Call<Page>,
  rows: Row[],
  describe: (call: Call<unknown>, row: Row) => Answer,
) => ({ items: pageOf(rows, call.input).map(row => describe(call, row)) });
