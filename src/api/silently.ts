let isSilent = false;

export const isAskedSilently = () => isSilent;

/** For requests that the app sends by itself: a failure shows no toast, as the user does not wait for them. */
export function silently<Answer>(ask: () => Answer) {
  const before = isSilent;
  isSilent = true;
  try {
    return ask();
  } finally {
    isSilent = before;
  }
}

/**
 * `silently` ends at the first `await`. To send a later request in the same way, call this before the `await`, and wrap the
 * request in the answered function.
 */
export const asSilently = () => (isSilent ? silently : <Answer>(ask: () => Answer) => ask());
