import { makeAutoObservable, reaction, runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { OilCard } from '../../api/bill/OilCardServiceProxy';
import { OilCardStatus } from '../../enums/SharedEnums';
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
    reaction(() => SysConfigUtils.isOpenOilCard, this.refreshOilCard);
  }

  get isShowOil() {
    return !!SysConfigUtils.isOpenOilCard && shownStatus.includes(this.myOilCard.status);
  }

  refreshOilCard() {
    if (SysConfigUtils.isOpenOilCard && ApiTokenService.getToken()) this.getMyOilCard();
  }

  private async getMyOilCard() {
    const isCurrent = this.loads.ask();
    const card = await BillReview.getOilCardService()
      .getMyOilCard()
      .catch(() => undefined);
    if (!card || !isCurrent()) return;
    runInAction(() => {
      this.myOilCard = card;
    });
  }

  clearOilCard() {
    this.loads.forget();
    this.myOilCard = {};
  }
}

export const OilCardStore = new OilCards();
