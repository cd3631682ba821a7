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

/** Answers `silently`, if it is in force. Call this before an `await`, as it ends there, and use the answer behind it. */
export const asSilently = () => (isSilent ? silently : <Answer>(ask: () => Answer) => ask());
