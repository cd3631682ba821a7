import { AuthApi } from '../../api/AuthApi';
import { BillReview } from '../../api/BillReview';
import { PayCenter } from '../../api/PayCenter';
import type {
  AddBankCardInput,
  ResetPayPasswordInput,
  SetPayPasswordInput,
} from '../../api/payCenter/WalletServiceProxy';
import { notShown, type Refusal, textToShow } from '../../api/Refusal';
import type { QMTScope } from '../../enums/SharedEnums';
import type { DealData } from '../../model/actions/DealData';
import { hex_md5 } from '../../model/hex_md5';
import { Events } from '../../platform/Events';
import { Router } from '../../platform/Router';
import type { SceneKey } from '../../platform/SceneTable';
import { Toast } from '../../platform/Toast';
import { ConsignmentPayStore } from './ConsignmentPayStore';

const wallet = PayCenter.getWalletService;

/** Shows "加载中..." during the request. If it fails, the error shows `failure` first, and then the reason. */
async function ask<Answer>(request: () => Promise<Answer>, failure: string) {
  const endLoading = Toast.loading('加载中...');
  try {
    return await request();
  } catch (reason) {
    const why = textToShow(reason) || Toast.current?.text;
    // Without an answer, the change may have been made. So `failure` is not shown.
    if (!why || (reason as Refusal).isUnknown) throw reason;
    throw notShown(`${failure}\n${why}`);
  } finally {
    endLoading();
  }
}

const isRight = (payPassword: string, belong?: string) => wallet().validPayPassword({ payPassword, belong });

/** Sends the new pay password. `leadOn` closes the password pages. */
function newPassword(
  deed: string,
  { newPayPassword, belong }: SetPayPasswordInput | ResetPayPasswordInput,
  request: () => Promise<boolean>,
  leadOn: () => void,
): DealData<boolean> {
  return {
    requestPromise: () => ask(request, `${deed}失败!`),
    // The platform refuses this check if the user has no pay password yet.
    lookUp: () =>
      isRight(newPayPassword, belong).then(
        isSet => isSet || undefined,
        (reason: Refusal) => {
          if (!reason.isAnswer) throw reason;
          return undefined;
        },
      ),
    dealResponse: isDone => Toast.info(`${deed}${isDone ? '成功' : '失败'}!`),
    leadOn: isDone => isDone && leadOn(),
  };
}

/** The forms do not send every field, and the server does not answer every field. */
const isAsSent = (sent?: string, now?: string) => !sent || !now || now === sent;

/** Requests about bank cards and the pay password. They send only the MD5 digest of a password. */
export const BankCardPwdHelper = {
  setPayPwd(old: string, password: string, belong: string | undefined, leadOn: () => void) {
    const input = { oldPayPassword: hex_md5(old), newPayPassword: hex_md5(password), belong };
    return newPassword('密码设置', input, () => wallet().setPayPassword(input), leadOn);
  },

  resetPayPassword: (input: ResetPayPasswordInput, leadOn: () => void) =>
    newPassword('重置密码', input, () => wallet().resetPayPassword(input), leadOn),

  /** Checks a pay password. If it is wrong, `onFail` shows the reason. An oil card has a password of its own. */
  async checkPayPwd(password: string, belong?: string, onFail: (text: string) => void = Toast.info) {
    const payPassword = hex_md5(password);
    const failure = '密码校验失败!';
    const { isSuccess, message } = await ask(async () => {
      if (ConsignmentPayStore.payType === '电子油卡支付')
        return BillReview.getOilCardService().validPayPassword(payPassword);
      return { isSuccess: await isRight(payPassword, belong), message: '' };
    }, failure);
    if (!isSuccess) onFail(message || failure);
    return isSuccess;
  },

  /** Checks an SMS code. If it is wrong, a toast says so. */
  async checkVerifyCode(scope: QMTScope, mobileNumber: string, code: string) {
    const failure = '验证码校验失败!';
    const service = AuthApi.getVerifyCodeService();
    const isValid = await ask(() => service.checkVerifyCode({ scope, mobileNumber, code }), failure);
    if (!isValid) Toast.info(failure);
    return isValid;
  },

  /** Afterwards `screen` is shown. With the first card, the user first sets a pay password. */
  addBankCard: (
    card: AddBankCardInput,
    screen: SceneKey = 'BankList',
    send = wallet().addBankCard,
  ): DealData<{ isSuccess: boolean; needSetPassword: boolean }> => ({
    requestPromise: () => ask(() => send(card), '银行卡添加失败!'),
    async lookUp() {
      const { items } = await wallet().getBankCardList(undefined, 0, 1000);
      const isBound = items.some(
        ({ cardNumber, bankName, pubCardType, openedBankNodeCode, auditStatus }) =>
          cardNumber === card.cardNumber &&
          bankName === card.bankName &&
          isAsSent(card.pubCardType, pubCardType) &&
          isAsSent(card.openedBankNodeCode, openedBankNodeCode) &&
          auditStatus !== 'auditFailed',
      );
      return isBound ? { isSuccess: true, needSetPassword: false } : undefined;
    },
    dealResponse({ isSuccess, needSetPassword }) {
      if (!isSuccess) return Toast.info('银行卡添加失败!');
      Events.emit('bankList');
      Toast.info(needSetPassword ? '银行卡绑定成功，请设置支付密码!' : '银行卡绑定成功!');
    },
    leadOn({ isSuccess, needSetPassword }) {
      if (!isSuccess) return;
      if (needSetPassword) Router.replace('CheckPayPwd', { pwdType: 2, screen });
      else Router.popTo(screen as 'BankList');
    },
  }),

  relieve: (id: string, onDone: () => void): DealData<boolean> => ({
    requestPromise: () => ask(() => wallet().deleteBankCard(id), '解除绑定失败!'),
    async lookUp() {
      const { items } = await wallet().getBankCardList(undefined, 0, 1000);
      return items.every(card => card.id !== id) || undefined;
    },
    dealResponse() {
      Events.emit('bankList');
      Toast.info('解除绑定成功!');
      onDone();
    },
  }),
};
