/** The platform refuses a request. The user sees the message. */
export class Refusal extends Error {}

/** The record's state does not allow this step. */
export class OutOfTurn extends Refusal {}

export const outOfTurn = (why = '状态已变更，请刷新后重试') => new OutOfTurn(why);
export const notAllowed = () => new Refusal('您没有该操作的权限');
export const notFound = () => new Refusal('数据不存在');

/**
 * Throws if there is no record, or if the caller may not see it. Both have the same message, so as to reveal nothing.
 */
export function found<Row>(row: Row | undefined) {
  if (row === undefined) throw notFound();
  return row;
}
