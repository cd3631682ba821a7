let allow: () => void;

/** Push, WeChat and crash reports collect data about the user. So they are loaded only after his `consent`. */
export const ThirdParties = {
  consent: new Promise<void>(resolve => {
    allow = resolve;
  }),
  start: () => allow(),
};
