import { AuthApi } from '../../api/AuthApi';
import { BillReview } from '../../api/BillReview';
import { PayCenter } from '../../api/PayCenter';
import type { AddBankCardInput, ResetPayPasswordInput } from '../../api/payCenter/WalletServiceProxy';
import { type Refusal, unknown, untold, untoldText } from '../../api/Refusal';
import type { DealData } from '../../components/buttons/DealData';
import type { QMTScope } from '../../enums/SharedEnums';
import { hex_md5 } from '../../model/hex_md5';
import { Events } from '../../platform/Events';
import { Router } from '../../platform/Router';
import type { SceneKey } from '../../platform/SceneTable';
import { Toast } from '../../platform/Toast';
import { ConsignmentPayStore } from './ConsignmentPayStore';

type Then = () => unknown;

const wallet = PayCenter.getWalletService;

/** Shows that something is asked; of a failure it says first what has failed, and then why. */
async function ask<Answer>(request: () => Promise<Answer>, failure: string) {
  const endLoading = Toast.loading('加载中...');
  try {
    const answer = await request();
    endLoading();
    return answer;
  } catch (reason) {
    const why = untoldText(reason) || Toast.current?.text;
    if (!why) throw reason;
    const { isUnknown, late } = reason as Refusal;
    throw isUnknown ? Object.assign(unknown(why), { late }) : untold(`${failure}\n${why}`);
  }
}

/** Sends a new password; the flow that it belongs to ends when it is taken. */
const change = (request: () => Promise<boolean>, deed: string, onOk: Then): DealData<boolean> => ({
  requestPromise: () => ask(request, `${deed}失败!`),
  dealResponse(isDone) {
    if (isDone) onOk();
    Toast.info(`${deed}${isDone ? '成功' : '失败'}!`);
  },
});

/** The requests about bank cards and the pay password that several screens share. Only digests of passwords are sent. */
export const BankCardPwdHelper = {
  setPayPwd: (old: string, password: string, belong: string | undefined, onOk: Then) =>
    change(
      () =>
        wallet().setPayPassword({ oldPayPassword: hex_md5(old), newPayPassword: hex_md5(password), belong }),
      '密码设置',
      onOk,
    ),

  resetPayPassword: (input: ResetPayPasswordInput, onOk: Then) =>
    change(() => wallet().resetPayPassword(input), '重置密码', onOk),

  /** While an oil card pays, its own password counts. Without `onFail` a wrong one is told here. */
  checkPayPwd(
    password: string,
    belong: string | undefined,
    onOk: Then,
    onFail: (text: string) => void = Toast.info,
  ): DealData<boolean | { isSuccess: boolean; message: string }> {
    const payPassword = hex_md5(password);
    const isOfOilCard = ConsignmentPayStore.payType === '电子油卡支付';
    const failure = '密码校验失败!';
    return {
      requestPromise: () =>
        ask<boolean | { isSuccess: boolean; message: string }>(
          () =>
            isOfOilCard
              ? BillReview.getOilCardService().validPayPassword(payPassword)
              : wallet().validPayPassword({ payPassword, belong }),
          failure,
        ),
      async dealResponse(answer) {
        const { isSuccess, message } =
          typeof answer === 'object' ? answer : { isSuccess: answer, message: '' };
        if (isSuccess) await onOk();
        else onFail(message || failure);
      },
    };
  },

  checkVerifyCode(scope: QMTScope, mobileNumber: string, code: string, onOk: Then): DealData<boolean> {
    const failure = '验证码校验失败!';
    return {
      requestPromise: () =>
        ask(() => AuthApi.getVerifyCodeService().checkVerifyCode({ scope, mobileNumber, code }), failure),
      async dealResponse(isRight) {
        if (isRight) await onOk();
        else Toast.info(failure);
      },
    };
  },

  /** Leads back to `screen`, once a first card has been followed by a first password. */
  addBankCard: (
    card: AddBankCardInput,
    screen: SceneKey = 'BankList',
    send = wallet().addBankCard,
  ): DealData<{ isSuccess: boolean; needSetPassword: boolean }> => ({
    requestPromise: () => ask(() => send(card), '银行卡添加失败!'),
    dealResponse({ isSuccess, needSetPassword }) {
      if (!isSuccess) return Toast.info('银行卡添加失败!');
      Events.emit('bankList');
      if (needSetPassword) return Router.replace('CheckPayPwd', { pwdType: 2, screen });
      Toast.info('银行卡绑定成功!');
      Router.popTo(screen as 'BankList');
    },
  }),

  /** Unbinds a card. A late success still reaches the list of cards. */
  async relieve(id: string) {
    const done = () => Events.emit('bankList');
    await ask(() => wallet().deleteBankCard(id), '解除绑定失败!').catch((reason: Refusal) => {
      reason.late?.then(done, () => {});
      throw reason;
    });
    done();
    Toast.info('解除绑定成功!');
  },
};
