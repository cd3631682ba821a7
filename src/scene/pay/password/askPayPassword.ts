import { Router } from '../../../platform/Router';

/** Opens the page for the pay password. Answers false if the user goes back without it. */
export const askPayPassword = (belong?: string) =>
  new Promise<boolean>(resolve => {
    const here = Router.here();
    Router.push('CheckPayPwd', {
      pwdType: 4,
      belong,
      checkPwdSuccess() {
        resolve(true);
        Router.close('CheckPayPwd');
      },
      callBack: () => resolve(false),
    });
    // The user may go back before that page has loaded. Then its `callBack` never runs.
    here.lead(() => resolve(false));
  });
