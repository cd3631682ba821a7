import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import { PayCenter } from '../../api/PayCenter';
import type { WalletView } from '../../api/payCenter/WalletViewServiceProxy';
import { EPayCenterViewNode, EViewType, EWalletChannel } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { may } from '../auth/may';

/** What a wallet channel may lack. */
export type JurisdictionNode = 'supportWallet' | 'showBalance' | 'supportPrePay';

interface Channel {
  home: 'MineWallet' | 'WalletInfo';
  /** The scene that opens a wallet; a channel without one opens it elsewhere. */
  opening?: 'OpenWalletPF' | 'OpenWalletWS' | 'OpenWalletZX' | 'OpenWalletNX';
  off?: JurisdictionNode[];
  refusesSecondLevel?: boolean;
  neverOffersOpening?: boolean;
}

const channels: Partial<Record<EWalletChannel, Channel>> = {
  衡舟驿: { home: 'MineWallet' },
  宝付: { home: 'MineWallet' },
  浦发: { home: 'MineWallet', opening: 'OpenWalletPF' },
  网商: {
    home: 'WalletInfo',
    opening: 'OpenWalletWS',
    off: ['showBalance', 'supportPrePay'],
    neverOffersOpening: true,
  },
  中信: { home: 'MineWallet', opening: 'OpenWalletZX', refusesSecondLevel: true },
  农业银行: { home: 'MineWallet', opening: 'OpenWalletNX', off: ['supportPrePay'], refusesSecondLevel: true },
};

const SECOND_LEVEL = 2;

/** The pending step that sends the user to a computer to open the wallet. */
const OPEN_ON_COMPUTER = `${EWalletChannel.宝付}${EPayCenterViewNode.开通}`;

const noNode = { walletChannel: EWalletChannel.None as EWalletChannel, node: '开通', trigger: '' };

/** The way to the wallet screens: the server names the channel and the view, the channel knows its scenes. */
class PayCenterRoutes {
  walletChannel?: EWalletChannel;
  /** A step that another screen has to take. */
  nextNodeInfo = noNode;
  private readonly lookups = new LatestAnswer();
  private readonly jumps = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'lookups' | 'jumps'>(this, { lookups: false, jumps: false }, { autoBind: true });
    AccountSession.onEnd(this.forgetUser);
  }

  private get channel() {
    return this.walletChannel && channels[this.walletChannel];
  }

  setNextNodeInfo(walletChannel: EWalletChannel, node: string, trigger?: string) {
    this.nextNodeInfo = { walletChannel, node, trigger: trigger || this.nextNodeInfo.trigger };
  }

  /** The channel sends the user to a computer; who publishes for others opens no wallet. */
  get mustOpenOnComputer() {
    return this.nextNodeInfo.trigger === OPEN_ON_COMPUTER && LoginStore.userInfo.isBusiness === false;
  }

  catView() {
    return this.getView(EPayCenterViewNode.支付通道, this.lookups);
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

  private async getView(node: EPayCenterViewNode, answers: LatestAnswer) {
    let view: WalletView | undefined;
    await answers.take(PayCenter.getWalletViewService().getView(node), answer => {
      view = answer ?? undefined;
      this.walletChannel = answer?.walletChannel;
    });
    return view;
  }

  async jump2Wallet(node: EPayCenterViewNode = EPayCenterViewNode.支付中心管理): Promise<void> {
    const view = await this.getView(node, this.jumps);
    if (!view) return;
    const { walletChannel, viewType, content } = view;
    const isBaofu = walletChannel === EWalletChannel.宝付;
    if (viewType === EViewType.Url) return Router.push('CommonWebPage', { url: content, title: '钱包' });
    if (viewType === EViewType.Form) return Router.push('CommonWebPage', { html: content, title: '钱包' });
    if (isBaofu && viewType === EViewType.None && content !== node)
      return this.jump2Wallet(content as EPayCenterViewNode);

    const isHome = content === EPayCenterViewNode.支付中心管理;
    if (isBaofu) {
      if (!isHome) this.setNextNodeInfo(walletChannel, EPayCenterViewNode.开通, OPEN_ON_COMPUTER);
      else if (await this.hasAppWallet()) Router.push('MineWallet');
      return;
    }
    if (!(await may({ uncertified: '请先进行资料认证' }))) return;
    const scene = isHome ? this.channel?.home : this.channel?.opening;
    if (scene) Router.push(scene);
  }

  private async hasAppWallet() {
    const hasWallet = await BillReview.getPayArouseService()
      .hasAppWallet()
      .catch(() => undefined);
    if (hasWallet === false) Toast.show('您已在电脑端完成开户，APP暂无法操作');
    return hasWallet;
  }

  getNodeJurisdiction(node: JurisdictionNode) {
    return !!this.channel && !this.channel.off?.includes(node);
  }

  isSupportCurrentOperator() {
    if (!this.channel) return false;
    return !(this.channel.refusesSecondLevel && LoginStore.userInfo.agencyLevel === SECOND_LEVEL);
  }

  /** The button that opens a wallet, once it is known that there is none. */
  getWalletOpenStatusInfo(walletOpenSuccess?: boolean) {
    if (!this.channel || walletOpenSuccess !== false || this.channel.neverOffersOpening) return;
    if (this.walletChannel === EWalletChannel.宝付 && LoginStore.userInfo.userFlag === 0) return;
    return { btnTitle: '开户', color: '#FEAA02' };
  }
}

export const PayCenterRouter = new PayCenterRoutes();
