let allow: () => void;

/** The makers of these clients collect data of their own: each of them waits for `consent` before it is loaded. */
export const ThirdParties = {
  consent: new Promise<void>(resolve => {
    allow = resolve;
  }),
  start: () => allow(),
};
