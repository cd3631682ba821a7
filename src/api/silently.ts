let isSilent = false;

export const isAskedSilently = () => isSilent;

/** For a read that the app makes by itself: the user does not wait for it, and hears nothing of its failure. */
export function silently<Answer>(ask: () => Answer) {
  isSilent = true;
  try {
    return ask();
  } finally {
    isSilent = false;
  }
}
