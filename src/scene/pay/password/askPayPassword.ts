import { Router } from '../../../platform/Router';

/** Asks for the pay password of a wallet; answers whether it was given before the user went back. */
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
    // Its page may be left before it has loaded.
    here.lead(() => resolve(false));
  });
