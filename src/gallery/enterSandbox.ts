/*
 * Sends one login request, stores the token it answers with and then resets the image address. If
 * the login fails, the promise is rejected and the earlier token stays.
 */
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { AuthApi } from '../api/AuthApi';
import { resetImageURL } from '../api/ServiceConfig';
import { TerminalType } from '../enums/AuthEnums';
import { QMTScope } from '../enums/SharedEnums';
import { Encrypt } from '../model/Encrypt';

/** Logs in as the sandbox's shipper, for samples that send requests. */
export async function enterSandbox() {
  // The password is encrypted before it goes into the request.
  const { tokenValue } = await AuthApi.getLoginService().postLogin({
    terminalName: 'gallery',
    mobileNo: '13800000001',
    password: Encrypt('Test1234'),
    scope: QMTScope.EnterpriseLogon,
    terminal: TerminalType.App,
    isDriver: '2',
  });
  ApiTokenService.setToken(tokenValue);
  resetImageURL();
}
