import { View } from 'react-native';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { Styles } from '../../../components/Styles';
import { hex_md5 } from '../../../model/hex_md5';
import { Router } from '../../../platform/Router';
import type { SceneKey } from '../../../platform/SceneTable';
import { Screen } from '../../../platform/Screen';
import { Toast } from '../../../platform/Toast';
import { BankCardPwdHelper } from '../../../store/pay/BankCardPwdHelper';
import { PayPassword } from './PayPassword';

/** The digits for the next page. They are in a function, so that they cannot be printed or stored by mistake. */
type Secret = () => string;

interface Props {
  /** 1: type the old password. 2: type a new one. 3: repeat the new one. 4: only check the password. */
  pwdType?: 1 | 2 | 3 | 4;
  /** The scene to show after a new password was set. */
  screen?: SceneKey;
  /** The wallet of the password, if the enterprise has several. */
  belong?: string;
  oldPwd?: Secret;
  pwd?: Secret;
  /** Set if the user has forgotten the old password. The SMS code has proved that the phone is his. */
  param?: { verifyCode: string; phoneNumber: string };
  /** Runs after the right password, and closes this scene. If it fails, the user can try again. */
  checkPwdSuccess?: (password: string) => unknown;
  /** Runs when the scene closes, also after the back key. */
  callBack?: () => void;
}

const texts = {
  1: ['安全校验', '输入旧密码'],
  2: ['设置支付密码', '设置6位支付密码'],
  3: ['确认支付密码', '请再次确认密码'],
  4: ['验证支付密码', '请验证支付密码'],
};

/** One page that asks for a pay password. Setting a new one opens this scene several times. */
export class CheckPayPwd extends BaseScreen<Props> {
  private isDone = false;

  clearData() {
    this.props.callBack?.();
  }

  private enter = (password: string) => {
    const { pwdType = 1, screen, belong, oldPwd, param } = this.props;
    const next = { screen, belong, param };
    switch (pwdType) {
      case 1:
        return Router.push('CheckPayPwd', { ...next, pwdType: 2, oldPwd: () => password });
      case 2:
        return Router.push('CheckPayPwd', { ...next, pwdType: 3, oldPwd, pwd: () => password });
      case 3:
        return this.setPassword(password);
      case 4:
        return this.succeed(password);
    }
  };

  private check = async (password: string) =>
    !this.isDone && BankCardPwdHelper.checkPayPwd(password, this.props.belong);

  private setPassword(password: string) {
    const { belong, oldPwd, pwd, param } = this.props;
    if (password !== pwd?.()) return Toast.fail('两次密码不一致');
    if (!param) return BankCardPwdHelper.setPayPwd(oldPwd?.() ?? password, password, belong, this.leave);
    const input = { ...param, newPayPassword: hex_md5(password), belong };
    return BankCardPwdHelper.resetPayPassword(input, this.leave);
  }

  private async succeed(password: string) {
    await this.props.checkPwdSuccess?.(password);
    // The scene closes with an animation, during which it can still be touched.
    this.isDone = true;
  }

  /** Closes all password pages, then opens the next page. */
  private leave = () => {
    const { screen, param } = this.props;
    while (Router.currentScene === 'CheckPayPwd' && Router.depth > 0) Router.pop();
    if (screen) Router.popTo(screen as 'BankList');
    else if (!param) Router.push('AddBankCardTab');
  };

  renderView() {
    const { pwdType = 1, belong = '' } = this.props;
    const [title, line] = texts[pwdType];
    return (
      <View style={styles.scene}>
        <NavigationBar title={title} />
        <PayPassword
          title={line}
          isPrompt
          subject={pwdType === 3 ? `payPassword/${belong}` : undefined}
          check={pwdType === 4 ? this.check : undefined}
          action={this.enter}
        />
      </View>
    );
  }
}

const styles = Styles.create({ scene: { flex: 1, paddingBottom: -Screen.safetyHeight } });
