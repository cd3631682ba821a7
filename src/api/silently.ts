let isSilent = false;

export const isAskedSilently = () => isSilent;

/** For requests that the app sends by itself: a failure shows no toast, as the user does not wait for them. */
export function silently<Answer>(ask: () => Answer) {
  isSilent = true;
  try {
    return ask();
  } finally {
    isSilent = false;
  }
}
