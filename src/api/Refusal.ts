/** An invalid field of the request, as the server reports it with status 400. */
export interface ServerValidationError {
  MemberNames: string[];
  ErrorMessage: string;
}

/**
 * Why a request failed. The list holds the messages that the user has not seen yet: a message for a field names the
 * field in `MemberNames`, others leave it empty. So an empty list means that the user has seen everything.
 */
export interface Refusal extends Array<ServerValidationError> {
  /** The server's reason, for a page that stays empty. */
  said?: string;
  /** The server has answered a read and refused it, so a retry is useless. */
  isAnswer?: boolean;
  /** Without an answer, the change may or may not have been made. */
  isUnknown?: boolean;
  /** The answer to a change that took too long. It may still come. */
  late?: Promise<unknown>;
}

export const TROUBLE = '呀，出了一点小状况!';
/** The server's message for a record that does not exist. */
export const MISSING_RECORD = '数据不存在';
export const CHANGED_SINCE = '内容已有变动，请核对后再提交';
export const STILL_RUNNING = '上一次操作仍在处理中，请稍候';

export const NOT_KNOWN_YET = '网络缓慢，操作结果尚未确认，请稍候';
export const NOT_KNOWN = '没有收到操作结果，请核对后再试';

/** A failure that the user has already seen. */
export const alreadyShown = (): Refusal => [];

/** A failure whose text the user has not seen yet. */
export const notShown = (text: string): Refusal => [{ MemberNames: [], ErrorMessage: text }];

/** The record does not exist. */
export const missing = (): Refusal => Object.assign(notShown(MISSING_RECORD), { said: MISSING_RECORD });

/** The change may or may not have been made. */
export const noAnswer = (text: string): Refusal => Object.assign(notShown(text), { isUnknown: true });

/** The text about a failure that the user has not seen yet. Empty if a toast has shown it already. */
export function textToShow(reason: unknown, otherwise = TROUBLE) {
  if (!Array.isArray(reason)) return otherwise;
  return (reason as Refusal).map(({ ErrorMessage }) => ErrorMessage).join('\n');
}
