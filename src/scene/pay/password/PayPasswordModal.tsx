import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { Component, type ComponentProps, createRef, useEffect } from 'react';
import { ConfirmModal, PopupModal } from '../../../components/dialogs/ModalSet';
import { hex_md5 } from '../../../model/hex_md5';
import { Router } from '../../../platform/Router';
import { Screen } from '../../../platform/Screen';
import { BankCardPwdHelper } from '../../../store/pay/BankCardPwdHelper';
import { PayPassword } from './PayPassword';

interface Props {
  /** The text that names the payment. */
  pwdTips: string;
  belong?: string;
}

/** The sheet that asks for the pay password, on top of the payment page. */
export class PayPasswordModal extends Component<Props> {
  private sheet = createRef<PopupModal>();
  private refusal = createRef<ConfirmModal>();

  /** Answers the digest of the right password. Undefined if the user closes the sheet. */
  showPwdModal = () =>
    new Promise<string | undefined>(resolve =>
      this.sheet.current?.showModal({
        title: '请输入密码',
        height: px2dp(440) + Screen.safetyHeight,
        content: (
          <PasswordSheet
            title={this.props.pwdTips}
            showTips
            callBack={this.closePwdModal}
            check={password => BankCardPwdHelper.checkPayPwd(password, this.props.belong, this.refuse)}
            action={password => {
              resolve(hex_md5(password));
              this.closePwdModal();
            }}
            onClosed={resolve}
          />
        ),
      }),
    );

  private closePwdModal = () => this.sheet.current?.hideModal();

  private refuse = () => {
    this.closePwdModal();
    this.refusal.current?.showModal({
      hideTitle: true,
      content: '支付密码错误, 请重新输入',
      cancelText: '重试',
      submitText: '忘记密码',
      onSubmit: () => Router.push('CheckPhone'),
    });
  };

  render() {
    return (
      <>
        <PopupModal ref={this.sheet} />
        <ConfirmModal ref={this.refusal} />
      </>
    );
  }
}

interface SheetProps extends ComponentProps<typeof PayPassword> {
  onClosed: (nothing: undefined) => void;
}

function PasswordSheet({ onClosed, ...sheet }: SheetProps) {
  useEffect(() => () => onClosed(undefined), [onClosed]);
  return <PayPassword {...sheet} />;
}
