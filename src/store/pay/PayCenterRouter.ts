import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import { PayCenter } from '../../api/PayCenter';
import type { BankCard } from '../../api/payCenter/WalletServiceProxy';
import type { WalletView } from '../../api/payCenter/WalletViewServiceProxy';
import { tellFailure } from '../../api/tellFailure';
import { EPayCenterViewNode, EViewType, EWalletChannel } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { askForCamera } from '../../platform/askForCamera';
import { Router } from '../../platform/Router';
import type { SceneKey } from '../../platform/SceneTable';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { mayContinue } from '../auth/mayContinue';
import { type JurisdictionNode, payChannels } from './PayChannels';

/** Passed from the screen that asks for a step to the scene that opens. */
interface Wish {
  /** The wallet, if the enterprise has several. */
  belong?: string;
  /** The scene to show after a card was bound. */
  screen?: SceneKey;
  /** Runs if the step needs a bank card and there is none. */
  dataCall?: () => void;
}

/** False if the user has started another step or has left the screen. */
type IsWanted = () => boolean;

/** The steps that have a scene in the app, by the node that the server answers. All other nodes open a wallet. */
const scenes: Partial<Record<EPayCenterViewNode, (wish: Wish, isWanted: IsWanted) => unknown>> = {
  充值: (wish, isWanted) => openWithCards('BalanceCharge', wish, isWanted),
  提现: (wish, isWanted) => openWithCards('BalanceCash', wish, isWanted),
  提现明细: (wish, isWanted) => openWithCards('BalanceCash', wish, isWanted),
  支付明细: () => Router.push('BalanceList'),
  银行卡管理: () => Router.push('BankList'),
  // The server answers this node to any step that needs a bank card, if there is none. `dataCall` then belongs to
  // that step.
  银行绑卡: ({ dataCall, screen }) => (dataCall ? dataCall() : Router.push('AddBankCardTab', { screen })),
  设置支付密码: ({ belong }) => Router.push('CheckPayPwd', { pwdType: 2, screen: 'MineWallet', belong }),
  验证支付密码: ({ screen }) =>
    Router.push('CheckPayPwd', {
      pwdType: 4,
      checkPwdSuccess: () => Router.replace('AddBankCardTab', { screen }),
    }),
  修改支付密码: ({ belong }) =>
    Router.push('CheckPayPwd', {
      pwdType: 4,
      belong,
      checkPwdSuccess: old =>
        Router.replace('CheckPayPwd', { pwdType: 2, screen: 'MineWallet', belong, oldPwd: () => old }),
    }),
  重置密码: ({ belong }) => Router.push('CheckPhone', { belong }),
};

const pageTitles: Partial<Record<EPayCenterViewNode, string>> = {
  修改支付密码: '修改密码',
  重置密码: '重置密码',
};

async function openWithCards(scene: 'BalanceCash' | 'BalanceCharge', { dataCall }: Wish, isWanted: IsWanted) {
  let bankData: BankCard[];
  try {
    bankData = (await PayCenter.getWalletService().getBankCardList(undefined, 0, 10)).items;
  } catch {
    return Toast.info('获取银行卡异常');
  }
  if (!isWanted()) return;
  if (bankData.length) Router.push(scene, { bankData });
  else if (dataCall) dataCall();
  else Toast.info('请完成绑卡');
}

const SECOND_LEVEL = 2;

/** The channel 宝付 can answer with the next node to ask for. This limit ends an endless chain. */
const MOST_HOPS = 5;

/** The server has no view for these nodes. */
const noViews: string[] = [
  EPayCenterViewNode.免短签约,
  EPayCenterViewNode.预绑银行卡,
  EPayCenterViewNode.解绑银行卡,
];

/** `trigger` of the step that sends the user to a computer to open the wallet. */
const OPEN_ON_COMPUTER = `${EWalletChannel.宝付}${EPayCenterViewNode.开通}`;

const noNode = { walletChannel: EWalletChannel.None as EWalletChannel, node: '开通', trigger: '' };

/**
 * Opens all wallet screens. The server names the channel and the view for each step: a web page of the channel, or a
 * scene of the app.
 */
class PayCenterRoutes {
  walletChannel?: EWalletChannel;
  /** A step that another screen must finish, such as opening the wallet on a computer. */
  nextNodeInfo = noNode;
  private readonly lookups = new LatestAnswer();
  private readonly jumps = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'lookups' | 'jumps'>(this, { lookups: false, jumps: false }, { autoBind: true });
    AccountSession.onEnd(this.forgetUser);
  }

  private get channel() {
    return this.walletChannel && payChannels[this.walletChannel];
  }

  setNextNodeInfo(walletChannel: EWalletChannel, node: string, trigger?: string) {
    this.nextNodeInfo = { walletChannel, node, trigger: trigger || this.nextNodeInfo.trigger };
  }

  /** An operator, who publishes for other companies, opens no wallet. */
  get mustOpenOnComputer() {
    return this.nextNodeInfo.trigger === OPEN_ON_COMPUTER && LoginStore.userInfo.isBusiness === false;
  }

  catView() {
    const view = PayCenter.getWalletViewService().getView(EPayCenterViewNode.支付通道);
    return this.lookups.take(view, answer => {
      this.walletChannel = answer?.walletChannel;
    });
  }

  get isChannelKnown() {
    return this.lookups.isAnswered;
  }

  private forgetUser() {
    this.walletChannel = undefined;
    this.nextNodeInfo = noNode;
    this.lookups.forget();
    this.jumps.forget();
  }

  jump2Wallet() {
    return this.jump(EPayCenterViewNode.支付中心管理);
  }
  jump2BalanceList() {
    return this.jump(EPayCenterViewNode.支付明细);
  }
  jump2BalanceCash(wish: Pick<Wish, 'dataCall'>) {
    return this.jump(EPayCenterViewNode.提现, wish);
  }
  jump2BalanceCharge(wish: Pick<Wish, 'dataCall'>) {
    return this.jump(EPayCenterViewNode.充值, wish);
  }
  jump2MyBank() {
    return this.jump(EPayCenterViewNode.银行卡管理);
  }
  jump2BindBank(screen?: SceneKey) {
    return this.jump(EPayCenterViewNode.银行绑卡, { screen });
  }
  jump2UpdatePwd(wish: Pick<Wish, 'belong'>) {
    return this.jump(EPayCenterViewNode.修改支付密码, wish);
  }
  jump2ResetPwd(wish: Pick<Wish, 'belong'>) {
    return this.jump(EPayCenterViewNode.重置密码, wish);
  }

  private async jump(step: EPayCenterViewNode, wish: Wish = {}) {
    const isNewest = this.jumps.ask();
    const here = Router.here();
    const isWanted = () => isNewest() && here.hasStayed();
    const endLoading = Toast.loading('加载中...');
    try {
      let node = step;
      for (let hop = 0; hop < MOST_HOPS; hop++) {
        const view = await PayCenter.getWalletViewService().getView(node);
        if (!isWanted()) return;
        runInAction(() => {
          this.walletChannel = view.walletChannel;
        });
        const { walletChannel, viewType, content } = view;
        if (walletChannel !== EWalletChannel.宝付 || viewType !== EViewType.None)
          return await this.open(view, step, wish, isWanted);
        const isNode = content in EPayCenterViewNode && !noViews.includes(content);
        node = isNode ? (content as EPayCenterViewNode) : EPayCenterViewNode.开通;
      }
      Toast.info('暂时无法打开，请稍后再试');
    } catch (reason) {
      tellFailure(reason);
    } finally {
      endLoading();
    }
  }

  private async open(view: WalletView, step: EPayCenterViewNode, wish: Wish, isWanted: IsWanted) {
    const { walletChannel, viewType, content } = view;
    const title = pageTitles[step] ?? '钱包';
    if (viewType === EViewType.Url || viewType === EViewType.Form) {
      // Banks want photos of papers before they open a wallet.
      if (!scenes[step]) askForCamera();
      const page = viewType === EViewType.Url ? { url: content, title } : { html: content, title: '钱包' };
      return Router.push('CommonWebPage', page);
    }

    const node = content as EPayCenterViewNode;
    const isHome = node === EPayCenterViewNode.支付中心管理;
    const refuse = () => Toast.info('当前渠道不支持该操作!');
    if (walletChannel === EWalletChannel.宝付) {
      if (isHome) return this.openAppWallet(isWanted);
      if (scenes[node]) return refuse();
      if (LoginStore.userInfo.isBusiness) return Toast.info('当前账号不支持开户!');
      return this.setNextNodeInfo(walletChannel, EPayCenterViewNode.开通, OPEN_ON_COMPUTER);
    }
    if (!this.channel) return refuse();
    if (!(await mayContinue({ uncertified: '请先进行资料认证' })) || !isWanted()) return;
    if (scenes[node]) return scenes[node](wish, isWanted);
    const scene = isHome ? this.channel.home : this.channel.opening;
    return scene ? Router.push(scene) : refuse();
  }

  private async openAppWallet(isWanted: IsWanted) {
    const hasWallet = await BillReview.getPayArouseService().hasAppWallet();
    if (!isWanted()) return;
    if (hasWallet) Router.push('MineWallet');
    else Toast.info('您已在电脑端完成开户，APP暂无法操作');
  }

  getNodeJurisdiction(node: JurisdictionNode) {
    return !!this.channel && !this.channel.off?.includes(node);
  }

  isSupportCurrentOperator() {
    if (!this.channel) return false;
    return !(this.channel.refusesSecondLevel && LoginStore.userInfo.agencyLevel === SECOND_LEVEL);
  }

  /** The button that opens a wallet. Shown only when it is certain that there is none. */
  getWalletOpenStatusInfo(walletOpenSuccess?: boolean) {
    if (!this.channel || walletOpenSuccess !== false || this.channel.neverOffersOpening) return;
    if (this.walletChannel === EWalletChannel.宝付 && LoginStore.userInfo.userFlag === 0) return;
    return { btnTitle: '开户', color: '#FEAA02' };
  }

  getWalletChangelText() {
    return this.channel ? `(*本项资金收付服务由${this.channel.provider}提供)` : '';
  }
  getWalletTitleText() {
    return this.channel && (this.channel.walletTitle ?? '钱包');
  }

  /** Whether the user can recharge the wallet from a bank card. */
  isSupportCharge() {
    return !!this.channel?.hasOwnCards;
  }
  isUnBindBank() {
    return !!this.channel?.hasOwnCards;
  }
  isEmptyViewBindBank() {
    return !!this.channel?.hasOwnCards;
  }
  /** Whether lists of bank cards have a button to add one. */
  isBindBank() {
    return !!this.channel?.addsToLists;
  }
  isEditBank() {
    return !!this.channel?.editsCards;
  }
  /** Opens the form that corrects a bank card. */
  editBank(bankData: BankCard, updateBank: () => void) {
    if (this.channel?.editsCards && this.channel.opening)
      Router.push(this.channel.opening, { editBank: true, bankData, updateBank });
  }
  /** Whether payments need the pay password. Undefined while the channel is not known. */
  isCheckPassword() {
    return this.channel && !!this.channel.checksPassword;
  }
}

export const PayCenterRouter = new PayCenterRoutes();
