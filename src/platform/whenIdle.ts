const LONGEST_WAIT = 1000;

/** Resolves once what was asked to be drawn has been drawn. */
export const whenIdle = () =>
  new Promise<void>(resolve => {
    if (typeof requestIdleCallback === 'function')
      requestIdleCallback(() => resolve(), { timeout: LONGEST_WAIT });
    else setTimeout(resolve, 100);
  });
