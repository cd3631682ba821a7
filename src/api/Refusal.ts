/** A fault that the server found in a field of the request; they come with status 400. */
export interface ServerValidationError {
  MemberNames: string[];
  ErrorMessage: string;
}

/**
 * Why a request was refused, as far as the user has not been told yet: the faults of its fields, and what concerns
 * none of them.
 */
export interface Refusal extends Array<ServerValidationError> {
  /** The reason that the server gave; a page that stays empty shows it. */
  said?: string;
  /** The platform itself has refused: it would do so again. */
  isAnswer?: boolean;
  /** No answer tells whether the change was made. */
  isUnknown?: boolean;
  /** The answer to a change that ran out of time: it may still come. */
  late?: Promise<unknown>;
}

export const TROUBLE = '呀，出了一点小状况!';
/** The server's word for a record that it does not have. */
export const MISSING_RECORD = '数据不存在';
export const STILL_RUNNING = '上一次操作仍在处理中，请稍候';

export const NOT_KNOWN_YET = '网络缓慢，操作结果尚未确认，请稍候';
export const NOT_KNOWN = '没有收到操作结果，请核对后再试';

/** The failure of a press of which the user has been told already. */
export const alreadyTold = (): Refusal => [];

/** A sentence that the user has not read, or not for this request. */
export const untold = (text: string): Refusal => [{ MemberNames: [], ErrorMessage: text }];

/** The same for a record that is not there. */
export const missing = (): Refusal => Object.assign(untold(MISSING_RECORD), { said: MISSING_RECORD });

/** The same for a change of which nobody knows whether it was made. */
export const unknown = (text: string): Refusal => Object.assign(untold(text), { isUnknown: true });

/** What the user is still to be told of a failure of any kind; an empty text when the request core has said it. */
export function untoldText(reason: unknown, otherwise = TROUBLE) {
  if (!Array.isArray(reason)) return otherwise;
  return (reason as Refusal).map(({ ErrorMessage }) => ErrorMessage).join('\n');
}
