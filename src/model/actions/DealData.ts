/**
 * The result of a store's action: the request to send, and the steps after its answer. If the action refuses the
 * input, it answers nothing, and nothing is sent.
 */
export interface DealData<T = unknown> {
  /**
   * Must send at once. Anything to read or ask first belongs before the action, see `isCanRequest` of `SubmitButton`.
   */
  requestPromise: () => Promise<T> | null;
  /** Updates the stores and shows the result. Runs even if the user has opened another screen. See `goesOn`. */
  dealResponse(result: T, isGoingOn?: boolean): void | Promise<void>;
  /**
   * Closes the form or opens the next page. If the user has opened another screen, it runs when he comes back. If the
   * form's scene is closed, it never runs.
   */
  leadOn?(result: T): void;
  /**
   * True if the change continues after the answer, such as a payment on the bank's page. Then its result counts as
   * unknown until `ActionLocks.settle` is called. If the user has left or changed the form, it does not go on.
   */
  goesOn?(result: T): boolean;
  /**
   * After a lost answer, the next press calls this first. It asks the server whether the change was made. If so, its
   * result is used as the answer, and nothing is sent again. Only for changes whose result is the same for all users,
   * such as a new password or a bound card. If a colleague may have made an equal record, use `Once`.
   */
  lookUp?: () => Promise<T | null | undefined>;
}

/** A change that must not be made twice. After a lost answer, `Doubt` asks the user before the next one. */
export interface Once {
  /** A short name with the values, such as `提现5000元`. */
  name: string;
  /** The newest such record on the platform, as a text. The user can tell whether it is his. */
  newest?: () => Promise<string | undefined>;
}
