/** The platform understood and says no; the user reads the sentence. */
export class Refusal extends Error {}

/** The record has gone on, or is not there yet; another one may be. */
export class OutOfTurn extends Refusal {}

export const outOfTurn = (why = '状态已变更，请刷新后重试') => new OutOfTurn(why);
export const notAllowed = () => new Refusal('您没有该操作的权限');
export const notFound = () => new Refusal('数据不存在');

/** The record that was asked for; whoever may not know of it hears the same. */
export function found<Row>(row: Row | undefined) {
  if (row === undefined) throw notFound();
  return row;
}
