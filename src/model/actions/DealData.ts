/**
 * What an action of a store gives to the button that was pressed: how to start the request, and what to do
 * with its answer. An action that refuses its inputs gives nothing.
 */
export interface DealData<T = unknown> {
  /** Sends at once: what has to be read or asked comes before the action. */
  requestPromise: () => Promise<T> | null;
  /** What must be noted and said, wherever the user is by then. */
  dealResponse(result: T): void | Promise<void>;
  /**
   * Where the answer leads: closes the form, opens what comes next. It runs in the scene in which was pressed, at once or
   * when the user is back there, and never once that is gone.
   */
  leadOn?(result: T): void;
  /**
   * Whether the change goes on after the answer, such as a payment on the bank's page. Until `ActionLocks.settle` tells its
   * end, it counts as unanswered.
   */
  goesOn?(result: T): boolean;
  /**
   * For a change that is the same whoever has made it, such as a new password or a bound card: after a lost answer, the
   * next press first asks the server here whether all stands there as it would be sent now. If so, that is handled as the
   * answer, and nothing is sent. A record that a colleague may have made just as well proves nothing: see `Once`.
   */
  lookUp?: () => Promise<T | null | undefined>;
}

/** For a change that must not be made twice: after a lost answer, the user is asked before it is sent again. */
export interface Once {
  /** What is sent, in a few words, such as `提现5000元`. */
  name: string;
  /** The newest record of the kind that the platform has, in words: the user knows whether it is his. */
  newest?: () => Promise<string | undefined>;
}
