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

/** The user's oil card, where the platform offers them. */
class OilCards {
  myOilCard: Partial<OilCard> = {};
  private readonly loads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { loads: false }, { autoBind: true });
    AccountSession.onEnd(this.clearOilCard);
    reaction(() => SysConfigUtils.isOpenOilCard, this.refreshOilCard);
  }

  get isShowOil() {
    return !!SysConfigUtils.isOpenOilCard && shownStatus.includes(this.myOilCard.status);
  }

  /** What is shown is today's, or there is nothing to load. */
  get isUpToDate() {
    return !SysConfigUtils.isOpenOilCard || this.loads.isUpToDate;
  }

  async refreshOilCard() {
    if (!SysConfigUtils.isOpenOilCard || !AccountSession.isLogin) return;
    await this.loads.take(BillReview.getOilCardService().getMyOilCard(), card => {
      this.myOilCard = card ?? {};
    });
  }

  clearOilCard() {
    this.loads.forget();
    this.myOilCard = {};
  }
}

export const OilCardStore = new OilCards();
