import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { AuthApi } from '../api/AuthApi';
import { resetImageURL } from '../api/ServiceConfig';
import { Encrypt } from '../model/Encrypt';
import { TerminalType } from '../model/enums/AuthEnums';
import { QMTScope } from '../model/enums/SharedEnums';

/** Samples that talk to the server do so as the sandbox's shipper. */
export async function enterSandbox() {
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
