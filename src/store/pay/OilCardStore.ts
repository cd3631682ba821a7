import { makeAutoObservable, reaction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { OilCard } from '../../api/bill/OilCardServiceProxy';
import { OilCardStatus } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';

const shownStatus: (string | undefined)[] = [
  OilCardStatus.Valid,
  OilCardStatus.Invalid,
  OilCardStatus.Frozen,
];

const isShown = ({ status }: Partial<OilCard>) =>
  !!SysConfigUtils.isOpenOilCard && shownStatus.includes(status);

/** The oil cards of the user's enterprise. */
class OilCards {
  myOilCard: Partial<OilCard> = {};
  /** The oil card for the freight that is being paid. Each operator of the platform has its own cards. */
  consignmentOilCard: Partial<OilCard> = {};
  private readonly loads = new LatestAnswer();
  private readonly ofFreight = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads' | 'ofFreight'>(
      this,
      { loads: false, ofFreight: false },
      { autoBind: true },
    );
    AccountSession.onEnd(this.clearOilCard);
    reaction(() => SysConfigUtils.isOpenOilCard, this.refreshOilCard);
  }

  get isShowOil() {
    return isShown(this.myOilCard);
  }
  get isConsignmentShowOil() {
    return isShown(this.consignmentOilCard);
  }

  /** True also if the platform has no oil cards. */
  get isKnown() {
    return !SysConfigUtils.isOpenOilCard || this.loads.isAnswered;
  }

  async refreshOilCard() {
    if (!SysConfigUtils.isOpenOilCard || !AccountSession.isLogin) return;
    await this.getMyOilCard();
  }

  /** Without `callback` it loads the user's own card, otherwise the card for a freight. */
  getMyOilCard(belong?: string, callback?: (card: Partial<OilCard>) => void) {
    const answers = callback ? this.ofFreight : this.loads;
    return answers.take(BillReview.getOilCardService().getMyOilCard(belong), answer => {
      const card = answer ?? {};
      if (!callback) this.myOilCard = card;
      else {
        this.consignmentOilCard = card;
        callback(card);
      }
    });
  }

  clearOilCard() {
    this.loads.forget();
    this.ofFreight.forget();
    this.myOilCard = {};
    this.consignmentOilCard = {};
  }
}

export const OilCardStore = new OilCards();
